/*
 * Lists the applicants it is given as buttons, one per row, and marks the open one. It neither
 * filters nor sorts and keeps no state: a click passes the uid up through onOpen, and the new
 * openUid comes back down as a prop. The initials badge is exported because the heading of the
 * review panel uses it too.
 */
import { initialsOf } from "../../../lib/names";
import { timeAgo } from "../../../lib/time-text";
import type { Applicant } from "../../../seller/review-application";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, BLUE, GREEN } from "../../../staff/kit/pill-colors";
import { applicantName } from "./applicant-list";

type ApplicantListProps = {
  /**
   * Already filtered and sorted; the rows appear in exactly this order.
   */
  applicants: readonly Applicant[];
  /**
   * Compared with the uid of the rows; undefined marks none of them.
   */
  openUid: string | undefined;
  onOpen: (uid: string) => void;
  /**
   * Current time in the same unit as appliedAt, used for the age at the end of a row.
   */
  now: number;
};

/** On a phone, a scrollable strip above the open application. */
export const ApplicantList = ({ applicants, openUid, onOpen, now }: ApplicantListProps) => (
  <ul className="zm-admin-scroll overflow-y-auto overscroll-contain rounded-2xl border border-line bg-white max-lg:max-h-56 lg:sticky lg:top-bar lg:max-h-[calc(100dvh-var(--spacing-bar))]">
    {applicants.map((applicant) => (
      <li key={applicant.uid} className="border-line not-first:border-t">
        <ApplicantRow
          applicant={applicant}
          isOpen={applicant.uid === openUid}
          onOpen={() => onOpen(applicant.uid)}
          now={now}
        />
      </li>
    ))}
  </ul>
);

type ApplicantRowProps = {
  applicant: Applicant;
  isOpen: boolean;
  onOpen: () => void;
  now: number;
};

/**
 * The application may be missing, as with a quick access request, so its fields are read with
 * fallbacks: such a row shows "No ID", a dash for the district and the person's own name. The left
 * border is present on closed rows too, only transparent, so opening a row does not shift its
 * text.
 */
function ApplicantRow({ applicant, isOpen, onOpen, now }: ApplicantRowProps) {
  const { fullName, email, sellerApplication: application, appliedAt } = applicant;
  return (
    <button
      type="button"
      aria-current={isOpen}
      onClick={onOpen}
      className={`flex w-full items-start gap-3 border-l-4 p-3 lg:items-center lg:py-1 text-left ${isOpen ? "border-l-warning bg-[#FFFBEB]" : "border-l-transparent hover:bg-[#F9FAFB]"}`}
    >
      <Initials name={application?.storeName || fullName} look="size-9 rounded-full" />
      <span className="wrap-anywhere min-w-0 flex-1">
        <b className="block text-console-heading">{applicantName(applicant)}</b>
        <span className="block text-console-muted text-xs">
          {fullName || email} · {application?.district || "—"}
        </span>
        <span className="mt-1 flex flex-wrap gap-1 lg:mt-0">
          <Pill
            {...(application?.kycSubmitted
              ? { label: "ID added", ...GREEN }
              : { label: "No ID", ...AMBER })}
          />
          {application?.hasTradeLicence && <Pill label="Trade licence" {...BLUE} />}
        </span>
      </span>
      <span className="shrink-0 text-console-muted text-xs">{timeAgo(appliedAt, now)}</span>
    </button>
  );
}

/**
 * Hidden from screen readers because the name is written out next to it in both places that use
 * it. A name that yields no initials shows "?". The size and the rounding come from look, which
 * lets the list use a circle and the heading a larger card shape.
 */
export const Initials = ({ name, look }: { name: string; look: string }) => (
  <span
    aria-hidden="true"
    className={`flex shrink-0 items-center justify-center bg-console font-bold text-white text-xs ${look}`}
  >
    {initialsOf(name) || "?"}
  </span>
);
