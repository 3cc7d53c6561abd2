/*
 * Draws one slide: chip, two-part heading, text and two links on the left, and a framed example
 * product on the right. The slide's service is the key for everything coloured or pictured: it
 * picks the main button's look, the image and the theme of the picture's frame. The component
 * holds no state; the carousel passes the content and tells which slide the visitor meets first,
 * and that flag sets both the heading level and how eagerly the image loads.
 */
import { Link } from "react-router";
import { HOME_HERO_IMAGES } from "../../../banners/marketing-samples";
import { SERVICE_THEME } from "../../../base/tokens";
import { buttonClass } from "../../../widgets/button-class";
import { ServiceChip } from "../ServiceChip";
import type { ServiceSlide } from "./use-service-slides";

type ServiceSlideViewProps = { slide: ServiceSlide; isFirstSeen: boolean };

export function ServiceSlideView({ slide, isFirstSeen }: ServiceSlideViewProps) {
  // The two parts of the title run on in one line on small screens; from the lg width the second
  // becomes a block and starts its own line.
  const { service, chip, title, body, primary, secondary } = slide;
  // The flag belongs to a fixed slide and not to the current one, so the page keeps a single h1
  // from this carousel and the levels don't change as it turns. The capital letter matters: JSX
  // would take a lowercase name for a literal tag.
  const Title = isFirstSeen ? "h1" : "h2";
  return (
    <div className="grid content-center gap-5 py-5 md:grid-cols-12 md:items-center md:gap-8 md:py-8">
      <div className="md:col-span-7">
        <ServiceChip service={service} note={chip} />
        <Title className="mt-2 text-balance text-xl md:text-2xl lg:mt-4">
          {title[0]} <span className="lg:block">{title[1]}</span>
        </Title>
        <p className="mt-2 max-w-xl text-muted max-md:text-sm lg:mt-4">{body}</p>
        <div className="mt-4 flex flex-wrap gap-2 lg:mt-6 lg:gap-3">
          <Link
            to={primary.to}
            className={`${buttonClass(service)} max-sm:px-2.5! max-sm:text-sm!`}
          >
            {primary.label}
            <primary.icon size={18} aria-hidden="true" />
          </Link>
          <Link
            to={secondary.to}
            className={`${buttonClass("plain")} max-sm:px-2.5! max-sm:text-sm!`}
          >
            {secondary.label}
          </Link>
        </div>
      </div>
      <SlidePicture slide={slide} isFirstSeen={isFirstSeen} />
    </div>
  );
}

/**
 * The image of the first slide is fetched eagerly with high priority, since it is visible at once.
 * Those of the other slides are lazy and low, so that they don't compete with it for bandwidth.
 */
function SlidePicture({ slide: { service, example }, isFirstSeen }: ServiceSlideViewProps) {
  const { src, alt } = HOME_HERO_IMAGES[service];
  const { tintStrong, border, ink } = SERVICE_THEME[service];
  return (
    <div
      className="group relative aspect-4/3 w-full overflow-hidden rounded-card border md:col-span-5 md:ml-auto md:aspect-square md:max-w-104"
      style={{ background: tintStrong, borderColor: border }}
    >
      <img
        src={src}
        alt={alt}
        fetchPriority={isFirstSeen ? "high" : "low"}
        loading={isFirstSeen ? "eager" : "lazy"}
        className="size-full object-cover object-[50%_75%] transition-transform duration-500 group-hover:scale-103"
      />
      <div
        className="never-covered absolute inset-x-3 bottom-3 flex items-end justify-between gap-3 rounded-card border bg-white px-3 py-2 lg:inset-x-5 lg:bottom-5 lg:px-4 lg:py-3"
        style={{ borderColor: border }}
      >
        <div className="min-w-0">
          <p className="truncate text-muted text-xs">{example.kicker}</p>
          <p className="truncate font-semibold text-sm">{example.name}</p>
        </div>
        <div className="shrink-0 text-right">
          <p className="font-bold text-lg tabular-nums">{example.price}</p>
          <p className="font-medium text-xs" style={{ color: ink }}>
            {example.note}
          </p>
        </div>
      </div>
    </div>
  );
}
