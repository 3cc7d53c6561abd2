/*
 * Renders the partner API guide in English or Bengali from constants alone; nothing is fetched.
 * The endpoint and error texts come from API_ENDPOINT_DOCS and API_ERROR_DOCS, and the base
 * address, key prefix and limits from shared constants, so the page follows when those change.
 * AffiliateApiPage lays out the side navigation from PARTS and the sections beside it, and the two
 * are tied together only by matching ids. Each component calls useLang for itself, so no language
 * is passed down as a prop.
 */
import { Code } from "lucide-react";
import type { ReactNode } from "react";
import { Link } from "react-router";
import { CONTACT_INFO } from "../../base/contact-info";
import { useLang } from "../../base/lang";
import { accountPaths, affiliatePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { formatNumber } from "../../lib/numbers";
import type { Sentence } from "../../lib/sentence";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Notice } from "../../widgets/Notice";
import { API_KEY_PREFIX, API_PER_DAY_LIMIT, API_PER_MINUTE_LIMIT } from "../partner-api";
import { AFFILIATE_API_BASE } from "./api-base";
import { API_ENDPOINT_DOCS, API_ERROR_DOCS } from "./endpoints";

/**
 * Has the same underscore-separated form that ApiKeyRow prints for a stored key: prefix, id, then
 * the secret part. Taking the prefix from API_KEY_PREFIX keeps the sample recognisable beside a
 * real key.
 */
const SAMPLE_KEY = `${API_KEY_PREFIX}_xxxxxxxxxx_xxxxxxxx…`;

/**
 * The URL stays in double quotes because a shell would otherwise read the & before limit=5 as the
 * end of the command and run the rest separately.
 */
const TERMINAL_SAMPLE = `curl -H "Authorization: Bearer ${SAMPLE_KEY}" "${AFFILIATE_API_BASE}/products?q=seiko&limit=5"`;

/**
 * Two kinds of placeholder meet here. AFFILIATE_API_BASE is filled in when the module loads, while
 * the backslashes before the inner backticks and before ${process.env…} make those characters part
 * of the text. Without them the template would end early, or the page itself would try to read
 * process.env.
 */
const SERVER_SAMPLE = `const answer = await fetch("${AFFILIATE_API_BASE}/products?q=sunscreen&tag=myblog", {
  headers: { Authorization: \`Bearer \${process.env.ZEMORA_API_KEY}\` },
});
const { items } = await answer.json();
// items[0].affiliateUrl is the link to put on your page`;

/**
 * Kept as a string constant because braces written directly in JSX would be parsed as an
 * expression. InCode also accepts only a string.
 */
const ERROR_SHAPE = '{ "ok": false, "error": { "code": "…", "message": "…" } }';

const LINK = "font-semibold underline hover:no-underline";

/**
 * Makes a section id from an endpoint path by dropping everything except the letters a to z:
 * "/products" becomes "products" and "/products/{key}" becomes "productskey". Capitals, digits and
 * hyphens are dropped too, so two paths that differ only in those would get the same id. PARTS and
 * Endpoint must both use this function, or the navigation would point at ids that don't exist.
 */
const anchorOf = (path: string): string => path.replace(/[^a-z]/g, "");

/**
 * The order here is the order of the navigation and has to be kept equal to the order of the
 * sections in AffiliateApiPage by hand. The endpoint entries follow API_ENDPOINT_DOCS by
 * themselves; the other four ids are repeated as literals in their sections. An endpoint title is
 * a plain path, the others are a pair of languages, and say() takes both forms.
 */
const PARTS = [
  { id: "start", title: { en: "Getting started", bn: "যেভাবে শুরু করবেন" } },
  { id: "auth", title: { en: "Your key", bn: "আপনার key" } },
  ...API_ENDPOINT_DOCS.map(({ path }) => ({ id: anchorOf(path), title: path })),
  { id: "errors", title: { en: "Errors & limits", bn: "ভুল ও সীমা" } },
  { id: "short-links", title: { en: "Short links", bn: "ছোট লিংক" } },
];

