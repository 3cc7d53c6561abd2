import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { PLATFORM_TOOL, PROJECT_FOLDER } from "./hosted-project";

const DOWNLOADS = join(
  PLATFORM_TOOL,
  "../../firebase-tools/lib/emulator/downloadableEmulatorInfo.json",
);

/**
 * Starts a program that judges the platform's rules for files. It uses the engine of the Firestore
 * emulator that is installed here, because the vendor's own program needs a download.
 */
export const storageRulesCommand = (firestore: string): string[] => [
  "java",
  "-cp",
  join(dirname(firestore), "cloud-firestore-emulator.jar"),
  join(import.meta.dirname, "StorageRules.java"),
];

/**
 * Lets the vendor's emulator for files start that program in place of its own, and returns the
 * settings for it.
 */
export function replaceDownload(firestore: string): Record<string, string> {
  const [java, ...args] = storageRulesCommand(firestore);
  const { storage } = JSON.parse(readFileSync(DOWNLOADS, "utf8"));
  const folder = join(PROJECT_FOLDER, "emulators");
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, storage.downloadPathRelativeToCacheDir), "");
  const script = `#!/bin/sh
# The emulator asks for Java 21, which only the program that it downloads needs.
case "$*" in
  *-version*) echo 'openjdk version "21"' >&2 ;;
  *) PATH='${process.env.PATH}' exec ${java} ${args.map((arg) => `'${arg}'`).join(" ")} ;;
esac
`;
  writeFileSync(join(folder, "java"), script, { mode: 0o755 });
  return { FIREBASE_EMULATORS_PATH: folder, PATH: `${folder}:${process.env.PATH}` };
}
