const dhaka = (ms: number, options: Intl.DateTimeFormatOptions, locale = "en-GB"): string =>
  new Date(ms).toLocaleString(locale, { timeZone: "Asia/Dhaka", ...options });

/** "Tue, 3 Jun" */
export const formatShortDate = (ms: number): string =>
  `${dhaka(ms, { weekday: "short" })}, ${dhaka(ms, { day: "numeric", month: "short" })}`;

/** "3 June 2026" */
export const formatLongDhakaDate = (ms: number): string =>
  dhaka(ms, { day: "numeric", month: "long", year: "numeric" });

/** "14:05" */
export const formatDhakaClock = (ms: number): string =>
  dhaka(ms, { hour: "2-digit", minute: "2-digit" });

/** "Tue, 3 Jun, 2:05 pm" */
export function formatDhakaDateTime(ms: number): string {
  const time = dhaka(ms, { hour: "numeric", minute: "2-digit" }, "en-US");
  // Browsers put a narrow space before "PM".
  return `${formatShortDate(ms)}, ${time.toLowerCase().replace(/\s/, " ")}`;
}
