/*
 * Checks which tracking address and history state result from typed text, without rendering a
 * form.
 */
import { expect, it } from "vitest";
import { trackingTarget } from "./use-track-order";

const phone = (q: string) => ({ to: "/track-order", state: { q } });
/**
 * The reference is given already encoded, so each row shows the exact address.
 */
const order = (ref: string) => ({ to: `/track-order?ref=${ref}` });

// Only one leading # is removed, so "##1" keeps its second as %23.
it.each([
  [" #AB12CD34 ", order("AB12CD34")],
  ["##1", order("%231")],
  ["ZM 12&34", order("ZM%2012%2634")],
  ["+880 1700-000000", phone("+880 1700-000000")],
  ["(017) 00000000", phone("(017) 00000000")],
  ["#01700000000", phone("01700000000")],
  ["12345", order("12345")],
  ["01700+000000", order("01700%2B000000")],
  ["", { to: "/track-order" }],
  [" # ", { to: "/track-order" }],
])("looks up %j", (typed, target) => expect(trackingTarget(typed)).toEqual(target));
