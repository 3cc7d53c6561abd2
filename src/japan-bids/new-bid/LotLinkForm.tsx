/*
 * Takes the link of an auction, typed or pasted, and asks the page to read it. The page owns the
 * text and the reading state. Typing only changes the text, and the button or the Enter key then
 * starts the reading, while pasting a link does both at once. The hint carries the same link over
 * to the page for items with a fixed price.
 */
import type { ClipboardEvent, FormEvent } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { proxyPaths, withQuery } from "../../base/paths";
import { extractFirstUrl } from "../../lib/extract-first-url";
import type { Sentence } from "../../lib/sentence";
import { YAHOO_AUCTIONS_HOST } from "../../platform/japanese-sites";
import { BusyButton } from "../../widgets/BusyButton";
import { Problem } from "../../widgets/FormError";
import { TextField } from "../../widgets/TextField";

const hasLink = (text: string): boolean => /https?:\/\//i.test(text);

const EXAMPLES = `${YAHOO_AUCTIONS_HOST}/jp/auction/… · jp.mercari.com/item/…`;

type LotLinkFormProps = {
  link: string;
  onChange: (link: string) => void;
  onRead: (link: string) => void;
  isReading: boolean;
  problem: Sentence;
};

/** The input for an auction's link. A pasted link is read immediately. */
export function LotLinkForm({ link, onChange, onRead, isReading, problem }: LotLinkFormProps) {
  const { t } = useLang();
  // Passes the link to the request page, if the item has a fixed price.
  const proxyRequest = withQuery(proxyPaths.request, { url: extractFirstUrl(link) });

  function submit(event: FormEvent) {
    // Without this, the browser would submit the form itself and reload the page.
    event.preventDefault();
    onRead(link);
  }

  function paste(event: ClipboardEvent) {
    const text = event.clipboardData.getData("text");
    // Text without a link gets the browser's normal paste, so a part of an address can still be
    // inserted at the cursor.
    if (!hasLink(text)) return;
    // Stops the browser from inserting the text as well. The pasted text replaces the whole field
    // instead of being added to the old link.
    event.preventDefault();
    onChange(text);
    // Passes the pasted text, not `link`: that prop still has the old value until the page renders
    // again.
    onRead(text);
  }

  return (
    <form onSubmit={submit}>
      <TextField
        label={t("Auction link", "নিলামের লিংক")}
        hint={
          <>
            {t(
              "Yahoo! Auctions (ヤフオク) and Mercari auctions. For normal Mercari / Rakuten / Amazon items use",
              "Yahoo! Auctions (ヤフオク) আর Mercari-র নিলাম। Mercari, Rakuten বা Amazon-এর সাধারণ পণ্যের জন্য",
            )}{" "}
            <Link to={proxyRequest} className="font-medium text-proxy-ink underline">
              Zem Proxy
            </Link>
            {t(".", " ব্যবহার করুন।")}
          </>
        }
        inputMode="url"
        autoComplete="off"
        placeholder={EXAMPLES}
        value={link}
        onChange={onChange}
        onPaste={paste}
        beside={
          <BusyButton
            type="submit"
            busy={isReading}
            busyText={t("Reading…", "পড়া হচ্ছে…")}
            disabled={!link.trim()}
            color="auction"
            className="shrink-0"
          >
            {t("Check lot", "দেখুন")}
          </BusyButton>
        }
      />
      <Problem text={problem} className="mt-2" />
    </form>
  );
}
