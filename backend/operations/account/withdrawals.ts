/*
 * Moves wallet money out to a customer's payout account in two steps: a request takes it from the
 * balance, and a closing settles it. Between the two, the amount counts in pendingWithdrawBdt on
 * the wallet, which deductWithdrawal raises and closeWithdrawal lowers again. A closing other than
 * "paid" also puts the money back in the balance. Requesting and cancelling each run their wallet
 * changes inside one store.write, so the withdrawal record and the wallet figures have to be
 * changed together there.
 */
import { heldMoneyText, withoutHeldMoney } from "../../../src/account/held-money";
import type { WithdrawalRequest } from "../../../src/account/operations";
import {
  isPayoutProblem,
  maskAccount,
  PAYOUT_ACCOUNT,
  validatePayoutAccount,
  withdrawMethodLabel,
} from "../../../src/account/payout-account";
import {
  countWaitingWithdrawals,
  type WalletWithdrawal,
  WITHDRAWAL,
} from "../../../src/account/wallet";
import { validateWithdrawAmount } from "../../../src/account/wallet-rules";
import { accountPaths } from "../../../src/base/paths";
import { formatTakaRounded } from "../../../src/lib/money";
import { asNumber, asText } from "../../../src/lib/records";
import { inBoth } from "../../../src/lib/sentence";
import { WITHDRAW_METHODS } from "../../../src/order/payment-methods";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import { type Batch, newId, type Store } from "../../store";
import type { OperationContext } from "../handlers";
import { isRequestId } from "../run-once";
import { notify, type StoredNotice } from "./notifications";
import { holdMoney, moveWalletMoney, storedWallet, walletOwner, walletPath } from "./wallet";

export const WITHDRAWALS = "v4WalletWithdrawals";

const withdrawalPath = (id: string): string => `${WITHDRAWALS}/${id}`;

/**
 * An empty id gives null without a read. The id comes from the path and is spread in last, so it
 * wins over an id field in the stored data.
 */
export function storedWithdrawal({ get }: Pick<Store, "get">, id: string): WalletWithdrawal | null {
  const data = id ? get(withdrawalPath(id)) : null;
  return data && { ...WITHDRAWAL(data), id };
}

const withdrawalsOf = ({ find }: Pick<Store, "find">, uid: string): WalletWithdrawal[] =>
  find({ collection: WITHDRAWALS, where: [{ field: "uid", op: "==", value: uid }] }).map(
    ({ id, data }) => ({ ...WITHDRAWAL(data), id }),
  );

/** Deducts the money from the wallet until staff have sent it. */
export function deductWithdrawal(
  batch: Batch,
  withdrawal: Pick<WalletWithdrawal, "uid" | "amountBdt" | "method" | "accountMasked">,
  now: number,
): void {
  const { uid, amountBdt, method, accountMasked } = withdrawal;
  // The note is built in both languages and shows only the masked account, since it goes into the
  // wallet's history with the movement.
  const note = inBoth((say) => `${say(withdrawMethodLabel(method))} ${accountMasked}`);
  moveWalletMoney(batch, uid, { money: -amountBdt, type: "withdraw_requested", note, now });
  // The amount shifts from one figure to the other. With a balance of 1000 and nothing pending, a
  // request for 300 leaves 700 and 300 pending. closeWithdrawal must later subtract the same
  // amount, or the pending figure drifts.
  const pendingWithdrawBdt = storedWallet(batch, uid).pendingWithdrawBdt + amountBdt;
  batch.update(walletPath(uid), { pendingWithdrawBdt });
}

/** Lets the owner of the wallet stop a withdrawal that somebody else has requested. */
function requestNotice({
  uid,
  amountBdt,
  method,
  accountMasked,
}: Pick<WalletWithdrawal, "uid" | "amountBdt" | "method" | "accountMasked">): StoredNotice {
  const [amount, account] = [formatTakaRounded(amountBdt), withdrawMethodLabel(method)];
  return {
    userId: uid,
    type: "withdrawal_requested",
    body: {
      en: `We send ${amount} to your ${account.en} ${accountMasked}. If you didn't ask for this, cancel it in your wallet and write to us.`,
      bn: `${amount} আপনার ${account.bn} ${accountMasked} অ্যাকাউন্টে পাঠাব। আপনি না চেয়ে থাকলে Wallet থেকে বাতিল করে আমাদের জানান।`,
    },
    link: accountPaths.wallet,
    byLetter: true,
  };
}

