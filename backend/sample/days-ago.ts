/*
 * Turns an age in days into a Time, counted back from the call.
 */
import { DAY_MS } from "../../src/lib/time";
import { Time } from "../platform/values";

export const daysAgo = (days: number): Time => new Time(Date.now() - days * DAY_MS);
