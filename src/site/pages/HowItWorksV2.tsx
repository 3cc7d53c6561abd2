/*
 * Explains the three services step by step, with one service shown at a time. The selected service
 * is the only state: it picks an entry of `SERVICE_STEPS`, which supplies both the numbered steps
 * and the link at the end, so the two change together. Below the steps stand common questions in
 * the reader's language, with their figures filled in from `FIGURES`. The English questions also
 * go into the page's structured data.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import { SERVICE_KINDS, type ServiceKind } from "../../base/services";
import {
  breadcrumbJsonLd,
  faqPageJsonLd,
  howToJsonLd,
  serviceJsonLd,
  webPageJsonLd,
} from "../../base/structured-data";
import { toBengaliDigits } from "../../lib/numbers";
import { inEnglish } from "../../lib/sentence";
import { FIGURES } from "./figures";
import { InfoFrame, InfoOpening } from "./InfoFrame";
import { PANEL, pageButton } from "./info-look";
import { Questions } from "./Questions";
import { SERVICE_STEPS } from "./service-steps";

/**
 * Periods in the answers come from here instead of being typed in. The figures test renders this
 * page and fails on a period, amount or percentage that is not among the promised values.
 */
const { delivery, returns } = FIGURES;

/**
 * Has two readers: the FAQ structured data, which gets this list in either language, and the
 * visible list when the page is in English. Rewording an answer changes both.
 */
const QUESTIONS = [
  {
    q: "Who do I pay?",
    a: "Zemora, not the seller. We confirm your payment before anything ships. Only with cash on delivery do you pay the courier instead.",
  },
  {
    q: "How long does delivery take?",
    a: `Zem Shop items ship from sellers in Bangladesh and reach you within a few days. Zem Proxy and Zem Auction items from Japan usually arrive in ${delivery.japanDays} days.`,
  },
  {
    q: "What if an item is damaged or not as described?",
    a: `Ask for a return from your order's page within ${returns.askDays} days of delivery. We review it and refund approved returns.`,
  },
];

/**
 * The Bengali counterpart of `QUESTIONS`, in the same order. Nothing links the two lists, so a
 * question added to one must be added to the other by hand. Figures pass through `toBengaliDigits`
 * so that they match the script around them.
 */
const QUESTIONS_BN = [
  {
    q: "পেমেন্ট কাকে করব?",
    a: "Zemora-কে, বিক্রেতাকে নয়। পেমেন্ট কনফার্ম হওয়ার পরই পণ্য পাঠানো হয়। শুধু ক্যাশ অন ডেলিভারিতে টাকা দেবেন কুরিয়ারকে।",
  },
  {
    q: "ডেলিভারিতে কত দিন লাগে?",
    a: `Zem Shop-এর পণ্য বাংলাদেশের বিক্রেতারা পাঠান, কয়েক দিনেই পাবেন। জাপান থেকে Zem Proxy ও Zem Auction-এর পণ্য সাধারণত ${toBengaliDigits(delivery.japanDays)} দিনে আসে।`,
  },
  {
    q: "পণ্য ভাঙা বা বর্ণনার সাথে না মিললে?",
    a: `ডেলিভারির ${toBengaliDigits(returns.askDays)} দিনের মধ্যে অর্ডারের পেজ থেকে রিটার্ন চান। আমরা দেখে নেব, রিটার্ন কনফার্ম হলে টাকা ফেরত দেব।`,
  },
];

const HEAD = {
  title: "How Zemora Works — Zem Shop, Zem Proxy and Zem Auction",
  description:
    "How to buy Japanese products in Bangladesh with Zemora: order ready stock on Zem Shop, get anything from a Japanese shop with Zem Proxy, or bid on Zem Auction. Pay by bKash or bank.",
  canonical: sitePaths.howItWorks,
  jsonLd: [
    webPageJsonLd({
      title: "How Zemora Works",
      description: "Step by step guide to using Zemora",
      url: sitePaths.howItWorks,
    }),
    breadcrumbJsonLd([
      { name: "Home", url: sitePaths.home },
      { name: "How It Works", url: sitePaths.howItWorks },
    ]),
    faqPageJsonLd(QUESTIONS),
    serviceJsonLd(),
    howToJsonLd(),
  ],
};

export function HowItWorksV2() {
  // "shop" is what the first render shows, on a server as well. The steps of the other services
  // appear only after a press, which is why the figures test checks `SERVICE_STEPS` separately
  // from the rendered page.
  const [service, setService] = useState<ServiceKind>("shop");
  const { bn, t, say } = useLang();
  const { steps, start } = SERVICE_STEPS[service];
  // The buttons mark the selected service twice: by the filled look for the eye and by
  // `aria-pressed` for assistive technology. A step's key is its English title, so it stays the
  // same when the language changes. The index starts at 0, so the first circle shows 0 + 1 = 1;
  // the circles are hidden from screen readers because the ordered list already conveys the
  // position.
  return (
    <InfoFrame head={HEAD}>
      <InfoOpening
        eyebrow={t("HOW IT WORKS", "যেভাবে কাজ করে")}
        title={t("Simple, transparent, and built on trust", "সহজ, পরিষ্কার আর ভরসার")}
        centred
      />
      <fieldset className="mb-6 flex justify-center gap-2">
        <legend className="sr-only">{t("Service", "সার্ভিস")}</legend>
        {SERVICE_KINDS.map((kind) => (
          <button
            key={kind}
            type="button"
            aria-pressed={kind === service}
            onClick={() => setService(kind)}
            className={pageButton(
              kind === service ? "filled" : "outlined",
              "px-2 max-sm:grow sm:px-6",
            )}
          >
            {SERVICE_STEPS[kind].name}
          </button>
        ))}
      </fieldset>
      <ol className="grid gap-3 md:grid-cols-2 md:gap-4">
        {steps.map(([title, text], at) => (
          <li key={inEnglish(title)} className={`flex gap-4 p-5 md:p-6 ${PANEL}`}>
            <span
              aria-hidden="true"
              className="flex size-9 shrink-0 items-center justify-center rounded-full bg-page-ink font-bold text-page"
            >
              {at + 1}
            </span>
            <div>
              <h2 className="text-base md:text-lg">{say(title)}</h2>
              <p className="mt-1 text-page-muted">{say(text)}</p>
            </div>
          </li>
        ))}
      </ol>
      <div className="my-12">
        <Questions
          title={t("Common Questions", "যা অনেকে জানতে চান")}
          questions={bn ? QUESTIONS_BN : QUESTIONS}
        />
      </div>
      <p className="text-center print:hidden">
        <a href={start.path} className={pageButton()}>
          {say(start.label)}
        </a>
      </p>
    </InfoFrame>
  );
}
