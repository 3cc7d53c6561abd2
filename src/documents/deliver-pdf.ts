import { downloadFile } from "../lib/download";
import { Refused } from "../lib/result";
import type { Sentence } from "../lib/sentence";
import { isNativeApp } from "../platform/phone-app";
import { PRODUCT_DOMAIN } from "../platform/settings";
import type { Pdf } from "./pdf/page";

/** Encodes a PDF as an e-mail attachment. */
export const pdfToBase64 = (pdf: Pdf): string => {
  const address = pdf.output("datauristring");
  return address.slice(address.indexOf(",") + 1);
};

type Device = {
  /** Phones can share a file with other apps. */
  isPhone: boolean;
  isApple: boolean;
  /** Opened as an installed app, without the browser's toolbar. */
  isInstalled: boolean;
};

function readDevice(): Device {
  const { userAgent, maxTouchPoints } = navigator;
  // iPads identify themselves as Mac computers.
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

/** Opens the device's share dialog; null when that isn't supported or fails. */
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

/**
 * The result of delivering a PDF; "unsupported" when the device can neither share nor save files.
 */
export type PdfDelivery = "shared" | "cancelled" | "unsupported" | "saved";

/** Shares or downloads a finished PDF, whichever the device supports. */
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

/** As `deliverPdf`, but throws when the device can't save files. */
export async function savePdf(pdf: Pdf, fileName: string): Promise<void> {
  if ((await deliverPdf(pdf, fileName)) === "unsupported") throw new Refused(CANT_SAVE);
}

/**
 * Opens a tab for a PDF that isn't ready yet, because browsers allow new tabs only during a
 * click. Null on phones, which share or save the PDF instead.
 */
export function openPdfTab(): Window | null {
  const { isPhone, isInstalled } = readDevice();
  const tab = isPhone || isInstalled || isNativeApp() ? null : window.open("", "_blank");
  if (tab) tab.document.title = "Drawing the document…";
  return tab;
}

/**
 * Shows a finished PDF in its tab. If the tab is closed, it is shared or downloaded and the
 * result is false.
 */
export async function showPdf(pdf: Pdf, fileName: string, tab: Window | null): Promise<boolean> {
  if (!tab || tab.closed) {
    await deliverPdf(pdf, fileName);
    return false;
  }
  tab.location.replace(URL.createObjectURL(pdf.output("blob")));
  return true;
}
