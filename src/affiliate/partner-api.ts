/** Below the site's own address. */
export const PARTNER_API_PATH = "/aff-api/v1";

/** The same for every key, so that people see what it opens. */
export const API_KEY_PREFIX = "zem";

export const MOST_API_KEYS = 3;

/** Requests that one key may make. */
export const API_PER_MINUTE_LIMIT = 60;
export const API_PER_DAY_LIMIT = 5_000;

/** The most days between the two ends of a report. */
export const MOST_REPORT_DAYS = 92;
