/*
 * Draws one notification as a card in the reader's language, with a "New" badge while it is
 * unread. The same content goes into a router link or, if there is no page to open, into a button
 * that just marks it as read.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { formatDhakaDateTime } from "../../lib/dhaka-dates";
import { storedSentence } from "../../lib/sentence";
import type { AppNotification } from "../notification";
import { notificationTitle } from "../notification-kinds";
import { markV4NotificationRead } from "../notifications";

/** A click marks the notification as read and opens its page. */
export function NotificationCard({ notification }: { notification: AppNotification }) {
  const { t, say } = useLang();
  const { id, read, link, createdAt, body, bodyBn } = notification;
  const look = `block w-full rounded-card border border-line p-4 text-left ${read ? "bg-white" : "bg-alt"}`;
  // The write isn't awaited, so the page opens without delay. A card that is already read causes
  // no further write.
  const open = () => {
    if (!read) markV4NotificationRead(id);
  };
  // Made of spans, because a button may not contain block elements such as div or p. A createdAt
  // of 0 shows no time.
  const content = (
    <>
      <span className="flex items-start justify-between gap-3">
        <b className="min-w-0 font-semibold">
          {say(notificationTitle(notification)) || t("Update", "আপডেট")}
        </b>
        {!read && (
          <span className="shrink-0 rounded-full bg-accent-surface px-2 py-0.5 font-semibold text-accent text-xs">
            {t("New", "নতুন")}
          </span>
        )}
      </span>
      <span className="mt-1 block text-sm">{say(storedSentence(body, bodyBn))}</span>
      {createdAt > 0 && (
        <span className="mt-2 block text-muted text-xs tabular-nums">
          {t(new Date(createdAt).toLocaleString("en-US"), formatDhakaDateTime(createdAt, true))}
        </span>
      )}
    </>
  );
  return link ? (
    <Link to={link} onClick={open} className={`${look} hover:border-line-strong`}>
      {content}
    </Link>
  ) : (
    <button type="button" onClick={open} className={look}>
      {content}
    </button>
  );
}
