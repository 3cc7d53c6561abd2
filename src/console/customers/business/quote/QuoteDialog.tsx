import { useState } from "react";
import { useDraftState } from "../../../../base/use-draft-state";
import { useBusy } from "../../../../lib/hooks";
import { whatsappLink } from "../../../../lib/phone";
import { B2B_ACCOUNT_STATUSES, type B2BAccount } from "../../../../quotation/business/account";
import { saveB2BOrder } from "../../../../quotation/business/change-business";
import { quoteMessage } from "../../../../quotation/business/messages";
import type { B2BOrder } from "../../../../quotation/business/order";
import { computeB2BQuote } from "../../../../quotation/business/quote";
import { termsChecklist } from "../../../../quotation/business/terms";
import { ActionLink } from "../../../../staff/kit/ActionLink";
import { Button } from "../../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../../staff/kit/button-classes";
import { FormSelect } from "../../../../staff/kit/FormText";
import { BusyButton } from "../../../../widgets/BusyButton";
import { Notice } from "../../../../widgets/Notice";
import { DeskDialog, NO_OUTCOME } from "../DeskDialog";
import { PricePanel } from "./PricePanel";
import { QuoteItems } from "./QuoteItems";
import { QuoteState } from "./QuoteState";
import {
  orderFieldsOf,
  QUOTE_DRAFT,
  type QuoteDraft,
  quoteProblem,
  startDraft,
  termsInUse,
} from "./quote-draft";

type QuoteDialogProps = {
  accounts: readonly B2BAccount[];
  /** Null for a new quote. */
  order: B2BOrder | null;
  /** For whom a new one is; empty to choose. */
  wantedAccount: string;
  onClose: () => void;
  onSaved: (message: string) => void;
};

const nameOf = ({ id, company, status }: B2BAccount): [id: string, name: string] => [
  id,
  status === "active" ? company : `${company} (${B2B_ACCOUNT_STATUSES[status].toLowerCase()})`,
];

/** Prices a list of goods on an account's terms, and follows the order that it becomes. */
export function QuoteDialog({
  accounts,
  order,
  wantedAccount,
  onClose,
  onSaved,
}: QuoteDialogProps) {
  const typed = useDraftState(`b2b-quote-${order?.id ?? "new"}`, (kept) =>
    kept ? QUOTE_DRAFT(kept) : startDraft(order, accounts, wantedAccount),
  );
  const draft = typed.value;
  const { id, ref, accountId, lines, extras } = draft;
  const [outcome, setOutcome] = useState(NO_OUTCOME);
  const { busy, run } = useBusy();

  const account = accounts.find((one) => one.id === accountId);
  const terms = termsInUse(order, account);
  const company = order?.company ?? account?.company ?? "";
  const quote = computeB2BQuote(terms, lines, extras);
  const [missing] = termsChecklist(terms);
  const isOvertaken = !busy && order !== null && order.updatedAtMs > draft.savedAtMs;

  const keep = (changes: Partial<QuoteDraft>) =>
    typed.set((current) => ({ ...current, ...changes }));
  const change = (changes: Partial<QuoteDraft>) => {
    if (outcome.ok) setOutcome(NO_OUTCOME);
    keep(changes);
  };
  const close = () => {
    typed.forget();
    onClose();
  };
  const save = () =>
    run(async () => {
      const lacking = quoteProblem(draft, terms);
      if (lacking) return setOutcome({ ok: false, text: lacking });
      const answer = await saveB2BOrder(id, orderFieldsOf(draft, company, terms));
      if (!answer.ok) return setOutcome({ ok: false, text: answer.reason });
      const text = `${answer.data.ref} saved.`;
      keep(answer.data);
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
      {isOvertaken && (
        <Notice tone="warning" role="status">
          Somebody has saved this quote since you opened it. Close and open it to see their changes;
          saving replaces them.
        </Notice>
      )}
      {!order && (
        <FormSelect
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