/** The documentation of the partner API. */
export function AffiliateApiPage() {
  // t() chooses between two strings and say() resolves a Sentence. A text with elements inside it,
  // such as the one with InCode, can't go through t() as strings, so there bn picks one of two
  // fragments.
  const { bn, t, say } = useLang();
  return (
    <PageFrame>
      <SeoHead
        title="Zem Affiliate API — Zemora"
        description="Show Zemora products on your own website or app with your affiliate links, and read your earnings. Guide, endpoints and examples."
        canonical={affiliatePaths.api}
      />
      <div className="mx-auto grid w-full max-w-content grid-cols-1 gap-12 px-4 pt-8 pb-16 md:px-6 md:pt-12 lg:grid-cols-[13rem_minmax(0,1fr)]">
        <nav
          aria-label={t("On this page", "এই পেজে যা আছে")}
          className="sticky top-44 self-start border-line border-r text-sm max-lg:hidden"
        >
          {PARTS.map(({ id, title }) => (
            <Link
              key={id}
              to={`#${id}`}
              className="flex min-h-9 items-center text-muted hover:text-ink hover:underline"
            >
              {say(title)}
            </Link>
          ))}
        </nav>
        <div className="min-w-0 max-w-3xl">
          <p className="inline-flex items-center gap-2 rounded-full bg-accent px-3 py-1 font-semibold text-sm text-white">
            <Code size={16} aria-hidden="true" />
            Zem Affiliate API · v1
          </p>
          <h1 className="mt-4 text-xl md:text-2xl">
            {t("Zemora products on your own site", "নিজের সাইটে Zemora-র পণ্য")}
          </h1>
          <p className="mt-3 text-muted">
            {t(
              "Search Zemora products, get each one with your affiliate link and your %, and read your clicks and earnings — from your own website, app or spreadsheet. Read only: the API never changes anything.",
              "নিজের ওয়েবসাইট, অ্যাপ বা স্প্রেডশিট থেকে Zemora-র পণ্য খুঁজুন। প্রতিটি পণ্যের সাথে আপনার লিংক আর % পাবেন, ক্লিক ও আয়ের হিসাবও দেখতে পারবেন। API শুধু তথ্য দেয়, কিছু বদলায় না।",
            )}
          </p>
          <GettingStarted />
          <YourKey />
          {API_ENDPOINT_DOCS.map((endpoint) => (
            <Endpoint key={endpoint.path} {...endpoint} />
          ))}
          <ErrorsAndLimits />
          <ApiSection id="short-links" title={t("Short links and tags", "ছোট লিংক ও ট্যাগ")}>
            <p>
              {bn ? (
                <>
                  ড্যাশবোর্ডে যেকোনো পণ্য, ক্যাটাগরি বা পেজের ছোট লিংক ({PRODUCT_DOMAIN}/r/…) তৈরি করুন। আপনার
                  কোন পেজ থেকে বেশি বিক্রি হয় জানতে API লিংকে <InCode>tag=</InCode> যোগ করুন; রিপোর্টে
                  প্রতিটি অর্ডারের ট্যাগ থাকে।
                </>
              ) : (
                <>
                  Make short links ({PRODUCT_DOMAIN}/r/…) for any product, category or page in your
                  dashboard. Add <InCode>tag=</InCode> to API links to see which of your pages sells
                  best — the report shows the tag on every order.
                </>
              )}
            </p>
          </ApiSection>
          <div className="mt-10 rounded-card bg-accent-surface p-5">
            <p className="font-semibold">
              {t("Ready? Make your key in the dashboard.", "শুরু করতে চান? ড্যাশবোর্ডে key তৈরি করুন।")}
            </p>
            <div className="mt-4 flex flex-wrap gap-3">
              <Link to={accountPaths.affiliate} className={buttonClass()}>
                {t("Open my dashboard", "আমার ড্যাশবোর্ড খুলুন")}
              </Link>
              <Link to={affiliatePaths.home} className={buttonClass("plain")}>
                {t("About Zem Affiliate", "Zem Affiliate সম্পর্কে")}
              </Link>
            </div>
          </div>
        </div>
      </div>
    </PageFrame>
  );
}

