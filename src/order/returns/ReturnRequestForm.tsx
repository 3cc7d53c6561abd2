/*
 * Lets a buyer fill in and send a return request. What is typed and picked belongs to the draft
 * handed in by the parent, so the form itself holds only the current problem and whether it is
 * busy. Sending checks the draft, uploads the photos and then makes the request with their
 * addresses, stopping at the first step that fails. After a failure the draft stays for another
 * try; after a success it is cleared and the parent is told.
 */
import { X } from "lucide-react";
import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import type { PhotoDraft } from "../../base/use-draft-files";
import { focusForm } from "../../lib/focus";
import { useBusy } from "../../lib/hooks";
import { isHeicPhoto, readablePhoto } from "../../lib/photos";
import { attempt, type Result, refuse } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { clipText } from "../../lib/words";
import { uploadListingImage } from "../../platform/upload-images";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { PhotoInput } from "../../widgets/PhotoInput";
import { Select } from "../../widgets/Select";
import { TextArea } from "../../widgets/TextArea";
import { requestV4Return } from "../change-return";
import { RETURN_REASON_LABELS, type ReturnReason } from "../return-request";
import {
  MAX_RETURN_DETAILS,
  MAX_RETURN_PHOTOS,
  MIN_RETURN_DETAILS,
  RETURN_WINDOW_DAYS,
} from "../return-window";

/**
 * The part of the draft that gets sent. The stored draft also has `isOpen`, which matters only to
 * the page.
 */
type Draft = { reason: string; details: string; photos: File[] };

/**
 * Names the first missing part in the order of the fields, or gives null when the request is
 * complete. The buyer therefore sees one problem at a time.
 */
function missingPart({ reason, details, photos }: Draft): Sentence | null {
  if (!reason) return { en: "Choose what went wrong.", bn: "কী সমস্যা হয়েছে, বেছে নিন।" };
  // Counts without the outer spaces, just as the text is sent: " it broke " is 8 characters and is
  // refused.
  if (details.trim().length < MIN_RETURN_DETAILS) {
    return {
      en: `Describe the problem in a few words (at least ${MIN_RETURN_DETAILS} characters).`,
      bn: `সমস্যাটি অল্প কথায় লিখুন (অন্তত ${MIN_RETURN_DETAILS} অক্ষর)।`,
    };
  }
  return photos.length === 0
    ? { en: "Add at least one photo of the item.", bn: "পণ্যের অন্তত একটি ছবি দিন।" }
    : null;
}

/**
 * Uploads one photo after another, so the addresses keep the order in which the photos are listed.
 * A failed upload throws and ends the loop, and the addresses collected so far are dropped with
 * it.
 */
async function uploadPhotos(uid: string, photos: File[]): Promise<string[]> {
  const addresses: string[] = [];
  for (const photo of photos) {
    addresses.push(await uploadListingImage(uid, await readablePhoto(photo)));
  }
  return addresses;
}

/**
 * The order of steps matters: an incomplete draft is refused before anything is uploaded, and the
 * request is made only when every photo has an address.
 */
async function send(orderId: string, uid: string, draft: Draft): Promise<Result<unknown>> {
  const missing = missingPart(draft);
  if (missing) return refuse(missing);
  // Turns a throw from an upload into a failed result, so `submit` has just one kind of failure to
  // show.
  const photos = await attempt(() => uploadPhotos(uid, draft.photos), {
    tag: "[v4 returns] photos failed:",
    fallback: { en: "Could not upload the photos.", bn: "ছবিগুলো আপলোড হয়নি। আবার চেষ্টা করুন।" },
  });
  // No address is remembered for the next try. If the second of two photos fails, sending again
  // uploads both.
  if (!photos.ok) return photos;
  return requestV4Return({
    orderId,
    reason: draft.reason as ReturnReason,
    details: draft.details.trim(),
    photos: photos.data,
  });
}

type ReturnRequestFormProps = {
  orderId: string;
  /** False when Zemora itself sold the item and decides alone. */
  hasSeller: boolean;
  uid: string;
  typed: PhotoDraft<{ isOpen: boolean; reason: string; details: string }>;
  onSent: () => void;
  onClose: () => void;
};

