import { type ReactNode, useState } from "react";
import { Link } from "react-router";
import { CONTACT_INFO } from "../../base/contact-info";
import { accountPaths, affiliatePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { formatTakaRounded } from "../../lib/money";
import { useOutcomeInView } from "../../lib/use-outcome-in-view";
import { useAuthUser } from "../../platform/session";
import { GetAppBlock } from "../../site/GetAppBlock";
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

/** Explains the programme to everybody, and takes its members' requests. */
export function AffiliateLandingPage() {
  const { user, loading } = useAuthUser();
  const [sentBy, setSentBy] = useState<string | null>(null);
  const { facts } = useAffiliateFacts(sentBy);
  const joining = useOutcomeInView(sentBy);
  const config = { ...AFFILIATE_CONFIG_DEFAULTS, ...facts?.config };
  const account = facts?.affiliate ?? null;
  return (
    <PageFrame>
      <SeoHead
        title="Zem Affiliate — earn by sharing Japanese products | Zemora"
        description="Join Zem Affiliate for free. Share Zemora products with your own link and earn a commission on every order. Withdraw to Zem Wallet or bKash."
        canonical={affiliatePaths.home}
      />
      <Opening isMember={account !== null && hasJoined(account)} />
      <Band id="how" title="How it works">
        <HowItWorks config={config} />
      </Band>
      <Band title="Commission rates">
        <p className="mt-2 text-muted">
          By category, on everything the customer buys within {config.windowDays} days of your
          click.
        </p>
        <div className="mt-5">
          <AffiliateRatesTable config={config} />
        </div>
      </Band>
      <Band id="apply">
        <div className="grid gap-6 lg:grid-cols-[minmax(0,2fr)_minmax(0,3fr)] lg:gap-12">
          <div>
            <h2 className="text-lg md:text-xl">Join Zem Affiliate</h2>
            <p className="mt-2 text-muted">
              It takes a minute. You need a Zemora account so we can show your earnings and pay you.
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
      <Band label="Affiliate tools">
        <AffiliateToolsShowcase />
      </Band>
      <Band label="Zem Affiliate app">
        <GetAppBlock kind="affiliate" />
      </Band>
      <Band title="Questions">
        <Questions config={config} />
      </Band>
    </PageFrame>
  );
}

type BandProps = { id?: string; title?: string; label?: string; children: ReactNode };

const Band = ({ id, title, label, children }: BandProps) => (
  <section
    id={id}
    aria-label={label}
    className="scroll-mt-4 border-line border-t md:scroll-mt-44 md:even:bg-alt"
  >
    <div className="mx-auto max-w-content px-4 py-10 md:px-6 md:py-14">
      {title && <h2 className="text-lg md:text-xl">{title}</h2>}
      {children}
    </div>
  </section>
);

const Opening = ({ isMember }: { isMember: boolean }) => (
  <section className="bg-accent-surface">
    <div className="mx-auto grid max-w-content items-center gap-8 px-4 py-10 md:px-6 md:py-16 lg:grid-cols-[minmax(0,1fr)_24rem] lg:gap-16">
      <div>
        <p className="inline-block rounded-full bg-accent px-3 py-1 font-semibold text-sm text-white">
          Zem Affiliate
        </p>
        <h1 className="mt-4 text-xl md:text-2xl">
          <span className="block">Share Japanese products.</span>{" "}
          <span className="block">Earn on every order.</span>
        </h1>
        <p className="mt-3 max-w-xl text-muted">
          Free to join. Share any Zemora product with your own link — when someone orders, you earn
          the commission Zemora set for that product.
        </p>
        <div className="mt-6 flex flex-wrap gap-3">
          {isMember ? (
            <Link to={accountPaths.affiliate} className={buttonClass()}>
              Open my dashboard
            </Link>
          ) : (
            <Link to="#apply" className={buttonClass()}>
              Join Zem Affiliate
            </Link>
          )}
          <Link to="#how" className={buttonClass("plain")}>
            How it works
          </Link>
        </div>
      </div>
      <div className="rounded-card border border-line bg-white p-5">
        <p className="font-semibold text-muted text-sm">For example</p>
        <p className="mt-2">
          A friend buys a ৳10,000 product from your link. That product pays 5%.
        </p>
        <p className="mt-3 font-bold font-display text-accent text-xl">You earn ৳500</p>
        <p className="mt-2 text-muted text-sm">
          Each product has its own %. You see it before you share.
        </p>
      </div>
    </div>
  </section>
);

const STEPS = [
  {
    title: "Join free",
    text: "Send your name, phone and where you share. Zemora checks it and gives you your own code.",
  },
  {
    title: "Share Zemora products",
    text: "Every product page has a Share button with your link and its QR code — for Facebook, WhatsApp, YouTube or a shop counter.",
  },
  {
    title: "Earn on every order",
    text: "You earn on everything a person who clicked your link orders in the next days, each item at its category’s %. Withdraw to Zem Wallet or bKash.",
  },
];

const HowItWorks = ({ config: { windowDays, minPayoutBdt } }: { config: AffiliateConfig }) => (
  <>
    <NumberedSteps steps={STEPS} className="mt-5 lg:grid-cols-3" />
    <ul className="mt-7 grid gap-2 text-sm lg:grid-cols-3 lg:gap-5">
      {[
        `Everything they buy within ${windowDays} days counts.`,
        "A QR code for every product, ready to print.",
        `Withdraw from ${formatTakaRounded(minPayoutBdt)} — Zem Wallet or bKash.`,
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

const Questions = ({ config }: { config: AffiliateConfig }) => (
  <div className="max-w-3xl">
    <div className="mt-5">
      <FoldedQuestions questions={affiliateQuestions(config)} />
    </div>
    <Contact />
  </div>
);

const { bdPhone, bdPhoneHref, jpWhatsApp, jpWhatsAppHref, email } = CONTACT_INFO;

const CONTACTS = [
  { label: bdPhone, href: bdPhoneHref },
  { label: jpWhatsApp && `WhatsApp ${jpWhatsApp}`, href: jpWhatsAppHref },
  { label: email, href: `mailto:${email}` },
].filter(({ label }) => label);

const Contact = () => (
  <p className="mt-4 flex flex-wrap items-center gap-x-4 text-sm">
    <span className="text-muted">Another question? Ask us:</span>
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