/**
 * Lists the steps in the order they depend on each other: membership, then the API being switched
 * on, then the key, then the first call. ApiKeysPanel offers its form only once apiEnabled is set,
 * so the third step can't come before the second.
 */
function GettingStarted() {
  const { bn, t } = useLang();
  // This element and the three after it are built once and placed in both language versions,
  // because English and Bengali put them at different points of the sentence. A changed link or
  // number then needs one edit.
  const programme = (
    <Link to={affiliatePaths.home} className={LINK}>
      Zem Affiliate
    </Link>
  );
  const whatsApp = (
    <ExternalLink href={CONTACT_INFO.jpWhatsAppHref} className={LINK}>
      {CONTACT_INFO.jpWhatsApp}
    </ExternalLink>
  );
  const dashboard = (
    <Link to={accountPaths.affiliate} className={LINK}>
      {t("your dashboard", "আপনার ড্যাশবোর্ড")}
    </Link>
  );
  const address = <InCode>{AFFILIATE_API_BASE}</InCode>;
  return (
    <ApiSection id="start" title={t("Getting started", "যেভাবে শুরু করবেন")}>
      {bn ? (
        <ol className="list-decimal space-y-2 pl-5">
          <li>আগে {programme}-এ যোগ দিন।</li>
          <li>API চালু করতে Zemora-কে জানান (WhatsApp {whatsApp}), কোথায় ব্যবহার করবেন তাও লিখুন।</li>
          <li>{dashboard} → Zemora API থেকে key তৈরি করুন। এটি একবারই দেখানো হয়, কপি করে রাখুন।</li>
          <li>এই key দিয়ে {address} থেকে তথ্য নিন।</li>
        </ol>
      ) : (
        <ol className="list-decimal space-y-2 pl-5">
          <li>Be an approved {programme}.</li>
          <li>
            Ask Zemora to switch the API on for you (WhatsApp {whatsApp}) — tell us where you will
            use it.
          </li>
          <li>In {dashboard} → Zemora API, make a key. It is shown once — copy it.</li>
          <li>Call {address} with the key.</li>
        </ol>
      )}
    </ApiSection>
  );
}

function YourKey() {
  const { t } = useLang();
  return (
    <ApiSection id="auth" title={t("Your key", "আপনার key")}>
      <p>
        {t(
          "Send it in the Authorization header on every request:",
          "প্রতিবার Authorization হেডারে key পাঠান:",
        )}
      </p>
      <Sample>{TERMINAL_SAMPLE}</Sample>
      <Notice tone="problem" className="mt-4">
        {t(
          "Keep the key secret, like a password. Use it from your own server (PHP, Node.js, Python, a WordPress plug-in), never in page scripts that visitors can read. If it leaks, delete it in your dashboard and make a new one.",
          "Key পাসওয়ার্ডের মতো গোপন রাখুন। নিজের সার্ভার (PHP, Node.js, Python, WordPress প্লাগইন) থেকে ব্যবহার করুন; পেজের স্ক্রিপ্টে দেবেন না, ভিজিটররা সেটি পড়তে পারেন। কেউ জেনে ফেললে ড্যাশবোর্ডে এটি মুছে নতুন তৈরি করুন।",
        )}
      </Notice>
      <p className="mt-4 font-semibold text-sm">Node.js</p>
      <Sample>{SERVER_SAMPLE}</Sample>
    </ApiSection>
  );
}

/**
 * Takes one entry of API_ENDPOINT_DOCS as its props, spread by the page, so a new field in the
 * docs arrives here without further wiring. The GET badge is fixed text: an endpoint with another
 * method would need a field of its own. The example answer is printed as JSON indented by two
 * spaces, so whatever is in it must survive JSON.stringify.
 */
