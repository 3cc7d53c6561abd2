/*
 * Turns a short table of searches into stored requests. A row's extra fields replace the empty
 * link and email, but createdAt is set after them, so it always follows from the row's hours.
 */
import { HOUR_MS } from "../../src/lib/time";
import { PRODUCT_REQUESTS } from "../../src/picks/product-request";
import { type Plain, Time } from "../platform/values";
import { PEOPLE } from "./people";

type Wish = [searchTerm: string, hoursAgo: number, more?: Plain];

/**
 * Counts from now, so it must be smaller than the row's own hours: a search made 96 hours ago and
 * done 70 hours ago took 26 hours.
 */
const done = (hoursAgo: number): Plain => ({
  status: "done",
  handledAt: new Time(Date.now() - hoursAgo * HOUR_MS),
});

const SNEAKERS =
  "https://www.amazon.co.jp/-/en/Canvas-Sneakers-Limited-Edition-Yellow-24cm/dp/B07XRZ1T5D/ref=sr_1_5?keywords=sneakers&qid=1798000000&sr=8-5";

/**
 * Searches that differ only in case or spacing stay separate requests. Ids follow the position, so
 * a row added in the middle renumbers those after it.
 */
const WISHES: Wish[] = [
  ["yellow canvas sneakers 24 cm", 2, { link: SNEAKERS, email: PEOPLE.otherCustomer.email }],
  ["Trading cards first edition", 5, { email: "tahsin.alam@example.com" }],
  ["rice cooker 220v", 9],
  ["trading  cards first edition", 20],
  ["হ্যান্ড ব্লেন্ডার", 27, { email: "lubna@example.com" }],
  ["penguin plush", 31],
  ["Rice Cooker 220V", 3 * 24, { link: "https://item.rakuten.co.jp/kitchen-jp/np-bk10/" }],
  ["Trading cards first edition", 4 * 24, done(70)],
  ["diver watch 38 mm", 6 * 24, { email: PEOPLE.customer.email, ...done(5 * 24) }],
  ["handheld console, English menu", 8 * 24, done(7 * 24)],
];

/** Searches for items from Japan that found nothing. */
export const productRequestDocuments: Record<string, Plain> = Object.fromEntries(
  WISHES.map(([searchTerm, hoursAgo, more], at) => [
    `${PRODUCT_REQUESTS}/sample-${at + 1}`,
    {
      searchTerm,
      link: null,
      email: null,
      ...more,
      createdAt: new Time(Date.now() - hoursAgo * HOUR_MS),
    },
  ]),
);
