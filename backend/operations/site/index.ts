import type { SiteOperations } from "../../../src/site/operations";
import type { Handlers } from "../handlers";
import { newsletterOperations } from "./newsletter";
import { storyOperations } from "./stories";

export const siteOperations: Handlers<SiteOperations> = {
  ...storyOperations,
  ...newsletterOperations,
};
