import type { Trigger } from "../triggers";
import { returnWalletMoney } from "./give-back";
import { passOnOlderNotice } from "./older-notices";
import { settlePoints } from "./points";
import { rewardReferral } from "./referrals";

export const accountTriggers: Trigger[] = [
  { changed: "v4Orders", name: "the way back of a wallet's money", run: returnWalletMoney },
  { changed: "v4Orders", name: "the points of an order", run: settlePoints },
  { changed: "v4Orders", name: "the reward for an invitation", run: rewardReferral },
  { created: "notifications", name: "a notice of the older pages", run: passOnOlderNotice },
];
