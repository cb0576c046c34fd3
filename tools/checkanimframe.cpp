// Counts the frames of every animation sheet and writes them to the table that the client loads. Run it in
// data-a/animation.
#include "console.h"
#include "engine.h"
#include "value/table_text.h"
#include "xml.h"

namespace {

constexpr std::string_view sheetEnding = ".plist";
constexpr char output[] = "../animframes_data.lua";

// When two sheets have the same name, the one in the later folder counts.
constexpr const char* folders[] = {"./cloth/",  "./monster/", "./npc/", "./wings/",  "./weapon/",
                                   "./shield/", "./effect/",  "./pet/", "./shenqi/", "./title/"};

void get_dir_file(const auto& handler) {
    for (const std::string folder : folders) {
        for (const std::string& name : namesIn(folder))
            if (name.ends_with(sheetEnding)) handler(folder, name);
        print(">" + folder);
    }
}

auto cnt(const Element& element, std::string_view tag) {
    return std::ranges::count(element.children, tag, &Element::tag);
}

bool checkplistframe(Value animframes, const std::string& folder, const std::string& name) {
    const std::string path = folder + "/" + name;
    print("url = " + path);
    const auto document = readXml(readFile(path).value_or(""));
    const Element* root = document ? document->first("dict") : nullptr;
    if (!root || root->children.size() < 2) {
        print("Failed to read sheet:", path);
        return false;
    }
    animframes.set(name.substr(0, name.size() - sheetEnding.size()), cnt(root->children[1], "key"));
    return true;
}

} // namespace

int main() {
    const Value animframes = Value::table();
    bool isWhole = true;
    get_dir_file([&](const std::string& folder, const std::string& name) {
        isWhole &= checkplistframe(animframes, folder, name);
    });
    if (!isWhole) return 1; // the previous table is better than one without some sheets

    std::ostringstream text;
    output_table(animframes, text << "animframes = ");
    if (writeFileSafely(output, text.str())) return 0;
    print("Failed to write file:", output);
    return 1;
}
