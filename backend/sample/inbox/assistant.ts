/*
 * Supplies the chat assistant's sample data: settings, versions of its style notes, knowledge
 * entries in several states, and open questions. The builders return a path with its document, and
 * the result stays a list of such pairs instead of a record. Ages are measured from the shared
 * NOW, so they fit the other data that uses it. Some fields hold milliseconds and others a Time,
 * so a new entry should follow the builder for its kind.
 */
import { AGENT_SETTINGS } from "../../../src/chat/inbox/agent-settings";
import {
  AGENT_KNOWLEDGE,
  AGENT_STYLE_VERSIONS,
  AGENT_UNANSWERED,
} from "../../../src/chat/inbox/knowledge";
import { DAY_MS, HOUR_MS } from "../../../src/lib/time";
import { type Plain, Time } from "../../platform/values";
import { NOW } from "./conversation";

/**
 * Used by the settings and by the newest style version, both dated nine days ago, so the current
 * notes and their latest version can't drift apart.
 */
const STYLE_NOTES =
  "Friendly and short, never more than three sentences. Mention the 25–30 days when somebody asks for something from Japan. Never push.";

/**
 * Tags are gathered from the remaining arguments, which is why longer lists below are passed as a
 * spread array.
 */
const content = (title: string, body: string, ...tags: string[]) => ({ title, body, tags });

type Entry = ReturnType<typeof content>;

/**
 * Describes an active first version without a draft, created two days before its last update: with
 * 6 days, it was created 8 days ago. "more" is spread last and can replace any of this. The Sylhet
 * entry uses it for version 3 with a history, and the Eid entry to become archived.
 */
const live = (id: string, entry: Entry, daysAgo: number, more: Plain = {}): [string, Plain] => [
  `${AGENT_KNOWLEDGE}/${id}`,
  {
    ...entry,
    status: "active",
    version: 1,
    history: [],
    draft: null,
    createdBy: "staff",
    activatedBy: "owner",
    createdAt: new Time(NOW - (daysAgo + 2) * DAY_MS),
    updatedAt: new Time(NOW - daysAgo * DAY_MS),
    ...more,
  },
];

/**
 * Builds an entry that has never been live. It starts from live() and overrides the fields that
 * differ, so a field added there reaches drafts as well.
 */
const draft = (id: string, entry: Entry, by: string, hoursAgo: number): [string, Plain] => {
  // One moment serves as creation, update and draft time.
  const at = NOW - hoursAgo * HOUR_MS;
  // Version 0 sets an entry that was never activated apart from live ones, which start at 1.
  const waiting = { status: "draft", version: 0, activatedBy: "", createdBy: by };
  const times = { createdAt: new Time(at), updatedAt: new Time(at) };
  // The age of 0 has no effect, because the times spread in afterwards replace both dates. The
  // content is stored twice, in the entry itself and inside its draft, where the writer and the
  // time are added.
  return live(id, entry, 0, { ...waiting, ...times, draft: { ...entry, by, at } });
};

/**
 * Shared by the live entry, its two earlier versions and its pending draft. Each of those spreads
 * it and replaces the body, so the title and tags stay the same throughout and only the wording
 * differs. The history runs from the newest version to the oldest.
 */
const SYLHET = content(
  "Delivery to Sylhet",
  "We deliver to every district. Sylhet: 2–4 days by courier after the parcel reaches Dhaka. The charge is shown at the checkout.",
  "sylhet",
  "সিলেট",
  "delivery",
);

/**
 * The tuple type demands at least one wording, and the first one is both the question and the
 * first example. The count is given separately and may exceed the examples: the question about
 * instalments has four wordings but was counted seven times.
 */
const question = (
  id: string,
  [first, ...others]: [string, ...string[]],
  count: number,
  hoursAgo: number,
  lastThreadId: string,
): [string, Plain] => [
  `${AGENT_UNANSWERED}/${id}`,
  {
    question: first,
    examples: [first, ...others],
    count,
    lastThreadId,
    status: "open",
    lastAt: NOW - hoursAgo * HOUR_MS,
  },
];

