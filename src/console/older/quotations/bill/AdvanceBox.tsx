/*
 * Lets staff ask for part of the amount due, as a percentage or as a sum in taka, and download an
 * invoice for it. The choice is turned into one request, "asked", which feeds both the preview on
 * screen and the invoice, so the two start from the same figures. Nothing is stored here; the
 * outcome of the download is shown through tell.
 */
import { useState } from "react";
import { formatTakaRounded } from "../../../../lib/money";
import type { Result } from "../../../../lib/result";
import { parseTypedTaka } from "../../../../lib/typed-numbers";
import { advanceAmountFor, type QuotationBill } from "../../../../older/quotation/bill";
import type { Quotation } from "../../../../older/quotation/quotation";
import { ActionButton } from "../../../../staff/kit/ActionButton";
import { Button } from "../../../../staff/kit/Button";
import { panelClass } from "../../../../staff/kit/panel-class";
import { AmountField } from "../../../../widgets/AmountField";
import { NumberField } from "../../../../widgets/NumberField";
import { RadioGroup } from "../../../../widgets/RadioGroup";
import { downloadAdvanceInvoice, type PaymentInstructions } from "./bill-documents";

/** Runs an action and shows its result. Resolves to true if it succeeded. */
export type Tell = (step: () => Promise<Result<unknown>>, done?: string) => Promise<boolean>;

/**
 * The type of the "way" state is taken from this list. A further entry would compile but be
 * treated as an amount, since the code only tests for "pct".
 */
const WAYS = [
  ["pct", "Percent"],
  ["amount", "Amount"],
] as const;

/**
 * Shortcuts that set the same state as the percent field, so typing 30 there also highlights the
 * 30% button.
 */
const QUICK = [30, 50, 70];

type AdvanceBoxProps = {
  quotation: Quotation;
  bill: QuotationBill;
  instructions: PaymentInstructions;
  tell: Tell;
};

export function AdvanceBox({ quotation, bill, instructions, tell }: AdvanceBoxProps) {
  const [way, setWay] = useState<(typeof WAYS)[number][0]>("pct");
  const [pct, setPct] = useState(50);
  // Kept apart from the percentage and as typed text, so switching between the two ways loses
  // neither entry.
  const [amount, setAmount] = useState("");
  // Only the chosen way is passed on. Text that cannot be read as an amount counts as 0.
  const asked = way === "pct" ? { pct } : { amountBDT: parseTypedTaka(amount) ?? 0 };
  // An advance of 0 disables the download. The later part is the due amount less this one: with
  // 10,000 due and an advance of 3,000, the preview shows 7,000 for later.
  const advance = advanceAmountFor(bill, asked);
  return (
    <div className={panelClass()}>
      <h4 className="font-semibold text-console-heading">
        Advance invoice — ask for part now, the rest later
      </h4>
      <div className="flex flex-wrap items-center gap-2">
        <RadioGroup
          aria-label="Advance as percent or amount"
          value={way}
          options={WAYS}
          onChange={setWay}
        />
        {way === "pct" ? (
          <>
            {QUICK.map((share) => (
              <Button
                key={share}
                primary={share === pct}
                aria-pressed={share === pct}
                onClick={() => setPct(share)}
              >
                {share}%
              </Button>
            ))}
            <NumberField
              aria-label="Advance percent"
              decimals
              empty={0}
              value={pct}
              onChange={setPct}
              unit="%"
              className="w-20"
            />
          </>
        ) : (
          <AmountField
            aria-label="Advance amount in taka"
            placeholder="10000"
            value={amount}
            onChange={setAmount}
            className="w-36"
          />
        )}
      </div>
      <p className="tabular-nums">
        Pay now <b>{formatTakaRounded(advance)}</b> · later{" "}
        <b>{formatTakaRounded(bill.dueBDT - advance)}</b>
      </p>
      <div>
        <ActionButton
          disabled={advance === 0}
          onClick={() => tell(() => downloadAdvanceInvoice(quotation, instructions, asked))}
        >
          Download advance invoice
        </ActionButton>
      </div>
    </div>
  );
}
