/*
 * Builds the sample support tickets, each as one ticket document followed by its messages. The
 * ticket function derives all times from the age in hours, and the list at the end feeds it with
 * one ticket for each status. Unlike the inbox, which stores plain numbers, tickets store their
 * times as Time values.
 */
import { HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import { type Plain, Time } from "../../platform/values";
import { PEOPLE } from "../people";
import { NOW } from "./conversation";

type Ticket = {
  id: string;
  customerName: string;
  customerEmail: string;
  subject: string;
  orderNumber?: string;
  status: "open" | "in_progress" | "resolved" | "closed";
  source: string;
  /** The ticket's conversation in the inbox. */
  threadId?: string;
};

/** Messages are ten minutes apart. */
function ticket(
  { id, ...fields }: Ticket,
  hoursAgo: number,
  messages: [from: "customer" | "admin", text: string][],
): [string, Plain][] {
  // The id goes only into the path; the remaining fields are stored as they are, so a missing
  // order number stays absent.
  const path = `supportTickets/${id}`;
  const openedAt = NOW - hoursAgo * HOUR_MS;
  // Three messages put updatedAt 20 minutes after createdAt. The list needs at least one message,
  // or updatedAt would fall before createdAt.
  const timeOf = (at: number) => new Time(openedAt + at * 10 * MINUTE_MS);
  return [
    [path, { ...fields, createdAt: timeOf(0), updatedAt: timeOf(messages.length - 1) }],
    ...messages.map(([from, text], at): [string, Plain] => {
      const adminName = from === "admin" ? { adminName: PEOPLE.careStaff.name } : {};
      return [`${path}/messages/line-${at}`, { from, text, sentAt: timeOf(at), ...adminName }];
    }),
  ];
}

/**
 * Inside the message loop above, the name from means the sender and hides this helper.
 */
const from = ({ name, email }: { name: string; email: string }) => ({
  customerName: name,
  customerEmail: email,
});

/**
 * The refund ticket and its conversation name each other by id, so both must change together. Its
 * 0.3 hours are 18 minutes, the time of the conversation's second line, which has the same text.
 */
export const ticketDocuments: [string, Plain][] = [
  ...ticket(
    {
      id: "sample-ticket-refund",
      customerName: "Kamrul Hasan",
      customerEmail: "",
      subject: "The teapot arrived broken",
      status: "open",
      source: "messenger",
      threadId: "sample-thread-refund",
    },
    0.3,
    [["customer", "কাপটা ভাঙা এসেছে"]],
  ),
  ...ticket(
    {
      id: "sample-ticket-invoice",
      ...from(PEOPLE.customer),
      subject: "Invoice with my company’s name",
      orderNumber: "ZM-2041",
      status: "in_progress",
      source: "website",
    },
    20,
    [
      ["customer", "Can the invoice say Jahan Studio instead of my own name?"],
      ["admin", "Of course. I send you the new one this afternoon."],
    ],
  ),
  ...ticket(
    {
      id: "sample-ticket-address",
      ...from(PEOPLE.otherCustomer),
      subject: "Parcel went to my old address",
      status: "resolved",
      source: "website",
    },
    6 * 24,
    [
      ["customer", "My parcel is at my old flat in Sylhet."],
      ["admin", "The courier brings it to the new one tomorrow."],
      ["customer", "It is here, thank you!"],
    ],
  ),
  ...ticket(
    {
      id: "sample-ticket-account",
      ...from(PEOPLE.suspended),
      subject: "I can’t sign in",
      status: "closed",
      source: "website",
    },
    19 * 24,
    [
      ["customer", "It says that my account is suspended. Why?"],
      ["admin", "We have written to you by e-mail about three parcels that were never accepted."],
    ],
  ),
];
