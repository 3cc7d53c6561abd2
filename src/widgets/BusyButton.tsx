import { type ComponentProps, type ReactNode, useLayoutEffect, useRef } from "react";
import { type ButtonColor, type ButtonSize, buttonClass } from "./button-class";

type BusyButtonProps = Omit<ComponentProps<"button">, "ref" | "color"> & {
  busy: boolean;
  /** Replaces the text while the action runs. */
  busyText?: ReactNode;
  color?: ButtonColor;
  size?: ButtonSize;
  /** Classes that replace the standard style. */
  look?: string;
};

/**
 * A button that shows its action's progress, is disabled meanwhile, and gets the focus back
 * afterwards.
 */
export function BusyButton({
  busy,
  busyText,
  color,
  size,
  look = buttonClass(color, size),
  className = "",
  disabled,
  children,
  ...button
}: BusyButtonProps) {
  const element = useRef<HTMLButtonElement>(null);

  useLayoutEffect(() => {
    if (!busy || document.activeElement !== element.current) return;
    return () => {
      // Browsers remove the focus from a disabled button.
      if (document.activeElement === document.body) element.current?.focus();
    };
  }, [busy]);

  return (
    <button
      type="button"
      {...button}
      ref={element}
      disabled={busy || disabled}
      className={`${look} ${className}`}
    >
      {busy && <Spinner />}
      {busy ? (busyText ?? children) : children}
    </button>
  );
}

export function Spinner() {
  return (
    <span
      aria-hidden="true"
      className="size-4 shrink-0 animate-spin rounded-full border-2 border-current border-r-transparent"
    />
  );
}
