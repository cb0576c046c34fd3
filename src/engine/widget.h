#pragma once

#include "engine/node.h"

#include <map>
#include <optional>

enum class TouchPhase { Began, Moved, Ended, Cancelled };

struct Touch {
    TouchPhase phase;
    Point start, at; // on the canvas
};
inline constexpr float dragStarts = 10; // a touch that moves less is a tap

// A node that can be touched. Its flags are independent. A disabled widget is neither drawn nor touched.
class Widget : public Node {
public:
    Widget() { setAnchor({0.5f, 0.5f}); }

    // Buttons, check boxes, text fields and scroll views are touchable by default, other widgets if they have
    // an onTap or onTouch callback. setTouchable() overrides both. A touchable widget blocks touches for what
    // is behind it.
    bool isTouchable() const { return touchable.value_or(tapped || touched); }
    void setTouchable(bool on) { touchable = on; }
    bool isPressed() const; // the current touch belongs to this widget
    bool isBright() const { return bright; }
    void setBright(bool on) { bright = on; } // a button that is not bright shows its disabled picture
    bool isFocused() const { return focused; }
    void setFocused(bool on) { focused = on; } // a focused button shows its pressed picture
    bool isGrey() const { return grey; }
    void setGrey(bool on) { grey = on; } // also greys its children

    void onTap(Callback tap) { tapped = std::move(tap); } // a touch that began and ended on the widget
    void onTouch(std::function<void(const Touch&)> touch) { touched = std::move(touch); } // every phase
    virtual void touch(const Touch& touch); // called by the stage
    // Whether to take over this drag, which may have begun on a child.
    virtual bool takesDrag(const Touch&) const { return false; }

protected:
    Widget(const Widget&) = default;
    NodePtr makeCopy() const override;

    virtual void tap() { tapped(); }

    std::optional<bool> touchable;
    bool bright = true, focused = false, grey = false;
    Hook<> tapped;
    Hook<const Touch&> touched;
};

// A plain area that catches touches, clips its children or just groups them. With a colour, it serves as a
// coloured layer or a line.
class Panel : public Widget {
public:
    explicit Panel(Size size = {});
    void setFill(std::optional<Colour> colour, int opacity = 255);

protected:
    Panel(const Panel&) = default;
    NodePtr makeCopy() const override;
    void draw(Canvas& canvas) const override;

private:
    std::optional<Colour> fill;
    int fillOpacity = 255;
};

// Pictures are named by file ("data-a/icon/1.png") or by sheet and frame ("ui_func.juese", or a frame name of
// any loaded sheet). A missing picture is drawn as a faint plate with its short name.
class Image : public Widget {
public:
    explicit Image(std::string picture = "");
    const std::string& picture() const { return source; }
    void setPicture(std::string picture);
    void setNineSlice(bool on) { sliced = on; }
    void setSize(Size size) override; // by default, it has the size of its picture

protected:
    Image(const Image&) = default;
    NodePtr makeCopy() const override;
    void draw(Canvas& canvas) const override;

private:
    std::string source;
    bool sliced = false, sized = false;
};

enum class Align { Left, Centre, Right };

class Label : public Widget {
public:
    explicit Label(std::string text = "", int fontSize = 20);
    const std::string& text() const { return words; }
    void setText(std::string text);
    void setNumber(std::int64_t number) { setText(std::to_string(number)); }
    int fontSize() const { return points; }
    void setFontSize(int size);
    void setOutline(std::optional<Colour> colour);
    void setWrapWidth(float width); // 0: one line
    void setArea(Size area);        // a fixed box, with the text aligned in it
    void setSize(Size size) override { setArea(size); }
    void setAlign(Align align);
    Size size() const override; // measured, unless it has an area

protected:
    Label(const Label&) = default;
    NodePtr makeCopy() const override;
    void draw(Canvas& canvas) const override;

private:
    std::string words;
    int points;
    std::optional<Colour> outline;
    float wrap = 0;
    std::optional<Size> area;
    Align align = Align::Centre;
    mutable std::optional<Size> measured;
};

