import {
  CreditCard,
  FileText,
  Gavel,
  type LucideIcon,
  MessageCircleWarning,
  Package,
  Plane,
  Settings,
  Tags,
  User,
} from "lucide-react";
import { ownValue } from "../../../lib/records";
import {
  AMBER,
  BLUE,
  GREEN,
  GREY,
  INDIGO,
  ORANGE,
  RED,
  VIOLET,
} from "../../../staff/kit/pill-colors";

type EventType = {
  /** Label in the filter. Types without one appear only under "all events". */
  label?: string;
  tone: typeof GREY;
  Icon: LucideIcon;
};

const EVENT_TYPES: Record<string, EventType> = {
  trip_update: { label: "Trip Updates", tone: BLUE, Icon: Plane },
  trip_delete: { label: "Trip Deletions", tone: RED, Icon: Plane },
  booking_update: { label: "Booking Changes", tone: GREEN, Icon: Package },
  user_update: { label: "User Edits", tone: VIOLET, Icon: User },
  pricing_update: { label: "Pricing Policy", tone: AMBER, Icon: Tags },
  payment_action: { label: "Financial Actions", tone: INDIGO, Icon: CreditCard },
  settings_update: { label: "System Settings", tone: GREY, Icon: Settings },
  dispute_action: { tone: ORANGE, Icon: MessageCircleWarning },
  appeal_approved: { label: "Appeals Approved", tone: GREEN, Icon: Gavel },
  appeal_rejected: { label: "Appeals Rejected", tone: RED, Icon: Gavel },
};

const OTHER: EventType = { tone: GREY, Icon: FileText };

export const eventType = (type: string): EventType => ownValue(EVENT_TYPES, type) ?? OTHER;

export const EVENT_CHOICES: (readonly [type: string, label: string])[] = [
  ["all", "All Event Types"],
  ...Object.entries(EVENT_TYPES).flatMap(([type, { label }]) =>
    label ? [[type, label] as const] : [],
  ),
];
