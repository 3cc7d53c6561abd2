/*
 * Holds one quotation while staff edit it, prices it on each render and runs the actions on it.
 * Edits go through `typed`, which pairs the draft with the saved version it is based on; comparing
 * the two tells whether there is something to save. Saving sends both, so that a colleague's
 * changes can come back as conflicts for `decide`. The actions all run through `act`, which
 * records the one that is running and shows its failure.
 */
import { collection, doc } from "firebase/firestore";
import { useState } from "react";
import { useNavigate } from "react-router";
import { consolePaths } from "../../../base/paths";
import { useDraftState } from "../../../base/use-draft-state";
import {
  type EditConflict,
  type EditConflicts,
  withoutConflict,
} from "../../../lib/edit-conflicts";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded } from "../../../lib/money";
import { rebaseEdit, withValueAt } from "../../../lib/record-edit";
import { asRecord } from "../../../lib/records";
import { attempt, type Result, refuse } from "../../../lib/result";
import type { Sentence } from "../../../lib/sentence";
import { db } from "../../../platform/handles";
import { callOperation } from "../../../platform/operations";
import type { MasterPricingConfig } from "../../../pricing/master-pricing";
import { saveQuoteContact } from "../../../proxy/quotation-contact";
import type { StudioQuoteRecord } from "../../../quotation/operations";
import { downloadQuotation } from "../../../quotation/quotation-document";
import { QUOTE_LEAD_STATUS_LABELS } from "../../../quotation/quote-lead";
import { priceStudioQuote } from "../../../quotation/studio-pricing";
import {
  STUDIO_QUOTE,
  type StudioItem,
  type StudioQuoteState,
} from "../../../quotation/studio-quote";
import { toPrintedQuote } from "./studio-document";
import { type StudioDraft, toDraft } from "./studio-draft";

export type StoredQuote = StudioQuoteRecord & { id: string };

export type StudioStart = {
  start: StudioQuoteState;
  /** True for an unsaved copy of another quotation. */
  isCopy?: boolean;
  /** Missing for a new quotation. */
  stored?: StoredQuote;
  pricing: MasterPricingConfig;
};

type Typed = {
  draft: StudioDraft;
  /**
   * The saved version on which the draft is based; null for an unsaved copy. Staff can keep typing
   * while the draft is being saved.
   */
  saved: StudioQuoteState | null;
};

type StudioAction = "save" | "pdf" | "email" | "order";

/**
 * Replaces the customer in a duplicate, so that the copy doesn't carry over someone's contact
 * details.
 */
const NOBODY = { name: "", phone: "", address: "", email: "" };

/** Names the draft of a new quotation by what another page has filled in. */
const newQuotationName = ({ customer, items }: StudioQuoteState): string =>
  ["quotation", customer.name, customer.phone, ...items.map(({ title }) => title)].join(" ");