/** The assistant's settings, its knowledge, and questions that it couldn't answer. */
export const assistantDocuments: [string, Plain][] = [
  [
    AGENT_SETTINGS,
    {
      channels: { messenger: "draft", instagram: "draft", whatsapp: "draft", web: "auto" },
      styleNotes: STYLE_NOTES,
      officeAddress: "House 14, Road 7, Sector 3, Uttara, Dhaka",
      updatedAt: NOW - 9 * DAY_MS,
      updatedBy: "owner",
    },
  ],
  [
    "agentWorker/whatsapp",
    {
      connected: true,
      via: "signup",
      configId: "610020030040050",
      lastWebhookAt: NOW - HOUR_MS / 2,
      syncedAt: NOW - 60 * DAY_MS,
    },
  ],
  [
    `${AGENT_STYLE_VERSIONS}/sample-style-1`,
    { styleNotes: "Friendly and short.", by: "owner", at: NOW - 40 * DAY_MS },
  ],
  [
    `${AGENT_STYLE_VERSIONS}/sample-style-2`,
    { styleNotes: STYLE_NOTES, by: "owner", at: NOW - 9 * DAY_MS },
  ],

  live("sample-sylhet", SYLHET, 6, {
    version: 3,
    history: [
      {
        ...SYLHET,
        body: "Sylhet: 3–5 days by courier.",
        version: 2,
        at: NOW - 20 * DAY_MS,
        by: "live",
      },
      {
        ...SYLHET,
        body: "We deliver to Sylhet.",
        version: 1,
        at: NOW - 33 * DAY_MS,
        by: "live",
      },
    ],
    draft: {
      ...SYLHET,
      body: "We deliver to every district. Sylhet: 2–3 days by courier after the parcel reaches Dhaka. Pick-up from the courier’s office is free.",
      by: "mitu",
      at: NOW - 5 * HOUR_MS,
    },
  }),
  live(
    "sample-gift",
    content(
      "Gift wrapping",
      "We wrap presents in Japanese paper for ৳150 and add a card with your words. Write it in the notes of the order.",
      ...["gift", "wrapping", "present", "উপহার", "গিফট", "upohar"],
    ),
    12,
  ),
  live(
    "sample-warranty",
    content(
      "Warranty of electronics",
      "Electronics from Japan have the maker’s warranty in Japan, mostly one year. We send the item there and back for you; you pay the postage.",
      ...["warranty", "guarantee", "ওয়ারেন্টি", "garanti"],
    ),
    15,
  ),
  live(
    "sample-voltage",
    content(
      "Voltage and plugs",
      "Japan has 100 volts, Bangladesh 220. Chargers marked 100–240 V work with a plug adapter; anything with a heater needs a transformer.",
      ...["voltage", "volt", "plug", "adapter", "ভোল্ট", "প্লাগ"],
    ),
    21,
  ),
  live(
    "sample-hours",
    content(
      "When the team is there",
      "People answer from 9:00 to 22:00, every day. At other times I help as far as I can.",
      ...["always", "office hours", "khola", "খোলা"],
    ),
    28,
  ),
  live(
    "sample-eid",
    content("Eid offer 2026", "Free delivery in Dhaka until Eid.", "eid", "ঈদ"),
    60,
    { status: "archived", version: 2 },
  ),
  draft(
    "sample-resale",
    content(
      "Prices for resellers",
      "From ten pieces of one item on, our business team makes an offer for the whole lot.",
      ...["wholesale", "reseller", "পাইকারি"],
    ),
    "staff",
    26,
  ),
  draft(
    "sample-cosmetics",
    content(
      "Shelf life of cosmetics",
      "Unopened cosmetics from Japan keep for three years, if no other date is printed on them.",
      ...["expiry", "cosmetics", "মেয়াদ"],
    ),
    "mitu",
    3,
  ),

  question(
    "sample-question-emi",
    ["Can I pay in instalments?", "emi ache?", "কিস্তিতে নেওয়া যাবে?", "kisti te dibo"],
    7,
    5,
    "sample-past-104",
  ),
  question(
    "sample-question-size",
    ["Do Japanese shoe sizes run small?", "jutar size ki choto hoy?"],
    3,
    30,
    "sample-past-91",
  ),
  question("sample-question-visit", ["Can I come and see the camera?"], 1, 50, "sample-past-80"),
];
