/*
 * Shows the profile settings and saves the editable ones together. The typed values live in the
 * record form, which compares them with the stored profile, follows changes made elsewhere and
 * reports conflicts. Fields write into it through one change method, and the two buttons at the
 * top either save or discard everything at once. Confirming the email and resetting the password
 * are separate actions with their own state, unaffected by those buttons.
 */
import type { User } from "firebase/auth";
import { CircleUserRound } from "lucide-react";
import { type FormEvent, type ReactNode, useId, useState } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths } from "../../base/paths";
import { useRecordForm } from "../../base/use-record-form";
import { useBusy } from "../../lib/hooks";
import type { Result } from "../../lib/result";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Checkbox } from "../../widgets/Checkbox";
import { EditConflictNotice } from "../../widgets/EditConflictNotice";
import { TextField } from "../../widgets/TextField";
import { updateV4UserProfile } from "../change-profile";
import { OWN_PROFILE, type OwnProfile, type UserProfile } from "../profile";
import { ResultLine } from "../ResultLine";
import { ConfirmEmail } from "./ConfirmEmail";
import { PasswordReset } from "./PasswordReset";

type ProfileFormProps = {
  /**
   * Supplies the sign-in email and is the account that the update is made for.
   */
  user: User;
  /** Null when there is no profile, and nothing can be changed. */
  profile: UserProfile | null;
};

/** Keeps the typed values when the profile is changed elsewhere at the same time. */
export function ProfileForm({ user, profile }: ProfileFormProps) {
  const { t } = useLang();
  // The second argument changes from an empty string to "profile" once a profile exists. The form
  // then takes on the stored values, replacing anything typed before.
  const form = useRecordForm(OWN_PROFILE(profile), profile ? "profile" : "");
  const { typed } = form;
  // Outcome of the last save only; the email actions further down show their own.
  const [result, setResult] = useState<Result | null>(null);
  const { busy, run } = useBusy();
  // Stays false without a profile, which keeps both buttons disabled even though the fields still
  // accept typing.
  const isChanged = profile !== null && form.isChanged;
  // Shared by the fields and the conflict notice, so a conflict names a field exactly as the form
  // does.
  const labels = {
    fullName: t("Full name", "পুরো নাম"),
    phone: t("Phone", "ফোন"),
    whatsapp: "WhatsApp",
    address: t("Address", "ঠিকানা"),
    marketingOptIn: t(
      "Send me occasional Zemora product and service updates",
      "মাঝে মাঝে Zemora-র নতুন খবর পাঠান",
    ),
  };

  // Gives a text field its label, limit, value and handler. The two excluded keys do not fit: the
  // opt-in is a checkbox with its own handler, and the language has no field on this page. A new
  // text field needs an entry in the labels too.
  const bind = (field: Exclude<keyof OwnProfile, "marketingOptIn" | "language">) => ({
    label: labels[field],
    maxLength: 2_000,
    value: typed[field],
    // Passes on just the edited field under its computed name, for example { phone: "0199" }, and
    // leaves the others to the form.
    onChange: (text: string) => form.change({ [field]: text }),
  });

  function save(event: FormEvent) {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    // Repeats the button's condition, so a submit that arrives another way writes nothing when
    // there is no change or no profile.
    if (!isChanged) return;
    run(async () => {
      // Takes away the last outcome first, so "Saved." does not stand there while a new save is
      // running.
      setResult(null);
      // The form works out the edit and passes it to the callback, which only adds the user.
      // Sending the typed values directly would bypass the form's handling of changes made
      // elsewhere.
      setResult(await form.save((edit) => updateV4UserProfile(user, edit)));
    });
  }

  // Restores the stored values, which after a save are the newly saved ones. The outcome goes too,
  // since "Saved." would otherwise remain next to fields that were just reset.
  function discard() {
    form.discard();
    setResult(null);
  }

  // A single form element encloses all sections, so the submit button at the top also covers the
  // checkbox at the bottom. Discard is marked as a plain button because a button inside a form
  // submits it by default.
  return (
    <form onSubmit={save}>
      <div className="flex flex-wrap items-start justify-between gap-3 max-md:contents">
        <div className="min-w-0 flex-1 basis-80">
          <h1 className="text-xl">{t("Profile Settings", "প্রোফাইল সেটিংস")}</h1>
          <p className="text-muted text-sm">
            {t(
              "Manage your personal information, security credentials, and communication preferences.",
              "আপনার তথ্য, পাসওয়ার্ড ও যোগাযোগের পছন্দ এখানে বদলান।",
            )}
          </p>
        </div>
        {/* Stays visible on phones while any field is being edited. */}
        <div className="flex flex-wrap gap-2 max-md:sticky max-md:top-0 max-md:z-10 max-md:-mx-4 max-md:bg-white max-md:px-4 max-md:py-3">
          <button
            type="button"
            disabled={!isChanged || busy}
            onClick={discard}
            className={buttonClass("plain")}
          >
            {t("Discard", "বাদ দিন")}
          </button>
          <BusyButton
            type="submit"
            busy={busy}
            busyText={t("Saving…", "সেভ হচ্ছে…")}
            disabled={!isChanged}
          >
            {t("Save Changes", "সেভ করুন")}
          </BusyButton>
          <ResultLine result={result} success={t("Saved.", "সেভ হয়েছে।")} />
        </div>
      </div>

      <div className="grid gap-4 md:mt-4">
        <EditConflictNotice form={form} names={labels} />
        <Section title={t("Personal Details", "আপনার তথ্য")} tag>
          <p className="flex items-center gap-2 text-muted text-sm">
            <CircleUserRound size={20} aria-hidden="true" className="shrink-0" />
            {t("Saved to your real Zemora account.", "আপনার Zemora অ্যাকাউন্টে সেভ থাকে।")}
          </p>
          <div className="grid gap-4 sm:grid-cols-2">
            <TextField
              placeholder={t("Your full name", "আপনার পুরো নাম")}
              autoComplete="name"
              {...bind("fullName")}
            />
            <TextField
              type="tel"
              placeholder={t("e.g. 01XXXXXXXXX", "যেমন 01XXXXXXXXX")}
              autoComplete="tel"
              {...bind("phone")}
            />
            <TextField
              type="tel"
              placeholder={t("e.g. 01XXXXXXXXX", "যেমন 01XXXXXXXXX")}
              {...bind("whatsapp")}
            />
            <TextField
              placeholder={t("Your address", "আপনার ঠিকানা")}
              autoComplete="street-address"
              {...bind("address")}
            />
          </div>
          <p className="text-muted text-sm">
            {t(
              "This address is general profile information, used as a fallback. Delivery addresses for individual orders are managed separately.",
              "এটি শুধু প্রোফাইলের ঠিকানা। অর্ডারের ডেলিভারি ঠিকানা আলাদা পেজে বদলান।",
            )}{" "}
            <Link to={accountPaths.addresses} className="text-ink underline hover:no-underline">
              {t("Manage Delivery Addresses →", "ডেলিভারি ঠিকানা দেখুন →")}
            </Link>
          </p>
        </Section>

        <Section title={t("Account Contact", "যোগাযোগ")} tag>
          <p className="text-muted text-sm">
            {t(
              "You sign in with this email, so it can't be changed here. Change your phone and WhatsApp numbers above.",
              "এই ইমেইল দিয়ে সাইন ইন করেন, তাই এটি এখানে বদলানো যায় না। ফোন ও WhatsApp নম্বর ওপরে বদলান।",
            )}
          </p>
          <Fact label={t("Email", "ইমেইল")}>{user.email || t("Not available", "নেই")}</Fact>
          <ConfirmEmail user={user} />
        </Section>

        <Section title={t("Password & Access", "পাসওয়ার্ড")} tag>
          <p className="text-muted text-sm">
            {t(
              "Ensure your account credentials remain strong. Rotate your password periodically.",
              "সহজে আন্দাজ করা যায় না এমন পাসওয়ার্ড দিন, মাঝে মাঝে বদলান।",
            )}
          </p>
          <Fact label={t("Password", "পাসওয়ার্ড")}>••••••••</Fact>
          <PasswordReset email={user.email} />
        </Section>

        <Section title={t("Communication Preferences", "অফারের খবর")}>
          <p className="text-muted text-sm">
            {t(
              "Control optional marketing notices and promotional channels.",
              "নতুন পণ্য ও অফারের খবর পেতে চান কি না, ঠিক করুন।",
            )}
          </p>
          <Checkbox
            checked={typed.marketingOptIn}
            onChange={(marketingOptIn) => form.change({ marketingOptIn })}
            hint={t(
              "Saved with the rest of Personal Details — use Save Changes above.",
              "ওপরের “সেভ করুন” বাটনে চাপ দিলে সেভ হবে।",
            )}
          >
            {labels.marketingOptIn}
          </Checkbox>
        </Section>
      </div>
    </form>
  );
}

