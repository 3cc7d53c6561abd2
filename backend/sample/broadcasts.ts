/*
 * Builds the announcements sent to users, dated back by a number of days. Each row gives only what
 * differs from a message sent to everybody.
 */
import type { Plain } from "../platform/values";
import { daysAgo } from "./days-ago";
import { PEOPLE } from "./people";

/**
 * The last element is spread over the defaults, so it can change any field, as the failed message
 * to carriers does.
 */
type Told = [title: string, message: string, days: number, more?: Plain];

/**
 * Ids come from the position, sample-0 onwards, so a row put in at the top shifts the ids of those
 * after it.
 */
const TOLD: Told[] = [
  [
    "Our Dhaka office is closed tomorrow",
    "Parcels are delivered again from the day after. You can order and pay as always.",
    18,
  ],
  [
    "bKash is slow this evening",
    "Your payment may take an hour to reach us. Please don’t send it twice.",
    33,
    { deliveryChannel: "inapp" },
  ],
  [
    "Bring your parcels to Haneda by Friday",
    "The next flight leaves on Saturday morning.",
    61,
    { targetAudience: "carriers", recipientCount: 4, status: "failed" },
  ],
];

/** Announcements by the owners. */
export const broadcastDocuments: Record<string, Plain> = Object.fromEntries(
  TOLD.map(([title, message, days, more], at) => [
    `broadcasts/sample-${at}`,
    {
      title,
      message,
      targetAudience: "all",
      targetUserIds: [],
      status: "sent",
      deliveryChannel: "push_email",
      sentBy: PEOPLE.owner.uid,
      sentAt: daysAgo(days),
      recipientCount: 16,
      ...more,
    },
  ]),
);
