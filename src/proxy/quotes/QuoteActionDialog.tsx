/*
 * Frames the dialogs about a quote: a title, the caller's content, a problem line, and a footer
 * with confirm and cancel. Confirming goes through the shared action, whose busy flag also
 * disables cancel. Once the caller sets isDone, a single Done button takes the place of both.
 */
import type { ReactNode } from "react";
import { useLang } from "../../base/lang";
import type { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { type ButtonColor, buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { Modal } from "../../widgets/Modal";
import type { ProxyRequest } from "../request";

/** The properties shared by the dialogs about a quote. */
export type QuoteDialogProps = {
  request: ProxyRequest;
  /** Shared by all actions on a quote, so that only one runs at a time. */
  action: ReturnType<typeof useBusy>;
  onClose: () => void;
};

/**
 * The request is left out, as the frame never reads it; the callers use it themselves.
 */
type QuoteActionDialogProps = Pick<QuoteDialogProps, "action" | "onClose"> & {
  title: string;
  /**
   * The text becomes the button's content, and the rest is passed on to BusyButton as properties.
   */
  confirm: { text: string; busyText: string; color: ButtonColor; className?: string };
  /**
   * Failures the user should read are returned through problem by the caller, as QuestionDialog
   * does with the reason it gets.
   */
  onConfirm: () => Promise<void>;
  cancelText: string;
  problem: Sentence;
  /** The action is complete, and the dialog can only be closed. */
  isDone: boolean;
  children: ReactNode;
};

export function QuoteActionDialog({
  title,
  action,
  onClose,
  confirm: { text, ...confirm },
  onConfirm,
  cancelText,
  problem,
  isDone,
  children,
}: QuoteActionDialogProps) {
  const { t } = useLang();
  return (
    <Modal
      open
      place="sheet"
      title={title}
      onClose={onClose}
      footer={
        isDone ? (
          <button type="button" onClick={onClose} className={buttonClass()}>
            {t("Done", "ঠিক আছে")}
          </button>
        ) : (
          <>
            <BusyButton {...confirm} busy={action.busy} onClick={() => action.run(onConfirm)}>
              {text}
            </BusyButton>
            <button
              type="button"
              disabled={action.busy}
              onClick={onClose}
              className={buttonClass("plain")}
            >
              {cancelText}
            </button>
          </>
        )
      }
    >
      <div className="grid gap-3">
        {children}
        <Problem text={problem} />
      </div>
    </Modal>
  );
}
