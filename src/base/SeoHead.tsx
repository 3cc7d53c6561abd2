import { useLayoutEffect } from "react";
import { createPortal } from "react-dom";
import { resolveHttpUrl } from "../lib/links";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import { canonicalUrl } from "./app-links";
import { DEFAULT_OG_IMAGE, SITE_NAME } from "./site-name";
import type { JsonLd } from "./structured-data";
import { PAGE_ROBOTS } from "./use-suppress-ambient-robots-meta";

type SeoHeadProps = {
  /** The site's name is added, unless the title contains it already. */
  title?: string;
  description?: string;
  /** An absolute address, or a path of this site. */
  canonical?: string;
  ogImage?: string;
  noindex?: boolean;
  jsonLd?: JsonLd | JsonLd[];
};

/**
 * Sets the title, description and other head tags that search engines and social networks read.
 */
export function SeoHead({
  title,
  description,
  canonical,
  ogImage = DEFAULT_OG_IMAGE,
  noindex = false,
  jsonLd = [],
}: SeoHeadProps) {
  const fullTitle = title && (title.includes(SITE_NAME) ? title : `${title} | ${SITE_NAME}`);
  const address =
    canonical && (/^https?:\/\//i.test(canonical) ? canonical : canonicalUrl(canonical));
  // Social networks load the picture themselves, so its address must be absolute.
  const picture = resolveHttpUrl(ogImage, MAIN_SITE_ORIGIN) ?? DEFAULT_OG_IMAGE;
  const hasTexts = Boolean(fullTitle || description);

  // The first page that sets its own tags removes the page shell's site-wide ones for good.
  useLayoutEffect(() => {
    if (!hasTexts) return;
    for (const tag of document.querySelectorAll('[data-seo-ambient="true"]')) tag.remove();
  }, [hasTexts]);

  return (
    <>
      {fullTitle && <title>{fullTitle}</title>}
      {description && <meta name="description" content={description} />}
      {noindex && <meta name="robots" content="noindex,nofollow" {...PAGE_ROBOTS} />}
      {address && <link rel="canonical" href={address} />}
      {fullTitle && <meta property="og:title" content={fullTitle} />}
      {description && <meta property="og:description" content={description} />}
      {hasTexts && <meta property="og:image" content={picture} />}
      {hasTexts && <meta property="og:type" content="website" />}
      {hasTexts && <meta property="og:site_name" content={SITE_NAME} />}
      {address && <meta property="og:url" content={address} />}
      {hasTexts && <meta property="og:locale" content="en_US" />}
      {hasTexts && <meta property="og:locale:alternate" content="bn_BD" />}
      {hasTexts && <meta property="og:locale:alternate" content="ja_JP" />}
      {hasTexts && <meta name="twitter:card" content="summary_large_image" />}
      {fullTitle && <meta name="twitter:title" content={fullTitle} />}
      {description && <meta name="twitter:description" content={description} />}
      {hasTexts && <meta name="twitter:image" content={picture} />}
      {[jsonLd].flat().map((record) => (
        <StructuredData key={JSON.stringify(record)} record={record} />
      ))}
    </>
  );
}

function StructuredData({ record }: { record: JsonLd }) {
  const json = JSON.stringify(record, (_key, value) => (value === "" ? undefined : value))
    // The data contains sellers' texts, which must not be able to close the script element.
    .replaceAll("<", "\\u003c");
  const script = (
    // biome-ignore lint/security/noDangerouslySetInnerHtml: JSON without any "<".
    <script type="application/ld+json" dangerouslySetInnerHTML={{ __html: json }} />
  );
  // The build renders pages too, without a document.
  return globalThis.document ? createPortal(script, document.head) : script;
}
