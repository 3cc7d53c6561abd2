import { FIGURES } from "../pages/figures";

type ProhibitedGroup = {
  title: string;
  icon: string;
  titleCls: string;
  items: { icon: string; name: string }[];
};

/** What may come from Japan to Bangladesh, and what not. */
export const PROHIBITED_GROUPS: ProhibitedGroup[] = [
  {
    title: "Strictly Prohibited",
    icon: "🚫",
    titleCls: "text-page-rose",
    items: [
      { icon: "💊", name: "Illegal drugs & narcotics" },
      { icon: "🔫", name: "Weapons, firearms, ammunition" },
      { icon: "💣", name: "Explosives & flammable materials" },
      { icon: "☠️", name: "Toxic or hazardous chemicals" },
      { icon: "🪙", name: "Counterfeit goods or currency" },
      { icon: "🔞", name: "Obscene or illegal content" },
      { icon: "🐾", name: "Endangered animal products" },
    ],
  },
  {
    title: "Restricted (Need Declaration)",
    icon: "⚠️",
    titleCls: "text-page-indigo",
    items: [
      { icon: "💊", name: "Prescription medicine (need prescription copy)" },
      { icon: "🍶", name: "Alcohol (limited quantity)" },
      { icon: "🚬", name: "Tobacco products (personal use only)" },
      { icon: "🔋", name: "Lithium batteries (must be in device)" },
      { icon: "🧴", name: "Liquids over 100ml (check-in only)" },
      { icon: "🌿", name: "Plants, seeds, soil" },
      { icon: "🥩", name: "Fresh food, meat, dairy" },
    ],
  },
  {
    title: "Allowed ✓",
    icon: "✅",
    titleCls: "text-page-emerald",
    items: [
      { icon: "📱", name: "Electronics (phones, laptops, cameras)" },
      { icon: "👕", name: "Clothing & shoes" },
      { icon: "💄", name: "Cosmetics & skincare (sealed)" },
      { icon: "🍫", name: "Packaged snacks & chocolate" },
      { icon: "📄", name: "Documents & books" },
      { icon: "💍", name: `Jewelry (declare if over ${FIGURES.customs.declaredJewelry})` },
      { icon: "🎮", name: "Gaming consoles & accessories" },
      { icon: "⌚", name: "Watches & accessories" },
    ],
  },
];
