import { type ReactNode, useState } from "react";
import { useBusy } from "../lib/hooks";
import { BusyButton } from "./BusyButton";
import { buttonClass } from "./button-class";

type ConfirmButtonProps = {
  children: ReactNode;
  /** What can't be undone, if the answers don't say it. */
  question?: ReactNode;
  confirmText: ReactNode;
  busyText?: ReactNode;
  keepText: ReactNode;
  /** The question closes when the promise settles. The action reports its own errors. */
  onConfirm: () => unknown;
  disabled?: boolean;
  /** For when the visible text isn't enough. */
  "aria-label"?: string;
  /** Classes that replace the standard style. */
  look?: string;
  /** By default like `look`. */
  keepLook?: string;
  confirmLook?: string;
};

/**
 * Asks before an action that can't be undone. The button itself becomes the safe answer, so that
 * nothing happens to people who tap twice. Put it into a row that wraps.
 */
export function ConfirmButton({
  children,
  question,
  confirmText,
  busyText,
  keepText,
  onConfirm,
  disabled,
  "aria-label": label,
  look = buttonClass("plain", "small"),
  keepLook = look,
  confirmLook = buttonClass("action", "small"),
}: ConfirmButtonProps) {
  const { busy, run } = useBusy();
  /** The button's width while it asks: the safe answer covers the same place. */
  const [width, setWidth] = useState<number | null>(null);
  const isAsking = width !== null;

  const confirm = () =>
    run(async () => {
      await onConfirm();
      setWidth(null);
    });

  return (
    <>
      <button
        type="button"
        aria-label={isAsking ? undefined : label}
        disabled={busy || disabled}
        onClick={({ currentTarget }) => setWidth(isAsking ? null : currentTarget.offsetWidth)}
        className={isAsking ? keepLook : look}
        style={{ minWidth: width ?? undefined }}
      >
        {isAsking ? keepText : children}
      </button>
      {isAsking && (
        <BusyButton
          busy={busy}
          busyText={busyText}
          disabled={disabled}
          onClick={confirm}
          look={confirmLook}
        >
          {confirmText}
        </BusyButton>
      )}
      {isAsking && question && (
        <p role="alert" className="order-last basis-full text-sm">
          {question}
        </p>
      )}
    </>
  );
}
