/*
 * Gives the action forms of an order a common frame: title, fields, submit and close. Submitting
 * is held back until the required fields are filled in. While any action runs the submit button is
 * disabled, but a form is marked busy only when the running action carries its own name.
 */
import type { ReactNode } from "react";
import type { Order } from "../../../order/order";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { panelClass } from "../../../staff/kit/panel-class";
import type { StaffOrderActions } from "./use-order-actions";

export type ActionFormParts = { order: Order; actions: StaffOrderActions; onClose: () => void };

type ActionFormProps = {
  title: ReactNode;
  /**
   * Must match the name under which onSubmit starts the action, as “cancel” does in CancelForm, or
   * the form won't show as busy.
   */
  name: string;
  actions: StaffOrderActions;
  /** True when the required fields are filled in. */
  isReady: boolean;
  onSubmit: () => void;
  submitText: ReactNode;
  closeText?: string;
  onClose: () => void;
  children?: ReactNode;
};

export const ActionForm = ({
  title,
  name,
  actions: { busy, isRunning },
  isReady,
  onSubmit,
  submitText,
  closeText = "Close",
  onClose,
  children,
}: ActionFormProps) => (
  <form
    onSubmit={(event) => {
      event.preventDefault();
      if (isReady) onSubmit();
    }}
    className={panelClass()}
  >
    <p className="font-semibold">{title}</p>
    {children}
    <FormButtons
      busy={isRunning(name)}
      disabled={busy || !isReady}
      onClose={onClose}
      closeText={closeText}
    >
      {submitText}
    </FormButtons>
  </form>
);
