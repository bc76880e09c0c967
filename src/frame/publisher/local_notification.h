#pragma once

// Reminders that the phone shows while the game is closed. The game sends none.
namespace LocalNotification {
inline bool m_notification_ok = false;
inline void NotificationOK() {
  m_notification_ok = true;
}
}  // namespace LocalNotification
