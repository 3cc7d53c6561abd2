/*
 * Asks what the seller sells, how stock is kept up to date and how orders are packed. Answers are
 * read from the form's app part and go back through setApp, one changed key at a time, so nothing
 * is stored here.
 */
import { useLang } from "../../base/lang";
import { RadioGroup } from "../../widgets/RadioGroup";
import { TextArea } from "../../widgets/TextArea";
import { SELLER_AVAILABILITY_OPTIONS } from "../seller-application";
import type { ApplicationState } from "./use-application";

export function ProductsStep({ form }: { form: ApplicationState }) {
  // Here named gives the text shown for an option, while the option itself is what gets stored.
  // Switching language therefore changes the labels but not the answer.
  const { t, named } = useLang();
  const { answers, problems, setApp } = form;
  const { app } = answers;
  // The description and the stock choice are required and show their problems; the two optional
  // boxes pass none. Options are pairs of stored value and label, and "as const" keeps them as
  // pairs instead of loose arrays.
  return (
    <>
      <TextArea
        label={t("Describe your products", "আপনার পণ্যের কথা লিখুন")}
        optional={false}
        hint={t(
          "Brands, where you source them (Japan / Bangladesh), new or used, typical prices.",
          "কোন ব্র্যান্ড, কোথা থেকে আনেন (জাপান / বাংলাদেশ), নতুন না ব্যবহৃত, দাম কেমন।",
        )}
        rows={4}
        value={app.productsDescription}
        error={problems.productsDescription}
        onChange={(productsDescription) => setApp({ productsDescription })}
      />
      <RadioGroup
        label={t("How do you keep stock up to date?", "স্টকের হিসাব কীভাবে রাখবেন?")}
        optional={false}
        error={problems.availability}
        value={app.availability}
        options={SELLER_AVAILABILITY_OPTIONS.map((name) => [name, named(name)] as const)}
        onChange={(availability) => setApp({ availability })}
        isList
      />
      <TextArea
        label={t("Packing & delivery", "প্যাকিং ও ডেলিভারি")}
        optional
        hint={t(
          "How quickly you can pack an order, your usual courier, etc.",
          "কত তাড়াতাড়ি অর্ডার প্যাক করতে পারেন, কোন কুরিয়ারে পাঠান, এসব।",
        )}
        value={app.deliveryNotes}
        onChange={(deliveryNotes) => setApp({ deliveryNotes })}
      />
      <TextArea
        label={t("Anything else?", "আর কিছু জানাতে চান?")}
        optional
        hint={t("Facebook page, website, years in business…", "ফেসবুক পেজ, ওয়েবসাইট, কত বছরের ব্যবসা…")}
        value={app.additionalInfo}
        onChange={(additionalInfo) => setApp({ additionalInfo })}
      />
    </>
  );
}