/** Requests a payout of Zem Money, which staff then send. */
export function requestWithdrawal(
  request: WithdrawalRequest,
  { caller, store, now }: OperationContext,
): { ok: true } {
  const uid = walletOwner(caller);
  const amountBdt = asNumber(request.amountBdt);
  // Only a key listed in WITHDRAW_METHODS gets through. Anything else becomes undefined and is
  // refused below.
  const method = WITHDRAW_METHODS.find(({ key }) => key === request.method)?.key;
  if (!method) {
    reject("invalid-argument", {
      en: "Choose where we should send the money.",
      bn: "টাকা কোথায় পাঠাব, বেছে নিন।",
    });
  }
  const requestId = asText(request.requestId);
  // The path is built from the customer and the request id, so a repeat lands on the same record
  // and is recognised below. The uid in front keeps equal request ids of two customers apart.
  // Without a valid request id the path is new each time, and a repeat counts as another
  // withdrawal.
  const path = withdrawalPath(isRequestId(requestId) ? `${uid}_${requestId}` : newId());
  // The same request again: the first answer was lost.
  if (store.get(path)) return { ok: true };
  // The checks come before the first change to the batch, so a refused request has queued nothing
  // for the wallet or the withdrawal.
  store.write((batch) => {
    const wallet = storedWallet(batch, uid);
    const waiting = countWaitingWithdrawals(withdrawalsOf(store, uid));
    const problem = validateWithdrawAmount(amountBdt, wallet.balanceBdt, waiting);
    if (problem) reject("failed-precondition", problem);
    // The check above compares with the full balance, so held money needs its own check. If 400 of
    // 1000 is held, a request for 700 passes the first check and stops here, because 600 is free.
    if (amountBdt > withoutHeldMoney(wallet, now).balanceBdt) {
      reject("failed-precondition", heldMoneyText(wallet, now));
    }
    const account = validatePayoutAccount(method, PAYOUT_ACCOUNT(request.account));
    if (isPayoutProblem(account)) reject("invalid-argument", account);

    // The record keeps the full account, which staff need for sending, and the masked form beside
    // it for the wallet note and the notice.
    const accountMasked = maskAccount(account);
    batch.set(path, {
      uid,
      amountBdt,
      method,
      account,
      accountMasked,
      status: "requested",
      createdAt: new Time(now),
    });
    deductWithdrawal(batch, { uid, amountBdt, method, accountMasked }, now);
    // The wallet remembers the account and method of the latest request, replacing those of an
    // earlier one.
    batch.update(walletPath(uid), { payoutAccount: { ...account, method } });
    notify(batch, requestNotice({ uid, amountBdt, method, accountMasked }));
  });
  return { ok: true };
}

/**
 * Whichever of these fields are given are written onto the withdrawal as they are, next to the
 * time of closing.
 */
type Closing = {
  status: "paid" | "rejected" | "cancelled";
  refTrx?: string;
  reason?: string;
  doneBy?: string;
};

/**
 * The keys are the closings that return money, so closeWithdrawal can look up the note by status
 * once "paid" is ruled out.
 */
export const RETURN_NOTES = {
  rejected: { en: "Not sent", bn: "পাঠানো যায়নি" },
  cancelled: { en: "Cancelled", bn: "বাতিল" },
};

/** Closes an open withdrawal. Unless it was paid, the money returns to the wallet. */
export function closeWithdrawal(
  batch: Batch,
  { id, uid, amountBdt }: WalletWithdrawal,
  closing: Closing,
  now: number,
): void {
  // The status isn't checked here, so callers must make sure in the same batch that the withdrawal
  // is still "requested". Closing it twice would return the money twice and lower the pending
  // amount twice.
  batch.update(withdrawalPath(id), { ...closing, doneAt: new Time(now) });
  if (closing.status !== "paid") {
    const note = RETURN_NOTES[closing.status];
    moveWalletMoney(batch, uid, { money: amountBdt, type: "withdraw_returned", note, now });
  }
  // This also runs for "paid", because the money no longer waits either way. The result stops at
  // zero: 300 pending minus 500 gives 0, not -200.
  const pending = storedWallet(batch, uid).pendingWithdrawBdt - amountBdt;
  batch.update(walletPath(uid), { pendingWithdrawBdt: Math.max(0, pending) });
}

/** Lets the customer cancel a withdrawal that staff haven't sent yet. */
export function cancelWithdrawal(
  { id }: { id: string },
  { caller, store, now }: OperationContext,
): { ok: true } {
  const uid = walletOwner(caller);
  return store.write((batch) => {
    const withdrawal = storedWithdrawal(batch, asText(id));
    // A missing withdrawal and one of another customer get the same answer, so the reply doesn't
    // reveal that the id exists.
    if (withdrawal?.uid !== uid) {
      reject("not-found", {
        en: "This withdrawal is not in your wallet.",
        bn: "এই রিকোয়েস্টটি আপনার Wallet-এ নেই।",
      });
    }
    // Only "paid" is refused. A withdrawal that is already cancelled or rejected falls through to
    // the plain success below, with no change.
    if (withdrawal.status === "paid") {
      reject("failed-precondition", {
        en: "Zemora has already sent this money.",
        bn: "Zemora এই টাকা আগেই পাঠিয়ে দিয়েছে।",
      });
    }
    // A repeated request must not return the money twice.
    if (withdrawal.status === "requested") {
      closeWithdrawal(batch, withdrawal, { status: "cancelled" }, now);
      // The money is back in the balance at this point, and the hold is placed on it afterwards,
      // with the withdrawal's id as its source. A new request then has to pass the held money
      // check in requestWithdrawal.
      holdMoney(batch, uid, { source: withdrawal.id, amountBdt: withdrawal.amountBdt, now });
    }
    return { ok: true };
  });
}
