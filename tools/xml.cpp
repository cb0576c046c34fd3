/*
 * Turns XML text into a tree of tags in one pass. Each piece of markup is measured, then skipped,
 * opened as an element or matched against the innermost open one. Text between tags is passed
 * over.
 */
#include "xml.h"

namespace {

// Length of the tag, comment or CDATA section at the start of the text; npos when it isn't closed.
std::size_t markupLength(std::string_view text) {
    using Marks = std::pair<std::string_view, std::string_view>;
    // These come first because they may contain `>` and unpaired quotes.
    for (const auto& [first, last] : {Marks{"<!--", "-->"}, Marks{"<![CDATA[", "]]>"}}) {
        if (!text.starts_with(first)) continue;
        const std::size_t end = text.find(last);
        return end == text.npos ? end : end + last.size();
    }
    for (std::size_t at = 0; (at = text.find_first_of(">\"'", at)) != text.npos; ++at) {
        if (text[at] == '>') return at + 1;
        // Jumps to the matching quote, so `<a b="x>y">` has length 11, not 8.
        at = text.find(text[at], at + 1);
        if (at == text.npos) break;
    }
    return text.npos;
}

std::string tagOf(std::string_view markup) {
    markup.remove_prefix(markup.starts_with("</") ? 2 : 1);
    return std::string(markup.substr(0, markup.find_first_of(" \t\r\n/>")));
}

} // namespace

const Element* Element::first(std::string_view wanted) const {
    // A child is tested before its descendants, and those before its next sibling. The result
    // points into this tree.
    for (const Element& child : children)
        if (const Element* found = child.tag == wanted ? &child : child.first(wanted)) return found;
    return nullptr;
}

std::optional<Element> readXml(std::string_view text) {
    Element document;
    std::vector<Element*> open{&document};
    for (std::size_t at = 0; (at = text.find('<', at)) != text.npos;) {
        const std::size_t length = markupLength(text.substr(at));
        if (length == text.npos) return {};
        const std::string_view markup = text.substr(at, length);
        at += length;
        if (markup[1] == '!' || markup[1] == '?') continue;
        if (markup[1] == '/') {
            // Size 1 means only the document is open, so this end tag has no start.
            if (open.size() == 1 || open.back()->tag != tagOf(markup)) return {};
            open.pop_back();
            continue;
        }
        // Growing `children` may move its elements, but the pointers in `open` stay valid: earlier
        // siblings were closed and popped already.
        open.back()->children.push_back({tagOf(markup)});
        if (!markup.ends_with("/>")) open.push_back(&open.back()->children.back());
    }
    if (open.size() > 1) return {};
    return document;
}
