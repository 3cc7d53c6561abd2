/*
 * Renders head components into a real document head and reads back the tags that result. Each test
 * starts from the same site-wide tags, so it can tell whether a page replaces them for good,
 * leaves them alone or only sets them aside while it is shown.
 */
import { cleanup, render } from "@testing-library/react";
import { afterEach, beforeEach, expect, test } from "vitest";
import { SERVICE_HOSTS } from "../platform/settings";
import { PrivateHead } from "./PrivateHead";
import { SeoHead } from "./SeoHead";
import { useSuppressAmbientRobotsMeta } from "./use-suppress-ambient-robots-meta";

/**
 * Only the title and description carry the marker by which SeoHead removes tags. The two robots
 * tags lack it and depend on the suppressing hook.
 */
const SHELL = `
  <title data-seo-ambient="true">Site-wide</title>
  <meta name="robots" content="index, follow">
  <meta name="googlebot" content="index">
  <meta name="description" content="Site-wide" data-seo-ambient="true">`;

beforeEach(() => {
  document.head.innerHTML = SHELL;
});
afterEach(cleanup);

const content = (selector: string) =>
  [...document.head.querySelectorAll<HTMLMetaElement>(selector)].map((tag) => tag.content);

const robots = () => content('meta[name="robots"]');

test("a page's own texts replace the site-wide ones for good", () => {
  const { rerender } = render(<SeoHead title="About us" description="Who we are" />);
  expect(document.title).toBe("About us | Zemora");
  expect(content('meta[property="og:title"], meta[name="twitter:title"]')).toEqual([
    "About us | Zemora",
    "About us | Zemora",
  ]);
  expect(content('meta[name="description"]')).toEqual(["Who we are"]);

  rerender(<SeoHead title="Zemora in Dhaka" />);
  expect(document.title).toBe("Zemora in Dhaka");

  // The page's tags leave with it, and the site-wide ones don't come back.
  rerender(<div />);
  expect(document.head.querySelector("title, meta[name=description]")).toBeNull();
});

test("structured data alone leaves the site-wide texts, and can't close its element", () => {
  const review = "</script><script>alert(1)</script>";
  const record = {
    "@context": "https://schema.org",
    "@type": "Thing",
    review,
    founder: "",
  } as const;
  render(<SeoHead jsonLd={record} canonical="/devivor" />);

  const [script, ...others] = document.head.querySelectorAll("script");
  expect(others).toEqual([]);
  expect(script?.text).not.toContain("<");
  // `founder` is missing because empty strings are left out of the data.
  expect(JSON.parse(script?.text ?? "")).toEqual({
    "@context": "https://schema.org",
    "@type": "Thing",
    review,
  });
  expect(document.title).toBe("Site-wide");
  // Without a title or description, the address is the only og: tag.
  expect(content('meta[property^="og:"]')).toEqual([`${SERVICE_HOSTS.shop}/`]);
});

test("an absolute canonical address stays as it is", () => {
  render(<SeoHead canonical="https://zemora.example/a?b=1" />);
  expect(document.head.querySelector("link")?.href).toBe("https://zemora.example/a?b=1");
});

test("a private page's robots tag stands alone while the page is shown", () => {
  const before = document.head.innerHTML;
  const { unmount } = render(<PrivateHead title="Wallet — Zemora" />);
  expect(document.title).toBe("Wallet — Zemora");
  expect(robots()).toEqual(["noindex, nofollow"]);
  unmount();
  // Equal markup means the site-wide tags are back in their old places too.
  expect(document.head.innerHTML).toBe(before);
});

function LostPage({ found }: { found: boolean }) {
  useSuppressAmbientRobotsMeta();
  return <SeoHead title="Lost" noindex={!found} />;
}

test("a public page that must not be indexed keeps saying so", () => {
  const { rerender, unmount } = render(<LostPage found={false} />);
  expect(robots()).toEqual(["noindex,nofollow"]);
  rerender(<LostPage found />);
  // The hook still runs, so the site-wide tag stays away although the page's own is gone.
  expect(robots()).toEqual([]);
  unmount();
  expect(robots()).toEqual(["index, follow"]);
});
