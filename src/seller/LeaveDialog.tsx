import { buttonClass } from "../widgets/button-class";
import { Modal } from "../widgets/Modal";

type LeaveDialogProps = {
  open: boolean;
  title: string;
  /** What would be lost. */
  text: string;
  onStay: () => void;
  onLeave: () => void;
};

/** Asks before what was typed is thrown away. */
export const LeaveDialog = ({ open, title, text, onStay, onLeave }: LeaveDialogProps) => (
  <Modal
    open={open}
    onClose={onStay}
    title={title}
    role="alertdialog"
    footer={
      <>
        <button type="button" onClick={onStay} className={buttonClass()}>
          Keep editing
        </button>
        <button type="button" onClick={onLeave} className={buttonClass("plain")}>
          Leave and discard
        </button>
      </>
    }
  >
    <p>{text}</p>
  </Modal>
);
