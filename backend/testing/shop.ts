import { inEnglish } from "../../src/lib/sentence";
import type { Operations } from "../../src/operations";
import { OWNER_EMAILS } from "../../src/platform/settings";
import type { SentFields } from "../../src/platform/write-operation";
import { authorize } from "../authorize";
import { createBackend } from "../backend";
import { createOperations } from "../operations";
import { backfillTrackingKeys } from "../operations/order/tracking-keys";
import { writeDocuments } from "../operations/write";
import { createOperationsService } from "../platform/operations-service";
import { type Plain, Time, toFields } from "../platform/values";
import { person } from "./access";
import { serve } from "./serve";

const product = (sellerId: string, fields: Plain): Plain => ({
  sellerId,
  title: "Kettle",
  categorySummary: "Home Appliances",
  priceBdt: 1_000,
  stock: 10,
  variants: [],
  variantStock: {},
  soldCount: 0,
  status: "active",
  ...fields,
});

const address = (userId: string, district: string): Plain => ({
  userId,
  recipientName: "Mina Rahman",
  phone: "01711000001",
  street: "Road 5",
  area: "Dhanmondi",
  district,
  postalCode: "",
});

/** A new seller, who doesn't pay commission yet. */
const seller = (email: string): Plain => ({
  email,
  isSellerApproved: true,
  sellerApprovedAt: new Time(Date.now()),
});

/** A small shop: two sellers, the buyer Mina, addresses in and outside Dhaka. */
const DOCUMENTS: Record<string, Plain> = {
  "v4Users/tanvir": seller("tanvir@example.com"),
  "v4Users/farzana": seller("farzana@example.com"),
  "v4Users/mina": { email: "mina@example.com", isSellerApproved: false },
  "v4SellerProducts/kettle": product("tanvir", {}),
  "v4SellerProducts/lamp": product("tanvir", { title: "Lamp", priceBdt: 450 }),
  "v4SellerProducts/soap": product("farzana", {
    title: "Soap",
    categorySummary: "Health & Beauty",
    priceBdt: 300,
    stock: 5,
    variants: [
      { id: "yuzu___", color: "Yuzu", size: "", sku: "", priceBdt: 300 },
      { id: "rice___", color: "Rice", size: "", sku: "", priceBdt: 350 },
    ],
    variantStock: { yuzu___: 2, rice___: 3 },
  }),
  "v4Addresses/dhaka": address("mina", "Dhaka"),
  "v4Addresses/sylhet": address("mina", "Sylhet"),
  "v4Addresses/foreign": { ...address("rafi", "Dhaka"), phone: "01811000002" },
  "config/orderSettings": { bkashNumber: "01811555010" },
};

/** A stored coupon of the service, ৳100 off unless told otherwise. */
export const coupon = (id: string, fields: Plain = {}): [path: string, data: Plain] => [
  `v4Coupons/${id}`,
  {
    code: id.toUpperCase(),
    sellerId: null,
    scope: "platform",
    title: "",
    discountType: "fixed",
    value: 100,
    isPublic: true,
    active: true,
    usedCount: 0,
    ...fields,
  },
];

export const emailOf = (uid: string): string =>
  (uid === "owner" && OWNER_EMAILS[0]) || `${uid}@example.com`;

type Payload<Name extends keyof Operations> = Parameters<Operations[Name]>[0];

/** Operations that store what they find outdated before their own changes. */
const UPDATES_FIRST: (keyof Operations)[] = ["incomingPaymentAction"];

/**
 * The whole back end in memory, with its triggers and schedules, and a way to call its operations.
 * After a crash between two commits, a repeated call could take the work for done, and the notices
 * would be missing. So a call may make only one.
 */
export function openShop(more: Record<string, Plain> = {}) {
  const backend = createBackend({ folder: null, passwordCost: 2 });
  const { store, accounts, files, outbox, documents } = backend;
  documents.setAll(Object.entries({ ...DOCUMENTS, ...more }));
  backfillTrackingKeys(store);
  const run = createOperations({ store, accounts, files, outbox });
  let commits = 0;
  documents.onCommit(() => commits++);
  return {
    ...backend,

    call: <Name extends keyof Operations>(
      uid: string | null,
      name: Name,
      payload: Payload<Name>,
    ): Promise<ReturnType<Operations[Name]>> => {
      const before = commits;
      const answer = run(name, payload, uid ? person(uid, emailOf(uid)) : null);
      if (commits > before + 1 && !UPDATES_FIRST.includes(name)) {
        throw new Error(`${name} has to store its changes at once: use "store.together".`);
      }
      return answer as Promise<ReturnType<Operations[Name]>>;
    },

    /** Changes fields of a document as a browser would: the access rules apply. */
    writeAs(uid: string | null, path: string, fields: Plain) {
      const caller = authorize(uid ? person(uid, emailOf(uid)) : null, store);
      const sent = toFields(fields) as SentFields;
      const write = { path, kind: "change", fields: sent, mayBeNew: true } as const;
      writeDocuments({ writes: [write], seen: [] }, { caller, store });
    },

    /** Serves the operations over HTTP. The user's id serves as token. */
    serve: () =>
      serve(createOperationsService({ run, readToken: (uid) => (uid ? person(uid, "") : null) })),

    ordersOf: (buyerId: string) =>
      store.find({
        collection: "v4Orders",
        where: [{ field: "buyerId", op: "==", value: buyerId }],
      }),

    /** The types of a person's notifications, in alphabetical order. */
    noticesOf: (userId: string) =>
      store
        .find({
          collection: "v4Notifications",
          where: [{ field: "userId", op: "==", value: userId }],
        })
        .map(({ data }) => String(data.type))
        .sort(),

    /** A payment arrives on Zemora's bKash account. */
    receive(trxId: string, amountBdt: number) {
      store.write((batch) =>
        batch.set(`incomingPayments/bkash-${trxId}`, {
          channel: "bkash",
          trxId,
          amountBdt,
          sender: "",
          matched: false,
          orderIds: [],
          atMs: Date.now(),
          createdAt: new Time(Date.now()),
        }),
      );
    },
  };
}

export type TestShop = ReturnType<typeof openShop>;

/** A checkout request by Mina: one kettle to Dhaka, unless `changes` say otherwise. */
export const checkout = (
  changes: Partial<Payload<"placeV4ShopCartOrder">> = {},
): Payload<"placeV4ShopCartOrder"> => ({
  items: [{ productId: "kettle", quantity: 1 }],
  addressId: "dhaka",
  requestId: crypto.randomUUID(),
  paymentMethod: "bkash",
  ...changes,
});

/** Places orders and returns their ids. Throws if the checkout is refused. */
export async function order(shop: TestShop, changes?: Parameters<typeof checkout>[0]) {
  const placed = await shop.call("mina", "placeV4ShopCartOrder", checkout(changes));
  if (!placed.ok) throw new Error(inEnglish(placed.reason));
  return placed.orderIds;
}
