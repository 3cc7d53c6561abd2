import { dhakaDayKey } from "../../../src/lib/time";
import { B2B_ORDER } from "../../../src/quotation/business/order";
import { Time } from "../../platform/values";
import type { RandomActions, World } from "./world";

/** What only owners do: business orders, costs and expenses. */
export function ownerActions(world: World): RandomActions {
  const { dice, shop, choose, anyOrder, chooseSeen, send, newName, log } = world;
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

    /** Enters an advance payment, or by mistake a payment of somebody else. */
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

    /** Enters some or all costs of an order. An empty field removes what was entered. */
    enterCosts() {
      const { id, kind } = anyOrder((order) => order.kind !== "deposit");
      const actualJpy = dice.pick([8_500, 9_000, 9_700]);
      save(`taliKhata/${id}`, {
        ...(kind === "proxy" && { actualJpy, marketRate: 0.78, shippingCostBdt: 1_900 }),
        courierCostBdt: dice.pick([80, 120, null]),
        paymentChargeBdt: dice.pick([0, 15, null]),
        otherCostBdt: dice.pick([40, null]),
        updatedAt: new Time(Date.now()),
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
