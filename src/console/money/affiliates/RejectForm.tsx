/*
 * Asks staff for the reason of a refusal and passes it to the caller. The form closes only after a
 * send that resolves to true; otherwise it stays open with the text still in it.
 */
import type { FormEvent } from "react";
import { useDraftText } from "../../../base/use-draft-state";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { panelClass } from "../../../staff/kit/panel-class";
import { TextField } from "../../../widgets/TextField";

type RejectFormProps = {
  uid: string;
  busy: boolean;
  onClose: () => void;
  /** Resolves to true if it was sent. */
  onSend: (reason: string) => Promise<boolean>;
};

export function RejectForm({ uid, busy, onClose, onSend }: RejectFormProps) {
  // With the uid in the key, each affiliate has a draft of their own.
  const [reason, setReason] = useDraftText(`affiliate reason ${uid}`);
  // Spaces at the ends don't count: " ok " trims to 2 characters and is too short. The text is
  // sent untrimmed.
  const isTooShort = reason.trim().length < 3;
  const send = async (event: FormEvent) => {
    event.preventDefault();
    if (!isTooShort && (await onSend(reason))) onClose();
  };
  return (
    <form onSubmit={send} className={panelClass()}>
      <TextField
        label="Reason"
        placeholder="Reason they will see (e.g. page link doesn't open)"
        maxLength={200}
        value={reason}
        onChange={setReason}
      />
      <FormButtons busy={busy} disabled={isTooShort} onClose={onClose}>
        Send
      </FormButtons>
    </form>
  );
}
