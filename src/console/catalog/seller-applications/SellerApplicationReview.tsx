/*
 * Puts together everything needed to judge one applicant: heading, contact links, papers, store
 * details, checklist and decision. The applicant comes from the list, while the KYC record is
 * loaded here by uid. The parts that need the record wait for it, and the rest is visible at once.
 * Checklist and decision share one form state in ReviewSteps, so ticking a box immediately changes
 * what the approve button does.
 */
import { useId } from "react";
import { useRecordForm } from "../../../base/use-record-form";
import { whatsappLink } from "../../../lib/phone";
import { formatDateTime, timeAgo } from "../../../lib/time-text";
import { type Applicant, kycReviewOf, useV4SellerKyc } from "../../../seller/review-application";
import { KYC_REVIEW_CHECKS, type SellerKyc } from "../../../seller/seller-kyc";
import { ActionLink, CallLink } from "../../../staff/kit/ActionLink";
import { AdminCard } from "../../../staff/kit/AdminCard";
import type { DeskMessage } from "../../../staff/kit/DeskNotice";
import { OutcomeText } from "../../../staff/kit/OutcomeText";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, BLUE, GREEN, RED } from "../../../staff/kit/pill-colors";
import { Notice } from "../../../widgets/Notice";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { Initials } from "./ApplicantList";
import { ApplicationDecision } from "./ApplicationDecision";
import { AddressPart, IdentityPart } from "./IdentityParts";
import { StorePart } from "./StorePart";
import type { ReportOutcome } from "./use-review-outcome";
import { VerificationChecklist } from "./VerificationChecklist";

const STATUS_PILLS = {
  pending: { label: "To review", ...AMBER },
  approved: { label: "Approved", ...GREEN },
  rejected: { label: "Rejected", ...RED },
  none: { label: "Rejected", ...RED },
};

type SellerApplicationReviewProps = {
  applicant: Applicant;
  /**
   * False leaves the papers readable but removes the decision and disables the checklist.
   */
  canManage: boolean;
  now: number;
  /** Result of the last step, which may belong to the previous applicant. */
  outcome: DeskMessage | null;
  /**
   * Handed on to the checklist and the decision, whose results come back as outcome.
   */
  report: ReportOutcome;
};

/**
 * The page gives this component the uid as its key, so switching applicants mounts it afresh and
 * no local state is carried over.
 */
export function SellerApplicationReview({
  applicant,
  canManage,
  now,
  outcome,
  report,
}: SellerApplicationReviewProps) {
  const { uid, sellerApplication: application } = applicant;
  // The value can be null after loading too, when no papers are on file; the notice and the
  // sections then fall back to the application. Until the record arrives, the contact links use
  // the phone numbers of the applicant, and afterwards they prefer those of the record.
  const kyc = useV4SellerKyc(uid);
  // Connects the section with the h2 in ApplicantHeading, so screen readers announce the store
  // name as its label.
  const heading = useId();
  return (
    <section aria-labelledby={heading}>
      <AdminCard className="wrap-anywhere grid grid-cols-1 gap-5 p-4 md:p-5">
        <div className="flex flex-wrap items-start justify-between gap-3">
          <ApplicantHeading id={heading} applicant={applicant} now={now} />
          <ContactLinks
            phone={kyc.value?.phone || applicant.phone}
            whatsapp={kyc.value?.whatsapp || applicant.whatsapp}
          />
        </div>
        {outcome && <OutcomeText outcome={outcome} />}
        <WhenLoaded of={kyc} failure="Could not load this applicant’s papers.">
          {!kyc.value && (
            <Notice tone="warning">
              No NID or address on file — this person applied before verification was added (or used
              the quick request). Reject with “Please re-apply with your NID and stock address”, or
              call them first.
            </Notice>
          )}
          <div className="grid grid-cols-1 gap-5 xl:grid-cols-2">
            <IdentityPart kyc={kyc.value} />
            <AddressPart kyc={kyc.value} district={application?.district ?? ""} />
          </div>
        </WhenLoaded>
        <StorePart application={application} />
        {!kyc.loading && (
          <ReviewSteps
            applicant={applicant}
            kyc={kyc.value}
            canManage={canManage}
            report={report}
          />
        )}
        {!canManage && (
          <p className="text-console-muted">
            View-only access — ask a Master Admin for “manage” on Marketplace to approve or reject.
          </p>
        )}
      </AdminCard>
    </section>
  );
}

