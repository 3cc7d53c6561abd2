/*
 * Follows the browser's connection state and covers the app with a modal dialog while it is
 * offline. The dialog is mounted anew for each loss of connection, and that mounting is what opens
 * it.
 */
import { TriangleAlert } from "lucide-react";
import { useEffect, useRef, useState } from "react";
import { useLang } from "../base/lang";
import { buttonClass } from "../widgets/button-class";

/**
 * `closedby="none"` keeps Escape from closing the dialog, so it goes away when the parent stops
 * rendering it.
 */
function NoInternet({ onRetry }: { onRetry: () => void }) {
  const { t } = useLang();
  const dialog = useRef<HTMLDialogElement>(null);
  // A modal dialog that opens last is above all others.
  useEffect(() => dialog.current?.showModal(), []);

  return (
    <dialog
      ref={dialog}
      role="alertdialog"
      aria-labelledby="offline-title"
      closedby="none"
      className="size-full max-h-none max-w-none bg-white"
    >
      <div className="flex min-h-full flex-col items-center justify-center px-6 py-12 text-center">
        <TriangleAlert size={40} aria-hidden="true" className="text-shop-ink" />
        <h1 id="offline-title" className="mt-4 text-lg">
          {t("No internet", "ইন্টারনেট নেই")}
        </h1>
        <p className="mt-2 max-w-xs text-muted">
          ইন্টারনেট সংযোগ নেই। Wi-Fi বা mobile data চালু করে আবার চেষ্টা করুন।
        </p>
        <button type="button" onClick={onRetry} className={`mt-6 ${buttonClass()}`}>
          {t("Try again", "আবার চেষ্টা করুন")}
        </button>
      </div>
    </dialog>
  );
}

/** Covers the phone app while the phone has no connection. */
export function OfflineScreen() {
  const [online, setOnline] = useState(() => navigator.onLine);

  useEffect(() => {
    // Both events read `navigator.onLine` again, so the state follows the browser's present value
    // and not the order of events.
    const update = () => setOnline(navigator.onLine);
    window.addEventListener("online", update);
    window.addEventListener("offline", update);
    return () => {
      window.removeEventListener("online", update);
      window.removeEventListener("offline", update);
    };
  }, []);

  // The connection may be back without an event having arrived, in which case the screen just
  // closes. Otherwise the whole page is loaded again.
  const retry = () => (navigator.onLine ? setOnline(true) : location.reload());
  return !online && <NoInternet onRetry={retry} />;
}
