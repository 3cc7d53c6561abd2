/*
 * Checks that channel names match in any case and that unknown ones become "other", even
 * `constructor`, which plain objects inherit.
 */
import { expect, test } from "vitest";
import { normalizeOrderChannel } from "./channels";

test.each([
  ["WEB", "website"],
  ["Phone", "phone"],
  [undefined, "other"],
  ["sms", "other"],
  ["constructor", "other"],
])("%s is the channel %s", (value, channel) => {
  expect(normalizeOrderChannel(value)).toBe(channel);
});
