import type { ProxyCatalogItem } from "../../shop/proxy-catalog";

type SampleImageProps = { sample: ProxyCatalogItem | undefined; alt?: string };

/** The picture of a sample that an older request is for. */
export function SampleImage({
  sample,
  alt = `${sample?.title} — sample product image`,
}: SampleImageProps) {
  return (
    sample && (
      <img
        src={sample.image}
        alt={alt}
        loading="lazy"
        className="size-20 shrink-0 rounded-card bg-image-surface object-contain md:size-28"
      />
    )
  );
}
