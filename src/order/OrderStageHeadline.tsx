/*
 * Shows an order's stage as a coloured headline with a sentence below, taking the colour from the
 * stage's tone.
 */
import { COLORS } from "../base/tokens";
import type { ShopOrderStage } from "./order-stage";

const AMBER = "#B45309";

/**
 * The Record type makes the compiler ask for a colour whenever a tone is added.
 */
export const STAGE_TONE_COLORS: Record<ShopOrderStage["tone"], string> = {
  pay: AMBER,
  wait: AMBER,
  progress: COLORS.accent,
  shipped: COLORS.accent,
  done: COLORS.accent,
  ended: COLORS.textSecondary,
};

/** Where an order stands, in a few words and a sentence. */
export function OrderStageHeadline({
  stage: { tone, headline, detail },
}: {
  stage: ShopOrderStage;
}) {
  return (
    <div>
      <p
        className="font-bold font-display text-base sm:text-lg"
        style={{ color: STAGE_TONE_COLORS[tone] }}
      >
        {headline}
      </p>
      <p className="text-muted text-sm">{detail}</p>
    </div>
  );
}
