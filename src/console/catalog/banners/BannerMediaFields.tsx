/*
 * Chooses which media inputs a banner needs from its kind: a link and cover for YouTube, otherwise
 * a main file plus optional phone and poster files. File inputs go through one helper that
 * connects a slot to the shared upload state, while the YouTube link is edited as text and stored
 * as a video ID.
 */
import { useState } from "react";
import { BANNER_KINDS, bannerMedia, phoneMedia } from "../../../banners/hero-banner";
import { youtubeIdFrom, youtubeShortLink, youtubeThumbnailUrl } from "../../../banners/youtube";
import { TextField } from "../../../widgets/TextField";
import { BannerFileDrop } from "./BannerFileDrop";
import { BANNER_KIND_LABELS } from "./banner-kinds";
import { type BannerFieldsProps, Choice, EditorSection } from "./editor-parts";
import { type BannerSlot, slotType, type useBannerUploads } from "./use-banner-uploads";

/**
 * Built once when the module loads, since the labels and icons don't depend on the draft.
 */
const KINDS = BANNER_KINDS.map((key) => {
  const { label, hint, icon: Icon } = BANNER_KIND_LABELS[key];
  const name = (
    <>
      <Icon size={16} aria-hidden="true" /> {label}
    </>
  );
  return { key, label: name, hint };
});

/**
 * Has no YouTube entry, because it is read only in the branch for the other kinds. A new kind
 * needs an entry here or that lookup fails to compile.
 */
const MEDIA_HELP = {
  image: "Any size or shape — it’s resized and compressed for you. Best: 1920 × 720 (or wider).",
  animation: "MP4, no sound needed, 5–15 seconds, ideally under 10 MB.",
  video: "MP4. For long videos, YouTube is kinder to mobile data.",
};

/**
 * Starts with a space because it is appended to a help text: 1920 and 720 give " This one: 1920 ×
 * 720." If either side is 0, the size counts as unknown and nothing is added.
 */
const sizeNote = (width: number, height: number): string =>
  width && height ? ` This one: ${width} × ${height}.` : "";

type BannerMediaFieldsProps = BannerFieldsProps & { uploads: ReturnType<typeof useBannerUploads> };

export function BannerMediaFields({ draft, onChange, uploads }: BannerMediaFieldsProps) {
  const { kind, fit, posterUrl } = draft;
  // `progress` is null when idle and otherwise names the one slot being uploaded.
  const { progress, pick } = uploads;
  // Builds the input for one slot. During an upload every slot is disabled, but just the matching
  // one shows a percentage. The accepted file type depends on both slot and kind: the "media" slot
  // is titled as an image for one kind and as a video for others.
  const drop = (slot: BannerSlot, title: string, help: string, address: string) => (
    <BannerFileDrop
      title={title}
      help={help}
      type={slotType(slot, kind)}
      address={address}
      onPick={(file) => pick(slot, file)}
      percent={progress?.slot === slot ? progress.percent : null}
      disabled={progress !== null}
    />
  );
  // Says what phones get without their own image, which follows from the chosen fit.
  const withoutPhoneImage = `Without one, phones show the desktop image ${fit === "fill" ? "cropped" : "whole, smaller"}.`;
  return (
    <EditorSection title="Type">
      <Choice
        label="Type"
        value={kind}
        onChange={(next) => onChange({ kind: next })}
        options={KINDS}
      />
      {kind === "youtube" ? (
        <>
          <YoutubeField draft={draft} onChange={onChange} />
          {drop(
            "poster",
            "Cover image (optional)",
            "Shown before play. Without one, YouTube’s own thumbnail is used.",
            posterUrl || youtubeThumbnailUrl(draft.youtubeId),
          )}
        </>
      ) : (
        drop(
          "media",
          kind === "image" ? "Desktop image" : "Video file",
          MEDIA_HELP[kind] + (kind === "image" ? sizeNote(draft.mediaW, draft.mediaH) : ""),
          bannerMedia(draft),
        )
      )}
      {kind === "image" &&
        drop(
          "mobile",
          "Phone image (optional)",
          `Optional, any size. Best: 1080 × 1080 or 1080 × 1350. ${withoutPhoneImage}${sizeNote(draft.mobileW, draft.mobileH)}`,
          phoneMedia(draft),
        )}
      {kind === "animation" &&
        drop(
          "mobile",
          "Phone video (optional)",
          "A lighter, vertical version for phones.",
          phoneMedia(draft),
        )}
      {(kind === "animation" || kind === "video") &&
        drop(
          "poster",
          "Poster image",
          "Made automatically from the video. Shown before it plays, and to visitors on Data Saver.",
          posterUrl,
        )}
    </EditorSection>
  );
}

/**
 * Keeps the typed text apart from the draft, since the draft holds just the video ID and
 * unfinished text has none.
 */
function YoutubeField({ draft, onChange }: BannerFieldsProps) {
  // Runs on mount only, so a later change to the ID doesn't rewrite the text while someone types.
  // Switching to another type unmounts the field, and coming back rebuilds the link from the
  // stored ID.
  const [link, setLink] = useState(() => youtubeShortLink(draft.youtubeId));
  // An empty field is not an error here. Text that yields no video ID is, and the error then takes
  // the place of the hint.
  const isWrong = link.trim() !== "" && !draft.youtubeId;
  return (
    <TextField
      label="YouTube link"
      placeholder="https://www.youtube.com/watch?v=…"
      value={link}
      onChange={(text) => {
        // The text is kept even if no ID is found in it; otherwise a half-typed link would vanish
        // from the input.
        setLink(text);
        onChange({ youtubeId: youtubeIdFrom(text) });
      }}
      error={isWrong && "That isn’t a YouTube video link."}
      hint={!isWrong && "The video loads only when a visitor presses play, so the page stays fast."}
    />
  );
}
