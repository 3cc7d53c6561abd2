import {
  Boxes,
  CalendarSync,
  Camera,
  FlaskConical,
  Link2,
  type LucideIcon,
  SearchCheck,
} from "lucide-react";

type HelpOption = {
  Icon: LucideIcon;
  title: string;
  body: string;
  /** As the form offers it, and as it is stored. */
  label: string;
};

/** What a business can ask Zemora to do for it in Japan. */
export const HELP_OPTIONS: readonly HelpOption[] = [
  {
    Icon: SearchCheck,
    title: "We find it for you",
    body: "Send a photo, brand or description. We find the product, or a Japanese supplier who has it.",
    label: "Find products or suppliers",
  },
  {
    Icon: Link2,
    title: "Buy from your links",
    body: "Send links from any Japanese store or marketplace. We buy exactly what you choose.",
    label: "Buy from my links",
  },
  {
    Icon: Camera,
    title: "Check with photos",
    body: "Ask for photos of your goods at our Japan office before they ship.",
    label: "Quality check with photos",
  },
  {
    Icon: Boxes,
    title: "One combined shipment",
    body: "Goods from different stores packed together, so you pay delivery once.",
    label: "Combine into one shipment",
  },
  {
    Icon: FlaskConical,
    title: "Sample before bulk",
    body: "Try one piece first, then place the full order on the same terms.",
    label: "Sample before bulk",
  },
  {
    Icon: CalendarSync,
    title: "Monthly restock",
    body: "Send the same list every month and we reorder it on your agreed terms.",
    label: "Regular monthly restock",
  },
];
