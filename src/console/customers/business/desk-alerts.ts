/*
 * Turns the desk's records into a list of tasks for staff, each with a reason and the place to
 * solve it. There is one function per kind of record, which returns an empty array when nothing is
 * to be done, and the lists are joined in the order enquiries, accounts, orders. Urgency is only
 * marked and does not change the order. All ages are measured against the same "now" from the
 * caller.
 */
import { formatDayMonth } from "../../../lib/dhaka-dates";
import { formatTakaRounded } from "../../../lib/money";
import { DAY_MS } from "../../../lib/time";
import { clipText } from "../../../lib/words";
import type { B2BAccount } from "../../../quotation/business/account";
import { type BusinessEnquiry, enquirerName } from "../../../quotation/business/enquiry";
import { type B2BOrder, b2bOrderStatusLabel } from "../../../quotation/business/order";
import { rateValidity, termsChecklist } from "../../../quotation/business/terms";
import { type DeskChoices, openTab } from "./desk-choices";
import type { DeskRecords } from "./desk-figures";
import { deskTimeAgo } from "./desk-time-ago";

export type DeskAlert = {
  /**
   * The id of the record, with "rate-" before it for a rate alert, as one account can have two
   * alerts at once.
   */
  id: string;
  isUrgent: boolean;
  title: string;
  line: string;
  button: string;
  /** Opens the page where staff can solve it. */
  opens: Partial<DeskChoices>;
};

/**
 * Only the status "new" asks for a reply, so changing the status is what removes the alert.
 */
function ofEnquiry(enquiry: BusinessEnquiry, now: number): DeskAlert[] {
  const { status, createdAtMs, item } = enquiry;
  if (status !== "new") return [];
  // Urgent after more than 24 hours; exactly one day is not yet urgent. Without a creation time
  // the age is an empty text, which the filter removes so that no stray separator is left.
  return [
    {
      id: enquiry.id,
      isUrgent: now - createdAtMs > DAY_MS,
      title: `Reply to ${enquirerName(enquiry)}`,
      line: ["New enquiry", deskTimeAgo(createdAtMs, now), clipText(item, 60)]
        .filter(Boolean)
        .join(" · "),
      button: "Open",
      opens: openTab("enquiries"),
    },
  ];
}

function ofAccount({ id, company, status, terms }: B2BAccount, now: number): DeskAlert[] {
  const alerts: DeskAlert[] = [];
  const opens = { account: id };
  const validity = rateValidity(terms, now);
  // A paused account needs no valid rate. An expired rate is urgent, and one that ends soon is
  // only announced.
  if (status !== "paused" && (validity === "expired" || validity === "soon")) {
    const lastDay = formatDayMonth(terms.rateValidUntilMs ?? 0);
    alerts.push({
      id: `rate-${id}`,
      isUrgent: validity === "expired",
      title: `${validity === "expired" ? "Rate expired" : "Rate ends soon"}: ${company}`,
      line: `Yen rate ৳${terms.yenRate} valid until ${lastDay} — agree a new rate`,
      button: "Update",
      opens,
    });
  }
  // Takes just the first missing term, so staff see one step at a time and the next one once it is
  // filled in. Only accounts still negotiating are asked for it.
  const [missing] = termsChecklist(terms);
  if (status === "negotiating" && missing) {
    const title = `Finish the price sheet: ${company}`;
    alerts.push({ id, isUrgent: false, title, line: missing, button: "Edit", opens });
  }
  return alerts;
}

function ofOrder(order: B2BOrder, now: number): DeskAlert[] {
  const { id, ref, company, status, quote, paidBdt, createdAtMs } = order;
  const alerts: DeskAlert[] = [];
  const opens = { order: id };
  // A quote of exactly three days is still left alone; one of four days gets the alert.
  if (status === "quote" && now - createdAtMs > 3 * DAY_MS) {
    alerts.push({
      id,
      isUrgent: false,
      title: `Follow up quote ${ref}: ${company}`,
      line: `${formatTakaRounded(quote.totalBdt)} · sent ${deskTimeAgo(createdAtMs, now)}, not confirmed`,
      button: "Open",
      opens,
    });
  }
  const unpaidBdt = quote.totalBdt - paidBdt;
  // Money is asked for once the goods are on their way. With a total of ৳900 and ৳200 paid, the
  // title asks for ৳700. This status excludes the quote alert above, so both can use the order's
  // id without a clash.
  if ((status === "shipped" || status === "delivered") && unpaidBdt > 0) {
    alerts.push({
      id,
      isUrgent: true,
      title: `Collect ${formatTakaRounded(unpaidBdt)}: ${company}`,
      line: `${ref} is ${b2bOrderStatusLabel(status).toLowerCase()} but not fully paid`,
      button: "Open",
      opens,
    });
  }
  return alerts;
}

/** Urgent tasks at the business desk. */
export const deskAlerts = ({ enquiries, accounts, orders, now }: DeskRecords): DeskAlert[] => [
  ...enquiries.flatMap((enquiry) => ofEnquiry(enquiry, now)),
  ...accounts.flatMap((account) => ofAccount(account, now)),
  ...orders.flatMap((order) => ofOrder(order, now)),
];
