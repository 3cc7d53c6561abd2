/*
 * Lets staff create a business account or edit one, with its contact details and agreed terms in a
 * single form. Every field writes through one change function into the record form, and the aside
 * reads the same typed values. Saving checks the name, sends the edit or the whole new account,
 * and closes the dialog only after a success. A failure leaves it open with the reason and the
 * typed values.
 */
import { useState } from "react";
import { useRecordForm } from "../../../../base/use-record-form";
import { useBusy } from "../../../../lib/hooks";
import { record, text } from "../../../../lib/record-table";
import { asText, ownValue } from "../../../../lib/records";
import {
  B2B_ACCOUNT_FIELDS,
  B2B_ACCOUNT_STATUSES,
  type B2BAccount,
  type B2BAccountFields,
  type B2BAccountStatus,
} from "../../../../quotation/business/account";
import {
  changeB2BAccount,
  createB2BAccount,
  newB2BAccountId,
} from "../../../../quotation/business/change-business";
import { Button } from "../../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../../staff/kit/button-classes";
import { ChangedByColleague } from "../../../../staff/kit/ChangedByColleague";
import { BusyButton } from "../../../../widgets/BusyButton";
import { Select } from "../../../../widgets/Select";
import { TextField } from "../../../../widgets/TextField";
import { DeskDialog, Group, NO_OUTCOME } from "../DeskDialog";
import { AccountAside } from "./AccountAside";
import { TERM_NAMES, TermsFields } from "./TermsFields";

/** The fields of the dialog. A new account has no id until it is saved. */
const FORM = record({ id: text(), ...B2B_ACCOUNT_FIELDS.fields });

/**
 * The cast restores the status type that Object.entries widens to string.
 */
const STATUSES = Object.entries(B2B_ACCOUNT_STATUSES) as [B2BAccountStatus, string][];

/**
 * The keys are also the fields that "ask" can draw, so each must be a text field of the account.
 */
const LABELS = {
  company: "Business name *",
  contactName: "Contact person",
  phone: "Phone / WhatsApp",
  email: "Email",
  businessType: "Type of business",
  city: "City",
};

/**
 * Names for the notice about a colleague's changes. A pair holds the label and a function that
 * makes the stored value readable: a status key becomes its label, or an empty text if it is
 * unknown.
 */
const NAMES = {
  ...LABELS,
  status: ["Status", (status: unknown) => ownValue(B2B_ACCOUNT_STATUSES, asText(status)) ?? ""],
  ...TERM_NAMES,
} as const;

type AccountDialogProps = {
  /** Null for a new account. */
  account: B2BAccount | null;
  now: number;
  onClose: () => void;
  onSaved: (message: string) => void;
};

/** Edits a business account and the prices agreed with it. */
export function AccountDialog({ account, now, onClose, onSaved }: AccountDialogProps) {
  // The second argument differs per account, and new accounts share the one ending in "new", so
  // the entries of one account don't mix with those of another.
  const form = useRecordForm(FORM(account), `b2b-account-${account?.id ?? "new"}`);
  const { typed } = form;
  const [outcome, setOutcome] = useState(NO_OUTCOME);
  const { busy, run } = useBusy();
  // The first change gives a new account its id, and later changes keep it. Repeated attempts to
  // save therefore use the same id instead of making a new one each time.
  const change = (changes: Partial<B2BAccountFields>) =>
    form.change({ id: typed.id || newB2BAccountId(), ...changes });
  // Runs on cancel, on closing the dialog and after a save. The typed values are dropped in each
  // case, so they don't come back when the dialog is opened again.
  const close = () => {
    form.discard();
    onClose();
  };

  const save = () =>
    run(async () => {
      // A name of nothing but spaces counts as missing. This check ends the save before anything
      // is sent.
      if (!typed.company.trim()) {
        return setOutcome({ ok: false, text: "Add the business name." });
      }
      const { id } = typed;
      // An existing account sends just the edit that the form hands over, while a new one sends
      // everything typed, as there is no record to apply an edit to.
      const answer = await form.save((edit) =>
        account ? changeB2BAccount(id, edit) : createB2BAccount(id, typed),
      );
      // Returns before close, because closing would discard what was typed.
      if (!answer.ok) return setOutcome({ ok: false, text: answer.reason });
      close();
      onSaved(account ? `Saved ${typed.company}.` : `Account ${typed.company} created.`);
    });

  // "type" sets the kind of input, such as "tel" for the phone, and the value remains text. The
  // computed key makes a change of this one field.
  const ask = (name: keyof typeof LABELS, type = "text") => (
    <TextField
      label={LABELS[name]}
      type={type}
      autoComplete="off"
      value={typed[name]}
      onChange={(next) => change({ [name]: next })}
    />
  );

  return (
    <DeskDialog
      title={account ? `${account.company} — terms` : "New business account"}
      onClose={close}
      outcome={outcome}
      aside={<AccountAside form={typed} account={account} now={now} />}
      footer={
        <>
          <Button onClick={close}>Cancel</Button>
          <BusyButton busy={busy} busyText="Saving…" look={BUTTON_PRIMARY_CLASS} onClick={save}>
            Save account
          </BusyButton>
        </>
      }
    >
      <ChangedByColleague form={form} names={NAMES} />
      <Group title="Business">
        <div className="grid grid-cols-1 gap-x-4 gap-y-3 sm:grid-cols-2">
          {ask("company")}
          {ask("contactName")}
          {ask("phone", "tel")}
          {ask("email", "email")}
          {ask("businessType")}
          {ask("city")}
          <Select
            label="Status"
            value={typed.status}
            options={STATUSES}
            onChange={(status) => change({ status })}
          />
        </div>
      </Group>
      <Group title="Agreed terms">
        <TermsFields
          terms={typed.terms}
          onChange={(changes) => change({ terms: { ...typed.terms, ...changes } })}
        />
      </Group>
    </DeskDialog>
  );
}
