import { Code } from "lucide-react";
import type { ReactNode } from "react";
import { Link } from "react-router";
import { CONTACT_INFO } from "../../base/contact-info";
import { accountPaths, affiliatePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { formatNumber } from "../../lib/numbers";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Notice } from "../../widgets/Notice";
import { API_KEY_PREFIX, API_PER_DAY_LIMIT, API_PER_MINUTE_LIMIT } from "../partner-api";
import { AFFILIATE_API_BASE } from "./api-base";
import { API_ENDPOINT_DOCS, API_ERROR_DOCS } from "./endpoints";

const SAMPLE_KEY = `${API_KEY_PREFIX}_xxxxxxxxxx_xxxxxxxx…`;

const TERMINAL_SAMPLE = `curl -H "Authorization: Bearer ${SAMPLE_KEY}" "${AFFILIATE_API_BASE}/products?q=seiko&limit=5"`;

const SERVER_SAMPLE = `const answer = await fetch("${AFFILIATE_API_BASE}/products?q=sunscreen&tag=myblog", {
  headers: { Authorization: \`Bearer \${process.env.ZEMORA_API_KEY}\` },
});
const { items } = await answer.json();
// items[0].affiliateUrl is the link to put on your page`;

const ERROR_SHAPE = '{ "ok": false, "error": { "code": "…", "message": "…" } }';

const LINK = "font-semibold underline hover:no-underline";

const anchorOf = (path: string): string => path.replace(/[^a-z]/g, "");

const PARTS = [
  { id: "start", title: "Getting started" },
  { id: "auth", title: "Your key" },
  ...API_ENDPOINT_DOCS.map(({ path }) => ({ id: anchorOf(path), title: path })),
  { id: "errors", title: "Errors & limits" },
  { id: "short-links", title: "Short links" },
];

/** Tells affiliates how their own programs read products, links and figures. */
export const AffiliateApiPage = () => (
  <PageFrame>
    <SeoHead
      title="Zem Affiliate API — Zemora"
      description="Show Zemora products on your own website or app with your affiliate links, and read your earnings. Guide, endpoints and examples."
      canonical={affiliatePaths.api}
    />
    <div className="mx-auto grid w-full max-w-content grid-cols-1 gap-12 px-4 pt-8 pb-16 md:px-6 md:pt-12 lg:grid-cols-[13rem_minmax(0,1fr)]">
      <nav
        aria-label="On this page"
        className="sticky top-44 self-start border-line border-r text-sm max-lg:hidden"
      >
        {PARTS.map(({ id, title }) => (
          <Link
            key={id}
            to={`#${id}`}
            className="flex min-h-9 items-center text-muted hover:text-ink hover:underline"
          >
            {title}
          </Link>
        ))}
      </nav>
      <div className="min-w-0 max-w-3xl">
        <p className="inline-flex items-center gap-2 rounded-full bg-accent px-3 py-1 font-semibold text-sm text-white">
          <Code size={16} aria-hidden="true" />
          Zem Affiliate API · v1
        </p>
        <h1 className="mt-4 text-xl md:text-2xl">Zemora products on your own site</h1>
        <p className="mt-3 text-muted">
          Search Zemora products, get each one with your affiliate link and your %, and read your
          clicks and earnings — from your own website, app or spreadsheet. Read only: the API never
          changes anything.
        </p>
        <GettingStarted />
        <YourKey />
        {API_ENDPOINT_DOCS.map((endpoint) => (
          <Endpoint key={endpoint.path} {...endpoint} />
        ))}
        <ErrorsAndLimits />
        <Part id="short-links" title="Short links and tags">
          <p>
            Make short links ({PRODUCT_DOMAIN}/r/…) for any product, category or page in your
            dashboard. Add <InCode>tag=</InCode> to API links to see which of your pages sells best
            — the report shows the tag on every order.
          </p>
        </Part>
        <div className="mt-10 rounded-card bg-accent-surface p-5">
          <p className="font-semibold">Ready? Make your key in the dashboard.</p>
          <div className="mt-4 flex flex-wrap gap-3">
            <Link to={accountPaths.affiliate} className={buttonClass()}>
              Open my dashboard
            </Link>
            <Link to={affiliatePaths.home} className={buttonClass("plain")}>
              About Zem Affiliate
            </Link>
          </div>
        </div>
      </div>
    </div>
  </PageFrame>
);

