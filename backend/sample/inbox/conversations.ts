/*
 * Describes by hand the conversations that show the inbox in its different states, from a waiting
 * draft to a customer who opted out. Small helpers build the parts that repeat: some return fields
 * for a conversation's state, others the extra fields of one message or an item inside an order
 * draft. The list is built once on load, with times counted back from the shared NOW. Its order
 * matters, because the day figures choose some conversations by their position. A reply names its
 * target by line index, as in mid.sample-thread-cards.3 for the fourth line, so a line added above
 * moves the target.
 */
import { shopPaths } from "../../../src/base/paths";
import { DAY_MS, HOUR_MS } from "../../../src/lib/time";
import type { Plain } from "../../platform/values";
import { EMPTY_DRAFT } from "../../worker/inbox/read-order-draft";
import { sampleId } from "../order-progress";
import { PEOPLE } from "../people";
import { productDocuments } from "../products";
import { type Conversation, NOW } from "./conversation";

/**
 * Fields for the state of an assigned conversation. The uid comes from PEOPLE, the same list from
 * which the sample accounts are created, so the assignment points to an account that exists.
 */
const SADIA = { assignedTo: PEOPLE.staff.uid, assignedName: "Sadia" };
/**
 * Assignment and authorship are separate: these fields don't change who signs the staff lines. A
 * conversation that this team member writes in has to set staff as well, or conversationDocuments
 * signs the lines with its default name.
 */
const MITU = { assignedTo: PEOPLE.careStaff.uid, assignedName: "Mitu" };

/** A product card in a conversation. */
function card(name: string): Plain {
  // The same prefixed id serves as the key of the product document, as the id on the card and as
  // the input of the shop link, so the three can't drift apart. For example, green-tea becomes
  // sample-green-tea everywhere.
  const id = `sample-${name}`;
  // Title, images and price are read from the sample product itself, so a change there shows up in
  // the card too. The name must belong to a product in productDocuments: without one, images is
  // undefined and the destructuring below throws while this list is being built, which stops the
  // loading of the sample data.
  const { title, images, priceBdt } = productDocuments[`v4SellerProducts/${id}`] ?? {};
  const [image] = images as string[];
  // Only the first image goes on the card. The result is plain data, copied into the message
  // through the third element of its line, so the stored message doesn't look the product up
  // again.
  return { id, url: shopPaths.product(id), image, title, priceBdt };
}

/**
 * Extra fields for one line, not for the thread: conversationDocuments spreads them over the
 * message after its text, time and status. The name is the bare file name, so handbag gives
 * /images/products/handbag.webp, without the sample prefix that card adds. The attachment is a
 * list, even for a single picture.
 */
const picture = (name: string): Plain => ({
  attachments: [{ type: "image", url: `/images/products/${name}.webp` }],
});

/**
 * State of a conversation in which a written answer waits for approval. The parts are the separate
 * messages of that answer, and the cards are full product ids such as sample-headphones, not the
 * card objects that a sent message holds. The pending field has a second effect:
 * dayFigureDocuments counts a conversation that has it under approvalsQueued, whatever its place
 * in the list.
 */
const waiting = (reason: string, intent: string, parts: string[], cards: string[] = []): Plain => {
  // One minute before NOW, so the last customer message must be older than that for the draft to
  // come after it. The conversation that uses this ended nine minutes ago, which leaves eight
  // minutes between the question and the draft.
  const createdAt = NOW - 60_000;
  // The time is stored twice, inside the draft and beside it on the thread, and both must hold the
  // same value.
  return { pending: { parts, cards, reason, intent, createdAt }, pendingAt: createdAt };
};

/**
 * State of a conversation in which the customer wants to buy. The given draft is spread last, so
 * it replaces the empty fields and could replace wants or updatedAt as well. The minutes are those
 * of the conversation itself, which puts updatedAt at the time of the last message; the inbox
 * index later uses that time as the moment of pricing. A draft with ready set is priced there and
 * gets a chat order. The one that lists its address as missing doesn't set ready. More state can
 * stand beside the draft, as with humanUntil.
 */
const wished = (minutesAgo: number, draft: Plain): Plain => ({
  orderDraft: {
    ...EMPTY_DRAFT,
    wants: true,
    updatedAt: NOW - minutesAgo * 60_000,
    ...draft,
  },
});

/**
 * One product link inside an order draft. Its time is counted from NOW and isn't derived from the
 * lines, so it has to be worked out by hand from the two-minute pause. In a conversation of three
 * lines that ended 55 minutes ago, the first line was written 2 × 2 minutes earlier, and its link
 * therefore says 59. When lines are added after the one with the link, this number has to grow by
 * two for each of them.
 */