export function ReturnRequestForm({
  orderId,
  hasSeller,
  uid,
  typed: { draft, change, clear },
  onSent,
  onClose,
}: ReturnRequestFormProps) {
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  const { t, say } = useLang();

  const submit = (event: FormEvent) => {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    run(async () => {
      // Removes the last problem first, so it doesn't stand there while the photos upload again.
      setProblem("");
      const result = await send(orderId, uid, draft);
      if (!result.ok) return setProblem(result.reason);
      // Clearing the draft also resets `isOpen`, which closes the form even before the order shows
      // its new return. `onSent` then lets the parent move focus to the answer once it appears.
      clear();
      onSent();
    });
  };

  // `focusForm` is the same function on each render, so React calls it when the form appears and
  // not again while the buyer types.
  return (
    <form
      ref={focusForm}
      onSubmit={submit}
      className="grid max-w-xl gap-4 rounded-card border border-line p-4"
    >
      <div>
        <h3 className="text-base">{t("Ask for a return", "রিটার্ন চান?")}</h3>
        <p className="mt-1 text-muted text-sm">
          {t(
            `Within ${RETURN_WINDOW_DAYS} days of delivery.`,
            `ডেলিভারির ${RETURN_WINDOW_DAYS} দিনের মধ্যে জানান।`,
          )}{" "}
          {hasSeller
            ? t(
                "The seller answers first; if they don’t accept, Zemora decides.",
                "আগে বিক্রেতা উত্তর দেবেন; তিনি রাজি না হলে Zemora দেখবে।",
              )
            : t("Zemora checks your photos and decides.", "Zemora আপনার ছবি দেখে সিদ্ধান্ত জানাবে।")}{" "}
          {t("Change-of-mind returns aren’t accepted.", "শুধু পছন্দ হয়নি বলে পণ্য ফেরত নেওয়া যায় না।")}
        </p>
      </div>
      <Select
        label={t("What went wrong?", "কী সমস্যা হয়েছে?")}
        value={draft.reason}
        onChange={(chosen) => change({ reason: chosen })}
        options={[
          ["", t("Choose a reason", "বেছে নিন")],
          ...Object.entries(RETURN_REASON_LABELS).map(
            ([reason, label]) => [reason, say(label)] as const,
          ),
        ]}
      />
      <TextArea
        label={t("Describe the problem", "সমস্যাটি লিখুন")}
        rows={3}
        maxLength={MAX_RETURN_DETAILS}
        placeholder={t(
          "e.g. The screen was cracked when I opened the box.",
          "যেমন: বক্স খুলে দেখি স্ক্রিন ভাঙা।",
        )}
        value={draft.details}
        onChange={(text) => change({ details: text })}
      />
      <PhotoList photos={draft.photos} onChange={(photos) => change({ photos })} />
      <Problem text={problem} />
      <div className="flex flex-wrap gap-2">
        <BusyButton type="submit" busy={busy} busyText={t("Sending…", "পাঠানো হচ্ছে…")}>
          {t("Send return request", "রিটার্নের রিকোয়েস্ট পাঠান")}
        </BusyButton>
        <button type="button" disabled={busy} onClick={onClose} className={buttonClass("plain")}>
          {t("Cancel", "বাতিল করুন")}
        </button>
      </div>
    </form>
  );
}

/**
 * The second check is needed because some browsers leave the type of a HEIC file empty. Files that
 * are neither are dropped without a message.
 */
const isPhoto = (file: File): boolean => file.type.startsWith("image/") || isHeicPhoto(file);

/**
 * Shortens the name on screen only; the label of the remove button keeps it in full.
 */
const shortName = (name: string): string => clipText(name, 22);

/**
 * Keeps no list of its own: adding and removing both hand a whole new array to `onChange`. Picks
 * go behind the photos already there and the list is cut at the limit, so with 3 present and 4
 * picked, the first 2 of the new ones get in. Removal goes by position, so when the same photo is
 * listed twice, only the one pressed disappears.
 */
function PhotoList({ photos, onChange }: { photos: File[]; onChange: (photos: File[]) => void }) {
  const { t } = useLang();
  return (
    <div>
      <PhotoInput
        disabled={photos.length >= MAX_RETURN_PHOTOS}
        onPick={(picked) =>
          onChange([...photos, ...picked.filter(isPhoto)].slice(0, MAX_RETURN_PHOTOS))
        }
      >
        {t(
          `Photos (${photos.length}/${MAX_RETURN_PHOTOS}) — show the problem clearly`,
          `ছবি (${photos.length}/${MAX_RETURN_PHOTOS}) — সমস্যাটি যেন স্পষ্ট দেখা যায়`,
        )}
      </PhotoInput>
      <ul className="flex flex-wrap gap-x-4">
        {photos.map((photo, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: one photo may be picked twice.
          <li key={`${photo.name}-${at}`} className="flex items-center text-sm">
            {shortName(photo.name)}
            <button
              type="button"
              aria-label={t(`Remove ${photo.name}`, `বাদ দিন: ${photo.name}`)}
              onClick={() => onChange(photos.filter((_, other) => other !== at))}
              className="flex size-11 items-center justify-center"
            >
              <X size={16} aria-hidden="true" />
            </button>
          </li>
        ))}
      </ul>
    </div>
  );
}
