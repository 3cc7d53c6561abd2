/*
 * Edits one B2B quote or order in a dialog and prices it again as staff type. The typed draft
 * lives in the record form, and each render derives account, terms and quote from it, so the price
 * panel, the progress panel and the WhatsApp message share the same figures. The child editors
 * report partial edits through `change`. `save` creates a record the first time and updates it
 * afterwards, with `ref` telling the two cases apart.
 */
import { useState } from "react";
import { useRecordForm } from "../../../../base/use-record-form";
import { useBusy } from "../../../../lib/hooks";
import { formatTakaRounded, formatYenRounded } from "../../../../lib/money";
import { whatsappLink } from "../../../../lib/phone";
import { list } from "../../../../lib/record-table";
import { asNumber, asText } from "../../../../lib/records";
import { B2B_ACCOUNT_STATUSES, type B2BAccount } from "../../../../quotation/business/account";
import {
  changeB2BOrder,
  createB2BQuote,
  newB2BOrderId,
} from "../../../../quotation/business/change-business";
import { quoteMessage } from "../../../../quotation/business/messages";
import { type B2BOrder, b2bOrderStatusLabel } from "../../../../quotation/business/order";
import { B2B_LINE, computeB2BQuote } from "../../../../quotation/business/quote";
import {
  type QuoteDraft,
  quoteProblem,
  startDraft,
  termsInUse,
} from "../../../../quotation/business/quote-draft";
import { termsChecklist } from "../../../../quotation/business/terms";
import { ActionLink } from "../../../../staff/kit/ActionLink";
import { Button } from "../../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../../staff/kit/button-classes";
import { ChangedByColleague } from "../../../../staff/kit/ChangedByColleague";
import { BusyButton } from "../../../../widgets/BusyButton";
import { Select } from "../../../../widgets/Select";
import { DeskDialog, NO_OUTCOME } from "../DeskDialog";
import { PricePanel } from "./PricePanel";
import { QuoteItems } from "./QuoteItems";
import { QuoteState } from "./QuoteState";

type QuoteDialogProps = {
  accounts: readonly B2BAccount[];
  /** Null for a new quote. */
  order: B2BOrder | null;
  /** Account that a new quote is for; empty to let staff choose. */
  wantedAccount: string;
  onClose: () => void;
  /**
   * Called after each successful save, while the dialog stays open; closing is reported separately
   * through `onClose`.
   */
  onSaved: (message: string) => void;
};

/**
 * Field labels for ChangedByColleague. Where a pair is given, its function turns the field's value
 * into text. The values come in as `unknown`, so they go through `list`, `asText` or `asNumber`
 * first. A line without a name is called “item”: a quantity of 2 reads “2 × item at …”.
 */
const NAMES = {
  lines: [
    "Items",
    (lines: unknown) =>
      list(B2B_LINE)(lines)
        .map(
          ({ qty, name, unitJpy }) => `${qty} × ${name || "item"} at ${formatYenRounded(unitJpy)}`,
        )
        .join(", "),
  ],
  extras: "Extra services",
  status: ["Status", (status: unknown) => b2bOrderStatusLabel(asText(status))],
  paidBdt: ["Paid so far", (sum: unknown) => formatTakaRounded(asNumber(sum))],
  trxIds: "TrxIDs of the transfers",
  note: "Note",
} as const;

/**
 * An account that isn't active can still be chosen, but its status stands behind the company name
 * in lower case.
 */
const nameOf = ({ id, company, status }: B2BAccount): [id: string, name: string] => [
  id,
  status === "active" ? company : `${company} (${B2B_ACCOUNT_STATUSES[status].toLowerCase()})`,
];

/**
 * Prices a list of goods with an account's terms. An accepted quote becomes an order, which is
 * managed here as well.
 */
export function QuoteDialog({
  accounts,
  order,
  wantedAccount,
  onClose,
  onSaved,
}: QuoteDialogProps) {
  const form = useRecordForm(
    startDraft(order, accounts, wantedAccount),
    `b2b-quote-${order?.id ?? "new"}`,
  );
  const draft = form.typed;
  const { accountId, lines, extras } = draft;
  /** Quote number; empty until the first save. */
  const [ref, setRef] = useState(order?.ref ?? "");
  const [outcome, setOutcome] = useState(NO_OUTCOME);
  const { busy, run } = useBusy();

  // Undefined when no account has the typed id, hence the fallbacks for company and phone. For a
  // saved order, the company stored with it wins over the account's present name.
  const account = accounts.find((one) => one.id === accountId);
  const terms = termsInUse(order, account);
  const company = order?.company ?? account?.company ?? "";
  const quote = computeB2BQuote(terms, lines, extras);
  // Takes the first open point of the checklist only, so the warning names one gap at a time. It
  // is undefined when the list is empty.
  const [missing] = termsChecklist(terms);

  // The id is made with the first edit and then kept, so later edits don't give the draft a new
  // one. A success message is cleared because it no longer matches what is typed, whereas a
  // refusal stays until the next save.
  const change = (changes: Partial<QuoteDraft>) => {
    if (outcome.ok) setOutcome(NO_OUTCOME);
    form.change({ id: draft.id || newB2BOrderId(), ...changes });
  };
  const close = () => {
    form.discard();
    onClose();
  };
  const save = () =>
    run(async () => {
      const lacking = quoteProblem(draft, terms);
      if (lacking) return setOutcome({ ok: false, text: lacking });
      // Without a reference, the whole draft is sent with its company and terms. With one, only
      // the `edit` handed over by the form goes to the existing record. Both answer with the
      // reference, which is used below.
      const answer = await form.save((edit) =>
        ref
          ? changeB2BOrder({ id: draft.id, ref }, edit)
          : createB2BQuote({ draft, company, terms }),
      );
      if (!answer.ok) return setOutcome({ ok: false, text: answer.reason });
      const text = `${answer.data} saved.`;
      // From here on the dialog is in its “change” state: the next save updates this record
      // instead of creating a second one, and the WhatsApp link appears.
      setRef(answer.data);
      setOutcome({ ok: true, text });
      onSaved(text);
    });

  return (
    <DeskDialog
      title={order ? `${order.ref} — ${order.company}` : "New B2B quote"}
      onClose={close}
      outcome={outcome}
      aside={
        <>
          <PricePanel quote={quote} terms={terms} />
          <QuoteState draft={draft} quote={quote} order={order} onChange={change} />
          {!ref && (
            <p className="text-console-muted">
              Save the quote to get its reference and the WhatsApp message.
            </p>
          )}
        </>
      }
      footer={
        <>
          {ref && (
            <ActionLink
              to={whatsappLink(
                account?.phone ?? "",
                quoteMessage({ company, ref, terms, lines, extras, quote }),
              )}
            >
              Send on WhatsApp
            </ActionLink>
          )}
          <Button onClick={close}>Close</Button>
          <BusyButton busy={busy} busyText="Saving…" look={BUTTON_PRIMARY_CLASS} onClick={save}>
            {ref ? "Save changes" : "Save quote"}
          </BusyButton>
        </>
      }
    >
      <ChangedByColleague form={form} names={NAMES} />
      {!order && (
        <Select
          label="Account"
          value={accountId}
          options={accounts.map(nameOf)}
          onChange={(next) => change({ accountId: next })}
        />
      )}
      {missing && (
        <p className="font-medium text-warning">
          This account’s terms are not complete: {missing}.
        </p>
      )}
      <QuoteItems lines={lines} extras={extras} onChange={change} />
    </DeskDialog>
  );
}
