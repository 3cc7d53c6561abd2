/*
 * Looks for banners stored without edge colours, or images without a size, reads the values from
 * the picture and saves them. Each banner adds one job to a promise chain in a ref, so the jobs
 * run in turn even across renders.
 */
import { useEffect, useRef } from "react";
import { edgeColoursOfUrl } from "../../../banners/banner-picture";
import { saveBannerEdges } from "../../../banners/change-banners";
import { bannerPicture, type HeroBanner } from "../../../banners/hero-banner";

/**
 * An empty `edgeL` stands for both edges.
 */
const lacksEdges = ({ edgeL, kind, mediaW }: HeroBanner): boolean =>
  edgeL.length === 0 || (kind === "image" && !mediaW);

/** Adds missing edge colours and sizes to banners, one after the other and each only once. */
export function useMissingEdgeColors(banners: readonly HeroBanner[]): void {
  const sought = useRef(new Set<string>());
  const work = useRef<Promise<void>>(Promise.resolve());
  useEffect(() => {
    for (const banner of banners) {
      const picture = bannerPicture(banner, false);
      if (!picture || !lacksEdges(banner) || sought.current.has(banner.id)) continue;
      // Marked before the job starts, because the effect can run again while the job still waits
      // in the chain.
      sought.current.add(banner.id);
      work.current = work.current.then(async () => {
        const { edgeL, edgeR, ...size } = await edgeColoursOfUrl(picture);
        if (edgeL.length === 0) return;
        // A size is saved only for an image that lacks one; otherwise `null` is passed.
        const isUnmeasured = banner.kind === "image" && !banner.mediaW;
        await saveBannerEdges(banner.id, { edgeL, edgeR }, isUnmeasured ? size : null);
      });
    }
  }, [banners]);
}
