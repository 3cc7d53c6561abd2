/*
 * Feeds composeReply messages in English, Bengali and Bengali written in Latin letters, and checks
 * what it would send and what it leaves to the team. The tests share one store, filled once with
 * two orders of one buyer and two cameras, which the expected prices and order states come from.
 * Messages in texts are answered, while those in earlier only give context.
 */
import { expect, test } from "vitest";
import { openShop } from "../../testing/shop";
import { composeReply } from "./compose";
import { EMPTY_DRAFT } from "./read-order-draft";

/**
 * The tests rely on the two prices: a limit of 10,000 lets 9,000 through and keeps out 18,500.
 * Under a limit of 5,000 neither camera fits, and the reply is expected to say so and still name
 * 9,000.
 */
const camera = (title: string, priceBdt: number) => ({
  sellerId: "tanvir",
  title,
  categorySummary: "Electronics",
  subcategory: "Film Cameras",
  keywords: ["camera"],
  priceBdt,
  stock: 3,
  status: "active",
});
/**
 * Both orders cost 1,200, so a debt of 1,200 in a reply shows that just one of them is counted, as
 * two would make 2,400. openUntilMs is larger than any Date.now(), so it lies in the future
 * whenever the tests run.
 */
const order = (itemTitle: string, status: string) => ({
  buyerId: "mina",
  kind: "shop",
  itemTitle,
  status,
  totalBdt: 1_200,
  openUntilMs: Number.MAX_SAFE_INTEGER,
});
const { store } = openShop({
  "v4Orders/watch001": { ...order("Solar Watch", "awaiting_bkash_confirmation"), createdAt: 2 },
  "v4Orders/backpack": { ...order("Canvas Backpack", "in_transit"), createdAt: 1 },
  "v4SellerProducts/old": camera("Old Film Camera", 9_000),
  "v4SellerProducts/new": camera("New Film Camera", 18_500),
});

const partsFor = (text: string, before: string, isTeamAsked: boolean) =>
  composeReply(
    { texts: [text], earlier: [before], isTeamAsked },
    { store, now: Date.now(), styleNotes: "" },
  ).parts;

// The third row asks in Bengali with Latin letters, and the answer is still expected in Bengali
// script.
test.each([
  ["where is my refund", "Do you fix violins?", "Our team has your messages", "ok"],
  ["আমার রিফান্ড কবে পাব", "আপনারা সাইকেল সারান?", "আপনার মেসেজ আমাদের টিম পেয়েছে", "আচ্ছা"],
  ["amar refund kobe pabo", "apnara cycle thik koren?", "আপনার মেসেজ আমাদের টিম পেয়েছে", "accha"],
])("after “%s”, which is for the team, “%s” is answered too", (before, next, answer, farewell) => {
  // The assistant can't settle this new question, so with isTeamAsked set answersOf puts the
  // TEAM_KNOWS text in place of the usual one.
  expect(partsFor(next, before, true)).toEqual([expect.stringContaining(answer)]);
  // A farewell with an unknown answer is dropped before an answer is chosen, so nothing is sent,
  // whether or not the team has been asked.
  expect(partsFor(farewell, before, true)).toEqual([]);
  expect(partsFor(farewell, before, false)).toEqual([]);
});

/** What the assistant says to the last of these messages. */
const answerIn = (...messages: string[]): string =>
  composeReply(
    { texts: messages.slice(-1), earlier: messages.slice(0, -1) },
    { store, now: Date.now(), styleNotes: "" },
  ).parts.join("\n");

