/*
 * Asks whether to leave the product form or keep editing. Closing the modal counts as staying, so
 * only the second button calls onLeave; the discarding itself is up to the caller.
 */
import { buttonClass } from "../../widgets/button-class";
import { Modal } from "../../widgets/Modal";
import { LEAVE_PRODUCT_FORM_BODY, LEAVE_PRODUCT_FORM_TITLE } from "../product-form";

/**
 * The parent owns the open flag, so either callback has to change it for the dialog to close.
 */
type LeaveDialogProps = { open: boolean; onStay: () => void; onLeave: () => void };

/** Asks before what was typed is thrown away. */
export const LeaveDialog = ({ open, onStay, onLeave }: LeaveDialogProps) => (
  <Modal
    open={open}
    onClose={onStay}
    title={LEAVE_PRODUCT_FORM_TITLE}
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
    <p>{LEAVE_PRODUCT_FORM_BODY}</p>
  </Modal>
);
