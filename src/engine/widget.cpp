/*
 * Implements how the basic widgets change state, measure themselves, react to touches and get
 * copied. Widgets with pictures take a default size from them, while text widgets measure on
 * demand and keep the result in `measured`, so a setter that affects the layout has to reset it. A
 * touch arrives in Widget::touch(), which may pass it on to the virtual tap().
 */
#include "engine/widget.h"

#include "engine/font.h"
#include "engine/picture_file.h"
#include "engine/stage.h"
#include "value/text.h"

#include <algorithm>

namespace {
// The size of a picture. If it is missing, `other` keeps the widget visible and touchable.
Size sizeOf(const std::string& picture, Size other) {
    const Size size = pictureSize(picture);
    return size == Size{} ? other : size;
}

Size textBox(const std::vector<std::string>& lines, int fontSize, float gap) {
    // Starting at -gap cancels the gap of the first line: two lines of height 24 with gap 4 give
    // -4 + 28 + 28 = 52.
    Size box{0, -gap};
    for (const auto& line : lines) {
        const Size size = textSize(line, fontSize);
        box = {std::max(box.w, size.w), box.h + size.h + gap};
    }
    return box;
}
} // namespace

bool Widget::isPressed() const { return isOnStage() && Stage::current().touched() == this; }

void Widget::touch(const Touch& touch) {
    touched(touch);
    // The callback sees each phase first. Only a touch that ends inside the box taps; a cancelled
    // one does not.
    if (touch.phase == TouchPhase::Ended && box().contains(fromWorld(touch.at))) tap();
}

Panel::Panel(Size size) { setSize(size); }

void Panel::setFill(std::optional<Colour> colour, int opacity) {
    fill = colour;
    fillOpacity = opacity;
}

Image::Image(std::string picture) { setPicture(std::move(picture)); }

void Image::setPicture(std::string picture) {
    source = std::move(picture);
    // Calls the base version, because Image::setSize() would mark the size as chosen and later
    // pictures could no longer change it.
    if (!sized) Widget::setSize(sizeOf(source, {60, 60}));
}

void Image::setSize(Size size) {
    sized = true;
    Widget::setSize(size);
}

Label::Label(std::string text, int fontSize) : words(std::move(text)), points(fontSize) {}

void Label::setText(std::string text) {
    words = std::move(text);
    measured.reset();
}

void Label::setFontSize(int size) {
    points = size;
    measured.reset();
}

// Neither the outline nor the alignment enters size(), so `measured` stays valid.
void Label::setOutline(std::optional<Colour> colour) { outline = colour; }

void Label::setWrapWidth(float width) {
    wrap = width;
    measured.reset();
}

void Label::setArea(Size size) { area = size; }

void Label::setAlign(Align side) { align = side; }

Size Label::size() const {
    if (area) return *area;
    if (!measured) measured = textBox(wrapText(words, points, wrap), points, 0);
    return *measured;
}

DigitLabel::DigitLabel(std::string strip, Size digit) : strip(std::move(strip)), digit(digit) {}

// Counts every character, even one that is not a digit: "120" with digits of 20 by 28 is 60 by 28.
Size DigitLabel::size() const { return {digit.w * static_cast<float>(digits.size()), digit.h}; }

std::string plainText(const TextRuns& runs) {
    std::string text;
    for (const TextRun& run : runs) text += run.text;
    return text;
}

RichText::RichText(TextRuns runs, int fontSize, float wrapWidth)
    : pieces(std::move(runs)), points(fontSize), wrap(wrapWidth) {}

void RichText::setRuns(TextRuns runs) {
    pieces = std::move(runs);
    measured.reset();
}

void RichText::setWrapWidth(float width) {
    wrap = width;
    measured.reset();
}

void RichText::setLineGap(float gap) {
    lineGap = gap;
    measured.reset();
}

void RichText::setSize(Size size) {
    area = size;
    setWrapWidth(size.w);
}

Size RichText::size() const {
    if (area) return *area;
    if (!measured) measured = textBox(wrapText(plainText(pieces), points, wrap), points, lineGap);
    return *measured;
}

