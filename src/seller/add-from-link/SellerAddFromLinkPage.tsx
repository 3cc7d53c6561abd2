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
export const SellerAddFromLinkPage = () => (
  <SellerFrame
    title="Add from link — Zem Shop Seller Center — Zemora"
    description="Add a Zem Shop product from a Mercari, Amazon Japan, Rakuten or Yahoo! link."
    active="products"
    current="Add from link"
    parent={{ label: "Products", to: sellerPaths.products }}
  >
    <div className="grid max-w-3xl grid-cols-1 gap-4">
      <div>
        <h1 className="text-xl md:text-2xl">Add from link</h1>
        <p className="mt-1 text-muted">
          Paste a product link and Zemora fills in the product form for you.
        </p>
      </div>
      <AddFromLink />
      <InstallSellerApp />
    </div>
  </SellerFrame>
);

function AddFromLink() {
  const { say } = useLang();
  const navigate = useNavigate();
  const [address] = useSearchParams();
  const shared = sharedLinkFromParams(address) ?? "";
  const { text, setText, reading, busy, read, stop } = useImportedLink(shared);
  const field = useRef<HTMLInputElement>(null);
  const isStarted = useRef(false);

  const start = useEffectEvent(() => {
    if (shared && !isStarted.current) read(shared);
    isStarted.current = true;
  });
  // Only sellers see this page, so reading can start immediately.
  useEffect(() => start(), []);

  function submit(event: FormEvent) {
    event.preventDefault();
    read(text);
  }

  async function paste() {
    const copied = await readClipboard();
    if (extractFirstUrl(copied)) return read(copied);
    if (copied.trim()) setText(copied.trim());
    field.current?.focus();
  }

  function tryAgain() {
    stop();
    field.current?.focus();
  }

  function startOver() {
    setText("");
    navigate(sellerPaths.addFromLink, { replace: true });
    tryAgain();
  }

  return (
    <>
      <form onSubmit={submit} className="rounded-card border border-line p-4">
        <TextField
          label="Product link"
          hint={`Works with ${LINK_SOURCE_NAMES.join(", ")} and most Japanese online shops.`}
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
            if (!link) return;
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
            busyText="Reading…"
            disabled={!text.trim()}
            className="max-sm:grow"
          >
            Read link
          </BusyButton>
          {canReadClipboard && (
            <button
              type="button"
              disabled={busy}
              onClick={paste}
              className={`${buttonClass("plain")} max-sm:grow`}
            >
              <ClipboardPaste size={18} aria-hidden="true" />
              Paste & read
            </button>
          )}
        </div>
      </form>
      <div role="status" className="empty:hidden">
        {busy && (
          <p className="flex items-center gap-3 rounded-card border border-line bg-alt p-4">
            <Spinner />
            {reading.kind === "writing"
              ? `Found it on ${reading.product.sourceLabel}. Writing the English title and picking a category…`
              : "Reading the product page…"}
          </p>
        )}
      </div>
      {reading.kind === "error" && (
        <Notice tone="problem" role="alert">
          <p>{say(reading.problem)}</p>
          <div className="mt-3 flex flex-wrap gap-2">
            <button type="button" onClick={tryAgain} className={buttonClass("plain", "small")}>
              Try again
            </button>
            <Link to={sellerPaths.newProduct} className={buttonClass("plain", "small")}>
              Add details by hand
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
            Fill the product form
          </Link>
          <button type="button" onClick={startOver} className={buttonClass("plain")}>
            Use another link
          </button>
        </ImportedListingCard>
      )}
      {reading.kind === "idle" && <HowItWorks />}
    </>
  );
}

const HowItWorks = () => (
  <section className="rounded-card border border-line bg-alt p-4 md:p-5">
    <h2 className="text-base">How it works</h2>
    <ol className="mt-2 grid list-decimal gap-1.5 pl-5 text-sm">
      <li>
        Copy the link of an item you have in stock, from Mercari, Amazon Japan, Rakuten or Yahoo!.
      </li>
      <li>Zemora reads the photos, title, brand and condition, and writes an English title.</li>
      <li>Check everything, set your Taka price and stock, then submit for review.</li>
    </ol>
  </section>
);
