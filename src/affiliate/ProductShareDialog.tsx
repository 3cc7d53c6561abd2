/*
 * Offers a product's address for sharing as a link, a QR code or a message. The dialog builds the
 * address once from the product key and passes the same one to the buttons, the code and the
 * visible text. Where the browser has its own share dialog, the last button opens it; elsewhere
 * that place goes to a second copy button, for apps without a link here. The QR pictures are made
 * in the browser, after the dialog has appeared.
 */
import { toDataURL } from "qrcode";
import { useEffect, useState } from "react";
import { Link } from "react-router";
import { affiliatePaths } from "../base/paths";
import { whatsappShareLink } from "../lib/phone";
import { useCopied } from "../lib/use-copied";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import { buttonClass } from "../widgets/button-class";
import { ExternalLink } from "../widgets/ExternalLink";
import { Modal } from "../widgets/Modal";
import { productKeyToPath } from "./product-key";

/**
 * The size on the page. The picture is made at twice that, 264 pixels, so that it stays sharp on
 * dense screens.
 */
const CODE_PX = 132;
/**
 * The saved picture is larger and gets a margin of 4 modules, the blank border that scanners need
 * when the code is placed on something else. The one on the page has no margin of its own.
 */
const DOWNLOAD_PX = 720;

type ProductShareDialogProps = { productKey: string; title: string; onClose: () => void };

export function ProductShareDialog({ productKey, title, onClose }: ProductShareDialogProps) {
  // Built from the main site's origin rather than the current page's, so the shared link doesn't
  // depend on where the dialog was opened.
  const address = MAIN_SITE_ORIGIN + productKeyToPath(productKey);
  // The title is cut to 90 characters to keep messages short. The browser's share dialog gets the
  // full title separately.
  const text = `${title.slice(0, 90)} — on Zemora`;
  const action = buttonClass("plain", "small");
  return (
    <Modal open onClose={onClose} title="Share this product">
      <div className="grid grid-cols-1 gap-4">
        <p className="truncate text-muted text-sm">{title}</p>
        <div className="flex items-center gap-4">
          <QrCode address={address} title={title} productKey={productKey} />
        </div>
        <div className="grid grid-cols-2 gap-2">
          <CopyButton text={address} className={action}>
            Copy link
          </CopyButton>
          <ExternalLink href={whatsappShareLink(`${text}\n${address}`)} className={action}>
            WhatsApp
          </ExternalLink>
          <ExternalLink
            href={`https://www.facebook.com/sharer/sharer.php?u=${encodeURIComponent(address)}`}
            className={action}
          >
            Facebook
          </ExternalLink>
          {"share" in navigator ? (
            <button
              type="button"
              // Somebody who closes the phone's own dialog has only changed their mind.
              onClick={() => navigator.share({ title, text, url: address }).catch(() => {})}
              className={action}
            >
              More apps
            </button>
          ) : (
            <CopyButton text={address} className={action}>
              Messenger / IMO
            </CopyButton>
          )}
        </div>
        <p className="select-all break-all rounded-card bg-alt p-3 text-sm">{address}</p>
        <p className="text-muted text-sm">
          Earn money by sharing Zemora products.{" "}
          <Link to={affiliatePaths.home} className="text-ink underline hover:no-underline">
            Join Zem Affiliate
          </Link>
        </p>
      </div>
    </Modal>
  );
}

type CopyButtonProps = { text: string; className: string; children: string };

/**
 * Each button has its own copied state, so pressing one doesn't change the label of the other. The
 * label is plain text because "Copied" takes its place.
 */
function CopyButton({ text, className, children }: CopyButtonProps) {
  const { copied, copy } = useCopied(2_000);
  return (
    <button type="button" onClick={() => copy(text)} className={className}>
      {copied ? "Copied" : children}
    </button>
  );
}

/**
 * The box around the picture has a fixed size, so the dialog doesn't jump when the code appears.
 * The product key is used only for the file name, where characters other than letters, digits, "_"
 * and "-" become "-": a key "a:12" would give "zemora-qr-a-12.png".
 */
function QrCode({
  address,
  title,
  productKey,
}: {
  address: string;
  title: string;
  productKey: string;
}) {
  // Both pictures are set together once both are ready, so the code and its download link appear
  // at the same time. Until then this is null and neither is shown.
  const [codes, setCodes] = useState<{ shown: string; download: string } | null>(null);
  useEffect(() => {
    // Making the codes takes time, and the address can change or the dialog can close meanwhile.
    // The cleanup turns this flag off, so a late result for an old address is dropped instead of
    // replacing the new one.
    let current = true;
    Promise.all([
      toDataURL(address, { width: CODE_PX * 2, margin: 0 }),
      toDataURL(address, { width: DOWNLOAD_PX, margin: 4 }),
    ]).then(([shown, download]) => current && setCodes({ shown, download }));
    return () => {
      current = false;
    };
  }, [address]);
  return (
    <>
      <span className="shrink-0" style={{ width: CODE_PX, height: CODE_PX }}>
        {codes && (
          <img src={codes.shown} alt={`QR code for ${title}`} width={CODE_PX} height={CODE_PX} />
        )}
      </span>
      <div className="grid gap-2 text-sm">
        <p>Scan with a phone camera to open this product.</p>
        {codes && (
          <a
            href={codes.download}
            download={`zemora-qr-${productKey.replace(/[^\w-]/g, "-")}.png`}
            className="inline-flex min-h-11 items-center font-semibold underline hover:no-underline"
          >
            Download QR
          </a>
        )}
      </div>
    </>
  );
}
