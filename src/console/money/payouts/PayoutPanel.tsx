/*
 * Shows the sum and the number of orders being settled, takes a note and asks for confirmation. It
 * keeps no state: the card owns the note, the busy flag and the saving, and hears about each
 * through callbacks.
 */
import { formatTakaRounded as taka } from "../../../lib/money";
import { counted } from "../../../lib/words";
import { type Settling, settledBalance } from "../../../seller/settling";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { panelClass } from "../../../staff/kit/panel-class";
import { TextArea } from "../../../widgets/TextArea";

type PayoutPanelProps = {
  settling: Settling;
  name: string;
  note: string;
  onNote: (note: string) => void;
  /**
   * This flag, disabled and onClose aren't named in the component's parameters. They reach
   * FormButtons through the rest object, as would any prop added later without being named there.
   */
  busy: boolean;
  /** True when a colleague has already paid this seller. */
  disabled: boolean;
  onConfirm: () => void;
  onClose: () => void;
};

/** Records a payout for exactly the orders that were listed when the panel was opened. */
export function PayoutPanel({
  settling,
  name,
  note,
  onNote,
  onConfirm,
  ...buttons
}: PayoutPanelProps) {
  // The sum and the count are taken from the same settling, so they describe the same orders even
  // if the live balance has moved on.
  const { outstandingBdt, unpaidOrders } = settledBalance(settling);
  return (
    <form
      onSubmit={(event) => {
        // Without this the browser would submit the form itself and load a page, losing the state
        // of the app.
        event.preventDefault();
        onConfirm();
      }}
      className={panelClass()}
    >
      <p>
        Confirm: Zemora already sent <b>{taka(outstandingBdt)}</b> to {name} covering{" "}
        {counted(unpaidOrders.length, "order")} outside the app.
      </p>
      <TextArea
        label="bKash transaction ID, or a note"
        hint="The seller sees it."
        rows={2}
        value={note}
        onChange={onNote}
      />
      <FormButtons busyText="Saving…" {...buttons}>
        Confirm payout sent
      </FormButtons>
    </form>
  );
}
