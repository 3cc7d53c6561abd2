import { Lock } from "lucide-react";
import { Notice } from "../../widgets/Notice";
import { SignInLink } from "../../widgets/SignInLink";
import { DocumentPicker } from "./DocumentPicker";
import { FormGroup, FormText } from "./FormText";
import type { ApplicationState } from "./use-application";

const KycPrivacyNote = () => (
  <Notice tone="info" Icon={Lock}>
    Your NID, phone and documents are private. Only you and the Zemora review team can see them —
    never buyers or other sellers.
  </Notice>
);

export function OwnerStep({ form, isSignedIn }: { form: ApplicationState; isSignedIn: boolean }) {
  const { answers, problems, setKyc, setFiles } = form;
  const { kyc, files } = answers;
  return (
    <>
      <KycPrivacyNote />
      {!isSignedIn && (
        <p className="text-sm">
          <SignInLink className="font-semibold underline hover:no-underline">Sign in</SignInLink>{" "}
          before you add your photos: they can’t be kept while you do.
        </p>
      )}
      <FormText
        label="Full name (as on NID)"
        autoComplete="name"
        value={kyc.legalName}
        error={problems.legalName}
        onText={(legalName) => setKyc({ legalName })}
      />
      <FormText
        label="NID number"
        hint="10, 13 or 17 digits."
        placeholder="e.g. 1234567890"
        inputMode="numeric"
        autoComplete="off"
        value={kyc.nidNumber}
        error={problems.nidNumber}
        onText={(nidNumber) => setKyc({ nidNumber })}
      />
      <div className="grid gap-5 sm:grid-cols-2">
        <FormText
          label="Mobile number"
          hint="Zemora calls this number to verify you."
          prefix="+88"
          placeholder="01712-345678"
          type="tel"
          autoComplete="tel"
          value={kyc.phone}
          error={problems.phone}
          onText={(phone) => setKyc({ phone })}
        />
        <FormText
          label="WhatsApp number"
          optional
          hint="Leave empty if it’s the same as your mobile."
          placeholder="Same as mobile"
          inputMode="tel"
          value={kyc.whatsapp}
          error={problems.whatsapp}
          onText={(whatsapp) => setKyc({ whatsapp })}
        />
      </div>
      <FormGroup
        label="NID photos"
        hint="Clear photos of both sides — all four corners visible, no glare."
        error={problems.nidFront ?? problems.nidBack}
      >
        <div className="grid grid-cols-2 gap-3">
          <DocumentPicker
            label="Front side"
            file={files.nidFront}
            isWrong={Boolean(problems.nidFront)}
            onPick={(nidFront) => setFiles({ nidFront })}
          />
          <DocumentPicker
            label="Back side"
            file={files.nidBack}
            isWrong={Boolean(problems.nidBack)}
            onPick={(nidBack) => setFiles({ nidBack })}
          />
        </div>
      </FormGroup>
      <section className="grid gap-4 rounded-card border border-line bg-alt p-4">
        <div>
          <h4 className="font-semibold">
            Trade licence <span className="font-normal text-muted text-sm">(optional)</span>
          </h4>
          <p className="mt-1 text-muted text-sm">
            Not required. If you have one, adding it gets you a “Registered business” badge and a
            faster review.
          </p>
        </div>
        <FormText
          label="Licence number"
          optional
          autoComplete="off"
          value={kyc.tradeLicenceNumber}
          onText={(tradeLicenceNumber) => setKyc({ tradeLicenceNumber })}
        />
        <FormGroup label="Licence copy" optional error={problems.tradeLicence}>
          <DocumentPicker
            label="Photo or PDF"
            compact
            allowsPdf
            file={files.tradeLicence}
            isWrong={Boolean(problems.tradeLicence)}
            onPick={(tradeLicence) => setFiles({ tradeLicence })}
          />
        </FormGroup>
      </section>
    </>
  );
}
