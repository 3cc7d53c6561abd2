import { MAIN_SITE_ORIGIN } from "../platform/settings";

export const SITE_NAME = "Zemora";

/** Stands for pages without a picture of their own where they are shared. */
export const DEFAULT_OG_IMAGE = `${MAIN_SITE_ORIGIN}/og-zemora.png`;
