/*
 * Draws one enquiry as a folded row with a short summary, and inside it the full card with contact
 * buttons, status choice and account button. The card holds no state: every change goes out
 * through the handlers in its props, and the new status comes back in with the enquiry. Some
 * pieces are prepared once and used in both the row and the card, so the two can't drift apart.
 */
import { whatsappLink } from "../../../lib/phone";
import { encodeTyped } from "../../../lib/words";
import {
  B2B_ENQUIRY_STATUSES,
  type B2BEnquiryStatus,
  type BusinessEnquiry,
  enquirerName,
} from "../../../quotation/business/enquiry";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { ActionLink, CallLink } from "../../../staff/kit/ActionLink";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { FoldedRow } from "../../../staff/kit/FoldedRow";
import { Pill } from "../../../staff/kit/Pill";
import { GREY, INDIGO } from "../../../staff/kit/pill-colors";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { Select } from "../../../widgets/Select";
import { deskTimeAgo } from "./desk-time-ago";
import { ENQUIRY_COLORS } from "./StatusPill";

type EnquiryCardProps = {
  enquiry: BusinessEnquiry;
  /**
   * Milliseconds, on the same clock as the enquiry's createdAtMs, since the age is the difference
   * of the two.
   */
  now: number;
  /**
   * The parent sets this by finding the enquiry's accountId among the accounts it has. It decides
   * between opening that account and making one.
   */
  hasAccount: boolean;
  onStatus: (status: B2BEnquiryStatus) => void;
  /**
   * Returns a promise, unlike the other handlers, so the button can tell when the creation has
   * ended.
   */
  onMakeAccount: () => Promise<void>;
  onOpenAccount: () => void;
};

/**
 * Object.entries types its keys as plain strings, so the cast restores the status type that the
 * select hands to onStatus.
 */
const STATUSES = Object.entries(B2B_ENQUIRY_STATUSES) as [B2BEnquiryStatus, string][];

/**
 * The three handlers are gathered in "does", which keeps them apart from the data.
 */
export function EnquiryCard({ enquiry, now, hasAccount, ...does }: EnquiryCardProps) {
  // Several of these can be blank, and their parts of the card are then left out. The list link
  // also needs an http or https scheme at its start, in capitals or not; other text is not made
  // into a link.
  const { name, phone, email, status, businessType, city, listUrl, services } = enquiry;
  const { monthlyValue, frequency, deliveryPreference, contactBy } = enquiry;
  // Used for the pill and for the background of the status select, so both show the same color for
  // a status.
  const colors = ENQUIRY_COLORS[status];
  const greeting = whatsappLink(
    phone,
    `Hello ${name}, this is Zemora B2B about your sourcing enquiry.`,
  );
  // The name must stay first, because the folded row drops it with slice(1) and has its own title.
  // Blank entries are filtered out before the card joins the rest: a name, no city and "Weekly" as
  // frequency give "Akash · Weekly".
  const facts = [
    name,
    city,
    monthlyValue && `${monthlyValue} / month`,
    frequency,
    deliveryPreference && `Delivery: ${deliveryPreference}`,
    contactBy && `Prefers ${contactBy}`,
  ];
  // The folded row offers the account button just for a new enquiry without an account. The opened
  // card offers it at any status as long as there is no account.
  const isNew = status === "new" && !hasAccount;
  const makeAccount = (
    <ActionButton primary busyText="Creating…" onClick={does.onMakeAccount}>
      Make account
    </ActionButton>
  );
  return (
    <FoldedRow
      title={enquirerName(enquiry) || "Business"}
      marks={<Pill label={B2B_ENQUIRY_STATUSES[status]} {...colors} />}
      facts={[
        deskTimeAgo(enquiry.createdAtMs, now),
        phone || email,
        ...facts.slice(1),
        enquiry.item,
      ]}
      actions={() => (
        <>
          <ActionLink to={greeting}>WhatsApp</ActionLink>
          {isNew && makeAccount}
        </>
      )}
      next="Details"
    >
      <article
        className={`flex flex-wrap gap-x-6 gap-y-3 rounded-2xl border bg-white p-4 ${status === "new" ? "border-b2b-line" : "border-line"}`}
      >
        <div className="min-w-0 flex-1 basis-96">
          <div className="flex flex-wrap items-center gap-1.5">
            <h2 className="mr-1 text-base text-console-heading">
              {enquirerName(enquiry) || "Business"}
            </h2>
            <Pill label={B2B_ENQUIRY_STATUSES[status]} {...colors} />
            {businessType && <Pill label={businessType} {...GREY} />}
            <span className="text-console-muted text-xs">
              {deskTimeAgo(enquiry.createdAtMs, now)}
            </span>
          </div>
          <p className="mt-1 text-console-muted">{facts.filter(Boolean).join(" · ")}</p>
          <p className="wrap-anywhere mt-2 whitespace-pre-line text-console-heading">
            {enquiry.item}
          </p>
          {services.length > 0 && (
            <div className="mt-2 flex flex-wrap gap-1.5">
              {services.map((service) => (
                <Pill key={service} label={service} {...INDIGO} />
              ))}
            </div>
          )}
          {/^https?:\/\//i.test(listUrl) && (
            <ExternalLink
              href={listUrl}
              className="mt-2 inline-block font-semibold text-proxy underline underline-offset-2"
            >
              Product list
            </ExternalLink>
          )}
        </div>
        <div className="flex flex-wrap content-start gap-2 lg:max-w-72 lg:justify-end">
          <ActionLink to={greeting}>WhatsApp</ActionLink>
          <CallLink phone={phone} />
          {email && (
            <a
              href={`mailto:${encodeTyped(email)}?subject=${encodeURIComponent("Zemora B2B — your sourcing terms")}`}
              className={BUTTON_SECONDARY_CLASS}
            >
              Email
            </a>
          )}
          <Select
            aria-label="Status"
            value={status}
            options={STATUSES}
            onChange={does.onStatus}
            style={{ background: colors.bg, color: colors.color }}
            className="[&_select]:font-semibold"
          />
          {hasAccount ? <Button onClick={does.onOpenAccount}>Open account</Button> : makeAccount}
        </div>
      </article>
    </FoldedRow>
  );
}
