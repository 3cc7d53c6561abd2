/*
 * Saves, sends, resends and downloads quotations, and turns each outcome into a `Result` with a
 * text for staff. Saving runs through `keepAndShow`: build the quotation, draw its PDF, store it,
 * show the PDF. Sending stores an edited draft before the letter goes out and a new quotation
 * after it, once the outcome is known. In both paths the PDF is drawn before anything is stored,
 * so a quotation that can't be drawn isn't saved. `tryTo` catches what the steps throw, which is
 * why they can simply throw to stop.
 */
import {
  deliverPdf,
  openPdfTab,
  pdfToBase64,
  savePdf,
  showPdf,
} from "../../../documents/deliver-pdf";
import { sendQuotationEmailAdmin } from "../../../documents/letters";
import type { Pdf } from "../../../documents/pdf/page";
import { type QuotationData, quotationFileName } from "../../../documents/quotation";
import { attempt, messageOf, Refused, type Result } from "../../../lib/result";
import {
  createQuotationRecord,
  createQuotationVersion,
  markQuotationSent,
  updateQuotationRecord,
} from "../../../older/quotation/change-quotation";
import {
  type Quotation,
  type QuotationFields,
  quotationToQuotationData,
} from "../../../older/quotation/quotation";
import { type ActivityAction, logAdminActivity } from "../../../staff/activity";
import type { DeskMessage } from "../../../staff/kit/DeskNotice";
import type { EditedQuotation } from "./quotation-draft";

/** The finished quotation with its changes. */
export type WrittenQuotation = {
  /**
   * Goes into the PDF and the letter, while `fields` goes into the database. Both must describe
   * the same state of the form, or the customer's copy would differ from the stored one.
   */
  data: QuotationData;
  fields: QuotationFields;
  revisionNote: string;
  /** Summary of the changes for the activity log. */
  changes: string;
};

/** Builds the quotation from the form. Assigns a number to a new one. */
type Write = () => Promise<WrittenQuotation>;

export type SavedQuotation = Pick<WrittenQuotation, "data" | "fields"> & { message: DeskMessage };

/** Loaded on demand, because the PDF library is large. */
async function drawQuotation(data: QuotationData): Promise<Pdf> {
  const { generateQuotationPdf } = await import("../../../documents/quotation-pdf");
  return generateQuotationPdf(data);
}

/**
 * Called after the database change it reports, so a save that throws leaves no entry.
 */
const log = (action: ActivityAction, entityId: string, summary: string) => {
  logAdminActivity({ action, entityType: "quotation", entityId, summary });
};

/** Shows the database's own error message after ours. */
const tryTo = <Data>(failure: string, work: () => Promise<Data>): Promise<Result<Data>> =>
  attempt(work, {
    tag: `[quotations] ${failure}:`,
    fallback: (error) => `${failure}: ${messageOf(error)}`,
  });

/**
 * Saves a quotation and then opens its PDF. `keep` returns the message for staff, which says
 * where the PDF is.
 */
const keepAndShow = (
  failure: string,
  write: Write,
  keep: (written: WrittenQuotation) => Promise<(place: string) => string>,
): Promise<Result<SavedQuotation>> =>
  tryTo(failure, async () => {
    // Opened before the first wait, because browsers may block a new tab once the click that asked
    // for it has passed.
    const tab = openPdfTab();
    try {
      const written = await write();
      const { data } = written;
      const pdf = await drawQuotation(data);
      // Stores the quotation now but returns a function for the message, since only `showPdf` can
      // tell where the PDF ended up. For a draft the text then ends in "PDF opened in a new tab."
      // or "PDF downloaded."
      const say = await keep(written);
      const isShown = await showPdf(pdf, quotationFileName(data.quoteNumber), tab);
      const text = say(isShown ? "opened in a new tab" : "downloaded");
      return { ...written, message: { ok: true, text } };
    } catch (error) {
      // The tab was opened for this PDF and would stay behind without it. The error is thrown
      // again so that `tryTo` can report it.
      tab?.close();
      throw error;
    }
  });

/** For a new quotation or a stored draft. */
export const saveQuotationDraft = (write: Write, edited: EditedQuotation | null) =>
  keepAndShow("Could not save draft", write, async ({ data, fields, revisionNote, changes }) => {
    const { quoteNumber, customer } = data;
    // A stored draft is updated under its own id. A new quotation has no id until its record is
    // created, so the log entry has to wait for that.
    if (edited) {
      await updateQuotationRecord(edited, fields, "draft", revisionNote);
      log("quotation.revised", edited.id, `Draft quotation ${quoteNumber} edited (${changes})`);
      return (place) => `Draft ${quoteNumber} updated — PDF ${place}.`;
    }
    const id = await createQuotationRecord(fields, "draft");
    const summary = `Quotation ${quoteNumber} saved as draft for ${customer.name}`;
    log("quotation.created", id, summary);
    return (place) => `Draft ${quoteNumber} saved — PDF ${place}.`;
  });

/**
 * Overwrites the stored quotation under the same id with the status "sent" and adds no version. No
 * letter goes out, so the customer keeps the former PDF until someone uses "Resend", as the
 * message says.
 */
