/*
 * Checks how a PDF reaches the user on different devices, by replacing `navigator`, the
 * `Capacitor` global and `window.open`. Downloads are mocked, so a test sees a save as a call of
 * `downloadFile`. That mock is shared by the tests, which is why each run clears it before
 * counting.
 */
import { expect, test, vi } from "vitest";
import { downloadFile } from "../lib/download";
import { deliverPdf, openPdfTab, showPdf } from "./deliver-pdf";
import { createPdf } from "./pdf/page";

vi.mock("../lib/download", () => ({ downloadFile: vi.fn() }));

const WINDOWS = "Mozilla/5.0 (Windows NT 10.0)";
const ANDROID = "Mozilla/5.0 (Linux; Android 14) Mobile";
const TABLET = "Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15)";

/**
 * Imitates a share dialog that rejects with a named error; only the name decides between
 * "cancelled" and falling back to a download.
 */
const refusing = (name: string) => () => Promise.reject(new DOMException("No", name));

test.each<[string, Partial<Navigator> & { standalone?: boolean; inApp?: boolean }, string]>([
  ["a computer", { userAgent: WINDOWS, share: async () => {} }, "saved"],
  ["a phone that shares files", { userAgent: ANDROID, share: async () => {} }, "shared"],
  ["a closed sheet", { userAgent: ANDROID, share: refusing("AbortError") }, "cancelled"],
  [
    "a sheet that doesn't open",
    { userAgent: ANDROID, share: refusing("NotAllowedError") },
    "saved",
  ],
  ["a phone without a sheet", { userAgent: ANDROID }, "saved"],
  ["Apple's tablet", { userAgent: TABLET, maxTouchPoints: 5, share: async () => {} }, "shared"],
  [
    "a site on its home screen",
    { userAgent: TABLET, maxTouchPoints: 5, standalone: true },
    "unsupported",
  ],
  ["the phone app", { userAgent: ANDROID, inApp: true }, "unsupported"],
])("a document on %s", async (_device, { inApp = false, ...device }, outcome) => {
  vi.mocked(downloadFile).mockClear();
  // A row without `share` also gets no `canShare`, as in a browser that lacks file sharing.
  const canShare = "share" in device ? () => true : undefined;
  // The row is spread last, so a tablet's `maxTouchPoints` of 5 replaces the 0. That number is
  // what separates it from a Mac computer.
  vi.stubGlobal("navigator", { maxTouchPoints: 0, canShare, ...device });
  vi.stubGlobal("Capacitor", { isNativePlatform: () => inApp });
  expect(await deliverPdf(await createPdf(), "Zemora-Invoice-1.pdf")).toBe(outcome);
  expect(downloadFile).toHaveBeenCalledTimes(outcome === "saved" ? 1 : 0);
  vi.unstubAllGlobals();
});

test("a document shows in the tab that was opened for it, else it is saved", async () => {
  vi.mocked(downloadFile).mockClear();
  vi.stubGlobal("navigator", { maxTouchPoints: 0, userAgent: WINDOWS });
  URL.createObjectURL = () => "blob:pdf";
  const replace = vi.fn();
  const tab = { closed: false, document: {}, location: { replace } } as unknown as Window;
  const open = vi.spyOn(window, "open").mockReturnValue(tab);
  const pdf = await createPdf();
  expect(await showPdf(pdf, "a.pdf", openPdfTab())).toBe(true);
  expect(replace).toHaveBeenCalledWith("blob:pdf");

  // Null is what a blocked pop-up returns. The PDF is then downloaded, since the stubbed device is
  // still a computer.
  open.mockReturnValue(null);
  expect(await showPdf(pdf, "a.pdf", openPdfTab())).toBe(false);
  expect(downloadFile).toHaveBeenCalledTimes(1);
  vi.stubGlobal("navigator", { maxTouchPoints: 0, userAgent: ANDROID });
  expect(openPdfTab()).toBeNull();
  // The two calls are the opened tab and the blocked one. The phone returns null without trying to
  // open a tab.
  expect(open).toHaveBeenCalledTimes(2);
  vi.unstubAllGlobals();
});
