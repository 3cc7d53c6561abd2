/*
 * Checks who may send, quote, answer, reopen and delete requests for items, using one set of
 * stored records and one `mayWrite`. Helpers build the complete records of a write: `sent` for new
 * requests, `moved` for changes to stored ones, and `accepted` for a request together with its
 * order. The table then pairs each write with a caller and the expected answer.
 */
import { expect, test } from "vitest";
import { newOrderFields } from "../../src/order/new-order";
import { acceptedQuoteInput } from "../../src/order/proxy-order";
import { ALL_MANAGE_PERMISSIONS } from "../../src/staff/rules";
import type { Caller } from "../caller";
import { type Plain, Time } from "../platform/values";
import { accessTo, person } from "../testing/access";

const buyer = person("buyer", "buyer@example.com");
const stranger = person("stranger", "stranger@example.com");
const manager = person("manager", "manager@example.com");

const now = () => new Time(Date.now());

const request = (status: string): Plain => ({
  buyerId: "buyer",
  buyerName: "Mina",
  buyerPhone: "01711000001",
  status,
  productTitle: "Camera",
  marketplace: "Mercari",
  jpyPrice: 21_500,
  quantity: 1,
});

/**
 * The subtotal equals the sum in `offer`.
 */
const quoted = { ...request("quoted"), subtotalBdt: 21_050 };

/**
 * Each status is also the id of a stored request, so `moved("declined", …)` starts from a declined
 * one.
 */
const STATUSES = ["pending_review", "quoted", "clarification_requested", "accepted", "declined"];

/**
 * `kettle` and `camera` occupy the ids of an order and a lot. A request passes its id on to its
 * order, so a new request under either id is refused. `priced` already has a variant, while `open`
 * still needs one.
 */
const stored: Record<string, Plain> = {
  "adminUsers/manager": { status: "active", permissions: ALL_MANAGE_PERMISSIONS },
  ...Object.fromEntries(STATUSES.map((status) => [`v4ProxyRequests/${status}`, request(status)])),
  "v4ProxyRequests/priced": { ...quoted, variant: "64 GB" },
  "v4ProxyRequests/open": { ...quoted, needsChoice: true },
  "v4Orders/kettle": { kind: "shop", buyerId: "buyer", status: "confirmed" },
  "v4AuctionListings/camera": { sellerId: "seller", status: "open" },
};

const { mayWrite } = accessTo(stored);

/**
 * `id` sets both the path and the field, and `changes` can replace any default.
 */
const sent = (changes: Plain = {}, id = "new") => ({
  [`v4ProxyRequests/${id}`]: {
    ...request("pending_review"),
    id,
    createdAt: now(),
    updatedAt: now(),
    ...changes,
  },
});

/**
 * Points to `new` as the first item of its batch. The rule wants that first item to be created in
 * the same write, so `second` alone fails, and so does a batch that names the stored request
 * `quoted`.
 */
const second = { batchId: "new", batchSize: 2 };
const estimate = { itemBdt: 900, deliveryBdt: null, deliveryMode: "weigh", feeBdt: 450 };

const moved = (id: string, changes: Plain) => ({
  [`v4ProxyRequests/${id}`]: { ...stored[`v4ProxyRequests/${id}`], updatedAt: now(), ...changes },
});

/** Creates the order together with the accepted quote, as the site does. */
const accepted = (id: string, changes: Plain = {}) => ({
  ...moved(id, { status: "accepted", orderId: id, ...changes }),
  [`v4Orders/${id}`]: {
    ...newOrderFields(acceptedQuoteInput(id, stored[`v4ProxyRequests/${id}`] ?? {}), id, null, 0),
    createdAt: now(),
    updatedAt: now(),
  },
});

const declined = { status: "declined", declineReason: "" };
const asked = { status: "clarification_requested", customerQuestion: "Is it new?" };
/**
 * 17,000 + 2,550 + 1,500 = 21,050. The row with 21,000 keeps these parts and fails only because
 * the sum is wrong.
 */
const offer = {
  status: "quoted",
  productCostBdt: 17_000,
  feeBdt: 2_550,
  shippingBdt: 1_500,
  subtotalBdt: 21_050,
  quoteNote: "",
};
const seen = () => ({ staffSeenAt: now() });
/**
 * Reopening also sets `staffSeenAt`, which staff may change by itself even on an accepted request.
 * The move back to `pending_review` is what fails there.
 */
const reopened = () => ({ status: "pending_review", ...seen() });

// The two acceptances with a variant show the difference: `priced` has 64 GB, so 1 TB would be
// bought at the wrong price and is refused, while `open` has no variant yet and may become Red. A
// null record stands for a deletion, which depends on the stored status: `declined` may go,
// `quoted` may not.
test.each<[string, Caller, Record<string, Plain | null>, boolean]>([
  ["a customer asks for an item", buyer, sent(), true],
  ["with the price that was shown", buyer, sent({ estimate }), true],
  ["several together", buyer, { ...sent({ batchId: "new" }), ...sent(second, "second") }, true],
  ["not the second alone", buyer, sent(second, "second"), false],
  ["nor after the first", buyer, sent({ batchId: "quoted" }), false],
  ["not for somebody else", stranger, sent(), false],
  ["not as quoted", buyer, sent({ status: "quoted" }), false],
  ["not with a quote", buyer, sent({ subtotalBdt: 1 }), false],
  ["not as priced by the back end", buyer, sent({ autoQuote: { status: "quoted" } }), false],
  ["not for half a piece", buyer, sent({ quantity: 0.5 }), false],
  ["not for nothing", buyer, sent({ jpyPrice: 0 }), false],
  ["not in the place of an order", buyer, sent({}, "kettle"), false],
  ["nor of one that a lot will have", buyer, sent({}, "camera"), false],
  ["not in an endless title", buyer, sent({ productTitle: "x".repeat(301) }), false],

  ["declines the quote", buyer, moved("quoted", declined), true],
  ["asks about it", buyer, moved("quoted", asked), true],
  ["not before there is one", buyer, moved("pending_review", declined), false],
  ["not after accepting", buyer, moved("accepted", asked), false],
  ["accepts the quote", buyer, accepted("priced"), true],
  ["for what was priced", buyer, accepted("priced", { variant: "1 TB" }), false],
  ["with a choice that was open", buyer, accepted("open", { variant: "Red" }), true],
  ["accepts nothing without an order", buyer, moved("quoted", { status: "accepted" }), false],
  ["changes no price", buyer, moved("quoted", { subtotalBdt: 1 }), false],
  ["strangers do nothing", stranger, moved("quoted", declined), false],

  ["staff quote", manager, moved("pending_review", offer), true],
  ["and quote once more", manager, moved("quoted", offer), true],
  ["a sum that adds up", manager, moved("quoted", { ...offer, subtotalBdt: 21_000 }), false],
  ["not what is ordered", manager, moved("accepted", offer), false],
  ["reopen", manager, moved("declined", reopened()), true],
  ["not what is ordered", manager, moved("accepted", reopened()), false],
  ["mark anything seen", manager, moved("accepted", seen()), true],
  ["accept nothing", manager, moved("quoted", { status: "accepted" }), false],
  ["delete what is closed", manager, { "v4ProxyRequests/declined": null }, true],
  ["and nothing else", manager, { "v4ProxyRequests/quoted": null }, false],
  ["customers delete nothing", buyer, { "v4ProxyRequests/declined": null }, false],
])("%s", (_what, caller, write, allowed) => {
  // The request and its order go in together, because accepting is allowed only if the order
  // exists after the write.
  expect(mayWrite(caller, write)).toBe(allowed);
});
