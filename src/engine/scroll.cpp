/*
 * Scrolls a content node inside a clipped view, and lays out lists, tables and pages on it.
 * Offsets count from the top left corner with y growing downwards, while nodes are placed by their
 * bottom left corner with y growing upwards, so offset() and moveInner() convert between the two.
 * Size changes and drags all end in moveInner(), which clamps the offset and calls scrolled(),
 * where a table builds its visible cells. A drag is accepted by takesDrag(), followed by drag()
 * and finished by released(), which makes a PageView settle on a page.
 */
#include "engine/action.h"
#include "engine/widget.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace {
// Puts the bottom left corner of a node's box at a position, regardless of its anchor.
void place(Node& node, Point corner) {
    const Size size = node.size();
    node.setPosition({corner.x + node.anchor().x * size.w * node.scale().x,
                      corner.y + node.anchor().y * size.h * node.scale().y});
}

Size scaledSize(const Node& node) { return {node.size().w * node.scale().x, node.size().h * node.scale().y}; }
} // namespace

ScrollView::ScrollView(Size size, Direction direction)
    : direction(direction), content(&Widget::addChild(std::make_unique<Node>())) {
    touchable = true;
    setClipping(true);
    ScrollView::setSize(size);
}

ScrollView::ScrollView(const ScrollView& other)
    : Widget(other), direction(other.direction), chosen(other.chosen), wanted(other.wanted) {
    // The other view's pointer leads to its own content, so the copy finds its counterpart by the
    // index among the children.
    const auto place = std::ranges::find(other.children(), other.content, &NodePtr::get);
    content = children()[static_cast<std::size_t>(place - other.children().begin())].get();
}

// Keeps the requested size apart from the content's, which is at least as large as the view.
// Otherwise, content that was stretched for a large view would stay too long after the view
// shrinks.
void ScrollView::setInnerSize(Size size) {
    wanted = size;
    content->setSize({std::max(size.w, this->size().w), std::max(size.h, this->size().h)});
    moveInner(chosen);
}

void ScrollView::setSize(Size size) {
    Widget::setSize(size);
    setInnerSize(wanted);
    layOut();
}

// With a view 100 high and content 300 high, the content lies at y = -200 at the top, which gives
// 0, and at y = 0 at the end, which gives 200.
Point ScrollView::offset() const {
    const Point corner = content->position();
    return {-corner.x, corner.y + content->size().h - size().h};
}

Point ScrollView::range() const {
    const Size inside = content->size(), window = size();
    return {direction == Direction::Vertical ? 0 : std::max(inside.w - window.w, 0.0f),
            direction == Direction::Horizontal ? 0 : std::max(inside.h - window.h, 0.0f)};
}

void ScrollView::scrollTo(Point offset) {
    moveInner(offset);
    // Only here is the offset remembered, after clamping. A list scrolled to 200 that is emptied
    // shows 0 but keeps 200 as chosen, so it returns there when it is filled again.
    chosen = this->offset();
}

void ScrollView::moveInner(Point offset) {
    content->stopActions(); // a page may still be turning
    const Point furthest = range();
    const float x = std::clamp(offset.x, 0.0f, furthest.x), y = std::clamp(offset.y, 0.0f, furthest.y);
    content->setPosition({-x, size().h - content->size().h + y});
    // Can only clear the mark; drag() sets it. Content that has grown thus lets the end be
    // reported anew.
    atEnd = atEnd && isAtEnd();
    scrolled();
}

bool ScrollView::isAtEnd() const {
    const Point now = offset(), furthest = range();
    return direction == Direction::Horizontal ? now.x >= furthest.x - 0.5f : now.y >= furthest.y - 0.5f;
}

Node& ScrollView::addChild(NodePtr child, int zOrder, int tag) {
    Node& added = content->addChild(std::move(child), zOrder, tag);
    layOut();
    return added;
}

void ScrollView::removeChildren() {
    content->removeChildren();
    layOut();
}

Point ScrollView::dragged(const Touch& touch) const {
    const Point by = fromWorld(touch.at) - fromWorld(touch.start);
    return {-by.x, by.y};
}

bool ScrollView::takesDrag(const Touch& touch) const {
    const Point by = dragged(touch), furthest = range();
    const float across = std::abs(by.x), along = std::abs(by.y);
    if (!isTouchable() || std::max(across, along) < dragStarts) return false;
    // The stronger direction decides. A vertical list has no range sideways, so it refuses a
    // sideways drag and leaves it to a widget around it, such as a PageView.
    return across > along ? furthest.x > 0 : furthest.y > 0;
}

void ScrollView::touch(const Touch& touch) {
    if (touch.phase == TouchPhase::Moved && (dragFrom || takesDrag(touch))) drag(touch);
    if (!dragFrom || touch.phase == TouchPhase::Moved) return Widget::touch(touch);
    dragFrom.reset();
    released();
    Widget::touch({TouchPhase::Cancelled, touch.start, touch.at}); // scrolling is not a tap
}

void ScrollView::drag(const Touch& touch) {
    if (!dragFrom) dragFrom = offset();
    // Counts from the offset at which the drag was accepted and not from the last move, so
    // clamping at an edge adds up no error.
    scrollTo(*dragFrom + dragged(touch));
    dragging();
    if (atEnd || !isAtEnd()) return;
    // Set before the call, because ended() may add rows, and moveInner() must then be able to
    // clear it.
    atEnd = true;
    ended();
}

