import { X } from "lucide-react";
import { type ReactNode, useEffect, useEffectEvent, useId, useRef } from "react";
import { useBackToClose } from "../base/back-to-close";
import { useLang } from "../base/lang";
import { rememberFocus } from "../lib/focus";

const PLACES = {
  center:
    "m-auto max-h-[calc(100dvh-2rem)] w-[calc(100vw-2rem)] max-w-lg rounded-card border border-line",
  /** Slides up from the bottom on phones, and in from the right on wider windows. */
  side: "mt-auto max-h-[92dvh] w-full max-w-none rounded-t-card transition-transform duration-200 starting:translate-y-full sm:my-0 sm:mr-0 sm:ml-auto sm:h-dvh sm:max-h-none sm:max-w-md sm:rounded-none sm:starting:translate-x-full sm:starting:translate-y-0",
  /** Slides up from the bottom on phones, and is centred on wider windows. */
  sheet:
    "mt-auto max-h-[85dvh] w-full max-w-none rounded-t-card sm:m-auto sm:max-w-lg sm:rounded-card sm:border sm:border-line",
  /** Covers the window. The content draws its own frame, with a close button. */
  screen: "m-0 h-dvh max-h-none w-screen max-w-none",
};

type ModalProps = {
  open: boolean;
  /**
   * Called by the close button, Escape, the Back button and a click outside. It must set `open`
   * to false.
   */
  onClose: () => void;
  /** Shown above the content; also the dialog's accessible name. */
  title: ReactNode;
  /** The close button's label; "Close" by default. */
  closeLabel?: string;
  place?: keyof typeof PLACES;
  /** For a question that must be answered before going on. */
  role?: "alertdialog";
  className?: string;
  children: ReactNode;
  /** Stays visible below the content, for the next action. */
  footer?: ReactNode;
};

/**
 * A dialog above the page. The browser keeps the focus inside, blocks the page behind and closes
 * the dialog on Escape. The page doesn't scroll while it is open. Afterwards the focus returns to
 * the previous element, or to the next row when that element is gone.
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
    const returnFocus = rememberFocus();
    const overflow = document.documentElement.style.overflow;
    element.showModal();
    document.documentElement.style.overflow = "hidden";
    const onCancel = (event: Event) => {
      event.preventDefault();
      close();
    };
    // The content fills the dialog, so only the backdrop has the dialog itself as its target. A
    // text selection that ends on the backdrop is a click there, too.
    let beganOutside = false;
    const onPress = ({ target }: PointerEvent) => {
      beganOutside = target === element;
    };
    const onClick = ({ target }: MouseEvent) => {
      if (beganOutside && target === element) close();
    };
    element.addEventListener("pointerdown", onPress);
    element.addEventListener("cancel", onCancel);
    element.addEventListener("click", onClick);
    return () => {
      element.removeEventListener("cancel", onCancel);
      element.removeEventListener("pointerdown", onPress);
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
          {/* First in the DOM, so that it gets the focus when the dialog opens. */}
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
