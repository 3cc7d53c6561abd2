/*
 * Gives the master admin the category rates editor and everyone else a sentence instead; edits go
 * to changeConfig with the success text.
 */
import { useAdminContext } from "../../../staff/context";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { AffiliateRatesEditor } from "./AffiliateRatesEditor";
import type { AffiliateDesk } from "./use-affiliate-desk";

/**
 * What onSave receives is the pair of earlier and current rates, not a plain set of rates.
 */
export function CategoryRates({ overview: { config }, busy, changeConfig }: AffiliateDesk) {
  const { isMaster } = useAdminContext();
  return (
    <AdminCard>
      {isMaster ? (
        <AffiliateRatesEditor
          config={config}
          busy={busy}
          onSave={(categoryRates) => changeConfig({ categoryRates }, "Category rates saved.")}
        />
      ) : (
        <p>Only the master admin can change the category rates.</p>
      )}
    </AdminCard>
  );
}