// The s flag lets a dot match the line breaks that join the parts. A lookahead such as (?!.*Watch)
// fails the row if the reply mentions the other order as well.
test.each([
  ["where is my order", /Backpack: On the way.*Watch: Waiting/s],
  ["where is order #backpack", /^#BACKPACK Canvas(?!.*Watch)/s],
  ["ঘড়িটা কবে আসবে", /^#\w+ Solar Watch(?!.*Backpack)/s],
  ["backpack ta koi", /^#\w+ Canvas Backpack(?!.*Watch)/s],
  ["is my backpack still in japan", /^#\w+ Canvas Backpack(?!.*Watch)/s],
  ["how much do I still owe for the watch?", /^You still have to pay ৳1,200/],
  ["how much do I still owe you?", /^You still have to pay ৳1,200(?!.*Backpack)/s],
])("a customer who has ordered and asks “%s” reads about their own orders", (text, answer) => {
  const customer = { uid: "mina", phoneKey: null };
  const context = { store, now: Date.now(), styleNotes: "" };
  const { parts } = composeReply({ texts: [text], earlier: [], customer }, context);
  expect(parts.join("\n")).toMatch(answer);
});

// In a row with several messages only the last is answered, so “dam koto” must take its product
// from the message before. “film camera ase? dam koto” is one message with two questions about the
// same goods, and its pattern fails if ৳9,000 appears twice.
test.each([
  [["do you have film cameras?"], /Film Camera: ৳/],
  [["do you have film cameras?", "which one is cheapest?"], /^This is what .*?৳9,000.*৳18,500/s],
  [["film camera ache?", "dam koto"], /৳9,000/],
  [["film camera ache?", "kobe pabo"], /২–৩ দিন/],
  [["film camera ache?", "10000 er niche"], /^(?!.*18,500).*৳9,000/s],
  [["film camera ache?", "kalo ta ase?"], /কাছাকাছি.*৳9,000/s],
  [["wallet er taka ki bank e neya jay? koto din lage?"], /^(?!.*২৫–৩০)/s],
  [
    ["Good evening. Can I pay cash? And can I return it if my wife hates it?"],
    /cash.*within 7 days/s,
  ],
  [["what if the camera doesn't work"], /^(?!I'm sorry about that)/],
  [["is your film camera waterproof?"], /৳9,000.*asked our team/s],
  [["pls stop sending me messages"], /^All right/],
  [["Do you have a shamisen? Is it original?"], /haven't found.*counterfeits/s],
  [["film camera under 10000 taka"], /^(?!.*18,500).*৳9,000/s],
  [["ক্যামেরা ৫ হাজারের মধ্যে"], /মধ্যে এখন নেই.*৳9,000/s],
  [["Nikon film camera ache?"], /কাছাকাছি/],
  [["ডেলিভারি চার্জ কত?", "ঢাকার বাইরে?"], /ঢাকার বাইরে ৳১৫০/],
  [["do you have a nintendo switch?", "how much"], /q=nintendo/],
  [["how do i get a refund", "how many days"], /7 business days/],
  [["laptop anle tax koto?", "r delivery?"], /ঢাকার ভিতরে ৳৮০/],
  [["hello", "how much is it"], /^Which product/],
  [["what are points and how can I use them"], /^(?!.*coupon).*Zem Lite/s],
  [["perfume ana jabe? r medicine?"], /পারফিউম.*প্রেসক্রিপশনের/s],
  [["how long does delivery take", "and inside Dhaka for things in stock?"], /2–3 days/],
  [["film camera ache? r delivery charge koto?"], /৳9,000.*৳৮০/s],
  [["what is the delivery charge and do u give a receipt?"], /৳80.*Invoice/s],
  [
    ["I'm in Khulna, can I pay by bkash? what is the delivery charge"],
    /^You can pay by bKash.*৳80/s,
  ],
  [["sylhet e koto din lagbe r charge koto"], /২৫–৩০ দিনে.*৳৮০/s],
  [["can you send my two orders together? i live in sylhet"], /^Write your order number/],
  [["ক্যামেরাটা কি এখনো আছে?"], /^দেশে এখন এগুলো আছে.*৳9,000/s],
  [["ফিল্ম ক্যামেরা দেখতে চাই"], /৳9,000/],
  [["film camera ase? dam koto"], /^(?!.*৳9,000.*৳9,000).*৳9,000/s],
  [["japan theke film camera ante koto khoroch hobe"], /৳9,000.*সার্ভিস ফি/s],
  [["delivery kobe hobe? taratari lagbe"], /^(?!.*চ্যাটে)/],
  [["mercari theke film camera anle koto porbe"], /^(?!.*৳9,000).*সার্ভিস ফি/s],
])("in the conversation %j the answer fits what was said before", (messages, answer) => {
  expect(answerIn(...messages)).toMatch(answer);
});

test.each([
  ["eta nibo", /টিম আপনার অর্ডারটি দেখে/],
  ["I want to buy it", /^Thank you!/],
  ["I don't want this anymore", /cancel at any time/],
  ["I don't want to buy it after all", /cancel at any time/],
  ["এটা নেব না", /বাতিল/],
])("after a link and an address, “%s” is understood", (text, answer) => {
  const order = { ...EMPTY_DRAFT, wants: true, ready: true };
  const context = { store, now: Date.now(), styleNotes: "" };
  const { parts } = composeReply({ texts: [text], earlier: [], order }, context);
  expect(parts.join()).toMatch(answer);
});

test("an answer that is only a guess says so, and the team looks at it", () => {
  // Each new example question may make one of these clear.
  const vague = [
    "কালকে হরতাল, ডেলিভারি হবে?",
    "টাকা পাঠানোর পর কি করবো",
    "dhaka te same day delivery hobe?",
    "do you deliver when its raining",
    "can I use two payment methods for one order",
    "I lost the receipt, can I still return it",
    "uniqlo japan theke jacket anle koydin lage",
  ];
  const context = { store, now: Date.now(), styleNotes: "" };
  const replies = vague.map((text) => composeReply({ texts: [text], earlier: [] }, context));
  const guesses = replies.filter(({ parts }) => /^I'm not sure|নিশ্চিত নই/.test(parts.join()));
  // Without this check the next one would pass on an empty list as soon as no question led to a
  // guess.
  expect(guesses).not.toEqual([]);
  expect(guesses.filter(({ unanswered }) => unanswered.length === 0)).toEqual([]);
});

test("of two questions, the team gets the one that the assistant doesn't know", () => {
  // The text is cut at “and”. The half about nagad is known and gets sent, while the half about
  // violins has no part of its own and appears in unanswered.
  const texts = ["Can I pay by nagad and do you fix violins?"];
  expect(
    composeReply({ texts, earlier: [] }, { store, now: Date.now(), styleNotes: "" }),
  ).toMatchObject({
    parts: [expect.stringMatching(/^You can pay by bKash/)],
    unanswered: [expect.stringContaining("violins")],
  });
});

test("whatever the assistant doesn't know reaches the team", () => {
  const texts = ["apnara ki cycle thik koren"];
  const context = { store, now: Date.now(), styleNotes: "" };
  expect(composeReply({ texts, earlier: [] }, context)).toMatchObject({
    unanswered: texts,
    parts: [expect.stringContaining("টিমকে জানিয়েছি")],
  });
});
