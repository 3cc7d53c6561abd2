/** Relative to the site's URL. */
export const PARTNER_API_PATH = "/aff-api/v1";

/** The start of every key, which shows what the key is for. */
export const API_KEY_PREFIX = "zem";

export const MAX_API_KEYS = 3;

/** The most requests per key. */
export const API_PER_MINUTE_LIMIT = 60;
export const API_PER_DAY_LIMIT = 5_000;

/** The longest period of a report. */
export const MAX_REPORT_DAYS = 92;
