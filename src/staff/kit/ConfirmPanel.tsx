/*
 * Puts a question and its buttons in a real form, so a press of the submit button reaches
 * `onConfirm` through the submit event.
 */
import { FormButtons } from "./FormButtons";
import { panelClass } from "./panel-class";

type ConfirmPanelProps = {
  question: string;
  confirmText: string;
  closeText?: string;
  /**
   * While true, `FormButtons` also disables the cancel button.
   */
  busy: boolean;
  onConfirm: () => void;
  onClose: () => void;
};

/** Asks before an action that can't be undone. */
export const ConfirmPanel = ({
  question,
  confirmText,
  onConfirm,
  ...buttons
}: ConfirmPanelProps) => (
  <form
    onSubmit={(event) => {
      // Without this the browser would submit the form itself and load a new page.
      event.preventDefault();
      onConfirm();
    }}
  >
    <div className={panelClass()}>
      <p>{question}</p>
      <FormButtons {...buttons}>{confirmText}</FormButtons>
    </div>
  </form>
);
