/*
 * Lets a seller pick or photograph a document, checks it, turns photos into a readable form and
 * previews the result. The parent owns the accepted file, while this component keeps just the
 * error, the reading state and a note of the latest pick. PDFs are handed over directly, whereas
 * photos pass through an asynchronous step, so a slow result has to be compared with the latest
 * pick before it's used.
 */
import { Check, FileText, Upload, X } from "lucide-react";
import { useEffect, useRef, useState } from "react";
import { useLang } from "../../base/lang";
import { isHeicPhoto, readablePhoto } from "../../lib/photos";
import { attempt } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { checkKycDocument, isPdf } from "../seller-kyc";

type DocumentPickerProps = {
  label: string;
  file: File | null;
  /**
   * Receives the converted photo rather than the picked one, or null when the seller removes the
   * document.
   */
  onPick: (file: File | null) => void;
  /** Marks the field as invalid. */
  isWrong?: boolean;
  allowsPdf?: boolean;
  compact?: boolean;
};

const PHOTOS = "image/*,.heic,.heif";

/** Takes a photo of a document or a file, and shows a preview. */
export function DocumentPicker({
  label,
  file,
  onPick,
  isWrong = false,
  allowsPdf = false,
  compact = false,
}: DocumentPickerProps) {
  const { t, say } = useLang();
  const [problem, setProblem] = useState<Sentence>("");
  const [isReading, setIsReading] = useState(false);
  // Identifies the pick whose result may still be used. It's a ref because a running take call
  // must see later changes, which a state value captured at its start would not show.
  const newest = useRef<File>(undefined);

  async function take(picked: File) {
    // Some phones don't set the type of their photos.
    const complaint = isHeicPhoto(picked) ? undefined : checkKycDocument(picked, allowsPdf);
    setProblem(complaint ?? "");
    // A refused file stops here, before newest changes, so the document accepted earlier stays in
    // place beneath the message.
    if (complaint) return;
    newest.current = picked;
    // A PDF sets this to false, which also ends the message of a photo still being read. That
    // photo's own result is dropped below and wouldn't clear it.
    setIsReading(!isPdf(picked));
    if (isPdf(picked)) return onPick(picked);
    const photo = await attempt(() => readablePhoto(picked), {
      tag: "[v4 seller kyc] photo failed:",
      fallback: {
        en: "This photo could not be read. Try another one.",
        bn: "ছবিটি খোলা যাচ্ছে না। অন্য একটি ছবি দিন।",
      },
    });
    // If photo A is still being read when B is picked, A's late result stops here. It neither
    // replaces B nor ends B's reading message.
    if (newest.current !== picked) return;
    setIsReading(false);
    if (photo.ok) onPick(photo.data);
    else setProblem(photo.reason);
  }

  // An error outranks a chosen file, so a field with both gets the error border.
  const look = problem || isWrong ? "border-live" : file ? "border-ink" : "border-line-strong";
  return (
    <div className="min-w-0">
      <div className="relative">
        <label
          className={`flex cursor-pointer flex-col items-center justify-center gap-1 overflow-hidden rounded-card border text-center text-sm hover:bg-alt has-focus-visible:outline-2 has-focus-visible:outline-focus ${file ? "" : "border-dashed"} ${compact ? "min-h-24" : "aspect-[8/5]"} ${look}`}
        >
          {isReading ? (
            <span role="status" className="text-muted">
              {t("Reading the photo…", "ছবি দেখা হচ্ছে…")}
            </span>
          ) : file ? (
            <Preview file={file} label={label} compact={compact} />
          ) : (
            <>
              <Upload size={24} aria-hidden="true" className="text-muted" />
              <span className="font-semibold">{label}</span>
              {!compact && (
                <span className="px-3 text-muted max-sm:text-xs">
                  {t("Tap to take a photo or choose a file", "ছবি তুলতে বা ফাইল বেছে নিতে চাপুন")}
                </span>
              )}
            </>
          )}
          <input
            type="file"
            aria-label={label}
            accept={allowsPdf ? `${PHOTOS},application/pdf` : PHOTOS}
            className="sr-only"
            onChange={({ target }) => {
              const picked = target.files?.[0];
              if (picked) take(picked);
              // Allows selecting the same file again.
              target.value = "";
            }}
          />
        </label>
        {file && (
          <button
            type="button"
            aria-label={t(`Remove ${label}`, `${label} বাদ দিন`)}
            onClick={() => {
              // Clearing the latest pick makes a photo that is still being read fail the
              // comparison in take, so it can't reappear after removal.
              newest.current = undefined;
              setIsReading(false);
              setProblem("");
              onPick(null);
            }}
            className="absolute top-0 right-0 flex size-11 items-center justify-center"
          >
            <span className="flex size-7 items-center justify-center rounded-full bg-ink text-white">
              <X size={16} aria-hidden="true" />
            </span>
          </button>
        )}
      </div>
      {problem && (
        <p role="alert" className="mt-1.5 font-medium text-live text-sm">
          {say(problem)}
        </p>
      )}
    </div>
  );
}

type PreviewProps = { file: File; label: string; compact: boolean };

function Preview({ file, label, compact }: PreviewProps) {
  // Stays empty until the effect has run, and the image waits for it, so no img is rendered with
  // an empty source.
  const [address, setAddress] = useState("");
  useEffect(() => {
    const url = URL.createObjectURL(file);
    setAddress(url);
    // Runs when the file changes or the preview goes away. An object URL otherwise keeps its file
    // in memory until the page is closed.
    return () => URL.revokeObjectURL(url);
  }, [file]);
  // Files whose type doesn't start with "image/", such as PDFs or files without a type, show their
  // name, or the label if the name is empty.
  return (
    <>
      {file.type.startsWith("image/") ? (
        address && (
          <img
            src={address}
            alt=""
            className={`w-full object-contain ${compact ? "h-24" : "h-full"}`}
          />
        )
      ) : (
        <span className="flex max-w-full items-center gap-2 px-3">
          <FileText size={20} aria-hidden="true" className="shrink-0" />
          <span className="truncate">{file.name || label}</span>
        </span>
      )}
      <span className="absolute bottom-2 left-2 flex items-center gap-1 rounded-full bg-success px-2 py-0.5 font-semibold text-white text-xs">
        <Check size={12} aria-hidden="true" />
        {label}
      </span>
    </>
  );
}
