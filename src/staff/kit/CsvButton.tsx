/*
 * Calls `csv` inside the click handler and hands the result to `downloadCsv`, so rendering the
 * button doesn't build the text.
 */
import { downloadCsv } from "../../lib/download";
import { Button } from "./Button";

type CsvButtonProps = {
  file: string;
  /** Called only when the file is downloaded. */
  csv: () => string;
  disabled?: boolean;
  children?: string;
};

export const CsvButton = ({ file, csv, disabled, children = "CSV" }: CsvButtonProps) => (
  <Button disabled={disabled} onClick={() => downloadCsv(file, csv())}>
    {children}
  </Button>
);
