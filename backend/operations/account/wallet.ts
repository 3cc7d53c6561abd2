import { randomInt } from "node:crypto";
import { HOLD_MS, heldMoney } from "../../../src/account/held-money";
import { WALLET, type Wallet } from "../../../src/account/wallet";
import type { LedgerType } from "../../../src/account/wallet-ledger";
import { asNumber } from "../../../src/lib/records";
import type { Bilingual } from "../../../src/lib/sentence";
import type { Visitor } from "../../access/visitor";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import type { Batch, Store } from "../../store";
import type { OperationContext } from "../handlers";

export const walletPath = (uid: string): string => `v4Wallets/${uid}`;

export const storedWallet = ({ get }: Pick<Store, "get">, uid: string): Wallet =>
  WALLET(get(walletPath(uid)));

export const walletOwner = ({ uid }: Visitor): string =>
  uid ??
  reject("unauthenticated", {
    en: "Sign in to use your Zem Wallet.",
    bn: "Zem Wallet ব্যবহার করতে সাইন ইন করুন।",
  });

/** The user id of the wallet with this ID. */
export const findWalletOwner = ({ find }: Pick<Store, "find">, walletId: string): string | null =>
  find({
    collection: "v4Wallets",
    where: [{ field: "referralCode", op: "==", value: walletId }],
    limit: 1,
  })[0]?.id ?? null;

/** Without characters that look alike. */
const ID_LETTERS = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

function newWalletId(store: Store): string {
  const letters = Array.from({ length: 6 }, () => ID_LETTERS[randomInt(ID_LETTERS.length)]);
  const walletId = `ZEM-${letters.join("")}`;
  return findWalletOwner(store, walletId) ? newWalletId(store) : walletId;
}

/** Creates the caller's wallet with its ID, unless it exists. */
export function openWallet(_: object, { caller, store, now }: OperationContext): { ok: true } {
  const uid = walletOwner(caller);
  if (storedWallet(store, uid).referralCode) return { ok: true };
  store.write((batch) => {
    const at = new Time(now);
    batch.set(walletPath(uid), {
      uid,
      balanceBdt: 0,
      liteBdt: 0,
      createdAt: at,
      ...batch.get(walletPath(uid)),
      referralCode: newWalletId(store),
      updatedAt: at,
    });
  });
  return { ok: true };
}

/** Ends the holds of a withdrawal or bid, and returns their amounts. */
export function releaseMoney(batch: Batch, uid: string, source: string): number[] {
  const { held } = storedWallet(batch, uid);
  const released = held.filter((each) => each.source === source);
  if (released.length > 0) {
    batch.update(walletPath(uid), { held: held.filter((each) => !released.includes(each)) });
  }
  return released.map(({ amountBdt }) => amountBdt);
}

/**
 * Keeps money that its owner took back from being spent, so that it can be deducted again if staff
 * have already sent it.
 */
export function holdMoney(
  batch: Batch,
  uid: string,
  { source, amountBdt, now }: { source: string; amountBdt: number; now: number },
): void {
  const held = heldMoney(storedWallet(batch, uid), now);
  const untilMs = now + HOLD_MS;
  batch.update(walletPath(uid), { held: [...held, { source, amountBdt, untilMs }] });
}

type Movement = {
  lite?: number;
  /** The part of `lite` that is a welcome credit. */
  welcome?: number;
  money?: number;
  type: LedgerType;
  /** A short text for the wallet's owner. */
  note: Bilingual;
  now: number;
};

/**
 * Changes a wallet's balances and adds the movement to its ledger. All balance changes go through
 * this function.
 */
export function moveWalletMoney(batch: Batch, uid: string, movement: Movement): void {
  const { lite = 0, welcome = 0, money = 0, type, note, now } = movement;
  const path = walletPath(uid);
  const wallet = batch.get(path);
  const liteBdt = asNumber(wallet?.liteBdt) + lite;
  const balanceBdt = asNumber(wallet?.balanceBdt) + money;
  const welcomeBdt = Math.min(liteBdt, asNumber(wallet?.welcomeBdt) + welcome);
  if ((lite < 0 && liteBdt < 0) || (money < 0 && balanceBdt < 0)) {
    reject("failed-precondition", {
      en: "There is not enough money in your Zem Wallet.",
      bn: "আপনার Zem Wallet-এ যথেষ্ট টাকা নেই।",
    });
  }
  const at = new Time(now);
  batch.set(path, {
    uid,
    referralCode: "",
    createdAt: at,
    ...wallet,
    liteBdt,
    welcomeBdt,
    balanceBdt,
    updatedAt: at,
  });
  for (const [pocket, amountBdt] of Object.entries({ lite, money })) {
    if (amountBdt !== 0) {
      batch.add(`${path}/ledger`, {
        type,
        pocket,
        amountBdt,
        note: note.en,
        noteBn: note.bn,
        createdAt: at,
      });
    }
  }
}
