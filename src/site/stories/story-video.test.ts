/*
 * Pins down which links count as story videos and which YouTube id is read from them.
 */
import { expect, test } from "vitest";
import { storyVideoKind, youtubeVideoId } from "./story-video";

// An id needs six characters, so "abcde" fails and "abcdef" passes. A file ending must close the
// address or stand before "?", which rules out "a.mp4/page".
test.each([
  ["https://www.youtube.com/watch?v=abc_-123", "youtube"],
  ["https://m.youtube.com/shorts/abcdef", "youtube"],
  [" https://youtu.be/abcdef ", "youtube"],
  ["https://youtu.be/abcde", null],
  ["https://www.facebook.com/zemora/videos/12", "facebook"],
  ["https://www.facebook.com/groups/buyers/posts/12", "facebook"],
  ["https://fb.watch/x", "facebook"],
  ["https://www.facebook.com/zemora", null],
  ["https://www.instagram.com/reel/x/", "instagram"],
  ["https://vm.tiktok.com/x", "tiktok"],
  ["https://example.com/a.MP4", "file"],
  ["https://example.com/a.webm?x=1", "file"],
  ["https://example.com/a.mp4/page", null],
  ["http://example.com/a.mp4", null],
  ["javascript:alert(1)//a.mp4", null],
])("%s is shown as %s", (address, kind) => {
  expect(storyVideoKind(address)).toBe(kind);
});

// "&" and "?" can't belong to an id, so both end it.
test.each([
  ["https://www.youtube.com/watch?v=abc_-123&t=4", "abc_-123"],
  ["https://youtu.be/abcdef?si=x", "abcdef"],
  ["https://example.com/", null],
])("the video of %s is %s", (address, id) => {
  expect(youtubeVideoId(address)).toBe(id);
});
