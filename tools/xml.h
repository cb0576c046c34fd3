#pragma once

#include <optional>
#include <string>
#include <vector>

// An element of an XML text, without its attributes and text.
struct Element {
    std::string tag;
    std::vector<Element> children{};

    // The first descendant with this tag, in document order.
    const Element* first(std::string_view wanted) const;
};

std::optional<Element> readXml(std::string_view text); // the document; nothing when its tags don't match
