/*
 * Draws small layouts on a stage and compares single pixels with the expected colours. draw() puts
 * a plain ground behind the layout, so a pixel that nothing covers shows Ground. The second test
 * writes its own picture and sheets to a temporary folder and deletes them only after the drawing.
 */
#include "engine/draw.h"
#include "engine/layout.h"
#include "engine/palette.h"
#include "engine/stage.h"
#include "host/desk/picture.h"

#include <SDL_image.h>
#include <doctest/doctest.h>

#include <filesystem>
#include <fstream>

namespace {

constexpr Colour Ground{10, 20, 30};

// Added first, the ground lies behind the layout. The picture is built before the local stage is
// destroyed on return.
Picture draw(std::string_view layout) {
    Stage stage;
    stage.root().add<Panel>(canvasSize).setFill(Ground);
    stage.root().children()[0]->setPosition(canvasCentre);
    stage.root().addChild(readLayout(layout, "test"));
    return Picture();
}

} // namespace

TEST_CASE("widgets are drawn at their places, without their hidden and clipped parts") {
    // Places are centres, counted from the parent's lower left corner: Red covers x 75 to 125 and
    // y 95 to 105. Half and the second Red give no place and are expected in the middle of their
    // parents.
    const Picture picture = draw(R"(
panel Root 568,320 1136x640
  panel Red 100,100 50x10 fill=#ff0000
  panel Clip 300,100 100x100 clip
    panel Wide 0,50 400x10 fill=#00ff00
    panel Inner 90,10 40x20 clip
      panel Wider 20,10 400x10 fill=#0000ff
  panel Hidden 500,100 50x50 hidden fill=#ff0000
  panel Disabled 600,100 50x50 disabled fill=#ff0000
  panel Faded 700,100 50x50 opacity=128
    panel Half 50x10 fill=#ffffff
  panel Grey 800,100 50x50 grey
    panel Red 50x10 fill=#ff0000
  panel Turned 900,100 100x10 turn=90 fill=#ff0000
  panel Scaled 1000,100 10x10 scale=3 fill=#ff0000
)");
    // Clip ends at x 350 and Inner spans 320 to 360, so 345 lies in both and 355 only in Inner.
    // Half is white at 128/255 over Ground, for red 255 * 0.502 + 10 * 0.498 = 133.
    const struct {
        std::string what;
        Point at;
        Colour colour;
    } cases[] = {
        {"inside", {100, 100}, {255, 0, 0}},
        {"its left edge", {75, 100}, {255, 0, 0}},
        {"beside it", {74, 100}, Ground},
        {"above it", {100, 106}, Ground},
        {"clipped inside", {260, 100}, {0, 255, 0}},
        {"clipped outside", {245, 100}, Ground},
        {"clipped twice, inside", {345, 60}, {0, 0, 255}},
        {"clipped twice, within the outer one only", {300, 60}, Ground},
        {"clipped twice, within the inner one only", {355, 60}, Ground},
        {"hidden", {500, 100}, Ground},
        {"disabled", {600, 100}, Ground},
        {"half faded", {700, 100}, {133, 138, 143}},
        {"grey", {800, 100}, {76, 76, 76}},
        {"turned upright", {900, 140}, {255, 0, 0}},
        {"no longer across", {940, 100}, Ground},
        {"three times as large", {1013, 113}, {255, 0, 0}},
    };
    for (const auto& [what, at, colour] : cases) {
        CAPTURE(what);
        const Colour drawn = picture.at(at);
        // The sum of the three differences may reach 6, which absorbs rounding when colours are
        // blended.
        CHECK(std::abs(drawn.r - colour.r) + std::abs(drawn.g - colour.g) + std::abs(drawn.b - colour.b) <=
              6);
    }
}

TEST_CASE("pictures come from files and from the frames of sheets") {
    const std::string folder = std::filesystem::temp_directory_path() / "vorlen_picture_test";
    std::filesystem::create_directories(folder + "/ui");
    // Red on the left, green above blue on the right: SDL counts rows from the top, whereas y on
    // the canvas grows upwards.
    SDL_Surface* strip = SDL_CreateRGBSurfaceWithFormat(0, 20, 10, 32, SDL_PIXELFORMAT_RGBA32);
    const SDL_Rect left{0, 0, 10, 10}, topRight{10, 0, 10, 5}, bottomRight{10, 5, 10, 5};
    SDL_FillRect(strip, &left, SDL_MapRGB(strip->format, 255, 0, 0));
    SDL_FillRect(strip, &topRight, SDL_MapRGB(strip->format, 0, 255, 0));
    SDL_FillRect(strip, &bottomRight, SDL_MapRGB(strip->format, 0, 0, 255));
    IMG_SavePNG(strip, (folder + "/ui/strip.png").c_str());
    SDL_FreeSurface(strip);
    // The temporary stream closes at the end of the statement, so the sheet is on disk before
    // loadSheet() reads it.
    std::ofstream(folder + "/ui/good.txt") << "good strip.png\nred.png 0 0 10 10\ntwo.png 10 0 10 10\n";
    std::ofstream(folder + "/ui/bad.txt") << "bad strip.png\nfine.png 0 0 10 10\nwide.png 15 0 10 10\n";

    setPictureFolder(folder);
    CHECK(loadSheet("ui/good.txt"));
    CHECK_FALSE(loadSheet("ui/bad.txt")); // a frame reaches past the picture
    CHECK_FALSE(loadSheet("ui/none.txt"));
    CHECK(pictureSize("ui/strip.png") == Size{20, 10});
    CHECK(pictureSize("good.two.png") == Size{10, 10});
    // fine.png fits the strip, but its sheet was rejected as a whole.
    CHECK(pictureSize("fine.png") == Size{});

    const Picture picture = draw(R"(
panel Root 568,320 1136x640
  image File 100,100 picture=ui/strip.png
  image Frame 200,100 picture=two.png
  image Tinted 300,100 picture=red.png colour=black
  bar Half 400,100 40x40 picture=red.png percent=50
  bar Up 600,100 40x40 direction=up picture=two.png percent=50
  bar Round 500,100 40x40 direction=round picture=red.png percent=25
)");
    // Must wait until the layout is drawn; after that, nothing should look for pictures in the
    // deleted folder.
    setPictureFolder(".");
    std::filesystem::remove_all(folder);
    CHECK(picture.at({92, 100}) == Colour{255, 0, 0});
    CHECK(picture.at({108, 97}) == Colour{0, 0, 255});
    CHECK(picture.at({196, 103}) == Colour{0, 255, 0}); // the left part of the frame, not of the whole sheet
    CHECK(picture.at({300, 100}) == Colour{0, 0, 0});
    CHECK(picture.at({385, 100}) == Colour{255, 0, 0});
    CHECK(picture.at({415, 100}) == Ground);
    CHECK(picture.at({600, 90}) == Colour{0, 0, 255}); // the lower half of the picture, not all of it
    CHECK(picture.at({600, 110}) == Ground);
    CHECK(picture.at({510, 110}) == Colour{255, 0, 0}); // the first quarter is at the top right
    CHECK(picture.at({490, 110}) == Ground);
    CHECK(picture.at({510, 90}) == Ground);
}
