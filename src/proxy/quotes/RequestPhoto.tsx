import { PackageSearch } from "lucide-react";
import { proxiedImageUrl } from "../../platform/proxied-image";

/** The item's photo from its shop in Japan. */
export const RequestPhoto = ({ address }: { address: string }) => (
  <div className="flex size-20 shrink-0 items-center justify-center overflow-hidden rounded-card bg-image-surface text-muted md:size-28">
    {address ? (
      <img
        src={proxiedImageUrl(address)}
        alt=""
        loading="lazy"
        className="size-full object-contain p-1"
      />
    ) : (
      <PackageSearch aria-hidden="true" />
    )}
  </div>
);
