/*
 * Puts typical customer messages to the assistant and checks what answerTo returns: the text,
 * whether the team has to step in, and whether it is a complaint. The tables go from plain
 * questions to requests for a person, complaints and near misses between topics; after them come
 * links and prices. Nearly all tests share one store, and the last one adds an item to it, so it
 * has to stay behind those that expect the same link to be unlisted.
 */
import { expect, test } from "vitest";
import { ALL_ANSWERS } from "../../../src/site/help/help-center";
import { openShop } from "../../testing/shop";
import { answerTo } from "./answer";
import { HELP_TOPICS } from "./help-topics";

/**
 * The two rates differ so that the answers show which one counts: 10,000 yen become 10,000 taka,
 * by the effective rate of 1. The pen's stored link has "www" and no slash before its query,
 * unlike the links asked about later. The camera is there to be sold already.
 */
const { store } = openShop({
  "agentSettings/main": { officeAddress: "House 14, Uttara, Dhaka" },
  "config/fxRate": { liveRate: 0.95, effectiveRate: 1 },
  "dailyItems/pen": {
    name: "Fountain Pen",
    category: "stationery",
    priceJPY: 10_000,
    link: "https://www.shop.example.jp/item?id=1",
  },
  "dailyItems/sold": {
    name: "Old Camera",
    status: "sold",
    priceJPY: 9_000,
    link: "https://m.example.jp/c1",
  },
});

/**
 * By default there is no earlier message, and the reader isn't known to prefer Bengali.
 */
const ask = (text: string, { earlier = "", readsBengali = false } = {}) =>
  answerTo({ text, earlier, store, now: Date.now() }, readsBengali);

/**
 * The end mark rules out an address with a ref, which is only expected if the customer named an
 * order.
 */
const TRACKING = /\/track-order$/;
/**
 * The possible openings of a reply that hands over to the team, in English and in Bengali.
 */
