/*
 * Offers the story operations as the handlers of the site.
 */
import type { SiteOperations } from "../../../src/site/operations";
import type { Handlers } from "../handlers";
import { storyOperations } from "./stories";

export const siteOperations: Handlers<SiteOperations> = storyOperations;
