import { useStore } from "../lib/hooks";
import { ownValue } from "../lib/records";
import { createStore } from "../lib/store";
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

type ToastNotice = { id: string | number; type: keyof typeof LOOKS; text: string };

type ShownNotice = ToastNotice & { arrival: number };

const shownNotices = createStore<readonly ShownNotice[]>([]);
let arrivals = 0;

// Listens before the page is drawn, so that early notices are shown, too.
window.addEventListener(TOAST_EVENT, (event) => {
  const notice = (event as CustomEvent<ToastNotice | null>).detail;
  if (typeof notice?.text !== "string") return;
  const arrival = arrivals++;
  shownNotices.set((shown) => [...shown, { ...notice, arrival }]);
  setTimeout(
    () => shownNotices.set((shown) => shown.filter(({ id }) => id !== notice.id)),
    SHOWN_MS,
  );
});

/** Shows short notices in the corner of the window for four seconds each. */
export function ToastHost() {
  const notices = useStore(shownNotices);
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
