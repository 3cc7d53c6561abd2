/*
 * Lets staff see the withdrawals and record what became of each one. A request that isn't a
 * listing is first turned into a `Closing`, which is then applied to the stored withdrawal and the
 * customer's wallet in one batch; the fresh list is the answer either way. The difficult cases
 * come from customers who cancel while staff are sending the money: a hold in the wallet keeps the
 * amount until staff report, and their report either ends the hold or deducts the money again.
 */
import { heldMoney } from "../../../src/account/held-money";
import type { DeskWithdrawal, WithdrawalDeskRequest } from "../../../src/account/operations";
import { withdrawMethodLabel } from "../../../src/account/payout-account";
import { isWaiting, type WalletWithdrawal, WITHDRAWAL } from "../../../src/account/wallet";
import { accountPaths } from "../../../src/base/paths";
import { formatTakaRounded } from "../../../src/lib/money";
import { asText } from "../../../src/lib/records";
import { newestFirst } from "../../../src/lib/time";
import { reject } from "../../errors";
import type { Batch, Store } from "../../store";
import type { OperationContext } from "../handlers";
import { singleSellerOfNewCustomers } from "../staff/customers/new-customers";
import { typedText } from "../typed-text";
import { notify, type StoredNotice } from "./notifications";
import { releaseMoney, storedWallet } from "./wallet";
import { closeWithdrawal, deductWithdrawal, storedWithdrawal, WITHDRAWALS } from "./withdrawals";

/** All withdrawals, newest first, with the customers' contact details. */
function listWithdrawals({ store, accounts, now }: OperationContext): DeskWithdrawal[] {
  // The sorting comes before the second `map`, which replaces `createdAt` with `createdAtMs`.
  // `doneBy` becomes the staff member's name, or stays a user id if no name is found.
  // `heldUntilMs` is 0 when no hold is running for the withdrawal.
  return store
    .find({ collection: WITHDRAWALS })
    .map(({ id, data }) => ({ ...WITHDRAWAL(data), id }))
    .sort(newestFirst)
    .map(({ createdAt, doneAt, doneBy, ...withdrawal }) => ({
      ...withdrawal,
      email: accounts.get(withdrawal.uid)?.email ?? "",
      doneBy: (doneBy && accounts.get(doneBy)?.name) || doneBy,
      createdAtMs: createdAt,
      doneAtMs: doneAt,
      heldUntilMs:
        heldMoney(storedWallet(store, withdrawal.uid), now).find(
          ({ source }) => source === withdrawal.id,
        )?.untilMs ?? 0,
      newCustomersShop: isWaiting(withdrawal)
        ? singleSellerOfNewCustomers(store, withdrawal.uid)
        : null,
    }));
}

/**
 * The text that doesn't belong to the status is "", so that a closing can be compared with a
 * stored withdrawal field by field.
 */
type Closing = { status: "paid" | "rejected"; refTrx: string; reason: string };

/**
 * Demands the text that belongs to the action. "list" doesn't come here, because the caller
 * handles it first; an unknown action is refused.
 */
function readClosing(request: WithdrawalDeskRequest): Closing {
  switch (request.action) {
    case "paid": {
      const refTrx = typedText(request.refTrx, 4, 60, "Type the TrxID or bank reference.");
      return { status: "paid", refTrx, reason: "" };
    }
    case "reject": {
      const reason = typedText(request.reason, 3, 200, "Write why: the customer sees it.");
      return { status: "rejected", refTrx: "", reason };
    }
    default:
      return reject("invalid-argument", "Choose what has become of the withdrawal.");
  }
}

function noticeOf(
  { uid, amountBdt, method }: WalletWithdrawal,
  { status, refTrx, reason }: Closing,
): StoredNotice {
  const [amount, account] = [formatTakaRounded(amountBdt), withdrawMethodLabel(method)];
  const owner = { userId: uid, link: accountPaths.wallet, byLetter: true };
  // The paid notice carries the TrxID and the returned one the reason, so what staff type for a
  // rejection reaches the customer word for word.
  return status === "paid"
    ? {
        ...owner,
        type: "withdrawal_sent",
        body: {
          en: `${amount} was sent to your ${account.en}. TrxID ${refTrx}`,
          bn: `${amount} আপনার ${account.bn} অ্যাকাউন্টে পাঠানো হয়েছে। TrxID ${refTrx}`,
        },
      }
    : {
        ...owner,
        type: "withdrawal_returned",
        body: {
          en: `${amount} is back in your Zem Money: ${reason}`,
          bn: `${amount} আপনার Zem Money-তে ফেরত এসেছে: ${reason}`,
        },
      };
}

