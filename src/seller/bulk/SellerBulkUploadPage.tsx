import type { ReactNode } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { SellerFrame } from "../../frame/seller/SellerFrame";
import { toCsv } from "../../lib/csv";
import { downloadCsv, downloadFile } from "../../lib/download";
import type { Bilingual } from "../../lib/sentence";
import { useOutcomeInView } from "../../lib/use-outcome-in-view";
import { counted } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { Notice } from "../../widgets/Notice";
import { SELLER_DRAFTS } from "../product-list";
import { buildXlsx } from "../sheet/write-xlsx";
import { CheckedSheet } from "./CheckedSheet";
import { BULK_MAX_PRODUCTS, BULK_MAX_ROWS } from "./columns";
import { FileZone } from "./FileZone";
import { templateRows, templateSheets } from "./template";
import { useBulkUpload } from "./use-bulk-upload";

/** Creates product drafts from a seller's spreadsheet. */
export function SellerBulkUploadPage() {
  const { t } = useLang();
  return (
    <SellerFrame
      title="Bulk upload — Zem Shop Seller Center — Zemora"
      description="Add many Zem Shop products at once from an Excel or CSV file."
      active="products"
      current={t("Bulk upload", "একসাথে অনেক পণ্য")}
      parent={{ label: t("Products", "পণ্য"), to: sellerPaths.products }}
    >
      <h1 className="text-xl md:text-2xl">{t("Bulk upload", "একসাথে অনেক পণ্য")}</h1>
      <p className="mt-1 mb-5 max-w-3xl text-muted">
        {t(
          "Add many products at once from Excel. They’re saved as drafts; add photos to each and submit it for review.",
          "Excel থেকে একসাথে অনেক পণ্য যোগ করুন। আগে ড্রাফট হিসেবে সেভ হয়, তারপর প্রতিটিতে ছবি দিয়ে জমা দিন।",
        )}
      </p>
      <BulkUpload />
    </SellerFrame>
  );
}

function BulkUpload() {
  const { t } = useLang();
  const { state, problem, choose, create, reset } = useBulkUpload();
  if (state.kind === "finished") return <Finished {...state} onReset={reset} />;
  return (
    <div className="grid grid-cols-1 gap-4">
      <Step number={1} title={t("Download the template", "নমুনা ফাইল ডাউনলোড করুন")}>
        <TemplateDownloads />
      </Step>
      <Step number={2} title={t("Upload your filled file", "পূরণ করা ফাইল আপলোড করুন")}>
        <FileZone state={state} onChoose={choose} />
        <Problem text={problem} className="mt-3" />
      </Step>
      {"result" in state && (
        <Step number={3} title={t("Check and create drafts", "দেখে নিয়ে ড্রাফট তৈরি করুন")}>
          <CheckedSheet state={state} onCreate={create} onReset={reset} />
        </Step>
      )}
    </div>
  );
}

const Step = ({
  number,
  title,
  children,
}: {
  number: number;
  title: string;
  children: ReactNode;
}) => (
  <section className="min-w-0 rounded-card border border-line p-4 md:p-5">
    <h2 className="mb-3 flex items-center gap-2.5 text-lg">
      <span className="flex size-7 shrink-0 items-center justify-center rounded-full bg-shop text-shop-on text-sm">
        {number}
      </span>
      {title}
    </h2>
    {children}
  </section>
);

const XLSX_TYPE = "application/vnd.openxmlformats-officedocument.spreadsheetml.sheet";

function TemplateDownloads() {
  const { t, say, bn } = useLang();
  return (
    <>
      <p className="max-w-3xl text-sm">
        {bn ? (
          <>
            প্রতিটি পণ্য এক সারিতে লিখুন। একাধিক রং বা সাইজ থাকলে প্রতিটি অপশন আলাদা সারিতে দিন, সবগুলোতে একই{" "}
            <b lang="en">product_code</b>। কোন কলামে কী লিখবেন আর কোন কোন ক্যাটাগরি আছে, “How to fill”
            শিটে পাবেন। এক ফাইলে সর্বোচ্চ {BULK_MAX_ROWS}টি সারি ও {BULK_MAX_PRODUCTS}টি পণ্য।
          </>
        ) : (
          <>
            One row per product. For a product in several colours or sizes, give each option its own
            row with the same <b>product_code</b>. The “How to fill” sheet explains every column and
            lists the categories. Up to {BULK_MAX_ROWS} rows / {BULK_MAX_PRODUCTS} products per
            file.
          </>
        )}
      </p>
      <div className="mt-4 flex flex-wrap gap-2">
        <button
          type="button"
          onClick={() =>
            downloadFile(
              "zemora-products-template.xlsx",
              new Blob([buildXlsx(templateSheets(say))], { type: XLSX_TYPE }),
            )
          }
          className={buttonClass("shop")}
        >
          {t("Download Excel template (.xlsx)", "Excel ফাইল ডাউনলোড করুন (.xlsx)")}
        </button>
        <button
          type="button"
          onClick={() => downloadCsv("zemora-products-template.csv", toCsv(templateRows()))}
          className={buttonClass("plain")}
        >
          {t("CSV version", "CSV ফাইল")}
        </button>
      </div>
    </>
  );
}

type FinishedProps = { created: number; failed: Bilingual[]; onReset: () => void };

function Finished({ created, failed, onReset }: FinishedProps) {
  const { t, say, bn } = useLang();
  // The page has become shorter, so the answer may be above the window.
  const outcome = useOutcomeInView(true);
  return (
    <div ref={outcome} className="grid max-w-3xl scroll-mt-20 grid-cols-1 gap-4 outline-none">
      <Notice tone={created > 0 ? "success" : "info"} role="status">
        <h2 className="text-lg">
          {t(`${counted(created, "draft")} created`, `${created}টি ড্রাফট তৈরি হয়েছে`)}
        </h2>
        <p className="mt-1">
          {bn ? (
            <>
              এবার পণ্যের তালিকা থেকে প্রতিটি ড্রাফট খুলে ছবি দিন, তারপর <b>জমা দিন</b> চাপুন। ক্রেতারা ড্রাফট দেখেন
              না।
            </>
          ) : (
            <>
              Next: open each draft in Products, add photos and press <b>Submit for Review</b>.
              Drafts aren’t visible to buyers.
            </>
          )}
        </p>
      </Notice>
      {failed.length > 0 && (
        <Notice tone="problem" role="alert">
          <p>
            {t(
              `${failed.length} could not be saved — try uploading just those rows again:`,
              `${failed.length}টি সেভ হয়নি। শুধু এই সারিগুলো আবার আপলোড করুন:`,
            )}
          </p>
          <ul className="wrap-anywhere mt-2 list-disc pl-5">
            {failed.map((failure) => (
              <li key={failure.en}>{say(failure)}</li>
            ))}
          </ul>
        </Notice>
      )}
      <div className="flex flex-wrap gap-2">
        <Link to={SELLER_DRAFTS} className={buttonClass("shop")}>
          {t("Go to Products → add photos", "পণ্যের তালিকায় গিয়ে ছবি দিন")}
        </Link>
        <button type="button" onClick={onReset} className={buttonClass("plain")}>
          {t("Upload another file", "আরেকটি ফাইল আপলোড করুন")}
        </button>
      </div>
    </div>
  );
}
