/*
 * Presents one short link as a card with a QR code, its title and tag, and buttons to copy it,
 * send it on WhatsApp or save the QR image. All of these use the full shortUrl; only the visible
 * text drops the scheme. The card has no state besides the copied mark.
 */
import { useLang } from "../../base/lang";
import { bringIntoView } from "../../lib/focus";
import { whatsappShareLink } from "../../lib/phone";
import { useCopied } from "../../lib/use-copied";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { QrCode, QrDownload } from "../../widgets/QrCode";
import { linkTitle, withoutScheme } from "../links";
import type { AffiliateShortLink } from "../operations";

/** A new short link with copy and share buttons. */
export function MadeLink({ link }: { link: AffiliateShortLink }) {
  const lang = useLang();
  const { t } = lang;
  const { id, shortUrl, tag } = link;
  const { copied, copy } = useCopied(1_800);
  const small = buttonClass("plain", "small");
  // React calls a ref function when the element mounts. bringIntoView is the same function on
  // every render, so the page moves once per mounted card and not again when, for example, the
  // copy label changes. The status role lets screen readers announce the new link.
  return (
    <div
      ref={bringIntoView}
      role="status"
      className="scroll-mb-20 flex flex-wrap items-center gap-4 rounded-card border border-success-line bg-accent-surface p-4"
    >
      <QrCode text={shortUrl} size={104} alt={t(`QR code of ${shortUrl}`, `QR কোড: ${shortUrl}`)} />
      <div className="min-w-0 grow basis-56">
        <p className="text-muted text-sm">{t("Your short link", "আপনার ছোট লিংক")}</p>
        <p className="select-all font-semibold text-lg">{withoutScheme(shortUrl)}</p>
        <p className="text-muted text-sm">
          {[linkTitle(link, lang), tag && t(`tag ${tag}`, `ট্যাগ ${tag}`)]
            .filter(Boolean)
            .join(" · ")}
        </p>
        <div className="mt-3 flex flex-wrap gap-2">
          <button
            type="button"
            onClick={() => copy(shortUrl)}
            className={buttonClass("action", "small")}
          >
            {copied ? t("Copied", "কপি হয়েছে") : t("Copy", "কপি করুন")}
          </button>
          <ExternalLink href={whatsappShareLink(shortUrl)} className={small}>
            WhatsApp
          </ExternalLink>
          <QrDownload text={shortUrl} fileName={`zemora-${id}.png`} className={small}>
            QR
          </QrDownload>
        </div>
      </div>
    </div>
  );
}
