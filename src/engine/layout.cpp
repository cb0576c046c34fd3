/*
 * Builds a tree of nodes from an indented text. linesOf() parses each line into a Line, Reader
 * nests the lines into Drafts, inserting included layouts and applying changes and removals, and
 * build() turns each Draft into a node. A Line records which settings were asked for, and finish()
 * rejects the rest, so it has to run after the last question. Errors are exceptions that name the
 * file and line. Names and settings are views into the texts, which must live until build()
 * returns.
 */
#include "engine/layout.h"

#include "engine/palette.h"
#include "value/real_number.h"

#include <algorithm>
#include <charconv>
#include <deque>
#include <fstream>
#include <span>
#include <sstream>
#include <stdexcept>
#include <utility>

namespace {

// The valid range of a number. The sizes and scales limit how much memory a drawn text takes.
struct Bounds {
    // Both ends are allowed.
    int least, most;
};
constexpr Bounds Places{-20000, 20000}, Lengths{0, 20000}, Scales{-8, 8}, FontSizes{1, 200}, Bytes{0, 255},
    Percents{0, 100}, Wholes{-1000000, 1000000};

// One line of a layout. The code that makes a widget asks for the settings it knows. finish() reports all
// others as errors, so a misspelt setting never goes unnoticed.
class Line {
public:
    // The line must contain something other than spaces; linesOf() skips blank ones.
    Line(std::string_view line, std::string where);

    std::size_t indent = 0;
    std::string_view kind, name;
    std::optional<Point> place;
    std::optional<Size> size;

    // Whether an include line says more than the layout's name.
    bool changesAnything() const { return place || size || shown || !settings.empty(); }
    void changeBy(Line change);
    // Takes the text out of the line. What remains for finish() to complain about is a text that
    // the widget's kind did not ask for.
    std::string text() { return std::exchange(shown, {}).value_or(""); }
    [[noreturn]] void fail(const std::string& message) const {
        throw std::runtime_error(where + ": " + message);
    }

    bool has(std::string_view flag);
    std::optional<std::string_view> value(std::string_view setting);
    std::string word(std::string_view setting) { return std::string(value(setting).value_or("")); }
    float number(std::string_view setting, float otherwise, Bounds bounds = Places);
    int whole(std::string_view setting, int otherwise, Bounds bounds = Wholes);
    Point pair(std::string_view setting, Point otherwise);
    std::optional<Size> extent(std::string_view setting);
    std::optional<Colour> colour(std::string_view setting);
    template <class T>
    T choice(std::string_view setting, std::initializer_list<std::pair<std::string_view, T>> from);
    void finish() const;

private:
    struct Setting {
        // A flag such as "wrap" has no value, while "size=" has an empty one, which value()
        // rejects.
        std::string_view name;
        std::optional<std::string_view> value;
        bool isKnown = false;
    };

    std::string_view takeWord(std::string_view& rest) const;
    std::string takeText(std::string_view& rest) const;
    void check(double number, std::string_view text, Bounds bounds) const;
    float numberIn(std::string_view text, Bounds bounds) const;
    Point pairIn(std::string_view text, char between) const;
    Colour colourIn(std::string_view text) const;
    Setting* find(std::string_view setting);