void ListView::setGap(float wide) {
    gap = wide;
    layOut();
}

ListView::ListView(const ListView& other)
    : ScrollView(other), gap(other.gap), cell(other.cell ? other.cell->clone() : nullptr) {}

Widget& ListView::addItem() { return addItem(cell ? cell->clone() : std::make_unique<Panel>()); }

// The item must be a Widget, since the cast isn't checked.
Widget& ListView::addItem(NodePtr item) { return static_cast<Widget&>(addChild(std::move(item))); }

void ListView::layOut() {
    const bool down = direction != Direction::Horizontal;
    // Starts at minus one gap, because the loop adds one per item: three items of 40 with a gap of
    // 10 make -10 + 3 * 50 = 140.
    float length = items().empty() ? 0 : -gap;
    for (const auto& item : items()) length += gap + (down ? scaledSize(*item).h : scaledSize(*item).w);
    setInnerSize(down ? Size{0, length} : Size{length, 0});

    // Read after setInnerSize(), which may have stretched the content. Items are placed down from
    // its top, so a short list doesn't sink to the bottom.
    const Size inside = inner().size();
    float used = 0;
    for (const auto& item : items()) {
        const Size size = scaledSize(*item);
        place(*item, down ? Point{0, inside.h - used - size.h} : Point{used, (inside.h - size.h) / 2});
        used += gap + (down ? size.h : size.w);
    }
}

void TableView::setRows(int count, Size size, MakeCell maker) {
    removeChildren();
    cells.clear();
    rows = count;
    cell = size;
    make = std::move(maker);
    const float length = static_cast<float>(rows) * cellLength();
    // Has to come last, because it leads to scrolled(), which builds cells from the fields set
    // above.
    setInnerSize(direction == Direction::Horizontal ? Size{length, 0} : Size{0, length});
}

float TableView::cellLength() const { return direction == Direction::Horizontal ? cell.w : cell.h; }

Node* TableView::cellAt(int row) const {
    const auto found = cells.find(row);
    return found == cells.end() ? nullptr : found->second.get();
}

void TableView::buildCell(int row) {
    // If the maker returns null, no entry is kept, and the row is asked for again at the next
    // scroll.
    if (NodePtr built = make(row)) cells[row] = inner().addChild(std::move(built));
}

void TableView::scrolled() {
    const float length = cellLength();
    if (rows == 0 || length <= 0) return;
    const bool down = direction != Direction::Horizontal;
    const float start = down ? offset().y : offset().x, window = down ? size().h : size().w;
    const int first = static_cast<int>(start / length);
    // With cells of 40, a start of 50 and a window of 100, the first row is 1 and the last is
    // ceil(150 / 40) - 1 = 3. Rows that show partly are included.
    const int last = std::min(rows, static_cast<int>(std::ceil((start + window) / length))) - 1;

    std::erase_if(cells, [&](auto& entry) {
        const bool isOut = entry.first < first || entry.first > last;
        if (isOut && entry.second) entry.second->remove();
        return isOut;
    });
    for (int row = first; row <= last; ++row) {
        if (!cellAt(row)) buildCell(row);
        // Cells that exist already are placed again too, because the content's height may have
        // changed.
        const float from = static_cast<float>(row) * length;
        if (Node* built = cellAt(row))
            place(*built, down ? Point{0, inner().size().h - from - length} : Point{from, 0});
    }
}

void PageView::layOut() {
    setInnerSize({size().w * static_cast<float>(pageCount()), 0});
    float from = 0;
    for (const auto& page : inner().children()) {
        place(*page, {from, 0});
        from += size().w;
    }
    // Pages may have been removed. With none left, the page is 0.
    current = std::clamp(current, 0, std::max(pageCount() - 1, 0));
    scrollTo({size().w * static_cast<float>(current), 0});
}

void PageView::turnTo(int page, bool animated) {
    page = std::clamp(page, 0, std::max(pageCount() - 1, 0));
    const Point from = inner().position();
    // Goes to the goal at once, so that the chosen offset is right even if the animation is cut
    // short; then the content is put back and slides there.
    scrollTo({size().w * static_cast<float>(page), 0});
    if (animated && isOnStage()) {
        const Point to = inner().position();
        inner().setPosition(from);
        inner().run(ease(Ease::SineOut, moveTo(0.2, to)));
    }
    // The new page is stored before turned() is called, and sliding back to the same page doesn't
    // call it.
    if (std::exchange(current, page) != page) turned(page);
}

void PageView::released() {
    // With a width of 300, a drag of more than 100 turns one page, and a shorter one slides back.
    const float width = size().w, moved = offset().x - width * static_cast<float>(current);
    turnTo(current + (moved > width / 3) - (moved < -width / 3));
}

NodePtr ScrollView::makeCopy() const { return NodePtr(new ScrollView(*this)); }
NodePtr ListView::makeCopy() const { return NodePtr(new ListView(*this)); }
NodePtr TableView::makeCopy() const { return NodePtr(new TableView(*this)); }
NodePtr PageView::makeCopy() const { return NodePtr(new PageView(*this)); }
