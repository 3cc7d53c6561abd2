/*
 * Lets a signed-in member apply to the affiliate programme or edit an application. The outer
 * component waits for the user and gives the inner form a key; the inner one starts from the
 * account, or from the profile's name and phone, and keeps the typed values in a record form.
 * Submitting goes through `run` to `send`, which saves the form by calling `applyAffiliate`.
 * Success calls `onDone`, and failure shows its reason above the button.
 */
import { type FormEvent, useState } from "react";
import { useV4UserProfile } from "../account/live-profile";
import { useLang } from "../base/lang";
import { useRecordForm } from "../base/use-record-form";
import { useBusy } from "../lib/hooks";
import type { Sentence } from "../lib/sentence";
import { useAuthUser } from "../platform/session";
import { BusyButton } from "../widgets/BusyButton";
import { EditConflictNotice } from "../widgets/EditConflictNotice";
import { Problem } from "../widgets/FormError";
import { RadioGroup } from "../widgets/RadioGroup";
import { TextArea } from "../widgets/TextArea";
import { TextField } from "../widgets/TextField";
import { type AffiliateAccount, APPLICATION } from "./account";
import { applyAffiliate } from "./call-affiliate";

type AffiliateApplyFormProps = {
  /** The member's existing account; null for a new application. */
  account: AffiliateAccount | null;
  /**
   * Called only after a successful save; after a failure the form stays with what was typed.
   */
  onDone: () => void;
};

/** The form to apply to the programme, or to change the application's details. */
export function AffiliateApplyForm(props: AffiliateApplyFormProps) {
  // Nothing is rendered without a user. The key holds the user's id and whether there is no
  // account, so it goes from "u1 true" to "u1 false" when an account arrives. React then mounts a
  // fresh form, with none of the former one's state.
  const { user } = useAuthUser();
  // The new key fills the form with the member's details once they have loaded.
  return user && <Application key={`${user.uid} ${!props.account}`} uid={user.uid} {...props} />;
}

/**
 * Each entry is the stored key, its label and a note, in the order the radio buttons need. `show`
 * relies on the same positions to find a label, so keep the order when adding a method.
 */
const PAYOUT_CHOICES = [
  [
    "wallet",
    "Zem Wallet",
    {
      en: "At once, as Zem Money: spend it on Zemora, or withdraw it to bKash.",
      bn: "সাথে সাথে Zem Money হিসেবে পাবেন। কেনাকাটা করুন, বা বিকাশে তুলুন।",
    },
  ],
  [
    "bkash",
    { en: "bKash", bn: "বিকাশ" },
    {
      en: "Zemora sends it to your bKash and tells you the TrxID.",
      bn: "Zemora আপনার বিকাশে পাঠিয়ে TrxID জানাবে।",
    },
  ],
] as const;

/**
 * Separate from the exported component so that its hooks can count on a user id.
 */
