/*
 * Fetches an imported listing's photos once after mounting, passes them to the caller as local
 * photos, and returns the progress, or null when there are none to fetch.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { MAX_LISTING_PHOTOS } from "../../platform/stored-files";
import { type ListingPhoto, localPhoto } from "../../widgets/listing-photos";
import { downloadListingPhotos, type ImportedListing } from "../imported-listing";
import type { PhotoImport } from "./ImportedPanel";

/** Downloads the photos of the imported page, and reports the progress. */
export function useImportedPhotos(
  listing: ImportedListing | null,
  add: (photos: ListingPhoto[]) => void,
): PhotoImport | null {
  // Keeps the listing of the first render, so a new object on a later render does not restart the
  // download.
  const [imported] = useState(listing);
  const onPhotos = useEffectEvent(add);
  const [got, setGot] = useState<number | null>(null);
  useEffect(() => {
    // Cleared on unmount, so that a late download is dropped.
    let isCurrent = true;
    const addresses = imported?.photoUrls.slice(0, MAX_LISTING_PHOTOS) ?? [];
    if (addresses.length === 0) return;
    downloadListingPhotos(addresses).then((files) => {
      if (!isCurrent) return;
      onPhotos(files.map(localPhoto));
      setGot(files.length);
    });
    return () => {
      isCurrent = false;
    };
  }, [imported]);
  const total = Math.min(MAX_LISTING_PHOTOS, imported?.photoUrls.length ?? 0);
  return total > 0 ? { got, total } : null;
}
