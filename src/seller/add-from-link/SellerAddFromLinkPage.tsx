/*
 * Lets a seller give a product link by typing, pasting, reading the clipboard or sharing it from
 * another app, and hands the resulting listing to the product form. All these ways end in the
 * hook's read function, whose state decides whether the page shows guidance, progress, an error or
 * a preview. The finished listing travels to the form as router state on a link, not through the
 * URL. A shared link is read once after mounting, without a click.
 */
import { ClipboardPaste } from "lucide-react";
import { type FormEvent, useEffect, useEffectEvent, useRef } from "react";
import { Link, useNavigate, useSearchParams } from "react-router";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { SellerFrame } from "../../frame/seller/SellerFrame";
import { canReadClipboard, readClipboard } from "../../lib/clipboard";
import { extractFirstUrl, sharedLinkFromParams } from "../../lib/extract-first-url";
import { LINK_SOURCE_NAMES } from "../../proxy/marketplaces";
import { BusyButton, Spinner } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";
import { TextField } from "../../widgets/TextField";
import { InstallSellerApp } from "../InstallSellerApp";
import { ImportedListingCard } from "./ImportedListingCard";
import { useImportedLink } from "./use-imported-link";

/** Creates a product from the page of the same item in a Japanese shop. */
export function SellerAddFromLinkPage() {
  // The frame and headings hold no reading state. It lives in AddFromLink, so progress updates
  // re-render that part and not the whole frame.
  const { t } = useLang();
  return (
    <SellerFrame
      title="Add from link — Zem Shop Seller Center — Zemora"
      description="Add a Zem Shop product from a Mercari, Amazon Japan, Rakuten or Yahoo! link."
      active="products"
      current={t("Add from link", "লিংক থেকে যোগ")}
      parent={{ label: t("Products", "পণ্য"), to: sellerPaths.products }}
    >
      <div className="grid max-w-3xl grid-cols-1 gap-4">
        <div>
          <h1 className="text-xl md:text-2xl">{t("Add from link", "লিংক থেকে যোগ")}</h1>
          <p className="mt-1 text-muted">
            {t(
              "Paste a product link and Zemora fills in the product form for you.",
              "পণ্যের লিংক পেস্ট করুন, বাকি ফর্ম Zemora পূরণ করে দেবে।",
            )}
          </p>
        </div>
        <AddFromLink />
        <InstallSellerApp />
      </div>
    </SellerFrame>
  );
}

/**
 * Owns the form and shows one outcome at a time, chosen by reading.kind.
 */