function Application({ uid, account, onDone }: AffiliateApplyFormProps & { uid: string }) {
  const { t, say } = useLang();
  // A rejected member applies again, so they see the wording of a new application. This affects
  // the texts only: `send` still treats their account as an existing one.
  const isEditing = account !== null && account.status !== "rejected";
  // Registration has asked for name and phone.
  const { fullName: name = "", phone = "" } = useV4UserProfile(uid).value ?? {};
  // `APPLICATION` reads either source into a full set of fields, so a new application starts with
  // name and phone and gets its other values from the record's readers. The name includes the user
  // id, which keeps the forms of two members apart.
  const form = useRecordForm(APPLICATION(account ?? { name, phone }), `affiliate.${uid}`);
  const { typed: value, change } = form;
  // Used by the inputs and by the conflict notice, so that a conflict names a field exactly as the
  // form does.
  const labels = {
    name: t("Your name", "আপনার নাম"),
    phone: t("Phone / WhatsApp", "ফোন / WhatsApp"),
    channelUrl: t("Where will you share? (optional)", "কোথায় শেয়ার করবেন? (না দিলেও চলবে)"),
    audience: t("Tell us a little (optional)", "নিজের সম্পর্কে একটু বলুন (না দিলেও চলবে)"),
    payoutMethod: t("How do you want to be paid?", "টাকা কীভাবে নেবেন?"),
    bkash: t("bKash number", "বিকাশ নম্বর"),
  };
  const { busy, run } = useBusy();
  const [problem, setProblem] = useState<Sentence>("");

  // Turns a payout method into its label for the conflict notice: "wallet" becomes "Zem Wallet". A
  // value that isn't among the choices gives an empty text.
  const show = (method: unknown) => say(PAYOUT_CHOICES.find(([key]) => key === method)?.[1] ?? "");

  async function send() {
    // Removes the reason of the last attempt while the new one runs.
    setProblem("");
    // For an existing account the second argument describes the record before this edit: values in
    // `was` override the typed ones, and the other fields are taken from the form. A new
    // application has nothing to compare with and passes undefined.
    const sent = await form.save(({ was }) =>
      applyAffiliate(value, account ? { ...value, ...was } : undefined),
    );
    if (sent.ok) onDone();
    else setProblem(sent.reason);
  }

  const submit = (event: FormEvent) => {
    // Stops the browser from submitting the form itself, which would reload the page. Submitting
    // with Enter takes this path too.
    event.preventDefault();
    run(send);
  };

  return (
    <form noValidate onSubmit={submit} className="grid gap-4">
      <div className="grid gap-4 sm:grid-cols-2">
        <TextField
          label={labels.name}
          autoComplete="name"
          maxLength={60}
          value={value.name}
          onChange={(name) => change({ name })}
        />
        <TextField
          label={labels.phone}
          type="tel"
          autoComplete="tel-national"
          placeholder="01XXXXXXXXX"
          maxLength={20}
          value={value.phone}
          onChange={(phone) => change({ phone })}
        />
      </div>
      <TextField
        label={labels.channelUrl}
        hint={t(
          "Your Facebook page, group, YouTube or TikTok link.",
          "আপনার Facebook পেজ, গ্রুপ, YouTube বা TikTok-এর লিংক।",
        )}
        type="url"
        placeholder="https://www.facebook.com/yourpage"
        maxLength={300}
        value={value.channelUrl}
        onChange={(channelUrl) => change({ channelUrl })}
      />
      <TextArea
        label={labels.audience}
        hint={t(
          "Who follows you, what you like to share.",
          "কারা আপনাকে ফলো করেন, কী শেয়ার করতে ভালোবাসেন।",
        )}
        rows={3}
        maxLength={300}
        value={value.audience}
        onChange={(audience) => change({ audience })}
      />
      <RadioGroup
        label={labels.payoutMethod}
        options={PAYOUT_CHOICES.map(([key, name, note]) => [key, say(name), say(note)] as const)}
        value={value.payoutMethod}
        onChange={(payoutMethod) => change({ payoutMethod })}
      />
      {value.payoutMethod === "bkash" && (
        <TextField
          label={labels.bkash}
          type="tel"
          placeholder="01XXXXXXXXX"
          maxLength={16}
          value={value.bkash}
          onChange={(bkash) => change({ bkash })}
        />
      )}
      <EditConflictNotice
        form={form}
        names={{ ...labels, payoutMethod: [labels.payoutMethod, show] }}
      />
      <Problem text={problem} />
      <div className="flex flex-wrap items-center gap-x-4 gap-y-2">
        <BusyButton type="submit" busy={busy}>
          {isEditing ? t("Save my details", "সেভ করুন") : t("Send my request", "রিকোয়েস্ট পাঠান")}
        </BusyButton>
        {!isEditing && (
          <p className="text-muted text-sm">
            {t(
              "Free to join. Zemora checks every request.",
              "যোগ দিতে টাকা লাগে না। Zemora প্রতিটি রিকোয়েস্ট দেখে।",
            )}
          </p>
        )}
      </div>
    </form>
  );
}
