import {
  flag,
  oneOf,
  type ReadBy,
  record,
  text,
  textOrNull,
  texts,
} from "../../../lib/record-table";
import type { Result } from "../../../lib/result";
import { cutText } from "../../../lib/words";
import type { StaffStory, StoryDraft } from "../../../site/operations";
import { normalizeStory, type StoryContent } from "../../../site/stories/story";

const PICKED_AT_FIRST = 4;
const ITEM_IN_TITLE = 60;

export const STORY_FORM = record({
  /** Null for a new story. */
  id: textOrNull,
  orderId: text(),
  orderRef: text(),
  kind: normalizeStory.fields.kind,
  title: text(),
  firstName: text(),
  city: text(),
  itemTitle: text(),
  service: normalizeStory.fields.service,
  quote: text(),
  rating: oneOf("", "5", "4", "3", "2", "1"),
  /** All photos to choose from. */
  photos: texts,
  /** In display order. */
  pickedPhotos: texts,
  /** Address of a photo to add. */
  extraPhoto: text(),
  videoUrl: text(),
  consent: flag,
  consentHow: text(),
});

export type StoryForm = ReadBy<typeof STORY_FORM>;

export const BLANK_STORY_FORM = STORY_FORM(null);

const ratingText = (rating: unknown): string => (typeof rating === "number" ? String(rating) : "");

export const storyIn = (form: StoryForm): StoryContent =>
  normalizeStory({ ...form, photos: form.pickedPhotos });

/** Always starts a new story. */
export const formFromOrder = ({ status, ...draft }: StoryDraft): StoryForm => {
  const { itemTitle, city, rating, photos } = draft;
  return STORY_FORM({
    ...draft,
    rating: ratingText(rating),
    pickedPhotos: photos.slice(0, PICKED_AT_FIRST),
    title:
      itemTitle && `${cutText(itemTitle, ITEM_IN_TITLE)} — delivered to ${city || "Bangladesh"}`,
  });
};

/** Needs no order data: the back end has stored which order the story belongs to. */
export const formFromStory = (story: StaffStory): StoryForm =>
  STORY_FORM({ ...story, rating: ratingText(story.rating), pickedPhotos: story.photos });

/** Converts conflicting values to the form's fields and formats. */
export function toFormConflicts<Data>(answer: Result<Data>): Result<Data> {
  if (answer.ok || !answer.meanwhile) return answer;
  const conflicts = answer.meanwhile.conflicts.map((conflict) => {
    const [field] = conflict.path;
    if (field === "photos") return { ...conflict, path: ["pickedPhotos"] };
    return field === "rating" ? { ...conflict, value: ratingText(conflict.value) } : conflict;
  });
  return { ...answer, meanwhile: { ...answer.meanwhile, conflicts } };
}

export const photosToPick = ({ photos, pickedPhotos }: StoryForm): string[] => [
  ...new Set([...photos, ...pickedPhotos]),
];

/** Removes a photo, or adds it at the end. */
export const togglePhoto = (picked: readonly string[], photo: string): string[] =>
  picked.includes(photo) ? picked.filter((other) => other !== photo) : [...picked, photo];
