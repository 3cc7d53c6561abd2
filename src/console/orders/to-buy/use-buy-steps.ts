import { useRef, useState } from "react";
import { useDraftTexts } from "../../../base/use-draft-state";
import { useBusy } from "../../../lib/hooks";
import type { Sentence } from "../../../lib/sentence";
import type { JapanBuyRow } from "../../../proxy/buy-row";
import { sendJapanBuyAction } from "../../../proxy/change-buying";
import type { JapanBuyAction } from "../../../proxy/operations";
import { useAdminContext } from "../../../staff/context";
import { type ToBuyStage, toBuyStage } from "./to-buy-list";

/** What opens below a card's buttons, and at which stages. */
const PANELS = {
  bought: ["buy"],
  soldOut: ["approve", "buy"],
  tracking: ["way"],
  weigh: ["way", "weigh"],
} satisfies Record<string, ToBuyStage[]>;

export type BuyPanel = keyof typeof PANELS;

/** Tells the page of somebody's work, so that a card stays in sight until that is done. */
export type WorkOnRow = {
  onWork: (row: JapanBuyRow) => void;
  onDone: (row: JapanBuyRow) => void;
};

/** The steps of one order, one at a time, and the form that is open for the next. */
export function useBuySteps(row: JapanBuyRow, { onWork, onDone }: WorkOnRow) {
  const stage = toBuyStage(row);
  const { busy, run } = useBusy();
  const { typed, type } = useDraftTexts<{ panel: BuyPanel | "" }>(`panel ${row.id}`, {
    panel: stage === "weigh" ? "weigh" : "",
  });
  const opened = typed.panel;
  const [saving, setSaving] = useState<JapanBuyAction["action"] | null>(null);
  const [failure, setFailure] = useState<{ stage: ToBuyStage; reason: Sentence } | null>(null);
  /** Whether a form was opened while the last step was still on its way. */
  const hasGoneOn = useRef(false);
  const { user } = useAdminContext();
  const { japanPurchase } = row.order;
  /** A colleague has bought it while somebody was typing: what was typed stays beside that. */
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
    /** Once the order has moved on after all, nothing has failed any more. */
    problem: failure?.stage === stage ? failure.reason : "",
    isSaving: (action: JapanBuyAction["action"]) => busy && saving === action,
    /** A colleague may have moved the order on meanwhile. */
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