/**
 * Who closed it isn't compared: a colleague who enters the same TrxID counts as a repeat, while a
 * different TrxID doesn't.
 */
const isSameClosing = (withdrawal: WalletWithdrawal, { status, refTrx, reason }: Closing) =>
  withdrawal.status === status && withdrawal.refTrx === refTrx && withdrawal.reason === reason;

/** The customer cancelled while staff were sending the money, so it is deducted again. */
function deductAgain(batch: Batch, withdrawal: WalletWithdrawal, now: number): void {
  const { id, uid, amountBdt } = withdrawal;
  // The hold has done its work, because the amount that it kept back is now taken from the balance
  // itself.
  releaseMoney(batch, uid, id);
  // For a withdrawal of 700, a balance of 600 is refused and one of 1,000 goes down to 300.
  if (storedWallet(batch, uid).balanceBdt < amountBdt) {
    const amount = formatTakaRounded(amountBdt);
    reject(
      "failed-precondition",
      `The customer has cancelled this withdrawal and used the money since. Ask the customer to send ${amount} back.`,
    );
  }
  deductWithdrawal(batch, withdrawal, now);
}

/**
 * Explains to staff why their closing comes too late, by the status that is stored. The default
 * case means "cancelled", because `close` doesn't call this for a withdrawal that is still
 * requested.
 */
function rejectOtherClosing({ status, refTrx, reason }: WalletWithdrawal): never {
  switch (status) {
    case "paid":
      return reject(
        "failed-precondition",
        `Somebody has marked this sent already, with TrxID ${refTrx}. If you have sent it too, ask the customer to send it back.`,
      );
    case "rejected":
      return reject(
        "failed-precondition",
        `Somebody has rejected this already (${reason}), and the money is back in the wallet.`,
      );
    default:
      return reject(
        "failed-precondition",
        "The customer has cancelled this withdrawal, and the money is back in the wallet.",
      );
  }
}

function close(store: Store, id: string, closing: Closing, doneBy: string, now: number): void {
  store.write((batch) => {
    // Read inside the batch, so that the decision rests on the current status when two colleagues
    // close the same withdrawal.
    const withdrawal = storedWithdrawal(batch, id);
    if (!withdrawal) reject("not-found", "There is no such withdrawal.");
    // The same request again: the first answer was lost.
    if (isSameClosing(withdrawal, closing)) return;
    const wasNotSent = withdrawal.status === "cancelled" && closing.status === "rejected";
    // The customer has the money back already, so ending the hold is enough: the status stays
    // "cancelled" and no notice goes out. If no hold is stored any more, the code goes on to
    // `rejectOtherClosing`.
    if (wasNotSent && releaseMoney(batch, withdrawal.uid, id).length > 0) return;
    const wasSentAnyway = withdrawal.status === "cancelled" && closing.status === "paid";
    // A cancelled withdrawal that was sent after all is deducted first and then closed as paid
    // below. One that is still requested skips both branches, and one in another state is refused
    // here.
    if (wasSentAnyway) deductAgain(batch, withdrawal, now);
    else if (withdrawal.status !== "requested") rejectOtherClosing(withdrawal);
    closeWithdrawal(batch, withdrawal, { ...closing, doneBy }, now);
    notify(batch, noticeOf(withdrawal, closing));
  });
}

/** Lists all withdrawals for staff, and records which were sent or can't be. */
export function handleWithdrawalDesk(
  request: WithdrawalDeskRequest,
  context: OperationContext,
): { rows: DeskWithdrawal[] } {
  const { caller, store, now } = context;
  const isListing = request.action === "list";
  // Viewing is enough for the list, but another action needs the right to manage. The user id is
  // required as well, since it is stored as `doneBy`.
  if (!caller.uid || !caller.may("marketplace", isListing ? "view" : "manage")) {
    reject("permission-denied", "You don’t have the right to work on withdrawals.");
  }
  // `readClosing` runs before `close` starts, so a missing TrxID or reason is refused before
  // anything is written. The list is read afterwards and shows the result.
  if (!isListing) close(store, asText(request.id), readClosing(request), caller.uid, now);
  return { rows: listWithdrawals(context) };
}
