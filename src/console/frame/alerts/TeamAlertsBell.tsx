/*
 * Draws a bell with two counts and, while open, a panel with the newest alerts. The live list and
 * the read mark come from useStaffAlerts. Opening copies the read mark into newSince, and only
 * then does an effect move the real mark forward, so the unread count drops while the new rows
 * keep their tint. Choosing an alert closes the panel before it leads to the alert's link.
 */
import { Bell } from "lucide-react";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Link, useNavigate } from "react-router";
import { consolePaths } from "../../../base/paths";
import { useDismiss } from "../../../lib/hooks";
import { webAddress } from "../../../lib/links";
import { formatBadgeCount } from "../../counts";
import { KEEPS_DESK } from "../use-desk";
import { DeviceAlertsNotice } from "./DeviceAlertsNotice";
import { type StaffAlert, shortAgo } from "./staff-alert";
import { useStaffAlerts } from "./use-staff-alerts";

/**
 * Rows come sorted newest first, so the cut drops the oldest. The unread count is taken from the
 * full list and can be higher than the number of rows shown.
 */
const SHOWN = 40;

/** The team's alerts, and the number of open tasks at the member's desk. */
export function TeamAlertsBell({ waiting }: { waiting: number }) {
  const { rows, unread, seenAt, markSeen, error, loading } = useStaffAlerts();
  /** Keeps alerts marked as new until the panel closes; null while it is closed. */
  const [newSince, setNewSince] = useState<number | null>(null);
  // Compare with null, not for truth: seenAt is 0 for a member who has never seen an alert, and
  // the panel must still count as open.
  const open = newSince !== null;
  const box = useRef<HTMLDivElement>(null);
  const navigate = useNavigate();
  const close = () => setNewSince(null);
  useDismiss(box, open, close);

  function toggle() {
    // The mark is copied before markSeen moves it. With seenAt 100 and an alert from 150, newSince
    // stays 100 while seenAt becomes 150: the badge clears, but the row is still tinted because
    // 150 > 100.
    if (open) close();
    else setNewSince(seenAt);
  }

  // markSeen is a new function on each render and works on that render's rows. The effect event
  // calls the latest one without making it a dependency, which would run the effect on each
  // render.
  const seeAll = useEffectEvent(markSeen);
  // Runs when the panel opens or loading ends, not when rows change. An alert that arrives while
  // the panel is open stays unread until it is opened again.
  useEffect(() => {
    // If the panel was opened before the list had loaded, mark the alerts as seen now.
    if (open && !loading) seeAll();
  }, [open, loading]);

  function openAlert({ link }: StaffAlert) {
    // Comes first, so the panel closes even if the link yields no usable address.
    close();
    const url = webAddress(link, location.origin);
    if (!url) return;
    // The router handles only this site's own pages, and gets the path, query and hash without the
    // origin. Any other origin needs a full page load.
    if (url.origin === location.origin)
      navigate(url.pathname + url.search + url.hash, { state: KEEPS_DESK });
    else location.assign(url.href);
  }

  // The aria-label replaces the button's content for screen readers, so both counts must be in it.
  // Zero counts become false and are filtered out: 3 unread and 0 waiting give "Team alerts, 3
  // new".
  const name = [
    "Team alerts",
    unread > 0 && `${unread} new`,
    waiting > 0 && `${waiting} items waiting`,
  ];
  return (
    <div ref={box} className="relative shrink-0">
      <button
        type="button"
        aria-expanded={open}
        aria-label={name.filter(Boolean).join(", ")}
        onClick={toggle}
        className="relative flex size-11 items-center justify-center rounded-card hover:bg-console-hover"
      >
        <Bell size={20} aria-hidden="true" />
        {waiting > 0 && (
          <span className="absolute top-0.5 left-6 whitespace-nowrap rounded-full bg-auction px-1 font-bold text-[11px] leading-4">
            {formatBadgeCount(waiting)}
          </span>
        )}
        {unread > 0 && (
          <span className="absolute bottom-0.5 left-6 whitespace-nowrap rounded-full bg-proxy px-1 font-bold text-[11px] leading-4">
            {unread > 9 ? "9+" : unread}
          </span>
        )}
      </button>
      {open && (
        <section
          aria-label="Team alerts"
          className="absolute top-full right-0 mt-1 flex max-h-[75dvh] w-[min(24rem,calc(100vw-1.5rem))] flex-col overflow-hidden rounded-card border border-line bg-white text-console-text shadow-xl"
        >
          <div className="flex items-center justify-between gap-4 border-line border-b px-4 py-1">
            <h2 className="text-base text-console-heading">Team alerts</h2>
            <Link
              to={consolePaths.home}
              onClick={close}
              className="flex min-h-11 items-center font-semibold text-info text-xs"
            >
              {waiting} waiting → Command Center
            </Link>
          </div>
          <DeviceAlertsNotice />
          <ul className="overflow-y-auto overscroll-contain">
            {rows.slice(0, SHOWN).map((alert) => (
              <li key={alert.id} className="border-line border-b last:border-0">
                <AlertRow
                  alert={alert}
                  isNew={!alert.done && alert.createdAt > newSince}
                  onOpen={() => openAlert(alert)}
                />
              </li>
            ))}
          </ul>
          <Ending error={error} loading={loading} unread={unread} isEmpty={rows.length === 0} />
        </section>
      )}
    </div>
  );
}

type AlertRowProps = { alert: StaffAlert; isNew: boolean; onOpen: () => void };

/**
 * The warning needs exactly 0 devices; null means unknown and shows nothing. The age is worked out
 * at render, so it stands still until the next one.
 */
const AlertRow = ({ alert, isNew, onOpen }: AlertRowProps) => (
  <button
    type="button"
    onClick={onOpen}
    className={`flex w-full gap-3 px-4 py-3 text-left hover:bg-alt ${isNew ? "bg-info-tint" : ""}`}
  >
    <span
      className={`mt-1.5 size-2 shrink-0 rounded-full ${isNew ? "bg-proxy" : "bg-transparent"}`}
    />
    <span className="min-w-0 grow">
      <span className="line-clamp-2 font-semibold text-console-heading">{alert.title}</span>
      <span className="line-clamp-2">{alert.body}</span>
      {alert.devices === 0 && (
        <span className="font-semibold text-live text-xs">Not on any phone — act here</span>
      )}
    </span>
    <span className="shrink-0 text-console-muted text-xs">
      {shortAgo(alert.createdAt, Date.now())}
    </span>
  </button>
);

type EndingProps = { error: boolean; loading: boolean; isEmpty: boolean; unread: number };

function Ending({ error, loading, isEmpty, unread }: EndingProps) {
  // The order matters: a failure hides the other states, and an empty list is reported as empty
  // only once loading is over. With unread alerts the result is false, and nothing is drawn.
  const text = () => {
    if (error) return "Couldn’t load alerts (check your admin access).";
    if (loading) return "Loading…";
    if (isEmpty) return "No alerts yet.";
    return unread === 0 && "All seen";
  };
  const said = text();
  return said && <p className="px-4 py-3 text-center text-console-muted text-xs">{said}</p>;
}
