/*
 * Renders the banner carousel inside an iframe, so that its media queries respond to the iframe's
 * width and not to the browser window. The frame loads an empty document, gets copies of the
 * page's styles, and then receives the carousel through a portal. An observer measures the result
 * and scales it down to the space available.
 */
import { type ReactNode, useEffect, useRef, useState } from "react";
import { createPortal } from "react-dom";
import type { BannerVariant } from "../../../banners/banner-frame";
import { HeroBannerCarousel } from "../../../banners/HeroBannerCarousel";
import type { HeroBanner } from "../../../banners/hero-banner";
import { SegmentedTabs } from "../../../staff/kit/SegmentedTabs";

/**
 * Layout widths of the iframe in CSS pixels, before scaling.
 */
const WIDTHS = { desktop: 1280, phone: 390 };

type BannerPreviewProps = {
  banners: readonly HeroBanner[];
  variant: BannerVariant;
  /** Shows the banners without working links or buttons. */
  isInert?: boolean;
};

/** Shows banners as on a computer and on a phone, independent of the current screen. */
export function BannerPreview({ banners, variant, isInert = false }: BannerPreviewProps) {
  // Also serves as the key of `Window`, so switching device mounts a new iframe with fresh
  // measurements.
  const [device, setDevice] = useState<keyof typeof WIDTHS>("desktop");
  return (
    <div className="grid gap-2">
      <SegmentedTabs
        label="Preview on"
        value={device}
        onChange={setDevice}
        options={[
          { key: "desktop", label: "Desktop" },
          { key: "phone", label: "Phone" },
        ]}
      />
      <Window key={device} width={WIDTHS[device]}>
        <div
          inert={isInert}
          className={variant === "category" ? "mx-auto w-full max-w-content md:px-6 md:py-4" : ""}
        >
          <HeroBannerCarousel
            banners={banners}
            variant={variant}
            label="Preview"
            isPhone={device === "phone"}
          />
        </div>
      </Window>
    </div>
  );
}

/** Renders its content at a fixed width and scales it down to fit. */
function Window({ width, children }: { width: number; children: ReactNode }) {
  const place = useRef<HTMLDivElement>(null);
  // Null until the iframe has loaded. The portal and the measuring both wait for it.
  const [body, setBody] = useState<HTMLElement | null>(null);
  // `height` is the unscaled content height. A CSS transform doesn't change the space an element
  // takes, so the outer box multiplies it by `scale` itself.
  const [size, setSize] = useState({ scale: 1, height: 0 });

  useEffect(() => {
    const outer = place.current;
    // The first run finds no body yet; the effect runs again once the load handler has set it.
    if (!outer || !body || !window.ResizeObserver) return;
    // An outer box 640 wide with width 1280 gives scale 0.5, so content 400 high takes up 200. The
    // cap of 1 keeps the phone preview from being enlarged in a wide box.
    const measure = () =>
      setSize({ scale: Math.min(1, outer.clientWidth / width), height: body.scrollHeight });
    const observer = new ResizeObserver(measure);
    // The outer box is watched for changes in available width, and the body for content that grows
    // or shrinks, for instance when pictures load.
    observer.observe(outer);
    observer.observe(body);
    return () => observer.disconnect();
  }, [body, width]);

  return (
    <div
      ref={place}
      className="overflow-hidden rounded-card border border-line"
      style={{ height: size.height * size.scale }}
    >
      <iframe
        title="Preview"
        srcDoc="<!doctype html>"
        onLoad={({ currentTarget: { contentDocument } }) => {
          if (!contentDocument) return;
          // A new iframe document has none of the app's styles. They are cloned because appending
          // the originals would move them out of the page.
          for (const style of document.querySelectorAll("style, link[rel=stylesheet]")) {
            contentDocument.head.append(style.cloneNode(true));
          }
          // Set after the styles are added, so the carousel doesn't render into a document without
          // them.
          setBody(contentDocument.body);
        }}
        className="mx-auto block max-w-none origin-top-left"
        style={{ width, height: size.height, transform: `scale(${size.scale})` }}
      />
      {body && createPortal(children, body)}
    </div>
  );
}
