import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { DONE, type Result, refuse } from "../../../lib/result";
import { inEnglish } from "../../../lib/sentence";
import { type UpdateTemplateKey, updateTemplateForStatus } from "../../../order/customer-updates";
import type { OrderAction } from "../../../order/staff-actions";
import type { DeskMessage } from "../../../staff/kit/DeskNotice";
import { adminOrderAction } from "../rules/admin-order-action";

/** A message that fits what has just been done. */
type NextMessage = {
  /** Unless given, the one that fits the order as it stands then. */
  kind?: UpdateTemplateKey;
  highlight: string;
};

function messageAfter(request: OrderAction): UpdateTemplateKey | null {
  if (request.action === "status") return updateTemplateForStatus(request.newStatus);
  return request.action === "cancel" ? "cancelled" : null;
}

/** What staff do on the page of an order, one thing at a time, and what came of the last. */
export function useOrderActions(orderId: string) {
  const { busy, run } = useBusy();
  const [running, setRunning] = useState("");
  const [banner, setBanner] = useState<DeskMessage | null>(null);
  const [message, setMessage] = useState<NextMessage | null>(null);

  /** `key` names the button; `onSaved` runs when it is done. */
  async function act(key: string, request: OrderAction, text: string, onSaved?: () => void) {
    let result: Result = refuse("");
    await run(async () => {
      setRunning(key);
      setBanner(null);
      const answer = await adminOrderAction(orderId, request);
      result = answer.ok ? DONE : answer;
      if (!answer.ok) return setBanner({ ok: false, text: inEnglish(answer.reason) });
      onSaved?.();
      // Nobody should still be told of what was taken back.
      if (request.action.startsWith("undo_")) setMessage(null);
      if (answer.data.alreadyInStatus) {
        return setBanner({ ok: true, text: "It was already in that status." });
      }
      setBanner({ ok: true, text });
      const kind = messageAfter(request);
      if (kind) setMessage({ kind, highlight: text.split(".", 1)[0] ?? "" });
    });
    return result;
  }

  return {
    busy,
    isRunning: (key: string): boolean => busy && running === key,
    act,
    banner,
    report: (text: string) => setBanner({ ok: true, text }),
    message,
    setMessage,
  };
}

export type StaffOrderActions = ReturnType<typeof useOrderActions>;
