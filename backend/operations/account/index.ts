/*
 * Maps the operation names that callers send to the functions that carry them out. Callers know
 * only the keys, such as walletPayOrders for payFromWallet, so a function can be renamed without
 * touching them, but a key can't.
 */
import type { AccountOperations } from "../../../src/account/operations";
import type { Handlers } from "../handlers";
import { payFromWallet } from "./pay-from-wallet";
import { redeemReferral } from "./referrals";
import { sendLite } from "./send-lite";
import { openWallet } from "./wallet";
import { handleWithdrawalDesk } from "./withdrawal-desk";
import { cancelWithdrawal, requestWithdrawal } from "./withdrawals";

export const accountOperations: Handlers<AccountOperations> = {
  ensureV4Wallet: openWallet,
  redeemV4Referral: redeemReferral,
  walletWithdrawRequest: requestWithdrawal,
  walletWithdrawCancel: cancelWithdrawal,
  walletLiteSend: sendLite,
  walletPayOrders: payFromWallet,
  adminWalletWithdrawals: handleWithdrawalDesk,
};
