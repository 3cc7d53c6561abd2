import { type ComponentProps, type ReactNode, useLayoutEffect, useRef } from "react";
import { type ButtonColor, type ButtonSize, buttonClass } from "./button-class";

type BusyButtonProps = Omit<ComponentProps<"button">, "ref" | "color"> & {
  busy: boolean;
  /** Stands in for the text while the button works. */
  busyText?: ReactNode;
  color?: ButtonColor;
  size?: ButtonSize;
  /** Classes of another look altogether. */
  look?: string;
};

/** Says that it works, can't be pressed meanwhile, and takes the focus back afterwards. */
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
      // A browser takes the focus from a button that is disabled.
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