// Walks through lines and runs together and cuts a stretch wherever either ends. Runs "ab" and "cd
// ef", wrapped into "abcd" and "ef", give "ab", "cd" and "ef". Offsets count bytes in the joined
// text, and y falls from the top of the box.
std::vector<PlacedText> RichText::placed() const {
    std::vector<PlacedText> stretches;
    const std::string whole = plainText(pieces);
    auto run = pieces.begin();
    std::size_t runEnd = run == pieces.end() ? 0 : run->text.size(), from = 0;
    float top = size().h;
    for (const std::string& line : wrapText(whole, points, wrap)) {
        // Relies on wrapText() returning its lines in order and unaltered. An empty line yields no
        // stretch but still moves `top` down.
        from = whole.find(line, from); // spaces and breaks between the lines are left out
        const std::size_t lineStart = from, lineEnd = from + line.size();
        const float height = textSize(line, points).h;
        while (from < lineEnd) {
            while (runEnd <= from) runEnd += (++run)->text.size();
            const std::size_t to = std::min(lineEnd, runEnd);
            const float x = textSize(whole.substr(lineStart, from - lineStart), points).w;
            stretches.push_back(
                {whole.substr(from, to - from), run->colour.value_or(plain), {x, top - height}});
            from = to;
        }
        top -= height + lineGap;
    }
    return stretches;
}

Button::Button(std::string normal, std::string title) : words(std::move(title)) {
    touchable = true;
    setPictures(std::move(normal));
}

// Replaces all three pictures, so an omitted one is cleared, and draw() then falls back to the
// normal one.
void Button::setPictures(std::string up, std::string down, std::string off) {
    normal = std::move(up);
    pressed = std::move(down);
    disabled = std::move(off);
    if (!sized) Widget::setSize(sizeOf(normal, {120, 44}));
}

void Button::setSize(Size size) {
    sized = true;
    Widget::setSize(size);
}

ProgressBar::ProgressBar(std::string picture, Fill direction)
    : source(std::move(picture)), direction(direction) {
    setSize(sizeOf(source, {200, 20}));
}

void ProgressBar::setPercent(double percent) { part = std::clamp(percent, 0.0, 100.0); }

CheckBox::CheckBox() {
    touchable = true;
    setSize({40, 40});
}

// Flips the state before the callbacks run, so isTicked() already agrees with what they are told.
void CheckBox::tap() {
    ticked = !ticked;
    changed(ticked);
    Widget::tap();
}

TextField::TextField(std::string placeholder, int fontSize) : hint(std::move(placeholder)), points(fontSize) {
    touchable = true;
    setSize({200, 40});
}

void TextField::type(std::string_view utf8) {
    const std::size_t before = words.size();
    // The limit counts characters, not bytes, and includes those already there. With a limit of 5,
    // typing "def" after "abc" leaves "abcde".
    std::size_t length = characters(words).size();
    for (const std::string& character : characters(utf8)) {
        if (longest > 0 && length++ >= static_cast<std::size_t>(longest)) break;
        words += character;
    }
    if (words.size() != before) changed();
}

void TextField::erase() {
    if (words.empty()) return;
    // Removes all bytes of the last character, since one character may take several in UTF-8.
    words.resize(words.size() - characters(words).back().size());
    changed();
}

// Each class copies itself as its own type; without its override, a copy would shrink to the base
// class. The copy constructors are protected, so std::make_unique could not call them.
NodePtr Widget::makeCopy() const { return NodePtr(new Widget(*this)); }
NodePtr Panel::makeCopy() const { return NodePtr(new Panel(*this)); }
NodePtr Image::makeCopy() const { return NodePtr(new Image(*this)); }
NodePtr Label::makeCopy() const { return NodePtr(new Label(*this)); }
NodePtr DigitLabel::makeCopy() const { return NodePtr(new DigitLabel(*this)); }
NodePtr RichText::makeCopy() const { return NodePtr(new RichText(*this)); }
NodePtr Button::makeCopy() const { return NodePtr(new Button(*this)); }
NodePtr ProgressBar::makeCopy() const { return NodePtr(new ProgressBar(*this)); }
NodePtr CheckBox::makeCopy() const { return NodePtr(new CheckBox(*this)); }
NodePtr TextField::makeCopy() const { return NodePtr(new TextField(*this)); }