/**
 * Takes the shared props from the parent's type, so the two cannot drift apart.
 */
type ReviewStepsProps = Pick<SellerApplicationReviewProps, "applicant" | "canManage" | "report"> & {
  /**
   * The loaded record, or null if there is none; this component is not rendered while loading is
   * in progress.
   */
  kyc: SellerKyc | null;
};

/** The team's checks, and the decision that follows from them. */
function ReviewSteps({ applicant, kyc, canManage, report }: ReviewStepsProps) {
  const { uid, sellerApplicationStatus: status } = applicant;
  // The form starts from the review in the record, which is why the caller waits until loading has
  // ended. Its key contains the uid, which keeps the edits for one applicant apart from those for
  // the next.
  const form = useRecordForm(kycReviewOf(kyc), `checks ${uid}`);
  // Counts the boxes as they stand in the form, saved or not. With all but one ticked, the approve
  // button asks for confirmation; ticking the last one makes it approve directly, even before the
  // checklist is saved.
  const ticked = KYC_REVIEW_CHECKS.filter(({ key }) => form.typed.reviewChecks[key]).length;
  // A pending applicant gets the checklist and, with manage access, the decision. A rejected one
  // gets only the decision, so a rejection can still be turned into an approval. For an approved
  // one nothing is rendered. Without a KYC record the checklist is read-only, but deciding remains
  // possible.
  return (
    <>
      {status === "pending" && (
        <VerificationChecklist
          applicant={applicant}
          form={form}
          ticked={ticked}
          canSave={canManage && kyc !== null}
          report={report}
        />
      )}
      {canManage && status !== "approved" && (
        <ApplicationDecision applicant={applicant} ticked={ticked} report={report} />
      )}
    </>
  );
}

function ApplicantHeading({
  id,
  applicant,
  now,
}: {
  /**
   * Must be the id that the surrounding section refers to in aria-labelledby.
   */
  id: string;
  applicant: Applicant;
  now: number;
}) {
  const { fullName, email, appliedAt, sellerApplication: application } = applicant;
  // The note is displayed only with the status "rejected", so a note left on an applicant with
  // another status stays hidden.
  const { sellerApplicationStatus: status, sellerApplicationNote: note } = applicant;
  return (
    <div className="flex min-w-0 items-start gap-3">
      <Initials name={application?.storeName || fullName} look="size-11 rounded-card" />
      <div className="min-w-0">
        <div className="flex flex-wrap items-center gap-2">
          <h2 id={id} className="text-base text-console-heading">
            {application?.storeName || "No store name"}
          </h2>
          <Pill {...STATUS_PILLS[status]} />
          {application?.hasTradeLicence && <Pill label="Registered business" {...BLUE} />}
        </div>
        <p className="text-console-muted">
          {fullName || "—"} · {email || "no email"} · applied{" "}
          {appliedAt ? `${formatDateTime(appliedAt)} (${timeAgo(appliedAt, now)})` : "—"}
        </p>
        {status === "rejected" && note && <p className="text-live">Reason sent: {note}</p>}
      </div>
    </div>
  );
}

/**
 * Falls back to the phone number for WhatsApp when no separate number was given.
 */
const ContactLinks = ({ phone, whatsapp }: { phone: string; whatsapp: string }) => (
  <div className="flex gap-2">
    <CallLink phone={phone} />
    <ActionLink to={whatsappLink(whatsapp || phone)}>WhatsApp</ActionLink>
  </div>
);
