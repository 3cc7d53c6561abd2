import { dhakaDayKey } from "../../src/lib/time";
import { B2B_ORDER } from "../../src/quotation/business/order";
import type { BusyPlace, BusySteps } from "./busy-place";

/** What the owners alone write down: business orders, and what Zemora has spent. */
export function ownersSteps(place: BusyPlace): BusySteps {
  const { dice, shop, choose, anyOrder, chooseSeen, send, newName, log } = place;
  const { store } = shop;
  const businessOrders = () =>
    store.find({ collection: "b2bOrders" }).map(({ path, data }) => ({ path, ...B2B_ORDER(data) }));
  const save = (path: string, fields: object) => {
    log.push(`owner saves ${path} ${JSON.stringify(fields)}`);
    shop.writeAs("owner", path, { ...fields });
  };

  return {
    businessOrder() {
      const ref = newName("B2B-");
      save(`b2bOrders/${ref}`, { ref, company: "Akash Traders", status: "confirmed", paidBdt: 0 });
    },

    /** Half of it in advance, or somebody else's money by mistake. */
    payBusiness() {
      const { path, paidBdt, paymentTrxIds } = choose(businessOrders());
      const transfer = dice.below(3) > 0 ? send("akash", 5_000) : chooseSeen();
      transfer.isSeen = true;
      save(path, {
        paidBdt: paidBdt + transfer.amountBdt,
        paymentTrxIds: [...paymentTrxIds, transfer.trxId],
      });
    },

    cancelBusiness: () => save(choose(businessOrders()).path, { status: "cancelled" }),

    /** Some of it, or all that an order from Japan has cost. An empty box takes back what was said. */
    enterCosts() {
      const { id, kind } = anyOrder((order) => order.kind !== "deposit");
      const actualJpy = dice.pick([8_500, 9_000, 9_700]);
      save(`taliKhata/${id}`, {
        ...(kind === "proxy" && { actualJpy, marketRate: 0.78, shippingCostBdt: 1_900 }),
        courierCostBdt: dice.pick([80, 120, null]),
        paymentChargeBdt: dice.pick([0, 15, null]),
        otherCostBdt: dice.pick([40, null]),
      });
    },

    spend() {
      const month = dhakaDayKey(Date.now()).slice(0, 7);
      const amountBdt = dice.pick([900, 12_000]);
      save(`taliExpenses/${newName("rent")}`, { month, category: "Rent", amountBdt, note: "" });
    },

    takeExpenseBack() {
      const { path } = choose(store.find({ collection: "taliExpenses" }));
      store.write((batch) => batch.delete(path));
    },
  };
}
