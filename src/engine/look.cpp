/*
 * Flattens a node and what is below it into one string, with a line per text or picture. Each node
 * goes through all the dynamic_cast tests, and a child that is hidden or disabled is left out
 * together with its descendants.
 */
#include "engine/look.h"

#include "engine/widget.h"

namespace {
void addContent(const Node& node, bool withNames, std::string& content) {
    const auto add = [&content](const std::string& part) { content += part + "\n"; };
    if (withNames) add(node.name());
    if (const auto* label = dynamic_cast<const Label*>(&node)) add(label->text());
    if (const auto* digits = dynamic_cast<const DigitLabel*>(&node)) add(digits->text());
    if (const auto* text = dynamic_cast<const RichText*>(&node)) add(plainText(text->runs()));
    if (const auto* image = dynamic_cast<const Image*>(&node)) add(image->picture());
    if (const auto* button = dynamic_cast<const Button*>(&node)) {
        add(button->title());
        add(button->picture());
    }
    for (const NodePtr& child : node.children())
        if (child->isVisible() && child->isEnabled()) addContent(*child, withNames, content);
}
} // namespace

// The node itself is included even when hidden or disabled, because only children are tested.
std::string contentOf(const Node& node, bool withNames) {
    std::string content;
    addContent(node, withNames, content);
    return content;
}
