/*
 * Connects stored changes and the clock to the account's background work: orders that change,
 * notices and letters that are created, and a run every minute. The handlers live in their own
 * modules; these lists only say when each one runs.
 */
import type { Schedule, Trigger } from "../triggers";
import { LETTER_QUEUE, queuePageLetter, sendQueuedLetter, sendStepLetters } from "./letter-queue";
import { copyOlderNotice } from "./older-notices";
import { updatePoints } from "./points";
import { rewardReferral } from "./referrals";
import { refundWalletPart } from "./refund-to-wallet";

/**
 * A handler may write to the collection that it listens to, as `refundWalletPart` does with its
 * order, so it has to recognise a change that needs no more work.
 */
export const accountTriggers: Trigger[] = [
  { changed: "v4Orders", name: "refund of the wallet's part", run: refundWalletPart },
  { changed: "v4Orders", name: "points of an order", run: updatePoints },
  { changed: "v4Orders", name: "reward for an invitation", run: rewardReferral },
  { created: "notifications", name: "copy of an older notice", run: copyOlderNotice },
  { created: "v4Notifications", name: "letter of a page's notice", run: queuePageLetter },
  { created: LETTER_QUEUE, name: "letter of a notice", run: sendQueuedLetter },
];

export const accountSchedules: Schedule[] = [
  { every: "minute", name: "letters about items that moved", run: sendStepLetters },
];
