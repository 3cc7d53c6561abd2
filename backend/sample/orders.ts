import type { OrderStatus } from "../../src/order/status";
import { PROXY_CATALOG } from "../../src/proxy/catalog";
import { type Plain, Time } from "../platform/values";
import { PEOPLE } from "./people";

const DAY_MS = 86_400_000;
const { uid: buyerId, name: buyerName, phone: buyerPhone } = PEOPLE.customer;
const buyerAddress = "House 12, Road 5, Dhanmondi, Dhaka 1205";

/** What the sample customer has asked for: the thing, how many days ago, and the order it became. */
const WISHES: [productId: string, daysAgo: number, order: OrderStatus | null][] = [
  ["hario-v60-wood", 1, null],
  ["audio-technica-m50x", 2, "awaiting_bkash_confirmation"],
  ["casio-gshock-gwm5610u", 9, "processing"],
  ["onitsuka-mexico-66", 21, "in_transit"],
  ["pentax-k1000", 64, "completed"],
  ["shiseido-ultimune", 118, "completed"],
  ["prx-seiko-01", 203, "completed"],
];

function documentsOf([productId, daysAgo, status]: (typeof WISHES)[number]): [string, Plain][] {
  const product = PROXY_CATALOG.find(({ id }) => id === productId);
  if (!product) throw new Error(`There is no sample product "${productId}"`);
  const { title, marketplace, jpyPrice, productCostBdt, feeBdt, subtotalBdt } = product;
  const id = `sample-proxy-${productId}`;
  const createdAt = new Time(Date.now() - daysAgo * DAY_MS);
  const common = {
    id,
    buyerId,
    buyerName,
    buyerPhone,
    buyerAddress,
    quantity: 1,
    subtotalBdt,
    createdAt,
    updatedAt: createdAt,
  };
  const request: Plain = {
    ...common,
    productId,
    productTitle: title,
    marketplace,
    jpyPrice,
    productCostBdt,
    feeBdt,
    shippingBdt: 0,
    quoteNote: "",
    status: status ? "accepted" : "quoted",
    ...(status && { orderId: id }),
  };
  const order: Plain = {
    ...common,
    kind: "proxy",
    itemId: id,
    itemTitle: title,
    category: "Zem Proxy",
    sellerId: "zemora-proxy",
    buyerNote: "",
    unitPriceBdt: subtotalBdt,
    discountBdt: 0,
    totalBdt: subtotalBdt,
    walletAppliedBdt: 0,
    zemoraFeeBdt: subtotalBdt,
    sellerFeeRatePct: 100,
    sellerPayoutBdt: 0,
    status,
    paymentMethod: "bkash_manual",
  };
  return [
    [`v4ProxyRequests/${id}`, request],
    ...(status ? [[`v4Orders/${id}`, order] as [string, Plain]] : []),
  ];
}

/** Requests and orders of the sample customer, keyed by document path. */
export const orderDocuments: Record<string, Plain> = Object.fromEntries(
  WISHES.flatMap(documentsOf),
);
