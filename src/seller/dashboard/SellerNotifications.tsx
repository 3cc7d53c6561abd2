/*
 * Renders a seller's notifications with unread rows tinted, and marks them read one by one, when
 * their link is followed, or all together. The rows arrive as a prop and the component keeps no
 * read state of its own, so a row loses its tint and its button only once a new list arrives with
 * that flag changed.
 */
import { Link } from "react-router";
import type { AppNotification } from "../../account/notification";
import { notificationTitle } from "../../account/notification-kinds";
import { countUnreadNotifications, markV4NotificationRead } from "../../account/notifications";
import { useLang } from "../../base/lang";
import { storedSentence } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";

/**
 * Limits the rendered rows only. The unread check and the mark-all action use the full list: with
 * 25 notifications, 20 are shown and the button also covers the other 5.
 */
const SHOWN = 20;

export function SellerNotifications({ all }: { all: readonly AppNotification[] }) {
  const { t, say } = useLang();
  // An empty list removes the whole section, heading included. This return has to stay below the
  // hook call, because React needs the same hooks to run on every render.
  if (all.length === 0) return null;
  const markAll = () => {
    // Makes one separate call per unread notification and skips those already read, so pressing
    // the button again costs nothing once the flags have arrived.
    for (const { id, read } of all) if (!read) markV4NotificationRead(id);
  };
  return (
    <section className="mt-8">
      <div className="mb-3 flex flex-wrap items-center justify-between gap-2">
        <h2 className="text-lg">{t("Notifications", "নোটিফিকেশন")}</h2>
        {countUnreadNotifications(all) > 0 && (
          <button type="button" onClick={markAll} className={buttonClass("plain", "small")}>
            {t("Mark all read", "সব পড়া হয়েছে")}
          </button>
        )}
      </div>
      <ul className="overflow-hidden rounded-card border border-line">
        {all.slice(0, SHOWN).map((notification) => (
          <li
            key={notification.id}
            className={`flex flex-wrap items-center justify-between gap-2 border-line border-t px-4 py-3 text-sm first:border-t-0 ${notification.read ? "bg-white" : "bg-info-tint"}`}
          >
            <div className="wrap-anywhere min-w-0 grow basis-60">
              <p className="font-semibold">
                {notification.link ? (
                  <Link
                    to={notification.link}
                    onClick={() => notification.read || markV4NotificationRead(notification.id)}
                    className="underline hover:no-underline"
                  >
                    {say(notificationTitle(notification))}
                  </Link>
                ) : (
                  say(notificationTitle(notification))
                )}
              </p>
              <p>{say(storedSentence(notification.body, notification.bodyBn))}</p>
            </div>
            {!notification.read && (
              <button
                type="button"
                onClick={() => markV4NotificationRead(notification.id)}
                className={buttonClass("plain", "small")}
              >
                {t("Mark read", "পড়া হয়েছে")}
              </button>
            )}
          </li>
        ))}
      </ul>
    </section>
  );
}
