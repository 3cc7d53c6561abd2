/*
 * Shows an order's parcel photos as a wrapping row of thumbnails, and the same row under a heading
 * for the customer. Both read `trackingPhotos` from the order.
 */
import { useLang } from "../../base/lang";
import { resolveHttpUrl } from "../../lib/links";
import type { Order } from "../order";

/** Photos of the parcel in Japan; each opens in a new tab. */
export function ParcelPhotos({ order: { trackingPhotos } }: { order: Order }) {
  // An empty array removes a photo whose URL yields no address, and a one-element array keeps it.
  // The stage serves as the alternative text when the caption is empty.
  const photos = trackingPhotos.flatMap(({ url, caption, stage }) => {
    const address = resolveHttpUrl(url, location.origin);
    return address ? [{ address, name: caption || stage }] : [];
  });
  // Tested after the filtering, so photos that all lack an address leave no empty list behind.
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

/** The same for the customer, with an explanation. */
export function PhotosOfYourParcel({ order }: { order: Order }) {
  const { t } = useLang();
  if (order.trackingPhotos.length === 0) return null;
  return (
    <section className="grid gap-2">
      <h3 className="font-body font-semibold text-sm">
        {t("Your parcel in Japan", "জাপানে আপনার পার্সেল")}
      </h3>
      <ParcelPhotos order={order} />
    </section>
  );
}