    std::string where;
    // Empty if no text was written. A written "" is different: in a change, it replaces the old
    // text.
    std::optional<std::string> shown;
    std::vector<Setting> settings;
};

// Tells places and sizes from settings by the first character after any minus signs. "-12,30" is
// numeric, "anchor=0,1" is not.
bool isNumeric(std::string_view word) {
    const std::size_t first = word.find_first_not_of('-');
    return first != word.npos && word[first] >= '0' && word[first] <= '9';
}

// For example, label title 10,20 200x0 size=24 wrap "Hello" gives the kind "label", the name
// "title", a place, a size, two settings and the text. If several places or sizes are written, the
// last one counts.
Line::Line(std::string_view line, std::string at) : where(std::move(at)) {
    indent = line.find_first_not_of(' ');
    if (line[indent] == '\t') fail("indent with spaces");
    std::string_view rest = line.substr(indent);
    kind = takeWord(rest);
    name = takeWord(rest);
    // Without this test, a forgotten name would turn the beginning of the text into the name.
    if (name.empty() || name[0] == '"') fail("a widget needs a name, or \"-\" for none");
    while (!rest.empty()) {
        if (rest[0] == '"') {
            shown = takeText(rest);
            if (!rest.empty()) fail("the text must come last");
            return;
        }
        const std::string_view word = takeWord(rest);
        const std::size_t equals = word.find('=');
        if (!isNumeric(word)) {
            settings.push_back({word.substr(0, equals), {}});
            if (equals != word.npos) settings.back().value = word.substr(equals + 1);
        } else if (word.find('x') == word.npos) {
            place = pairIn(word, ',');
        } else {
            const Point both = pairIn(word, 'x');
            size = {both.x, both.y};
        }
    }
}

// From here on, errors name the line with the change, because the included layout is correct by itself.
void Line::changeBy(Line change) {
    where = change.where;
    if (change.place) place = change.place;
    if (change.size) size = change.size;
    if (change.shown) shown = change.shown;
    // Asking for the name also marks it as known, so the loop below does not copy it into the
    // settings.
    if (const auto renamed = change.value("name")) name = *renamed;
    for (const Setting& one : change.settings) {
        if (one.isKnown) continue;
        // "!wrap" removes a setting, any other replaces the one of the same name. Settings
        // "size=20 wrap" changed by "size=24 !wrap" leave "size=24".
        const bool drops = one.name.starts_with('!');
        const std::string_view setting = one.name.substr(drops);
        // The old setting must go even when a new one follows, because find() returns the first
        // match and would keep giving the old value.
        const bool had = std::erase_if(settings, [&](const Setting& old) { return old.name == setting; });
        if (drops && !had) fail("there is no \"" + std::string(setting) + "\" to remove");
        if (!drops) settings.push_back(one);
    }
}

// Also drops the spaces after the word, so `rest` begins with the next word or is empty. The
// constructor relies on that to recognise the text by its opening quote.
std::string_view Line::takeWord(std::string_view& rest) const {
    const bool isQuoted = rest.starts_with('\''); // a name with a space in it
    if (isQuoted && rest.find('\'', 1) == rest.npos) fail("the name has no closing quote");
    const std::size_t end = isQuoted ? rest.find('\'', 1) + 1 : std::min(rest.find(' '), rest.size());
    // The quotes are not part of the word: from 'my icon' 5,5 it takes the 7 characters between
    // them and leaves 5,5.
    const std::string_view word = isQuoted ? rest.substr(1, end - 2) : rest.substr(0, end);
    rest.remove_prefix(std::min(rest.find_first_not_of(' ', end), rest.size()));
    return word;
}

// Expects `rest` to begin with the opening quote. A backslash makes the next character literal,
// except that \n is a line break. A quote in the text is therefore written \".
std::string Line::takeText(std::string_view& rest) const {
    std::string read;
    for (std::size_t i = 1; i < rest.size(); ++i) {
        if (rest[i] == '"') {
            rest.remove_prefix(std::min(rest.find_first_not_of(' ', i + 1), rest.size()));
            return read;
        }
        if (rest[i] == '\\' && ++i < rest.size()) {
            read += rest[i] == 'n' ? '\n' : rest[i];
        } else if (i < rest.size()) {
            read += rest[i];
        }
    }
    fail("the text has no closing quote");
}

void Line::check(double number, std::string_view text, Bounds bounds) const {
    if (number >= bounds.least && number <= bounds.most) return; // always false for "nan"
    fail('"' + std::string(text) + "\" is not within " + std::to_string(bounds.least) + " and " +
         std::to_string(bounds.most));
}

float Line::numberIn(std::string_view text, Bounds bounds) const {
    const std::optional<double> number = realIn(text);
    if (!number) fail('"' + std::string(text) + "\" is not a number");
    // Checked before the conversion to float, so that the limits apply to the number as written.
    check(*number, text, bounds);
    return static_cast<float>(*number);
}

// The separator decides the range: "x" joins lengths, which cannot be negative, and a comma joins
// coordinates, which can.
Point Line::pairIn(std::string_view text, char between) const {
    const std::size_t middle = text.find(between);
    if (middle == text.npos) fail('"' + std::string(text) + "\" is not a pair of numbers");
    const Bounds bounds = between == 'x' ? Lengths : Places;
    return {numberIn(text.substr(0, middle), bounds), numberIn(text.substr(middle + 1), bounds)};
}

Colour Line::colourIn(std::string_view text) const {
    for (const auto& [name, colour] : palette::Names)
        if (name == text) return colour;
    unsigned digits = 0;
    const char* end = text.data() + text.size();
    // Exactly six hexadecimal digits after the "#", read to the last one. "#FF8000" becomes 255,
    // 128, 0, since each cast below keeps only the lowest byte.
    if (text.size() != 7 || text[0] != '#' || std::from_chars(text.data() + 1, end, digits, 16).ptr != end)
        fail('"' + std::string(text) + "\" is not a colour");
    return {static_cast<std::uint8_t>(digits >> 16), static_cast<std::uint8_t>(digits >> 8),
            static_cast<std::uint8_t>(digits)};
}

// Merely asking marks a setting as known, and that is what finish() checks. So a kind should ask
// only for settings it uses.
Line::Setting* Line::find(std::string_view setting) {
    for (Setting& one : settings) {
        if (one.name != setting) continue;
        one.isKnown = true;
        return &one;
    }
    return nullptr;
}

bool Line::has(std::string_view flag) {
    const Setting* found = find(flag);
    if (found && found->value) fail(std::string(flag) + " takes no value");
    return found;
}

std::optional<std::string_view> Line::value(std::string_view setting) {
    const Setting* found = find(setting);
    if (!found) return {};
    if (!found->value || found->value->empty()) fail(std::string(setting) + " needs a value");
    return found->value;
}

float Line::number(std::string_view setting, float otherwise, Bounds bounds) {
    const auto given = value(setting);
    return given ? numberIn(*given, bounds) : otherwise;
}

int Line::whole(std::string_view setting, int otherwise, Bounds bounds) {
    const auto given = value(setting);
    if (!given) return otherwise;
    int number = 0;
    const auto [end, error] = std::from_chars(given->data(), given->data() + given->size(), number);
    // Both tests are needed: the error catches numbers too large for an int, the end catches
    // leftovers as in "12px".
    if (error != std::errc() || end != given->data() + given->size())
        fail('"' + std::string(*given) + "\" is not a whole number");
    check(number, *given, bounds);
    return number;
}

Point Line::pair(std::string_view setting, Point otherwise) {
    const auto given = value(setting);
    return given ? pairIn(*given, ',') : otherwise;
}

std::optional<Size> Line::extent(std::string_view setting) {
    const auto given = value(setting);
    if (!given) return {};
    const Point both = pairIn(*given, 'x');
    return Size{both.x, both.y};
}

std::optional<Colour> Line::colour(std::string_view setting) {
    const auto given = value(setting);
    return given ? std::optional(colourIn(*given)) : std::nullopt;
}

// The first pair is the default, so the order of the list matters.
template <class T>
T Line::choice(std::string_view setting, std::initializer_list<std::pair<std::string_view, T>> from) {
    const auto given = value(setting);
    if (!given) return from.begin()->second;
    for (const auto& [word, meaning] : from)
        if (word == *given) return meaning;
    fail(std::string(setting) + " cannot be \"" + std::string(*given) + '"');
}

void Line::finish() const {
    // A written but empty text is accepted by every kind.
    if (shown && !shown->empty()) fail(std::string(kind) + " shows no text");
    for (const Setting& one : settings)
        if (!one.isKnown) fail(std::string(kind) + " has no setting \"" + std::string(one.name) + '"');
}

// One function for each kind of widget.

Direction direction(Line& line) {
    return line.choice<Direction>(
        "direction",
        {{"down", Direction::Vertical}, {"right", Direction::Horizontal}, {"both", Direction::Both}});
}

// Returns the width for wrapping the text. If the layout gives a height of 0, the widget becomes as tall as
// its text.
float wrapWidth(Line& line) {
    if (!line.size) line.fail("a wrapped text needs a size");
    const float width = line.size->w;
    if (line.size->h == 0) line.size.reset();
    return width;
}

NodePtr panel(Line& line) {
    auto panel = std::make_unique<Panel>();
    // "cover" is asked for only together with "fill"; alone, it is reported as unknown.
    if (const auto colour = line.colour("fill")) panel->setFill(*colour, line.whole("cover", 255, Bytes));
    return panel;
}

NodePtr image(Line& line) {
    auto image = std::make_unique<Image>(line.word("picture"));
    image->setNineSlice(line.has("sliced"));
    image->setColour(line.colour("colour").value_or(palette::White));
    return image;
}

NodePtr label(Line& line) {
    auto label = std::make_unique<Label>(line.text(), line.whole("size", 20, FontSizes));
    const auto align = line.choice<Align>(
        "align", {{"centre", Align::Centre}, {"left", Align::Left}, {"right", Align::Right}});
    label->setAlign(align);
    // Without a box, the position is where a left-aligned text begins or a right-aligned text ends.
    if (!line.size) label->setAnchor({align == Align::Left ? 0 : align == Align::Right ? 1 : 0.5f, 0.5f});
    label->setOutline(line.colour("outline"));
    // Has to come after the anchor is chosen, because wrapWidth() may remove the size, and the
    // label would then look as if it had no box.
    if (line.has("wrap")) label->setWrapWidth(wrapWidth(line));
    label->setColour(line.colour("colour").value_or(palette::Cream));
    return label;
}

NodePtr digits(Line& line) {
    auto digits =
        std::make_unique<DigitLabel>(line.word("picture"), line.extent("digit").value_or(Size{20, 28}));
    if (const std::string first = line.text(); !first.empty()) digits->setText(first);
    return digits;
}

NodePtr rich(Line& line) {
    const int fontSize = line.whole("size", 20, FontSizes);
    // A size makes the text wrap at its width. A width of 0 stands for no wrapping.
    auto rich =
        std::make_unique<RichText>(TextRuns{{line.text(), {}}}, fontSize, line.size ? wrapWidth(line) : 0);
    rich->setDefaultColour(line.colour("colour").value_or(palette::Cream));
    rich->setLineGap(line.number("gap", 4));
    return rich;
}

NodePtr button(Line& line) {
    auto button = std::make_unique<Button>("", line.text());
    button->setPictures(line.word("picture"), line.word("pressed"), line.word("dimmed"));
    button->setTitleSize(line.whole("size", 22, FontSizes));
    if (const auto colour = line.colour("colour")) button->setTitleColour(*colour);
    return button;
}

NodePtr bar(Line& line) {
    const auto direction = line.choice<Fill>("direction", {{"right", Fill::LeftToRight},
                                                           {"left", Fill::RightToLeft},
                                                           {"up", Fill::BottomToTop},
                                                           {"down", Fill::TopToBottom},
                                                           {"round", Fill::Radial}});
    auto bar = std::make_unique<ProgressBar>(line.word("picture"), direction);
    bar->setPercent(line.number("percent", 100, Percents));
    return bar;
}

NodePtr check(Line& line) {
    auto box = std::make_unique<CheckBox>();
    box->setTicked(line.has("ticked"));
    return box;
}

NodePtr field(Line& line) {
    auto field = std::make_unique<TextField>(line.text(), line.whole("size", 20, FontSizes));
    field->setMaxLength(line.whole("max", 0, Lengths));
    field->setPassword(line.has("password"));
    field->setCentred(line.has("centred"));
    return field;
}

NodePtr scroll(Line& line) {
    auto scroll = std::make_unique<ScrollView>(line.size.value_or(Size{}), direction(line));
    if (const auto inner = line.extent("inner")) scroll->setInnerSize(*inner);
    return scroll;
}

NodePtr list(Line& line) {
    auto list = std::make_unique<ListView>(line.size.value_or(Size{}), direction(line));
    list->setGap(line.number("gap", 0));
    return list;
}

NodePtr table(Line& line) { return std::make_unique<TableView>(line.size.value_or(Size{}), direction(line)); }
NodePtr pages(Line& line) { return std::make_unique<PageView>(line.size.value_or(Size{})); }

// The words that may begin a line, apart from those that Reader handles itself. A new kind of
// widget needs an entry here.
constexpr struct {
    std::string_view name;
    NodePtr (*make)(Line&);
} Kinds[] = {
    {"panel", panel},   {"image", image}, {"label", label}, {"button", button}, {"rich", rich},
    {"digits", digits}, {"bar", bar},     {"check", check}, {"field", field},   {"scroll", scroll},
    {"list", list},     {"table", table}, {"pages", pages},
};

NodePtr make(Line& line) {
    for (const auto& kind : Kinds)
        if (kind.name == line.kind) return kind.make(line);
    line.fail("there is no widget kind \"" + std::string(line.kind) + '"');
}

// Each flag is applied only if written, so that otherwise the widget keeps the state its kind
// starts with. Layers do not get here, so finish() rejects these flags on them.
void setState(Widget& widget, Line& line) {
    if (line.has("untouchable")) widget.setTouchable(false);
    if (line.has("touchable")) widget.setTouchable(true);
    if (line.has("dim")) widget.setBright(false);
    if (line.has("focused")) widget.setFocused(true);
    if (line.has("grey")) widget.setGrey(true);
}

// Applies the settings that all kinds of widget share.
void setLook(Node& node, Line& line) {
    if (line.name != "-") node.setName(std::string(line.name));
    if (line.size) node.setSize(*line.size);
    // Falls back to the node's present anchor, because label() may have chosen one by the
    // alignment.
    node.setAnchor(line.pair("anchor", node.anchor()));
    node.setScale(line.number("scale", 1, Scales));
    node.setRotation(line.number("turn", 0));
    node.setOpacity(line.whole("opacity", 255, Bytes));
    node.setZOrder(line.whole("z", 0));
    node.setTag(line.whole("tag", -1));
    node.setVisible(!line.has("hidden"));
    node.setEnabled(!line.has("disabled"));
    // Only switches clipping on, so a kind that clips by itself is left alone.
    if (line.has("clip")) node.setClipping(true);
    if (auto* widget = dynamic_cast<Widget*>(&node)) setState(*widget, line);
}

// A widget as written in the layout, with its children. Changes to included layouts are made in this form.
struct Draft {
    Line line;
    std::vector<Draft> inside = {};
};

// Searches the draft itself first and then its children in written order, each with all its
// descendants. If a name occurs twice, the first one is found.
Draft* seek(Draft& draft, std::string_view name) {
    if (draft.line.name == name) return &draft;
    for (Draft& one : draft.inside)
        if (Draft* found = seek(one, name)) return found;
    return nullptr;
}

// Removes every direct child of that name. Only if there is none does it go deeper, and it stops
// at the first branch where something was removed. The draft itself cannot be removed.
bool removeFrom(Draft& draft, std::string_view name) {
    return std::erase_if(draft.inside, [&](const Draft& one) { return one.line.name == name; }) ||
           std::ranges::any_of(draft.inside, [&](Draft& one) { return removeFrom(one, name); });
}

std::vector<Line> linesOf(std::string_view text, const std::string& file) {
    std::vector<Line> lines;
    // Skipped lines are counted too, so that the numbers in errors match the file.
    for (int number = 1; !text.empty(); ++number) {
        std::string_view written = text.substr(0, text.find('\n'));
        text.remove_prefix(std::min(written.size() + 1, text.size()));
        // Also drops the carriage return of Windows line ends, which would otherwise stick to the
        // last word.
        written = written.substr(0, written.find_last_not_of(" \r") + 1);
        // A "#" begins a comment only at the start of a line. Elsewhere it may be a colour.
        if (written.empty() || written[written.find_first_not_of(' ')] == '#') continue;
        lines.emplace_back(written, file + ':' + std::to_string(number));
    }
    return lines;
}

// The drafts point into the layout texts that the reader keeps, so it must outlive them.
class Reader {
public:
    explicit Reader(const FindLayout& finder) : find(finder) {}

