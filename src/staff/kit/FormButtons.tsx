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
  /** False for a form that was open from the start: nobody has asked for it. */
  takesFocus?: boolean;
  /** Label of the submit button. */
  children: ReactNode;
};

/** Keeps a form's buttons in view on a phone, within reach of the thumb, while its fields scroll. */
export const STICKY_ROW_CLASS =
  "max-lg:sticky max-lg:bottom-0 max-lg:z-10 max-lg:-mx-3 max-lg:-mb-3 max-lg:rounded-b-card max-lg:bg-white max-lg:p-3";

/** Submit and cancel buttons of a small form that opens in place. */
export const FormButtons = ({
  onClose,
  closeText = "Cancel",
  takesFocus = true,
  children,
  ...submit
}: FormButtonsProps) => (
  <div ref={takesFocus ? focusForm : null} className={`flex flex-wrap gap-2 ${STICKY_ROW_CLASS}`}>
    <BusyButton type="submit" look={BUTTON_PRIMARY_CLASS} {...submit}>
      {children}
    </BusyButton>
    <Button disabled={submit.busy} onClick={onClose}>
      {closeText}
    </Button>
  </div>
);
