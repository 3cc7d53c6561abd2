/*
 * Chooses what to show for the state of the search: nothing, a placeholder, a failure, an empty
 * result, the list of a phone search or the full cards of an order number. After an order number
 * search, the cards come first, followed by the boxes for parcel weight, money back and payment.
 * Each of these ends in `refresh`, which loads the orders again so that the view follows what the
 * customer just did.
 */
import { useLang } from "../../base/lang";
import { counted } from "../../lib/words";
import { Skeleton } from "../../widgets/ListStates";
import type { TrackedOrder } from "../operations";
import { askForPayments } from "../payable-orders";
import { MoneyBackBox } from "../paying/MoneyBackBox";
import { PayReportBox } from "../paying/PayReportBox";
import { ParcelWeightNotice } from "../paying/WeighInNotice";
import { TRACK_STAGES } from "../track-stages";
import type { TrackResult } from "./fetch-tracked-orders";
import { TrackedOrderCard } from "./TrackedOrderCard";
import { TrackedOrderRow } from "./TrackedOrderRow";
import type { OrderSearch } from "./use-order-search";

/**
 * The shared frame for failures and empty results.
 */
function Notice({ title, text }: { title: string; text: string }) {
  return (
    <div className="rounded-card border border-line bg-alt p-5">
      <h2 className="text-lg">{title}</h2>
      <p className="mt-1 text-muted">{text}</p>
    </div>
  );
}

/**
 * Has one bar for each entry of `TRACK_STAGES`, as the progress bar of a real order does, so the
 * layout shifts less when the result arrives.
 */
function LoadingCard() {
  return (
    <div aria-busy="true" className="rounded-card border border-line p-4 sm:p-6">
      <Skeleton className="h-6 w-40" />
      <Skeleton className="mt-4 h-8 w-64 max-w-full" />
      <Skeleton className="mt-3 h-5 w-48" />
      <div className="mt-6 flex gap-1">
        {TRACK_STAGES.map((stage) => (
          <Skeleton key={stage} className="h-1.5 flex-1" />
        ))}
      </div>
    </div>
  );
}

/**
 * Turns the error code of a failed search into advice. The codes are plain strings, so the
 * compiler doesn't point out a new one; it would land in the default case.
 */
function FailureNotice({ error }: { error: string }) {
  const { t } = useLang();
  switch (error) {
    case "rate_limited":
      return (
        <Notice
          title={t("Too many searches for now", "অল্প সময়ে অনেকবার খোঁজা হয়েছে")}
          text={t(
            "Please try again in 15 minutes, or message us below.",
            "১৫ মিনিট পরে আবার চেষ্টা করুন, অথবা নিচে আমাদের মেসেজ দিন।",
          )}
        />
      );
    // `fetchTrackedOrders` gives this code when the call itself fails, as opposed to an answer
    // that reports an error.
    case "network":
      return (
        <Notice
          title={t("Couldn’t reach Zemora", "Zemora-র সাথে যোগাযোগ করা যায়নি")}
          text={t("Check your internet and try again.", "ইন্টারনেট সংযোগ দেখে আবার চেষ্টা করুন।")}
        />
      );
    // Covers "invalid", which is also the code used when the answer reports a failure without
    // naming one.
    default:
      return (
        <Notice
          title={t(
            "That doesn’t look like a phone or order number",
            "এটি ফোন নম্বর বা অর্ডার নম্বর মনে হচ্ছে না",
          )}
          text={t(
            "A phone number has 11 digits (01712345678). An order number has 8 letters and numbers (#AB12CD34).",
            "ফোন নম্বরে ১১টি সংখ্যা থাকে (01712345678)। অর্ডার নম্বরে ৮টি অক্ষর ও সংখ্যা থাকে (#AB12CD34)।",
          )}
        />
      );
  }
}

/**
 * The mode of the finished search decides the advice, so that each text can suggest the other kind
 * of number as a second try.
 */
function NothingFound({ mode }: { mode: "phone" | "ref" }) {
  const { t } = useLang();
  return (
    <Notice
      title={t("No order found", "কোনো অর্ডার পাওয়া যায়নি")}
      text={
        mode === "phone"
          ? t(
              "Try the number you gave when ordering — or the order number from our message. An order made in the last few minutes can take a moment to show.",
              "অর্ডারের সময় দেওয়া নম্বরটি দিয়ে দেখুন — অথবা আমাদের মেসেজের অর্ডার নম্বর দিন। কয়েক মিনিট আগের অর্ডার দেখাতে একটু সময় লাগতে পারে।",
            )
          : t(
              "Check the order number in our message (8 letters and numbers), or search with your phone number instead.",
              "আমাদের মেসেজে অর্ডার নম্বরটি মিলিয়ে নিন (৮টি অক্ষর ও সংখ্যা), অথবা আপনার ফোন নম্বর দিয়ে খুঁজুন।",
            )
      }
    />
  );
}

