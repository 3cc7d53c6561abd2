/*
 * Shows a modal with two choices: keep editing, or leave and lose the input. It holds no state, so
 * the caller controls `open` and does the actual closing and discarding in the callbacks.
 */
import { useLang } from "../base/lang";
import { buttonClass } from "../widgets/button-class";
import { Modal } from "../widgets/Modal";

type LeaveDialogProps = {
  open: boolean;
  title: string;
  /** Names what would be lost. */
  text: string;
  /**
   * Also runs when the modal is closed without choosing, so that keeps the input.
   */
  onStay: () => void;
  onLeave: () => void;
};

/** Asks for confirmation before typed input is discarded. */
export function LeaveDialog({ open, title, text, onStay, onLeave }: LeaveDialogProps) {
  const { t } = useLang();
  return (
    <Modal
      open={open}
      onClose={onStay}
      title={title}
      role="alertdialog"
      footer={
        <>
          <button type="button" onClick={onStay} className={buttonClass()}>
            {t("Keep editing", "লিখতে থাকুন")}
          </button>
          <button type="button" onClick={onLeave} className={buttonClass("plain")}>
            {t("Leave and discard", "সেভ না করে যান")}
          </button>
        </>
      }
    >
      <p>{text}</p>
    </Modal>
  );
}
