import { asNumber, asText, asTexts } from "../../../src/lib/records";
import type { PublicStory, StoryService } from "../../../src/site/stories/story";
import type { StoredRow } from "../../store";
import type { OperationContext } from "../handlers";

/** What staff note beside it, such as the order and how the customer agreed, stays here. */
const publicPart = ({ id, data }: StoredRow): PublicStory => ({
  id,
  kind: data.kind === "video" ? "video" : "delivered",
  title: asText(data.title),
  firstName: asText(data.firstName),
  city: asText(data.city),
  itemTitle: asText(data.itemTitle),
  service: asText(data.service) as StoryService,
  quote: asText(data.quote),
  rating: asNumber(data.rating) || null,
  photos: asTexts(data.photos),
  videoUrl: asText(data.videoUrl),
});

/** What customers have agreed to show of their orders, newest first. */
export const publicStories = (
  _query: unknown,
  { store }: OperationContext,
): { stories: PublicStory[] } => ({
  stories: store
    .find({
      collection: "customerStories",
      where: [{ field: "status", op: "==", value: "published" }],
      orderBy: [{ field: "createdAt", direction: "desc" }],
    })
    .map(publicPart),
});