/**
 * The success half of `TrackResult`, so that the list can read `phone` and `orders` without
 * checking `ok` again.
 */
type FoundOrders = Extract<TrackResult, { ok: true }>;

function OrdersOfPhone({ found, onDetails }: { found: FoundOrders; onDetails: () => void }) {
  const { t } = useLang();
  const { phone, orders } = found;
  // At least 1 here, because the caller handles an empty list first. The Bengali heading writes it
  // in Bengali digits, so 12 becomes ১২.
  const count = orders.length;
  return (
    <>
      <h2 className="text-lg">
        {t(
          `${counted(count, "order")} for ${phone}`,
          `${phone} নম্বরে ${count.toLocaleString("bn-BD")}টি অর্ডার`,
        )}
      </h2>
      <ul className="mt-3 grid gap-3">
        {orders.map((order, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the orders of one checkout share their number.
          <TrackedOrderRow key={`${order.ref}-${at}`} order={order} onDetails={onDetails} />
        ))}
      </ul>
      <p className="mt-3 text-muted text-sm">
        {t(
          "For your privacy, a phone search shows progress only. Item names, amounts and payment open with the order number.",
          "আপনার গোপনীয়তার জন্য ফোন নম্বর দিয়ে শুধু অর্ডার কোন ধাপে আছে দেখা যায়। পণ্যের নাম, টাকা ও পেমেন্ট দেখতে অর্ডার নম্বর লাগবে।",
        )}
      </p>
    </>
  );
}

/**
 * The order of the checks matters: each one rules out a case, and the code after the last check
 * can count on at least one order found by order number.
 */
export function TrackingResults({ search }: { search: OrderSearch }) {
  // This `phone` belongs to the search and goes to the cards and boxes; the list of a phone search
  // shows the one inside the result instead.
  const { busy, result, phone, refresh, askForOrderNumber } = search;
  // The placeholder appears only while there is no result. Once one is held, `busy` no longer
  // changes what is chosen here and is just passed on to the cards, so they can stay visible
  // during a reload.
  if (!result) return busy && <LoadingCard />;
  if (!result.ok) return <FailureNotice error={result.error} />;
  if (result.orders.length === 0) return <NothingFound mode={result.mode} />;
  if (result.mode === "phone") {
    return <OrdersOfPhone found={result} onDetails={askForOrderNumber} />;
  }
  // Orders waiting for customs keep their card but add nothing to the payment boxes. Of three
  // orders, one with `customsPending` and one without a `payment`, only the third reaches
  // `askForPayments`.
  const payable = result.orders.filter(({ customsPending }) => !customsPending);
  // The cast tells the compiler that a first order exists, which the check for an empty list has
  // ensured. Its `ref` is enough to reload the whole group, since the orders of one checkout share
  // their number.
  const [{ ref }] = result.orders as [TrackedOrder];
  return (
    <div className="grid gap-4">
      {result.orders.map((order, at) => (
        <TrackedOrderCard
          // biome-ignore lint/suspicious/noArrayIndexKey: the orders of one checkout share their number.
          key={`${order.ref}-${at}`}
          order={order}
          phone={phone}
          busy={busy}
          onRefresh={(withPhone) => refresh(ref, withPhone)}
        />
      ))}
      {result.orders.map(
        ({ orderId, weight }) =>
          weight && (
            <ParcelWeightNotice
              key={orderId}
              weight={weight}
              phone={phone}
              onDone={() => refresh(ref, phone)}
            />
          ),
      )}
      {result.orders.map(
        ({ orderId, money }) =>
          money && (
            <MoneyBackBox
              key={orderId}
              money={money}
              phone={phone}
              onDone={() => refresh(ref, phone)}
            />
          ),
      )}
      {/* Orders placed together are paid together. */}
      {askForPayments(payable.flatMap(({ payment }) => payment ?? [])).map((asked) => (
        <PayReportBox
          key={asked.orderIds[0]}
          {...asked}
          phone={phone}
          onDone={() => refresh(ref, phone)}
        />
      ))}
    </div>
  );
}