// Shows a number with a picture strip of digits that starts with "0", or as text if the strip is missing.
class DigitLabel : public Widget {
public:
    explicit DigitLabel(std::string strip = "", Size digit = {20, 28});
    const std::string& text() const { return digits; }
    void setText(std::string text) { digits = std::move(text); }
    void setNumber(std::int64_t number) { setText(std::to_string(number)); }
    Size size() const override;

protected:
    DigitLabel(const DigitLabel&) = default;
    NodePtr makeCopy() const override;
    void draw(Canvas& canvas) const override;

private:
    std::string strip, digits = "0";
    Size digit;
};

// A piece of rich text. Text from players, such as names, is always a piece of its own, never markup.
struct TextRun {
    std::string text;
    std::optional<Colour> colour; // none: the default colour of the widget that shows it
    bool operator==(const TextRun&) const = default;
};
using TextRuns = std::vector<TextRun>;
std::string plainText(const TextRuns& runs);

// A piece of text in one colour on one line; `at` is its bottom left corner in the widget.
struct PlacedText {
    std::string text;
    Colour colour;
    Point at;
};

class RichText : public Widget {
public:
    explicit RichText(TextRuns runs = {}, int fontSize = 20, float wrapWidth = 0);
    const TextRuns& runs() const { return pieces; }
    void setRuns(TextRuns runs);
    void setWrapWidth(float width);
    void setDefaultColour(Colour colour) { plain = colour; }
    void setLineGap(float gap);
    // Sets a fixed box and wraps the text to its width. By default, the widget has the size of its text.
    void setSize(Size size) override;
    Size size() const override;
    int fontSize() const { return points; }
    std::vector<PlacedText> placed() const;

protected:
    RichText(const RichText&) = default;
    NodePtr makeCopy() const override;
    void draw(Canvas& canvas) const override;

private:
    TextRuns pieces;
    int points;
    float wrap, lineGap = 4;
    Colour plain;
    std::optional<Size> area;
    mutable std::optional<Size> measured;
};

class Button : public Widget {
public:
    explicit Button(std::string normal = "", std::string title = "");
    void setPictures(std::string normal, std::string pressed = "", std::string disabled = "");
    const std::string& picture() const { return normal; }
    const std::string& title() const { return words; }
    void setTitle(std::string title) { words = std::move(title); }
    void setTitleSize(int fontSize) { titleSize = fontSize; }
    void setTitleColour(Colour colour) { titleColour = colour; }
    void setSize(Size size) override; // by default, it has the size of its picture

protected:
    Button(const Button&) = default;
    NodePtr makeCopy() const override;
    void draw(Canvas& canvas) const override;

private:
    std::string normal, pressed, disabled, words;
    int titleSize = 22;
    bool sized = false;
    Colour titleColour{255, 240, 200};
};

enum class Fill { LeftToRight, RightToLeft, BottomToTop, TopToBottom, Radial };

class ProgressBar : public Widget {
public:
    explicit ProgressBar(std::string picture = "", Fill direction = Fill::LeftToRight);
    void setPercent(double percent); // clamped to 0 to 100
    double percent() const { return part; }

protected:
    ProgressBar(const ProgressBar&) = default;
    NodePtr makeCopy() const override;
    void draw(Canvas& canvas) const override;

private:
    std::string source;
    Fill direction;
    double part = 100;
};

class CheckBox : public Widget {
public:
    CheckBox();
    bool isTicked() const { return ticked; }
    void setTicked(bool on) { ticked = on; } // does not call onChange
    void onChange(std::function<void(bool ticked)> change) { changed = std::move(change); }

protected:
    CheckBox(const CheckBox&) = default;
    NodePtr makeCopy() const override;
    void draw(Canvas& canvas) const override;
    void tap() override;

private:
    bool ticked = false;
    Hook<bool> changed;
};

class TextField : public Widget {
public:
    explicit TextField(std::string placeholder = "", int fontSize = 20);
    const std::string& text() const { return words; }
    void setText(std::string text) { words = std::move(text); } // does not call onChange
    void setPlaceholder(std::string text) { hint = std::move(text); }
    void setMaxLength(int characters) { longest = characters; } // 0: no limit
    void setPassword(bool on) { hidden = on; }
    void setCentred(bool on) { centred = on; }
    void onChange(Callback change) { changed = std::move(change); }
    void type(std::string_view utf8); // adds what the player typed, up to the maximum length
    void erase();

protected:
    TextField(const TextField&) = default;
    NodePtr makeCopy() const override;
    void draw(Canvas& canvas) const override;

private:
    std::string words, hint;
    int points, longest = 0;
    bool hidden = false, centred = false;
    Hook<> changed;
};

