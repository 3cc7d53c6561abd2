/*
 * Offers one product's address as a QR code, a copied link, a WhatsApp or Facebook post and
 * through the device's share sheet. These options use the same address, which carries the
 * affiliate's code if there is a commission and is the plain product page otherwise. OwnLink adds
 * a short link on request, which doesn't replace the address of the other options.
 */
import { useState } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { affiliatePaths } from "../../base/paths";
import { whatsappShareLink } from "../../lib/phone";
import { facebookShareLink, hasShareSheet, openShareSheet } from "../../lib/share";
import { useCopied } from "../../lib/use-copied";
import { cutText } from "../../lib/words";
import { MAIN_SITE_ORIGIN } from "../../platform/settings";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Modal } from "../../widgets/Modal";
import { QrCode, QrDownload } from "../../widgets/QrCode";
import { buildAffiliateUrl, withoutScheme } from "../links";
import { type OwnCommission, useOwnCommission } from "../membership";
import { productKeyToPath } from "../product-key";
import { NoShortLink } from "./NoShortLink";
import { codeFileName } from "./shared-product";
import { useShortLink } from "./use-short-link";

type ProductShareDialogProps = { productKey: string; title: string; onClose: () => void };

/** The options to share a product. Affiliates share their own link. */
export function ProductShareDialog({ productKey, title, onClose }: ProductShareDialogProps) {
  const { t } = useLang();
  // The dialog also works without a commission: the code is then empty, the address stays plain,
  // and an invitation to join is shown instead of OwnLink.
  const commission = useOwnCommission(productKey);
  // The code also goes into the name of the QR file, so that "shop:bag" with the code MINA gives
  // "zemora-qr-shop-bag-MINA.png". Without a code that part is left out, which avoids a trailing
  // hyphen.
  const code = commission?.code ?? "";
  const page = MAIN_SITE_ORIGIN + productKeyToPath(productKey);
  // Falls back to the plain page both without a code and when no affiliate URL can be built, so
  // there is an address to share in either case.
  const address = (code && buildAffiliateUrl(page, code)) || page;
  // The cut name is for the message to other apps. The dialog itself gets the whole title and
  // leaves the shortening to CSS.
  const name = cutText(title, 90);
  const text = t(`${name} — on Zemora`, `${name} — Zemora`);
  const action = buttonClass("plain", "small");
  return (
    <Modal open onClose={onClose} title={t("Share this product", "পণ্যটি শেয়ার করুন")}>
      <div className="grid grid-cols-1 gap-4">
        <p className="truncate text-muted text-sm">{title}</p>
        {commission && <OwnLink commission={commission} page={page} title={title} />}
        <div className="flex items-center gap-4">
          <QrCode text={address} size={132} alt={t(`QR code for ${title}`, `QR কোড: ${title}`)} />
          <div className="grid gap-2 text-sm">
            <p>
              {t(
                "Scan with a phone camera to open this product.",
                "ফোনের ক্যামেরায় স্ক্যান করলে পণ্যটি খুলবে।",
              )}
            </p>
            <QrDownload
              text={address}
              fileName={codeFileName("qr", productKey, ...(code ? [code] : []))}
              className="inline-flex min-h-11 items-center gap-2 font-semibold underline hover:no-underline"
            >
              {t("Download QR", "QR ডাউনলোড করুন")}
            </QrDownload>
          </div>
        </div>
        <div className="grid grid-cols-2 gap-2">
          <CopyButton text={address} className={action}>
            {t("Copy link", "লিংক কপি করুন")}
          </CopyButton>
          <ExternalLink href={whatsappShareLink(`${text}\n${address}`)} className={action}>
            WhatsApp
          </ExternalLink>
          <ExternalLink href={facebookShareLink(address)} className={action}>
            Facebook
          </ExternalLink>
          {hasShareSheet() ? (
            <button
              type="button"
              onClick={() => openShareSheet({ title, text, url: address })}
              className={action}
            >
              {t("More apps", "আরও অ্যাপ")}
            </button>
          ) : (
            <CopyButton text={address} className={action}>
              Messenger / IMO
            </CopyButton>
          )}
        </div>
        <p className="select-all break-all rounded-card bg-alt p-3 text-sm">{address}</p>
        {!commission && (
          <p className="text-muted text-sm">
            {t("Earn money by sharing Zemora products.", "Zemora-র পণ্য শেয়ার করে আয় করুন।")}{" "}
            <Link to={affiliatePaths.home} className="text-ink underline hover:no-underline">
              {t("Join Zem Affiliate", "Zem Affiliate-এ যোগ দিন")}
            </Link>
          </p>
        )}
      </div>
    </Modal>
  );
}

/**
 * The page is the address without the affiliate's code, because it is passed on as the target of
 * the short link.
 */
type OwnLinkProps = { commission: OwnCommission; page: string; title: string };

/** The affiliate's commission and short link. */
function OwnLink({ commission: { code, pct }, page, title }: OwnLinkProps) {
  // The wish for a link is never taken back while this is mounted, so the first press removes the
  // button for good. After a failure, the button of NoShortLink takes over.
  const { t } = useLang();
  // Each short link stays in the affiliate's list, so it is only made for those who want it.
  const [isWanted, setIsWanted] = useState(false);
  // The empty tag asks for the affiliate's untagged link to this page. Nothing is typed here, so
  // there is no quiet time to wait for, and the request starts right after the press.
  const short = useShortLink({
    address: page,
    title,
    tag: "",
    isWanted,
    quietMs: 0,
  });
  // The scheme is only dropped from the text on show; the copy button still gets the complete
  // short link. Before the press the link is empty, and so is its line.
  return (
    <div className="grid gap-2 rounded-card bg-accent-surface p-3">
      <p className="text-sm">
        {t(
          `Your affiliate link (code ${code})${pct > 0 ? ` — you earn ${pct}% on orders of this product` : ""}.`,
          `আপনার Zem Affiliate লিংক (কোড ${code})।${pct > 0 ? ` এই পণ্যের অর্ডারে পাবেন ${pct}%।` : ""}`,
        )}
      </p>
      <div className="flex min-h-11 flex-wrap items-center justify-between gap-x-3 gap-y-2">
        <p className="min-w-0 select-all break-all font-semibold">
          {short.making
            ? t("Making your short link…", "ছোট লিংক তৈরি হচ্ছে…")
            : withoutScheme(short.link)}
        </p>
        {!isWanted && (
          <button
            type="button"
            onClick={() => setIsWanted(true)}
            className={`shrink-0 ${buttonClass("action", "small")}`}
          >
            {t("Make a short link", "ছোট লিংক তৈরি করুন")}
          </button>
        )}
        {short.link && (
          <CopyButton text={short.link} className={`shrink-0 ${buttonClass("action", "small")}`}>
            {t("Copy short link", "ছোট লিংক কপি করুন")}
          </CopyButton>
        )}
      </div>
      <NoShortLink {...short} />
    </div>
  );
}

/**
 * The children must be a plain string, since the button swaps them for another label.
 */
type CopyButtonProps = { text: string; className: string; children: string };

/**
 * Each button has its own copied state, so a press changes the label of that button and leaves the
 * others alone.
 */
function CopyButton({ text, className, children }: CopyButtonProps) {
  const { t } = useLang();
  const { copied, copy } = useCopied(2_000);
  return (
    <button type="button" onClick={() => copy(text)} className={className}>
      {copied ? t("Copied", "কপি হয়েছে") : children}
    </button>
  );
}