    Draft read(std::string_view text, const std::string& file) {
        std::vector<Line> all = linesOf(text, file);
        if (all.empty()) throw std::runtime_error(file + ": the layout is empty");
        // `lines` only points into `all`, and each line is moved out as it is read.
        Lines lines = all;
        Draft root = widget(lines);
        // What is left here is not indented deeper than the outermost widget. Only changes and
        // removals make sense there.
        while (!lines.empty()) {
            if (!isAmendment(lines[0])) lines[0].fail("a layout has one outermost widget");
            amend(root, lines);
        }
        return root;
    }

private:
    using Lines = std::span<Line>; // lines still to be read

    static bool isAmendment(const Line& line) { return line.kind == "change" || line.kind == "remove"; }
    // Shortens `lines` by one and moves out the line that was first. There must be one.
    static Line take(Lines& lines) { return std::move(std::exchange(lines, lines.subspan(1))[0]); }

    Draft widget(Lines& lines) {
        Line line = take(lines);
        // Read before the line is moved away. Children under an include are compared with the
        // indent of the include line, not with that of the included layout.
        const std::size_t indent = line.indent;
        Draft draft = line.kind == "include" ? include(line) : Draft{std::move(line)};
        fill(draft, indent, lines);
        return draft;
    }

    // Any deeper indent makes a child; the step need not be constant. With indents 0, 2, 4, 2, the
    // third line belongs to the second, and the fourth goes back to the first.
    void fill(Draft& draft, std::size_t indent, Lines& lines) {
        while (!lines.empty() && lines[0].indent > indent) {
            if (isAmendment(lines[0]))
                amend(draft, lines);
            else
                draft.inside.push_back(widget(lines));
        }
    }

