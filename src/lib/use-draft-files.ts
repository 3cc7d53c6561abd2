/*
 * Two effects share `isRead`: one reads the files kept under a name and hands them back, the other
 * saves the caller's list once a reading has finished.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { type DraftFile, readDraftFiles, saveDraftFiles } from "./draft-files";

/** Keeps picked files over a reload, as `useDraftState` does for typed texts. */
export function useDraftFiles(
  name: string,
  files: readonly DraftFile[],
  onKept: (kept: readonly DraftFile[]) => void,
): void {
  // Starts false so that the first render's list can't replace the kept files before they are
  // read.
  const [isRead, setIsRead] = useState(false);
  const putBack = useEffectEvent(onKept);
  useEffect(() => {
    let isCurrent = true;
    readDraftFiles(name).then((kept) => {
      // Drops an answer that comes after unmounting or for an earlier `name`.
      if (!isCurrent) return;
      if (kept.length > 0) putBack(kept);
      setIsRead(true);
    });
    return () => {
      isCurrent = false;
    };
  }, [name]);

  useEffect(() => {
    if (isRead) saveDraftFiles(name, files);
  }, [isRead, name, files]);
}
