import { type ComponentProps, memo } from "react";
import { type CodBuyerFlag, codBuyerFlags } from "../../../order/cod/cod-buyer-flags";
import type { CodCheckout } from "../../../order/cod/cod-checkout";
import { CardList } from "../../../staff/kit/CardList";
import { CodCallCard } from "./CodCallCard";

type CodCardsProps = {
  shown: CodCheckout[];
  /** What to know about each buyer, by the key of the checkout. */
  flags: Record<string, CodBuyerFlag[]> | undefined;
} & Omit<ComponentProps<typeof CodCallCard>, "checkout" | "flags">;

/** Memoized, so that typing in the search stays fast. */
export const CodCards = memo(function CodCards({ shown, flags, ...rest }: CodCardsProps) {
  return (
    <CardList
      rows={shown}
      rowKey={({ key }) => key}
      card={(checkout) => (
        <CodCallCard
          checkout={checkout}
          // Until the buyer's other orders are known, only what the checkout itself tells.
          flags={flags?.[checkout.key] ?? codBuyerFlags(checkout, null)}
          {...rest}
        />
      )}
    />
  );
});