    // Looks only inside `within`, and only at what has been read so far. So a change has to stand
    // below the widget or the include that it refers to.
    void amend(Draft& within, Lines& lines) {
        const Line line = take(lines);
        const auto missing = [&] { line.fail("there is no widget \"" + std::string(line.name) + '"'); };
        if (line.kind == "remove") {
            if (!removeFrom(within, line.name)) missing();
            if (!lines.empty() && lines[0].indent > line.indent)
                line.fail("a removed widget can have no children");
            // A removal takes no settings and no text; finish() reports them, since nothing has
            // asked for them.
            return line.finish();
        }
        Draft* const changed = seek(within, line.name);
        if (!changed) return missing();
        changed->line.changeBy(line);
        // Widgets under a change are added to the changed widget, behind its existing children.
        // Changes nested there search only within it.
        fill(*changed, line.indent, lines);
    }

    Draft include(const Line& line) {
        const std::string name(line.name);
        // `including` holds the layouts being read at the moment. A layout may be included twice
        // side by side, but not within itself.
        if (std::ranges::count(including, name)) line.fail('"' + name + "\" includes itself");
        std::optional<LayoutText> found = find ? find(name) : std::nullopt;
        if (!found) line.fail("there is no layout \"" + name + '"');
        // A deque does not move its elements when it grows, so views into earlier texts stay
        // valid. A vector would move short strings along with their characters.
        const LayoutText& kept = texts.emplace_back(std::move(*found));
        including.push_back(name);
        Draft draft = read(kept.text, kept.file);
        including.pop_back();
        // The name on an include line is the layout's, so the widget keeps its own unless "name="
        // is given. Without any change, errors go on naming the line in the included layout.
        if (line.changesAnything()) draft.line.changeBy(line);
        return draft;
    }

