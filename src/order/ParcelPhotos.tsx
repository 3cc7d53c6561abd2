/*
 * Shows an order's parcel photos as small linked pictures, leaving out those whose address can't
 * be resolved.
 */
import { resolveHttpUrl } from "../lib/links";
import type { Order } from "./order";

/** Photos of the parcel in Japan; each opens in a tab of its own. */
export function ParcelPhotos({ order: { trackingPhotos } }: { order: Order }) {
  // An empty array drops a photo, a one-element array keeps it. A photo without a caption is named
  // after its stage.
  const photos = trackingPhotos.flatMap(({ url, caption, stage }) => {
    const address = resolveHttpUrl(url, location.origin);
    return address ? [{ address, name: caption || stage }] : [];
  });
  // Avoids an empty list when there are no usable photos.
  if (photos.length === 0) return null;
  return (
    <ul className="flex flex-wrap gap-2">
      {photos.map(({ address, name }) => (
        <li key={address}>
          <a href={address} target="_blank" rel="noopener noreferrer">
            <img
              src={address}
              alt={name}
              loading="lazy"
              className="size-20 rounded-card bg-image-surface object-cover"
            />
          </a>
        </li>
      ))}
    </ul>
  );
}