function Endpoint(endpoint: (typeof API_ENDPOINT_DOCS)[number]) {
  // statuses is optional, and just the /report entry has it; for the other endpoints the block
  // below the sample is left out.
  const { path, what, parameters, statuses, answer } = endpoint;
  const { t, say } = useLang();
  return (
    <ApiSection
      id={anchorOf(path)}
      title={
        <>
          <span className="mr-2 rounded-full bg-accent px-2 py-0.5 align-middle font-body text-white text-xs">
            GET
          </span>
          <code className="font-mono">{path}</code>
        </>
      }
    >
      <p>{say(what)}</p>
      <Meanings rows={parameters} />
      <Sample>{JSON.stringify(answer, null, 2)}</Sample>
      {statuses && (
        <>
          <p className="mt-4 font-semibold text-sm">
            <InCode>status</InCode> {t("of an order", "অর্ডারের")}
          </p>
          <Meanings rows={Object.entries(statuses)} />
        </>
      )}
    </ApiSection>
  );
}

/**
 * Shows pairs of name and meaning, which suits both the parameters tuples and
 * Object.entries(statuses). With no rows the list has no children and empty:hidden removes it with
 * its margin, as happens for /categories and /links. The "contents" wrapper gives React a keyed
 * element per pair while dt and dd still sit directly in the two grid columns. Names serve as
 * keys, so they must be unique within one list.
 */
function Meanings({ rows }: { rows: readonly (readonly [name: string, text: Sentence])[] }) {
  const { say } = useLang();
  return (
    <dl className="mt-4 grid grid-cols-[auto_minmax(0,1fr)] gap-x-5 gap-y-2 text-sm empty:hidden">
      {rows.map(([name, text]) => (
        <div key={name} className="contents">
          <dt className="font-bold font-mono">{name}</dt>
          <dd className="text-muted">{say(text)}</dd>
        </div>
      ))}
    </dl>
  );
}

/**
 * The second text begins with its own full stop because it continues the sentence straight after
 * the inline code, and the line break in the JSX adds no space there. A translation has to keep
 * that leading mark.
 */
function ErrorsAndLimits() {
  const { t, say } = useLang();
  const perDay = formatNumber(API_PER_DAY_LIMIT);
  return (
    <ApiSection id="errors" title={t("Errors & limits", "ভুল ও সীমা")}>
      <p>
        {t("Errors come back as", "কোনো ভুল হলে উত্তর এমন হয়:")} <InCode>{ERROR_SHAPE}</InCode>
        {t(
          `. Up to ${API_PER_MINUTE_LIMIT} requests a minute and ${perDay} a day per key; product data refreshes about every 5 minutes, so you can cache it.`,
          `। প্রতি key-তে মিনিটে ${API_PER_MINUTE_LIMIT}টি আর দিনে ${perDay}টি রিকোয়েস্ট করা যায়। পণ্যের তথ্য প্রায় ৫ মিনিট পরপর আপডেট হয়, তাই জমা রেখে ব্যবহার করতে পারেন।`,
        )}
      </p>
      <dl className="mt-4 grid gap-3 text-sm">
        {API_ERROR_DOCS.map(([codes, text]) => (
          <div key={codes} className="sm:flex sm:gap-5">
            <dt className="shrink-0 font-bold font-mono sm:w-52">{codes}</dt>
            <dd className="text-muted">{say(text)}</dd>
          </div>
        ))}
      </dl>
    </ApiSection>
  );
}

type ApiSectionProps = { id: string; title: ReactNode; children: ReactNode };

/**
 * The id is the target of the navigation's #links. The scroll margin leaves room above the heading
 * after a jump, and its md value equals the navigation's top-44 offset, so change the two
 * together.
 */
const ApiSection = ({ id, title, children }: ApiSectionProps) => (
  <section id={id} className="mt-10 scroll-mt-4 md:scroll-mt-44">
    <h2 className="mb-3 text-lg">{title}</h2>
    {children}
  </section>
);

const InCode = ({ children }: { children: string }) => (
  <code className="rounded-sm bg-alt px-1 font-mono text-sm">{children}</code>
);

/** Focusable, so that long lines can be scrolled with the keyboard. */
const Sample = ({ children }: { children: string }) => (
  // biome-ignore lint/a11y/noNoninteractiveTabindex: it scrolls.
  <pre tabIndex={0} className="mt-3 overflow-x-auto rounded-card bg-ink p-4 text-sm text-white">
    <code className="font-mono">{children}</code>
  </pre>
);
