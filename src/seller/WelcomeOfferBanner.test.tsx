/*
 * Renders the banner to HTML at a fixed time and checks the days left. A newly approved seller has
 * 183 days, whereas without an approval time a common end applies, after which nothing is
 * rendered.
 */
import { renderToStaticMarkup } from "react-dom/server";
import { afterEach, expect, test, vi } from "vitest";
import { WelcomeOfferBanner } from "./WelcomeOfferBanner";

afterEach(() => vi.useRealTimers());

test.each([
  ["2026-12-01T00:00:00Z", null, "122 days left"],
  ["2027-04-01T06:00:00Z", null, "<b>1 day left"],
  ["2027-04-01T18:00:00Z", null, ""],
  ["2027-01-10T06:00:00Z", "2027-01-10T06:00:00Z", "183 days left"],
])("at %s a seller approved at %s reads %j", (now, approved, text) => {
  vi.useFakeTimers({ now: new Date(now) });
  const html = renderToStaticMarkup(
    <WelcomeOfferBanner approvedAt={approved ? Date.parse(approved) : null} />,
  );
  if (text) expect(html).toContain(text);
  else expect(html).toBe("");
});
