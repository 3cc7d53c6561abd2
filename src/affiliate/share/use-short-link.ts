import { useEffect, useState } from "react";
import type { Sentence } from "../../lib/sentence";
import { cutText } from "../../lib/words";
import { createShortLink } from "../call-affiliate";

const MAX_TITLE_LENGTH = 120;

type Options = {
  /** The target URL. */
  address: string;
  title: string;
  /** May be empty. */
  tag: string;
  isWanted: boolean;
  /** How long the tag must stay unchanged before a link is created. */
  quietMs: number;
};

export type ShortLink = {
  /** Empty until the link is created. */
  link: string;
  making: boolean;
  problem: Sentence;
  tryAgain: () => void;
};

/** Creates a short link when it is wanted, and caches it for each tag. */
export function useShortLink({ address, title, tag, isWanted, quietMs }: Options): ShortLink {
  const [links, setLinks] = useState<ReadonlyMap<string, string>>(new Map());
  const [problem, setProblem] = useState<Sentence>("");
  const [tries, setTries] = useState(1);
  const link = links.get(tag) ?? "";
  const isMissing = isWanted && !link;

  // biome-ignore lint/correctness/useExhaustiveDependencies: another try asks again.
  useEffect(() => {
    if (!isMissing) return;
    let isCurrent = true;
    const quiet = setTimeout(async () => {
      const made = await createShortLink(address, tag, cutText(title, MAX_TITLE_LENGTH));
      if (!isCurrent) return;
      if (made.ok) setLinks((before) => new Map(before).set(tag, made.data.link.shortUrl));
      else setProblem(made.reason);
    }, quietMs);
    return () => {
      isCurrent = false;
      clearTimeout(quiet);
      setProblem("");
    };
  }, [isMissing, address, tag, title, quietMs, tries]);

  return {
    link,
    making: isMissing && !problem,
    problem,
    tryAgain: () => setTries((before) => before + 1),
  };
}
