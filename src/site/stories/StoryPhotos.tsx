/*
 * Shows the chosen photo large, with a row of thumbnail buttons when there is more than one. It
 * keeps no state: a click reports an index to the parent, which passes the new photo back.
 */
import { useLang } from "../../base/lang";
import { dailyItemImageSrc } from "../../platform/daily-item-image";

type StoryPhotosProps = {
  photos: readonly string[];
  /**
   * The photo itself, not its index. It should be an entry of photos, or no thumbnail is marked as
   * pressed. Entries must also be unique, because they serve as React keys and decide the pressed
   * state.
   */
  chosen: string;
  /**
   * Gets the index from zero, while the button labels count from one: "Photo 1" reports 0.
   */
  onChoose: (at: number) => void;
  itemTitle: string;
};

/** Shows one photo at a time, with buttons for the others. */
export const StoryPhotos = ({ photos, chosen, onChoose, itemTitle }: StoryPhotosProps) => {
  const { t } = useLang();
  const alt = t(`${itemTitle} — photo from the order`, `${itemTitle} — অর্ডারের ছবি`);
  return (
    <figure className="grid grid-cols-1 gap-3">
      <img
        src={dailyItemImageSrc(chosen)}
        alt={alt}
        className="h-[min(520px,100vw)] w-full rounded-card bg-image-surface object-contain"
      />
      {photos.length > 1 && (
        <div className="flex gap-2 overflow-x-auto p-1">
          {photos.map((photo, at) => (
            <button
              key={photo}
              type="button"
              aria-label={t(`Photo ${at + 1}`, `ছবি ${at + 1}`)}
              aria-pressed={photo === chosen}
              onClick={() => onChoose(at)}
              className="size-20 shrink-0 overflow-hidden rounded-card border-2 border-line bg-image-surface aria-pressed:border-ink"
            >
              <img
                src={dailyItemImageSrc(photo)}
                alt=""
                loading="lazy"
                className="size-full object-cover"
              />
            </button>
          ))}
        </div>
      )}
      <figcaption className="text-muted text-sm">
        {t(
          "Photos from the order — taken at the Zemora Japan office or by the customer.",
          "অর্ডারের ছবি: Zemora-র জাপান অফিসে বা কাস্টমারের তোলা।",
        )}
      </figcaption>
    </figure>
  );
};
