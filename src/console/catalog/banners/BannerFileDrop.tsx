/*
 * Shows a preview box beside a file chooser, and the whole card also accepts a dropped file. Both
 * ways end in `onPick` with a single file; the uploading itself is left to the parent, which
 * passes the progress back as `percent`. While `percent` is a number, a progress bar takes the
 * place of the chooser.
 */
import { Film, ImagePlus } from "lucide-react";
import { useId } from "react";
import type { BannerFileType } from "../../../banners/banner-file";
import { useFileDrop } from "../../../lib/use-file-drop";

/**
 * Filters what the file chooser offers. A dropped file doesn't pass through the input, so this
 * list has no effect on it.
 */
const OFFERED: Record<BannerFileType, string> = {
  image: "image/jpeg,image/png,image/webp,image/gif",
  video: "video/mp4,video/webm",
};

type BannerFileDropProps = {
  /**
   * Also names the file input and the progress bar for screen readers.
   */
  title: string;
  help: string;
  /**
   * Selects the accepted formats, the placeholder icon, and whether the current file is shown as a
   * picture or a film.
   */
  type: BannerFileType;
  /** Address of the current file. */
  address: string;
  onPick: (file: File) => void;
  /** Upload progress; null if there is no upload. */
  percent: number | null;
  /**
   * Blocks both the chooser and dropping. The parent sets it during an upload to any slot, not
   * just this one.
   */
  disabled: boolean;
};

/** Takes one file by click or drop, and shows the current one. */
export function BannerFileDrop({
  title,
  help,
  type,
  address,
  onPick,
  percent,
  disabled,
}: BannerFileDropProps) {
  // Ties the help text to the file input through `aria-describedby`.
  const id = useId();
  // Takes the first file and ignores the rest. `disabled` has to be checked here because the drop
  // target is a plain `div`, which the input's own `disabled` doesn't affect.
  const { isOver, target } = useFileDrop(([file]) => {
    if (file && !disabled) onPick(file);
  });
  const Icon = type === "image" ? ImagePlus : Film;
  return (
    <div
      {...target}
      className={`flex gap-3 rounded-card border border-dashed p-3 ${isOver ? "border-focus bg-info-tint" : "border-line-strong"}`}
    >
      <div className="flex aspect-video w-28 shrink-0 items-center justify-center self-start overflow-hidden rounded-[9px] bg-image-surface text-console-faint">
        {!address && <Icon size={24} aria-hidden="true" />}
        {address && type === "image" && (
          <img src={address} alt="" className="size-full object-contain" />
        )}
        {address && type === "video" && (
          <video src={address} muted playsInline className="size-full object-contain" />
        )}
      </div>
      <div className="min-w-0 flex-1">
        <p className="font-semibold text-console-heading">{title}</p>
        {percent === null ? (
          <label className="my-1 inline-flex min-h-9 cursor-pointer items-center rounded-[9px] border border-line px-3.5 font-semibold text-[12.5px] hover:bg-alt has-disabled:cursor-default has-disabled:opacity-50 has-focus-visible:outline-2 has-focus-visible:outline-focus pointer-coarse:min-h-11">
            {address ? "Replace" : "Choose file"}
            <input
              type="file"
              accept={OFFERED[type]}
              disabled={disabled}
              aria-label={`${address ? "Replace" : "Choose file"}: ${title}`}
              aria-describedby={id}
              className="sr-only"
              onChange={({ target }) => {
                // The file must be taken out before the value is cleared, because clearing also
                // empties the input's file list.
                const [file] = target.files ?? [];
                // Without this, choosing the same file again has no effect.
                target.value = "";
                // There is no file if the chooser ends without a choice.
                if (file) onPick(file);
              }}
            />
          </label>
        ) : (
          <div role="status" className="my-2">
            <progress
              value={percent}
              max={100}
              aria-label={title}
              className="mb-1 block h-2 w-full appearance-none overflow-hidden rounded-full bg-line [&::-moz-progress-bar]:bg-console [&::-webkit-progress-bar]:bg-line [&::-webkit-progress-value]:bg-console"
            />
            Uploading… {percent}%
          </div>
        )}
        <p id={id} className="text-console-muted text-xs">
          {help}
        </p>
      </div>
    </div>
  );
}