export const reviseQuotationInPlace = (write: Write, edited: EditedQuotation) =>
  keepAndShow("Could not update quotation", write, async (written) => {
    const { quoteNumber } = written.data;
    await updateQuotationRecord(edited, written.fields, "sent", written.revisionNote);
    const summary = `Quotation ${quoteNumber} revised in place (${written.changes})`;
    log("quotation.revised", edited.id, summary);
    return () =>
      `${quoteNumber} updated in place. Use "Resend" in the list below to email the customer the updated PDF.`;
  });

export const saveQuotationVersion = (write: Write, edited: EditedQuotation) =>
  keepAndShow("Could not save new version", write, async (written) => {
    const { data, fields, revisionNote, changes } = written;
    const id = await createQuotationVersion(edited, fields, revisionNote);
    // Counts on from the version being edited: version 2 gives "v3". The text is used in both the
    // log and the message.
    const next = `v${edited.version + 1}`;
    const summary = `Quotation ${data.quoteNumber} saved as ${next}, supersedes previous version (${changes})`;
    log("quotation.new_version", id, summary);
    return () =>
      `Saved as ${next}. The previous version is kept in history and marked superseded. Use "Resend" in the list below to email the customer the new version.`;
  });

/**
 * Resolves to whether the letter went out. Callers must check it, because `false` doesn't stop
 * them by itself: `sendQuotation` falls back to a draft and `resendQuotation` gives up.
 */
const mailQuotation = (data: QuotationData, pdf: Pdf): Promise<boolean> =>
  sendQuotationEmailAdmin({
    to: data.customer.email ?? "",
    customerName: data.customer.name,
    quoteNumber: data.quoteNumber,
    grandTotalBDT: data.grandTotalBDT,
    itemCount: data.items.length,
    validityLabel: data.validityLabel,
    pdfBase64: pdfToBase64(pdf),
    pdfFileName: quotationFileName(data.quoteNumber),
  });

/**
 * Records how the sending went. `sendQuotation` has already stored an edited draft, so here it is
 * only marked as sent, or left a draft if the letter failed. A new quotation gets its record now,
 * with the status that fits.
 */
async function keepSent(
  { data, fields, changes }: WrittenQuotation,
  isSent: boolean,
  edited: EditedQuotation | null,
): Promise<void> {
  const { quoteNumber, customer } = data;
  const status = isSent ? "sent" : "draft";
  // Being sent counts first, for new and edited quotations alike. Without a letter, an edited
  // draft is logged as revised and a new one as created.
  const action = isSent ? "quotation.sent" : edited ? "quotation.revised" : "quotation.created";
  if (edited) {
    if (isSent) await markQuotationSent(edited.id);
    const summary = isSent
      ? `finalised & sent to ${customer.email} (${changes})`
      : `edited, send failed (${changes})`;
    log(action, edited.id, `Draft quotation ${quoteNumber} ${summary}`);
    return;
  }
  const id = await createQuotationRecord(fields, status);
  const summary = isSent ? `sent to ${customer.email}` : "saved as draft (send failed)";
  log(action, id, `Quotation ${quoteNumber} ${summary}`);
}

/** Sends a quotation by e-mail and saves it. If the letter fails, it is saved as a draft. */
export const sendQuotation = (
  write: Write,
  edited: EditedQuotation | null,
): Promise<Result<SavedQuotation>> =>
  tryTo("Could not generate/send", async () => {
    const written = await write();
    const { data, fields, revisionNote } = written;
    const pdf = await drawQuotation(data);
    // First, because a colleague may have changed it: then no letter goes out.
    if (edited) await updateQuotationRecord(edited, fields, "draft", revisionNote);
    const isSent = await mailQuotation(data, pdf);
    // Comes before the fallback download, so the quotation is on record even if that download
    // fails.
    await keepSent(written, isSent, edited);
    if (!isSent) await deliverPdf(pdf, quotationFileName(data.quoteNumber));
    const text = isSent
      ? `Quotation sent to ${data.customer.email} ✅`
      : `Email failed to send — the PDF has been downloaded so you can send it manually.${edited ? " The draft is saved." : ""}`;
    // The step succeeds even without a letter, because the quotation was kept. Whether the letter
    // went out is in `message.ok`, which callers have to look at separately.
    return { ...written, message: { ok: isSent, text } };
  });

/**
 * Draws the PDF from the stored content and changes nothing: no status is set and no entry is
 * logged.
 */
export const downloadOlderQuotation = (quotation: Quotation): Promise<Result<string>> =>
  tryTo("Could not download the PDF", async () => {
    const pdf = await drawQuotation(quotationToQuotationData(quotation));
    const fileName = quotationFileName(quotation.quoteNumber);
    await savePdf(pdf, fileName);
    return `${fileName} is ready.`;
  });

export function resendQuotation(quotation: Quotation): Promise<Result<string>> {
  const { id, quoteNumber, customer } = quotation;
  const failure = `Resend failed for ${quoteNumber}`;
  return tryTo(failure, async () => {
    const data = quotationToQuotationData(quotation);
    const isSent = await mailQuotation(data, await drawQuotation(data));
    // Stops before the quotation is marked and logged, so a failed letter leaves its stored state
    // as it was.
    if (!isSent) throw new Refused(`${failure}.`);
    await markQuotationSent(id);
    log("quotation.sent", id, `Quotation ${quoteNumber} resent to ${customer.email}`);
    return `Resent ${quoteNumber} to ${customer.email} ✅`;
  });
}
