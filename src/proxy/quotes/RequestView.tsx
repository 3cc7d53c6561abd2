/*
 * Confirms a sourcing request to its customer and shows where it stands, what was asked for, the
 * quote if there is one, and what comes next. RequestView shows either the text from closedText or
 * the explanation of the status. RequestedItem pairs the item's details with a price panel, and
 * WhatHappensNext draws the steps from requestProgressSteps. These components keep no state of
 * their own; the content follows from the request and the chosen language. A request that waits
 * for the customer, or that has become an order, gets its own link ahead of the general ones.
 */
import { Circle, CircleCheck, CircleDot, type LucideIcon } from "lucide-react";
import { Link } from "react-router";
import { conditionFromJapan } from "../../auction/lot-condition";
import { useLang } from "../../base/lang";
import { accountPaths, proxyPaths } from "../../base/paths";
import { SERVICE_BADGES } from "../../base/tokens";
import { formatYen } from "../../lib/money";
import { ownValue } from "../../lib/records";
import { type Bilingual, storedSentence } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";
import { isWaitingForCustomer, type ProxyRequest, quotedPrice } from "../request";
import {
  REQUEST_STATUS_EXPLANATIONS,
  requestProgressSteps,
  type StepState,
} from "../request-status";
import { ShopLinkCard } from "../ShopLinkCard";
import { requestPhoto, requestTitle } from "../shop-listing";
import { QuotePrice } from "./QuotePrice";
import { RequestPhoto } from "./RequestPhoto";
import { StatusPill } from "./StatusPill";
import { closedText } from "./texts";

const CARD = "rounded-card border border-line p-4 md:p-6";
const BADGE = SERVICE_BADGES.proxy;

export function RequestView({ request }: { request: ProxyRequest }) {
  const { t, say } = useLang();
  // batchSize counts the items sent together; at 1 the paragraph about separate prices is left
  // out. An orderId alone isn't enough for the tracking link: the status must be "accepted" too,
  // the same test that QuoteView uses to show the order.
  const { id, status, batchSize, orderId } = request;
  // Empty while the request is open, so one of two messages appears: the status explanation, or
  // the closing notice below the shop link. A status missing from the explanation table leaves an
  // empty paragraph and doesn't break the page.
  const closed = closedText(request);
  return (
    <div className="grid gap-4">
      <div>
        <p
          className="inline-block rounded-full px-2.5 py-1 font-semibold text-xs"
          style={{ color: BADGE.text, background: BADGE.bg }}
        >
          {BADGE.label}
        </p>
        <h1 className="mt-2 text-xl">{t("Sourcing Request Received", "আপনার রিকোয়েস্ট পেয়েছি")}</h1>
        {batchSize > 1 && (
          <p className="mt-1">
            {t(
              `You sent ${batchSize} items together. Each one gets its own confirmed price, so you can accept the ones you want.`,
              `একসাথে ${batchSize}টি পণ্য পাঠিয়েছেন। প্রতিটির দাম আলাদা করে জানাব, যেগুলো চান শুধু সেগুলোই নেবেন।`,
            )}{" "}
            <Link to={accountPaths.quotes} className="font-medium text-proxy-ink underline">
              {t("See all in My quotes", "সব কোটেশন দেখুন")}
            </Link>
          </p>
        )}
        <div className="mt-2 flex flex-wrap items-center gap-x-6 gap-y-2 text-sm">
          <p className="text-muted">
            {t("Request reference", "রিকোয়েস্ট নম্বর")} {id}
          </p>
          <p className="flex items-center gap-2">
            {t("Status", "অবস্থা")} <StatusPill status={status} />
          </p>
        </div>
      </div>
      {!closed && <p role="status">{say(ownValue(REQUEST_STATUS_EXPLANATIONS, status) ?? "")}</p>}
      <ShopLinkCard request={request} />
      {closed && <Notice tone="warning">{say(closed)}</Notice>}
      <RequestedItem request={request} />
      <WhatHappensNext request={request} />
      <section className={CARD}>
        <h2 className="text-base">{t("Next steps", "এরপর")}</h2>
        <div className="mt-3 flex flex-wrap gap-2">
          {isWaitingForCustomer(request) && (
            <Link to={accountPaths.quote(id)} className={buttonClass("action")}>
              {t("Review Your Quote", "কোটেশন দেখুন")}
            </Link>
          )}
          {status === "accepted" && orderId && (
            <Link to={accountPaths.quote(id)} className={buttonClass("action")}>
              {t("Track Your Order", "অর্ডার ট্র্যাক করুন")}
            </Link>
          )}
          <Link to={proxyPaths.home} className={buttonClass("plain")}>
            {t("Browse Zem Proxy", "Zem Proxy দেখুন")}
          </Link>
          <Link to={proxyPaths.request} className={buttonClass("plain")}>
            {t("Submit Another Request", "আরেকটি রিকোয়েস্ট পাঠান")}
          </Link>
          <Link to={accountPaths.quotes} className={buttonClass("plain")}>
            {t("View My Proxy Requests", "সব রিকোয়েস্ট দেখুন")}
          </Link>
        </div>
      </section>
    </div>
  );
}

