import { useEffect, useState } from "react";
import { asRecord, asText } from "../lib/records";
import { onExtensionMessage, sendExtensionMessage } from "./extension/extension-messages";
import type { BrowserExtension } from "./extensions";

const PROBE_MS = 1_500;

/** Empty during the build, which renders pages without a document. */
const markedVersion = ({ versionAttribute }: BrowserExtension): string =>
  globalThis.document?.documentElement.getAttribute(versionAttribute) ?? "";

/** The version installed in this browser; empty until the extension reports it. */
export function useInstalledVersion(extension: BrowserExtension): string {
  const [version, setVersion] = useState(() => markedVersion(extension));
  useEffect(() => {
    const look = () => {
      const marked = markedVersion(extension);
      if (marked) setVersion(marked);
      else sendExtensionMessage(extension, { type: "PING" });
    };
    const stopHearing = onExtensionMessage(extension, (message) => {
      if (message.type === "READY") setVersion(asText(message.version) || "1");
    });
    look();
    const probe = setInterval(look, PROBE_MS);
    return () => {
      clearInterval(probe);
      stopHearing();
    };
  }, [extension]);
  return version;
}

async function readLatestVersion({ folder }: BrowserExtension): Promise<string> {
  try {
    const response = await fetch(`/downloads/${folder}.json`, { cache: "no-store" });
    return response.ok ? asText(asRecord(await response.json()).version) : "";
  } catch {
    return "";
  }
}

/** The latest version available; empty while it loads, or when there is none. */
export function useLatestVersion(extension: BrowserExtension): string {
  const [version, setVersion] = useState("");
  useEffect(() => {
    let isCurrent = true;
    readLatestVersion(extension).then((latest) => isCurrent && setVersion(latest));
    return () => {
      isCurrent = false;
    };
  }, [extension]);
  return version;
}

const partsOf = (version: string): number[] => version.split(".").map((part) => Number(part) || 0);

/**
 * Compares version numbers, so that "1.2" is older than "1.10". An unknown version never counts
 * as older.
 */
export function isOlderVersion(installed: string, latest: string): boolean {
  if (!installed || !latest) return false;
  const [ours, theirs] = [partsOf(installed), partsOf(latest)];
  const at = [...theirs, ...ours].findIndex((_, at) => (ours[at] ?? 0) !== (theirs[at] ?? 0));
  return at >= 0 && (ours[at] ?? 0) < (theirs[at] ?? 0);
}
