/*
 * Asks for the seller's business address and for the place where stock is kept. Both parts use
 * DistrictSelect, which offers Bangladesh and Japan in a single list. The answers belong to the
 * form: fields show its values and report a change through setKyc with the one key that changed. A
 * checkbox says that both places are the same and hides the second set of fields.
 */
import { JP_PREFECTURES } from "../../auction/prefectures";
import { useLang } from "../../base/lang";
import { BANGLADESH_DISTRICTS } from "../../lib/districts";
import type { Sentence } from "../../lib/sentence";
import { Checkbox } from "../../widgets/Checkbox";
import { Select } from "../../widgets/Select";
import { TextArea } from "../../widgets/TextArea";
import { TextField } from "../../widgets/TextField";
import type { ApplicationState } from "./use-application";

/**
 * The string is the stored name of the district, not its translated label; it is empty until
 * something is chosen.
 */
type DistrictSelectProps = {
  value: string;
  /**
   * A sentence rather than a string, so that the message can be shown in either language.
   */
  error?: Sentence | undefined;
  onChange: (district: string) => void;
};

/**
 * Built once when the module loads. An entry "Osaka" becomes "Osaka, Japan", and that full text is
 * the stored answer. Changing the suffix would leave earlier answers without a matching option.
 */
const PREFECTURES = JP_PREFECTURES.map((name) => `${name}, Japan`);

/** The districts of Bangladesh, then the prefectures of Japan. */
function DistrictSelect({ value, error, onChange }: DistrictSelectProps) {
  // Here place makes the label for the current language, while the option keeps the original name
  // as its value.
  const { t, place } = useLang();
  // The first option has an empty value, which matches an unanswered question. Without it the list
  // would have no entry for "nothing chosen yet".
  return (
    <Select
      label={t("District, or prefecture in Japan", "জেলা, অথবা জাপানের প্রিফেকচার")}
      optional={false}
      error={error}
      value={value}
      options={[
        ["", t("Choose district", "জেলা বেছে নিন")],
        ...[...BANGLADESH_DISTRICTS, ...PREFECTURES].map((name) => [name, place(name)] as const),
      ]}
      onChange={onChange}
    />
  );
}

export function SellerAddressStep({ form }: { form: ApplicationState }) {
  const { t } = useLang();
  // Business and stock answers have separate keys in the same object, so the two district lists
  // can't overwrite each other.
  const { answers, problems, setKyc } = form;
  const { kyc } = answers;
  // Ticking the checkbox changes just its own flag. The stock fields leave the page, but nothing
  // here clears what was typed in them, so readers of the answers must check stockSameAsBusiness
  // before they use the stock address, as the review step does. The two heading ids name their
  // sections for screen readers and must match the aria-labelledby values.
  return (
    <>
      <section aria-labelledby="business-address" className="grid gap-4">
        <h4 id="business-address" className="font-semibold">
          {t("Business / contact address", "ব্যবসার / যোগাযোগের ঠিকানা")}
        </h4>
        <div className="grid gap-4 sm:grid-cols-2">
          <DistrictSelect
            value={kyc.businessDistrict}
            error={problems.businessDistrict}
            onChange={(businessDistrict) => setKyc({ businessDistrict })}
          />
          <TextField
            label={t("Area / thana, or city", "এলাকা / থানা, বা শহর")}
            optional={false}
            placeholder={t("e.g. Vavidu", "যেমন ভাভিদু")}
            value={kyc.businessArea}
            error={problems.businessArea}
            onChange={(businessArea) => setKyc({ businessArea })}
          />
        </div>
        <TextArea
          label={t("Full address", "পুরো ঠিকানা")}
          optional={false}
          placeholder={t(
            "House / shop no., road, sector, landmark",
            "বাসা / দোকান নম্বর, রোড, সেক্টর, কাছের পরিচিত জায়গা",
          )}
          autoComplete="street-address"
          value={kyc.businessAddress}
          error={problems.businessAddress}
          onChange={(businessAddress) => setKyc({ businessAddress })}
        />
      </section>
      <section aria-labelledby="stock-location" className="grid gap-4 border-line border-t pt-5">
        <div>
          <h4 id="stock-location" className="font-semibold">
            {t("Stock location", "পণ্য কোথায় রাখেন")}
          </h4>
          <p className="mt-1 text-muted text-sm">
            {t(
              "Where your products are stored and picked up from. It helps Zemora plan pickup and delivery times. Buyers only see the district.",
              "যেখানে পণ্য রাখেন আর যেখান থেকে কুরিয়ার নেবে। ডেলিভারির সময় ঠিক করতে এটি লাগে। ক্রেতারা শুধু জেলা দেখেন।",
            )}
          </p>
          <Checkbox
            checked={kyc.stockSameAsBusiness}
            onChange={(stockSameAsBusiness) => setKyc({ stockSameAsBusiness })}
          >
            {t("Stock is kept at the business address", "পণ্য ব্যবসার ঠিকানাতেই থাকে")}
          </Checkbox>
        </div>
        {!kyc.stockSameAsBusiness && (
          <>
            <div className="grid gap-4 sm:grid-cols-2">
              <DistrictSelect
                value={kyc.stockDistrict}
                error={problems.stockDistrict}
                onChange={(stockDistrict) => setKyc({ stockDistrict })}
              />
              <TextField
                label={t("Area / thana, or city", "এলাকা / থানা, বা শহর")}
                optional={false}
                placeholder={t("e.g. Mirpur", "যেমন মিরপুর")}
                value={kyc.stockArea}
                error={problems.stockArea}
                onChange={(stockArea) => setKyc({ stockArea })}
              />
            </div>
            <TextArea
              label={t("Warehouse / stock address", "গুদাম / পণ্য রাখার ঠিকানা")}
              optional={false}
              placeholder={t("Warehouse, shop or home address", "গুদাম, দোকান বা বাসার ঠিকানা")}
              value={kyc.stockAddress}
              error={problems.stockAddress}
              onChange={(stockAddress) => setKyc({ stockAddress })}
            />
          </>
        )}
      </section>
    </>
  );
}
