import { downloadCsv } from "../../lib/download";
import { Button } from "./Button";

type CsvButtonProps = {
  /** Name of the file. */
  file: string;
  /** Makes its text once it is wanted. */
  csv: () => string;
  disabled?: boolean;
  children?: string;
};

/** Saves a table for spreadsheets. */
export const CsvButton = ({ file, csv, disabled, children = "CSV" }: CsvButtonProps) => (
  <Button disabled={disabled} onClick={() => downloadCsv(file, csv())}>
    {children}
  </Button>
);
