const dhaka = (ms: number, locale: string, options: Intl.DateTimeFormatOptions): string =>
  new Date(ms).toLocaleString(locale, { timeZone: "Asia/Dhaka", ...options });

const yearOf = (ms: number): string => dhaka(ms, "en-GB", { year: "numeric" });

/** "3 Jun", with the year unless it is this one; empty without a date. */
export function trackingDate(ms: number | undefined, bn: boolean, withTime = false): string {
  if (!ms) return "";
  return dhaka(ms, bn ? "bn-BD" : "en-GB", {
    day: "numeric",
    month: "short",
    ...(yearOf(ms) !== yearOf(Date.now()) && { year: "numeric" }),
    ...(withTime && { hour: "numeric", minute: "2-digit" }),
  });
}
