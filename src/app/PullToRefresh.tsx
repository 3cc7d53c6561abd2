import { RefreshCw } from "lucide-react";
import { useEffect, useState } from "react";

const RELOAD_FROM = 80;
const FARTHEST = 110;
const SHOWN_FROM = 8;

/** Dragging inside these elements doesn't reload the page. */
const NO_PULL = "dialog, [role=dialog], [data-no-pull], textarea, input, select";

// On phones where pages bounce, the scroll position is negative during a pull.
const isAtTop = (): boolean => scrollY <= 0;

/** Reloads the page when it is pulled down from its top, as in phone apps. */
export function PullToRefresh() {
  const [pull, setPull] = useState(0);

  useEffect(() => {
    let startedAt: number | null = null;
    let pulled = 0;

    const show = (next: number) => {
      pulled = next;
      setPull(next);
    };
    const start = ({ target, touches }: TouchEvent) => {
      const [finger] = touches;
      const begins = isAtTop() && touches.length === 1 && !(target as Element).closest?.(NO_PULL);
      startedAt = begins && finger ? finger.clientY : null;
      show(0);
    };
    const move = ({ touches: [finger] }: TouchEvent) => {
      if (startedAt === null || !finger) return;
      const travel = finger.clientY - startedAt;
      // The page moves half as far as the finger.
      show(travel > 0 && isAtTop() ? Math.min(FARTHEST, travel / 2) : 0);
    };
    const end = () => {
      if (pulled >= RELOAD_FROM) location.reload();
      startedAt = null;
      show(0);
    };

    const listeners = { touchstart: start, touchmove: move, touchend: end, touchcancel: end };
    const ending = new AbortController();
    for (const [name, listener] of Object.entries(listeners)) {
      window.addEventListener(name, listener as EventListener, {
        passive: true,
        signal: ending.signal,
      });
    }
    return () => ending.abort();
  }, []);

  if (pull <= SHOWN_FROM) return null;
  return (
    <div
      aria-hidden="true"
      className="pointer-events-none fixed inset-x-0 z-60 mx-auto flex size-10 items-center justify-center rounded-full border border-line bg-white shadow-md"
      style={{ top: 8 + 0.6 * pull }}
    >
      <RefreshCw
        size={20}
        className={pull < RELOAD_FROM ? "text-muted" : "text-ink"}
        style={{ rotate: `${3 * pull}deg` }}
      />
    </div>
  );
}
