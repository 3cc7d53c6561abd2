import { useEffect, useEffectEvent } from "react";
import { createPortal } from "react-dom";
import { PackageLabelCard } from "./PackageLabelCard";
import type { PackageLabel } from "./package-label";

const SHEET_ID = "zemora-label-print";

/** Present only while labels are printed, so that other pages print normally. */
const PRINT_RULES = `
  @media screen {
    #${SHEET_ID} { position: fixed; top: 0; left: -10000px; }
  }
  @page { size: 4in 6in; margin: 0; }
  @media print {
    html, body { margin: 0 !important; padding: 0 !important; background: white !important; }
    body > :not(#${SHEET_ID}) { display: none !important; }
  }
`;

type LabelSheetProps = { labels: PackageLabel[]; onPrinted: () => void };

/** Prints one label per page as soon as it renders. */
export function LabelSheet({ labels, onPrinted }: LabelSheetProps) {
  const end = useEffectEvent(onPrinted);
  useEffect(() => {
    const onEnd = () => end();
    let isShown = true;
    window.addEventListener("afterprint", onEnd);
    // Browsers load a font only after layout needs it, so wait before printing.
    const laidOut = setTimeout(async () => {
      await document.fonts?.ready;
      if (isShown) window.print();
    }, 60);
    return () => {
      isShown = false;
      clearTimeout(laidOut);
      window.removeEventListener("afterprint", onEnd);
    };
  }, []);
  return createPortal(
    <div id={SHEET_ID} lang="en">
      <style>{PRINT_RULES}</style>
      {labels.map((label) => (
        <PackageLabelCard key={label.id} label={label} />
      ))}
    </div>,
    document.body,
  );
}
