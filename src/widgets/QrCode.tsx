import { Download } from "lucide-react";
import { type ReactNode, useEffect, useState } from "react";

/** The text as a picture for cameras; empty until it has been drawn. `margin` counts in its dots. */
function useQrPicture(text: string, width: number, margin: number): string {
  const [picture, setPicture] = useState({ text: "", address: "" });
  useEffect(() => {
    let isCurrent = true;
    import("qrcode")
      .then(({ toDataURL }) => toDataURL(text, { width, margin, errorCorrectionLevel: "M" }))
      .then(
        (address) => isCurrent && setPicture({ text, address }),
        () => {
          // The address stands beside it as well.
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

/** An address for the camera of another device. Its place is kept while it is drawn. */
export function QrCode({ text, size, alt }: QrCodeProps) {
  const picture = useQrPicture(text, size * 2, 0);
  return (
    <span className="block shrink-0" style={{ width: size, height: size }}>
      {picture && <img src={picture} alt={alt} width={size} height={size} />}
    </span>
  );
}

type QrDownloadProps = { text: string; fileName: string; className?: string; children: ReactNode };

/** The same as a file that is large enough to be printed. */
export function QrDownload({ text, fileName, className = "", children }: QrDownloadProps) {
  const picture = useQrPicture(text, 720, 4);
  return (
    <a href={picture || undefined} download={fileName} className={className}>
      <Download size={16} aria-hidden="true" />
      {children}
    </a>
  );
}