const GettingStarted = () => (
  <Part id="start" title="Getting started">
    <ol className="list-decimal space-y-2 pl-5">
      <li>
        Be an approved{" "}
        <Link to={affiliatePaths.home} className={LINK}>
          Zem Affiliate
        </Link>
        .
      </li>
      <li>
        Ask Zemora to switch the API on for you (WhatsApp{" "}
        <ExternalLink href={CONTACT_INFO.jpWhatsAppHref} className={LINK}>
          {CONTACT_INFO.jpWhatsApp}
        </ExternalLink>
        ) — tell us where you will use it.
      </li>
      <li>
        In{" "}
        <Link to={accountPaths.affiliate} className={LINK}>
          your dashboard
        </Link>{" "}
        → Zemora API, make a key. It is shown once — copy it.
      </li>
      <li>
        Call <InCode>{AFFILIATE_API_BASE}</InCode> with the key.
      </li>
    </ol>
  </Part>
);

const YourKey = () => (
  <Part id="auth" title="Your key">
    <p>Send it in the Authorization header on every request:</p>
    <Sample>{TERMINAL_SAMPLE}</Sample>
    <Notice tone="problem" className="mt-4">
      Keep the key secret, like a password. Use it from your own server (PHP, Node.js, Python, a
      WordPress plug-in), never in page scripts that visitors can read. If it leaks, delete it in
      your dashboard and make a new one.
    </Notice>
    <p className="mt-4 font-semibold text-sm">Node.js</p>
    <Sample>{SERVER_SAMPLE}</Sample>
  </Part>
);

const Endpoint = ({ path, what, parameters, answer }: (typeof API_ENDPOINT_DOCS)[number]) => (
  <Part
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
    <p>{what}</p>
    {parameters.length > 0 && (
      <dl className="mt-4 grid grid-cols-[auto_minmax(0,1fr)] gap-x-5 gap-y-2 text-sm">
        {parameters.map(([name, text]) => (
          <div key={name} className="contents">
            <dt className="font-bold font-mono">{name}</dt>
            <dd className="text-muted">{text}</dd>
          </div>
        ))}
      </dl>
    )}
    <Sample>{JSON.stringify(answer, null, 2)}</Sample>
  </Part>
);

const ErrorsAndLimits = () => (
  <Part id="errors" title="Errors & limits">
    <p>
      Errors come back as <InCode>{ERROR_SHAPE}</InCode>. Up to {API_PER_MINUTE_LIMIT} requests a
      minute and {formatNumber(API_PER_DAY_LIMIT)} a day per key; product data refreshes about every
      5 minutes, so you can cache it.
    </p>
    <dl className="mt-4 grid gap-3 text-sm">
      {API_ERROR_DOCS.map(([codes, text]) => (
        <div key={codes} className="sm:flex sm:gap-5">
          <dt className="shrink-0 font-bold font-mono sm:w-52">{codes}</dt>
          <dd className="text-muted">{text}</dd>
        </div>
      ))}
    </dl>
  </Part>
);

type PartProps = { id: string; title: ReactNode; children: ReactNode };

const Part = ({ id, title, children }: PartProps) => (
  <section id={id} className="mt-10 scroll-mt-4 md:scroll-mt-44">
    <h2 className="mb-3 text-lg">{title}</h2>
    {children}
  </section>
);

const InCode = ({ children }: { children: string }) => (
  <code className="rounded-sm bg-alt px-1 font-mono text-sm">{children}</code>
);

/** Long lines can be scrolled, also with the keyboard. */
const Sample = ({ children }: { children: string }) => (
  // biome-ignore lint/a11y/noNoninteractiveTabindex: it scrolls.
  <pre tabIndex={0} className="mt-3 overflow-x-auto rounded-card bg-ink p-4 text-sm text-white">
    <code className="font-mono">{children}</code>
  </pre>
);
