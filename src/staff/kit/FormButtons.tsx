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
  /** Label of the submit button. */
  children: ReactNode;
};

/** Submit and cancel buttons of a small form that opens in place and takes the focus. */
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
