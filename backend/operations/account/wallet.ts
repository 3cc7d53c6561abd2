import { asNumber } from "../../../src/lib/records";
import { Time } from "../../platform/values";
import type { Batch } from "../../store";

export type Pockets = { lite: number; money: number };

type Movement = Pockets & {
  /** The kind of movement, such as "order_paid". */
  type: string;
  /** A short text that the wallet's owner reads. */
  note: string;
  now: number;
};

/** Adds to somebody's pockets, or takes out of them, and writes it into the wallet's ledger. */
export function moveWalletMoney(batch: Batch, uid: string, movement: Movement): void {
  const { lite, money, type, note, now } = movement;
  const path = `v4Wallets/${uid}`;
  const wallet = batch.get(path);
  const createdAt = new Time(now);
  batch.set(path, {
    uid,
    referralCode: "",
    createdAt,
    ...wallet,
    liteBdt: asNumber(wallet?.liteBdt) + lite,
    balanceBdt: asNumber(wallet?.balanceBdt) + money,
    updatedAt: createdAt,
  });
  for (const [pocket, amountBdt] of Object.entries({ lite, money })) {
    if (amountBdt !== 0) {
      batch.add(`${path}/ledger`, { type, pocket, amountBdt, note, createdAt });
    }
  }
}
