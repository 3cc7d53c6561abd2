/*
 * Keeps the quotation form as a draft and derives the rate, line prices and totals from it on each
 * render. Saving, sending, revising and making a version share one path: act checks that the form
 * is complete, then runs a step that receives write, which settles the quote number and builds the
 * record. After a save or send the form stays open and is rebased on the saved content; after a
 * revision or new version it is cleared. Conflicts returned by a step stay in state until staff
 * decide, the form is reset or loaded, or another step answers.
 */
import { useCallback, useState } from "react";
import { useDraftState } from "../../../base/use-draft-state";
import type { EditConflict, EditConflicts } from "../../../lib/edit-conflicts";
import { useBusy } from "../../../lib/hooks";
import { isRecord } from "../../../lib/records";
import type { Result } from "../../../lib/result";
import { newQuoteNumber } from "../../../older/quotation/change-quotation";
import {
  priceQuoteLine,
  type QuoteFormLine,
  totalQuote,
  typedNumber,
} from "../../../older/quotation/line-pricing";
import { useWeightPricing } from "../../../older/quotation/live-quotations";
import { QUOTATION_CONTENT, quotationRecordFields } from "../../../older/quotation/quotation";
import { quotationChangeSummary } from "../../../older/quotation/versions";
import { DEFAULT_FX_RATE } from "../../../pricing/customer-rate";
import { useEffectiveYenRate } from "../../../pricing/stored-pricing";
import { type Report, toMessage } from "../../../staff/kit/DeskNotice";
import {
  buildQuotationData,
  type EditedQuotation,
  hasOwnNumber,
  isQuotationComplete,
  loadQuotation,
  newQuotationForm,
  type PricedQuotation,
  type QuotationDraft,
  typedSums,
} from "./quotation-draft";
import {
  reviseQuotationInPlace,
  type SavedQuotation,
  saveQuotationDraft,
  saveQuotationVersion,
  sendQuotation,
  type WrittenQuotation,
} from "./quotation-steps";

/**
 * A kept draft is laid over a new form, so fields it lacks get their defaults. The merge is
 * shallow, and a kept value that is not a record is dropped.
 */
const openForm = (kept: unknown): QuotationDraft =>
  isRecord(kept) ? { ...newQuotationForm(), ...kept } : newQuotationForm();

const INCOMPLETE = "Fill in customer name, mobile, email and at least one item.";

type Step = "save" | "send" | "revise" | "version";

