/*
 * Turns the customer's live list of notifications into cards that appear one after another. A hook
 * picks the new ones and keeps them in a queue whose first entry is on show. A card leaves the
 * queue when it is closed, followed or timed out, which brings up the next. The offer of push
 * alerts shares the floating box and gives way while a card is shown.
 */
import { X } from "lucide-react";
import { useEffect, useEffectEvent, useState } from "react";
import { useLocation, useNavigate } from "react-router";
import { useAlertTokenRefresh } from "../account/device-alerts";
import { isNoticeSoundOn, playNoticeChime } from "../account/notice-sound";
import type { AppNotification } from "../account/notification";
import { notificationTitle } from "../account/notification-kinds";
import { markV4NotificationRead, useV4Notifications } from "../account/notifications";
import { useLang } from "../base/lang";
import { accountPaths, proxyPaths, shopPaths, sitePaths } from "../base/paths";
import { storedSentence } from "../lib/sentence";
import { SECOND_MS } from "../lib/time";
import { FloatingBox } from "../widgets/FloatingBox";
import { POPUP_CARD, PushPrompt } from "./PushPrompt";

const SHOWN_MS = 7 * SECOND_MS;
/**
 * Includes the card on show.
 */
const MAX_QUEUED = 5;
/** Notifications from shortly before the page loaded still count as new. */
const GRACE_MS = 5 * SECOND_MS;

/** Pages on which people pay or follow an order: they show the news themselves. */
const QUIET_PAGES = [
  shopPaths.checkout,
  shopPaths.orderPlaced,
  accountPaths.order(""),
  accountPaths.quote(""),
  proxyPaths.quote(""),
  sitePaths.chatOrder(""),
];

/**
 * Compares beginnings, so a path built with an empty id covers the pages of all ids.
 */
const isQuiet = (path: string): boolean => QUIET_PAGES.some((start) => path.startsWith(start));

/**
 * Returns notifications that arrive while the page is open, oldest first; the first one is shown.
 * Skips those about what the page already shows, such as an open conversation.
 */
function useNews(uid: string): { queue: AppNotification[]; dismiss: () => void } {
  const { rows: notifications } = useV4Notifications(uid);
  const [queue, setQueue] = useState<AppNotification[]>([]);
  // Created once per mount. The set is changed in place, because remembering an id needs no new
  // render.
  const [known] = useState(() => ({ since: Date.now() - GRACE_MS, ids: new Set<string>() }));
  const { pathname, search } = useLocation();
  // An effect event sees the current address without being a dependency, so moving to another page
  // doesn't run the effect again.
  const isOnShow = useEffectEvent(
    ({ link }: AppNotification) => isQuiet(pathname) || link === pathname + search,
  );

  useEffect(() => {
    // The rows come newest first; reversing puts the oldest at the front of the queue.
    const arrived = notifications
      .filter(({ id, read, createdAt }) => !read && createdAt >= known.since && !known.ids.has(id))
      .reverse();
    // Marks them before the page's own news are taken out. Otherwise a notification skipped here
    // would pop up later, when the list changes while another page is open.
    for (const { id } of arrived) known.ids.add(id);
    const news = arrived.filter((notification) => !isOnShow(notification));
    if (news.length === 0) return;
    // Drops from the front when there are too many: with two queued and four new ones, the first
    // of the six goes and five remain.
    setQueue((waiting) => [...waiting, ...news].slice(-MAX_QUEUED));
    // One chime per arrival, however many notifications it brings, and none while the tab is
    // hidden.
    if (isNoticeSoundOn() && !document.hidden) playNoticeChime();
  }, [notifications, known]);

  return { queue, dismiss: () => setQueue(([, ...waiting]) => waiting) };
}

type PopupProps = { notification: AppNotification; waiting: number; onDismiss: () => void };

function Popup({ notification, waiting, onDismiss }: PopupProps) {
  const { t, say } = useLang();
  const navigate = useNavigate();
  const [isHeld, setIsHeld] = useState(false);
  const { id, body, bodyBn, link } = notification;
  // The parent passes a new function on each render. As an effect event it stays out of the
  // dependencies, so news arriving meanwhile don't restart the timer.
  const dismiss = useEffectEvent(onDismiss);

  // Resting the mouse on the card stops the timer. Moving away starts the full seven seconds
  // again, not the remainder.
  useEffect(() => {
    if (isHeld) return;
    const timer = setTimeout(dismiss, SHOWN_MS);
    return () => clearTimeout(timer);
  }, [isHeld]);

  // Pressing the card counts as reading it, unlike closing it or letting it time out.
  function follow() {
    markV4NotificationRead(id);
    onDismiss();
    if (link) navigate(link);
  }

  return (
    <div
      role="status"
      onMouseEnter={() => setIsHeld(true)}
      onMouseLeave={() => setIsHeld(false)}
      className={POPUP_CARD}
    >
      <button type="button" onClick={follow} className="flex min-w-0 flex-1 gap-3 p-3 text-left">
        <img src="/icon-192.png" alt="" width="40" height="40" className="size-10 rounded-lg" />
        <span className="min-w-0">
          <span className="block text-muted text-xs">
            <b className="text-ink">Zemora</b> · {t("now", "এইমাত্র")}
            {waiting > 0 && ` · +${waiting}`}
          </span>
          <span className="mt-0.5 block truncate font-semibold text-sm">
            {say(notificationTitle(notification))}
          </span>
          {body && (
            <span className="line-clamp-2 text-muted text-sm">
              {say(storedSentence(body, bodyBn))}
            </span>
          )}
        </span>
      </button>
      <button
        type="button"
        aria-label={t("Close", "বন্ধ")}
        onClick={onDismiss}
        className="flex size-11 shrink-0 items-center justify-center rounded-card text-muted hover:text-ink"
      >
        <X size={18} aria-hidden="true" />
      </button>
    </div>
  );
}

/** Shows new notifications as pop-up cards, one at a time. */
export function NotificationPopups({ uid }: { uid: string }) {
  useAlertTokenRefresh(uid);
  const { queue, dismiss } = useNews(uid);
  // Undefined when the queue is empty.
  const [shown] = queue;
  // The key gives each notification a fresh card with its own timer. Without it, the next card
  // would inherit the time already used up by the last one.
  return (
    <FloatingBox
      aside="down"
      aria-live="polite"
      className="inset-x-2 top-2 z-50 sm:right-4 sm:left-auto sm:w-[380px]"
    >
      {shown && (
        <Popup key={shown.id} notification={shown} waiting={queue.length - 1} onDismiss={dismiss} />
      )}
      <PushPrompt covered={Boolean(shown)} />
    </FloatingBox>
  );
}