function RequestedItem({ request }: { request: ProxyRequest }) {
  const { t, say, named } = useLang();
  // A jpyPrice of 0 is shown as a dash and not as a price of zero yen. It is the price listed in
  // Japan, separate from the quote in the panel beside it.
  const { marketplace, jpyPrice, quantity, quoteNote, quoteNoteBn } = request;
  // Decides the panel's heading and its content together. The price is checked first, so a closed
  // request that has one still shows it. Without one, closedText separates a request that gets no
  // quote from one that is still being priced.
  const price = quotedPrice(request);
  // A row with an empty text is skipped when the list is drawn, so a request without notes has no
  // Notes line. The names also serve as React keys, so they must differ from each other in both
  // languages.
  const details = [
    [t("Variant", "সাইজ বা রং"), request.variant],
    [t("Condition", "পণ্যের অবস্থা"), named(conditionFromJapan(request.condition))],
    [t("Notes", "নোট"), request.notes],
  ];
  return (
    <section className={`${CARD} grid gap-4 md:grid-cols-[minmax(0,1fr)_20rem] md:gap-6`}>
      <div className="min-w-0">
        <h2 className="text-base">{t("Requested item", "যে পণ্যটি চেয়েছেন")}</h2>
        <div className="mt-3 flex gap-4">
          <RequestPhoto address={requestPhoto(request)} />
          <div className="grid min-w-0 content-start gap-1 text-sm">
            <p className="font-semibold text-base">{requestTitle(request)}</p>
            {marketplace && (
              <p>
                {t("Marketplace", "শপ")}: {marketplace}
              </p>
            )}
            <p>
              {t("Japanese listed price", "জাপানে দাম")}: {jpyPrice > 0 ? formatYen(jpyPrice) : "—"}
            </p>
            <p>
              {t("Quantity", "পরিমাণ")}: {quantity}
            </p>
            {details.map(
              ([name, text]) =>
                text && (
                  <p key={name}>
                    {name}: {text}
                  </p>
                ),
            )}
          </div>
        </div>
      </div>
      <div className="rounded-card bg-alt p-4 text-sm">
        <h3 className="mb-2 text-sm">
          {price ? t("Your Quote", "আপনার কোটেশন") : t("Pricing", "দাম")}
        </h3>
        {price ? (
          <>
            <QuotePrice price={price} />
            {quoteNote && (
              <p className="mt-3 whitespace-pre-line">
                {say(storedSentence(quoteNote, quoteNoteBn))}
              </p>
            )}
          </>
        ) : (
          <p>
            {closedText(request)
              ? t("Zemora prepared no quote for it.", "এটির কোনো কোটেশন দেওয়া হয়নি।")
              : t(
                  "Zemora has not prepared a quote yet. You will be notified once pricing is ready.",
                  "দাম এখনো জানানো হয়নি। জানা গেলেই খবর পাবেন।",
                )}
          </p>
        )}
        <p className="mt-3 text-muted">
          {t(
            "Shipping and any applicable customs charges will be confirmed in your quote if they are not already reflected below.",
            "ডেলিভারি বা কাস্টমসের খরচ এই দামে না থাকলে আলাদা করে জানানো হবে।",
          )}
        </p>
      </div>
    </section>
  );
}

/**
 * Typed by StepState, so a new state doesn't compile until it has an icon and a color. For
 * "Completed" the white text color is for the icon's strokes, which lucide draws in the current
 * color, over the ink fill.
 */
const STEP_ICONS: Record<StepState, { Icon: LucideIcon; color: string }> = {
  Completed: { Icon: CircleCheck, color: "fill-ink text-white" },
  Next: { Icon: CircleDot, color: "text-proxy" },
  Upcoming: { Icon: Circle, color: "text-muted" },
};

/**
 * The icons are hidden from screen readers, so these words are what tells the state there, and
 * nobody has to rely on color.
 */
const STEP_STATES: Record<StepState, Bilingual> = {
  Completed: { en: "Status: Completed", bn: "হয়ে গেছে" },
  Next: { en: "Status: Next", bn: "এখন" },
  Upcoming: { en: "Status: Upcoming", bn: "এরপর" },
};

/**
 * A pending_review request has the states Completed, Next, Upcoming, Upcoming, and a quoted one
 * has three Completed and then Next. The index starts at 0, so 1 is added for the number that is
 * shown.
 */
function WhatHappensNext({ request }: { request: ProxyRequest }) {
  const { t, say } = useLang();
  return (
    <section className={CARD}>
      <h2 className="text-base">{t("What happens next", "এরপর যা হবে")}</h2>
      <ol className="mt-3 grid gap-4 md:grid-cols-2">
        {requestProgressSteps(request).map(({ title, text, state }, at) => {
          // Needs no fallback, because the table covers the whole StepState union.
          const { Icon, color } = STEP_ICONS[state];
          return (
            <li key={title.en} className="flex gap-3 text-sm">
              <Icon size={24} aria-hidden="true" className={`shrink-0 ${color}`} />
              <div>
                <h3 className="text-sm">
                  {at + 1}. {say(title)}
                </h3>
                <p className="font-medium text-muted">{say(STEP_STATES[state])}</p>
                <p className="text-muted">{say(text)}</p>
              </div>
            </li>
          );
        })}
      </ol>
    </section>
  );
}