type SectionProps = {
  title: string;
  /** Marks fields of the account itself. */
  tag?: boolean;
  /**
   * Rendered below the heading row as direct children of the section's grid, which sets the space
   * between them.
   */
  children: ReactNode;
};

/**
 * Frames one group of settings, with the account badge only where it is asked for.
 */
function Section({ title, tag = false, children }: SectionProps) {
  const { t } = useLang();
  // Gives each section its own id, so that its label points to its own heading and not to that of
  // another section on the page.
  const id = useId();
  return (
    <section
      aria-labelledby={id}
      className="grid grid-cols-1 gap-4 rounded-card border border-line p-4 sm:p-5"
    >
      <div className="flex flex-wrap items-center justify-between gap-2">
        <h2 id={id} className="text-base">
          {title}
        </h2>
        {tag && (
          <span className="rounded-full bg-image-surface px-2.5 py-0.5 font-medium text-muted text-xs">
            {t("Zemora Account", "Zemora অ্যাকাউন্ট")}
          </span>
        )}
      </div>
      {children}
    </section>
  );
}

/**
 * Shows a value that cannot be edited here, as a labelled pair. The password's dots are fixed text
 * and say nothing about its length.
 */
const Fact = ({ label, children }: { label: string; children: ReactNode }) => (
  <dl className="rounded-card bg-alt px-4 py-3">
    <dt className="text-muted text-xs">{label}</dt>
    <dd className="font-medium">{children}</dd>
  </dl>
);
