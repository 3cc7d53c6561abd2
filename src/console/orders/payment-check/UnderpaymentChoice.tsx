/*
 * Asks staff how a short payment is accepted and why. The parent owns the value: it starts from
 * NOTHING_ACCEPTED, takes a full new copy on each change and asks isUnderpaymentAccepted whether
 * it is complete.
 */
import { MAX_REASON_LENGTH, MIN_REASON_LENGTH } from "../../../order/staff-actions";
import { RadioGroup } from "../../../widgets/RadioGroup";
import { TextField } from "../../../widgets/TextField";

/** Ways to start an order with too little money. */
const UNDERPAYMENT_CHOICES = [
  ["rest", "The rest is still due"],
  ["enough", "Agreed as enough"],
] as const;

/**
 * The empty text means that nothing is chosen yet. The other values come from the pairs above, so
 * a new pair widens this type by itself.
 */
type Accepted = { as: "" | (typeof UNDERPAYMENT_CHOICES)[number][0]; reason: string };

export const NOTHING_ACCEPTED: Accepted = { as: "", reason: "" };

/**
 * Trimmed, so that spaces alone cannot reach the minimum length.
 */
export const isUnderpaymentAccepted = ({ as, reason }: Accepted): boolean =>
  as !== "" && reason.trim().length >= MIN_REASON_LENGTH;

type UnderpaymentChoiceProps = { accepted: Accepted; onChange: (accepted: Accepted) => void };

/** Asks what happens to the missing amount, and why. */
export const UnderpaymentChoice = ({ accepted, onChange }: UnderpaymentChoiceProps) => (
  <>
    <RadioGroup
      label="Accept the short amount"
      options={UNDERPAYMENT_CHOICES}
      value={accepted.as}
      onChange={(as) => onChange({ ...accepted, as })}
    />
    <TextField
      aria-label="Reason for accepting a short payment"
      placeholder="Why? e.g. rest on delivery"
      maxLength={MAX_REASON_LENGTH}
      value={accepted.reason}
      onChange={(text) => onChange({ ...accepted, reason: text })}
    />
  </>
);
