import type { ReactNode } from "react";
import { QrCode } from "../widgets/QrCode";

type DownloadCodeProps = {
  url: string;
  /** Width and height in pixels. */
  size: number;
  children: ReactNode;
};

/** A QR code that opens a download on another device, with a caption. */
export const DownloadCode = ({ url, size, children }: DownloadCodeProps) => (
  <figure className="flex w-40 shrink-0 flex-col items-center text-center text-muted text-sm">
    <QrCode text={url} size={size} alt="" />
    <figcaption className="mt-2">{children}</figcaption>
  </figure>
);
