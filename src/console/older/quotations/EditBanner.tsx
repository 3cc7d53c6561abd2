/*
 * Tells staff which stored quotation they are editing and what saving will do to it. The text,
 * tone and note field depend on whether the quotation was already sent. The banner keeps no state:
 * it reads the builder's form and sends the note and the cancel action back to the builder.
 */
import { Button } from "../../../staff/kit/Button";
import { Notice } from "../../../widgets/Notice";
import { TextField } from "../../../widgets/TextField";
import type { QuotationBuilderState } from "./use-quotation-builder";

/** " (v2)"; empty for the first version. */
export const versionMark = (version: number): string => (version > 1 ? ` (v${version})` : "");

/** Names the stored quotation that is being edited. */
export function EditBanner({ builder }: { builder: QuotationBuilderState }) {
  const { edited, quoteNumber, revisionNote } = builder.form;
  // A new quotation has no edited entry, so there is no banner.
  if (!edited) return null;
  const { status, version } = edited;
  // Any status other than "sent" gets the draft wording.
  const isSent = status === "sent";
  // For a sent version 2, the title ends in (v2) and the text offers v3; a first version has no
  // mark and is offered v2.
  return (
    <Notice tone={isSent ? "warning" : "info"}>
      <div className="grid grid-cols-1 justify-items-start gap-2">
        <p className="font-semibold">
          {isSent
            ? `Editing SENT quotation ${quoteNumber}${versionMark(version)} — the customer has (or may have) already seen this`
            : `Editing draft quotation ${quoteNumber}`}
        </p>
        <p>
          {isSent
            ? `When you save you'll choose: update this quote in place (same number), or save a new version (v${version + 1}, old one kept for history).`
            : 'Changes save back to the same draft — no version prompt. Use "Generate & Send Now" to finalise and email it.'}
        </p>
        {isSent && (
          <TextField
            aria-label="Revision note"
            placeholder="Revision note (optional) — e.g. “removed camera, added lens”"
            value={revisionNote}
            onChange={(revisionNote) => builder.change({ revisionNote })}
          />
        )}
        <Button onClick={builder.reset}>Cancel edit / start new</Button>
      </div>
    </Notice>
  );
}
