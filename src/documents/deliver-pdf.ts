import { downloadFile } from "../lib/download";
import { Refused } from "../lib/result";
import type { Sentence } from "../lib/sentence";
import { isNativeApp } from "../platform/phone-app";
import { PRODUCT_DOMAIN } from "../platform/settings";
import type { Pdf } from "./pdf/page";

/** The document as it travels with a letter. */
export const pdfToBase64 = (pdf: Pdf): string => {
  const address = pdf.output("datauristring");
  return address.slice(address.indexOf(",") + 1);
};

type Device = {
  /** Offers what is shared to other apps. */
  isPhone: boolean;
  isApple: boolean;
  /** Opened from the home screen, without a browser around it. */
  isInstalled: boolean;
};

function readDevice(): Device {
  const { userAgent, maxTouchPoints } = navigator;
  // Apple's tablets call themselves computers.
  const isApple =
    /iPhone|iPad|iPod/i.test(userAgent) || (/Macintosh/.test(userAgent) && maxTouchPoints > 1);
  return {
    isApple,
    isPhone: isApple || /Android|Mobi/i.test(userAgent),
    isInstalled:
      window.matchMedia?.("(display-mode: standalone)").matches === true ||
      (navigator as { standalone?: boolean }).standalone === true,
  };
}

/** Opens the device's sheet for sharing; null when it has none, or it fails. */
async function share(file: File): Promise<"shared" | "cancelled" | null> {
  const content = { files: [file], title: file.name };
  try {
    if (!navigator.canShare?.(content)) return null;
    await navigator.share(content);
    return "shared";
  } catch (error) {
    return (error as Error).name === "AbortError" ? "cancelled" : null;
  }
}

/** What became of a document; "unsupported" where files can be neither shared nor saved. */
export type PdfDelivery = "shared" | "cancelled" | "unsupported" | "saved";

/** Hands a finished document to whoever has asked for it. */
export async function deliverPdf(pdf: Pdf, fileName: string): Promise<PdfDelivery> {
  const { isPhone, isApple, isInstalled } = readDevice();
  const content = pdf.output("blob");
  if (isNativeApp() || isInstalled || isPhone) {
    const outcome = await share(new File([content], fileName, { type: "application/pdf" }));
    if (outcome) return outcome;
  }
  if (isNativeApp() || (isInstalled && isApple)) return "unsupported";
  downloadFile(fileName, content);
  return "saved";
}

const CANT_SAVE: Sentence = {
  en: `This app can’t save files. Open ${PRODUCT_DOMAIN} in Chrome or Safari and download it there — or take a screenshot of this page.`,
  bn: `এই অ্যাপে ফাইল সেভ করা যায় না। Chrome বা Safari-তে ${PRODUCT_DOMAIN} খুলে সেখান থেকে ডাউনলোড করুন, অথবা এই পেজের স্ক্রিনশট নিন।`,
};

/** As `deliverPdf`, and refuses where no file can be kept. */
export async function savePdf(pdf: Pdf, fileName: string): Promise<void> {
  if ((await deliverPdf(pdf, fileName)) === "unsupported") throw new Refused(CANT_SAVE);
}

/**
 * Opens a tab for a document that is still to be drawn: browsers allow that only while a button is being
 * pressed. Null on phones, where a document is better kept than shown.
 */
export function openPdfTab(): Window | null {
  const { isPhone, isInstalled } = readDevice();
  const tab = isPhone || isInstalled || isNativeApp() ? null : window.open("", "_blank");
  if (tab) tab.document.title = "Drawing the document…";
  return tab;
}

/** Shows a finished document in its tab. Where there is none any more, it is delivered; answers false. */
export async function showPdf(pdf: Pdf, fileName: string, tab: Window | null): Promise<boolean> {
  if (!tab || tab.closed) {
    await deliverPdf(pdf, fileName);
    return false;
  }
  tab.location.replace(URL.createObjectURL(pdf.output("blob")));
  return true;
}
