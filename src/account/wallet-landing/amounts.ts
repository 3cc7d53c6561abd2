import { formatTakaRounded } from "../../lib/money";
import {
  LITE_SEND_DAILY_MAX_BDT,
  POINTS_TIER_BDT,
  REFERRAL_REWARD_MONEY_BDT,
  REFERRAL_WELCOME_LITE_BDT,
  WITHDRAW_MIN_BDT,
} from "../wallet-rules";

/** The amounts in the page's texts, taken from the wallet rules. */
export const AMOUNTS = {
  minWithdrawal: formatTakaRounded(WITHDRAW_MIN_BDT),
  referralReward: formatTakaRounded(REFERRAL_REWARD_MONEY_BDT),
  welcomeCredit: formatTakaRounded(REFERRAL_WELCOME_LITE_BDT),
  dailySend: formatTakaRounded(LITE_SEND_DAILY_MAX_BDT),
  pointsTier: formatTakaRounded(POINTS_TIER_BDT),
};
