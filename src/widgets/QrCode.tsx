import { Download } from "lucide-react";
import { type ReactNode, useEffect, useState } from "react";

/** Returns a QR code as a data URL; empty until it is drawn. `margin` is counted in modules. */
function useQrPicture(text: string, width: number, margin: number): string {
  const [picture, setPicture] = useState({ text: "", address: "" });
  useEffect(() => {
    let isCurrent = true;
    import("qrcode")
      .then(({ toDataURL }) => toDataURL(text, { width, margin, errorCorrectionLevel: "M" }))
      .then(
        (address) => isCurrent && setPicture({ text, address }),
        () => {
          // A failure does no harm: the address is shown next to the code.
        },
      );
    return () => {
      isCurrent = false;
    };
  }, [text, width, margin]);
  return picture.text === text ? picture.address : "";
}

type QrCodeProps = {
  text: string;
  /** Width and height in pixels. */
  size: number;
  alt: string;
};

/**
 * A QR code of an address, to open it on another device. Reserves its space while it is drawn.
 */
export function QrCode({ text, size, alt }: QrCodeProps) {
  const picture = useQrPicture(text, size * 2, 0);
  return (
    <span className="block shrink-0" style={{ width: size, height: size }}>
      {picture && <img src={picture} alt={alt} width={size} height={size} />}
    </span>
  );
}

type QrDownloadProps = { text: string; fileName: string; className?: string; children: ReactNode };

/** A button that downloads the code in a size for printing. */
export function QrDownload({ text, fileName, className = "", children }: QrDownloadProps) {
  const picture = useQrPicture(text, 720, 4);
  return (
    <a href={picture || undefined} download={fileName} className={className}>
      <Download size={16} aria-hidden="true" />
      {children}
    </a>
  );
}
