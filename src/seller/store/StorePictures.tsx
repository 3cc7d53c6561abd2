/*
 * Shows the store's header as a live preview and turns it into the control for its pictures. The
 * header's edit buttons click hidden file inputs, and a chosen file goes to editor.upload under
 * the name of its profile field. Removing a picture is an ordinary change that sets that field to
 * an empty string. While the store is locked, the header gets no edit handlers and the remove
 * buttons are not rendered.
 */
import { type RefObject, useRef } from "react";
import { useLang } from "../../base/lang";
import { StoreHeader } from "../../shop/StoreHeader";
import { normalizeStoreHighlights } from "./store-form";
import type { StoreEditor, StorePicture } from "./use-store-editor";

type StorePicturesProps = { editor: StoreEditor; isLocked: boolean };

/** A preview of the store's header, with buttons to change its pictures. */
export function StorePictures({ editor, isLocked }: StorePicturesProps) {
  const { t } = useLang();
  const { profile, uploading } = editor;
  // Handles to the hidden inputs, as a script has to click them to open the file dialog.
  const cover = useRef<HTMLInputElement>(null);
  const logo = useRef<HTMLInputElement>(null);
  // Builds one hidden file input. It is out of the tab order because the header's buttons open it.
  const chooser = (
    name: string,
    picture: StorePicture,
    input: RefObject<HTMLInputElement | null>,
  ) => (
    <input
      ref={input}
      type="file"
      accept="image/*,.heic,.heif"
      aria-label={name}
      tabIndex={-1}
      className="sr-only"
      onChange={({ target }) => {
        // The list can be empty or null, which leaves file undefined and skips the upload.
        const [file] = target.files ?? [];
        // The file is taken out before the input is cleared below, as clearing also empties its
        // list of files.
        if (file) editor.upload(picture, file);
        // Allows selecting the same file again.
        target.value = "";
      }}
    />
  );
  // Gives an empty string or false when there is no picture or the store is locked. React renders
  // neither, so the row around the two buttons stays empty and its "empty:hidden" class hides it.
  const remover = (name: string, picture: StorePicture) =>
    profile[picture] &&
    !isLocked && (
      <button
        type="button"
        onClick={() => editor.change({ [picture]: "" })}
        className="min-h-11 text-sm underline underline-offset-4 hover:no-underline"
      >
        {name}
      </button>
    );
  return (
    <>
      <p className="text-muted text-sm">
        {t(
          "This is exactly how the top of your store looks to buyers. Cover: a wide photo (about 3 : 1, e.g. 1500 × 500). Profile picture: your logo or shop photo, square.",
          "ক্রেতারা আপনার স্টোরের ওপরের অংশ ঠিক এমনই দেখবেন। কভার: চওড়া ছবি (প্রায় 3 : 1, যেমন 1500 × 500)। প্রোফাইল ছবি: লোগো বা দোকানের ছবি, চারকোনা।",
        )}
      </p>
      <div className="-mx-4 border-line border-y pb-5 sm:mx-0 sm:rounded-card sm:border">
        <StoreHeader
          heading="p"
          name={profile.displayName}
          tagline={profile.tagline}
          logoUrl={profile.logoUrl}
          bannerUrl={profile.bannerUrl}
          location={profile.operatingLocation}
          highlights={normalizeStoreHighlights(profile.highlights)}
          verified
          busy={{ cover: uploading.bannerUrl, logo: uploading.logoUrl }}
          {...(!isLocked && {
            // Spreading false adds no props, so a locked header receives neither handler.
            onEditCover: () => cover.current?.click(),
            onEditLogo: () => logo.current?.click(),
          })}
        />
      </div>
      {chooser(t("Upload cover photo", "কভার ছবি আপলোড করুন"), "bannerUrl", cover)}
      {chooser(t("Upload profile picture", "প্রোফাইল ছবি আপলোড করুন"), "logoUrl", logo)}
      <div className="flex flex-wrap gap-x-6 empty:hidden">
        {remover(t("Remove cover photo", "কভার ছবি সরান"), "bannerUrl")}
        {remover(t("Remove profile picture", "প্রোফাইল ছবি সরান"), "logoUrl")}
      </div>
    </>
  );
}
