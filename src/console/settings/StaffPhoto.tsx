import { resolveHttpUrl } from "../../lib/links";
import { ExternalLink } from "../../widgets/ExternalLink";

/** A small photo that opens in full size. Renders nothing without an address. */
export function StaffPhoto({ address, title }: { address: string; title: string }) {
  const url = resolveHttpUrl(address, location.origin);
  return (
    url && (
      <ExternalLink href={url} className="block shrink-0">
        <img
          src={url}
          alt={title}
          title={title}
          loading="lazy"
          className="size-11 rounded-[9px] bg-image-surface object-cover"
        />
      </ExternalLink>
    )
  );
}
