#include "engine/layout.h"

#include "engine/palette.h"

#include <charconv>
#include <fstream>
#include <sstream>
#include <stdexcept>
#include <utility>

namespace {

// One line of a layout. Whoever makes the widget asks for the settings it knows; what nobody asked for is an
// error, so a misspelt setting never goes unnoticed.
class Line {
public:
    Line(std::string_view line, std::string where);

    std::size_t indent = 0;
    std::string_view kind, name;
    std::optional<Point> place;
    std::optional<Size> size;

    std::string text() { return std::exchange(shown, {}); }
    [[noreturn]] void fail(const std::string& message) const {
        throw std::runtime_error(where + ": " + message);
    }

    bool has(std::string_view flag);
    std::optional<std::string_view> value(std::string_view setting);
    std::string word(std::string_view setting) { return std::string(value(setting).value_or("")); }
    float number(std::string_view setting, float otherwise);
    int whole(std::string_view setting, int otherwise);
    Point pair(std::string_view setting, Point otherwise);
    std::optional<Size> extent(std::string_view setting);
    std::optional<Colour> colour(std::string_view setting);
    template <class T>
    T choice(std::string_view setting, std::initializer_list<std::pair<std::string_view, T>> from);
    void finish() const;

private:
    struct Setting {
        std::string_view name;
        std::optional<std::string_view> value;
        bool isKnown = false;
    };

    std::string_view takeWord(std::string_view& rest) const;
    std::string takeText(std::string_view& rest) const;
    float numberIn(std::string_view text) const;
    Point pairIn(std::string_view text, char between) const;
    Colour colourIn(std::string_view text) const;
    Setting* find(std::string_view setting);

