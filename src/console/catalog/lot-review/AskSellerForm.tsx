/*
 * Holds no state of its own: the note and the busy flag come from the parent. Typing goes out
 * through onNote, and submitting calls onSend without the text, so the parent must send the note
 * it already holds.
 */
import type { FormEvent } from "react";
import type { AuctionListing } from "../../../auction/auction-listing";
import { focusForm } from "../../../lib/focus";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { panelClass } from "../../../staff/kit/panel-class";
import { TextArea } from "../../../widgets/TextArea";

/**
 * Compared with the trimmed length, so four letters padded with spaces still leave the send button
 * disabled.
 */
const SHORTEST_NOTE = 5;

type AskSellerFormProps = {
  lot: AuctionListing;
  note: string;
  onNote: (note: string) => void;
  busy: boolean;
  onSend: () => void;
  onClose: () => void;
};

/** Sends the lot back to the seller, with the necessary changes. */
export function AskSellerForm({ lot, note, onNote, busy, onSend, onClose }: AskSellerFormProps) {
  const submit = (event: FormEvent) => {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    onSend();
  };
  // Looks at the lot, not at the note, so the label still credits the AI after staff have
  // rewritten the text.
  const isByAi = Boolean(lot.moderationAi?.sellerMessage);
  return (
    <form onSubmit={submit}>
      <div ref={focusForm} className={panelClass()}>
        <TextArea
          label={`Message to the seller${isByAi ? " (written by the AI — edit it if you like)" : ""}`}
          hint="The lot goes back to the seller’s drafts and they get a notification and an email. When they send it again, the AI checks it again."
          maxLength={700}
          value={note}
          onChange={onNote}
        />
        <FormButtons busy={busy} disabled={note.trim().length < SHORTEST_NOTE} onClose={onClose}>
          Send to seller
        </FormButtons>
      </div>
    </form>
  );
}
