import { Download } from "lucide-react";
import type { MouseEvent, ReactNode } from "react";
import { useState } from "react";
import { type ButtonColor, buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { archiveOf, type BrowserExtension } from "../extensions";

/** Checks the content, because a server may return a page of the site for a missing file. */
async function isPublished(archive: string): Promise<boolean> {
  try {
    const { ok, headers } = await fetch(archive, { method: "HEAD", cache: "no-store" });
    return ok && !headers.get("Content-Type")?.startsWith("text/html");
  } catch {
    return false;
  }
}

type ExtensionDownloadProps = {
  extension: BrowserExtension;
  color?: ButtonColor;
  children: ReactNode;
};

/** Downloads the extension, or tells that it isn't available. */
export function ExtensionDownload({ extension, color, children }: ExtensionDownloadProps) {
  const [isMissing, setIsMissing] = useState(false);
  const archive = archiveOf(extension);

  const download = async (event: MouseEvent) => {
    event.preventDefault();
    const found = await isPublished(archive);
    setIsMissing(!found);
    if (found) location.assign(archive);
  };

  return (
    <div className="grid justify-items-start gap-2">
      <a href={archive} download onClick={download} className={buttonClass(color)}>
        <Download size={18} aria-hidden="true" />
        {children}
      </a>
      {isMissing && (
        <Problem
          text={{
            en: "The download can’t be reached right now. Please try again later.",
            bn: "দুঃখিত, এখন ডাউনলোড করা যাচ্ছে না। একটু পরে আবার চেষ্টা করুন।",
          }}
        />
      )}
    </div>
  );
}
