/*
 * Lets staff choose which photos a story shows and in what order. The tiles come from the order's
 * photos plus those already picked, and each press sends a new `pickedPhotos` list to the parent,
 * which feeds it back through `form`. A link typed below the tiles is picked as soon as it is
 * added.
 */
import { Check } from "lucide-react";
import { dailyItemImageSrc } from "../../../platform/daily-item-image";
import { Button } from "../../../staff/kit/Button";
import { TextField } from "../../../widgets/TextField";
import { photosToPick, type StoryForm, togglePhoto } from "./story-form";

/**
 * The half-typed link is part of the form too, so this component holds no state.
 */
type StoryPhotoPickerProps = {
  form: StoryForm;
  onChange: (changes: Partial<StoryForm>) => void;
};

/** Photos appear in the order in which they were selected. */
export function StoryPhotoPicker({ form, onChange }: StoryPhotoPickerProps) {
  const { pickedPhotos, extraPhoto } = form;
  // Order photos come first, then picked ones that are not among them. A photo added by link
  // exists just in `pickedPhotos`, so its tile goes away once it is deselected.
  const candidates = photosToPick(form);
  const add = () => {
    if (!extraPhoto.startsWith("https://")) return;
    const photo = extraPhoto.trim();
    // Dropping an equal link first prevents a duplicate, which would also give two tiles one React
    // key. Adding "a" to ["a", "b"] gives ["b", "a"]: the photo moves to the end.
    const others = pickedPhotos.filter((picked) => picked !== photo);
    // Both fields go in one change, so the box empties together with the new pick.
    onChange({ pickedPhotos: [...others, photo], extraPhoto: "" });
  };
  return (
    <fieldset className="grid min-w-0 grid-cols-1 gap-3">
      <legend className="mb-1 font-semibold">Photos (tick the ones to show)</legend>
      {candidates.length === 0 && (
        <p className="text-console-muted">
          Load an order to use its Japan-office photos, or add a photo link.
        </p>
      )}
      <div className="flex flex-wrap gap-2 empty:hidden">
        {candidates.map((photo, at) => {
          // `indexOf` gives -1 for a photo that is not picked, so 0 means "not picked" and 1 is
          // the first place. With ["c", "a"] picked, "a" shows 2 and "b" shows no number.
          const place = pickedPhotos.indexOf(photo) + 1;
          // The spoken label counts tiles, not places, so it stays the same when the selection
          // changes.
          return (
            <button
              key={photo}
              type="button"
              aria-pressed={place > 0}
              aria-label={`Photo ${at + 1}`}
              onClick={() => onChange({ pickedPhotos: togglePhoto(pickedPhotos, photo) })}
              className="relative size-24 overflow-hidden rounded-card border-2 border-line bg-image-surface opacity-60 aria-pressed:border-console aria-pressed:opacity-100"
            >
              <img
                src={dailyItemImageSrc(photo)}
                alt=""
                loading="lazy"
                className="size-full object-cover"
              />
              {place > 0 && (
                <span className="absolute top-1 right-1 inline-flex h-6 items-center gap-0.5 rounded-full bg-console px-1.5 font-bold text-white text-xs">
                  <Check size={12} aria-hidden="true" /> {place}
                </span>
              )}
            </button>
          );
        })}
      </div>
      <div className="flex items-end gap-2">
        <div className="min-w-0 grow">
          <TextField
            label="Add a photo link"
            inputMode="url"
            placeholder="https://… photo the customer sent"
            value={extraPhoto}
            onChange={(text) => onChange({ extraPhoto: text })}
          />
        </div>
        <Button onClick={add}>Add</Button>
      </div>
    </fieldset>
  );
}
