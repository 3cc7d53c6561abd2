import { useLang } from "../../base/lang";
import { Notice } from "../../widgets/Notice";

type CustomsHoldNoteProps = {
  count?: number;
  /** The affected items, when other orders on the page can already be paid. */
  titles?: readonly string[];
};

/** Replaces the payment box while staff find out an order's customs charge. */
export function CustomsHoldNote({ count = 1, titles = [] }: CustomsHoldNoteProps) {
  const { t } = useLang();
  const items = count > 1 ? t("these items", "এই পণ্যগুলোতে") : t("this item", "এই পণ্যে");
  return (
    <Notice tone="warning" role="status">
      <b className="block text-base">
        {t(
          "Please don’t pay yet — Zemora is checking the customs",
          "এখনই টাকা পাঠাবেন না — Zemora কাস্টমস যাচাই করছে",
        )}
      </b>
      {titles.length > 0 && (
        <ul className="mt-1 list-disc pl-5 font-medium">
          {titles.map((title, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two orders may have one title.
            <li key={at}>{title}</li>
          ))}
        </ul>
      )}
      <p className="mt-1">
        {t(
          `Bangladesh customs may apply to ${items}. Zemora confirms the amount (or that there is none) and messages you the final total, usually within a few hours. Then you can pay here.`,
          `${items} কাস্টমসের শুল্ক লাগতে পারে। লাগবে কি না, লাগলে কত, Zemora তা দেখে মোট কত দিতে হবে জানাবে, সাধারণত কয়েক ঘণ্টার মধ্যে। তারপর এখানেই পেমেন্ট করতে পারবেন।`,
        )}
      </p>
    </Notice>
  );
}
