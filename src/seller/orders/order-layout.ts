type LayoutSection = { title: string; text: string; rows: readonly string[]; note?: string };

/** The sections of an order's page, for the preview without an order. */
export const ORDER_LAYOUT: readonly LayoutSection[] = [
  {
    title: "Order reference and status",
    text: "No reference, status or date is shown, because there is no order record here.",
    rows: [
      "Seller order reference",
      "Fulfilment status",
      "Payment status",
      "Order date",
      "Last updated",
    ],
    note: "Payment status and fulfilment status are separate, and neither is established here.",
  },
  {
    title: "Ordered items",
    text: "No product is shown, because there is no order record here.",
    rows: ["Product", "Seller product reference", "Quantity"],
  },
  {
    title: "Payment and amount breakdown",
    text: "No payment is shown, because there is no order record here.",
    rows: [
      "Item amount",
      "Delivery charge",
      "Commission or fee",
      "Seller payable amount",
      "Payment method",
    ],
    note: "No amount is shown because none is established. An amount that is not established is not a zero balance.",
  },
  {
    title: "Fulfilment and delivery information",
    text: "No delivery is shown, because there is no order record here.",
    rows: [
      "Recipient",
      "Contact",
      "Delivery location",
      "Delivery instructions",
      "Delivery method",
      "Courier",
      "Tracking reference",
    ],
    note: "No customer information is connected. Only the minimum delivery information for an authorised fulfilment task should ever be returned.",
  },
];

export const ORDER_LAYOUT_ACTIONS: readonly { label: string; why: string }[] = [
  { label: "Accept order", why: "There is no order to accept." },
  { label: "Update fulfilment status", why: "There is no order to update." },
  {
    label: "Add tracking details",
    why: "Without an order, no tracking number or address can be entered.",
  },
];
