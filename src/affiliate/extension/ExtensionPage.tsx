/*
 * Presents the extension from top to bottom: an opening with the download, what is new, what it
 * can do, and how to install it. ExtensionPage reads the installed and the latest version once and
 * passes them down as plain strings, so the sections agree with each other within a render. An
 * empty string means that there is no version to show, and each text that mentions one has a form
 * without it. Links to "#install" in the opening lead to the section that Installation renders at
 * the end. News and jobs come from lists, so adding an entry there needs no change here.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { affiliatePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { buttonClass } from "../../widgets/button-class";
import { NumberedSteps } from "../../widgets/NumberedSteps";
import { PRODUCT_EXTENSION } from "../extensions";
import { isOlderVersion, useInstalledVersion, useLatestVersion } from "../versions";
import { EXTENSION_WHATS_NEW } from "../whats-new";
import { ExtensionDownload } from "./ExtensionDownload";
import { ExtensionPanelPreview } from "./ExtensionPanelPreview";
import { ExtensionsPageAddress } from "./ExtensionsPageAddress";
import { EXTENSION_JOBS } from "./jobs";

/**
 * Used in the first two steps and in the note on updating. They have to name the same folder, as
 * the reader is told to put new files into the one that Chrome has loaded.
 */
const { folder } = PRODUCT_EXTENSION;

/**
 * Numbers without the "v", which the texts add themselves. Either may be empty: installed when no
 * extension is found, latest when its number isn't known.
 */
type Versions = { installed: string; latest: string };

/**
 * The id is optional because only the installation section is the target of a link. The scroll
 * margin keeps the heading away from the top edge of the window after such a jump, with more room
 * from the md width up.
 */
const Part = ({ id, title, children }: { id?: string; title: string; children: ReactNode }) => (
  <section id={id} className="scroll-mt-4 border-line border-t py-10 md:scroll-mt-44 md:py-14">
    <h2 className="text-lg md:text-xl">{title}</h2>
    {children}
  </section>
);

