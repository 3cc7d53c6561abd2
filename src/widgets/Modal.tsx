import { X } from "lucide-react";
import { type ReactNode, useEffect, useEffectEvent, useId, useRef } from "react";
import { useBackToClose } from "../base/back-to-close";
import { useLang } from "../base/lang";
import { holdFocus } from "../lib/focus";

const PLACES = {
  center:
    "m-auto max-h-[calc(100dvh-2rem)] w-[calc(100vw-2rem)] max-w-lg rounded-card border border-line",
  /** Rises from the lower edge of a phone, and comes in at the right edge of a wider window. */
  side: "mt-auto max-h-[92dvh] w-full max-w-none rounded-t-card transition-transform duration-200 starting:translate-y-full sm:my-0 sm:mr-0 sm:ml-auto sm:h-dvh sm:max-h-none sm:max-w-md sm:rounded-none sm:starting:translate-x-full sm:starting:translate-y-0",
  /** Rises from the lower edge of a phone, and stands in the middle of a wider window. */
  sheet:
    "mt-auto max-h-[85dvh] w-full max-w-none rounded-t-card sm:m-auto sm:max-w-lg sm:rounded-card sm:border sm:border-line",
  /** Covers the window and draws a frame of its own, with a button that closes it. */
  screen: "m-0 h-dvh max-h-none w-screen max-w-none",
};

type ModalProps = {
  open: boolean;
  /** Called by the button, by Escape, by the way back and by a click beside the panel; the owner then sets `open` to false. */
  onClose: () => void;
  /** Stands above the content and names the dialog. */
  title: ReactNode;
  /** Names the button that closes it, unless it is simply "Close". */
  closeLabel?: string;
  place?: keyof typeof PLACES;
  /** For a question that has to be answered first. */
  role?: "alertdialog";
  className?: string;
  children: ReactNode;
  /** Stays in view below the content: the next action. */
  footer?: ReactNode;
};

/**
 * A dialog above the page. The browser keeps the focus inside, makes the page behind inert and answers
 * Escape; the page doesn't scroll meanwhile. Afterwards the focus is back where it was, or in the next
 * row if that one is gone.
 */
export function Modal({
  open,
  onClose,
  title,
  closeLabel,
  place = "center",
  role,
  className = "",
  children,
  footer,
}: ModalProps) {
  const { t } = useLang();
  const titleId = useId();
  const dialog = useRef<HTMLDialogElement>(null);
  const close = useEffectEvent(onClose);
  useBackToClose(open, onClose);

  useEffect(() => {
    const element = dialog.current;
    if (!open || !element) return;
    const returnFocus = holdFocus();
    const overflow = document.documentElement.style.overflow;
    element.showModal();
    document.documentElement.style.overflow = "hidden";
    const onCancel = (event: Event) => {
      event.preventDefault();
      close();
    };
    // A click on the dialog itself is one on its backdrop: its parts fill the panel.
    const onClick = (event: MouseEvent) => {
      if (event.target === element) close();
    };
    element.addEventListener("cancel", onCancel);
    element.addEventListener("click", onClick);
    return () => {
      element.removeEventListener("cancel", onCancel);
      element.removeEventListener("click", onClick);
      document.documentElement.style.overflow = overflow;
      element.close();
      returnFocus();
    };
  }, [open]);

  if (!open) return null;
  const hasOwnFrame = place === "screen";
  return (
    <dialog
      ref={dialog}
      role={role}
      aria-labelledby={titleId}
      className={`flex-col overflow-hidden bg-white p-0 text-ink backdrop:bg-black/50 open:flex ${PLACES[place]} ${className}`}
    >
      {hasOwnFrame ? (
        <h2 id={titleId} className="sr-only">
          {title}
        </h2>
      ) : (
        <div className="flex shrink-0 items-center gap-2 border-line border-b py-1 pr-1 pl-4 sm:pr-3 sm:pl-6">
          {/* First in the order of the keyboard, so that the focus begins here. */}
          <button
            type="button"
            aria-label={closeLabel ?? t("Close", "বন্ধ করুন")}
            onClick={onClose}
            className="order-last flex size-11 shrink-0 items-center justify-center rounded-card hover:bg-alt print:hidden"
          >
            <X size={20} aria-hidden="true" />
          </button>
          <h2 id={titleId} className="flex min-w-0 grow items-center gap-2 text-base">
            {title}
          </h2>
        </div>
      )}
      <div
        className={`min-h-0 grow ${hasOwnFrame ? "" : "overflow-y-auto overscroll-contain p-4 sm:p-6"}`}
      >
        {children}
      </div>
      {footer && (
        <div className="flex shrink-0 flex-wrap items-center gap-2 border-line border-t px-4 pt-3 pb-[max(0.75rem,env(safe-area-inset-bottom))] sm:px-6 print:hidden">
          {footer}
        </div>
      )}
    </dialog>
  );
}
