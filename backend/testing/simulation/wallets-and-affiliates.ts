/*
 * Lets customers, sellers and affiliates move money through wallets, coupons, commissions and
 * payouts, with staff paying out or refusing. Building the actions first writes the wallets,
 * affiliates, coupons and settings they rely on; after that, each action reads the store afresh,
 * since others change the same records in between. Requests for money leave purse.gainBdt alone:
 * it falls only when staff pay. What a seller pays back arrives as a transfer and is not booked in
 * the purse.
 */
import { WITHDRAWAL } from "../../../src/account/wallet";
import { AFFILIATE_PAYOUT } from "../../../src/affiliate/commission";
import { PAYOUT } from "../../../src/seller/payout";
import { sellerBalances } from "../../../src/seller/seller-balance";
import { beginSettling, settledBalance } from "../../../src/seller/settling";
import { checkout, coupon } from "../shop";
import { CUSTOMERS, type RandomActions, type World } from "./world";

const SELLERS = ["tanvir", "farzana"];

/** One of them is also a customer, one a seller. */
export const AFFILIATES = ["rafi", "tanvir", "nadia"];

/**
 * The position in this list becomes the last digit of the account number in withdraw, which keeps
 * the people apart there.
 */
export const WALLET_OWNERS = [...CUSTOMERS, ...SELLERS, "nadia"];

/**
 * Makes "ZEM-RAFI" of "rafi". The setup and the actions share it, so the codes used later exist.
 * Affiliate codes are different: they have no prefix.
 */
const codeOf = (uid: string): string => `ZEM-${uid.toUpperCase()}`;

