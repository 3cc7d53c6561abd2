/*
 * Turns two tables of short texts into documents for product reviews and buyers' questions. Both
 * are keyed by product name, and `productOf` adds the seller and title from the sample products,
 * so a name without a product stops the load. Ids and dates come from the position in each list
 * and not from the texts. Reviews run from newest to oldest, questions from oldest to newest, so
 * adding an entry shifts the dates or ids of others.
 */
import type { Plain } from "../platform/values";
import { daysAgo } from "./days-ago";
import { PEOPLE } from "./people";
import { productDocuments } from "./products";

/**
 * A `hiddenReason` is what hides a review; there is no separate flag in the table.
 */
type Opinion = [buyer: string, rating: number, comment: string, hiddenReason?: string];

/** Reviews of the sample products, by product name. */
const OPINIONS: Record<string, Opinion[]> = {
  backpack: [
    [
      "Tasnim",
      5,
      "Fits my laptop, a lunch box and an umbrella. The wide opening is the best part.",
    ],
    ["Arif", 4, "Good bag. The navy is darker than in the photo, but I like it."],
    ["Shirin", 5, "অফিসে প্রতিদিন ব্যবহার করছি। বৃষ্টিতেও ভেতরের জিনিস শুকনো থাকে।"],
    ["Mehedi", 5, "Reached Chattogram in two days, well packed."],
    ["Jony", 1, "Cheaper bags on my page! Call 01900-000000", "Advertises another shop"],
    ["Rumana", 3, "Nice cloth, but the straps are short for tall people."],
    ["Sohel", 5, "ছবির মতোই, সেলাই খুব মজবুত।"],
    ["Farhana", 5, "Third one for our family. Everybody wants their own now."],
    ["Imran", 4, "Light and strong. A pocket for the water bottle would make it perfect."],
    ["Jannat", 5, "মেয়ের কলেজের জন্য নিয়েছি, ওর খুব পছন্দ হয়েছে।"],
    ["Kamrul", 5, "Genuine, with the Japanese tag and care label."],
    [
      "Lamia",
      2,
      "The zip was stiff at first. The seller answered quickly and told me to wax it; now it works.",
    ],
    ["Nafis", 5, ""],
    ["Ayesha", 5, "দাম একটু বেশি, কিন্তু মান দেখে আর আফসোস নেই।"],
    ["Zahid", 4, "Used it on a week's trip to Sylhet. Comfortable even when full."],
  ],
  headphones: [
    ["Fahim", 5, "The noise of the bus simply goes away. Battery lasts me a whole week."],
    ["Sadia", 5, "সাউন্ড খুব পরিষ্কার, কানে চাপ লাগে না।"],
    ["Rakib", 4, "Great sound. The travel pouch could be harder."],
    ["Mithila", 5, "Two devices at once really works: laptop for meetings, phone for calls."],
    ["Tuhin", 3, "Good, but warm to wear in April."],
  ],
  watch: [
    ["Ashraf", 5, "Loses about four seconds a day. The blue dial looks even better in the sun."],
    ["Nabila", 5, "বাবার জন্মদিনে দিয়েছি। ওয়ারেন্টি কার্ড সঙ্গে ছিল।"],
    ["Shafiq", 4, "Beautiful watch, and smaller than I thought. Measure your wrist first."],
  ],
  "film-camera": [
    ["Anika", 5, "First roll developed and every frame is sharp. Exactly as described."],
  ],
  "body-lotion": [
    ["Sumaiya", 5, "No smell, no stickiness, and my skin stays soft in winter."],
    ["Tania", 5, "৪০০ মিলি নিলে দামে লাভ হয়। মেয়াদও অনেক দিন ছিল।"],
    ["Ishrat", 4, "Works well. The pump was locked, turn it to the left."],
    ["Rima", 5, "আমার একজিমা আছে, এটাতে কোনো সমস্যা হয়নি।"],
  ],
  "yuzu-soap": [
    ["Moushumi", 5, "হালকা সুগন্ধ, মুখ টানটান লাগে না।"],
    ["Habib", 4, "Small bar, but it lasts six weeks."],
  ],
  sneakers: [
    ["Rifat", 5, "Took one size up as the seller says. Perfect for the morning run at Ramna."],
    ["Sabrina", 4, "খুব হালকা। ধুলায় সাদা অংশ একটু ময়লা হয়।"],
  ],
  "kitchen-knife": [
    ["Parvin", 5, "Cuts a ripe tomato without pressing. Keep your fingers away!"],
    ["Golam", 5, "মাছ কাটার জন্য দারুণ ধার।"],
    ["Shila", 4, "Very sharp. Dry it after washing."],
  ],
  "green-tea": [
    ["Yasmin", 5, "Tastes like the tea I drank in Kyoto."],
    ["Mahin", 5, "প্রতিদিন সকালে এক কাপ। আবার নেব।"],
    ["Delwar", 4, "Fresh and green. Use water that is not boiling."],
  ],
  "fountain-pen": [["Raihan", 5, "Smooth on cheap paper too. The gift box made my father smile."]],
};

