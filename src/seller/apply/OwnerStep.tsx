/*
 * Shows the part of the seller application that asks who the owner is: name, NID number, phone
 * numbers, NID photos and an optional trade licence. It keeps no state of its own. Values and
 * complaints come from the form object, and a change goes back through setKyc or setFiles as an
 * object holding just the changed key, so those setters have to keep the other answers. Wording is
 * given in English and Bengali side by side.
 */
import { Lock } from "lucide-react";
import { useLang } from "../../base/lang";
import { FieldGroup } from "../../widgets/Field";
import { Notice } from "../../widgets/Notice";
import { SignInLink } from "../../widgets/SignInLink";
import { TextField } from "../../widgets/TextField";
import { DocumentPicker } from "./DocumentPicker";
import type { ApplicationState } from "./use-application";

/**
 * The note makes a promise about who can see the documents. If that access changes, the wording
 * has to change in both languages.
 */
function KycPrivacyNote() {
  const { t } = useLang();
  return (
    <Notice tone="info" Icon={Lock}>
      {t(
        "Your NID, phone and documents are private. Only you and the Zemora review team can see them — never buyers or other sellers.",
        "আপনার NID, ফোন নম্বর ও কাগজপত্র গোপন থাকে। শুধু আপনি আর Zemora-র টিম দেখতে পান, ক্রেতা বা অন্য বিক্রেতা কখনোই না।",
      )}
    </Notice>
  );
}

/**
 * Being signed out adds a sentence with a sign-in link but blocks nothing: the fields and pickers
 * still accept input.
 */
export function OwnerStep({ form, isSignedIn }: { form: ApplicationState; isSignedIn: boolean }) {
  const { t } = useLang();
  // Problems are looked up by the name of the answer. A missing entry means there is no complaint
  // to show about that field.
  const { answers, problems, setKyc, setFiles } = form;
  // Text answers and picked files live in separate objects, which is why there are two setters.
  const { kyc, files } = answers;
  // "+88" stands before the mobile number until the typed text shows another form. "01712-345678"
  // and an empty field keep it, because neither a lone 0 nor a 1 matches. "+81 90" drops it at the
  // plus sign, "090-1234" at 0 followed by 9, and "8801712" at the 8, so the code isn't shown
  // twice. The two NID photos share one message, the front's before the back's, while the pickers
  // are marked separately: if both are wrong, both are marked but the front's text is shown. The
  // pickers need just a yes or no, hence Boolean.
  return (
    <>
      <KycPrivacyNote />
      {!isSignedIn && (
        <p className="text-sm">
          <SignInLink className="font-semibold underline hover:no-underline">
            {t("Sign in", "সাইন ইন করুন")}
          </SignInLink>{" "}
          {t(
            "before you add your photos: they can’t be kept while you do.",
            "ছবি দেওয়ার আগেই, নইলে ছবিগুলো আবার দিতে হবে।",
          )}
        </p>
      )}
      <TextField
        label={t("Full name (as on NID)", "পুরো নাম (NID অনুযায়ী)")}
        optional={false}
        autoComplete="name"
        value={kyc.legalName}
        error={problems.legalName}
        onChange={(legalName) => setKyc({ legalName })}
      />
      <TextField
        label={t("NID number", "NID নম্বর")}
        optional={false}
        hint={t("10, 13 or 17 digits.", "১০, ১৩ বা ১৭ সংখ্যার।")}
        placeholder={t("e.g. 1234567890", "যেমন 1234567890")}
        inputMode="numeric"
        autoComplete="off"
        value={kyc.nidNumber}
        error={problems.nidNumber}
        onChange={(nidNumber) => setKyc({ nidNumber })}
      />
      <div className="grid gap-5 sm:grid-cols-2">
        <TextField
          label={t("Mobile number", "মোবাইল নম্বর")}
          optional={false}
          hint={t("Zemora calls this number to verify you.", "যাচাই করতে Zemora এই নম্বরে ফোন করবে।")}
          // Sellers in Japan have another country code.
          before={/^(\+|0?[6-9]|81)/.test(kyc.phone.trim()) ? undefined : "+88"}
          placeholder="01712-345678"
          type="tel"
          autoComplete="tel"
          value={kyc.phone}
          error={problems.phone}
          onChange={(phone) => setKyc({ phone })}
        />
        <TextField
          label={t("WhatsApp number", "WhatsApp নম্বর")}
          optional
          hint={t("Leave empty if it’s the same as your mobile.", "মোবাইল নম্বরই হলে খালি রাখুন।")}
          placeholder={t("Same as mobile", "মোবাইল নম্বরই")}
          inputMode="tel"
          value={kyc.whatsapp}
          error={problems.whatsapp}
          onChange={(whatsapp) => setKyc({ whatsapp })}
        />
      </div>
      <FieldGroup
        label={t("NID photos", "NID-র ছবি")}
        optional={false}
        hint={t(
          "Clear photos of both sides — all four corners visible, no glare.",
          "দুই পাশের পরিষ্কার ছবি দিন। চার কোনা যেন দেখা যায়, আলোর ঝলক যেন না থাকে।",
        )}
        error={problems.nidFront ?? problems.nidBack}
      >
        <div className="grid grid-cols-2 gap-3">
          <DocumentPicker
            label={t("Front side", "সামনের পাশ")}
            file={files.nidFront}
            isWrong={Boolean(problems.nidFront)}
            onPick={(nidFront) => setFiles({ nidFront })}
          />
          <DocumentPicker
            label={t("Back side", "পেছনের পাশ")}
            file={files.nidBack}
            isWrong={Boolean(problems.nidBack)}
            onPick={(nidBack) => setFiles({ nidBack })}
          />
        </div>
      </FieldGroup>
      <section className="grid gap-4 rounded-card border border-line bg-alt p-4">
        <div>
          <h4 className="font-semibold">
            {t("Trade licence", "ট্রেড লাইসেন্স")}{" "}
            <span className="font-normal text-muted text-sm">
              {t("(optional)", "(না দিলেও চলে)")}
            </span>
          </h4>
          <p className="mt-1 text-muted text-sm">
            {t(
              "Not required. If you have one, adding it gets you a “Registered business” badge and a faster review.",
              "না থাকলেও চলবে। থাকলে দিন: “Registered business” ব্যাজ পাবেন, যাচাইও তাড়াতাড়ি হবে।",
            )}
          </p>
        </div>
        <TextField
          label={t("Licence number", "লাইসেন্স নম্বর")}
          optional
          autoComplete="off"
          value={kyc.tradeLicenceNumber}
          onChange={(tradeLicenceNumber) => setKyc({ tradeLicenceNumber })}
        />
        <FieldGroup
          label={t("Licence copy", "লাইসেন্সের কপি")}
          optional
          error={problems.tradeLicence}
        >
          <DocumentPicker
            label={t("Photo or PDF", "ছবি বা PDF")}
            compact
            allowsPdf
            file={files.tradeLicence}
            isWrong={Boolean(problems.tradeLicence)}
            onPick={(tradeLicence) => setFiles({ tradeLicence })}
          />
        </FieldGroup>
      </section>
    </>
  );
}
