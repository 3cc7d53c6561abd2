import { type FormEvent, useState } from "react";
import { useTypedState } from "../base/use-typed-state";
import { useBusy } from "../lib/hooks";
import type { Sentence } from "../lib/sentence";
import { useAuthUser } from "../platform/session";
import { BusyButton } from "../widgets/BusyButton";
import { Field, fieldClass } from "../widgets/Field";
import { Problem } from "../widgets/FormError";
import { RadioChoice } from "../widgets/RadioChoice";
import { TextField } from "../widgets/TextField";
import { type AffiliateAccount, type AffiliateApplication, APPLICATION } from "./account";
import { applyAffiliate } from "./call-affiliate";

type AffiliateApplyFormProps = {
  /** What is known of them already. */
  account: AffiliateAccount | null;
  onDone: () => void;
};

/** With which a member asks to join, or changes what they have told. */
export function AffiliateApplyForm(props: AffiliateApplyFormProps) {
  const { user } = useAuthUser();
  // It begins with what is known of its own member, once that has come.
  return user && <Application key={`${user.uid} ${!props.account}`} uid={user.uid} {...props} />;
}

const PAYOUT_CHOICES = [
  { value: "wallet", label: "Zem Wallet", note: "At once, to spend on Zemora." },
  {
    value: "bkash",
    label: "bKash",
    note: "Zemora sends it to your bKash and tells you the TrxID.",
  },
] as const;

function Application({ uid, account, onDone }: AffiliateApplyFormProps & { uid: string }) {
  const isEditing = account !== null && account.status !== "rejected";
  const { value, set, forget } = useTypedState<AffiliateApplication>(`affiliate.${uid}`, (kept) =>
    APPLICATION(kept ?? account),
  );
  const change = (changes: Partial<AffiliateApplication>) =>
    set((current) => ({ ...current, ...changes }));
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");

  async function send() {
    setProblem("");
    const sent = await applyAffiliate(value);
    if (!sent.ok) return setProblem(sent.reason);
    forget();
    onDone();
  }

  const submit = (event: FormEvent) => {
    event.preventDefault();
    run(send);
  };

  return (
    <form noValidate onSubmit={submit} className="grid gap-4">
      <div className="grid gap-4 sm:grid-cols-2">
        <TextField
          label="Your name"
          autoComplete="name"
          maxLength={60}
          value={value.name}
          onChange={({ target }) => change({ name: target.value })}
        />
        <TextField
          label="Phone / WhatsApp"
          type="tel"
          autoComplete="tel-national"
          placeholder="01XXXXXXXXX"
          maxLength={20}
          value={value.phone}
          onChange={({ target }) => change({ phone: target.value })}
        />
      </div>
      <TextField
        label="Where will you share? (optional)"
        hint="Your Facebook page, group, YouTube or TikTok link."
        type="url"
        placeholder="https://www.facebook.com/yourpage"
        maxLength={300}
        value={value.channelUrl}
        onChange={({ target }) => change({ channelUrl: target.value })}
      />
      <Field label="Tell us a little (optional)" hint="Who follows you, what you like to share.">
        {(ties) => (
          <textarea
            {...ties}
            rows={3}
            maxLength={300}
            value={value.audience}
            onChange={({ target }) => change({ audience: target.value })}
            className={`${fieldClass} h-auto! py-2`}
          />
        )}
      </Field>
      <RadioChoice
        legend="How do you want to be paid?"
        choices={PAYOUT_CHOICES}
        value={value.payoutMethod}
        onChange={(payoutMethod) => change({ payoutMethod })}
      />
      {value.payoutMethod === "bkash" && (
        <TextField
          label="bKash number"
          type="tel"
          placeholder="01XXXXXXXXX"
          maxLength={16}
          value={value.bkash}
          onChange={({ target }) => change({ bkash: target.value })}
        />
      )}
      <Problem text={problem} />
      <div className="flex flex-wrap items-center gap-x-4 gap-y-2">
        <BusyButton type="submit" busy={busy}>
          {isEditing ? "Save my details" : "Send my request"}
        </BusyButton>
        {!isEditing && (
          <p className="text-muted text-sm">Free to join. Zemora checks every request.</p>
        )}
      </div>
    </form>
  );
}