function AddFromLink() {
  const { t, say } = useLang();
  const navigate = useNavigate();
  const [address] = useSearchParams();
  // The shared link fills the field on the first render and also triggers the automatic read. An
  // empty string stands for "nothing was shared" in both uses.
  const shared = sharedLinkFromParams(address) ?? "";
  const { text, setText, reading, busy, read, stop } = useImportedLink(shared);
  const field = useRef<HTMLInputElement>(null);
  // React's Strict Mode runs mount effects twice in development. The ref keeps its value between
  // the two runs, so the shared link isn't requested twice.
  const isStarted = useRef(false);

  // As an effect event this can use the current link and read function without being a dependency.
  // The effect therefore runs on mount alone, and clearing the query later doesn't start another
  // read.
  const start = useEffectEvent(() => {
    if (shared && !isStarted.current) read(shared);
    isStarted.current = true;
  });
  // Only sellers see this page, so reading can start immediately.
  useEffect(() => start(), []);

  // The form has noValidate, so text that isn't a valid URL still arrives here and gets the page's
  // own bilingual message instead of the browser's. Without preventDefault the browser would
  // submit the form and reload the page.
  function submit(event: FormEvent) {
    event.preventDefault();
    read(text);
  }

  // Text containing a link is read at once, and read itself cuts the link out of it. Other text
  // goes into the field for the seller to correct, and a blank clipboard leaves the field as it
  // was. Focus moves to the field in these last two cases.
  async function paste() {
    const copied = await readClipboard();
    if (extractFirstUrl(copied)) return read(copied);
    if (copied.trim()) setText(copied.trim());
    field.current?.focus();
  }

  // Returns to the idle state but keeps the text, so a mistyped link can be corrected. The buttons
  // that lead here appear after reading has ended, when the field is enabled again and can take
  // focus.
  function tryAgain() {
    stop();
    field.current?.focus();
  }

  // Clears the text as well, which tryAgain leaves alone. Navigating to the bare path drops a
  // shared link from the address, so a reload doesn't read it again, and replacing the entry keeps
  // the old address out of the Back history.
  function startOver() {
    setText("");
    navigate(sellerPaths.addFromLink, { replace: true });
    tryAgain();
  }

  // The status container stays mounted even when it's empty, because screen readers announce
  // changes inside an existing live region more reliably than a region that appears with its text.
  // Errors use a separate alert, and the preview and guidance follow from their own kinds.
  return (
    <>
      <form noValidate onSubmit={submit} className="rounded-card border border-line p-4">
        <TextField
          label={t("Product link", "পণ্যের লিংক")}
          hint={t(
            `Works with ${LINK_SOURCE_NAMES.join(", ")} and most Japanese online shops.`,
            `${LINK_SOURCE_NAMES.join(", ")} আর জাপানের প্রায় সব অনলাইন শপের লিংক চলে।`,
          )}
          ref={field}
          type="url"
          inputMode="url"
          enterKeyHint="go"
          autoComplete="off"
          autoCapitalize="none"
          spellCheck={false}
          placeholder="https://jp.mercari.com/item/m38412075561…"
          disabled={busy}
          value={text}
          onPaste={(event) => {
            // Apps often share a link within a sentence.
            const link = extractFirstUrl(event.clipboardData.getData("text"));
            // Without a link the browser's normal paste goes ahead, so partial text can still be
            // inserted.
            if (!link) return;
            // Stops the browser from also inserting the whole sentence. The link then replaces
            // everything in the field, not just the selection.
            event.preventDefault();
            setText(link);
          }}
          onChange={setText}
        />
        <div className="mt-3 flex flex-wrap gap-2">
          <BusyButton
            type="submit"
            color="shop"
            busy={busy}
            busyText={t("Reading…", "পড়া হচ্ছে…")}
            disabled={!text.trim()}
            className="max-sm:grow"
          >
            {t("Read link", "লিংক পড়ুন")}
          </BusyButton>
          {canReadClipboard && (
            <button
              type="button"
              disabled={busy}
              onClick={paste}
              className={`${buttonClass("plain")} max-sm:grow`}
            >
              <ClipboardPaste size={18} aria-hidden="true" />
              {t("Paste & read", "পেস্ট করে পড়ুন")}
            </button>
          )}
        </div>
      </form>
      <div role="status" className="empty:hidden">
        {busy && (
          <p className="flex items-center gap-3 rounded-card border border-line bg-alt p-4">
            <Spinner />
            {reading.kind === "writing"
              ? t(
                  `Found it on ${reading.product.sourceLabel}. Writing the English title and picking a category…`,
                  `${reading.product.sourceLabel} থেকে পাওয়া গেছে। ইংরেজি নাম লেখা ও ক্যাটাগরি বাছা হচ্ছে…`,
                )
              : t("Reading the product page…", "পণ্যের পেজ পড়া হচ্ছে…")}
          </p>
        )}
      </div>
      {reading.kind === "error" && (
        <Notice tone="problem" role="alert">
          <p>{say(reading.problem)}</p>
          <div className="mt-3 flex flex-wrap gap-2">
            <button type="button" onClick={tryAgain} className={buttonClass("plain", "small")}>
              {t("Try again", "আবার চেষ্টা করুন")}
            </button>
            <Link to={sellerPaths.newProduct} className={buttonClass("plain", "small")}>
              {t("Add details by hand", "নিজে লিখুন")}
            </Link>
          </div>
        </Notice>
      )}
      {reading.kind === "ready" && (
        <ImportedListingCard product={reading.product} listing={reading.listing}>
          <Link
            to={sellerPaths.newProduct}
            state={{ importedListing: reading.listing }}
            className={buttonClass("shop")}
          >
            {t("Fill the product form", "ফর্ম পূরণ করুন")}
          </Link>
          <button type="button" onClick={startOver} className={buttonClass("plain")}>
            {t("Use another link", "অন্য লিংক দিন")}
          </button>
        </ImportedListingCard>
      )}
      {reading.kind === "idle" && <HowItWorks />}
    </>
  );
}

/**
 * Fixed guidance for the idle state. It gives way as soon as a reading starts, and comes back
 * after "Try again" or "Use another link".
 */
function HowItWorks() {
  const { t } = useLang();
  return (
    <section className="rounded-card border border-line bg-alt p-4 md:p-5">
      <h2 className="text-base">{t("How it works", "যেভাবে কাজ করে")}</h2>
      <ol className="mt-2 grid list-decimal gap-1.5 pl-5 text-sm">
        <li>
          {t(
            "Copy the link of an item you have in stock, from Mercari, Amazon Japan, Rakuten or Yahoo!.",
            "আপনার স্টকে আছে এমন পণ্যের লিংক কপি করুন: Mercari, Amazon Japan, Rakuten বা Yahoo! থেকে।",
          )}
        </li>
        <li>
          {t(
            "Zemora reads the photos, title, brand and condition, and writes an English title.",
            "Zemora ছবি, নাম, ব্র্যান্ড ও অবস্থা পড়ে নেয়, আর ইংরেজিতে নাম লিখে দেয়।",
          )}
        </li>
        <li>
          {t(
            "Check everything, set your Taka price and stock, then submit for review.",
            "সব মিলিয়ে নিন, টাকায় দাম ও স্টক দিন, তারপর জমা দিন।",
          )}
        </li>
      </ol>
    </section>
  );
}
