import { create } from "qrcode";

/** An address as a QR code, in lines that a printer draws as sharply as it can. */
export function TrackingCode({ url, className }: { url: string; className: string }) {
  const { data, size } = create(url, { errorCorrectionLevel: "M" }).modules;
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
