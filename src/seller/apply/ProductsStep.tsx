import { useLang } from "../../base/lang";
import { SELLER_AVAILABILITY_OPTIONS } from "../seller-application";
import { FormGroup, FormLongText } from "./FormText";
import type { ApplicationState } from "./use-application";

export function ProductsStep({ form }: { form: ApplicationState }) {
  const { t, named } = useLang();
  const { answers, problems, setApp } = form;
  const { app } = answers;
  return (
    <>
      <FormLongText
        label={t("Describe your products", "আপনার পণ্যের কথা লিখুন")}
        hint={t(
          "Brands, where you source them (Japan / Bangladesh), new or used, typical prices.",
          "কোন ব্র্যান্ড, কোথা থেকে আনেন (জাপান / বাংলাদেশ), নতুন না ব্যবহৃত, দাম কেমন।",
        )}
        rows={4}
        value={app.productsDescription}
        error={problems.productsDescription}
        onText={(productsDescription) => setApp({ productsDescription })}
      />
      <FormGroup
        label={t("How do you keep stock up to date?", "স্টকের হিসাব কীভাবে রাখবেন?")}
        error={problems.availability}
      >
        {SELLER_AVAILABILITY_OPTIONS.map((availability) => (
          <label key={availability} className="flex min-h-11 items-center gap-3 text-sm">
            <input
              type="radio"
              name="availability"
              checked={app.availability === availability}
              onChange={() => setApp({ availability })}
              className="size-5 shrink-0 accent-action"
            />
            {named(availability)}
          </label>
        ))}
      </FormGroup>
      <FormLongText
        label={t("Packing & delivery", "প্যাকিং ও ডেলিভারি")}
        optional
        hint={t(
          "How quickly you can pack an order, your usual courier, etc.",
          "কত তাড়াতাড়ি অর্ডার প্যাক করতে পারেন, কোন কুরিয়ারে পাঠান, এসব।",
        )}
        value={app.deliveryNotes}
        onText={(deliveryNotes) => setApp({ deliveryNotes })}
      />
      <FormLongText
        label={t("Anything else?", "আর কিছু জানাতে চান?")}
        optional
        hint={t("Facebook page, website, years in business…", "ফেসবুক পেজ, ওয়েবসাইট, কত বছরের ব্যবসা…")}
        value={app.additionalInfo}
        onText={(additionalInfo) => setApp({ additionalInfo })}
      />
    </>
  );
}
