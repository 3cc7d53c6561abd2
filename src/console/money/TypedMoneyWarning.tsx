import { formatTakaRounded as taka } from "../../lib/money";

type TypedMoneyWarningProps = {
  /** Buyers' payments that only a member of the team has entered. */
  typedBdt: number;
  /** What would give the money away, such as "send this". */
  before: string;
};

/** Warns owners before they pay out money that may never have come. */
export function TypedMoneyWarning({ typedBdt, before }: TypedMoneyWarningProps) {
  if (typedBdt <= 0) return null;
  return (
    <p className="font-semibold text-[#B45309]">
      {taka(typedBdt)} of the buyers’ payments was entered by hand, and no message of a bank or
      payment service has come. Make sure that it has arrived before you {before}.
    </p>
  );
}
