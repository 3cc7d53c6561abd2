import type { ReactNode } from "react";
import { Link } from "react-router";
import { affiliatePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { buttonClass } from "../../widgets/button-class";
import { NumberedSteps } from "../../widgets/NumberedSteps";
import { ExtensionDownload } from "./ExtensionDownload";
import { ExtensionPanelPreview } from "./ExtensionPanelPreview";
import { ExtensionsPageAddress } from "./ExtensionsPageAddress";
import { PRODUCT_EXTENSION } from "./extensions";
import { EXTENSION_JOBS } from "./jobs";
import { isOlderVersion, useInstalledVersion, useLatestVersion } from "./versions";
import { EXTENSION_WHATS_NEW } from "./whats-new";

const { folder } = PRODUCT_EXTENSION;

type Versions = { installed: string; latest: string };

const Part = ({ id, title, children }: { id?: string; title: string; children: ReactNode }) => (
  <section id={id} className="scroll-mt-4 border-line border-t py-10 md:scroll-mt-44 md:py-14">
    <h2 className="text-lg md:text-xl">{title}</h2>
    {children}
  </section>
);

/** Explains the extension that takes products of any shop over, and how to install it. */
export function ExtensionPage() {
  const installed = useInstalledVersion(PRODUCT_EXTENSION);
  const latest = useLatestVersion(PRODUCT_EXTENSION);
  return (
    <PageFrame>
      <SeoHead
        title="Zemora for Chrome — Deravu & Vizi"
        description="Free Chrome extension: turn any Japanese product page into a Zem Proxy shop item with the delivered Taka price, a Zem Proxy request, a Zem Shop product or a Zem Auction lot — photos, title, price and details filled in for you."
      />
      <div className="mx-auto w-full max-w-content px-4 md:px-6">
        <Opening installed={installed} latest={latest} />
        <Part title={`New in ${latest ? `v${latest}` : "this version"}`}>
          <ul className="mt-5 grid gap-4 sm:grid-cols-2 lg:grid-cols-3">
            {EXTENSION_WHATS_NEW.map(({ title, text }) => (
              <li key={title} className="rounded-card border border-line p-4">
                <h3 className="text-base">{title}</h3>
                <p className="mt-1 text-muted text-sm">{text}</p>
              </li>
            ))}
          </ul>
        </Part>
        <Part title="One extension, five jobs">
          <p className="mt-2 text-muted">
            What you see depends on your Zemora account — anyone can use it; selling is for approved
            sellers.
          </p>
          <ul className="mt-5 grid gap-4 md:grid-cols-2 lg:grid-cols-3">
            {EXTENSION_JOBS.map(({ Icon, title, who, text }) => (
              <li key={title} className="flex gap-3 rounded-card border border-line p-4">
                <Icon size={20} aria-hidden="true" className="mt-0.5 shrink-0" />
                <div>
                  <h3 className="text-base">{title}</h3>
                  <p className="mt-1 inline-block rounded-full bg-alt px-2.5 py-0.5 font-semibold text-xs">
                    {who}
                  </p>
                  <p className="mt-2 text-muted text-sm">{text}</p>
                </div>
              </li>
            ))}
          </ul>
        </Part>
        <Installation latest={latest} />
      </div>
    </PageFrame>
  );
}

const Opening = ({ installed, latest }: Versions) => (
  <div className="grid items-center gap-10 py-8 md:py-14 lg:grid-cols-[minmax(0,1fr)_22rem]">
    <div>
      <p className="inline-block rounded-full border border-line-strong px-3 py-1 font-semibold text-sm">
        Free · Chrome on computer{latest && ` · v${latest}`}
      </p>
      <h1 className="mt-4 text-xl md:text-2xl">
        <span className="block">Any product page.</span>{" "}
        <span className="block">On Zemora in one click.</span>
      </h1>
      <p className="mt-3 max-w-2xl text-muted">
        Zemora — Deravu & Vizi reads Amazon Japan, Rakuten, Yahoo! Shopping, Mercari and almost any
        online shop: it picks the product photos, cleans the title, finds the real price and details
        — then sends it to Zem Proxy, Zem Shop or Zem Auction (also from Japan, in yen).
      </p>
      <div className="mt-6 flex flex-wrap items-start gap-3">
        <ExtensionDownload extension={PRODUCT_EXTENSION}>Download for Chrome</ExtensionDownload>
        {installed ? (
          <Link to={affiliatePaths.connectExtension} className={buttonClass("plain")}>
            Connect account
          </Link>
        ) : (
          <Link to="#install" className={buttonClass("plain")}>
            How to install
          </Link>
        )}
      </div>
      <InstalledNote installed={installed} latest={latest} />
    </div>
    <ExtensionPanelPreview />
  </div>
);

function InstalledNote({ installed, latest }: Versions) {
  if (!installed) return null;
  return (
    <p role="status" className="mt-4 text-sm">
      {isOlderVersion(installed, latest) ? (
        <>
          You have v{installed} — v{latest} is ready.{" "}
          <Link to="#install" className="font-semibold underline hover:no-underline">
            How to update
          </Link>
        </>
      ) : (
        `✓ Installed in this browser (v${installed}).`
      )}
    </p>
  );
}

const STEPS = [
  {
    title: "Download and unzip",
    text: `Download the zip below and open it. You get a folder called ${folder} — keep it somewhere safe (not in Downloads you clean out).`,
  },
  {
    title: "Load it in Chrome",
    text: (
      <>
        Open <ExtensionsPageAddress />, turn on <b>Developer mode</b> (top right), press{" "}
        <b>Load unpacked</b> and choose the {folder} folder.
      </>
    ),
  },
  {
    title: "Pin it and connect",
    text: "Click the puzzle icon in Chrome’s toolbar and pin Zemora. Chrome then opens Zemora: sign in and press Connect. After that, any product page has the purple Zemora button.",
  },
];

const Installation = ({ latest }: { latest: string }) => (
  <Part id="install" title="Install in 2 minutes">
    <NumberedSteps steps={STEPS} className="mt-5 lg:grid-cols-3" />
    <div className="mt-7 flex flex-wrap items-start gap-3">
      <ExtensionDownload extension={PRODUCT_EXTENSION}>Download the extension</ExtensionDownload>
      <Link to={affiliatePaths.connectExtension} className={buttonClass("plain")}>
        Already installed? Connect
      </Link>
    </div>
    <p className="mt-6 max-w-3xl text-muted text-sm">
      <b className="text-ink">Updating{latest && ` to v${latest}`}:</b> download the new zip,
      replace what is in your {folder} folder and press the reload arrow on the Zemora card in
      chrome://extensions. The extension only reads a page when you open it there or press Scan, and
      it only acts as the Zemora account that you connect, under the same rules as the site.
    </p>
  </Part>
);
