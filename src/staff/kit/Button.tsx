import type { ComponentProps } from "react";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "./button-classes";

type ButtonProps = Omit<ComponentProps<"button">, "type"> & { primary?: boolean };

/** For actions that finish at once. Use `ActionButton` for actions that take time. */
export const Button = ({ primary, className = "", ...button }: ButtonProps) => (
  <button
    type="button"
    {...button}
    className={`${primary ? BUTTON_PRIMARY_CLASS : BUTTON_SECONDARY_CLASS} ${className}`}
  />
);
