import { toBengaliDigits } from "./numbers";
import { DHAKA_OFFSET_MS } from "./time";

/** Creating a format is slow, and long lists need one for each row. */
const formats = new Map<string, Intl.DateTimeFormat>();

/** Formats a time as clocks in Bangladesh show it, so that everybody sees the same day and hour. */
export function formatInDhaka(
  ms: number,
  options: Intl.DateTimeFormatOptions,
  locale = "en-GB",
): string {
  const key = locale + JSON.stringify(options);
  let format = formats.get(key);
  if (!format) {
    format = new Intl.DateTimeFormat(locale, { timeZone: "Asia/Dhaka", ...options });
    formats.set(key, format);
  }
  return format.format(ms);
}

const localeOf = (bn: boolean): string => (bn ? "bn-BD" : "en-GB");

/** Written here, because the first format that a browser creates holds up a slow phone. */
const DAYS = {
  en: "Sun Mon Tue Wed Thu Fri Sat".split(" "),
  bn: "রবি সোম মঙ্গল বুধ বৃহস্পতি শুক্র শনি".split(" "),
};
const MONTHS = {
  en: "Jan Feb Mar Apr May Jun Jul Aug Sept Oct Nov Dec".split(" "),
  bn: "জানু ফেব মার্চ এপ্রি মে জুন জুল আগ সেপ অক্টো নভে ডিসে".split(" "),
};

/** "3 Jun" or "৩ জুন" */
export function formatDayMonth(ms: number, bn = false): string {
  const day = new Date(ms + DHAKA_OFFSET_MS);
  const date = day.getUTCDate();
  return `${bn ? toBengaliDigits(date) : date} ${MONTHS[bn ? "bn" : "en"][day.getUTCMonth()]}`;
}

const shortDate = (ms: number, bn: boolean): string =>
  `${DAYS[bn ? "bn" : "en"][new Date(ms + DHAKA_OFFSET_MS).getUTCDay()]}, ${formatDayMonth(ms, bn)}`;

/** "Tue, 3 Jun" */
export const formatShortDate = (ms: number): string => shortDate(ms, false);

/** "মঙ্গল, ৩ জুন" */
export const formatShortBengaliDate = (ms: number): string => shortDate(ms, true);

/** "Nov 2025" or "নভে ২০২৫" */
export const formatMonth = (ms: number, bn = false): string =>
  formatInDhaka(ms, { month: "short", year: "numeric" }, localeOf(bn));

/** "3 Jun 2026" or "৩ জুন, ২০২৬"; "—" without a date. */
export const formatDhakaDate = (ms: number | null | undefined, bn = false): string =>
  ms ? formatInDhaka(ms, { day: "numeric", month: "short", year: "numeric" }, localeOf(bn)) : "—";

/** "3 June 2026" or "৩ জুন, ২০২৬" */
export const formatLongDhakaDate = (ms: number, bn = false): string =>
  formatInDhaka(ms, { day: "numeric", month: "long", year: "numeric" }, localeOf(bn));

/** "Mar 5, 2026" or "৫ মার্চ, ২০২৬"; empty without a date. */
export const formatMonthDayYear = (ms: number, bn = false): string => {
  if (!ms) return "";
  const locale = bn ? localeOf(true) : "en-US";
  return formatInDhaka(ms, { month: "short", day: "numeric", year: "numeric" }, locale);
};

/** "March 5, 2026" */
export const formatLongUsDate = (ms: number): string =>
  formatInDhaka(ms, { month: "long", day: "numeric", year: "numeric" }, "en-US");

/** "05 Mar 2026", so that dates line up in a column. */
export const formatPaddedDate = (ms: number): string =>
  formatInDhaka(ms, { day: "2-digit", month: "short", year: "numeric" });

/** "5 Mar, 14:05" or "৫ মার্চ, ২:০৫ PM" */
export const formatDayMonthClock = (ms: number, bn = false): string =>
  bn ? formatRecentDate(ms, bn, true) : `${formatDayMonth(ms)}, ${formatDhakaClock(ms)}`;

/** "14:05" */
export const formatDhakaClock = (ms: number): string =>
  formatInDhaka(ms, { hour: "2-digit", minute: "2-digit" });

/** "Tue, 3 Jun, 14:05" or "মঙ্গল, ৩ জুন, ২:০৫ PM" */
export const formatDhakaDateTime24h = (ms: number, bn = false): string =>
  bn ? formatDhakaDateTime(ms, bn) : `${formatShortDate(ms)}, ${formatDhakaClock(ms)}`;

/** "Tue, 3 Jun, 2:05 pm" or "মঙ্গল, ৩ জুন, ২:০৫ PM" */
export function formatDhakaDateTime(ms: number, bn = false): string {
  const time = formatInDhaka(ms, { hour: "numeric", minute: "2-digit" }, bn ? "bn-BD" : "en-US");
  if (bn) return `${formatShortBengaliDate(ms)}, ${time.replace(/\s/, "\u00a0")}`;
  // Browsers put a narrow space before "PM".
  return `${formatShortDate(ms)}, ${time.toLowerCase().replace(/\s/, " ")}`;
}

const IN_FULL = {
  weekday: "short",
  day: "numeric",
  month: "short",
  year: "numeric",
  hour: "numeric",
  minute: "2-digit",
} as const;

/** "Tue, 6 Jan 2026, 10:00 PM (Bangladesh time)" or "মঙ্গল, ৬ জানু, ২০২৬, ১০:০০ PM (বাংলাদেশ সময়)" */
export function formatBstDateTime(ms: number, bn = false): string {
  if (bn) {
    // "৬ জানু" and "১০:০০ PM" stay on one line.
    const text = formatInDhaka(ms, IN_FULL, "bn-BD").replace(/([^,])\s/g, "$1\u00a0");
    return `${text} (বাংলাদেশ সময়)`;
  }
  const [weekday, day, month, year] = [
    formatInDhaka(ms, { weekday: "short" }, "en-US"),
    formatInDhaka(ms, { day: "numeric" }, "en-US"),
    formatInDhaka(ms, { month: "short" }, "en-US"),
    formatInDhaka(ms, { year: "numeric" }, "en-US"),
  ];
  // Browsers put a narrow space before "PM".
  const clock = formatInDhaka(ms, { hour: "numeric", minute: "2-digit" }, "en-US").replace(
    /\s/,
    " ",
  );
  return `${weekday}, ${day} ${month} ${year}, ${clock} (Bangladesh time)`;
}

const yearOf = (ms: number): string => formatInDhaka(ms, { year: "numeric" });

/** "3 Jun" or "৩ জুন" on one line, with the year unless it is this one; empty without a date. */
export function formatRecentDate(ms: number, bn: boolean, withTime = false): string {
  if (!ms) return "";
  const options: Intl.DateTimeFormatOptions = {
    day: "numeric",
    month: "short",
    ...(yearOf(ms) !== yearOf(Date.now()) && { year: "numeric" }),
    ...(withTime && { hour: "numeric", minute: "2-digit" }),
  };
  const text = formatInDhaka(ms, options, localeOf(bn));
  return text.replace(/(,?)\s/g, (space, comma) => (comma ? space : "\u00a0"));
}
