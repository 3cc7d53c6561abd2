/*
 * Shows a line's photo and offers two ways to get one. Fetching reads the page behind the line's
 * link and writes what it finds through `change`, while pasting hands the line's id to `onPaste`,
 * so the parent can open the form for the address. A spinner replaces the fetch button while a
 * fetch runs.
 */
import { ImageDown, ImageOff, Link2 } from "lucide-react";
import { useBusy } from "../../../lib/hooks";
import type { QuoteFormLine } from "../../../older/quotation/line-pricing";
import { fetchLinkPreviewImage } from "../../../picks/daily-item-photos";
import { dailyItemImageSrc } from "../../../platform/daily-item-image";
import type { Report } from "../../../staff/kit/DeskNotice";
import { Spinner } from "../../../widgets/BusyButton";
import { IconButton } from "../IconButton";

type LinePhotoProps = {
  line: QuoteFormLine;
  onPaste: (id: string) => void;
  /**
   * Takes a function rather than finished values, since a fetch ends later and must see the line
   * as it is then.
   */
  change: (change: (now: QuoteFormLine) => Partial<QuoteFormLine>) => void;
  report: Report;
};

/** Photo of a line, taken from the product's page or entered as an address. */
export function LinePhoto({ line, onPaste, change, report }: LinePhotoProps) {
  const { busy, run } = useBusy();
  const src = dailyItemImageSrc(line.imageUrl);
  // A link of blanks counts as none and disables the fetch button.
  const link = line.link.trim();

  const fetchLinePhoto = () =>
    run(async () => {
      const preview = await fetchLinkPreviewImage(link);
      // Photo and title are independent: a page with a title but no photo still fills in an empty
      // name, and leaves the present photo alone.
      const { found, title } = preview;
      // Staff may have typed a name meanwhile, so keep it.
      change((now) => ({
        ...(found && { imageUrl: preview.imageUrl }),
        ...(title && !now.name.trim() && { name: title }),
      }));
      // A found photo is visible in the row, so it needs no message, even when the page gave no
      // title.
      if (found) return;
      const text =
        title && !line.name.trim()
          ? "Got the product name, but no photo on that page — paste an image URL with the link icon if you have one."
          : "Couldn't find a photo or name on that page — try pasting an image URL with the link icon instead.";
      report({ ok: false, text });
    });

  return (
    <div className="flex items-center gap-2 xl:gap-1">
      <span className="flex size-16 shrink-0 items-center justify-center overflow-hidden rounded-[7px] border border-line bg-image-surface text-console-faint xl:size-10">
        {src ? (
          <img src={src} alt="" className="size-full object-contain" />
        ) : (
          <ImageOff size={16} aria-label="No photo" />
        )}
      </span>
      <span className="flex xl:flex-col">
        {busy ? (
          <span className="flex size-11 items-center justify-center xl:size-7">
            <Spinner />
          </span>
        ) : (
          <IconButton
            title="Fetch photo (& name) from link"
            Icon={ImageDown}
            disabled={!link}
            onClick={fetchLinePhoto}
          />
        )}
        <IconButton title="Paste image URL" Icon={Link2} onClick={() => onPaste(line.id)} />
      </span>
    </div>
  );
}
