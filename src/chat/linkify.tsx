import type { ReactNode } from "react";
import { ExternalLink } from "../widgets/ExternalLink";

const WEB_ADDRESS = /(https?:\/\/[^\s<>"')]+)/;

/** Turns web addresses in a text into links. The rest stays plain text. */
export const linkifyText = (text: string): ReactNode[] =>
  text.split(WEB_ADDRESS).map((piece, at) =>
    at % 2 === 1 ? (
      // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of one text never move.
      <ExternalLink key={at} href={piece} className="break-all underline underline-offset-2" />
    ) : (
      piece
    ),
  );
