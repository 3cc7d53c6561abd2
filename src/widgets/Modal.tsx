import { type ReactNode, useEffect, useEffectEvent, useRef } from "react";

type ModalProps = {
  open: boolean;
  /** Called by Escape and by a click beside the panel; the owner then sets `open` to false. */
  onClose: () => void;
  /** Names the dialog for screen readers. */
  label: string;
  /** Classes of the panel: its width, and where it stands (centred unless they say otherwise). */
  className?: string;
  children: ReactNode;
};

/**
 * A dialog above the page. The browser keeps the focus inside and gives it back on closing, makes
 * the page behind inert and answers Escape; the page doesn't scroll meanwhile.
 */
export function Modal({ open, onClose, label, className = "", children }: ModalProps) {
  const dialog = useRef<HTMLDialogElement>(null);
  const close = useEffectEvent(onClose);

  useEffect(() => {
    const element = dialog.current;
    if (!open || !element) return;
    const before = document.activeElement;
    const overflow = document.documentElement.style.overflow;
    element.showModal();
    document.documentElement.style.overflow = "hidden";
    const onCancel = (event: Event) => {
      event.preventDefault();
      close();
    };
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
      if (before instanceof HTMLElement) before.focus({ preventScroll: true });
    };
  }, [open]);

  if (!open) return null;
  return (
    <dialog
      ref={dialog}
      aria-label={label}
      className={`m-auto max-h-[calc(100dvh-2rem)] w-[calc(100vw-2rem)] max-w-lg overflow-auto rounded-card border border-line bg-white p-0 text-ink backdrop:bg-black/50 ${className}`}
    >
      {/* A click on the dialog itself is one on its backdrop, so the content fills the panel. */}
      <div className="h-[inherit]">{children}</div>
    </dialog>
  );
}
