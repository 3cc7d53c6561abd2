import type { Trigger } from "../triggers";
import { copyOlderNotice } from "./older-notices";
import { updatePoints } from "./points";
import { rewardReferral } from "./referrals";
import { refundWalletPart } from "./refund-to-wallet";

export const accountTriggers: Trigger[] = [
  { changed: "v4Orders", name: "refund of the wallet's part", run: refundWalletPart },
  { changed: "v4Orders", name: "points of an order", run: updatePoints },
  { changed: "v4Orders", name: "reward for an invitation", run: rewardReferral },
  { created: "notifications", name: "copy of an older notice", run: copyOlderNotice },
];
