/*
 * Creates an order from a request when the customer agreed in a chat instead of on the site. The
 * typed values belong to the parent, which gets a whole new form at each change; only the busy
 * state, the message and whether the contact is being edited live here. On submit the form is
 * checked first, then sent, and the parent is told about the order that was made.
 */
import { type FormEvent, useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { formatTakaRounded } from "../../../lib/money";
import type { Sentence } from "../../../lib/sentence";
import { SECOND_MS } from "../../../lib/time";
import { parseTypedTaka } from "../../../lib/typed-numbers";
import { AGREED_CHANNELS, type AgreedChannel, ORDER_CHANNEL_LABELS } from "../../../order/channels";
import { callOperation } from "../../../platform/operations";
import type { OrderOfRequest } from "../../../proxy/operations";
import { needsVariantChoice, type ProxyRequest } from "../../../proxy/request";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { panelClass } from "../../../staff/kit/panel-class";
import { AmountField } from "../../../widgets/AmountField";
import { Checkbox } from "../../../widgets/Checkbox";
import { Problem } from "../../../widgets/FormError";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import { type AgreedForm, agreementProblem, lacksContact, toAgreedOrder } from "./agreed-order";
import { ContactBox } from "./ContactBox";
import { ReceivedPayment } from "./ReceivedPayment";

/**
 * Pairs of value and label, the form in which Select gets its options.
 */
const CHANNELS = AGREED_CHANNELS.map((key) => [key, ORDER_CHANNEL_LABELS[key]] as const);

type AgreedOrderFormProps = {
  request: ProxyRequest;
  /** The price that the customer was told; 0 if none. */
  toldBdt: number;
  /**
   * Held by the parent, so it outlives this component: closing and reopening the details keeps
   * what was typed.
   */
  form: AgreedForm;
  onChange: (form: AgreedForm) => void;
  onMade: (order: OrderOfRequest) => void;
  onCancel: () => void;
};

export function AgreedOrderForm({
  request,
  toldBdt,
  form,
  onChange,
  onMade,
  onCancel,
}: AgreedOrderFormProps) {
  const { busy, run } = useBusy();
  const [isEditing, setIsEditing] = useState(false);
  const [problem, setProblem] = useState<Sentence>("");
  // Text that isn't an amount counts as 0. With a quote of ৳12,448, a total of 12,000 brings up
  // the hint about the difference, and so does an empty field.
  const totalBdt = parseTypedTaka(form.total) ?? 0;
  // Fields that change together belong in one call: each call starts from the form of this render,
  // so a second one in the same event would undo the first.
  const change = (changes: Partial<AgreedForm>) => onChange({ ...form, ...changes });

  async function create() {
    const mistake = agreementProblem(form, request);
    // Also clears the message of an earlier try when there is no mistake now.
    setProblem(mistake ?? "");
    // Stands before the return, so the contact fields open even though the order is stopped. It
    // waits for a usable total, to keep attention on that field first.
    if (totalBdt > 0 && lacksContact(form)) setIsEditing(true);
    if (mistake) return;
    // Sends the request's ID along with the form and allows up to 60 seconds for an answer.
    const made = await callOperation("createOrderFromRequest", toAgreedOrder(request.id, form), {
      fallback: "Could not create the order. Try again.",
      timeout: 60 * SECOND_MS,
    });
    // After a failure the form stays open with its values, so staff can try again.
    if (made.ok) onMade(made.data);
    else setProblem(made.reason);
  }

  function submit(event: FormEvent) {
    event.preventDefault();
    // Runs inside useBusy, which gives the buttons their busy state while the order is being
    // created.
    run(create);
  }

  // The size or colour is asked for only if the request needs a choice, and payment details only
  // if the box is ticked. Unticking it hides them but leaves form.payment as it was.
  return (
    <form onSubmit={submit} className={panelClass()}>
      <h3 className="text-console-heading text-sm">Create the order — customer agreed in a chat</h3>
      <div className="grid grid-cols-1 gap-3 sm:grid-cols-2">
        <AmountField
          label="Order total (৳)"
          hint={
            toldBdt > 0 &&
            totalBdt !== toldBdt &&
            `Different from the quote (${formatTakaRounded(toldBdt)}) — the new total is saved on the request too.`
          }
          value={form.total}
          onChange={(total) => change({ total })}
        />
        <Select
          label="Customer agreed on"
          value={form.channel}
          onChange={(channel: AgreedChannel) => change({ channel })}
          options={CHANNELS}
        />
      </div>
      {needsVariantChoice(request) && (
        <TextField
          label="Which size or colour?"
          maxLength={500}
          value={form.variant}
          onChange={(variant) => change({ variant })}
        />
      )}
      <ContactBox contact={form} onChange={change} isEditing={isEditing} onEditing={setIsEditing} />
      <Checkbox checked={form.isPaid} onChange={(isPaid) => change({ isPaid })}>
        The customer already paid (advance or full)
      </Checkbox>
      {form.isPaid && (
        <ReceivedPayment
          totalBdt={totalBdt}
          payment={form.payment}
          onChange={(payment) => change({ payment })}
        />
      )}
      <Problem text={problem} />
      <FormButtons busy={busy} onClose={onCancel}>
        Create order
      </FormButtons>
    </form>
  );
}
