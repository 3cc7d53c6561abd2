/*
 * Turns the storage path of a document into a URL and shows the result in a frame of fixed
 * proportions, so the layout does not jump while loading. Photos open enlarged in a lightbox whose
 * code is imported on demand; PDFs open in a new tab.
 */
import { FileText } from "lucide-react";
import { useState } from "react";
import { useLazyModule } from "../../../lib/hooks";
import { useKycDocumentUrl } from "../../../seller/review-application";
import { Skeleton } from "../../../widgets/ListStates";

/**
 * Defined outside the component so that the function keeps the same identity across renders.
 */
const loadLightbox = () => import("../../../widgets/PhotoLightbox");

/** A private document of an applicant: a photo that can be enlarged, or a PDF. */
export function KycDocumentTile({ label, path }: { label: string; path: string }) {
  // Shadows the browser's global document inside this component. A failure is tested first, then
  // the URL, and the skeleton appears only while neither is there. The file type is read from the
  // path's ending in any letter case: "nid.PDF" counts as a PDF, "nid.pdf.jpg" does not.
  const document = useKycDocumentUrl(path);
  return (
    <figure className="min-w-0">
      <div className="flex aspect-16/10 items-center justify-center overflow-hidden rounded-card border border-line bg-image-surface text-center">
        {document.failed ? (
          <p className="px-2 text-live text-xs">Can’t load — check storage rules are deployed</p>
        ) : document.value ? (
          <Paper url={document.value} label={label} isPdf={/\.pdf$/i.test(path)} />
        ) : (
          document.loading && <Skeleton className="size-full" />
        )}
      </div>
      <figcaption className="mt-1 text-console-muted text-xs">{label}</figcaption>
    </figure>
  );
}

function Paper({ url, label, isPdf }: { url: string; label: string; isPdf: boolean }) {
  const [isOpen, setIsOpen] = useState(false);
  // Both hooks stand above the return for PDFs because React needs the same hooks in the same
  // order on each render, even though only photos use them.
  const lightbox = useLazyModule(loadLightbox, isOpen);
  if (isPdf) {
    return (
      <a
        href={url}
        target="_blank"
        rel="noopener noreferrer"
        className="flex size-full flex-col items-center justify-center gap-1 font-medium text-proxy underline"
      >
        <FileText size={24} aria-hidden="true" />
        Open PDF
      </a>
    );
  }
  // The lightbox needs both conditions: the module may still be loading after the click, and once
  // loaded it stays available after closing. The thumbnail is cropped to fill the frame, so the
  // edges of a card may be visible only when enlarged.
  return (
    <>
      <button
        type="button"
        aria-label={`Open ${label}`}
        onClick={() => setIsOpen(true)}
        className="size-full"
      >
        <img src={url} alt={label} className="size-full object-cover" />
      </button>
      {lightbox && isOpen && (
        <lightbox.PhotoLightbox
          photos={[url]}
          alt="Document"
          start={0}
          onClose={() => setIsOpen(false)}
        />
      )}
    </>
  );
}
