import type { SettingsOperations } from "../../../src/settings/operations";
import type { Handlers } from "../handlers";
import { adminSaveMasterSettings } from "./save-master-settings";

export const settingsOperations: Handlers<SettingsOperations> = { adminSaveMasterSettings };