/** Introduces the extension that copies products from any shop, and explains its installation. */
export function ExtensionPage() {
  // Both functions follow the chosen language: t takes the two texts in place, and say takes an
  // entry that already holds them. The lists use say(title) as the React key, so titles within one
  // list must differ from each other in each language.
  const { t, say } = useLang();
  const installed = useInstalledVersion(PRODUCT_EXTENSION);
  const latest = useLatestVersion(PRODUCT_EXTENSION);
  // With latest at "1.3" the news is headed "New in v1.3"; while it is empty the heading reads
  // "New in this version". The Bangla text tests latest outside the template because its whole
  // wording changes, not just the number.
  return (
    <PageFrame>
      <SeoHead
        title="Zemora for Chrome — Deravu & Vizi"
        description="Free Chrome extension: turn any Japanese product page into a Zem Proxy shop item with the delivered Taka price, a Zem Proxy request, a Zem Shop product or a Zem Auction lot — photos, title, price and details filled in for you."
      />
      <div className="mx-auto w-full max-w-content px-4 md:px-6">
        <ExtensionOpening installed={installed} latest={latest} />
        <Part
          title={t(
            `New in ${latest ? `v${latest}` : "this version"}`,
            latest ? `v${latest}-এ নতুন যা আছে` : "এই ভার্সনে নতুন যা আছে",
          )}
        >
          <ul className="mt-5 grid gap-4 sm:grid-cols-2 lg:grid-cols-3">
            {EXTENSION_WHATS_NEW.map(({ title, text }) => (
              <li key={say(title)} className="rounded-card border border-line p-4">
                <h3 className="text-base">{say(title)}</h3>
                <p className="mt-1 text-muted text-sm">{say(text)}</p>
              </li>
            ))}
          </ul>
        </Part>
        <Part title={t("One extension, five jobs", "এক এক্সটেনশনে পাঁচ কাজ")}>
          <p className="mt-2 text-muted">
            {t(
              "What you see depends on your Zemora account — anyone can use it; selling is for approved sellers.",
              "যে কেউ ব্যবহার করতে পারেন, তবে বিক্রি শুধু যাচাই করা বিক্রেতাদের জন্য। কী কী দেখবেন তা আপনার Zemora অ্যাকাউন্টের উপর নির্ভর করে।",
            )}
          </p>
          <ul className="mt-5 grid gap-4 md:grid-cols-2 lg:grid-cols-3">
            {EXTENSION_JOBS.map(({ Icon, title, who, text }) => (
              <li key={say(title)} className="flex gap-3 rounded-card border border-line p-4">
                <Icon size={20} aria-hidden="true" className="mt-0.5 shrink-0" />
                <div>
                  <h3 className="text-base">{say(title)}</h3>
                  <p className="mt-1 inline-block rounded-full border border-line px-2.5 py-0.5 font-semibold text-xs">
                    {say(who)}
                  </p>
                  <p className="mt-2 text-muted text-sm">{say(text)}</p>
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

/**
 * The second button is the visitor's next step: connecting the account when the extension is
 * found, and reading the steps when it isn't. The download stays in both cases, since an update
 * starts with the same archive. An empty latest renders nothing after the dot-separated label,
 * because React draws no text for an empty string.
 */
function ExtensionOpening({ installed, latest }: Versions) {
  const { t } = useLang();
  return (
    <div className="grid items-center gap-10 py-8 md:py-14 lg:grid-cols-[minmax(0,1fr)_22rem]">
      <div>
        <p className="inline-block rounded-full border border-line-strong px-3 py-1 font-semibold text-sm">
          {t("Free · Chrome on computer", "ফ্রি · কম্পিউটারের Chrome-এ")}
          {latest && ` · v${latest}`}
        </p>
        <h1 className="mt-4 text-xl md:text-2xl">
          <span className="block">{t("Any product page.", "যেকোনো পণ্যের পেজ।")}</span>{" "}
          <span className="block">{t("On Zemora in one click.", "এক ক্লিকেই Zemora-এ।")}</span>
        </h1>
        <p className="mt-3 max-w-2xl text-muted">
          {t(
            "Zemora — Deravu & Vizi reads Amazon Japan, Rakuten, Yahoo! Shopping, Mercari and almost any online shop: it picks the product photos, cleans the title, finds the real price and details — then sends it to Zem Proxy, Zem Shop or Zem Auction (also from Japan, in yen).",
            "Zemora — Deravu & Vizi দিয়ে Amazon Japan, Rakuten, Yahoo! Shopping, Mercari আর প্রায় সব অনলাইন শপের পণ্য নেওয়া যায়। ছবি, নাম, আসল দাম ও বিবরণ নিজেই বেছে নিয়ে Zem Proxy, Zem Shop বা Zem Auction-এ পাঠায় (জাপান থেকে ইয়েনেও)।",
          )}
        </p>
        <div className="mt-6 flex flex-wrap items-start gap-3">
          <ExtensionDownload extension={PRODUCT_EXTENSION}>
            {t("Download for Chrome", "Chrome-এর জন্য ডাউনলোড")}
          </ExtensionDownload>
          {installed ? (
            <Link to={affiliatePaths.connectExtension} className={buttonClass("plain")}>
              {t("Connect account", "অ্যাকাউন্ট যুক্ত করুন")}
            </Link>
          ) : (
            <Link to="#install" className={buttonClass("plain")}>
              {t("How to install", "কীভাবে ইনস্টল করবেন")}
            </Link>
          )}
        </div>
        <InstalledNote installed={installed} latest={latest} />
      </div>
      <ExtensionPanelPreview />
    </div>
  );
}

/**
 * Tells visitors who have the extension whether a newer one is waiting. The link to the steps
 * appears only for an older version; otherwise a single line confirms the installed number.
 */
function InstalledNote({ installed, latest }: Versions) {
  const { t } = useLang();
  // Has to come before the texts, which would otherwise claim an installed version and show a bare
  // "v" for visitors without the extension.
  if (!installed) return null;
  return (
    <p role="status" className="mt-4 text-sm">
      {isOlderVersion(installed, latest) ? (
        <>
          {t(
            `You have v${installed} — v${latest} is ready.`,
            `আপনার আছে v${installed}, নতুন v${latest} এসেছে।`,
          )}{" "}
          <Link to="#install" className="font-semibold underline hover:no-underline">
            {t("How to update", "কীভাবে আপডেট করবেন")}
          </Link>
        </>
      ) : (
        t(`✓ Installed in this browser (v${installed}).`, `✓ এই ব্রাউজারে ইনস্টল আছে (v${installed})।`)
      )}
    </p>
  );
}

/**
 * Receives the result of useLang instead of calling it, because this is a plain function and not a
 * component or a hook. The second step chooses by bn rather than through t: it contains a
 * component and bold labels, and their places in the sentence differ between the languages. Those
 * labels stay in English in the Bangla text, as the reader has to find them in Chrome, and
 * lang="en" lets screen readers pronounce them correctly.
 */
const stepsIn = ({ bn, t }: ReturnType<typeof useLang>) => [
  {
    title: t("Download and unzip", "ডাউনলোড করে আনজিপ করুন"),
    text: t(
      `Download the zip below and open it. You get a folder called ${folder} — keep it somewhere safe (not in Downloads you clean out).`,
      `নিচের জিপ ফাইলটি ডাউনলোড করে খুলুন। ${folder} নামে একটি ফোল্ডার পাবেন, এমন জায়গায় রাখুন যেন মুছে না যায়।`,
    ),
  },
  {
    title: t("Load it in Chrome", "Chrome-এ যোগ করুন"),
    text: bn ? (
      <>
        <ExtensionsPageAddress /> খুলুন। উপরে ডান পাশে <b lang="en">Developer mode</b> চালু করুন, তারপর{" "}
        <b lang="en">Load unpacked</b> চেপে {folder} ফোল্ডারটি বেছে নিন।
      </>
    ) : (
      <>
        Open <ExtensionsPageAddress />, turn on <b lang="en">Developer mode</b> (top right), press{" "}
        <b lang="en">Load unpacked</b> and choose the {folder} folder.
      </>
    ),
  },
  {
    title: t("Pin it and connect", "পিন করে যুক্ত করুন"),
    text: t(
      "Click the puzzle icon in Chrome’s toolbar and pin Zemora. Chrome then opens Zemora: sign in and press Connect. After that, any product page has the purple Zemora button.",
      "Chrome-এর টুলবারে পাজল আইকনে চেপে Zemora পিন করুন। Chrome তখন Zemora খুলবে: সাইন ইন করে অ্যাকাউন্ট যুক্ত করুন। এরপর যেকোনো পণ্যের পেজে বেগুনি Zemora বাটন পাবেন।",
    ),
  },
];

/**
 * Keeps the whole object from useLang, since stepsIn needs its bn flag as well as t.
 */
function Installation({ latest }: { latest: string }) {
  const language = useLang();
  const { t } = language;
  // The id is what "#install" links look for, here and from the connection page. In the bold label
  // the version is a template inside a template: latest at "1.3" gives "Updating to v1.3:", and an
  // empty latest inserts an empty string and leaves "Updating:". Replacing the files in the same
  // folder is enough for an update, because Chrome runs an unpacked extension from that folder and
  // reads it again on reload.
  return (
    <Part id="install" title={t("Install in 2 minutes", "২ মিনিটে ইনস্টল করুন")}>
      <NumberedSteps steps={stepsIn(language)} className="mt-5 lg:grid-cols-3" />
      <div className="mt-7 flex flex-wrap items-start gap-3">
        <ExtensionDownload extension={PRODUCT_EXTENSION}>
          {t("Download the extension", "এক্সটেনশন ডাউনলোড করুন")}
        </ExtensionDownload>
        <Link to={affiliatePaths.connectExtension} className={buttonClass("plain")}>
          {t("Already installed? Connect", "ইনস্টল আছে? যুক্ত করুন")}
        </Link>
      </div>
      <p className="mt-6 max-w-3xl text-muted text-sm">
        <b className="text-ink">
          {t(`Updating${latest && ` to v${latest}`}:`, `${latest && `v${latest}-এ `}আপডেট:`)}
        </b>{" "}
        {t(
          `download the new zip, replace what is in your ${folder} folder and press the reload arrow on the Zemora card in chrome://extensions. The extension only reads a page when you open it there or press Scan, and it only acts as the Zemora account that you connect, under the same rules as the site.`,
          `নতুন জিপ ডাউনলোড করে ${folder} ফোল্ডারের ফাইলগুলো বদলে দিন, তারপর chrome://extensions-এ Zemora কার্ডের রিলোড চিহ্নে চাপুন। আপনি কোনো পেজে এক্সটেনশন খুললে বা Scan চাপলেই শুধু সেটি পেজটি পড়ে। কাজ করে শুধু আপনার যুক্ত করা Zemora অ্যাকাউন্ট দিয়ে, সাইটের একই নিয়মে।`,
        )}
      </p>
    </Part>
  );
}