const link = (url: string, source: string, minutesAgo: number): Plain => ({
  url,
  source,
  by: "customer",
  at: NOW - minutesAgo * 60_000,
});

/** Conversations in every state. */
export const CONVERSATIONS: Conversation[] = [
  {
    id: "sample-thread-messenger",
    channel: "messenger",
    ...PEOPLE.customer,
    minutesAgo: 180,
    lines: [
      ["customer", "Assalamu alaikum, how long does a camera lens take?"],
      ["staff", "Walaikum assalam! About 25–30 days after the payment."],
      ["customer", "Fine, I have sent the request on your site."],
    ],
    state: { labels: ["VIP"] },
    memory: {
      facts: ["Pays by bKash, always the same day", "Photographs weddings"],
      interests: ["50 mm lens", "olive-wood dripper"],
      summary: "A regular customer who knows what she wants and answers quickly.",
      city: "Dhaka",
      lastIntent: "delivery time",
    },
  },
  {
    id: "sample-thread-whatsapp",
    channel: "whatsapp",
    ...PEOPLE.otherCustomer,
    minutesAgo: 30 * 60,
    lines: [
      ["customer", "Do you have the laptop with an English keyboard?"],
      ["staff", "Let me ask the shop. I write to you tomorrow."],
    ],
    state: SADIA,
    events: [["assigned", "Haruka", 31 * 60, { toName: "Sadia" }]],
    memory: { facts: ["Wants an English keyboard"], interests: ["14-inch laptop"], city: "Sylhet" },
    followups: [
      {
        note: "Tell him whether the laptop has an English keyboard",
        kind: "call",
        createdBy: "Sadia",
        dueAt: NOW - HOUR_MS,
      },
    ],
  },
  {
    id: "sample-thread-asking",
    channel: "instagram",
    name: "",
    lang: "banglish",
    minutesAgo: 4,
    lines: [
      ["customer", "Hi"],
      ["customer", "ei bag ta ki ekhono ache?", picture("handbag")],
    ],
    state: { attention: true, attentionReason: "They ask about something in a picture." },
  },
  {
    id: "sample-thread-drafted",
    channel: "messenger",
    name: "Tania Sultana",
    phone: "01712500111",
    lang: "banglish",
    minutesAgo: 9,
    lines: [
      ["customer", "vaiya headphone er dam koto?"],
      ["customer", "Sylhet e delivery den?"],
    ],
    state: waiting(
      "There is a price in it",
      "price",
      [
        "জি, দেই! Sylhet-এ পার্সেল ঢাকা থেকে ২–৪ দিনে পৌঁছায়।",
        "Headphones-এর দাম ৳১১,৮১৫, আজই অর্ডার করতে পারেন।",
      ],
      ["sample-headphones"],
    ),
    memory: { interests: ["headphones"], city: "Sylhet", lastIntent: "price" },
  },
  {
    id: "sample-thread-taken",
    channel: "whatsapp",
    name: "Mahfuzur Rahman",
    phone: "01819300222",
    minutesAgo: 22,
    lines: [
      ["customer", "I need 40 lanterns for my shop, what is your best price?"],
      ["ai", "That is a good number of lanterns! Our team makes you an offer for the whole lot."],
      ["customer", "Please be quick, I open on Friday"],
      ["staff", "Mitu here. I have asked the shop in Japan for 40 pieces and write to you today."],
    ],
    staff: PEOPLE.careStaff.name,
    state: { ...MITU, humanUntil: NOW + 3.5 * HOUR_MS, labels: ["Wholesale", "Important"] },
    events: [
      ["taken_over", "Mitu", 24],
      ["assigned", "Mitu", 24, { toName: "Mitu" }],
    ],
    memory: {
      facts: ["Has a shop for camping goods in Uttara"],
      interests: ["40 lanterns"],
      city: "Dhaka",
    },
  },
  {
    id: "sample-thread-snoozed",
    channel: "instagram",
    name: "Ishrat Mou",
    phone: "01911700333",
    lang: "bn",
    minutesAgo: 7 * 60,
    lines: [
      ["customer", "পারফিউমটা নেব, কিন্তু বেতন পেলে"],
      ["staff", "কোনো সমস্যা নেই আপু, তখন জানাবেন।"],
      ["customer", "পরে জানাব 🙂"],
    ],
    state: { status: "snoozed", snoozeUntil: NOW + 3 * DAY_MS, unread: 0 },
    events: [["snoozed", "Sadia", 6 * 60, { until: NOW + 3 * DAY_MS }]],
    memory: {
      facts: ["Gets her salary on the 5th"],
      interests: ["hinoki perfume"],
      city: "Khulna",
    },
    followups: [
      { note: "Ask if she still wants the perfume", dueAt: NOW + 3 * DAY_MS },
      {
        note: "Ask for her district",
        dueAt: NOW - 2 * DAY_MS,
        status: "skipped",
      },
    ],
  },
  {
    id: "sample-thread-refund",
    channel: "messenger",
    name: "Kamrul Hasan",
    phone: "01615800444",
    lang: "bn",
    minutesAgo: 14,
    lines: [
      ["system", "আপনার অর্ডার ডেলিভারি হয়েছে। কোনো সমস্যা হলে এখানেই জানান।"],
      ["customer", "কাপটা ভাঙা এসেছে", picture("teapot")],
      ["ai", "খুবই দুঃখিত। আমাদের টিম ছবিটি দেখে এখানেই উত্তর দেবে।"],
      ["customer", "টাকা ফেরত চাই"],
    ],
    state: {
      attention: true,
      attentionReason: "They want their money back.",
      openTicketId: "sample-ticket-refund",
    },
    events: [["ticket_opened", "Zemu", 16, { ticketId: "sample-ticket-refund" }]],
    memory: { facts: ["The teapot arrived broken"], city: "Comilla", lastIntent: "refund" },
  },
  {
    id: "sample-thread-order",
    channel: "messenger",
    name: "Farhana Yasmin",
    phone: "01755600555",
    lang: "banglish",
    minutesAgo: 35,
    lines: [
      ["customer", "https://www.amazon.co.jp/dp/B0C7KX2M4T"],
      ["customer", "eta nibo. Farhana Yasmin, 01755600555, House 12, Road 5, Dhanmondi, Dhaka"],
      ["ai", "ধন্যবাদ আপু! দাম মিলিয়ে পেমেন্ট লিংকটি এখানেই পাঠাচ্ছি।"],
    ],
    state: wished(35, {
      items: [link("https://www.amazon.co.jp/dp/B0C7KX2M4T", "Amazon", 37)],
      name: "Farhana Yasmin",
      phone: "8801755600555",
      address: "House 12, Road 5, Dhanmondi, Dhaka",
      ready: true,
    }),
    memory: { interests: ["fountain pen"], city: "Dhaka", lastIntent: "order" },
  },
  {
    id: "sample-thread-sold-out",
    channel: "whatsapp",
    name: "Tahmid Reza",
    phone: "01633200999",
    minutesAgo: 4 * 60,
    lines: [
      [
        "customer",
        "I want these two: https://jp.mercari.com/item/m71504429037 https://www.amazon.co.jp/dp/B0B5NVR8QJ",
      ],
      ["customer", "Tahmid Reza, 01633200999, 22 Zindabazar, Sylhet"],
    ],
    state: wished(4 * 60, {
      items: [
        link("https://jp.mercari.com/item/m71504429037", "Mercari", 242),
        link("https://www.amazon.co.jp/dp/B0B5NVR8QJ", "Amazon", 242),
      ],
      name: "Tahmid Reza",
      phone: "8801633200999",
      address: "22 Zindabazar, Sylhet",
      ready: true,
    }),
    memory: { interests: ["game console", "headphones"], city: "Sylhet", lastIntent: "order" },
  },
  {
    id: "sample-thread-tea-order",
    channel: "instagram",
    name: "Maliha Noor",
    phone: "01988100123",
    minutesAgo: 9 * 60,
    lines: [
      [
        "customer",
        "Order korbo: https://item.rakuten.co.jp/uji-hanamura/matcha-30/ ar https://item.rakuten.co.jp/nambu-kobo/tetsubin-065/",
      ],
      ["customer", "Maliha Noor, 01988100123, Flat 3B, Road 27, Banani, Dhaka"],
      ["ai", "ধন্যবাদ আপু! দাম মিলিয়ে পেমেন্ট লিংকটি এখানেই পাঠাচ্ছি।"],
    ],
    lang: "banglish",
    state: wished(9 * 60, {
      items: [
        link("https://item.rakuten.co.jp/uji-hanamura/matcha-30/", "Rakuten", 544),
        link("https://item.rakuten.co.jp/nambu-kobo/tetsubin-065/", "Rakuten", 544),
      ],
      name: "Maliha Noor",
      phone: "8801988100123",
      address: "Flat 3B, Road 27, Banani, Dhaka",
      ready: true,
    }),
    memory: { interests: ["matcha", "teapot"], city: "Dhaka", lastIntent: "order" },
  },
  {
    id: "sample-thread-half-order",
    channel: "whatsapp",
    name: "Jubayer Alam",
    phone: "01521900666",
    minutesAgo: 55,
    lines: [
      ["customer", "I want to order the film camera: https://jp.mercari.com/item/m38412075561"],
      ["customer", "And two rolls of film, any brand"],
      ["staff", "Gladly! Where shall we deliver them?"],
    ],
    state: {
      ...wished(55, {
        items: [link("https://jp.mercari.com/item/m38412075561", "Mercari", 59)],
        products: [{ title: "Colour film, 36 pictures", qty: 2, priceJpy: null, from: "customer" }],
        agreedTotalBdt: 27_500,
        name: "Jubayer Alam",
        phone: "8801521900666",
        missing: ["address"],
      }),
      humanUntil: NOW + 3 * HOUR_MS,
    },
    memory: { interests: ["film camera"] },
  },
  {
    id: "sample-thread-ordered",
    channel: "messenger",
    name: "Shila Akter",
    phone: "01712345678",
    minutesAgo: 29 * 60,
    lines: [
      ["customer", "The scarf, the telescope and two soaps please"],
      ["staff", "Here is your order with its payment link. Thank you, Shila!"],
      ["customer", "I have paid for the soaps, the rest on Sunday"],
      ["system", "Payment confirmed: Yuzu Soap, Set of 3. We buy it in Japan now."],
    ],
    state: {
      status: "resolved",
      orderIds: [
        "Linen Scarf, Indigo Dyed",
        "Table Telescope for Beginners",
        "Yuzu Soap, Set of 3",
      ].map((title) => sampleId(`chat ${title}`)),
    },
    events: [["resolved", "Sadia", 28 * 60]],
    memory: { facts: ["Pays for each item on its own"], city: "Dhaka" },
  },
  {
    id: "sample-thread-stop",
    channel: "whatsapp",
    name: "Rezaul Karim",
    phone: "01713400777",
    minutesAgo: 3 * 24 * 60,
    lines: [
      [
        "ai",
        "Hello Rezaul, do you still want the hair dryer? I can keep the price until tomorrow.",
      ],
      ["customer", "STOP"],
      ["staff", "Of course, we won’t ask again.", { status: "failed", error: "Not delivered" }],
    ],
    state: { optOut: true, status: "resolved" },
    events: [
      ["opted_out", "Rezaul Karim", 3 * 24 * 60 + 2],
      ["resolved", "Mitu", 3 * 24 * 60],
    ],
    memory: { interests: ["hair dryer"], city: "Chattogram" },
  },
  {
    id: "sample-thread-friend",
    channel: "messenger",
    name: "Sumaiya Binte",
    minutesAgo: 75,
    lines: [
      ["customer", "My friend ordered here, her number is 01711000001. Is her parcel on its way?"],
    ],
    state: {
      suggestedPhone: "8801711000001",
      attention: true,
      attentionReason: "They ask about an order of somebody else.",
    },
  },
  {
    id: "sample-thread-spam",
    channel: "instagram",
    name: "Grow Followers Fast",
    minutesAgo: 26 * 60,
    lines: [["customer", "We bring you 10k followers in one week, write us now!!!"]],
    state: { aiOff: true, unread: 0, status: "resolved" },
    events: [
      ["ai_off", "Sadia", 25 * 60],
      ["resolved", "Sadia", 25 * 60],
    ],
  },
  {
    id: "sample-thread-cards",
    channel: "instagram",
    name: "Nafisa Anjum",
    phone: "01877100888",
    minutesAgo: 11 * 60,
    lines: [
      ["customer", "Which tea would you give to somebody who has never had any from Japan?"],
      ["ai", "These two are what most people start with:"],
      ["ai", "[Product cards]", { cards: [card("green-tea"), card("matcha")] }],
      ["customer", "The green one, lovely. I order it on your site"],
      ["staff", "Enjoy it, Nafisa!", { replyToMid: "mid.sample-thread-cards.3" }],
    ],
    state: { labels: ["New customer"] },
    events: [["approved", "Mitu", 11 * 60 + 5]],
    memory: { interests: ["green tea"], city: "Dhaka", lastIntent: "advice" },
  },
];
