import type { ReactNode } from "react";
import { Link } from "react-router";
import { sellerPaths } from "../../base/paths";
import { SellerFrame } from "../../frame/seller/SellerFrame";
import { toCsv } from "../../lib/csv";
import { downloadCsv, downloadFile } from "../../lib/download";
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
export const SellerBulkUploadPage = () => (
  <SellerFrame
    title="Bulk upload — Zem Shop Seller Center — Zemora"
    description="Add many Zem Shop products at once from an Excel or CSV file."
    active="products"
    current="Bulk upload"
    parent={{ label: "Products", to: sellerPaths.products }}
  >
    <h1 className="text-xl md:text-2xl">Bulk upload</h1>
    <p className="mt-1 mb-5 max-w-3xl text-muted">
      Add many products at once from Excel. They’re saved as drafts; add photos to each and submit
      it for review.
    </p>
    <BulkUpload />
  </SellerFrame>
);

function BulkUpload() {
  const { state, problem, choose, create, reset } = useBulkUpload();
  if (state.kind === "finished") return <Finished {...state} onReset={reset} />;
  return (
    <div className="grid grid-cols-1 gap-4">
      <Step number={1} title="Download the template">
        <TemplateDownloads />
      </Step>
      <Step number={2} title="Upload your filled file">
        <FileZone state={state} onChoose={choose} />
        <Problem text={problem} className="mt-3" />
      </Step>
      {"result" in state && (
        <Step number={3} title="Check and create drafts">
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

const TemplateDownloads = () => (
  <>
    <p className="max-w-3xl text-sm">
      One row per product. For a product in several colours or sizes, give each option its own row
      with the same <b>product_code</b>. The “How to fill” sheet explains every column and lists the
      categories. Up to {BULK_MAX_ROWS} rows / {BULK_MAX_PRODUCTS} products per file.
    </p>
    <div className="mt-4 flex flex-wrap gap-2">
      <button
        type="button"
        onClick={() =>
          downloadFile(
            "zemora-products-template.xlsx",
            new Blob([buildXlsx(templateSheets())], { type: XLSX_TYPE }),
          )
        }
        className={buttonClass("shop")}
      >
        Download Excel template (.xlsx)
      </button>
      <button
        type="button"
        onClick={() => downloadCsv("zemora-products-template.csv", toCsv(templateRows()))}
        className={buttonClass("plain")}
      >
        CSV version
      </button>
    </div>
  </>
);

type FinishedProps = { created: number; failed: string[]; onReset: () => void };

const Finished = ({ created, failed, onReset }: FinishedProps) => (
  <div className="grid max-w-3xl grid-cols-1 gap-4">
    <Notice tone={created > 0 ? "success" : "info"} role="status">
      <h2 className="text-lg">{counted(created, "draft")} created</h2>
      <p className="mt-1">
        Next: open each draft in Products, add photos and press <b>Submit for Review</b>. Drafts
        aren’t visible to buyers.
      </p>
    </Notice>
    {failed.length > 0 && (
      <Notice tone="problem" role="alert">
        <p>{failed.length} could not be saved — try uploading just those rows again:</p>
        <ul className="wrap-anywhere mt-2 list-disc pl-5">
          {failed.map((failure) => (
            <li key={failure}>{failure}</li>
          ))}
        </ul>
      </Notice>
    )}
    <div className="flex flex-wrap gap-2">
      <Link to={SELLER_DRAFTS} className={buttonClass("shop")}>
        Go to Products → add photos
      </Link>
      <button type="button" onClick={onReset} className={buttonClass("plain")}>
        Upload another file
      </button>
    </div>
  </div>
);
