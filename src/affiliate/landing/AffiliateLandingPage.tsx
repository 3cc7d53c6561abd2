/*
 * Lays out the public page of the affiliate programme and decides how much of it depends on the
 * visitor. The page component reads the signed-in user and the affiliate facts, lays the loaded
 * settings over the defaults, and hands the result down to the sections, so they agree on the same
 * numbers. Sending an application stores the sender's uid, which feeds back into the facts hook,
 * the hook that watches the join panel, and the panel's own confirmation. The sections below the
 * page component keep no state; they only turn settings and language into text.
 */
import { useState } from "react";
import { Link } from "react-router";
import { GetAppBlock } from "../../banners/GetAppBlock";
import { CONTACT_INFO } from "../../base/contact-info";
import { useLang } from "../../base/lang";
import { accountPaths, affiliatePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { formatTakaRounded } from "../../lib/money";
import { useOutcomeInView } from "../../lib/use-outcome-in-view";
import { useAuthUser } from "../../platform/session";
import { Band } from "../../widgets/Band";
import { buttonClass } from "../../widgets/button-class";
import { FoldedQuestions } from "../../widgets/FoldedQuestions";
import { NumberedSteps } from "../../widgets/NumberedSteps";
import { AffiliateRatesTable } from "../AffiliateRatesTable";
import { AffiliateToolsShowcase } from "../AffiliateToolsShowcase";
import { hasJoined } from "../account";
import { AFFILIATE_CONFIG_DEFAULTS, type AffiliateConfig } from "../affiliate-config";
import { useAffiliateFacts } from "../use-affiliate-facts";
import { JoinPanel } from "./JoinPanel";
import { affiliateQuestions } from "./questions";

/** Introduces the programme, with the form to apply. */
export function AffiliateLandingPage() {
  const { t } = useLang();
  const { user, loading } = useAuthUser();
  // Holds the uid of the sender, not a yes or no, because the page can outlive a change of user.
  // If rafi applies, signs out and mina signs in, "rafi" no longer equals her uid and she does not
  // see his confirmation.
  const [sentBy, setSentBy] = useState<string | null>(null);
  // The argument changes from null to a uid when an application goes out, which tells the hook
  // about it. A second application by the same user leaves the value as it was.
  const { facts } = useAffiliateFacts(sentBy);
  // The returned ref has to sit on the box around the join panel, since that is where the outcome
  // of sending appears. The box's scroll margin leaves room above it when it is scrolled to.
  const joining = useOutcomeInView(sentBy);
  // Later keys win: a loaded windowDays of 10 replaces the default, while a setting absent from
  // the loaded config keeps its default. Before the facts arrive the spread adds nothing, so the
  // sections below can already render with a complete config.
  const config = { ...AFFILIATE_CONFIG_DEFAULTS, ...facts?.config };
  // Null stands both for a visitor without an affiliate record and for facts that are not there
  // yet; the code below treats the two alike.
  const account = facts?.affiliate ?? null;
  // The ids "how" and "apply" are the targets of the hash links in the opening section, so each
  // pair must be renamed together. The test for a null user in isSent matters, because sentBy
  // outlives a sign-out, and onSent does nothing when nobody is signed in.
  return (
    <PageFrame>
      <SeoHead
        title="Zem Affiliate — earn by sharing Japanese products | Zemora"
        description="Join Zem Affiliate for free. Share Zemora products with your own link and earn a commission on every order. Withdraw to Zem Wallet or bKash."
        canonical={affiliatePaths.home}
      />
      <AffiliateOpening isMember={account !== null && hasJoined(account)} />
      <Band id="how" title={t("How it works", "কীভাবে কাজ করে")}>
        <HowItWorks config={config} />
      </Band>
      <Band title={t("Commission rates", "কমিশন কত")}>
        <p className="mt-2 text-muted">
          {t(
            `By category, on everything the customer buys within ${config.windowDays} days of your click.`,
            `আপনার লিংকে ক্লিকের ${config.windowDays} দিনের মধ্যে কাস্টমার যা কিনবেন, সবকিছুতে ক্যাটাগরি অনুযায়ী কমিশন।`,
          )}
        </p>
        <div className="mt-5">
          <AffiliateRatesTable config={config} />
        </div>
      </Band>
      <Band id="apply">
        <div className="grid gap-6 lg:grid-cols-[minmax(0,2fr)_minmax(0,3fr)] lg:gap-12">
          <div>
            <h2 className="text-lg md:text-xl">
              {t("Join Zem Affiliate", "Zem Affiliate-এ যোগ দিন")}
            </h2>
            <p className="mt-2 text-muted">
              {t(
                "It takes a minute. You need a Zemora account so we can show your earnings and pay you.",
                "এক মিনিট লাগবে। আয় দেখাতে আর টাকা পাঠাতে আপনার একটি Zemora অ্যাকাউন্ট দরকার।",
              )}
            </p>
          </div>
          <div
            ref={joining}
            className="scroll-mt-4 rounded-card border border-line bg-white p-4 outline-none md:scroll-mt-44 md:p-6"
          >
            <JoinPanel
              user={user}
              loading={loading}
              account={account}
              isSent={user !== null && sentBy === user.uid}
              onSent={() => user && setSentBy(user.uid)}
            />
          </div>
        </div>
      </Band>
      <Band label={t("Affiliate tools", "লিংক তৈরির টুলস")}>
        <AffiliateToolsShowcase />
      </Band>
      <Band label={t("Zem Affiliate app", "Zem Affiliate অ্যাপ")}>
        <GetAppBlock kind="affiliate" />
      </Band>
      <Band title={t("Questions", "প্রশ্ন ও উত্তর")}>
        <Questions config={config} />
      </Band>
    </PageFrame>
  );
}

/**
 * Members get the dashboard button and everybody else the jump to the form. Membership comes from
 * the same hasJoined test that the join panel uses, so the two places do not contradict each other
 * once the account is known.
 */
function AffiliateOpening({ isMember }: { isMember: boolean }) {
  const { t } = useLang();
  // The worked example is fixed text and does not follow the settings: 5% of ৳10,000 is ৳500.
  // Whoever changes one of the three figures must change the others, and the Bangla digits as
  // well.
  return (
    <section className="bg-accent-surface">
      <div className="mx-auto grid max-w-content items-center gap-8 px-4 py-10 md:px-6 md:py-16 lg:grid-cols-[minmax(0,1fr)_24rem] lg:gap-16">
        <div>
          <p className="inline-block rounded-full bg-accent px-3 py-1 font-semibold text-sm text-white">
            Zem Affiliate
          </p>
          <h1 className="mt-4 text-xl md:text-2xl">
            <span className="block">{t("Share Japanese products.", "জাপানি পণ্য শেয়ার করুন।")}</span>{" "}
            <span className="block">{t("Earn on every order.", "প্রতিটি অর্ডারে আয় করুন।")}</span>
          </h1>
          <p className="mt-3 max-w-xl text-muted">
            {t(
              "Free to join. Share any Zemora product with your own link — when someone orders, you earn the commission Zemora set for that product.",
              "যোগ দিতে টাকা লাগে না। Zemora-র যেকোনো পণ্য নিজের লিংক দিয়ে শেয়ার করুন। কেউ অর্ডার করলে সেই পণ্যের কমিশন আপনার।",
            )}
          </p>
          <div className="mt-6 flex flex-wrap gap-3">
            {isMember ? (
              <Link to={accountPaths.affiliate} className={buttonClass()}>
                {t("Open my dashboard", "আমার ড্যাশবোর্ড খুলুন")}
              </Link>
            ) : (
              <Link to="#apply" className={buttonClass()}>
                {t("Join Zem Affiliate", "Zem Affiliate-এ যোগ দিন")}
              </Link>
            )}
            <Link to="#how" className={buttonClass("plain")}>
              {t("How it works", "কীভাবে কাজ করে")}
            </Link>
          </div>
        </div>
        <div className="rounded-card border border-line bg-white p-5">
          <p className="font-semibold text-muted text-sm">{t("For example", "যেমন")}</p>
          <p className="mt-2">
            {t(
              "A friend buys a ৳10,000 product from your link. That product pays 5%.",
              "আপনার লিংক থেকে এক বন্ধু ৳১০,০০০-এর একটি পণ্য কিনলেন। সেই পণ্যে কমিশন ৫%।",
            )}
          </p>
          <p className="mt-3 font-bold font-display text-accent text-xl">
            {t("You earn ৳500", "আপনার আয় ৳৫০০")}
          </p>
          <p className="mt-2 text-muted text-sm">
            {t(
              "Each product has its own %. You see it before you share.",
              "একেক পণ্যে একেক %। শেয়ার করার আগেই দেখতে পাবেন।",
            )}
          </p>
        </div>
      </div>
    </section>
  );
}

/**
 * These texts sit outside the component as language pairs, because the language is known only
 * inside a component, through a hook. The last step says "in the next days" without a number; the
 * exact window comes from the settings, in the list under the steps.
 */
const STEPS = [
  {
    title: { en: "Join free", bn: "ফ্রি যোগ দিন" },
    text: {
      en: "Send your name, phone and where you share. Zemora checks it and gives you your own code.",
      bn: "নাম, ফোন নম্বর আর কোথায় শেয়ার করবেন তা পাঠান। Zemora দেখে আপনাকে নিজের কোড দেবে।",
    },
  },
  {
    title: { en: "Share Zemora products", bn: "Zemora-র পণ্য শেয়ার করুন" },
    text: {
      en: "Every product page has a Share button with your link and its QR code — for Facebook, WhatsApp, YouTube or a shop counter.",
      bn: "প্রতিটি পণ্যের পেজে “শেয়ার করুন” চাপলে আপনার লিংক আর QR কোড পাবেন। Facebook, WhatsApp, YouTube বা দোকানের কাউন্টারে দিন।",
    },
  },
  {
    title: { en: "Earn on every order", bn: "প্রতিটি অর্ডারে আয় করুন" },
    text: {
      en: "You earn on everything a person who clicked your link orders in the next days, each item at its category’s %. Withdraw to Zem Wallet or bKash.",
      bn: "আপনার লিংকে ক্লিক করে পরের দিনগুলোতে কেউ যা অর্ডার করবেন, সবকিছুতে আয় পাবেন, ক্যাটাগরির % অনুযায়ী। টাকা তুলুন Zem Wallet বা বিকাশে।",
    },
  },
];

/**
 * Expects the merged config, so both settings have a value even before the facts load.
 */
function HowItWorks({ config: { windowDays, minPayoutBdt } }: { config: AffiliateConfig }) {
  const { t, say } = useLang();
  // The language is picked on each render, so switching it translates the steps without a reload.
  const steps = STEPS.map(({ title, text }) => ({ title: say(title), text: say(text) }));
  // Formatted once and shared, so the English and Bangla sentences quote the same minimum.
  const least = formatTakaRounded(minPayoutBdt);
  // Each point's own text is its React key, which works only while the three sentences differ from
  // one another. The tick is hidden from screen readers, as it would only add noise before each
  // point.
  return (
    <>
      <NumberedSteps steps={steps} className="mt-5 lg:grid-cols-3" />
      <ul className="mt-7 grid gap-2 text-sm lg:grid-cols-3 lg:gap-5">
        {[
          t(
            `Everything they buy within ${windowDays} days counts.`,
            `কাস্টমার ${windowDays} দিনের মধ্যে যা কিনবেন, সব ধরা হবে।`,
          ),
          t(
            "A QR code for every product, ready to print.",
            "প্রতিটি পণ্যের QR কোড, প্রিন্ট করলেই হলো।",
          ),
          t(
            `Withdraw from ${least} — Zem Wallet or bKash.`,
            `কমপক্ষে ${least} হলেই তুলুন, Zem Wallet বা বিকাশে।`,
          ),
        ].map((point) => (
          <li key={point} className="flex gap-2">
            <span aria-hidden="true" className="text-accent">
              ✓
            </span>
            {point}
          </li>
        ))}
      </ul>
    </>
  );
}

/**
 * Passes the translate function on, because the answers are built by a plain function that cannot
 * call the language hook itself. They are rebuilt on each render and so follow both the language
 * and the settings.
 */
function Questions({ config }: { config: AffiliateConfig }) {
  const { t } = useLang();
  return (
    <div className="max-w-3xl">
      <div className="mt-5">
        <FoldedQuestions questions={affiliateQuestions(config, t)} />
      </div>
      <Contact />
    </div>
  );
}

/**
 * Read once when the module loads, so the contact list stays the same for as long as the page is
 * open.
 */
const { bdPhone, bdPhoneHref, jpWhatsApp, jpWhatsAppHref, email } = CONTACT_INFO;

/**
 * A contact with an empty label is dropped. The WhatsApp label needs its own check: without it an
 * empty number would still give the text "WhatsApp ", which passes the filter. The email link is
 * built as "mailto:" even for an empty address, but its empty label removes it. Only labels are
 * tested, so a contact with a label needs a working href too.
 */
const CONTACTS = [
  { label: bdPhone, href: bdPhoneHref },
  { label: jpWhatsApp && `WhatsApp ${jpWhatsApp}`, href: jpWhatsAppHref },
  { label: email, href: `mailto:${email}` },
].filter(({ label }) => label);

/**
 * The href serves as the React key, so two contacts must not share one. The question in front of
 * the links does not depend on the list and shows even if the list is empty.
 */
function Contact() {
  const { t } = useLang();
  return (
    <p className="mt-4 flex flex-wrap items-center gap-x-4 text-sm">
      <span className="text-muted">
        {t("Another question? Ask us:", "আরও প্রশ্ন আছে? আমাদের জিজ্ঞেস করুন:")}
      </span>
      {CONTACTS.map(({ label, href }) => (
        <a
          key={href}
          href={href}
          className="inline-flex min-h-11 items-center font-semibold underline hover:no-underline"
        >
          {label}
        </a>
      ))}
    </p>
  );
}
