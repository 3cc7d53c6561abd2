import { X } from "lucide-react";
import { useLang } from "../../base/lang";
import { formatNumber } from "../../lib/numbers";
import { buttonClass } from "../../widgets/button-class";
import { Modal } from "../../widgets/Modal";
import { countActiveFilters, NO_CHOICES } from "./browse-filters";
import { FilterPanel, type FilterPanelProps } from "./FilterPanel";

type FilterSheetProps = FilterPanelProps & {
  open: boolean;
  onClose: () => void;
  /** How many products the filters find. */
  total: number;
};

/** The filters on a small screen: they rise from its bottom and work at once. */
export function FilterSheet({ open, onClose, total, ...panel }: FilterSheetProps) {
  const { t } = useLang();
  const { filters, change, isLocked } = panel;
  const title = t("Filters", "ফিল্টার");
  const count = formatNumber(total);
  return (
    <Modal
      open={open}
      onClose={onClose}
      label={title}
      className="mb-0! max-h-[88dvh]! w-full! max-w-none! rounded-b-none! transition-transform duration-200 starting:translate-y-full"
    >
      <div className="flex max-h-[88dvh] flex-col">
        <div className="flex items-center gap-2 border-line border-b py-1 pr-1 pl-4">
          {/* First in the order of the keyboard, so that the focus begins here. */}
          <button
            type="button"
            aria-label={t("Close", "বন্ধ করুন")}
            onClick={onClose}
            className="order-last flex size-11 items-center justify-center rounded-card hover:bg-alt"
          >
            <X size={20} aria-hidden="true" />
          </button>
          <h2 className="mr-auto text-base">{title}</h2>
          {countActiveFilters(filters, isLocked) > 0 && (
            <button
              type="button"
              onClick={() => change(NO_CHOICES)}
              className="min-h-11 px-2 font-semibold text-sm underline underline-offset-4"
            >
              {t("Clear all", "সব মুছুন")}
            </button>
          )}
        </div>
        <div className="flex-1 overflow-y-auto overscroll-contain px-4 pt-4">
          <FilterPanel {...panel} />
        </div>
        <div className="border-line border-t p-3 pb-[max(0.75rem,env(safe-area-inset-bottom))]">
          <button type="button" onClick={onClose} className={`${buttonClass()} w-full`}>
            {t(`Show ${count} ${total === 1 ? "result" : "results"}`, `${count}টি পণ্য দেখুন`)}
          </button>
        </div>
      </div>
    </Modal>
  );
}
