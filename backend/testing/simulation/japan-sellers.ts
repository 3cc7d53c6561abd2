import { ZEM_LOGISTICS_METHOD } from "../../../src/auction/auction-listing";
import { isAt, PAID_ORDER_STATUSES } from "../../../src/order/status";
import { sellLot } from "../../operations/auction/sell-lot";
import { lotPath, storedLot } from "../../operations/auction/stored-lots";
import { openLot } from "../auction";
import { CUSTOMERS, type RandomActions, type World } from "./world";

export const SELLER_IN_JAPAN = "haruto";

/** A rate that gives whole Taka. */
const YEN_RATE = 0.5;

/** A seller in Japan sells lots and is paid in Yen once Zemora's office there has received them. */
export function japanSellerActions(world: World): RandomActions {
  const { dice, shop, purse, log, newName, anyOrder, asTeam } = world;
  const { store } = shop;
  const anyFromJapan = () =>
    anyOrder((order) => order.japanSale !== null && isAt(PAID_ORDER_STATUSES, order));

  return {
    winFromJapan() {
      const id = newName("teapot");
      const buyerId = dice.pick(CUSTOMERS);
      const japan = {
        rate: YEN_RATE,
        startingBidJpy: 1_000,
        prefecture: "Tokyo",
        weightKg: 1,
        // For a phone, staff have to find out the shipping cost first.
        itemKind: dice.pick(["kitchenware", "mobile"]),
        deliveryOffer: dice.pick(["winner", "free", "part"]),
        sellerCoversJpy: 400,
      };
      const lot = openLot({ sellerId: SELLER_IN_JAPAN, title: "Teapot", location: "Japan", japan });
      store.write((batch) => {
        batch.set(lotPath(id), { ...lot, shippingMethod: ZEM_LOGISTICS_METHOD });
        const listing = storedLot(batch, id);
        const sale = { bidderId: buyerId, amountBdt: 100 * (20 + dice.below(50)) };
        if (listing) sellLot(batch, listing, sale, { now: Date.now() });
      });
      log.push(`${buyerId} has won ${id}`);
    },

    setWay() {
      const { id: orderId, japanSale } = anyFromJapan();
      return asTeam("japanSellerParcel", {
        orderId,
        action: "delivery",
        deliveryBdt: dice.pick([600, 1_000, 1_400]),
        ...(japanSale?.deliveryBdt && { correctsBdt: japanSale.deliveryBdt }),
      });
    },

    checkLot: () => asTeam("japanSellerParcel", { orderId: anyFromJapan().id, action: "checked" }),

    async payYen() {
      const { id: orderId, japanSale } = anyFromJapan();
      await asTeam("japanSellerParcel", { orderId, action: "paid" });
      if (japanSale?.payout !== "paid") {
        purse.gainBdt -= (japanSale?.sellerNetJpy ?? 0) * YEN_RATE;
      }
    },
  };
}
