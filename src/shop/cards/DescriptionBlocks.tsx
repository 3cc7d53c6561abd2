import type { DescriptionBlock } from "../description-texts";
import { ReviewText } from "../reviews/ReviewText";

/** Renders the blocks from `parseDescriptionBlocks`. */
export const DescriptionBlocks = ({ blocks }: { blocks: readonly DescriptionBlock[] }) => (
  <ul className="grid list-disc gap-1.5 pl-5 text-sm">
    {blocks.map(({ text, heading }, at) => (
      <li
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines of one text never move.
        key={at}
        className={heading ? "-ml-5 list-none pt-1 font-semibold" : undefined}
      >
        {heading ? text : <ReviewText text={text} />}
      </li>
    ))}
  </ul>
);
