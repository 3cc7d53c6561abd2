import { MAIN_SITE_ORIGIN } from "../platform/settings";

export const SITE_NAME = "Zemora";

/** The preview picture of shared pages that have none of their own. */
export const DEFAULT_OG_IMAGE = `${MAIN_SITE_ORIGIN}/og-zemora.png`;
