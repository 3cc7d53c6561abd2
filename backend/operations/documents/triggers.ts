import type { Trigger } from "../triggers";
import { followProfileChoice, keepEarlierChoice } from "./newsletter";

export const documentTriggers: Trigger[] = [
  { created: "v4Users", name: "the offers that an address has agreed to", run: keepEarlierChoice },
  { changed: "v4Users", name: "the offers that a member agrees to", run: followProfileChoice },
];