/** State and actions of the quotation form. `report` receives the result of each action. */
export function useQuotationBuilder(report: Report) {
  const { value: form, set } = useDraftState("older-quotation", openForm);
  const [running, setRunning] = useState<Step | null>(null);
  const [meanwhile, setMeanwhile] = useState<EditConflicts | null>(null);
  const { run } = useBusy();
  const config = useWeightPricing();

  const today = useEffectiveYenRate().rate;
  // A form without a rate follows today's rate. An emptied field does not, because the operator
  // replaces null and undefined but not an empty string.
  const typedRate = typedNumber(form.rate ?? String(today));
  // Zero, a negative number or NaN fails this check and gives way to the default, so prices are
  // computed with a positive typed rate or that default.
  const rate = typedRate > 0 ? typedRate : DEFAULT_FX_RATE.effectiveRate;
  const prices = form.lines.map((line) => priceQuoteLine(line, rate, config));
  const totals = totalQuote(form.lines, prices, { rate, ...typedSums(form) });
  const priced: PricedQuotation = { form, rate, prices, totals };
  const { edited, revisionNote } = form;

  const change = (changes: Partial<QuotationDraft>) => set((now) => ({ ...now, ...changes }));

  async function write(): Promise<WrittenQuotation> {
    const quoteNumber = hasOwnNumber(form) ? form.quoteNumber : await newQuoteNumber();
    // The number enters the form together with the customer it was made for. As write itself saves
    // nothing, the number stays there even if the step fails afterwards.
    change({ quoteNumber, numberedFor: form.customer });
    // The number is passed separately because priced still holds the form of the render in which
    // the action began, without the change made just above.
    const data = buildQuotationData(priced, quoteNumber);
    return {
      data,
      fields: quotationRecordFields(data, form.deliveryMethod, form.customer.source),
      revisionNote,
      changes: quotationChangeSummary(data, edited?.before ?? null, revisionNote),
    };
  }

  /** Later changes are compared with this saved version. */
  const rebase = ({ data, fields }: SavedQuotation, status: EditedQuotation["status"]) =>
    edited &&
    change({
      edited: {
        ...edited,
        status,
        before: { items: data.items.length, grandTotal: data.grandTotalBDT },
        read: QUOTATION_CONTENT({ ...fields, status }),
      },
    });

  /** Keeps the exchange rate for the next quotation. */
  const reset = () => {
    // Open conflicts belong to the quotation being left, so they go with it.
    setMeanwhile(null);
    set((now) => ({ ...newQuotationForm(), rate: now.rate }));
  };

  function load(quotation: Parameters<typeof loadQuotation>[0]) {
    setMeanwhile(null);
    set(() => loadQuotation(quotation));
  }

  // Settles one conflict. Taking the other side loads its content over the typed form, under the
  // same id and version. Keeping one's own leaves the typed fields alone and records the other
  // content and its status as last read, which the next step then receives through edited.
  function decide({ value }: EditConflict, staysMine: boolean) {
    if (!edited) return;
    const read = QUOTATION_CONTENT(value);
    if (!staysMine) return load({ ...read, id: edited.id, versionNumber: edited.version });
    setMeanwhile(null);
    change({ edited: { ...edited, status: read.status, read } });
  }

  const act = (
    step: Step,
    work: () => Promise<Result<SavedQuotation>>,
    onSaved: (saved: SavedQuotation) => void,
  ) =>
    run(async () => {
      // The notice of the previous action goes first. An incomplete form then ends here, before a
      // step is marked as running or a quote number is requested.
      report(null);
      if (!isQuotationComplete(priced)) return report({ ok: false, text: INCOMPLETE });
      setRunning(step);
      const answer = await work();
      setRunning(null);
      // Each answer replaces the conflicts: a failure that carries some shows them, while a
      // success or another failure clears the old ones.
      setMeanwhile((!answer.ok && answer.meanwhile) || null);
      if (answer.ok) onSaved(answer.data);
      report(answer.ok ? answer.data.message : toMessage(answer, ""));
    });

  return {
    ...priced,
    config,
    today,
    change,
    editLines: useCallback(
      (edit: (lines: QuoteFormLine[]) => QuoteFormLine[]) =>
        set((now) => ({ ...now, lines: edit(now.lines) })),
      [set],
    ),
    isComplete: isQuotationComplete(priced),
    running,
    reset,
    load,
    meanwhile,
    decide,
    // For a quotation that was not loaded for editing, rebase does nothing, as there is no earlier
    // version to move forward.
    save: () =>
      act(
        "save",
        () => saveQuotationDraft(write, edited),
        (saved) => rebase(saved, "draft"),
      ),
    // A successful result can still carry a message that is not ok. The quotation then counts as a
    // draft, not as sent.
    send: () =>
      act(
        "send",
        () => sendQuotation(write, edited),
        (saved) => rebase(saved, saved.message.ok ? "sent" : "draft"),
      ),
    // Revising and making a version need a loaded quotation; without one, the call ends before
    // act. Success clears the form except for its rate.
    revise: () => edited && act("revise", () => reviseQuotationInPlace(write, edited), reset),
    saveVersion: () => edited && act("version", () => saveQuotationVersion(write, edited), reset),
  };
}

export type QuotationBuilderState = ReturnType<typeof useQuotationBuilder>;