enum class Direction { Vertical, Horizontal, Both };

// Shows a part of a larger inner node, which holds the children. Dragging the view cancels the tap that began
// in it. A view that is cleared and filled again keeps the player's scroll position, so call scrollTo({})
// before it shows something else.
class ScrollView : public Widget {
public:
    explicit ScrollView(Size size = {}, Direction direction = Direction::Vertical);
    Node& inner() const { return *content; }
    void setInnerSize(Size size); // the inner node is never smaller than the view
    void setSize(Size size) override;
    Point offset() const; // 0, 0 at the top left; grows as the player scrolls
    Point range() const;  // the largest offset
    void scrollTo(Point offset);
    void onScroll(Callback moved) { dragging = std::move(moved); } // called when the player scrolls
    void onEnd(Callback reached) { ended = std::move(reached); } // called when the player reaches the far end
    Node& addChild(NodePtr child, int zOrder = 0, int tag = -1) override;
    void removeChildren() override;
    virtual void layOut() {} // positions the children after its size or its children have changed
    void touch(const Touch& touch) override;
    bool takesDrag(const Touch& touch) const override;

protected:
    ScrollView(const ScrollView& other);
    NodePtr makeCopy() const override;
    virtual void scrolled() {}
    virtual void released() {} // the player's drag has ended

    Direction direction;

private:
    Point dragged(const Touch& touch) const;
    void drag(const Touch& touch);
    void moveInner(Point offset); // clamped to the valid range
    bool isAtEnd() const;

    Node* content;
    Point chosen; // the offset that the player or the code scrolled to
    Size wanted;  // the requested size of the inner node
    Hook<> dragging, ended;
    bool atEnd = false;
    std::optional<Point> dragFrom; // the offset at which the player's drag began
};

// A scroll view that lays its items out one after the other.
class ListView : public ScrollView {
public:
    explicit ListView(Size size = {}, Direction direction = Direction::Vertical)
        : ScrollView(size, direction) {}
    void setGap(float gap);
    void setModel(NodePtr model) { cell = std::move(model); } // copied by addItem()
    Widget& addItem();                                        // a copy of the model
    Widget& addItem(NodePtr item);
    const std::vector<NodePtr>& items() const { return inner().children(); }
    void clear() { removeChildren(); }
    void layOut() override; // call it after an item has changed its size or was removed

protected:
    ListView(const ListView& other);
    NodePtr makeCopy() const override;

private:
    float gap = 0;
    NodePtr cell;
};

// For lists with hundreds of rows: has cells only for the rows that are in view.
class TableView : public ScrollView {
public:
    using MakeCell = std::function<NodePtr(int row)>; // rows count from 0
    explicit TableView(Size size = {}, Direction direction = Direction::Vertical)
        : ScrollView(size, direction) {}
    // Call it again to reload the rows; the scroll offset stays.
    void setRows(int count, Size cell, MakeCell make);
    Node* cellAt(int row) const; // null if the row is not in view

protected:
    // The copy shows the same cells, but has no rows until its own setRows().
    TableView(const TableView& other) : ScrollView(other) {}
    NodePtr makeCopy() const override;
    void scrolled() override;

private:
    float cellLength() const;
    void buildCell(int row);

    int rows = 0;
    Size cell;
    MakeCell make;
    std::map<int, NodeRef<>> cells;
};

// Shows one of several pages that lie side by side. A drag past a third of the width turns one page.
class PageView : public ScrollView {
public:
    explicit PageView(Size size = {}) : ScrollView(size, Direction::Horizontal) {}
    Node& addPage(NodePtr page) { return addChild(std::move(page)); }
    int pageCount() const { return static_cast<int>(inner().children().size()); }
    int page() const { return current; } // from 0
    void turnTo(int page, bool animated = true);
    // Called when the player or code turns the page.
    void onTurn(std::function<void(int page)> turn) { turned = std::move(turn); }
    void layOut() override;

protected:
    PageView(const PageView&) = default;
    NodePtr makeCopy() const override;
    void released() override;

private:
    int current = 0;
    Hook<int> turned;
};
