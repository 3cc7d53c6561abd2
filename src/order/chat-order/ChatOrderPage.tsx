/*
 * Renders the page behind a chat-order link, from the token in the route to the boxes for paying.
 * The orders come from useChatOrderLink, and until the first answer a status line with a spinner
 * stands in their place. Once a link has loaded, the heading, item list, payment part and account
 * part are all drawn from that one object. Actions in the payment and account parts are handed the
 * hook's load function, so a finished report or claim can fetch the orders again instead of
 * patching them here.
 */
import { CheckCircle2 } from "lucide-react";
import { type ReactNode, useLayoutEffect } from "react";
import { useParams } from "react-router";
import { LANGUAGE_KEY, useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { PageFrame } from "../../frame/PageFrame";
import { localStore } from "../../lib/browser-storage";
import { formatTakaRounded } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { counted } from "../../lib/words";
import { Spinner } from "../../widgets/BusyButton";
import type { ChatOrderLink } from "../operations";
import { MoneyBackBox } from "../paying/MoneyBackBox";
import { PayReportBox } from "../paying/PayReportBox";
import { ParcelWeightNotice } from "../paying/WeighInNotice";
import { CustomsHoldNote } from "../progress/CustomsHoldNote";
import { ChatOrderAccount } from "./ChatOrderAccount";
import { ChatOrderItem } from "./ChatOrderItem";
import { linkPayment, undeliveredOrders } from "./link-payment";
import { useChatOrderLink } from "./use-chat-order-link";

/**
 * Starts the page in Bengali, which most chat customers write; a language chosen earlier is kept.
 */
function useBengaliAtFirst(): void {
  const { setBn } = useLang();
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the page opens.
  useLayoutEffect(() => {
    // A stored value of either language counts as an earlier choice, so this must be read before
    // "bn" is written below. The layout effect runs before the browser paints, which avoids a
    // flash of the other language.
    const isFirstVisit = localStore.get(LANGUAGE_KEY) === null;
    // The page switches only if the write reports success. When it doesn't, the language stays as
    // it was.
    if (isFirstVisit && localStore.set(LANGUAGE_KEY, "bn")) setBn(true);
  }, []);
}

/** Shows the orders that staff made in a chat, to anybody with their link. */
export function ChatOrderPage() {
  const { token = "" } = useParams();
  // The key remounts everything when the token changes. Without it, the orders or the failure of
  // the previous link would stay in state and show under the new token until its answer came.
  return <ChatOrder key={token} token={token} />;
}

function ChatOrder({ token }: { token: string }) {
  const { t } = useLang();
  // A later failed refresh sets the reason but leaves the link in state. The render below tests
  // the link first, so orders that were once loaded stay on screen and the failure shows only if
  // none ever were.
  const { link, reason, load, isSignedIn } = useChatOrderLink(token);
  useBengaliAtFirst();
  return (
    <PageFrame>
      <PrivateHead title={t("Your Zemora order", "আপনার Zemora অর্ডার")} />
      <div className="mx-auto grid w-full grid-cols-1 max-w-[760px] gap-6 px-4 py-8 sm:py-12">
        {link ? (
          <>
            <Heading link={link} />
            <Items orders={link.orders} />
            <Payment link={link} token={token} onDone={load} />
            <ChatOrderAccount link={link} token={token} isSignedIn={isSignedIn} onClaimed={load} />
          </>
        ) : reason ? (
          <Failure reason={reason} />
        ) : (
          <p role="status" className="flex min-h-dvh justify-center gap-3 py-24 text-muted">
            <Spinner />
            {t("Opening your order…", "আপনার অর্ডার খোলা হচ্ছে…")}
          </p>
        )}
      </div>
    </PageFrame>
  );
}

function Failure({ reason }: { reason: Sentence }) {
  const { t, say } = useLang();
  return (
    <div className="rounded-card border border-line p-5">
      <h1 className="text-lg">{t("We couldn't open this order", "অর্ডারটি খোলা যায়নি")}</h1>
      <p className="mt-2 text-muted">
        {say(reason)}{" "}
        {t(
          "Message Zemora on WhatsApp and we'll send a new link.",
          "WhatsApp-এ Zemora-কে মেসেজ দিন, আমরা নতুন লিংক পাঠাব।",
        )}
      </p>
    </div>
  );
}

function Heading({ link: { name, orders, totalBdt } }: { link: ChatOrderLink }) {
  const { t } = useLang();
  // Cancelled or refunded orders are left out of the count while something is still coming: two
  // confirmed and one cancelled give 2. If all have ended, all are counted, so the heading doesn't
  // say 0. The total isn't summed here but taken from the link.
  const count = undeliveredOrders(orders).length;
  const total = formatTakaRounded(totalBdt);
  return (
    <header>
      <h1 className="text-xl">
        {name
          ? t(`${name}, your Zemora order`, `${name}, আপনার Zemora অর্ডার`)
          : t("Your Zemora order", "আপনার Zemora অর্ডার")}
      </h1>
      <p className="mt-2 text-muted">
        {t(
          `${counted(count, "item")} from Japan · ${total} delivered to your door in Bangladesh.`,
          `জাপান থেকে ${count}টি পণ্য · আপনার বাসায় ডেলিভারিসহ সর্বমোট ${total}।`,
        )}
      </p>
    </header>
  );
}

/**
 * Lists ended orders too, so there can be more rows than the heading counts.
 */
function Items({ orders }: Pick<ChatOrderLink, "orders">) {
  const { t } = useLang();
  return (
    <section aria-label={t("Items", "পণ্য")}>
      <ul className="divide-y divide-line rounded-card border border-line">
        {orders.map((order) => (
          <ChatOrderItem key={order.id} order={order} />
        ))}
      </ul>
    </section>
  );
}

type PaymentProps = { link: ChatOrderLink; token: string; onDone: () => Promise<void> };

/**
 * One link can show several of these parts at once, because its orders may be at different points.
 * Each box gets the token, since the visitor may not be signed in.
 */
function Payment({ link: { orders, payment }, token, onDone }: PaymentProps): ReactNode {
  const { t } = useLang();
  // The received message excludes the payment boxes, as it needs an empty asked list and no unpaid
  // order, held ones included.
  const { asked, held, isReceived } = linkPayment(orders);
  return (
    <>
      {held > 0 && <CustomsHoldNote count={held} />}
      {asked.map((box) => (
        <PayReportBox
          key={box.orderIds[0]}
          {...box}
          token={token}
          payment={payment}
          onDone={onDone}
        />
      ))}
      {orders.map(
        ({ id, weight }) =>
          weight && (
            <ParcelWeightNotice
              key={id}
              weight={weight}
              token={token}
              payment={payment}
              onDone={onDone}
            />
          ),
      )}
      {orders.map(
        ({ id, money }) =>
          money && <MoneyBackBox key={id} money={money} token={token} onDone={onDone} />,
      )}
      {isReceived && (
        <p className="flex items-start gap-2 font-medium text-success">
          <CheckCircle2 aria-hidden="true" className="shrink-0" />
          {t(
            "Payment received. We'll keep this page updated until it reaches you.",
            "পেমেন্ট পেয়েছি। আপনার হাতে পৌঁছানো পর্যন্ত এই পেজে আপডেট দিতে থাকব।",
          )}
        </p>
      )}
    </>
  );
}
