/*
 * Generates linked records of trips, bookings, messages and ratings from index numbers, plus a few
 * standalone ones. Links hold because ids use the same index: ratings 0 to 10 refer to bookings 0
 * to 13, and each booking has one message dated a day after it.
 */
import type { Plain } from "../platform/values";
import { daysAgo } from "./days-ago";

const CARRIERS = ["Imran Kabir", "Nusrat Jahan", "Kenta Mori", "Shafiq Alam"];
const SENDERS = ["Mitu Das", "Arif Chowdhury", "Sabrina Haque"];

/**
 * Wraps round the list, so there may be more records than names: index 4 gives the first carrier
 * again.
 */
const carrierOf = (index: number) => CARRIERS[index % CARRIERS.length];
const senderOf = (index: number) => SENDERS[index % SENDERS.length];

/**
 * Calls `make` with 0 up to `count - 1`. The 9 trips are also the divisor for a booking's
 * `tripId`, so booking 9 belongs to trip 0; change both numbers together.
 */
const many = (count: number, make: (index: number) => [path: string, data: Plain]) =>
  Array.from({ length: count }, (_, index) => make(index));

/** Records of the discontinued carrier service: travellers' flights and their parcels. */
export const oldCarrierDocuments: Record<string, Plain> = Object.fromEntries([
  ...many(9, (index) => [
    `trips/sample-${index}`,
    {
      carrier: carrierOf(index),
      from: index % 3 ? "Tokyo" : "Osaka",
      to: "Dhaka",
      freeKg: 4 + index,
      leavesAt: daysAgo(420 - index * 11),
    },
  ]),
  ...many(14, (index) => [
    `bookings/sample-${index}`,
    {
      tripId: `sample-${index % 9}`,
      sender: senderOf(index),
      weightKg: 1 + (index % 4),
      status: "delivered",
      createdAt: daysAgo(425 - index * 7),
    },
  ]),
  ...many(14, (index) => [
    `bookings/sample-${index}/messages/first`,
    { by: senderOf(index), text: "Can we meet at the airport?", at: daysAgo(424 - index * 7) },
  ]),
  ...many(11, (index) => [
    `ratings/sample-${index}`,
    { bookingId: `sample-${index}`, stars: index % 5 ? 5 : 4, comment: "On time" },
  ]),
  ...many(6, (index) => [
    `sendRequests/sample-${index}`,
    { sender: senderOf(index), wants: "Medicine", weightKg: 1, createdAt: daysAgo(400 - index) },
  ]),
  ...many(4, (index) => [
    `carrierVerifications/sample-${index}`,
    { carrier: carrierOf(index), status: "approved", checkedAt: daysAgo(450 - index) },
  ]),
  ["config/travelerEarnings", { watch: { min: 700, max: 14_000 } }],
]);
