import { useEffect, useEffectEvent, useState } from "react";
import { type KeptFile, keepFiles, readKeptFiles } from "./kept-files";

/** Picked files are there again after a reload, as what is typed beside them is. */
export function useKeptFiles(
  name: string,
  files: readonly KeptFile[],
  onKept: (kept: readonly KeptFile[]) => void,
): void {
  const [isRead, setIsRead] = useState(false);
  const putBack = useEffectEvent(onKept);
  useEffect(() => {
    let isCurrent = true;
    readKeptFiles(name).then((kept) => {
      if (!isCurrent) return;
      if (kept.length > 0) putBack(kept);
      setIsRead(true);
    });
    return () => {
      isCurrent = false;
    };
  }, [name]);

  useEffect(() => {
    if (isRead) keepFiles(name, files);
  }, [isRead, name, files]);
}
