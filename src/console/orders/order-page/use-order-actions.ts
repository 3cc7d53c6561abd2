import { useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { DONE, type Result, refuse } from "../../../lib/result";
import { inEnglish } from "../../../lib/sentence";
import { type UpdateTemplateKey, updateTemplateForStatus } from "../../../order/customer-updates";
import type { OrderAction } from "../../../order/staff-actions";
import type { DeskMessage } from "../../../staff/kit/DeskNotice";
import { adminOrderAction } from "../rules/admin-order-action";

/** The suggested message to the customer after an action. */
type NextMessage = {
  /** By default, the message that fits the order's new state. */
  kind?: UpdateTemplateKey;
  highlight: string;
};

function messageAfter(request: OrderAction): UpdateTemplateKey | null {
  if (request.action === "status") return updateTemplateForStatus(request.newStatus);
  return request.action === "cancel" ? "cancelled" : null;
}

/** Runs staff actions on an order one at a time, and keeps the result of the latest. */
export function useOrderActions(orderId: string) {
  const { busy, run } = useBusy();
  const [running, setRunning] = useState("");
  const [banner, setBanner] = useState<DeskMessage | null>(null);
  const [message, setMessage] = useState<NextMessage | null>(null);

  /** `key` identifies the pressed button. `onSaved` runs after success. */
  async function act(key: string, request: OrderAction, text: string, onSaved?: () => void) {
    let result: Result = refuse("");
    await run(async () => {
      setRunning(key);
      setBanner(null);
      const answer = await adminOrderAction(orderId, request);
      result = answer.ok ? DONE : answer;
      if (!answer.ok) return setBanner({ ok: false, text: inEnglish(answer.reason) });
      onSaved?.();
      // Don't offer a message about an undone step.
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
