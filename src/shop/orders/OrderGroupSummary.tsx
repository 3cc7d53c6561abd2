/*
 * Shows where a checkout goes, how it is paid and how its total comes about. The amounts arrive
 * already summed in the group; Sums only derives the part that was cancelled or refunded.
 * PaymentState asks groupPayment for a single state and uses it as the key for both the text and
 * its color.
 */
import type { ReactNode } from "react";
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import { type GroupPayment, groupPayment, type ShopOrderGroup } from "../../order/order-group";
import { CHECKING_PAYMENT } from "../../order/payable-orders";
import { SumRow } from "../../order/paying/SumRow";

/** The delivery address and the total of a checkout. */
export function OrderGroupSummary({ group }: { group: ShopOrderGroup }) {
  const { t, say, place } = useLang();
  const { name, address, phone } = group.shipTo;
  return (
    // On phones, the parcels' progress comes first.
    <section
      aria-label={t("Order summary", "অর্ডারের হিসাব")}
      className="grid max-md:order-1 gap-x-8 gap-y-5 rounded-card border border-line p-4 text-sm sm:grid-cols-2 xl:grid-cols-3"
    >
      <Block title={t("Ship to", "ডেলিভারি ঠিকানা")}>
        <p>{name}</p>
        <p>{place(address)}</p>
        <p>{phone}</p>
      </Block>
      <Block title={t("Payment method", "পেমেন্ট পদ্ধতি")}>
        <p>{say(group.payment)}</p>
        <PaymentState group={group} />
      </Block>
      <Block title={t("Order summary", "অর্ডারের হিসাব")}>
        <Sums group={group} />
      </Block>
    </section>
  );
}

const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <div>
    <h2 className="mb-1 text-sm">{title}</h2>
    {children}
  </div>
);

/**
 * The Record type makes the compiler demand a color for each payment state, as it does for the
 * texts in PaymentState, so a new state can't be forgotten in either.
 */
const PAYMENT_COLORS: Record<GroupPayment, string> = {
  to_pay: "text-warning",
  cash: "text-accent",
  checking: "text-accent",
  paid: "text-accent",
  cancelled: "text-muted",
  refunded: "text-muted",
};

function PaymentState({ group }: { group: ShopOrderGroup }) {
  const { t, say } = useLang();
  const state = groupPayment(group);
  const texts: Record<GroupPayment, string> = {
    to_pay: `${t("To pay: ", "পেমেন্ট বাকি: ")}${formatTaka(group.toPayBdt)}`,
    cash: t("Pay the courier in cash on delivery", "পণ্য হাতে পেয়ে কুরিয়ারকে ক্যাশে টাকা দিন"),
    checking: say(CHECKING_PAYMENT),
    paid: t("Paid", "পেমেন্ট হয়েছে"),
    cancelled: t("Cancelled", "বাতিল"),
    refunded: t("Refunded", "টাকা ফেরত দেওয়া হয়েছে"),
  };
  return <p className={`font-bold text-base ${PAYMENT_COLORS[state]}`}>{texts[state]}</p>;
}

/**
 * Lists the amounts so that the rows add up to the order total. Discount, additional charge and
 * ended orders get a row only when they aren't zero.
 */
function Sums({ group }: { group: ShopOrderGroup }) {
  const { t } = useLang();
  const { itemsBdt, deliveryBdt, discountBdt, totalBdt, paidBdt, dueBdt } = group;
  // What the total lacks compared with the other rows belongs to ended orders. With items 1000,
  // delivery 100, discount 50 and total 600, this gives 450, shown as a deduction. A negative
  // discount is a surcharge: −30 adds 30 here and appears as an additional charge of 30.
  const endedBdt = itemsBdt + deliveryBdt - discountBdt - totalBdt;
  // The paid amount appears only for a partly paid checkout, where something is paid and something
  // is still due.
  return (
    <dl>
      <SumRow name={t("Items", "পণ্য")} amountBdt={itemsBdt} />
      <SumRow name={t("Delivery", "ডেলিভারি")} amountBdt={deliveryBdt} />
      {discountBdt > 0 && <SumRow name={t("Discount", "ছাড়")} amountBdt={discountBdt} off />}
      {discountBdt < 0 && (
        <SumRow name={t("Additional charge", "অতিরিক্ত চার্জ")} amountBdt={-discountBdt} />
      )}
      {endedBdt > 0 && (
        <SumRow name={t("Cancelled or refunded", "বাতিল বা রিফান্ড")} amountBdt={endedBdt} off />
      )}
      <SumRow
        name={t("Order total", "সর্বমোট")}
        amountBdt={totalBdt}
        className="mt-1 border-line border-t pt-1 font-bold"
      />
      {dueBdt > 0 && paidBdt > 0 && (
        <SumRow name={t("Paid", "পেমেন্ট হয়েছে")} amountBdt={paidBdt} off />
      )}
    </dl>
  );
}
