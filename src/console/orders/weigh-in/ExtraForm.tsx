/*
 * Lets staff close an open extra charge in one of two ways: record that the money came, or drop
 * the charge with a reason. Both forms go through `send`, so they share one busy flag, one problem
 * line and the note of which step is running. Success is passed to the parent through `onDone` as
 * a ready sentence, while a refusal stays in this form as the problem text.
 */
import { useState } from "react";
import { useDraftText } from "../../../base/use-draft-state";
import { focusForm } from "../../../lib/focus";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded } from "../../../lib/money";
import type { Sentence } from "../../../lib/sentence";
import type { Order, WeighIn } from "../../../order/order";
import { extraAskedBdt } from "../../../order/order-money";
import { paymentMethodKeyLabel } from "../../../order/payments";
import { MIN_REASON_LENGTH } from "../../../order/staff-actions";
import { EXTRA_METHODS, type ExtraMethod } from "../../../order/weigh-in";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import { useRecording } from "../rules/use-recording";
import { saveExtraCharge } from "./weigh-in-actions";

type ExtraFormProps = { order: Order; weighIn: WeighIn; onDone: (text: string) => void };

/** Settles the extra charge for the real weight. The parcel waits in Japan until then. */
export function ExtraForm({ order, weighIn, onDone }: ExtraFormProps) {
  const { extraReport: report, extraPaidBdt } = weighIn;
  const { busy, run } = useBusy();
  const [recording] = useRecording();
  // Tells which of the two buttons shows the spinner. Both are disabled while either request runs,
  // since they share `busy`.
  const [saving, setSaving] = useState<"paid" | "waive">("paid");
  // Null means that staff haven't chosen yet, so a method the customer reports while the form is
  // open still takes effect.
  const [chosen, setMethod] = useState<ExtraMethod | null>(null);
  // The order id in the key keeps the draft of one order apart from that of another.
  const [trxId, setTrxId] = useDraftText(`extra TrxID ${order.id}`);
  const [reason, setReason] = useDraftText(`extra reason ${order.id}`);
  const [problem, setProblem] = useState<Sentence>("");
  // A choice by staff wins over the customer's report. With a report of nagad and no choice this
  // is nagad; with neither it is bkash.
  const method = chosen ?? report?.method ?? "bkash";
  const amount = formatTakaRounded(extraAskedBdt(order));

  const send = (
    step: typeof saving,
    request: Parameters<typeof saveExtraCharge>[1],
    text: string,
  ) =>
    run(async () => {
      // Set before the request starts, so that the spinner is on the button that was pressed.
      setSaving(step);
      setProblem("");
      const answer = await saveExtraCharge(order.id, request);
      if (answer.ok) onDone(text);
      else setProblem(answer.reason);
    });

  return (
    <div ref={recording === "extra" ? focusForm : null} className="grid grid-cols-1 gap-3">
      {report && (
        <p className="wrap-anywhere font-medium">
          Customer says paid by {paymentMethodKeyLabel(report.method)} · TrxID {report.trxId}
        </p>
      )}
      {extraPaidBdt > 0 && (
        <p className="font-medium text-success">
          {formatTakaRounded(extraPaidBdt)} has arrived by message.
        </p>
      )}
      <form
        onSubmit={(event) => {
          event.preventDefault();
          // A blank field falls back to the reported TrxID, which the placeholder already shows,
          // so staff type only to replace it. Without a report, an empty text is sent.
          const paid = { method, trxId: trxId.trim() || (report?.trxId ?? "") };
          send(
            "paid",
            { action: "extra_paid", ...paid },
            `Extra ${amount} received. It can be shipped now.`,
          );
        }}
        className="grid grid-cols-2 items-end gap-2 sm:grid-cols-[9rem_minmax(0,1fr)_auto]"
      >
        <Select
          label="How it was paid"
          value={method}
          onChange={setMethod}
          options={EXTRA_METHODS.map(({ key, label }) => [key, label] as const)}
        />
        <TextField
          label="TrxID"
          placeholder={report?.trxId || "TrxID"}
          value={trxId}
          onChange={setTrxId}
        />
        <BusyButton
          type="submit"
          busy={busy && saving === "paid"}
          disabled={busy}
          look={BUTTON_PRIMARY_CLASS}
          className="max-sm:col-span-2"
        >
          Extra {amount} received
        </BusyButton>
      </form>
      <form
        onSubmit={(event) => {
          event.preventDefault();
          // Trimmed like the length check on the button, so spaces can't make up a reason. `as
          // const` keeps the action a literal type, which `saveExtraCharge` needs to tell the two
          // requests apart.
          const request = { action: "extra_waive", reason: reason.trim() } as const;
          send("waive", request, "Extra not charged. It can be shipped now.");
        }}
        className="grid grid-cols-1 items-end gap-2 sm:grid-cols-[minmax(0,1fr)_auto]"
      >
        <TextField
          label="Why not charge it (e.g. good customer)"
          value={reason}
          onChange={setReason}
        />
        <BusyButton
          type="submit"
          busy={busy && saving === "waive"}
          disabled={busy || reason.trim().length < MIN_REASON_LENGTH}
          look={BUTTON_SECONDARY_CLASS}
        >
          Don't charge it
        </BusyButton>
      </form>
      <Problem text={problem} />
    </div>
  );
}
