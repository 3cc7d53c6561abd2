/*
 * Checks which links count as a product video and which are refused, using one valid id and one
 * stored file path in many variations. The parser and the validator run on the same links, so they
 * can't drift apart.
 */
import { expect, it } from "vitest";
import { parseVideoUrl, validateVideoUrl } from "./product-video";

/**
 * Eleven characters, with both _ and -, which the id pattern must accept.
 */
const ID = "a1B2c3D4_-e";
const FILE = "/v0/b/zemora-local/o/v4-listing-videos%2Fmina%2Fclip.mp4?alt=media";

it.each([
  `https://youtu.be/${ID}`,
  `  http://www.youtube.com/watch?list=x&v=${ID}  `,
  `https://M.YouTube.com/shorts/${ID}?feature=share`,
  `https://youtube.com/live/${ID}`,
  `https://www.youtube-nocookie.com/embed/${ID}`,
])("%s is a video", (link) => {
  expect(parseVideoUrl(link)).toMatchObject({ kind: "youtube", id: ID });
  expect(validateVideoUrl(link)).toBeNull();
});

it.each([`${FILE}&token=1a-2B`, `http://localhost:5173${FILE}`, `http://shop.localhost:99${FILE}`])(
  "%s is an uploaded file",
  (url) => {
    expect(parseVideoUrl(url)).toEqual({ kind: "file", url });
  },
);

// Near misses: an id one character too long or too short, a foreign host that starts with
// youtube.com, and two subdomain prefixes where just one is removed.
it.each([
  `https://youtu.be/${ID}x`,
  `https://youtu.be/${ID.slice(1)}`,
  `https://youtube.com/playlist?v=${ID}`,
  `https://youtube.com.example.com/watch?v=${ID}`,
  `https://www.m.youtube.com/watch?v=${ID}`,
  `ftp://youtu.be/${ID}`,
  `javascript:alert(1)//youtu.be/${ID}`,
  `${FILE}&token=1&x=2`,
  `https://example.com${FILE}`,
  FILE.replace("videos", "photos"),
  "my video",
])("%s is none", (link) => {
  expect(parseVideoUrl(link)).toBeNull();
  expect(validateVideoUrl(link)?.en).toContain("Paste a YouTube link (youtube.com/watch?v=…");
});

it("asks for no video, but for a link of at most 500 characters", () => {
  expect(validateVideoUrl("  ")).toBeNull();
  const link = `https://youtu.be/${ID}?`;
  // The padding lands in the query string, so the id stays valid and length alone decides.
  expect(validateVideoUrl(link.padEnd(500, "x"))).toBeNull();
  expect(validateVideoUrl(link.padEnd(501, "x"))?.en).toBe("This link is too long.");
});
