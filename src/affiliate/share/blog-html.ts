const ENTITIES: Record<string, string> = { "&": "&amp;", "<": "&lt;", '"': "&quot;" };

const escaped = (text: string): string => text.replace(/[&<"]/g, (sign) => ENTITIES[sign] ?? sign);

type Product = {
  link: string;
  title: string;
  /** An absolute URL, because the HTML is used on other sites. Null without a picture. */
  imageUrl: string | null;
};

/** The HTML of a product link with a picture, for the affiliate's own website. */
export function blogHtml({ link, title, imageUrl }: Product): string {
  const [address, name] = [link, title].map(escaped);
  const picture = imageUrl
    ? `<img src="${escaped(imageUrl)}" alt="${name}" width="240" style="display:block;border-radius:8px"><br>`
    : "";
  return `<a href="${address}" target="_blank" rel="noopener">${picture}${name} — Zemora</a>`;
}
