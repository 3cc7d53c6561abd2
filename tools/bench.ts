/*
 * Runs the seven benchmarks, prints a line for each result and ends with exit code 1 if one is
 * over its limit, unless the limits are switched off.
 */
import { benchAuction } from "./bench-auction";
import { benchCatalogue } from "./bench-catalogue";
import { benchDocuments } from "./bench-documents";
import { benchOrders } from "./bench-orders";
import { benchPricing } from "./bench-pricing";
import { benchRequests } from "./bench-requests";
import { benchStaffSearch } from "./bench-staff-search";

/**
 * The list is filled in order, so no benchmark slows another.
 */
const results = [
  ...benchPricing(),
  ...benchCatalogue(),
  ...benchRequests(),
  await benchStaffSearch(),
  ...(await benchOrders()),
  ...(await benchDocuments()),
  ...(await benchAuction()),
];
for (const { name, value, limit, unit } of results) {
  // Compares the unrounded value: 50.4 fails a limit of 50, though it prints as 50.
  const mark = value <= limit ? "✓" : "✗";
  console.log(`${mark} ${name}: ${value.toFixed(value < 10 ? 1 : 0)} ${unit} (at most ${limit})`);
}

// On a busy machine the limits mean nothing.
const isTrial = process.argv.includes("--without-limits");
// The SDK's timers would keep the process alive.
process.exit(isTrial || results.every(({ value, limit }) => value <= limit) ? 0 : 1);
