import { useEffect, useState } from "react";
import { callOperation } from "../../platform/operations";
import type { PublicStory } from "./story";

/** The published stories, asked for once; null until they have come, none after a failure. */
export function usePublicStories(): PublicStory[] | null {
  const [stories, setStories] = useState<PublicStory[] | null>(null);
  useEffect(() => {
    let isShown = true;
    callOperation("publicStories", {}, { fallback: "" }).then((answer) => {
      if (isShown) setStories(answer.ok ? (answer.data.stories ?? []) : []);
    });
    return () => {
      isShown = false;
    };
  }, []);
  return stories;
}
