import { buttonClass } from "../widgets/button-class";
import { Modal } from "../widgets/Modal";

type LeaveDialogProps = {
  open: boolean;
  title: string;
  /** Names what would be lost. */
  text: string;
  onStay: () => void;
  onLeave: () => void;
};

/** Asks for confirmation before typed input is discarded. */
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
