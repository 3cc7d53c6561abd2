/*
 * Holds the texts that customers read for each request status, in English and Bengali, and works
 * out the progress steps of a request. The tables are keyed by the status type, so a newly added
 * status doesn't compile until it has a label, an explanation and a next step. The steps are the
 * same for every request; only their state depends on the status.
 */
import type { Sentence } from "../lib/sentence";
import type { ProxyRequest, ProxyRequestStatus } from "./request";

/** The statuses of a request, as shown to customers. */
export const PROXY_REQUEST_STATUS_LABELS: Record<ProxyRequestStatus, Sentence> = {
  pending_review: { en: "Awaiting Zemora Review", bn: "দাম যাচাই হচ্ছে" },
  quoted: { en: "Quote Ready", bn: "দাম জানানো হয়েছে" },
  clarification_requested: { en: "Clarification Requested", bn: "প্রশ্ন করা হয়েছে" },
  accepted: { en: "Accepted", bn: "অর্ডার হয়েছে" },
  declined: { en: "Declined", bn: "বন্ধ" },
  unavailable: { en: "Item Unavailable", bn: "কেনা যাচ্ছে না" },
};

/**
 * Some of these texts point to "the pricing below" or "the note below", so they fit only where the
 * price and the note follow them on the page.
 */
export const REQUEST_STATUS_EXPLANATIONS: Record<ProxyRequestStatus, Sentence> = {
  pending_review: {
    en: "Zemora is checking the price on the shop page. Mercari, Rakuten and Yahoo! Shopping items usually get their price within a minute; other items are priced by the Zemora team. Nothing is charged until you accept.",
    bn: "Zemora শপের পেজে দাম দেখছে। Mercari, Rakuten আর Yahoo! Shopping-এর পণ্যের দাম সাধারণত এক মিনিটেই জানা যায়; অন্যগুলোর দাম আমাদের টিম জানায়। আপনি মেনে নেওয়ার আগে কোনো টাকা নেওয়া হবে না।",
  },
  quoted: {
    en: "Zemora has prepared a quote for this request. Review the pricing below, then accept, decline, or ask a question from your quotes list.",
    bn: "দাম জানানো হয়েছে। নিচে দেখে নিন, তারপর মেনে নিন, প্রশ্ন করুন বা বাদ দিন।",
  },
  clarification_requested: {
    en: "A question was sent to Zemora about this quote. Zemora will follow up before a decision is needed.",
    bn: "আপনার প্রশ্ন Zemora-কে পাঠানো হয়েছে। উত্তর পেয়ে তারপর ঠিক করবেন।",
  },
  accepted: {
    en: "This quote was accepted and converted into a real order. Track its progress from your orders.",
    bn: "কোটেশনটি মেনে নিয়েছেন, আপনার অর্ডার হয়েছে। কত দূর এগোল, অর্ডারের পেজে দেখুন।",
  },
  declined: {
    en: "This quote was declined. No order was created from this request.",
    bn: "কোটেশনটি নেননি, তাই কোনো অর্ডার হয়নি।",
  },
  unavailable: {
    en: "Zemora was unable to source this item. See the note below for details.",
    bn: "দুঃখিত, পণ্যটি কেনা যায়নি। কারণ নিচে দেখুন।",
  },
};

export type StepState = "Completed" | "Next" | "Upcoming";

/**
 * NEXT_STEP refers to these entries by position, so adding, removing or moving a step means
 * adjusting its numbers as well.
 */
const STEPS = [
  {
    title: { en: "Request Received", bn: "রিকোয়েস্ট পেয়েছি" },
    text: {
      en: "The sourcing request has been submitted to Zemora.",
      bn: "আপনার রিকোয়েস্ট Zemora-র কাছে এসেছে।",
    },
  },
  {
    title: { en: "Source Listing Review", bn: "শপের পেজ দেখা" },
    text: {
      en: "Zemora reviews the submitted marketplace information.",
      bn: "Zemora শপের পেজে পণ্যটি দেখে নেয়।",
    },
  },
  {
    title: { en: "Quote Preparation", bn: "দামের হিসাব" },
    text: {
      en: "Available product and pricing details are organized into a quote.",
      bn: "সব খরচ মিলিয়ে কোটেশন তৈরি হয়।",
    },
  },
  {
    title: { en: "Customer Review", bn: "আপনার সিদ্ধান্ত" },
    text: {
      en: "You can review the quote and accept, decline, or ask a question once it is ready.",
      bn: "কোটেশন এলে মেনে নিন, প্রশ্ন করুন বা বাদ দিন।",
    },
  },
] satisfies { title: Sentence; text: Sentence }[];

/** The index of the next step; 4 when all steps are done. */
const NEXT_STEP: Record<ProxyRequestStatus, number> = {
  pending_review: 1,
  quoted: 3,
  clarification_requested: 3,
  accepted: 4,
  declined: 4,
  unavailable: 2,
};

export const requestProgressSteps = ({ status }: Pick<ProxyRequest, "status">) =>
  STEPS.map(({ title, text }, at) => {
    // The type covers every status, but stored data could hold another word. Such a request is
    // treated as if its next step were index 2.
    const next = NEXT_STEP[status] ?? 2;
    // For "pending_review" the next index is 1: step 0 is completed, step 1 is next, and steps 2
    // and 3 are upcoming. For "accepted" it is 4, past the last index, so all four steps are
    // completed.
    const state: StepState = at < next ? "Completed" : at === next ? "Next" : "Upcoming";
    return { title, text, state };
  });
