/*
 * Reads the shared request list, works out a quote and a problem for each item, and hands them to
 * the cards and the summary. Links come in through the form or the URL and end up in the same
 * store, whose changes render the page again. Edits on a card go back to the store by the item's
 * key, so no second copy of an item is kept here.
 */
import { useEffect, useState } from "react";
import { useLocation, useNavigate } from "react-router";
import { useLang } from "../../base/lang";
import { proxyPaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { SERVICE_BADGES } from "../../base/tokens";
import { useSuppressAmbientRobotsMeta } from "../../base/use-suppress-ambient-robots-meta";
import { PageFrame } from "../../frame/PageFrame";
import { useStore } from "../../lib/hooks";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import type { Sentence } from "../../lib/sentence";
import { useAuthUser } from "../../platform/session";
import { useEffectiveYenRate, useMasterPricing } from "../../pricing/stored-pricing";
import { ServiceBand } from "../../widgets/ServiceBand";
import { instantProxyQuote } from "../instant-quote";
import { useMyV4ProxyRequests } from "../live-requests";
import { canAddDraftItem, draftItemProblem } from "../request-draft";
import { isOneOff } from "./BuyAtOnce";
import { HowPriced } from "./HowPriced";
import { LinkForm } from "./LinkForm";
import { RequestItemCard } from "./RequestItemCard";
import { RequestSummary } from "./RequestSummary";
import {
  addFromParams,
  changeRequestItem,
  openRequestList,
  removeRequestItem,
  requestList,
} from "./request-list";

/** Prices items in Japan by their links, and sends them to Zemora as requests. */
export function ProxyRequestPage() {
  const { t } = useLang();
  // The id is also the key of RequestSummary, so the state inside it starts afresh when another
  // account signs in or out.
  const { user } = useAuthUser();
  useSuppressAmbientRobotsMeta();
  const { pricing } = useMasterPricing();
  const { rate, ready } = useEffectiveYenRate();
  // One message serves both ways in: a refused link from the URL shows under the same field as one
  // typed into the form.
  const [linkProblem, setLinkProblem] = useLinkFromElsewhere();
  // Nothing sets this back to false, so after the first incomplete attempt the problems stay
  // visible and update while the customer corrects them.
  const [showsProblems, setShowsProblems] = useState(false);

  // Only accepted requests count as orders. A card for a one-off item is matched to them by its
  // exact product link, and gets an empty order id when none matches.
  const ordered = useMyV4ProxyRequests(user?.uid).rows.filter(
    ({ status }) => status === "accepted",
  );
  const items = useStore(requestList);
  const list = items.map((item) => {
    const { state, soldOut, priceJpy, quantity, category, url, marketplace, title } = item;
    // No quote is made before the yen rate is ready, while the shop page is being read, or for a
    // sold-out item. Items typed by hand pass this test too.
    const isPriced = ready && state !== "reading" && !soldOut;
    // An item by hand has no link, so its shop name takes that place.
    const source = url || marketplace;
    const quote = isPriced
      ? instantProxyQuote(pricing, { priceJpy, quantity, category, rate, source, title })
      : null;
    // Worked out for every item, though the card gets it only after an attempt to send, or at once
    // when the item is sold out or forbidden.
    return { item, quote, problem: draftItemProblem(item) };
  });

  function showProblems() {
    setShowsProblems(true);
    // The marked elements appear only after showsProblems has rendered, hence the wait for a
    // frame. The first one in the document is scrolled to, so the customer starts at the top.
    requestAnimationFrame(() =>
      document
        .querySelector("[data-problem]")
        ?.scrollIntoView({ behavior: "smooth", block: "center" }),
    );
  }

  return (
    <PageFrame activeService="proxy">
      <SeoHead
        title="Get a Zem Proxy price — buy from Japan | Zemora"
        description="Paste a Mercari, Amazon Japan, Rakuten or Yahoo! link and see the total in Taka, delivery included. Add up to 10 items and send them to Zemora in one request."
        canonical={proxyPaths.request}
      />
      <ServiceBand
        service="proxy"
        crumbs={[
          { label: SERVICE_BADGES.proxy.label, to: proxyPaths.home },
          { label: t("Get a price", "দাম দেখুন") },
        ]}
        title={t("See your price in Taka", "টাকায় দাম দেখুন")}
        subtitle={t(
          "Paste a link from any Japanese shop. You see the total with delivery to Bangladesh straight away. Add more items, then send them to Zemora.",
          "যেকোনো জাপানি শপের লিংক পেস্ট করুন। বাংলাদেশে ডেলিভারিসহ মোট দাম সাথে সাথেই দেখবেন। আরও পণ্য যোগ করুন, তারপর Zemora-এ পাঠান।",
        )}
      />
      <div className="mx-auto w-full max-w-content px-4 pb-4 md:px-6 md:pb-12">
        <div className="mt-4 flex flex-col gap-4 lg:mt-6 lg:grid lg:grid-cols-[minmax(0,1fr)_24rem] lg:items-start lg:gap-6">
          <div className="grid min-w-0 grid-cols-1 gap-4">
            {list.length > 0 && (
              <ul
                ref={ignoreDoubleTaps}
                aria-label={t("Items in this request", "এই রিকোয়েস্টের পণ্য")}
                className="grid grid-cols-1 gap-4"
              >
                {list.map(({ item, quote, problem }, at) => (
                  <RequestItemCard
                    key={item.key}
                    at={at}
                    item={item}
                    quote={quote}
                    isRateLoading={!ready}
                    orderId={
                      isOneOff(item)
                        ? (ordered.find(({ productUrl }) => productUrl === item.url)?.orderId ?? "")
                        : ""
                    }
                    problem={showsProblems || item.soldOut || item.isForbidden ? problem : null}
                    onChange={(changes) => changeRequestItem(item.key, changes)}
                    onRemove={() => removeRequestItem(item.key)}
                  />
                ))}
              </ul>
            )}
            <LinkForm
              isFirst={list.length === 0}
              isFull={!canAddDraftItem(items)}
              problem={linkProblem}
              onProblem={setLinkProblem}
            />
            {list.length === 0 && <HowPriced rate={rate} />}
          </div>
          <RequestSummary
            key={user?.uid}
            list={list}
            pricing={pricing}
            rate={rate}
            showsProblems={showsProblems}
            onIncomplete={showProblems}
          />
        </div>
      </div>
    </PageFrame>
  );
}

/** Adds links and names that other pages pass in the URL, then removes them from it. */
function useLinkFromElsewhere() {
  const { search } = useLocation();
  const navigate = useNavigate();
  const [problem, setProblem] = useState<Sentence>("");
  // Effects run in the order they are written, so the list is opened before the effect below adds
  // to it. Keep this one first.
  useEffect(openRequestList, []);
  useEffect(() => {
    // Removing the query changes search, which runs this effect again; the empty search ends it
    // here.
    if (!search) return;
    addFromParams(new URLSearchParams(search)).then((refusal) => {
      // null leaves both the address and the message alone. An empty refusal does go on: it clears
      // the message and removes the query.
      if (refusal === null) return;
      setProblem(refusal);
      // Replacing the history entry keeps Back from returning to the query and handing the same
      // link over again.
      navigate(proxyPaths.request, { replace: true });
    });
  }, [search, navigate]);
  // Keeps the type a pair of value and setter, so the caller can take it apart like the result of
  // useState.
  return [problem, setProblem] as const;
}