    const FindLayout& find;
    std::deque<LayoutText> texts;
    std::vector<std::string> including;
};

// The parent has its size before its children are built, so a child without a place can be
// centred: in a parent of 200 by 100 it goes to (100, 50). An outermost widget without a place
// goes to (0, 0).
NodePtr build(Draft& draft, const Node* parent) {
    Line& line = draft.line;
    NodePtr node = make(line);
    setLook(*node, line);
    node->setPosition(
        line.place.value_or(parent ? Point{parent->size().w / 2, parent->size().h / 2} : Point{}));
    line.finish();
    auto* list = dynamic_cast<ListView*>(node.get());
    for (Draft& one : draft.inside) {
        // "model" must be asked for before the child is built, because build() ends its line with
        // finish(). Under any other parent nobody asks, and "model" is reported as unknown.
        if (list && one.line.has("model"))
            list->setModel(build(one, list));
        else
            node->addChild(build(one, node.get()));
    }
    return node;
}

} // namespace

NodePtr readLayout(std::string_view text, const std::string& file, const FindLayout& find) {
    // Owns the included texts that the drafts point into, so it has to live until build() is done.
    Reader reader(find);
    Draft root = reader.read(text, file);
    return build(root, nullptr);
}

// Returns null if the layout itself does not exist. A missing included layout throws instead, as
// do mistakes in the text.
std::unique_ptr<Widget> loadLayout(const std::string& folder, std::string_view name) {
    const FindLayout find = [&folder](std::string_view wanted) -> std::optional<LayoutText> {
        const std::string file = folder + "/data-a/ui_lua/" + std::string(wanted) + ".csb";
        std::ifstream in(file, std::ios::binary);
        if (!in) return {};
        std::ostringstream text;
        text << in.rdbuf();
        return LayoutText{file, std::move(text).str()};
    };
    const auto found = find(name);
    if (!found) return nullptr;
    NodePtr root = readLayout(found->text, found->file, find);
    // Tested while `root` still owns the node, so the node is destroyed if this throws. Only then
    // is it released to the pointer of the other type.
    if (!dynamic_cast<Widget*>(root.get()))
        throw std::runtime_error(found->file + ": the outermost widget cannot be a layer");
    return std::unique_ptr<Widget>(static_cast<Widget*>(root.release()));
}
