/*
 * Shows an order's stage as a coloured headline over a muted sentence, both put into the reader's
 * language by `say`.
 */
import { useLang } from "../../base/lang";
import { COLORS } from "../../base/tokens";
import type { ShopOrderStage } from "../order-stage";

/**
 * Keyed by the stage's tone type, so a new tone doesn't compile until it gets a colour here.
 */
const STAGE_TONE_COLORS: Record<ShopOrderStage["tone"], string> = {
  pay: COLORS.statusWarning,
  wait: COLORS.statusWarning,
  progress: COLORS.accent,
  shipped: COLORS.accent,
  done: COLORS.accent,
  ended: COLORS.textSecondary,
};

/** The state of an order: a headline and a sentence. */
export function OrderStageHeadline({
  stage: { tone, headline, detail },
}: {
  stage: ShopOrderStage;
}) {
  const { say } = useLang();
  return (
    <div>
      <p
        className="font-bold font-display text-base sm:text-lg"
        style={{ color: STAGE_TONE_COLORS[tone] }}
      >
        {say(headline)}
      </p>
      <p className="text-muted text-sm">{say(detail)}</p>
    </div>
  );
}
