/*
 * Takes the last four digits of a phone number and looks the order up with them and the order
 * number. A found order goes up through onOpen, and the parent decides what to show next. A
 * refused lookup leaves the form in place with the reason at the field. The digits are cleaned as
 * they are typed, so submitting only has to test their length.
 */
import { Package } from "lucide-react";
import { type FormEvent, useState } from "react";
import { useBusy } from "../../../lib/hooks";
import { digitsOf } from "../../../lib/phone";
import type { Sentence } from "../../../lib/sentence";
import { BusyButton } from "../../../widgets/BusyButton";
import { TextField } from "../../../widgets/TextField";
import type { PicksOrder } from "../picks-order";
import { trackPicksOrder } from "../track-order";

type PhoneCheckProps = { orderNumber: string; onOpen: (order: PicksOrder) => void };

/** Asks for the phone number that opens the order. */
export function PhoneCheck({ orderNumber, onOpen }: PhoneCheckProps) {
  const { busy, run } = useBusy();
  const [digits, setDigits] = useState("");
  const [problem, setProblem] = useState<Sentence>("");

  function submit(event: FormEvent) {
    event.preventDefault();
    // The same test disables the button. Repeating it here keeps a short entry such as 123 from
    // being looked up, however the form was submitted.
    if (digits.length !== 4) return setProblem("Enter the last 4 digits of your phone number.");
    run(async () => {
      // Clears the message of the previous try, so that it does not stand there while the new
      // lookup runs.
      setProblem("");
      const answer = await trackPicksOrder(orderNumber, digits);
      if (answer.ok) onOpen(answer.data);
      else setProblem(answer.reason);
    });
  }

  return (
    <form
      onSubmit={submit}
      className="mx-auto my-6 grid w-full max-w-sm gap-4 rounded-card border border-line p-5 text-center"
    >
      <Package size={36} aria-hidden="true" className="mx-auto text-muted" />
      <h1 className="text-lg">Track Order {orderNumber}</h1>
      <TextField
        label="Enter the last 4 digits of the phone number used at checkout."
        error={problem}
        value={digits}
        clean={(typed) => digitsOf(typed).slice(0, 4)}
        onChange={setDigits}
        inputMode="numeric"
        autoComplete="off"
        placeholder="1234"
        className="[&_input]:text-center"
      />
      <BusyButton type="submit" busy={busy} busyText="Checking…" disabled={digits.length !== 4}>
        View Order
      </BusyButton>
    </form>
  );
}
