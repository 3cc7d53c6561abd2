/*
 * Checks how an order draft grows from message to message. Each case feeds its lines through
 * readOrderDraft one after another, passing every result into the next call as a conversation
 * would, and compares the final draft. The second group makes sure that ordinary messages do not
 * start an order.
 */
import { expect, test } from "vitest";
import type { OrderDraft } from "../../../src/chat/inbox/inbox-thread";
import { readOrderDraft } from "./read-order-draft";

const PEN = "https://www.amazon.co.jp/dp/B0C7KX2M4T";

/**
 * A plain string is written by the customer, an object by the team.
 */
type Line = string | { team: string };

/** The order draft after these messages. */
const orderOf = (...lines: Line[]): OrderDraft | null =>
  lines.reduce<OrderDraft | null>((draft, line, at) => {
    // The index of the line serves as its time. The known name and phone are left empty, so
    // whatever the draft contains was read from the lines themselves.
    const said =
      typeof line === "string" ? { text: line, by: "customer" } : { text: line.team, by: "team" };
    return readOrderDraft(draft, { ...said, at } as Parameters<typeof readOrderDraft>[1], {
      name: "",
      phoneKey: null,
    });
  }, null);

/**
 * The phone is in the form that the draft stores: the cases type 01711-000001 and expect
 * 8801711000001.
 */
const MINA = { name: "Mina Rahman", phone: "8801711000001", address: "House 4, Road 5, Dhaka" };

test.each<[what: string, lines: Line[], found: object]>([
  [
    "a link, then the rest in one line",
    [PEN, "eta nibo. Mina Rahman, 01711-000001, House 4, Road 5, Dhaka"],
    { ...MINA, wants: true, ready: true, items: [{ url: PEN, source: "Amazon Japan" }] },
  ],
  [
    "a sentence before the name, and one with a title",
    [PEN, "আমি এটা নিতে চাই। Md. Rafiq, 01711-000001, House no. 4, Uttara, Dhaka"],
    { name: "Md. Rafiq", address: "House no. 4, Uttara, Dhaka", ready: true },
  ],
  [
    "an address alone, once it is all that lacks",
    [
      PEN,
      "Mina Rahman, 01711-000001, I'll take it",
      "Do you deliver, by road?",
      "House 4, Road 5, Dhaka",
    ],
    { phone: MINA.phone, address: MINA.address, ready: true },
  ],
  [
    "labels, in Bengali",
    [`${PEN} অর্ডার করব`, "নাম: মিনা রহমান\nফোন: ০১৭১১০০০০০১\nঠিকানা: বাসা ৪, রোড ৫, ঢাকা"],
    { name: "মিনা রহমান", phone: "8801711000001", address: "বাসা ৪, রোড ৫, ঢাকা", ready: true },
  ],
  [
    "a list of the team, with what was agreed",
    ["I want to order", { team: "1. Colour film x2 ¥1,200\n2. Film camera\nTotal ৳27,500" }],
    {
      products: [
        { title: "Colour film", qty: 2, priceJpy: 1_200, from: "team" },
        { title: "Film camera", qty: 1, priceJpy: null },
      ],
      agreedTotalBdt: 27_500,
      missing: ["name", "phone", "address"],
    },
  ],
  ["the same link twice", [PEN, PEN], { items: [{ url: PEN }], wants: false, ready: false }],
])("%s make an order", (_what, lines, found) => {
  // Compares only the fields that a case lists; the others may have any value.
  expect(orderOf(...lines)).toMatchObject(found);
});

// The phone number is the subtle case: it is read, but contact details only add to a draft that
// exists already.
test.each([
  "How long does delivery take?",
  "My number is 01711000001",
  "https://zemora.example/devivor",
])("“%s” is no order", (text) => {
  expect(orderOf(text)).toBeNull();
});
