import { useState } from "react";
import { useDraftState } from "../../../../base/use-draft-state";
import { useBusy } from "../../../../lib/hooks";
import { type ReadBy, record, text } from "../../../../lib/record-table";
import {
  B2B_ACCOUNT_FIELDS,
  B2B_ACCOUNT_STATUSES,
  type B2BAccount,
  type B2BAccountFields,
  type B2BAccountStatus,
} from "../../../../quotation/business/account";
import { newB2BAccountId, saveB2BAccount } from "../../../../quotation/business/change-business";
import { normaliseB2BTerms } from "../../../../quotation/business/terms";
import { Button } from "../../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../../staff/kit/button-classes";
import { FormSelect, FormText } from "../../../../staff/kit/FormText";
import { BusyButton } from "../../../../widgets/BusyButton";
import { DeskDialog, Group, NO_OUTCOME } from "../DeskDialog";
import { AccountAside } from "./AccountAside";
import { TermsFields } from "./TermsFields";

/** As it is typed, and the terms as they were when the dialog was opened. */
const DRAFT = record({ id: text(), form: B2B_ACCOUNT_FIELDS, openedTerms: normaliseB2BTerms });

const startDraft = (account: B2BAccount | null): ReadBy<typeof DRAFT> =>
  DRAFT({ id: account?.id ?? newB2BAccountId(), form: account, openedTerms: account?.terms });

const STATUSES = Object.entries(B2B_ACCOUNT_STATUSES) as [B2BAccountStatus, string][];

type TextName = Exclude<keyof B2BAccountFields, "status" | "terms">;

type AccountDialogProps = {
  /** Null for a new one. */
  account: B2BAccount | null;
  now: number;
  onClose: () => void;
  onSaved: (message: string) => void;
};

/** Whom an account belongs to, and the prices agreed with them. */
export function AccountDialog({ account, now, onClose, onSaved }: AccountDialogProps) {
  const draft = useDraftState(`b2b-account-${account?.id ?? "new"}`, (kept) =>
    kept ? DRAFT(kept) : startDraft(account),
  );
  const { id, form, openedTerms } = draft.value;
  const [outcome, setOutcome] = useState(NO_OUTCOME);
  const { busy, run } = useBusy();
  const change = (changes: Partial<B2BAccountFields>) =>
    draft.set((current) => ({ ...current, form: { ...current.form, ...changes } }));
  const close = () => {
    draft.forget();
    onClose();
  };

  const save = () =>
    run(async () => {
      if (!form.company.trim()) {
        return setOutcome({ ok: false, text: "Add the business name." });
      }
      const answer = await saveB2BAccount(id, form, account && openedTerms);
      if (!answer.ok) return setOutcome({ ok: false, text: answer.reason });
      close();
      onSaved(account ? `Saved ${form.company}.` : `Account ${form.company} created.`);
    });

  const ask = (name: TextName, label: string, type = "text") => (
    <FormText
      label={label}
      type={type}
      autoComplete="off"
      value={form[name]}
      onChange={(typed) => change({ [name]: typed })}
    />
  );

  return (
    <DeskDialog
      title={account ? `${account.company} — terms` : "New business account"}
      onClose={close}
      outcome={outcome}
      aside={<AccountAside form={form} account={account} now={now} />}
      footer={
        <>
          <Button onClick={close}>Cancel</Button>
          <BusyButton busy={busy} busyText="Saving…" look={BUTTON_PRIMARY_CLASS} onClick={save}>
            Save account
          </BusyButton>
        </>
      }
    >
      <Group title="Business">
        <div className="grid grid-cols-1 gap-x-4 gap-y-3 sm:grid-cols-2">
          {ask("company", "Business name *")}
          {ask("contactName", "Contact person")}
          {ask("phone", "Phone / WhatsApp", "tel")}
          {ask("email", "Email", "email")}
          {ask("businessType", "Type of business")}
          {ask("city", "City")}
          <FormSelect
            label="Status"
            value={form.status}
            options={STATUSES}
            onChange={(status) => change({ status })}
          />
        </div>
      </Group>
      <Group title="Agreed terms">
        <TermsFields
          terms={form.terms}
          onChange={(changes) => change({ terms: { ...form.terms, ...changes } })}
        />
      </Group>
    </DeskDialog>
  );
}
