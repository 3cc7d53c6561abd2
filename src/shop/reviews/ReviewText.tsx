import { parseBoldRuns } from "../description-texts";

/** Renders "**Japan**" in bold. No other formatting is supported. */
export const ReviewText = ({ text }: { text: string }) =>
  parseBoldRuns(text).map((run, at) =>
    run.bold ? (
      // biome-ignore lint/suspicious/noArrayIndexKey: the runs of one text never move.
      <strong key={at} className="font-semibold">
        {run.text}
      </strong>
    ) : (
      run.text
    ),
  );
