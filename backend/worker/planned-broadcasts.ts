/*
 * Sends each scheduled broadcast whose time has come. Its audience is turned into a list of
 * readers, who get letters, notices in the app or both, depending on the channel. The status
 * carries the state between runs: only "scheduled" ones are picked up, and each that is due ends
 * as "sent" or "failed". Letters go out before that status is written, so both letters and notices
 * must bear being repeated after an interruption.
 */
import { olderNotice } from "../../src/account/older-notice";
import { buildBroadcastLetter } from "../../src/documents/broadcast-letter";
import { subscriberId } from "../../src/documents/subscriber-id";
import { asText, ownValue } from "../../src/lib/records";
import {
  AUDIENCE_FILTERS,
  BROADCAST,
  type Broadcast,
  broadcastNoticeId,
  CHANNELS,
} from "../../src/staff/broadcast";
import type { Outbox } from "../outbox";
import { Time } from "../platform/values";
import type { Batch, Store } from "../store";
import { sendOnce } from "./marketing-email";

type Reader = { id: string; email: string };

/** The current members of the broadcast's audience, or null if the audience is unknown. */
function readersOf({ targetAudience, targetUserIds }: Broadcast, store: Store): Reader[] | null {
  if (targetAudience === "targeted") {
    // The typed IDs are kept as they are, even if no such user exists, so they all count as
    // recipients. Encoding keeps a slash in an ID from adding a level to the path.
    return targetUserIds.map((id) => ({
      id,
      email: asText(store.get(`users/${encodeURIComponent(id)}`)?.email),
    }));
  }
  const filters = ownValue(AUDIENCE_FILTERS, targetAudience);
  // Null makes the broadcast fail, whereas an empty list is a known audience without members and
  // still ends as "sent".
  if (!filters) return null;
  // Each filter gets its own query, so a user needs to fit only one of them. Without filters there
  // must still be one query with no condition, which finds everybody; mapping the empty list would
  // give no query at all.
  const queries = filters.length > 0 ? filters.map((filter) => [filter]) : [[]];
  const found = queries.flatMap((where) => store.find({ collection: "users", where }));
  // A user found by two queries is kept once, by ID.
  return [
    ...new Map(found.map(({ id, data }) => [id, { id, email: asText(data.email) }])).values(),
  ];
}

/**
 * Sends letters to people who agreed to get them, and a copy to the person who planned the
 * broadcast.
 */
function sendLetters(
  { id, title, message }: Broadcast,
  readers: readonly Reader[],
  ownAddress: string,
  { store, outbox, now }: { store: Store; outbox: Outbox; now: number },
): void {
  const sending = { store, outbox, now, ownAddress };
  const copy = {
    to: ownAddress,
    subject: `[Broadcast] ${title}`,
    html: buildBroadcastLetter(message),
  };
  // The copy has its own label, so a planner who also subscribes can get both letters.
  sendOnce(copy, `copy of broadcast ${id}`, sending);
  for (const { email } of readers) {
    const subscriber = store.get(`subscribers/${subscriberId(email)}`);
    // A missing record or any value other than true counts as no consent.
    if (subscriber?.marketingConsent !== true) continue;
    const token = asText(subscriber.unsubscribeToken);
    // Built for each reader, because it holds their address and token.
    const html = buildBroadcastLetter(message, { email, token });
    sendOnce({ to: email, subject: title, html }, `broadcast ${id}`, sending);
  }
}

function writeNotices(batch: Batch, broadcast: Broadcast, readers: readonly Reader[], now: number) {
  const { id: broadcastId, title, message: body } = broadcast;
  for (const { id: userId } of readers) {
    const notice = { userId, title, body, broadcastId, createdAt: new Time(now) };
    // The path follows from the broadcast and the user, so a second attempt writes to the same
    // notice.
    batch.set(`notifications/${broadcastNoticeId(broadcastId, userId)}`, olderNotice(notice));
  }
}

/** Sends the owners' scheduled broadcasts, in the same way as their page sends immediate ones. */
export function sendPlannedBroadcasts(store: Store, outbox: Outbox, now = Date.now()): void {
  const planned = store.find({
    collection: "broadcasts",
    where: [{ field: "status", op: "==", value: "scheduled" }],
  });
  for (const { id, path, data } of planned) {
    const broadcast = { ...BROADCAST(data), id };
    // Until it is sent, sentAt holds the planned time; afterwards it holds the actual one.
    if (broadcast.sentAt > now) continue;
    const { title, deliveryChannel, targetAudience } = broadcast;
    const channel = ownValue(CHANNELS, deliveryChannel);
    const readers = readersOf(broadcast, store);
    const sentBy = asText(data.sentBy);
    const ownAddress = asText(store.get(`users/${sentBy}`)?.email);
    if (!readers || !channel) {
      // The list of broadcasts shows the reason.
      store.write((batch) => batch.update(path, { status: "failed", sentAt: new Time(now) }));
      continue;
    }
    // Letters go first: they are never sent twice, so an interrupted broadcast can start again.
    if (channel.byEmail) sendLetters(broadcast, readers, ownAddress, { store, outbox, now });
    // The status that ends further attempts is written together with the notices and the log
    // entry.
    store.write((batch) => {
      if (channel.inApp) writeNotices(batch, broadcast, readers, now);
      const sentAt = new Time(now);
      // Counts the whole audience, not the letters: three members with one consent still give 3.
      batch.update(path, { status: "sent", recipientCount: readers.length, sentAt });
      batch.add("adminLogs", {
        adminId: sentBy,
        adminEmail: ownAddress,
        type: "broadcast",
        resourceId: id,
        action: `Broadcast sent: "${title}"`,
        details: { count: readers.length, target: targetAudience, channel: deliveryChannel },
        timestamp: sentAt,
      });
    });
  }
}
