/*
 * Lists checkouts as plain data, in three groups parted by blank lines, from payment still awaited
 * to refunded. An entry says which pieces were bought, how many days ago, and how far the order
 * has come. One status covers all pieces unless "ahead" names a piece that has moved on: in "one
 * of two has left" the charger is shipped while the power bank is still ready to ship. An address
 * falls back to an empty object because reading SHOPPERS by index may yield undefined.
 */
import type { Checkout } from "./order-progress";
import { SHOPPERS } from "./sales";

/**
 * Passed as "more" by the two orders that await shurjoPay, whereas the cash orders set
 * paymentMethod directly. Both entries share this one object, so changing it in place would affect
 * both.
 */
const card = { paymentMethod: "shurjopay" };

/** Orders that each sample seller must send or has just sent, alone or together in one parcel. */
export const CHECKOUTS_TO_SEND: Checkout[] = [
  {
    name: "cash, three things in one parcel",
    pieces: [
      ["phone-case", 1],
      ["yoga-mat", 1],
      ["car-wax", 2],
    ],
    daysAgo: 1.2,
    status: "ready_to_ship",
    paymentMethod: "cod",
    address: SHOPPERS[1] ?? {},
  },
  {
    name: "one of two has left",
    pieces: [
      ["charger", 1],
      ["power-bank", 2],
    ],
    daysAgo: 1.5,
    status: "ready_to_ship",
    ahead: { charger: "shipped" },
    address: SHOPPERS[0] ?? {},
  },
  {
    name: "packing two things",
    pieces: [
      ["lantern", 1],
      ["colour-film", 1],
    ],
    daysAgo: 0.8,
    status: "processing",
    address: SHOPPERS[2] ?? {},
    more: { buyerNote: "Please ring the bell twice, my mother opens slowly." },
  },
  {
    name: "card, for earbuds",
    pieces: [["earbuds", 1]],
    daysAgo: 0.2,
    status: "awaiting_shurjopay",
    address: SHOPPERS[5] ?? {},
    more: card,
  },

  {
    name: "cash, two bottles in one parcel",
    pieces: [
      ["sunscreen", 1],
      ["toner", 2],
    ],
    daysAgo: 0.6,
    status: "confirmed",
    paymentMethod: "cod",
    address: SHOPPERS[3] ?? {},
  },
  {
    name: "scarf, packed",
    pieces: [["scarf", 1]],
    daysAgo: 1.1,
    status: "ready_to_ship",
    address: SHOPPERS[4] ?? {},
  },
  {
    name: "hair oil, sent",
    pieces: [["hair-oil", 1]],
    daysAgo: 1.3,
    status: "shipped",
    address: SHOPPERS[6] ?? {},
  },
  {
    name: "card, for a tote",
    pieces: [["tote", 1]],
    daysAgo: 0.3,
    status: "awaiting_shurjopay",
    address: SHOPPERS[2] ?? {},
    more: card,
  },

  {
    name: "clay pot, sent",
    pieces: [["clay-pot", 1]],
    daysAgo: 1.3,
    status: "shipped",
    address: SHOPPERS[5] ?? {},
  },
  {
    name: "noodle bowls, near",
    pieces: [["noodle-bowls", 1]],
    daysAgo: 2.1,
    status: "in_transit",
    address: SHOPPERS[0] ?? {},
  },
  {
    name: "vase, broken",
    pieces: [["flower-vase", 1]],
    daysAgo: 15,
    status: "refunded",
    address: SHOPPERS[3] ?? {},
  },
];
