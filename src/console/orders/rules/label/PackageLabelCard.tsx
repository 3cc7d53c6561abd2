/*
 * Draws one parcel label of 4 by 6 inches, with the address, the cash to collect, the contents and
 * a QR code for tracking. All order data arrives ready in `label`, while the contact details come
 * from the operator's settings. Text sizes depend on length, because the card has a fixed height
 * and hides what runs over. The QR code is drawn as a single SVG path.
 */
import { create } from "qrcode";
import type { ReactNode } from "react";
import { formatTaka } from "../../../../lib/money";
import { OPERATOR_DETAILS } from "../../../../platform/operator";
import type { PackageLabel } from "./package-label";

/**
 * The small heading above each block of the label.
 */
const Key = ({ children }: { children: ReactNode }) => (
  <p className="font-bold text-[7.5pt] uppercase tracking-wider">{children}</p>
);

/** Shrinks the text of a long address: the courier needs all of it. */
function addressSize(address: string): string {
  // Up to 199 characters keep the largest size, 200 to 349 get 9pt, and 350 or more get 8pt.
  if (address.length < 200) return "text-[11pt]";
  return address.length < 350 ? "text-[9pt]" : "text-[8pt]";
}

/**
 * Each card ends its printed page except the last, which would otherwise be followed by an empty
 * sheet. The bar for the cash turns black when there is something to collect, and
 * `print-color-adjust` keeps that background on paper. Under the code, the tracking address is
 * printed without its protocol and query.
 */
export function PackageLabelCard({ label }: { label: PackageLabel }) {
  const { ref, trackUrl, service, name, phone, addressLines, collectBdt } = label;
  const { japanWhatsApp, supportPhone, supportEmail } = OPERATOR_DETAILS;
  // Line breaks are kept on the label by `whitespace-pre-line`, and they count towards the length
  // that sets the text size.
  const address = addressLines.join("\n");
  return (
    <article
      aria-label={`Package label for order ${ref}`}
      className="wrap-anywhere flex h-[6in] w-[4in] break-after-page flex-col gap-[0.08in] overflow-hidden bg-white p-[0.14in] text-black leading-tight last:break-after-auto"
    >
      <header className="flex items-start justify-between gap-2">
        <div>
          <p className="font-extrabold text-[20pt] leading-none">Zemora</p>
          <p className="mt-1 text-[8.5pt]">Japan → Bangladesh · {service}</p>
        </div>
        <div className="shrink-0 text-right">
          <Key>Order</Key>
          <p className="font-extrabold font-mono text-[16pt] leading-none">#{ref}</p>
        </div>
      </header>
      <section className="rounded-[6px] border-2 border-black px-[0.1in] py-[0.06in]">
        <Key>Deliver to</Key>
        <p className={`font-extrabold ${name.length > 24 ? "text-[13pt]" : "text-[17pt]"}`}>
          {name}
        </p>
        <p className="font-extrabold text-[16pt] tabular-nums">{phone}</p>
        <p className={`whitespace-pre-line ${addressSize(address)}`}>{address}</p>
      </section>
      <p
        className={`border-2 border-black py-[0.04in] text-center font-extrabold text-[15pt] [print-color-adjust:exact] ${collectBdt > 0 ? "bg-black text-white" : ""}`}
      >
        {collectBdt > 0 ? `Collect ${formatTaka(collectBdt)}` : "PAID — collect nothing"}
      </p>
      <div className="mt-[0.05in] flex items-start justify-between gap-[0.16in]">
        <div className="min-w-0">
          <Key>Item</Key>
          <p className="whitespace-pre-line text-[9.5pt]">{label.item}</p>
          <p className="text-[9pt]">
            Qty {label.quantity}
            {label.kg > 0 && ` · ${label.kg} kg`}
          </p>
          {label.note && <p className="mt-1 font-bold text-[9pt]">Note: {label.note}</p>}
        </div>
        <figure className="w-[1.35in] shrink-0 text-center text-[7.5pt]">
          <TrackingCode url={trackUrl} className="size-[1.35in]" />
          <figcaption className="mt-0.5">
            Scan to track
            <br />
            {trackUrl.replace(/^\w+:\/\/|\?.*$/g, "")}
          </figcaption>
        </figure>
      </div>
      <footer className="mt-auto border-black border-t-2 pt-[0.04in] text-[7.5pt]">
        <p>
          {["From: Zemora Japan", japanWhatsApp && `WhatsApp ${japanWhatsApp}`]
            .filter(Boolean)
            .join(" · ")}
        </p>
        <p>Help in Bangladesh: {[supportPhone, supportEmail].filter(Boolean).join(" · ")}</p>
      </footer>
    </article>
  );
}

/** Tracking address as a QR code, in a size that prints sharply. */
function TrackingCode({ url, className }: { url: string; className: string }) {
  // `data` is one flat list of `size` × `size` modules, row by row. Level M lets a scanner read
  // the code even if a small part is damaged.
  const { data, size } = create(url, { errorCorrectionLevel: "M" }).modules;
  // Each dark module becomes a closed square of one unit; light ones add nothing. With a size of
  // 25, module 27 is column 2 of row 1 and gives `M2 1h1v1h-1z`.
  const squares = [...data].map((isDark, at) =>
    isDark ? `M${at % size} ${Math.floor(at / size)}h1v1h-1z` : "",
  );
  return (
    <svg
      viewBox={`0 0 ${size} ${size}`}
      shapeRendering="crispEdges"
      aria-hidden="true"
      className={className}
    >
      <path d={squares.join("")} />
    </svg>
  );
}
