import { Download } from "lucide-react";
import { type MouseEvent, type ReactNode, useState } from "react";
import type { Sentence } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { archiveOf, type BrowserExtension } from "../extensions";

/**
 * Why an archive can't be downloaded; empty when it can. Checks the content, because a server may
 * return a page of the site for a missing file.
 */
async function downloadProblem(archive: string): Promise<Sentence> {
  const answer = await fetch(archive, { method: "HEAD", cache: "no-store" }).catch(() => null);
  if (!answer || answer.status >= 500) {
    return {
      en: "The download can’t be reached right now. Please try again later.",
      bn: "দুঃখিত, এখন ডাউনলোড করা যাচ্ছে না। একটু পরে আবার চেষ্টা করুন।",
    };
  }
  const isFile = answer.ok && !answer.headers.get("Content-Type")?.startsWith("text/html");
  return isFile
    ? ""
    : {
        en: "This extension can’t be downloaded yet.",
        bn: "দুঃখিত, এক্সটেনশনটি এখনো ডাউনলোড করা যায় না।",
      };
}

type ExtensionDownloadProps = {
  extension: BrowserExtension;
  children: ReactNode;
};

/** Downloads the extension, or tells that it isn't available. */
export function ExtensionDownload({ extension, children }: ExtensionDownloadProps) {
  const [problem, setProblem] = useState<Sentence>("");
  const archive = archiveOf(extension);

  const download = async (event: MouseEvent) => {
    event.preventDefault();
    const found = await downloadProblem(archive);
    setProblem(found);
    if (!found) location.assign(archive);
  };

  return (
    <div className="grid justify-items-start gap-2">
      <a href={archive} download onClick={download} className={buttonClass()}>
        <Download size={18} aria-hidden="true" />
        {children}
      </a>
      <Problem text={problem} />
    </div>
  );
}
