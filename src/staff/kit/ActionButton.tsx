import type { ReactNode } from "react";
import { useBusy } from "../../lib/hooks";
import { BusyButton } from "../../widgets/BusyButton";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "./button-classes";

type ActionButtonProps = {
  /** While its promise runs, the button can't be pressed again. Failures are the action's to report. */
  onClick: () => unknown;
  primary?: boolean;
  /** Stands in for the text while it runs. */
  busyText?: string;
  disabled?: boolean;
  /** Says more than the text that is shown. */
  "aria-label"?: string;
  /** For a switch: whether it is on. */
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
