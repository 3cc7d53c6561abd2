/*
 * Revokes the object URLs of photos that drop out, comparing each list with the URLs kept in a
 * ref.
 */
import { useEffect, useRef } from "react";
import type { ListingPhoto } from "./listing-photos";

/** Frees the memory of photos that the page no longer shows. */
export function useRevokePhotoUrls(photos: readonly ListingPhoto[]): void {
  const shown = useRef(new Set<string>());
  useEffect(() => {
    const urls = new Set(photos.filter(({ file }) => file).map(({ url }) => url));
    for (const url of shown.current) if (!urls.has(url)) URL.revokeObjectURL(url);
    shown.current = urls;
  }, [photos]);
  // With no dependencies this cleanup waits for the unmount, then revokes what is left.
  useEffect(
    () => () => {
      for (const url of shown.current) URL.revokeObjectURL(url);
    },
    [],
  );
}