const TEAM = /^(Of course|Your own payments|I'm sorry)|^(অবশ্যই|আপনার পেমেন্ট|দুঃখিত। কী সমস্যা)/;

// The questions come in English, in Bengali and in Bengali typed with Latin letters; the last kind
// is to be answered in Bengali script. Several rows share words but not meaning: "Which agent
// carries my parcel?" is about couriers, while "agent" alone, further down, asks for a person.
test.each<[question: string, answer: RegExp]>([
  ["Track my order", TRACKING],
  ["when will my parcel arrive?", TRACKING],
  ["How does Zem Proxy work?", /^Send us the link/],
  ["How long does delivery take?", /25–30 days/],
  ["how long does a refund take", /7 business days/],
  ["what payment do you take", /^You can pay by bKash/],
  ["can i pay with nagad", /^You can pay by bKash/],
  ["How do I pay with বিকাশ?", /^You can pay by bKash/],
  ["How much taka is the delivery?", /৳80/],
  ["how many days from amazon japan", /25–30 days/],
  ["are mercari brands original", /counterfeits/],
  ["Which agent carries my parcel?", /^A courier brings it to your door/],
  ["where is your office", /House 14, Uttara/],
  ["অফিস কোথায়?", /House 14, Uttara/],
  ["are you a human?", /AI assistant, not a person/],
  ["Hello, do you sell cameras?", /^I haven't found that.*\/zem-search\?q=cameras\n/],
  ["Do you have a kettle? Is it original?", /Kettle.*counterfeits/s],
  ["how do i withdraw money", /৳500 to ৳50,000/],
  ["can i send zem lite to my friend", /ZEM-XXXXXX/],
  ["what is the commission for sellers", /1.25%/],
  ["how much higher must the next bid be", /৳10 up to ৳999/],
  ["can i use a coupon in an auction", /^Coupons don.t work/],
  ["how do I delete my account", /delete my data/],
  ["I have a question", /^Of course/],
  ["thanks!", /welcome/],
  ["Assalamu alaikum", /^Wa alaikum assalam/],
  ["what's the weather like", /don't know.*asked our team/],

  ["আমার অর্ডার কোথায়?", TRACKING],
  ["ডেলিভারি কত দিনে পাব?", /২৫–৩০ দিনে/],
  ["কত সময় লাগবে", /২৫–৩০ দিনে/],
  ["কুরিয়ারে কত লাগবে", /৳৮০/],
  ["ওষুধ আনা যায়?", /আনা যায় না/],
  ["অর্ডার ক্যানসেল করব", /বাতিল করলে/],
  ["ওয়ালেট থেকে টাকা তুলব কীভাবে", /৳৫০০ থেকে/],
  ["কুপন কীভাবে ব্যবহার করব", /চেকআউটে কুপনের কোড/],
  ["আমি বিক্রি করতে চাই", /প্রথম ৬ মাস/],
  ["মারকারি না, Mercari পণ্যের ওয়ারেন্টি", /শুধু জাপানেই চলে/],
  ["আপনি কে?", /^আমি Zemu/],
  ["আছেন কেউ?", /^হ্যালো/],
  ["ক্যামেরা আছে?", /স্টকে এটি পাইনি.*\/zem-search\?q=%E0%A6%95[%\w]+\n/],
  ["সাবান আছে? আসল তো?", /Soap.*নকল/s],
  ["আমার একটা প্রশ্ন আছে", /^জি, বলুন/],
  ["সালাম ভাই", /^ওয়ালাইকুম আসসালাম/],
  ["আবহাওয়া কেমন", /^দুঃখিত, এটা আমার জানা নেই/],

  ["amar order kothay", TRACKING],
  ["vai amar order ta ekhon kothay ase", TRACKING],
  ["koto din lagbe", /২৫–৩০ দিনে/],
  ["order korle koto dine pabo", /২৫–৩০ দিনে/],
  ["bkash e pay kora jabe ki", /^বিকাশ, নগদ/],
  ["delivery charge koto", /৳৮০/],
  ["cash on delivery ase?", /ক্যাশ অন ডেলিভারি আছে/],
  ["ইংরেজি বুঝি না", /উপরে “বাংলা” চাপুন/],
  ["হাতে পেয়ে টাকা দিতে পারব?", /ক্যাশ অন ডেলিভারি আছে/],
  ["ফেসবুকে দেখলাম, এটা কি ভুয়া না তো?", /বিক্রেতাকে নয়/],
  ["ami mymensingh theke order korte parbo?", /সারা বাংলাদেশে/],
  ["zem bid e deposit ferot pabo ki", /২৪ ঘণ্টার/],
  ["wallet theke taka tulbo kivabe", /৳৫০০ থেকে/],
  ["bondhu ke refer korle ki pabo", /৳১০০ Zem Money/],

  ["how long does it take from japan to dhaka", /^Usually 25–30 days from Japan/],
  ["How do I add money to my wallet?", /^You can't pay money into your wallet/],
  ["will a japanese M fit me?", /^Japanese sizes run small/],
  ["do you sell flight tickets to tokyo?", /^Sorry, we only buy goods in Japan/],
  ["why is the price different from what amazon japan shows?", /day's yen rate/],
  ["todays yen rate?", /¥1 is ৳1 today/],
  ["how do i get my mony back, refnd", /7 business days/],
  ["can i cancle it", /^You can cancel at any time/],
  ["আপনারা কি জাপানের ভিসা করে দেন?", /^দুঃখিত, আমরা শুধু জাপান থেকে/],
  ["জুতার সাইজ কিভাবে বুঝবো?", /^জাপানি সাইজ একটু ছোট/],
  ["china theke mal ante parben?", /^আমরা শুধু জাপান থেকে/],
  ["auction e here gele taka ferot pabo?", /২৪ ঘণ্টার/],
  ["koydin lagbe", /২৫–৩০ দিনে/],
])("“%s” is answered in its own language", (question, answer) => {
  // Some Bengali letters can be stored as one character or as a letter and a dot. Both sides of a
  // comparison are brought to the same form, or equal texts would differ.
  const plain = (text: string) => text.normalize("NFKC");
  // Keyboards differ in how they write such letters, so each question is asked as it stands here,
  // in normal form and with the single character U+09DF. All three must get the same answer.
  for (const typed of [question, plain(question), question.replaceAll("য\u09bc", "\u09df")]) {
    const { text, forTeam } = ask(typed);
    // The pattern is rebuilt from its normalised source with the s flag, so a dot also crosses
    // line breaks in every row.
    expect(plain(text)).toMatch(new RegExp(plain(answer.source), "s"));
    expect(forTeam).toBeFalsy();
  }
});

test.each([
  "Talk to a person",
  "I want to speak with someone from your team",
  "agent",
  "are you a robot? i want to talk to a human",
  "I payed by bkash 3 hours ago, no confirmation yet",
  "I paid yesterday but nobody confirmed",
  "i paid 500 taka",
  "where is my refund",
  "প্রতিনিধির সাথে কথা বলব",
  "টাকা দিয়েছি কিন্তু অর্ডার নেই",
  "আমার টাকা ফেরত পাইনি",
  "আমার রিফান্ড কবে পাব",
  "টাকা কাটছে কিন্তু অর্ডার হয় নাই",
  "ami taka pathiyechi",
  "taka pathaisi",
  "bkash e 500 tk disi",
  "There is a problem with my order",
  "অর্ডারে সমস্যা আছে",
])("“%s” is for the team", (question) => {
  // The value of forTeam isn't fixed here, only that there is one. The text must also tell the
  // customer that the matter is passed on.
  const { text, forTeam } = ask(question);
  expect(forTeam).toBeTruthy();
  expect(text.normalize("NFKC")).toMatch(new RegExp(TEAM.source.normalize("NFKC")));
});

// The second value is a part of the reason given to the team: something wrong, broken or
// incomplete came, the wait is too long, or the customer is angry. Impatience alone can turn a
// question into a complaint: "Where is my order??" with "6 weeks" is one, whereas "Track my order"
// gets the tracking page.
test.each([
  ["you sent me a fake watch, i will go to police", "what they got"],
  ["The headphones I received don't switch on", "what they got"],
  ["একটা জিনিস অর্ডার দিছিলাম, অন্য জিনিস আসছে", "what they got"],
  ["amar mobile er display fata asche", "what they got"],
  ["my package says delivered but nobody gave me anything", "wait"],
  ["আমার পার্সেল এখনো আসেনি", "wait"],
  ["valo na apnader service, 2 mash hoye gelo ekhono pai nai", "wait"],
  ["you guys are scammers, give my money back", "angry"],
  ["তোরা সব চোর, টাকা মেরে দিছস", "angry"],
  ["Where is my order?? its been 6 weeks", "wait"],
  ["order korsi 2 ta jinis, paisi 1 ta", "what they got"],
  ["ডেলিভারি ম্যান ফোন ধরে না", "angry"],
  ["why did the price go up after I ordered, you said 8500", "angry"],
])("the complaint “%s” opens a ticket", (complaint, reason) => {
  // A ticket needs all three: the mark as a complaint, the reason for the team and an apology in
  // the customer's language.
  expect(ask(complaint)).toMatchObject({
    isComplaint: true,
    forTeam: expect.stringContaining(reason),
    text: expect.stringMatching(/sorry|দুঃখিত/),
  });
});

// Large or regular quantities count as business, even when asked as a question about a price.
// Three pieces of one item, in the table below, are still an ordinary purchase.
test.each([
  ["we are a salon and need 60 bottles of shampoo every month", "business"],
  ["একসাথে ১০০টা ফেসওয়াশ নিলে দাম কত পড়বে?", "business"],
  ["dokaner jonno 50 piece lagbe", "business"],
  ["Do you have any job openings?", "job"],
  ["আপনাদের এখানে চাকরির সুযোগ আছে?", "job"],
  ["vai kono chakri ache?", "job"],
])("“%s” reaches a person, who knows why", (question, reason) => {
  // Only the reason is checked, as the wording of the reply may change freely.
  expect(ask(question).forTeam).toContain(reason);
});

// Each row holds a word that could lead to another topic. "What if the item arrives broken?" is a
// general question and no complaint, and a visa card has nothing to do with travel. Order codes
// are recognised alone or within a sentence, also in small letters after a #, and appear in
// capitals in the link. A number may be partly in words: three thousand yen in Bengali is read as
// ¥3,000.
test.each([
  ["who collects the thing that I return", /we collect the item/],
  ["can my niece pay for me with her visa card", /not by card|don't take cards/],
  ["can you send it to an address in Tokyo", /only in Bangladesh|not to other countries/],
  ["will I get my money back if customs takes it", /^Sorry, we can.t refund/],
  ["What if the item arrives broken?", /photos/],
  ["do i have to pay the full amount before you buy it?", /at least half/],
  ["can i cancel my order, I changed my mind", /^You can cancel at any time/],
  ["is it allowed to import a knife", /limits or need papers/],
  ["vai bkash number ta den", /01811555010/],
  ["deposit koto dite hoy bid korte", /২০%/],
  ["i need 3 pieces of this: https://shop.example.jp/item?id=1", /^“Fountain Pen” costs/],
  ["২টা সাবান লাগবে", /Soap: ৳300/],
  ["3YLVWVCA", /\/track-order\?ref=3YLVWVCA$/],
  ["where is #afahoaum", /\/track-order\?ref=AFAHOAUM$/],
  ["#afahoaum", /\/track-order\?ref=AFAHOAUM$/],
  ["আমার অর্ডার নাম্বার 3YLVWVCA, কবে আসবে?", /\/track-order\?ref=3YLVWVCA$/],
  ["ojon beshi hole pore taka chaiben?", /৳২০০ বেশি/],
  ["জাপান থেকে জুতা এনে দিতে পারবেন?", /প্রায় সবই.*\/zavovado\/request$/s],
  ["why is your price so high compared to amazon japan", /service fee/],
  ["apnader number ta den whatsapp e kotha bolbo", /WhatsApp-এ: \+880/],
  ["জাপানে দাম ৩ হাজার ইয়েন, এখানে কত পড়বে", /^জাপানি শপে ¥3,000/],
  ["ডেলিভারি পাওয়ার পর কি টাকা দিতে পারব", /ক্যাশ অন ডেলিভারি/],
])("“%s” gets its own answer, not a neighbour's", (question, answer) => {
  const { text, forTeam } = ask(question);
  expect(text).toMatch(answer);
  expect(forTeam).toBeFalsy();
});

// The word for address alone would fit the question about the office, which would be the wrong
// answer here.
test("the team changes an address; the assistant doesn't look it up", () => {
  expect(ask("ঠিকানা বদলাতে চাই")).toMatchObject({ forTeam: expect.any(String) });
});

test("a link gets a price if it can be calculated, and otherwise instructions", () => {
  // The second argument adds earlier messages or the reader's language.
  const price = (text: string, more = {}) => ask(text, more).text;
  // 10,000 for the pen, 1,000 fee, 550 delivery, and 500 for its price.
  expect(price("https://shop.example.jp/item/?id=1&from=mail")).toMatch(
    /^“Fountain Pen” costs ৳12,050 in all.*\/item\/pen$/s,
  );
  // The words around the link decide the language, so the Latin letters of the address don't make
  // this an English question. A sold item is named but gets no price.
  expect(price("https://m.example.jp/c1 dam koto?")).toMatch(/^দুঃখিত, “Old Camera” বিক্রি/);
  // An item of the site's own shop is found by the path of its page.
  expect(price("https://zemora.example/devivor/products/kettle")).toMatch(/^“Kettle” costs ৳1,000/);

  // No item is listed under this link, so its price has to come from the customer.
  const link = "https://other.example.jp/fountain-pen?id=1&c=2";
  // The link travels as one parameter of the request page. Its own ?, = and & must be encoded as
  // %3F, %3D and %26, or "c=2" would be taken for a second parameter of that page.
  const page =
    /\/zavovado\/request\?url=https:\/\/other.example.jp\/fountain-pen%3Fid%3D1%26c%3D2$/;
  expect(price(`how much is ${link} ?`)).toMatch(/Write me the price that it shows in Yen/);
  expect(price(link)).toMatch(page);
  // A bare link says nothing about the language, so the known preference decides.
  expect(price(link, { readsBengali: true })).toMatch(/কত ইয়েন/);
  // The price comes in a message of its own and belongs to the link sent before. Sign, word and
  // Bengali digits all mean 10,000 yen, which gives the same total as the pen: 10,000 + 1,000 +
  // 550 + 500 = 12,050.
  for (const yen of ["¥10,000", "10000 yen", "১০,০০০ ইয়েন"]) {
    expect(price(yen, { earlier: link })).toMatch(/৳12,050/);
    expect(price(yen, { earlier: link })).toMatch(page);
  }
  // Link and price in one message need no second question.
  expect(price(`${link} ¥10,000`)).toMatch(/৳12,050/);

  const pen = "https://shop.example.jp/item/?id=1";
  // "It" means the item linked before, even if the link stands within a sentence and a short line
  // without a subject follows it.
  for (const earlier of [pen, `This one? ${pen}\nvaiya`]) {
    expect(price("eta koto porbe?", { earlier })).toMatch(/৳12,050/);
    expect(price("How much is it", { earlier })).toMatch(/৳12,050/);
  }
  // The kettle is now the latest subject, so the pen's price would be wrong.
  expect(price("How much is it?", { earlier: `${pen}\nDo you have a kettle?` })).not.toMatch(
    /12,050/,
  );
  // This names its own subject and is answered as a question about delivery, in spite of the link
  // before it.
  expect(price("How much is the delivery?", { earlier: pen })).toMatch(/৳80/);
});

// None of these links is listed in the store at this point, so the answer rests on the page behind
// it. The rows cover a known price in two languages, delivery that is charged on top, an item that
// is gone, one that may not be brought, and an auction, which leads to the bidding page instead of
// a request.
test.each([
  ["https://www.amazon.co.jp/dp/B0C7KX2M4T", /^¥12,400 in a Japanese shop comes to about ৳/],
  ["eta koto? https://www.amazon.co.jp/dp/B0C7KX2M4T", /^জাপানি শপে ¥12,400 হলে সব মিলিয়ে প্রায় ৳/],
  ["https://item.rakuten.co.jp/kurashi-depot/sofa-2p-gray/", /Delivery to Bangladesh comes on top/],
  ["https://jp.mercari.com/item/m71504429037", /^Sorry, .* can't be bought any more/],
  ["https://item.rakuten.co.jp/matsuri-toys/hanabi-40/", /^Fireworks can’t be brought/],
  ["https://auctions.yahoo.co.jp/jp/auction/k1000000000", /auction.*\/rudezizuze\/japan\?url=/s],
])("for %s it reads the page in Japan", (question, answer) => {
  expect(ask(question).text).toMatch(answer);
});

// Topics refer to help texts by their exact question, so rewording one on the help page would
// break the link unnoticed.
test("every topic's help text exists on the help page", () => {
  const questions = ALL_ANSWERS.map(({ q }) => q);
  // A topic may have no help text, in which case it adds nothing to the list.
  const told = Object.values(HELP_TOPICS).flatMap(({ help }) => help ?? []);
  // Comparing with an empty list makes a failure show the questions that are missing.
  expect(told.filter((question) => !questions.includes(question))).toEqual([]);
});

test("topics that the owners have switched off are left to the team", () => {
  // A separate shop, because the settings of the shared one would affect the other tests. Its
  // record also has no office address.
  const quiet = openShop({ "agentSettings/main": { priceHelp: false } });
  const reply = (text: string) =>
    answerTo({ text, earlier: "", store: quiet.store, now: Date.now() });
  // Without an address the assistant has to admit that it doesn't know, and not invent one.
  expect(reply("where is your office")).toMatchObject({ kind: "unknown" });
  // The same link gets a price in the table above. Here no amount in taka may appear, and the team
  // is told to look at the page in Japan.
  expect(reply("https://www.amazon.co.jp/dp/B0C7KX2M4T")).toMatchObject({
    text: expect.not.stringContaining("৳"),
    forTeam: expect.stringContaining("Japan"),
  });
});

test("a listed item has the current price of its shop in Japan", () => {
  const link = "https://www.amazon.co.jp/dp/B0C7KX2M4T";
  const listed = { name: "Gold Pen", category: "stationery", link, priceJPY: 11_900 };
  // From here on the link belongs to a listed item in the shared store, so the rows above that
  // expect a mere estimate for it have to run before this.
  store.write((batch) => batch.set("dailyItems/gold", listed));
  const { text } = ask(`How much? ${link}`);
  // Asking has a side effect: the stored 11,900 is replaced by the 12,400 read from the shop, so
  // the list and the reply agree.
  expect(store.get("dailyItems/gold")).toMatchObject({ priceJPY: 12_400 });
  // Only the range from ৳10,000 to ৳19,999 is checked, which leaves the fees on top of the 12,400
  // open.
  expect(text).toMatch(/^“Gold Pen” costs ৳1\d,\d{3} in all/);
});
