/*
 * Offers the quotation as a PDF and its link through the device's share sheet, WhatsApp, Facebook
 * or the clipboard. The link and the text are made once per render, so the share sheet and the two
 * services get the same ones. The contact goes into the PDF alone and never into what is shared as
 * a link.
 */
import { Download, Share2 } from "lucide-react";
import { useState } from "react";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import { attempt } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { hasShareSheet, openShareSheet } from "../../lib/share";
import { useCopied } from "../../lib/use-copied";
import type { QuoteContact } from "../../proxy/quotation-contact";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Problem } from "../../widgets/FormError";
import type { ProxyQuote } from "../quotation";
import { downloadQuotation } from "../quotation-document";
import { quotationLink, quoteShareLinks, quoteShareText } from "../share-quotation";

/**
 * The contact is null in a browser that has none stored for this quotation, which is usual for
 * somebody who merely received the link.
 */
type ShareQuotationProps = { quote: ProxyQuote; contact: QuoteContact | null };

/** Buttons to download the quotation and to share its link. */
export function ShareQuotation({ quote, contact }: ShareQuotationProps) {
  const { busy, run } = useBusy();
  const { copied, copy } = useCopied(2_000);
  const { t } = useLang();
  const [problem, setProblem] = useState<Sentence>("");
  const url = quotationLink(quote.id);
  const text = quoteShareText(quote);
  // Both addresses are built from the same link and text as the share sheet uses; copying takes
  // the bare link without the text.
  const links = quoteShareLinks(url, text);
  const small = `grow ${buttonClass("plain", "small")}`;

  // `attempt` turns a failed download into a result with a reason, so the failure appears under
  // the button instead of escaping from the click handler.
  async function download() {
    const saved = await attempt(() => downloadQuotation(quote, contact), {
      tag: "[proxy quotation] the PDF failed:",
      fallback: "",
    });
    // Success writes an empty sentence, which removes the message of an earlier failure.
    setProblem(saved.ok ? "" : saved.reason);
  }

  // The link is passed apart from the text, which doesn't contain it.
  const share = () => openShareSheet({ title: `Zemora quotation ${quote.quoteNumber}`, text, url });

  // The share button is drawn only where the browser has a share sheet. The WhatsApp, Facebook and
  // copy buttons are there in any case.
  return (
    <section
      aria-label={t("Download and share", "ডাউনলোড ও শেয়ার")}
      className="grid grid-cols-1 gap-2 rounded-card border border-line bg-white p-4 md:p-5"
    >
      <BusyButton busy={busy} color="plain" onClick={() => run(download)}>
        <Download size={18} aria-hidden="true" />
        {t("Download PDF", "PDF ডাউনলোড করুন")}
      </BusyButton>
      <Problem text={problem} />
      {hasShareSheet() && (
        <button type="button" onClick={share} className={buttonClass("plain")}>
          <Share2 size={18} aria-hidden="true" />
          {t("Share", "শেয়ার করুন")}
        </button>
      )}
      <div className="flex flex-wrap gap-2">
        <ExternalLink href={links.whatsapp} className={small}>
          WhatsApp
        </ExternalLink>
        <ExternalLink href={links.facebook} className={small}>
          Facebook
        </ExternalLink>
        <button type="button" onClick={() => copy(url)} className={small}>
          {copied ? t("Copied", "কপি হয়েছে") : t("Copy", "কপি করুন")}
        </button>
      </div>
    </section>
  );
}
