/*
 * Fills a list through one repeating action, whose tag lets stopFilling() find it again.
 */
#include "screens/parts/fill_list.h"

#include "engine/action.h"

namespace {
constexpr int fillingTag = 7001;
}

void fillList(ListView& list, std::size_t rows, std::function<void(Widget&, int)> fill, Callback done,
              double pause) {
    list.clear();
    rowByRow(
        list, rows, [&list, fill = std::move(fill)](int number) { fill(list.addItem(), number); },
        std::move(done), pause);
}

void rowByRow(Node& list, std::size_t rows, std::function<void(int)> add, Callback done, double pause) {
    stopFilling(list);
    // The count is shared, so that copies of this closure go on from the same row.
    const auto next = [&list, rows, add = std::move(add), done = std::move(done),
                       added = std::make_shared<std::size_t>(0)] {
        // With 3 rows, `add` gets 1, 2 and 3, and the fourth run calls `done`.
        if (*added < rows) return add(static_cast<int>(++*added));
        stopFilling(list);
        if (done) done();
    };
    list.run(forever(pause > 0 ? sequence({delay(pause), call(next)}) : call(next)), fillingTag);
}

void stopFilling(Node& list) { list.stopActions(fillingTag); }
