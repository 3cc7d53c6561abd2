import type { ReactNode } from "react";
import { useBusy } from "../../lib/hooks";
import { BusyButton } from "../../widgets/BusyButton";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "./button-classes";

type ActionButtonProps = {
  /** The button is disabled until the promise settles. The action reports its own errors. */
  onClick: () => unknown;
  primary?: boolean;
  /** Replaces the label while the action runs. */
  busyText?: string;
  disabled?: boolean;
  /** For when the visible text isn't enough. */
  "aria-label"?: string;
  /** For a toggle button: true when it is on. */
  "aria-pressed"?: boolean;
  title?: string;
  children: ReactNode;
};

export function ActionButton({ onClick, primary, ...button }: ActionButtonProps) {
  const { busy, run } = useBusy();
  return (
    <BusyButton
      {...button}
      busy={busy}
      look={primary ? BUTTON_PRIMARY_CLASS : BUTTON_SECONDARY_CLASS}
      onClick={() =>
        run(async () => {
          await onClick();
        })
      }
    />
  );
}
