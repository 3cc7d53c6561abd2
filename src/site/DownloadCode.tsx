import { type ReactNode, useEffect, useState } from "react";

type DownloadCodeProps = {
  url: string;
  /** Width and height in pixels. */
  size: number;
  children: ReactNode;
};

/** The address of a download for the camera of another device, with a line below it. */
export function DownloadCode({ url, size, children }: DownloadCodeProps) {
  const [code, setCode] = useState("");
  useEffect(() => {
    let isCurrent = true;
    import("qrcode")
      .then(({ toDataURL }) =>
        toDataURL(url, { width: size * 2, margin: 0, errorCorrectionLevel: "M" }),
      )
      .then(
        (image) => isCurrent && setCode(image),
        () => {
          // The button beside it leads to the same address.
        },
      );
    return () => {
      isCurrent = false;
    };
  }, [url, size]);
  return (
    <figure className="w-40 shrink-0 text-center text-muted text-sm">
      <span className="mx-auto block" style={{ width: size, height: size }}>
        {code && <img src={code} alt="" width={size} height={size} />}
      </span>
      <figcaption className="mt-2">{children}</figcaption>
    </figure>
  );
}
