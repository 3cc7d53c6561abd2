import { useEffect, useState } from "react";
import { ownValue } from "../lib/records";
import { FloatingBox } from "../widgets/FloatingBox";

/**
 * Any module can show a notice: dispatch this event on the window with the notice as its detail.
 */
export const TOAST_EVENT = "zemora-toast";

const SHOWN_MS = 4_000;

const LOOKS = {
  success: { icon: "✅", background: "var(--color-amazon-success)" },
  info: { icon: "ℹ️", background: "var(--color-amazon-blue)" },
  error: { icon: "⚠️", background: "var(--color-amazon-price)" },
};

export type ToastNotice = { id: string | number; type: keyof typeof LOOKS; text: string };

/** Shows short notices in the corner of the window for four seconds each. */
export function ToastHost() {
  const [notices, setNotices] = useState<(ToastNotice & { arrival: number })[]>([]);

  useEffect(() => {
    let arrivals = 0;
    const show = (event: Event) => {
      const notice = (event as CustomEvent<ToastNotice | null>).detail;
      if (typeof notice?.text !== "string") return;
      const arrival = arrivals++;
      setNotices((shown) => [...shown, { ...notice, arrival }]);
      setTimeout(() => setNotices((shown) => shown.filter(({ id }) => id !== notice.id)), SHOWN_MS);
    };
    window.addEventListener(TOAST_EVENT, show);
    return () => window.removeEventListener(TOAST_EVENT, show);
  }, []);

  if (notices.length === 0) return null;
  return (
    <FloatingBox
      aside="up"
      className="pointer-events-none bottom-4 left-4 z-60 flex flex-col items-start gap-2"
    >
      {notices.map(({ arrival, type, text }) => {
        const { icon, background } = ownValue(LOOKS, type) ?? LOOKS.info;
        return (
          <output
            key={arrival}
            className="pointer-events-auto max-w-80 animate-[toast-in_200ms_ease-out] rounded-full px-4 py-2 font-medium text-sm text-white shadow-lg"
            style={{ background }}
          >
            {icon} {text}
          </output>
        );
      })}
    </FloatingBox>
  );
}
