/*
 * Lets an owner move whole taka into or out of one pocket of a customer's wallet. The caller, the
 * request and the account are checked first; then `runOnce` supplies the batch in which the
 * balance is read and the movement recorded, so the check against overdrawing and the change
 * belong together.
 */
import type { Wallet } from "../../../../src/account/wallet";
import { formatTakaRounded } from "../../../../src/lib/money";
import { asNumber, asText } from "../../../../src/lib/records";
import { untranslated } from "../../../../src/lib/sentence";
import { cutText } from "../../../../src/lib/words";
import type { StaffOperations } from "../../../../src/staff/operations";
import { reject } from "../../../errors";
import { newId } from "../../../store";
import { moveWalletMoney, storedWallet } from "../../account/wallet";
import type { OperationContext } from "../../handlers";
import { isRequestId, runOnce } from "../../run-once";
import { requireMaster } from "../../staff-call";

type AdjustWallet = StaffOperations["adminWalletAdjust"];

/**
 * The keys double as field names of the movement, through `[pocket]: amountBdt` below.
 */
const POCKETS = {
  lite: { name: "Zem Lite", balanceOf: ({ liteBdt }: Wallet) => liteBdt },
  money: { name: "Zem Money", balanceOf: ({ balanceBdt }: Wallet) => balanceBdt },
};

function readAdjustment(request: Parameters<AdjustWallet>[0]) {
  // An unknown pocket such as "gold" falls back to "lite" here, then differs from the request and
  // is rejected.
  const pocket = request.pocket === "money" ? "money" : "lite";
  if (request.pocket !== pocket) reject("invalid-argument", "Choose Zem Lite or Zem Money.");
  const amountBdt = asNumber(request.amountBdt);
  // Negative amounts pass, because they are deductions. Zero and fractions don't.
  if (!Number.isSafeInteger(amountBdt) || amountBdt === 0) {
    reject("invalid-argument", "Type the amount in whole taka.");
  }
  const reason = cutText(asText(request.reason).trim(), 200);
  if (reason.length < 3) reject("invalid-argument", "Write why: the customer sees it.");
  return { uid: asText(request.uid), pocket, amountBdt, reason } as const;
}

/** Lets owners add money to a customer's wallet or deduct it. */
export function adjustWallet(
  request: Parameters<AdjustWallet>[0],
  { caller, store, accounts, now }: OperationContext,
): ReturnType<AdjustWallet> {
  requireMaster(caller);
  const adjustment = readAdjustment(request);
  const { uid, pocket, amountBdt, reason } = adjustment;
  if (!accounts.get(uid)) reject("not-found", "This customer has no website account.");
  const requestId = asText(request.requestId);
  const { name, balanceOf } = POCKETS[pocket];

  // A valid request id fixes the path, so a repeated request meets the same record. Otherwise each
  // call gets a new one.
  const path = `v4WalletAdjustments/${isRequestId(requestId) ? requestId : newId()}`;
  return runOnce(path, { store, buyerId: caller.uid ?? "", now, wanted: adjustment }, (batch) => {
    const balanceBdt = balanceOf(storedWallet(batch, uid)) + amountBdt;
    if (balanceBdt < 0) {
      // `balanceBdt` already includes the deduction, so it is undone for the message: with 300 in
      // the pocket and -500 asked, -200 minus -500 gives 300.
      const left = formatTakaRounded(balanceBdt - amountBdt);
      reject("failed-precondition", `${name} has only ${left}.`);
    }
    const movement = {
      [pocket]: amountBdt,
      type: "admin_adjustment" as const,
      note: untranslated(reason),
      now,
    };
    moveWalletMoney(batch, uid, movement);
    return { ok: true as const, balanceBdt };
  });
}
