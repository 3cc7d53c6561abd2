/*
 * Wraps the filter panel in a modal with a footer. The panel's props pass straight through, so a
 * press in the sheet calls the same `change` as one in the side panel. The parent holds the open
 * state and the sheet only asks to be closed.
 */
import { useLang } from "../../base/lang";
import { formatNumber } from "../../lib/numbers";
import { buttonClass } from "../../widgets/button-class";
import { Modal } from "../../widgets/Modal";
import { CLEARED_FILTERS, countActiveFilters } from "./browse-filters";
import { FilterPanel, type FilterPanelProps } from "./FilterPanel";

type FilterSheetProps = FilterPanelProps & {
  open: boolean;
  onClose: () => void;
  /** The number of products that match the filters. */
  total: number;
};

/** The filters on small screens, in a sheet from the bottom. Changes apply immediately. */
export function FilterSheet({ open, onClose, total, ...panel }: FilterSheetProps) {
  const { t } = useLang();
  // `panel` stays whole because `FilterPanel` needs all of it; the footer reads three of its
  // fields.
  const { filters, change, isLocked } = panel;
  const count = formatNumber(total);
  // The result button has nothing to submit and just closes the sheet. Its plural depends on
  // `total` itself, since `count` is already formatted text.
  return (
    <Modal
      open={open}
      onClose={onClose}
      title={t("Filters", "ফিল্টার")}
      place="side"
      footer={
        <>
          {countActiveFilters(filters, isLocked) > 0 && (
            <button
              type="button"
              onClick={() => change(CLEARED_FILTERS)}
              className={buttonClass("plain")}
            >
              {t("Clear all", "সব মুছুন")}
            </button>
          )}
          <button type="button" onClick={onClose} className={`${buttonClass()} grow`}>
            {t(`Show ${count} ${total === 1 ? "result" : "results"}`, `${count}টি পণ্য দেখুন`)}
          </button>
        </>
      }
    >
      <FilterPanel {...panel} />
    </Modal>
  );
}
