import { type ComponentProps, memo } from "react";
import type { CodCheckout } from "../../../order/cod/cod-checkout";
import type { Order } from "../../../order/order";
import { CardList } from "../../../staff/kit/CardList";
import { CodCallCard } from "./CodCallCard";

type CodCardsProps = {
  shown: CodCheckout[];
  otherOrdersOf: ((checkout: CodCheckout) => Order[]) | null;
} & Omit<ComponentProps<typeof CodCallCard>, "checkout" | "otherOrders">;

/** Memoized, so that typing in the search stays fast. */
export const CodCards = memo(function CodCards({ shown, otherOrdersOf, ...rest }: CodCardsProps) {
  return (
    <CardList
      rows={shown}
      rowKey={({ key }) => key}
      card={(checkout) => (
        <CodCallCard
          checkout={checkout}
          otherOrders={otherOrdersOf?.(checkout) ?? null}
          {...rest}
        />
      )}
    />
  );
});