    std::string where, shown;
    std::vector<Setting> settings;
};

bool isNumeric(std::string_view word) {
    const std::size_t first = word.find_first_not_of('-');
    return first != word.npos && word[first] >= '0' && word[first] <= '9';
}

Line::Line(std::string_view line, std::string at) : where(std::move(at)) {
    indent = line.find_first_not_of(' ');
    if (line[indent] == '\t') fail("indent with spaces");
    std::string_view rest = line.substr(indent);
    kind = takeWord(rest);
    name = takeWord(rest);
    if (name.empty() || name[0] == '"') fail("a widget needs a name, or \"-\" for none");
    while (!rest.empty()) {
        if (rest[0] == '"') {
            shown = takeText(rest);
            if (!rest.empty()) fail("the text stands last");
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

std::string_view Line::takeWord(std::string_view& rest) const {
    const std::size_t end = std::min(rest.find(' '), rest.size());
    const std::string_view word = rest.substr(0, end);
    rest.remove_prefix(std::min(rest.find_first_not_of(' ', end), rest.size()));
    return word;
}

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

float Line::numberIn(std::string_view text) const {
    float number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size())
        fail('"' + std::string(text) + "\" is no number");
    return number;
}

Point Line::pairIn(std::string_view text, char between) const {
    const std::size_t middle = text.find(between);
    if (middle == text.npos) fail('"' + std::string(text) + "\" is no pair of numbers");
    return {numberIn(text.substr(0, middle)), numberIn(text.substr(middle + 1))};
}

Colour Line::colourIn(std::string_view text) const {
    for (const auto& [name, colour] : palette::Names)
        if (name == text) return colour;
    unsigned digits = 0;
    const char* end = text.data() + text.size();
    if (text.size() != 7 || text[0] != '#' || std::from_chars(text.data() + 1, end, digits, 16).ptr != end)
        fail('"' + std::string(text) + "\" is no colour");
    return {static_cast<std::uint8_t>(digits >> 16), static_cast<std::uint8_t>(digits >> 8),
            static_cast<std::uint8_t>(digits)};
}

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

float Line::number(std::string_view setting, float otherwise) {
    const auto given = value(setting);
    return given ? numberIn(*given) : otherwise;
}

int Line::whole(std::string_view setting, int otherwise) {
    const auto given = value(setting);
    if (!given) return otherwise;
    int number = 0;
    const auto [end, error] = std::from_chars(given->data(), given->data() + given->size(), number);
    if (error != std::errc() || end != given->data() + given->size())
        fail('"' + std::string(*given) + "\" is no whole number");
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

template <class T>
T Line::choice(std::string_view setting, std::initializer_list<std::pair<std::string_view, T>> from) {
    const auto given = value(setting);
    if (!given) return from.begin()->second;
    for (const auto& [word, meaning] : from)
        if (word == *given) return meaning;
    fail(std::string(setting) + " cannot be \"" + std::string(*given) + '"');
}

void Line::finish() const {
    if (!shown.empty()) fail(std::string(kind) + " shows no text");
    for (const Setting& one : settings)
        if (!one.isKnown) fail(std::string(kind) + " has no setting \"" + std::string(one.name) + '"');
}

// The kinds.

Direction direction(Line& line) {
    return line.choice<Direction>(
        "direction",
        {{"down", Direction::Vertical}, {"right", Direction::Horizontal}, {"both", Direction::Both}});
}

// A text wrapped to its widget's width, which is as tall as the text when the layout gives no height.
float wrapWidth(Line& line) {
    if (!line.size) line.fail("a wrapped text needs a size");
    const float width = line.size->w;
    if (line.size->h == 0) line.size.reset();
    return width;
}

NodePtr panel(Line& line) {
    auto panel = std::make_unique<Panel>();
    if (const auto colour = line.colour("fill")) panel->setFill(*colour, line.whole("cover", 255));
    return panel;
}

NodePtr image(Line& line) {
    auto image = std::make_unique<Image>(line.word("picture"));
    image->setNineSlice(line.has("sliced"));
    image->setColour(line.colour("colour").value_or(palette::White));
    return image;
}

NodePtr label(Line& line) {
    auto label = std::make_unique<Label>(line.text(), line.whole("size", 20));
    const auto align = line.choice<Align>(
        "align", {{"centre", Align::Centre}, {"left", Align::Left}, {"right", Align::Right}});
    label->setAlign(align);
    // Without a box to stand in, the text begins or ends at its place.
    if (!line.size) label->setAnchor({align == Align::Left ? 0 : align == Align::Right ? 1 : 0.5f, 0.5f});
    label->setOutline(line.colour("outline"));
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
    const int fontSize = line.whole("size", 20);
    auto rich =
        std::make_unique<RichText>(TextRuns{{line.text(), {}}}, fontSize, line.size ? wrapWidth(line) : 0);
    rich->setDefaultColour(line.colour("colour").value_or(palette::Cream));
    rich->setLineGap(line.number("gap", 4));
    return rich;
}

NodePtr button(Line& line) {
    auto button = std::make_unique<Button>("", line.text());
    button->setPictures(line.word("picture"), line.word("pressed"), line.word("dimmed"));
    button->setTitleSize(line.whole("size", 22));
    if (const auto colour = line.colour("colour")) button->setTitleColour(*colour);
    return button;
}

NodePtr bar(Line& line) {
    const auto direction = line.choice<Fill>("direction", {{"right", Fill::LeftToRight},
                                                           {"left", Fill::RightToLeft},
                                                           {"up", Fill::BottomToTop},
                                                           {"round", Fill::Radial}});
    auto bar = std::make_unique<ProgressBar>(line.word("picture"), direction);
    bar->setPercent(line.number("percent", 100));
    return bar;
}

NodePtr check(Line& line) {
    auto box = std::make_unique<CheckBox>();
    box->setTicked(line.has("ticked"));
    return box;
}

NodePtr field(Line& line) {
    auto field = std::make_unique<TextField>(line.text(), line.whole("size", 20));
    field->setMaxLength(line.whole("max", 0));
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
NodePtr layer(Line& line) { return std::make_unique<TouchLayer>(line.whole("priority", 0)); }

constexpr struct {
    std::string_view name;
    NodePtr (*make)(Line&);
} Kinds[] = {
    {"panel", panel},   {"image", image}, {"label", label}, {"button", button}, {"rich", rich},
    {"digits", digits}, {"bar", bar},     {"check", check}, {"field", field},   {"scroll", scroll},
    {"list", list},     {"table", table}, {"pages", pages}, {"layer", layer},
};

NodePtr make(Line& line) {
    for (const auto& kind : Kinds)
        if (kind.name == line.kind) return kind.make(line);
    line.fail("there is no widget kind \"" + std::string(line.kind) + '"');
}

void setState(Widget& widget, Line& line) {
    if (line.has("untouchable")) widget.setTouchable(false);
    if (line.has("touchable")) widget.setTouchable(true);
    if (line.has("dim")) widget.setBright(false);
    if (line.has("focused")) widget.setFocused(true);
    if (line.has("grey")) widget.setGrey(true);
}

// What every kind understands.
void setLook(Node& node, Line& line) {
    if (line.name != "-") node.setName(std::string(line.name));
    if (line.size) node.setSize(*line.size);
    node.setAnchor(line.pair("anchor", node.anchor()));
    node.setScale(line.number("scale", 1));
    node.setRotation(line.number("turn", 0));
    node.setOpacity(line.whole("opacity", 255));
    node.setZOrder(line.whole("z", 0));
    node.setTag(line.whole("tag", -1));
    node.setVisible(!line.has("hidden"));
    node.setEnabled(!line.has("disabled"));
    if (line.has("clip")) node.setClipping(true);
    if (auto* widget = dynamic_cast<Widget*>(&node)) setState(*widget, line);
}

} // namespace

NodePtr readLayout(std::string_view text, const std::string& file) {
    struct Open {
        std::size_t indent;
        Node* node;
    };
    std::vector<Open> open; // the last widget and all that it stands in
    NodePtr root;
    for (int number = 1; !text.empty(); ++number) {
        std::string_view written = text.substr(0, text.find('\n'));
        text.remove_prefix(std::min(written.size() + 1, text.size()));
        written = written.substr(0, written.find_last_not_of(" \r") + 1);
        if (written.empty() || written[written.find_first_not_of(' ')] == '#') continue;

        Line line(written, file + ':' + std::to_string(number));
        NodePtr node = make(line);
        setLook(*node, line);
        while (!open.empty() && open.back().indent >= line.indent) open.pop_back();
        if (open.empty() && root) line.fail("a layout has one outermost widget");
        Node* const parent = open.empty() ? nullptr : open.back().node;
        open.push_back({line.indent, node.get()});
        node->setPosition(
            line.place.value_or(parent ? Point{parent->size().w / 2, parent->size().h / 2} : Point{}));

        auto* list = dynamic_cast<ListView*>(parent);
        const bool isModel = list && line.has("model");
        line.finish();
        if (!parent)
            root = std::move(node);
        else if (isModel)
            list->setModel(std::move(node));
        else
            parent->addChild(std::move(node));
    }
    if (!root) throw std::runtime_error(file + ": the layout is empty");
    return root;
}

std::unique_ptr<Widget> loadLayout(const std::string& folder, std::string_view name) {
    const std::string file = folder + "/data-a/ui_lua/" + std::string(name) + ".csb";
    std::ifstream in(file, std::ios::binary);
    if (!in) return nullptr;
    std::ostringstream text;
    text << in.rdbuf();
    NodePtr root = readLayout(text.view(), file);
    if (!dynamic_cast<Widget*>(root.get()))
        throw std::runtime_error(file + ": the outermost widget cannot be a layer");
    return std::unique_ptr<Widget>(static_cast<Widget*>(root.release()));
}