/** People use wallets and coupons, affiliates withdraw their earnings, and staff pay them out. */
export function walletAndAffiliateActions(world: World): RandomActions {
  const { dice, shop, purse, choose, call, asTeam, newName, send, chooseSeen, orders } = world;
  const { store } = shop;

  store.write((batch) => {
    for (const uid of WALLET_OWNERS) {
      // A wallet that is already there keeps its balances, such as the 3,000 of mina; a person
      // without one starts at zero.
      const wallet = batch.get(`v4Wallets/${uid}`) ?? { uid, balanceBdt: 0, liteBdt: 0 };
      batch.set(`v4Wallets/${uid}`, { ...wallet, referralCode: codeOf(uid) });
    }
    for (const [at, uid] of AFFILIATES.entries()) {
      const member = { name: uid, code: uid.toUpperCase(), status: "approved" };
      // The index ends the number, so no two affiliates share one.
      batch.set(`affiliates/${uid}`, { ...member, bkash: `0181100090${at}` });
    }
    for (const [path, data] of [
      coupon("new100"),
      coupon("store50", { sellerId: "tanvir", scope: "seller", value: 50 }),
    ]) {
      batch.set(path, data);
    }
    // With a minimum of 1 and no days on hold, even small and fresh earnings can be withdrawn
    // during the simulated days.
    batch.set("config/affiliate", { minPayoutBdt: 1, holdDays: 0 });
  });

  // The id is spread in last, so the record's own id wins over a field of that name in the data.
  const withdrawals = () =>
    store
      .find({ collection: "v4WalletWithdrawals" })
      .map(({ id, data }) => ({ ...WITHDRAWAL(data), id }));
  const affiliatePayouts = () =>
    store
      .find({ collection: "affiliatePayouts" })
      .map(({ id, data }) => ({ ...AFFILIATE_PAYOUT(data), id }));

  return {
    /** Orders with a coupon of Zemora, of a seller, or both. */
    useCoupon() {
      const buyer = dice.pick(CUSTOMERS);
      const wish = checkout({
        addressId: buyer === "mina" ? "dhaka" : "foreign",
        items: ["kettle", "lamp"].map((productId) => ({ productId, quantity: 1 })),
        couponCodes: dice.pick([["NEW100"], ["STORE50"], ["NEW100", "STORE50"]]),
      });
      return call(buyer, "placeV4ShopCartOrder", wish);
    },

    invite() {
      // Both people are drawn independently, so a customer may try to redeem their own code.
      const code = codeOf(dice.pick(WALLET_OWNERS));
      return call(dice.pick(CUSTOMERS), "redeemV4Referral", { code });
    },

    giveLite() {
      // The receiver may turn out to be the sender, and 300 may be more than the sender has.
      const gift = { to: codeOf(dice.pick(WALLET_OWNERS)), amountBdt: dice.pick([10, 50, 300]) };
      return call(dice.pick(WALLET_OWNERS), "walletLiteSend", gift);
    },

    withdraw() {
      const uid = dice.pick(WALLET_OWNERS);
      const balanceBdt = Number(store.get(`v4Wallets/${uid}`)?.balanceBdt);
      // Asks for a fixed sum, the whole balance, or one taka more than the wallet holds: with
      // 3,000 that is 500, 3,000 or 3,001.
      return call(uid, "walletWithdrawRequest", {
        amountBdt: dice.pick([500, balanceBdt, balanceBdt + 1]),
        method: "bkash",
        // People with the same number count as one.
        account: { number: `0171100010${WALLET_OWNERS.indexOf(uid)}`, name: uid },
      });
    },

    cancelWithdrawal() {
      // Withdrawals in any state are drawn, also those already paid or rejected, and the request
      // comes from their owner.
      const { id, uid } = choose(withdrawals());
      return call(uid, "walletWithdrawCancel", { id });
    },

    /** Staff may do this although the customer has cancelled meanwhile. */
    async sendWithdrawal() {
      const { id, amountBdt, status } = choose(withdrawals());
      await asTeam("adminWalletWithdrawals", { action: "paid", id, refTrx: `SENT${id}` });
      // The status dates from before the call. If the withdrawal was paid already, its sum has
      // left the purse and must not be taken out again.
      if (status !== "paid") purse.gainBdt -= amountBdt;
    },

    refuseWithdrawal() {
      const { id } = choose(withdrawals());
      return asTeam("adminWalletWithdrawals", { action: "reject", id, reason: "Number is closed" });
    },

    follow() {
      // rafi is both customer and affiliate, so he may follow his own code.
      const code = dice.pick(AFFILIATES).toUpperCase();
      return call(dice.pick(CUSTOMERS), "affiliateTouch", { code });
    },

    withdrawEarnings() {
      const method = dice.pick(["wallet", "bkash"] as const);
      return call(dice.pick(AFFILIATES), "affiliateWithdraw", { method });
    },

    /** Staff may do this although a colleague has rejected it meanwhile. */
    async payAffiliate() {
      const { id: payoutId, amountBdt, status } = choose(affiliatePayouts());
      await call("owner", "affiliateAdmin", { action: "payoutPaid", payoutId, trxId: "EARNED123" });
      // As with withdrawals, only the change to "paid" costs money; confirming it again does not.
      if (status !== "paid") purse.gainBdt -= amountBdt;
    },

    refuseAffiliate() {
      const { id: payoutId } = choose(affiliatePayouts());
      const reason = "Number is closed";
      return call("owner", "affiliateAdmin", { action: "payoutReject", payoutId, reason });
    },

    /** Zemora pays the seller, or the seller pays back. */
    async settleSeller() {
      const payouts = store
        .find({ collection: "v4Payouts" })
        .map(({ id, data }) => ({ ...PAYOUT(data), id }));
      const balance = choose(sellerBalances(orders(), payouts));
      // The fresh name gives each settling its own id, and the same settling is then passed on to
      // the payout or the collection.
      const settling = beginSettling(newName("settling-"), balance);
      const { sellerId, outstandingBdt } = settledBalance(settling);
      // Above zero, Zemora owes the seller and the money leaves the purse. Zero or less takes the
      // other branch: −700 means that the seller sends 700.
      if (outstandingBdt > 0) {
        await call("owner", "createV4Payout", settling);
        purse.gainBdt -= outstandingBdt;
      } else {
        // Sometimes an owner enters the payment of somebody else by mistake.
        const isWrong = dice.below(3) === 0;
        const transfer = isWrong ? chooseSeen() : send(sellerId, -outstandingBdt);
        // A transfer just sent is still unseen. The mark keeps chooseSeen from offering it again
        // before its message has arrived.
        transfer.isSeen = true;
        // Only somebody else's transfer can be too small. For a debt of 700, one of 500 ends the
        // action here without an error, while one of 900 is recorded.
        if (transfer.amountBdt < -outstandingBdt) return;
        const sent = { method: "bkash", trxId: transfer.trxId } as const;
        await call("owner", "recordV4CodFeeCollection", { ...settling, ...sent });
      }
    },
  };
}
