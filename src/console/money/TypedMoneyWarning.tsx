import { formatTakaRounded as taka } from "../../lib/money";

type TypedMoneyWarningProps = {
  /** Buyers' payments that only a member of the team has entered. */
  typedBdt: number;
  /** Sellers' earnings that buyers needn't pay. */
  waivedBdt?: number;
  /** What would give the money away, such as "send this". */
  before: string;
};

/** Warns owners before they pay out money that may never have come. */
export function TypedMoneyWarning({ typedBdt, waivedBdt = 0, before }: TypedMoneyWarningProps) {
  return (
    <div className="font-semibold text-[#B45309] empty:hidden">
      {typedBdt > 0 && (
        <p>
          {taka(typedBdt)} of the buyers’ payments was entered by hand, and no message of a bank or
          payment service has come. Make sure that it has arrived before you {before}.
        </p>
      )}
      {waivedBdt > 0 && (
        <p>
          Staff have lowered prices for buyers, and Zemora pays {taka(waivedBdt)} of them to the
          seller. Make sure that this is right before you {before}.
        </p>
      )}
    </div>
  );
}
