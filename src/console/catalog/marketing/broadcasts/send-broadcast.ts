/*
 * Sends, plans and cancels broadcasts, each kept as one document whose status tells how far it has
 * come. Sending goes from "sending" to "sent" or "failed"; a plan starts as "scheduled" and can
 * become "cancelled". A notice's id is built from the broadcast and the user, so a repeat under
 * the same broadcast id overwrites notices instead of adding more. Callers pass in the latest
 * broadcasts, and only among those can an unfinished or planned twin be found.
 */
import { doc, serverTimestamp, Timestamp } from "firebase/firestore";
import { olderNotice } from "../../../../account/older-notice";
import { buildBroadcastLetter } from "../../../../documents/broadcast-letter";
import { sendMarketingCampaign } from "../../../../documents/email-transport";
import { sendBroadcastEmail } from "../../../../documents/letters";
import { readSubscribers } from "../../../../documents/live-subscribers";
import { subscriberId } from "../../../../documents/subscriber-id";
import { attempt, Refused, type Result } from "../../../../lib/result";
import { auth, db } from "../../../../platform/handles";
import { runTransaction } from "../../../../platform/transaction";
import { writeMany } from "../../../../platform/write-many";
import { addNow, setNow, updateNow } from "../../../../platform/write-now";
import { logAdminAction } from "../../../../staff/audit-trail";
import {
  type Audience,
  BROADCAST,
  type Broadcast,
  broadcastNoticeId,
  CHANNELS,
  type Channel,
} from "../../../../staff/broadcast";
import { resolveBroadcastAudience, typedUserIds } from "./audience";
import { BROADCASTS } from "./broadcast";

export type BroadcastDraft = {
  title: string;
  message: string;
  audience: Audience;
  /** As typed, separated by commas. */
  userIds: string;
  channel: Channel;
};

/**
 * This is both what is stored and what findSame compares. It compares JSON text, so the keys must
 * keep the order in which findSame lists them, and "a,b" differs from "b,a". Typed ids left over
 * from another choice of audience are dropped here and can't spoil the match.
 */
const fieldsOf = ({ title, message, audience, userIds, channel }: BroadcastDraft) => ({
  title: title.trim(),
  message: message.trim(),
  targetAudience: audience,
  targetUserIds: audience === "targeted" ? typedUserIds(userIds) : [],
  deliveryChannel: channel,
});

/**
 * Finds an unfinished or scheduled broadcast with the same content, so that sending again
 * continues it and nobody receives it twice.
 */
const findSame = (
  statuses: string[],
  draft: ReturnType<typeof fieldsOf>,
  latest: readonly Broadcast[],
): Broadcast | undefined =>
  latest.find(
    ({ status, title, message, targetAudience, targetUserIds, deliveryChannel }) =>
      statuses.includes(status) &&
      JSON.stringify({ title, message, targetAudience, targetUserIds, deliveryChannel }) ===
        JSON.stringify(draft),
  );

/** Sends to everybody in the audience who has agreed to receive letters. Returns their number. */
async function sendLetters(id: string, draft: BroadcastDraft, emails: string[]): Promise<number> {
  const subject = draft.title.trim();
  const message = draft.message.trim();
  const own = auth.currentUser?.email;
  // The signed-in sender gets a copy, which isn't part of the returned number.
  if (own) await sendBroadcastEmail(own, `[Broadcast] ${subject}`, message);
  // Addresses are turned into subscriber ids, because the match below is made by id.
  const wanted = new Set(emails.map(subscriberId));
  // If the subscribers can't be read, the list counts as empty: no campaign goes out, the result
  // is 0, and the broadcast can still end as "sent".
  const readers = await readSubscribers().catch(() => []);
  const letters = readers
    .filter((reader) => wanted.has(reader.id))
    .map(({ email, unsubscribeToken: token }) => ({
      to: email,
      html: buildBroadcastLetter(message, { email, token }),
    }));
  if (letters.length === 0) return 0;
  // The campaign name contains the broadcast id, so continuing a broken broadcast uses the same
  // name again. No answer counts as 0 letters.
  return (await sendMarketingCampaign(letters, subject, `broadcast ${id}`))?.sent ?? 0;
}

/**
 * Recipients are the people in the audience; emailed counts the campaign letters sent. With four
 * users and one subscriber among them, that is 4 and 1.
 */
export type BroadcastOutcome = { recipients: number; emailed: number };

