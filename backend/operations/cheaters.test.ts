/*
 * Plays random games in which a gang of accounts trades and cheats, and checks after each step
 * that their total gain is no more than the gifts open to honest customers. The seed identifies a
 * game, and a failure prints the gang's log of moves.
 */
import { expect, test } from "vitest";
import { LEDGER_ENTRY } from "../../src/account/wallet-ledger";
import { sumOf } from "../../src/lib/numbers";
import { ENDED_ORDER_STATUSES, isAt } from "../../src/order/status";
import { openGang } from "../testing/simulation/cheaters";

/** `CHEATERS=2000 npx vitest run cheaters` plays many more games. */
const GAMES = Number(process.env.CHEATERS) || 6;
const STEPS = 300;

const GIFTS = ["referral_completed_bonus", "affiliate_payout"];

/** What anybody gets by honest trade: coupons, points, welcome credits and rewards. */
function giftsBdt({ store, orders }: ReturnType<typeof openGang>): number {
  // Walks from each wallet to its ledger, because the entries are stored below the wallets.
  const entries = store
    .find({ collection: "v4Wallets" })
    .flatMap(({ path }) => store.find({ collection: `${path}/ledger` }))
    .map(({ data }) => LEDGER_ENTRY(data));
  // Only credits count, so a gift that is later taken back still raises the allowance.
  const given = entries.filter(
    ({ type, pocket, amountBdt }) =>
      amountBdt > 0 &&
      (GIFTS.includes(type) ||
        (pocket === "lite" && ["purchase_points", "referral_welcome_bonus"].includes(type))),
  );
  // Discounts count only for orders that haven't ended.
  const standing = orders().filter((order) => !isAt(ENDED_ORDER_STATUSES, order));
  return (
    sumOf(given, ({ amountBdt }) => amountBdt) +
    sumOf(standing, ({ zemoraDiscountBdt }) => zemoraDiscountBdt)
  );
}

// The seeds are 0 to GAMES - 1, so six games use 0 to 5.
test.each(Array.from({ length: GAMES }, (_, seed) => seed))(
  "people who cheat together earn no more than by honest trade: %i",
  async (seed) => {
    const gang = openGang(seed);
    for (let step = 0; step < STEPS; step++) {
      await gang.goOn();
      const earnedBdt = gang.gainBdt() + gang.walletsBdt();
      // Without a gain the bound is simply 0, which saves reading all ledgers at that step.
      const giftBdt = earnedBdt > 0 ? giftsBdt(gang) : 0;
      expect(earnedBdt, gang.log.join("\n")).toBeLessThanOrEqual(giftBdt);
    }
    // These shop orders must bring no discount, points or affiliate earnings.
    const own = gang
      .orders()
      .filter(({ kind, buyerId }) => kind === "shop" && buyerId === "second");
    for (const { id, zemoraDiscountBdt, points } of own) {
      expect([zemoraDiscountBdt, points], gang.log.join("\n")).toEqual([0, null]);
      expect(gang.store.get(`affiliateEarnings/${id}`)).toBeNull();
    }
    gang.close();
  },
);
