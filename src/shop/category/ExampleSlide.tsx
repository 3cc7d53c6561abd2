import { formatYen } from "../../lib/money";
import type { ShopDepartment } from "../departments";
import type { CategoryExample } from "./category-examples.built";
import { SpotlightSlide } from "./SpotlightSlide";

type ExampleSlideProps = {
  department: ShopDepartment;
  example: CategoryExample;
  isFirst: boolean;
};

export const ExampleSlide = ({
  department,
  example: { title, image, alt, jpy, to },
  isFirst,
}: ExampleSlideProps) => (
  <SpotlightSlide
    department={department}
    badge="Example · available via Zem Proxy"
    title={title}
    action={{ text: "Get a quote", to, color: "proxy" }}
    image={image}
    alt={alt}
    isFirst={isFirst}
  >
    <p className="text-muted text-sm">
      {jpy && (
        <>
          About <b className="text-ink">{formatYen(jpy)}</b> in Japan.{" "}
        </>
      )}
      Not in Zem Shop stock yet — Zemora can buy it in Japan for you.
    </p>
  </SpotlightSlide>
);
