import { JAPAN_OFFICE } from "../platform/operator";

/**
 * The office's address in one line, such as "〒330-0000 埼玉県… · Haruka Sato (Zemora) ·
 * 048-000-0000".
 */
export const japanOfficeLine = (): string => {
  const { postal, address, name, phone } = JAPAN_OFFICE;
  return `〒${postal} ${address} · ${name} · ${phone}`;
};
