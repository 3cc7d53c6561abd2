import type { SiteOperations } from "../../../src/site/operations";
import type { Handlers } from "../handlers";
import { newsletterOperations } from "./newsletter";
import { publicStories } from "./public-stories";

export const siteOperations: Handlers<SiteOperations> = { publicStories, ...newsletterOperations };
