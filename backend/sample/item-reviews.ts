/*
 * Turns two hand-written tables, one of reviews and one of questions, into a single record of
 * documents by path. Both are keyed by the short name of an item, and each row becomes a numbered
 * document that points to the item through itemId. The place of a row decides both its path and
 * its age, so moving a row changes both. A row whose item has no sample document stops the module
 * from loading.
 */
import type { Plain } from "../platform/values";
import { daysAgo } from "./days-ago";
import { sampleId } from "./order-progress";
import { pickDocuments } from "./picks";

/**
 * A row with a status but no photo needs undefined in the fourth place to keep the order of the
 * tuple. Without a status, the review is published.
 */
type Opinion = [name: string, rating: number, text: string, photo?: string, status?: "hidden"];

/** Reviews of items from Japan, newest first, by the item's name. */
const OPINIONS: Record<string, Opinion[]> = {
  "ink-pen": [
    [
      "Raihan",
      5,
      "Writes like butter, also on exercise books. The box is a gift by itself.",
      "fountain-pen-near",
    ],
    ["Mousumi", 5, "বাবার জন্য নিয়েছিলাম, খুব খুশি। ২৭ দিনে হাতে পেয়েছি।"],
    ["Tahmid", 4, "Fine means very fine in Japan. Take M if you press hard."],
  ],
  "diver-watch": [
    [
      "Ashraf",
      5,
      "Customs was ৳1,900 and I knew it before I paid. The watch is perfect.",
      "watch-blue-near",
    ],
    ["Shuvo", 4, "Beautiful blue. The steel of the strap is a little thin."],
  ],
  "film-camera": [
    [
      "Anika",
      5,
      "As described, and the light meter really works. Two films so far.",
      "film-camera-side",
    ],
  ],
  "tea-whisk": [
    ["Yasmin", 5, "প্রতিদিন সকালে মাচা খাই। বাটিটা খুব সুন্দর।"],
    ["Delwar", 3, "Good tea, but 30 g is gone in two weeks."],
    ["Sumon", 1, "Call me for cheaper tea: 01700-000000", undefined, "hidden"],
  ],
  sunscreen: [
    ["Sumaiya", 5, "No white cast at all. Half the price of the shop in Gulshan."],
    ["Tania", 5, "আসল পণ্য, মেয়াদ ২০২৯ পর্যন্ত।"],
    ["Rima", 4, "Light as water. Wait a minute before make-up."],
  ],
  "running-shoes": [
    ["Sabrina", 5, "Took 24.0 for my 37.5 and it fits. So light!"],
    ["Nafisa", 4, "রঙটা ছবির চেয়ে একটু হালকা, কিন্তু খুব আরামের।"],
  ],
};

/**
 * The status is given only to hide a question. Otherwise the presence of an answer decides between
 * "answered" and "pending".
 */
type Talk = [name: string, question: string, answer?: string, status?: "hidden"];

/** Questions about these items. Those without an answer wait for the team. */
const TALKS: Record<string, Talk[]> = {
  "running-shoes": [
    [
      "Nafisa",
      "Are these true to size for wide feet?",
      "Yes, it is the wide version. If you are between two sizes, take the larger one.",
    ],
    ["Lamia", "Will 24.5 cm come back?"],
    ["Guest", "Who wants to sell me used shoes?", undefined, "hidden"],
  ],
  "ink-pen": [
    [
      "Kamrul",
      "কালি কি সাথে দেওয়া হয়?",
      "একটি কনভার্টার আর একটি কালো কার্টিজ সাথে থাকে। আলাদা বোতলের কালিও ব্যবহার করতে পারবেন।",
    ],
  ],
  "diver-watch": [
    [
      "Imran",
      "Does it come with the Japanese warranty card?",
      "Yes, stamped by the shop. Zemora sends the watch to Japan for you if it needs service.",
    ],
  ],
  "film-camera": [["Zahid", "Which battery does the light meter take?"]],
};

/**
 * Looks the item up before returning its id, so that a typo in a table fails at once instead of
 * leaving a review of an item that doesn't exist. "ink-pen" needs `dailyItems/sample-ink-pen`.
 */
function idOf(name: string): string {
  const id = `sample-${name}`;
  if (!pickDocuments[`dailyItems/${id}`]) throw new Error(`There is no sample item "${name}"`);
  return id;
}

/**
 * Ages start at 4 days and grow by 9 for each row, which keeps the tables newest first: the three
 * reviews of "ink-pen" are 4, 13 and 22 days old.
 */
const reviewsOf = ([name, opinions]: [string, Opinion[]]): [string, Plain][] =>
  opinions.map(([customerName, rating, text, photo, status = "published"], at) => [
    `reviews/sample-${name}-${at + 1}`,
    {
      itemId: idOf(name),
      rating,
      text,
      customerName,
      customerUid: null,
      orderNumber: `•••${sampleId(`${name} ${at}`).slice(0, 3).toUpperCase()}`,
      photoUrls: photo ? [`/images/products/${photo}.webp`] : [],
      status,
      verified: true,
      createdAt: daysAgo(at * 9 + 4),
    },
  ]);

/**
 * An answer comes one day after its question: the first question of an item was asked 2 days ago
 * and answered 1 day ago. Without an answer the spread adds nothing, so the three answer fields
 * are absent rather than undefined.
 */
const questionsOf = ([name, talks]: [string, Talk[]]): [string, Plain][] =>
  talks.map(([askerName, questionText, answerText, status], at) => [
    `questions/sample-${name}-${at + 1}`,
    {
      itemId: idOf(name),
      askerName,
      questionText,
      status: status ?? (answerText ? "answered" : "pending"),
      createdAt: daysAgo(at + 2),
      ...(answerText && { answerText, answeredBy: "Zemora", answeredAt: daysAgo(at + 1) }),
    },
  ]);

/** Reviews of items from Japan, and questions about them. */
export const itemReviewDocuments: Record<string, Plain> = Object.fromEntries([
  ...Object.entries(OPINIONS).flatMap(reviewsOf),
  ...Object.entries(TALKS).flatMap(questionsOf),
]);
