/*
 * Tells a customer in English or Bengali to wait with paying until customs are checked. It only
 * displays text; the caller decides when it appears and for how many items.
 */
import { useLang } from "../base/lang";
import { Notice } from "../widgets/Notice";

/** Stands in for the payment box while staff find out what customs an order costs. */
export function CustomsHoldNote({ count = 1 }: { count?: number }) {
  const { t } = useLang();
  // The Bengali words already carry the case ending that the sentence below needs, so they fit
  // only that place.
  const items = count > 1 ? t("these items", "এই পণ্যগুলোতে") : t("this item", "এই পণ্যে");
  return (
    <Notice tone="warning" role="status">
      <b className="block text-base">
        {t(
          "Please don’t pay yet — Zemora is checking the customs",
          "এখনই টাকা পাঠাবেন না — Zemora কাস্টমস যাচাই করছে",
        )}
      </b>
      <p className="mt-1">
        {t(
          `Bangladesh customs may apply to ${items}. Zemora confirms the amount (or that there is none) and messages you the final total, usually within a few hours. Then you can pay here.`,
          `${items} কাস্টমসের শুল্ক লাগতে পারে। লাগবে কি না, লাগলে কত, Zemora তা দেখে মোট কত দিতে হবে জানাবে, সাধারণত কয়েক ঘণ্টার মধ্যে। তারপর এখানেই পেমেন্ট করতে পারবেন।`,
        )}
      </p>
    </Notice>
  );
}
