#include "logic/dispatcher.h"

#include "core/log.h"
#include "engine/stage.h"
#include "logic/guide/guide.h"
#include "logic/notices/notification.h"
#include "logic/runtime/event_observer.h"
#include "logic/runtime/requests.h"
#include "logic/runtime/screen.h"
#include "logic/runtime/startup.h"
#include "logic/runtime/store.h"

#include <optional>

namespace {

// This flag in the store says that the layer listens. When the core clears the whole store, the layer gets no
// events until it is reloaded.
const StartupStep loaded("script/event_listener",
                         [] { gdvorlen::set_data("event_listener", "on_vl_event", 1); });

void notify(void (*listener)(const Event&), const char* who, const Event& event) {
    try {
        listener(event);
    } catch (const std::exception& failure) {
        Log::error(std::string(who) + " failed on " + event.name + ": " + failure.what());
    }
}

} // namespace

void gdvorlen::dispatcher_event(const std::string& name) {
    if (!get_data("event_listener", "on_vl_event")) return;
    std::optional<Delivery> own; // for an event that the core passes on without holding a Delivery
    if (currentEvent().name != name) own.emplace(name);
    const Event& event = currentEvent();
    Stage::current().guarded([&] {
        const RequestTracking requests(event);
        EventObserver::notify(event);
        notify(vlnotification::on_vl_event, "the notice registry", event);
        notify(vlguide::on_vl_event, "the guide", event);
        vlscene::on_vl_event(event); // catches the exceptions of each screen itself
    });
}
