import { useRef, useState } from "react";
import { useDraftTexts } from "../../../base/use-draft-state";
import { useBusy } from "../../../lib/hooks";
import type { Sentence } from "../../../lib/sentence";
import type { JapanBuyRow } from "../../../proxy/buy-row";
import { sendJapanBuyAction } from "../../../proxy/change-buying";
import type { JapanBuyAction } from "../../../proxy/operations";
import { useAdminContext } from "../../../staff/context";
import { type ToBuyStage, toBuyStage } from "./to-buy-list";

/** Forms of a card, and the stages that have them. */
const PANELS = {
  bought: ["buy"],
  soldOut: ["approve", "buy"],
  tracking: ["way"],
  weigh: ["way", "weigh"],
} satisfies Record<string, ToBuyStage[]>;

export type BuyPanel = keyof typeof PANELS;

/**
 * Tells the page which card staff are working on, so that it stays in the list until they finish.
 */
export type WorkOnRow = {
  onWork: (row: JapanBuyRow) => void;
  onDone: (row: JapanBuyRow) => void;
};

export function useBuySteps(row: JapanBuyRow, { onWork, onDone }: WorkOnRow) {
  const stage = toBuyStage(row);
  const { busy, run } = useBusy();
  const { typed, type } = useDraftTexts<{ panel: BuyPanel | "" }>(`panel ${row.id}`, {
    panel: stage === "weigh" ? "weigh" : "",
  });
  const opened = typed.panel;
  const [saving, setSaving] = useState<JapanBuyAction["action"] | null>(null);
  const [failure, setFailure] = useState<{ stage: ToBuyStage; reason: Sentence } | null>(null);
  /** True if staff opened a form while the last step was being saved. Don't close it then. */
  const hasGoneOn = useRef(false);
  const { user } = useAdminContext();
  const { japanPurchase } = row.order;
  /**
   * The colleague who has bought the item while this form was open. The form stays open beside
   * the message.
   */
  const firstBuyer =
    stage !== "buy" && japanPurchase && japanPurchase.by !== user?.uid
      ? japanPurchase.byName || "A colleague"
      : "";
  const fits = (panel: BuyPanel) =>
    (PANELS[panel] as ToBuyStage[]).includes(stage) || (panel === "bought" && firstBuyer !== "");

  return {
    stage,
    busy,
    firstBuyer,
    /** Hide the error if the order has moved on after all. */
    problem: failure?.stage === stage ? failure.reason : "",
    isSaving: (action: JapanBuyAction["action"]) => busy && saving === action,
    /** Close the form if a colleague has moved the order to a stage without it. */
    panel: opened && fits(opened) ? opened : null,
    close: () => type({ panel: "" }),
    toggle(panel: BuyPanel) {
      onWork(row);
      hasGoneOn.current = true;
      type({ panel: opened === panel && fits(panel) ? "" : panel });
    },
    take: (action: JapanBuyAction) =>
      run(async () => {
        onWork(row);
        setSaving(action.action);
        setFailure(null);
        hasGoneOn.current = false;
        const answer = await sendJapanBuyAction(row.id, action);
        if (!answer.ok) return setFailure({ stage, reason: answer.reason });
        if (hasGoneOn.current) return;
        type({ panel: "" });
        onDone(row);
      }),
  };
}

export type BuySteps = ReturnType<typeof useBuySteps>;