/** State and actions of the quotation editor. */
export function useQuoteStudio({ start, isCopy = false, stored: loaded, pricing }: StudioStart) {
  const navigate = useNavigate();
  const { run } = useBusy();
  const [stored, setStored] = useState(loaded);
  // The kept form leaves out the item keys; `toDraft` hands out new ones when it is read back. New
  // quotations are kept under a name made from their customer and item titles, so differently
  // filled ones don't share a draft.
  const typed = useDraftState<Typed>(
    loaded ? "quotation" : newQuotationName(start),
    (kept) => {
      // `toDraft` keeps the `start` object itself, so an untouched draft is identical to `saved`.
      // A copy has null there and counts as unsaved from the beginning.
      if (!kept) return { draft: toDraft(start), saved: isCopy ? null : start };
      const read = STUDIO_QUOTE(asRecord(kept).saved);
      const quote = STUDIO_QUOTE(asRecord(kept).quote);
      // A new quotation has no stored version that could have moved on, so the kept text is taken
      // as it is.
      if (!loaded) return { draft: toDraft(quote), saved: isCopy ? null : start };
      // The stored quotation may have changed since the draft was kept. The typed changes are
      // carried over to the current `start`, and the base moves with them.
      const now = rebaseEdit(start, { read, typed: quote });
      return { draft: toDraft(now.typed), saved: now.read };
    },
    ({ draft: { quote }, saved }) => ({ quote, saved }),
  );
  const { saved } = typed.value;
  // Made once per mounted editor, so a first save that is tried again sends the same id.
  const [newId] = useState(() => doc(collection(db, "proxyQuotes")).id);
  const [running, setRunning] = useState<StudioAction | null>(null);
  const [problem, setProblem] = useState<Sentence>("");
  const [meanwhile, setMeanwhile] = useState<EditConflicts | null>(null);

  /** A new quotation uses the current rate until staff begin to edit it. */
  const atTodaysRate = (now: StudioDraft): StudioDraft =>
    stored || now.quote !== saved ? now : { ...now, quote: { ...now.quote, rate: start.rate } };

  // Applied to what is shown, priced and saved; `typed` itself is left alone until an edit.
  const draft = atTodaysRate(typed.value.draft);
  const { quote } = draft;
  // Compares objects, not contents: an edit that restores the old text still counts as unsaved.
  const isUnsaved = typed.value.draft.quote !== saved;

  const priced = priceStudioQuote(pricing, quote);

  // A result that isn't ok ends up in `problem`. The message of the previous action is cleared
  // before the work starts.
  const act = (action: StudioAction, work: () => Promise<Result<unknown>>) =>
    run(async () => {
      setRunning(action);
      setProblem("");
      const done = await work();
      setRunning(null);
      if (!done.ok) setProblem(done.reason);
    });

  async function save(): Promise<Result<unknown>> {
    // `before` goes along for a stored quotation, to show which version these changes began from.
    // A first save has a null `id`.
    const answer = await callOperation(
      "saveStudioQuote",
      { id: stored?.id ?? null, newId, state: quote, ...(stored && saved && { before: saved }) },
      { fallback: "Could not save the quotation." },
    );
    // A save without conflicts also clears the ones left from an earlier attempt.
    setMeanwhile((!answer.ok && answer.meanwhile) || null);
    if (!answer.ok) return answer;
    const { id, quoteNumber, revision, versions, totalBdt, ...share } = answer.data;
    saveQuoteContact(id, quote.customer);
    typed.forget();
    // `quote` is what was sent, not what is in the form by now. Anything typed during the save
    // therefore still differs from `saved` and remains unsaved.
    typed.follow((now) => ({ ...now, saved: quote }));
    if (!stored) {
      // Replaces the history entry, so that Back doesn't return to the page of the new quotation.
      navigate(consolePaths.quotation(id), { replace: true });
      return answer;
    }
    setStored({ ...stored, quoteNumber, revision, versions, share });
    // The quotation is saved in either case. If the total in the answer differs from the one on
    // this page, for example 12,500 against 12,000, the refusal makes `act` show the message.
    return totalBdt === priced.summary.totalBdt
      ? answer
      : refuse(
          `It was saved at ${formatTakaRounded(totalBdt)}: a colleague or Zemora’s prices have changed it since you opened this page. Reload it to see how.`,
        );
  }

  // Email and order send the total that staff see along with the id, and not the quotation itself.
  // Both concern the stored version.
  const shown = { id: stored?.id ?? "", shownBdt: priced.summary.totalBdt };

  async function email(): Promise<Result<unknown>> {
    const fallback = "Could not email the quotation.";
    return callOperation("emailStudioQuote", shown, { fallback });
  }

  async function order(): Promise<Result<unknown>> {
    const fallback = "Could not create the order.";
    const made = await callOperation("studioQuoteToOrder", shown, { fallback });
    // The order link and status go into `stored` at once, without loading the quotation again.
    if (made.ok && stored) {
      setStored({ ...stored, orderLink: made.data, status: QUOTE_LEAD_STATUS_LABELS.ordered });
    }
    return made;
  }

  const print = () =>
    attempt(() => downloadQuotation(toPrintedQuote(quote, priced, stored), quote.customer), {
      tag: "[quote studio] the PDF failed:",
      fallback: "",
    });

  function edit(change: (draft: StudioDraft) => StudioDraft) {
    // The change starts from the rate on display. Once the quote is a new object, `atTodaysRate`
    // leaves it alone, so the rate is fixed from the first edit on.
    typed.set((now) => ({ ...now, draft: change(atTodaysRate(now.draft)) }));
    setProblem("");
  }

  // Settles one conflict. The colleague's value enters `saved` whichever side wins, so the next
  // save is based on it; it enters the draft only if staff give up their own. In that case
  // `toDraft` gives the items new keys.
  function decide(conflict: EditConflict, staysMine: boolean) {
    const { path, value } = conflict;
    typed.set((now) => ({
      draft: staysMine ? now.draft : toDraft(withValueAt(now.draft.quote, path, value)),
      saved: now.saved && withValueAt(now.saved, path, value),
    }));
    setProblem("");
    setMeanwhile(meanwhile && withoutConflict(meanwhile, conflict));
  }

  return {
    draft,
    edit,
    meanwhile,
    decide,
    change: (changes: Partial<StudioQuoteState>) =>
      edit((now) => ({ ...now, quote: { ...now.quote, ...changes } })),
    ...priced,
    /** The total with a colleague's items. */
    totalWith: (items: StudioItem[]) =>
      priceStudioQuote(pricing, { ...quote, items }).summary.totalBdt,
    stored,
    isUnsaved,
    isRestored: typed.isRestored && isUnsaved,
    discard: typed.discard,
    running,
    problem,
    save: () => act("save", save),
    print: () => act("pdf", print),
    // `onSent` is skipped when sending fails; the reason then appears in `problem`.
    email: (onSent: () => void) =>
      act("email", async () => {
        const sent = await email();
        if (sent.ok) onSent();
        return sent;
      }),
    order: () => act("order", order),
    // The copy travels in the navigation state and isn't stored by this step. It loses the
    // customer and the internal note.
    duplicate: () =>
      navigate(consolePaths.quotations, {
        state: { copy: { ...quote, customer: NOBODY, internalNote: "" } },
      }),
  };
}

export type Studio = ReturnType<typeof useQuoteStudio>;