/**
 * The asker is a key of `PEOPLE`, so questions come from people with a sample account, while
 * reviewers are just names.
 */
type Talk = [asker: keyof typeof PEOPLE, question: string, answer?: string];

/** Buyers' questions. Those without an answer wait for the seller. */
const TALKS: Record<string, Talk[]> = {
  backpack: [
    [
      "customer",
      "Does a 14-inch laptop fit into the sleeve?",
      "A slim one does, up to 32 cm wide. For a thicker one, use the main compartment.",
    ],
    [
      "otherCustomer",
      "এটা কি মেশিনে ধোয়া যাবে?",
      "না, হাতে ঠান্ডা পানি দিয়ে মুছে নিন। মেশিনে ধুলে পানিরোধী আবরণ নষ্ট হয়।",
    ],
    ["customer", "Will the red one come back with more pieces this month?"],
    ["suspended", "Why pay so much? Look at cheap-bags.example"],
  ],
  headphones: [
    [
      "otherCustomer",
      "Is this the Japan version? Does the app work in English?",
      "Yes, bought in Tokyo with a Japanese box. The app follows the language of your phone.",
    ],
  ],
  watch: [
    [
      "customer",
      "Can I change the strap myself?",
      "Yes: 20 mm with quick-release pins.\nAny 20 mm strap fits.",
    ],
  ],
  "body-lotion": [
    ["otherCustomer", "মেয়াদ কত দিনের?", "কমপক্ষে ২৪ মাস। প্যাকেটের নিচে তারিখ লেখা থাকে।"],
    ["customer", "Is it safe for a two-year-old?"],
  ],
};

/**
 * The tables use short names, and the prefix makes the id: "backpack" becomes "sample-backpack".
 * The title and seller are copied into the reviews, so they follow the product documents.
 */
const productOf = (name: string) => {
  const id = `sample-${name}`;
  const product = productDocuments[`v4SellerProducts/${id}`];
  if (!product) throw new Error(`There is no sample product "${name}"`);
  return { id, sellerId: product.sellerId, title: product.title };
};

/**
 * Handles one product with all its opinions; `at` is the position of the opinion, counted from 0.
 */
const reviewsOf = ([name, opinions]: [string, Opinion[]]): [string, Plain][] =>
  opinions.map(([buyerName, rating, comment, hiddenReason], at) => {
    const product = productOf(name);
    // Position plus one, padded to two digits: the first review of the backpack belongs to
    // "sample-order-backpack-01". The number keeps the ids within one product distinct, and an
    // opinion inserted in the middle renumbers those after it.
    const orderId = `sample-order-${name}-${String(at + 1).padStart(2, "0")}`;
    // The buyer's id is the name in small letters, so the same name under two products means the
    // same buyer. `hidden` and `hiddenReason` are added together or not at all. Reviews lie six
    // days apart, starting 3 days ago: the fifteenth one of the backpack, at position 14, is 14 *
    // 6 + 3 = 87 days old.
    const review = {
      orderId,
      kind: "shop",
      buyerId: `sample-buyer-${buyerName.toLowerCase()}`,
      buyerName,
      sellerId: product.sellerId,
      itemId: product.id,
      itemTitle: product.title,
      rating,
      comment,
      ...(hiddenReason && { hidden: true, hiddenReason }),
      createdAt: daysAgo(at * 6 + 3),
    };
    // The path uses the order's id, so an order can have just one review.
    return [`v4Reviews/${orderId}`, review];
  });

/**
 * A missing answer becomes an empty text, which the record stores as it is.
 */
const questionsOf = ([name, talks]: [string, Talk[]]): [string, Plain][] =>
  talks.map(([asker, question, answer = ""], at) => {
    const product = productOf(name);
    // Counts down in steps of four days. The four questions about the backpack are 16, 12, 8 and 4
    // days old, so the last in the list is the newest. The result is at least 4, which leaves room
    // for an answer a day later.
    const asked = (talks.length - at) * 4;
    // `answered` and `answeredAt` both follow from the answer, so they cannot contradict it. A
    // question asked 16 days ago was answered 15 days ago; one that still waits has no
    // `answeredAt` field at all.
    const record = {
      productId: product.id,
      sellerId: product.sellerId,
      askerId: PEOPLE[asker].uid,
      question,
      answer,
      answered: answer !== "",
      createdAt: daysAgo(asked),
      ...(answer && { answeredAt: daysAgo(asked - 1) }),
    };
    // Numbered from 1 within each product and without padding, for example
    // "sample-question-watch-1".
    return [`v4ProductQuestions/sample-question-${name}-${at + 1}`, record];
  });

/** Reviews of the sample products, and questions about them. */
export const reviewDocuments: Record<string, Plain> = Object.fromEntries([
  ...Object.entries(OPINIONS).flatMap(reviewsOf),
  ...Object.entries(TALKS).flatMap(questionsOf),
]);
