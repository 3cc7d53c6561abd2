import type { ReactNode } from "react";
import { focusForm } from "../../lib/focus";
import { BusyButton } from "../../widgets/BusyButton";
import { Button } from "./Button";
import { BUTTON_PRIMARY_CLASS } from "./button-classes";

type FormButtonsProps = {
  busy: boolean;
  busyText?: string;
  disabled?: boolean;
  onClose: () => void;
  closeText?: string;
  /** What the button that sends the form says. */
  children: ReactNode;
};

/** End a small form that opens in place, with the focus: one sends it, the other closes it. */
export const FormButtons = ({
  onClose,
  closeText = "Cancel",
  children,
  ...submit
}: FormButtonsProps) => (
  <div ref={focusForm} className="flex flex-wrap gap-2">
    <BusyButton type="submit" look={BUTTON_PRIMARY_CLASS} {...submit}>
      {children}
    </BusyButton>
    <Button disabled={submit.busy} onClick={onClose}>
      {closeText}
    </Button>
  </div>
);
