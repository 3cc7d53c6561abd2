import { useLang } from "../../base/lang";
import type { TrackedOrder } from "../operations";
import { CustomsHoldNote } from "../progress/CustomsHoldNote";
import { OrderPhoneForm } from "./OrderPhoneForm";

type TrackedOrderPaymentProps = {
  order: TrackedOrder;
  busy: boolean;
  /** Loads the order again, with this phone number. */
  onRefresh: (phone: string) => void;
};

/** Shows how to pay an unpaid order, or why it can't be paid here yet. */
export function TrackedOrderPayment({ order, busy, onRefresh }: TrackedOrderPaymentProps) {
  const { t } = useLang();
  if (order.customsPending) return <CustomsHoldNote />;
  return (
    order.totalBdt === undefined && (
      <OrderPhoneForm
        title={t("Pay for this order here", "এখানেই এই অর্ডারের পেমেন্ট করুন")}
        label={t(
          "Type the phone number you ordered with to see the amount.",
          "কত টাকা দিতে হবে দেখতে, যে ফোন নম্বর দিয়ে অর্ডার করেছেন সেটি লিখুন।",
        )}
        busy={busy}
        onSubmit={onRefresh}
      />
    )
  );
}
