import type { Trigger } from "../triggers";
import { copyOlderNotice } from "./older-notices";
import { updatePoints } from "./points";
import { rewardReferral } from "./referrals";
import { refundWalletPart } from "./refund-to-wallet";

export const accountTriggers: Trigger[] = [
  { changed: "v4Orders", name: "the way back of a wallet's money", run: refundWalletPart },
  { changed: "v4Orders", name: "the points of an order", run: updatePoints },
  { changed: "v4Orders", name: "the reward for an invitation", run: rewardReferral },
  { created: "notifications", name: "a notice of the older pages", run: copyOlderNotice },
];
