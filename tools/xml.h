#pragma once

#include <optional>
#include <string>
#include <vector>

// The elements of an XML text, without their attributes and words.
struct Element {
    std::string tag;
    std::vector<Element> children{};

    const Element* first(std::string_view wanted) const; // below this one, in document order
};

std::optional<Element> readXml(std::string_view text); // the document; nothing when its tags don't pair up
