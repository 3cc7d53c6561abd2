/* Opens the hosted back end once, and reports its processor time in seconds and its memory in MB. */
import { openHostedBackEnd } from "../.hosted/functions/back-end.mjs";

await openHostedBackEnd();
const { userCPUTime, systemCPUTime, maxRSS } = process.resourceUsage();
console.log((userCPUTime + systemCPUTime) / 1e6, maxRSS / 1e3);
process.exit();
