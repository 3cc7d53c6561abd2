/*
 * Builds inbox threads for outside channels from short scripts, as one thread document followed by
 * its messages. The thread repeats what a list needs: the last text, the time of the last line
 * from each side, and whether a reply is due. Times are plain milliseconds, counted back from the
 * moment the module loads.
 */
import type { InboxChannel } from "../../src/chat/inbox/channels";
import { INBOX_THREADS, inboxPhoneKey } from "../../src/chat/inbox/inbox-thread";
import { HOUR_MS, MINUTE_MS } from "../../src/lib/time";
import type { Plain } from "../platform/values";
import { PEOPLE, type SamplePerson } from "./people";

type Line = [by: "customer" | "staff", text: string];

/** Two minutes lie between the lines of a conversation. */
function thread(
  id: string,
  channel: InboxChannel,
  { uid, name, phone }: SamplePerson,
  hoursAgo: number,
  lines: Line[],
): [string, Plain][] {
  const path = `${INBOX_THREADS}/${id}`;
  const startedAt = Date.now() - hoursAgo * HOUR_MS;
  // Used for both the messages and the thread, so their times agree exactly.
  const timeOf = (at: number) => startedAt + at * 2 * MINUTE_MS;
  // Finds the last line of one side. In the Messenger thread that is index 2 for the customer,
  // four minutes after the start, and index 1 for the staff, two minutes after. Each side needs a
  // line, because an index of -1 would give a time before the start.
  const lastBy = (who: Line[0]) => timeOf(lines.findLastIndex(([by]) => by === who));
  // A thread is unread only if the customer wrote last.
  const stored = {
    ...{ channel, name, uid, phoneKey: inboxPhoneKey(phone), orderIds: [], status: "open" },
    ...{ lastMessage: lines.at(-1)?.[1], lastMessageAt: timeOf(lines.length - 1) },
    ...{ lastInboundAt: lastBy("customer"), lastOutboundAt: lastBy("staff") },
    ...{ lastOutboundBy: "staff", unread: lines.at(-1)?.[0] === "customer" ? 1 : 0 },
    createdAt: startedAt,
  };
  // The direction is seen from the team: customers' lines come in, staff lines go out.
  const messages = lines.map(([by, text], at): [string, Plain] => {
    const dir = by === "customer" ? "in" : "out";
    const byName = by === "customer" ? name : PEOPLE.staff.name;
    return [`${path}/messages/line-${at}`, { dir, by, byName, text, at: timeOf(at) }];
  });
  return [[path, stored], ...messages];
}

/** What customers and the team write to each other outside the website. */
export const inboxDocuments: Record<string, Plain> = Object.fromEntries([
  ...thread("sample-thread-messenger", "messenger", PEOPLE.customer, 3, [
    ["customer", "Assalamu alaikum, how long does a camera lens take?"],
    ["staff", "Walaikum assalam! About 25–30 days after the payment."],
    ["customer", "Fine, I have sent the request on your site."],
  ]),
  ...thread("sample-thread-whatsapp", "whatsapp", PEOPLE.otherCustomer, 30, [
    ["customer", "Do you have the laptop with an English keyboard?"],
    ["staff", "Let me ask the shop. I write to you tomorrow."],
  ]),
]);