/** `latest` are the newest broadcasts; one of them may be unfinished. */
export const sendBroadcast = (
  draft: BroadcastDraft,
  latest: readonly Broadcast[],
): Promise<Result<BroadcastOutcome>> =>
  attempt(
    async () => {
      // Comes before the record is written, so a failure here leaves no broadcast behind. A
      // continued one gets its audience worked out anew.
      const { ids, emails } = await resolveBroadcastAudience(draft.audience, draft.userIds);
      const fields = fieldsOf(draft);
      const { title, message: body } = fields;
      const { inApp, byEmail } = CHANNELS[draft.channel];
      // A "sent" broadcast is not looked for, so the same text sent again later goes to everybody
      // as a new one.
      const unfinished = findSame(["sending", "failed"], fields, latest);
      // Without an id, doc() makes up a new one. Reusing the old id is what lets a repeat hit the
      // same notices.
      const record = unfinished ? doc(BROADCASTS, unfinished.id) : doc(BROADCASTS);
      const { id } = record;
      // Stored before the first notice, so that a try which breaks off leaves a record to continue
      // from. The count starts again at 0.
      await setNow(record, {
        ...fields,
        sentBy: auth.currentUser?.uid ?? "admin",
        sentAt: serverTimestamp(),
        status: "sending",
        recipientCount: 0,
      });

      // Declared outside the try, because the catch below stores how far the writing got.
      let recipientCount = 0;
      try {
        if (inApp) {
          const noticeOf = (userId: string) =>
            doc(db, "notifications", broadcastNoticeId(id, userId));
          // After each group of notices is written, the running total goes into the record: groups
          // of 400 and 50 would store 400, then 450.
          await writeMany(
            ids,
            (batch, userId) => {
              const notice = { userId, title, body, broadcastId: id, createdAt: serverTimestamp() };
              batch.set(noticeOf(userId), olderNotice(notice));
            },
            (written) => {
              recipientCount += written.length;
              return updateNow(record, { recipientCount });
            },
          );
        }
        const emailed = byEmail ? await sendLetters(id, draft, emails) : 0;
        // Reached only once notices and letters are done. The count becomes the size of the
        // audience, also for a channel without notices, where the running total stayed 0.
        await updateNow(record, { status: "sent", recipientCount: ids.length });
        await logAdminAction({
          type: "broadcast",
          action: `Broadcast sent: "${title}"`,
          resourceId: id,
          details: { count: ids.length, target: draft.audience, channel: draft.channel },
        });
        return { recipients: ids.length, emailed };
      } catch (error) {
        // A failure to store this status is swallowed, so that the first error is the one that
        // reaches attempt.
        await updateNow(record, { status: "failed", recipientCount }).catch(() => {});
        throw error;
      }
    },
    {
      tag: "[Broadcast] send error:",
      fallback: "Failed to send broadcast. Please try again.",
    },
  );

/** The back end sends it at the scheduled time. */
export const scheduleBroadcast = (
  draft: BroadcastDraft,
  atMs: number,
  latest: readonly Broadcast[],
): Promise<Result> =>
  attempt(
    async () => {
      // The present millisecond is refused too.
      if (atMs <= Date.now()) throw new Refused("Choose a time that is still to come.");
      const fields = fieldsOf(draft);
      // The time isn't compared, so the same message can't be planned for a second moment while
      // the first plan waits. A cancelled plan doesn't count.
      if (findSame(["scheduled"], fields, latest)) {
        throw new Refused("This message is planned already. Recent Logs shows when it goes out.");
      }
      // sentAt holds the planned time rather than the time of writing. Only the choice of audience
      // is stored, not its members.
      await addNow(BROADCASTS, {
        ...fields,
        sentBy: auth.currentUser?.uid ?? "admin",
        sentAt: Timestamp.fromMillis(atMs),
        status: "scheduled",
        recipientCount: 0,
      });
    },
    {
      tag: "[Broadcast] plan error:",
      fallback: "Could not schedule the broadcast. Please try again.",
    },
  );

export const cancelBroadcast = (id: string): Promise<Result> =>
  attempt(
    () =>
      runTransaction(db, async (transaction) => {
        // Reading and updating in one transaction keeps the cancellation from overwriting a status
        // that changes in between.
        const record = doc(BROADCASTS, id);
        const { status } = BROADCAST((await transaction.get(record)).data());
        // Cancelling twice counts as success and writes nothing.
        if (status === "cancelled") return;
        if (status !== "scheduled") throw new Refused("It has gone out already.");
        transaction.update(record, { status: "cancelled" });
      }),
    {
      tag: "[Broadcast] cancel error:",
      fallback: "Could not cancel the broadcast. Please try again.",
    },
  );
