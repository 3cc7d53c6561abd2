/** Downloads a file that was made in the browser. */
export function downloadFile(name: string, content: Blob): void {
  const address = URL.createObjectURL(content);
  const link = document.createElement("a");
  link.href = address;
  link.download = name;
  document.body.append(link);
  link.click();
  link.remove();
  setTimeout(() => URL.revokeObjectURL(address), 1_000);
}

/** Downloads CSV text. The byte order mark tells spreadsheets that it is UTF-8. */
export const downloadCsv = (name: string, csv: string): void =>
  downloadFile(name, new Blob(["\uFEFF", csv], { type: "text/csv;charset=utf-8" }));
