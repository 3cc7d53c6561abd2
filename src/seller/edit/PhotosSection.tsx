/*
 * Renders the form section for a product's photos and its video. The values live in the shared
 * editor: photo changes are applied to it as functions, while the video is held either as a picked
 * file or as a link. A file is checked as soon as it is picked, then waits in the editor until the
 * form is submitted, and the upload's progress comes back down as a prop. What is wrong with a
 * picked file is local state here, while the errors of the form's own check come from the editor.
 */
import { Film } from "lucide-react";
import { useState } from "react";
import { useLang } from "../../base/lang";
import type { Bilingual } from "../../lib/sentence";
import { MAX_LISTING_PHOTOS } from "../../platform/stored-files";
import { parseVideoUrl } from "../../shop/product-video";
import { buttonClass } from "../../widgets/button-class";
import { FieldGroup } from "../../widgets/Field";
import { ListingPhotos } from "../../widgets/ListingPhotos";
import { TextField } from "../../widgets/TextField";
import { FormSection } from "../FormSection";
import {
  LISTING_VIDEO_TYPES,
  megabytes,
  PRODUCT_VIDEO_HINT,
  videoFileError,
} from "../listing-video";
import type { ProductEditor } from "./use-product-editor";

type PhotosSectionProps = {
  editor: ProductEditor;
  /** The upload's progress in whole percent; null when no video is uploading. */
  videoProgress: number | null;
  /**
   * Tells the form that photos are still being read, so that it can hold back submitting until
   * they are there.
   */
  onReading: (isReading: boolean) => void;
};

/**
 * ListingPhotos hands over a change function rather than a finished list. It is applied to the
 * photos the editor holds at that moment, not to those of the last render.
 */
export function PhotosSection({ editor, videoProgress, onReading }: PhotosSectionProps) {
  const { t, say } = useLang();
  // Photo errors are read under the key "images", while the values are under "photos".
  const error = editor.errors.fields.images;
  return (
    <FormSection number={2} title={t("Product images", "পণ্যের ছবি")}>
      <div id="photos" data-field="images" className="grid scroll-mt-24 gap-4">
        <p className="font-semibold text-sm">
          {t("Images", "ছবি")}{" "}
          <span className="font-normal text-muted">
            {t(
              `(recommended — ${editor.values.photos.length}/${MAX_LISTING_PHOTOS})`,
              `(দিলে ভালো — ${editor.values.photos.length}/${MAX_LISTING_PHOTOS})`,
            )}
          </span>
        </p>
        <ListingPhotos
          photos={editor.values.photos}
          onReading={onReading}
          onChange={(change) =>
            editor.change((values) => ({ ...values, photos: change(values.photos) }))
          }
        />
        {error && <p className="font-medium text-live text-sm">{say(error)}</p>}
      </div>
      <VideoField editor={editor} progress={videoProgress} />
    </FormSection>
  );
}

/**
 * The minimum height gives these plain text buttons a target that is large enough for a finger.
 */
const SMALL_LINK = "min-h-11 px-1 font-semibold text-sm underline disabled:text-muted";

/**
 * Shows either the picked file or the link box with the upload button, never both. Removing the
 * file brings the box back.
 */
function VideoField({ editor, progress }: { editor: ProductEditor; progress: number | null }) {
  const { t, say } = useLang();
  const { videoFile, videoLink } = editor.values;
  // The problem with the last picked file. It stays out of the editor's errors, so the summary
  // doesn't count it as a field.
  const [problem, setProblem] = useState<Bilingual | null>(null);

  // A rejected file leaves the current link as it is. An accepted one takes the link's place.
  function pick(file: File | undefined) {
    // Without a file there is nothing to judge, so the earlier message and values stay.
    if (!file) return;
    const error = videoFileError(file);
    // Set even when null, so that a good file clears the message about a bad one.
    setProblem(error);
    // Removes the error of an earlier file.
    editor.setErrors(({ fields: { video: _, ...fields }, rows }) => ({ fields, rows }));
    // Both values change in one update, so that a picked file and an old link don't stand side by
    // side.
    if (!error) editor.set({ videoFile: file, videoLink: "" });
  }

  return (
    <FieldGroup label={t("Product video", "পণ্যের ভিডিও")} optional hint={say(PRODUCT_VIDEO_HINT)}>
      <div className="grid gap-2">
        {videoFile ? (
          <div className="flex flex-wrap items-center gap-x-4 gap-y-1 rounded-card border border-line bg-alt px-4 py-2 text-sm">
            <span className="wrap-anywhere min-w-0 font-semibold">
              {videoFile.name} · {megabytes(videoFile.size)}
            </span>
            <span role="status">
              {progress === null
                ? t("Uploads when you submit.", "জমা দিলে আপলোড হবে।")
                : t(`Uploading… ${progress}%`, `আপলোড হচ্ছে… ${progress}%`)}
            </span>
            <button
              type="button"
              disabled={progress !== null}
              onClick={() => editor.set({ videoFile: null })}
              className={SMALL_LINK}
            >
              {t("Remove video", "ভিডিও সরান")}
            </button>
          </div>
        ) : (
          <div className="flex flex-wrap gap-2">
            <TextField
              name="video"
              aria-label={t("Product video link", "পণ্যের ভিডিওর লিংক")}
              type="url"
              placeholder="https://youtu.be/…"
              error={editor.errors.fields.video}
              value={videoLink}
              onChange={(videoLink) => editor.set({ videoLink })}
              className="min-w-0 grow basis-60"
            />
            <VideoInput onPick={pick} />
          </div>
        )}
        {!videoFile && parseVideoUrl(videoLink) && (
          <p className="flex flex-wrap items-center gap-x-3 text-sm text-success">
            {t(
              "Video link looks good — buyers will see it next to your photos.",
              "লিংক ঠিক আছে। ক্রেতারা ছবির পাশে ভিডিওটি দেখবেন।",
            )}
            <button
              type="button"
              onClick={() => editor.set({ videoLink: "" })}
              className={`${SMALL_LINK} text-ink`}
            >
              {t("Remove", "সরান")}
            </button>
          </p>
        )}
        {problem && !editor.errors.fields.video && (
          <p role="alert" className="wrap-anywhere font-medium text-live text-sm">
            {say(problem)}
          </p>
        )}
      </div>
    </FieldGroup>
  );
}

/**
 * The label looks like a button and contains the real file input, which is hidden from view but
 * not from the keyboard or screen readers. The label therefore draws the focus outline for it.
 */
function VideoInput({ onPick }: { onPick: (file: File | undefined) => void }) {
  const { t } = useLang();
  return (
    <label
      className={`${buttonClass("plain")} cursor-pointer has-focus-visible:outline-2 has-focus-visible:outline-focus`}
    >
      <Film size={20} aria-hidden="true" />
      {t("Upload a video", "ভিডিও আপলোড করুন")}
      <input
        type="file"
        accept={LISTING_VIDEO_TYPES.join()}
        className="sr-only"
        onChange={({ target }) => {
          // The file has to be read before the reset below, which empties the input's file list.
          onPick(target.files?.[0]);
          // Browsers report no change when the same file is picked again. With the value cleared,
          // a file that was rejected or removed can be picked once more.
          target.value = "";
        }}
      />
    </label>
  );
}
