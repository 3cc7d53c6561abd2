import { useDraftState } from "../../base/use-draft-state";
import { flag, type ReadBy, record, text, texts } from "../../lib/record-table";
import { asText } from "../../lib/records";
import { DAY_MS } from "../../lib/time";
import { fromDhakaInputValue, toDhakaInputValue } from "../../lib/time-text";
import type { PromotionForm } from "../../shop/promotion";
import { newPromotionId } from "../run-promotions";

const DRAFT = record({
  /** The promotion's id, reused for every attempt to save it. */
  id: (stored) => asText(stored) || newPromotionId(),
  name: text(),
  percentOff: text(),
  isFromNow: flag,
  /** In the format of date-time inputs. */
  starts: text(),
  ends: text(),
  productIds: texts,
});

export type PromotionDraft = ReadBy<typeof DRAFT>;

const newDraft = (now: number): PromotionDraft => ({
  id: newPromotionId(),
  name: "",
  percentOff: "20",
  isFromNow: true,
  productIds: [],
  starts: toDhakaInputValue(now + DAY_MS),
  ends: toDhakaInputValue(now + 7 * DAY_MS),
});

/** The promotion being planned, stored in the tab. */
export const usePromotionDraft = () =>
  useDraftState("promotion", (kept) => (kept ? DRAFT(kept) : newDraft(Date.now())));

/** The draft as a form to validate. An empty start means now. */
export const promotionFormOf = (draft: PromotionDraft, now: number): PromotionForm => ({
  name: draft.name,
  percentOff: draft.percentOff,
  startsAt: draft.isFromNow ? now : fromDhakaInputValue(draft.starts),
  endsAt: fromDhakaInputValue(draft.ends),
  productIds: draft.productIds,
});
