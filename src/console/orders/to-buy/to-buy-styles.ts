/*
 * Turns the codes of the to-buy desk into labels and pill colours. Every stage must have a style,
 * because the table is typed by ToBuyStage. Check and parcel states come as plain strings, so
 * their tables stay private and are read through a function that has a grey fallback.
 */
import { ownValue } from "../../../lib/records";
import type { PillStyle } from "../../../staff/kit/order-status";
import { AMBER, BLUE, GREEN, GREY, RED, VIOLET } from "../../../staff/kit/pill-colors";
import type { ToBuyStage } from "./to-buy-list";

export const STAGE_STYLES: Record<ToBuyStage, PillStyle & { edge: string }> = {
  approve: { label: "Needs approval", ...AMBER, edge: "#F59E0B" },
  buy: { label: "Approved — buy now", ...GREEN, edge: "#16A34A" },
  way: { label: "On the way to Japan office", ...BLUE, edge: "#3B82F6" },
  weigh: { label: "At Japan office — weigh it", ...VIOLET, edge: "#8B5CF6" },
  left: { label: "Nothing left to do here", ...GREY, edge: "#9CA3AF" },
};

export const PROBLEM_EDGE = "#DC2626";

const CHECKS: Record<string, PillStyle> = {
  ok: { label: "Still for sale · same price", ...GREEN },
  price_down: { label: "Cheaper now", ...BLUE },
  price_up: { label: "Price went up", ...AMBER },
  sold_out: { label: "Sold out", ...RED },
};

/**
 * A state that CHECKS has no entry for reads “Couldn't check”, so a card can show a pill for it
 * too; "price_up" reads “Price went up”.
 */
export const checkStyle = (state = ""): PillStyle =>
  ownValue(CHECKS, state) ?? { label: "Couldn't check", ...GREY };

const PARCELS: Record<string, PillStyle> = {
  waiting: { label: "Waiting for the carrier", ...GREY },
  moving: { label: "On the way in Japan", ...BLUE },
  not_found: { label: "Carrier has no record yet", ...AMBER },
  stopped: { label: "Tracking stopped", ...GREY },
};

export const parcelStyle = (state: string): PillStyle =>
  ownValue(PARCELS, state) ?? { label: "Couldn't read tracking", ...GREY };
