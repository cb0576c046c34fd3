/*
 * Gives on_vl_event an empty body, so events change nothing here.
 */
#include "logic/notification.h"

void vlnotification::on_vl_event(const Event&) {}
