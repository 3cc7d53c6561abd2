/*
 * Runs followProfileChoice whenever a record in v4Users changes.
 */
import type { Trigger } from "../triggers";
import { followProfileChoice } from "./newsletter";

export const siteTriggers: Trigger[] = [
  { changed: "v4Users", name: "the offers that a member agrees to", run: followProfileChoice },
];
