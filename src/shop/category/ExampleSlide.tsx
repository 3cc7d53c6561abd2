/*
 * Presents one example product from the built list in the same `SpotlightSlide` layout as the best
 * sellers. It carries no rank or sales note, and its badge and text say that the item isn't in
 * stock, so that nobody takes it for a shop product. The button follows the example's own `to`.
 */
import type { ShopDepartment } from "../../base/departments";
import { useLang } from "../../base/lang";
import { formatYen } from "../../lib/money";
import type { CategoryExample } from "./category-examples.built";
import { SpotlightSlide } from "./SpotlightSlide";

type ExampleSlideProps = {
  department: ShopDepartment;
  example: CategoryExample;
  isFirst: boolean;
};

/**
 * Without a yen price, or with 0, the sentence about the price in Japan is dropped and only the
 * stock text remains.
 */
export function ExampleSlide({
  department,
  example: { title, image, alt, jpy, to },
  isFirst,
}: ExampleSlideProps) {
  const { t } = useLang();
  return (
    <SpotlightSlide
      department={department}
      badge={t("Example · available via Zem Proxy", "উদাহরণ · Zem Proxy দিয়ে আনা যায়")}
      title={title}
      action={{ text: t("Get a quote", "কোটেশন নিন"), to, color: "proxy" }}
      image={image}
      alt={alt}
      isFirst={isFirst}
    >
      <p className="text-muted text-sm">
        {jpy && (
          <>
            {t("About", "জাপানে প্রায়")} <b className="text-ink">{formatYen(jpy)}</b>
            {t(" in Japan. ", "। ")}
          </>
        )}
        {t(
          "Not in Zem Shop stock yet — Zemora can buy it in Japan for you.",
          "Zem Shop-এর স্টকে এখনো নেই, Zemora আপনার জন্য জাপানে কিনতে পারে।",
        )}
      </p>
    </SpotlightSlide>
  );
}
