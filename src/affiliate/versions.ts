import { useEffect, useState } from "react";
import { asRecord, asText } from "../lib/records";
import { onExtensionMessage, sendExtensionMessage } from "./extension/extension-messages";
import type { BrowserExtension } from "./extensions";

const PROBE_MS = 1_500;

/** The build draws pages, too, and has no document. */
const markedVersion = ({ versionAttribute }: BrowserExtension): string =>
  globalThis.document?.documentElement.getAttribute(versionAttribute) ?? "";

/** The version that runs in this browser; empty until one is found, which may be at any time. */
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

/** The version that can be downloaded; empty until it is known, and where there is none. */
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

/** Whether "1.2" comes before "1.10". What isn't known is never older. */
export function isOlderVersion(installed: string, latest: string): boolean {
  if (!installed || !latest) return false;
  const [ours, theirs] = [partsOf(installed), partsOf(latest)];
  const at = [...theirs, ...ours].findIndex((_, at) => (ours[at] ?? 0) !== (theirs[at] ?? 0));
  return at >= 0 && (ours[at] ?? 0) < (theirs[at] ?? 0);
}
