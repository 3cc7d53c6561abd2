/** A member of the team, with the devices that alerts reach. */
export type TeamAlertStaffRow = {
  uid: string;
  name: string;
  online: boolean;
  /** 0 for somebody who has never been seen. */
  lastSeenMs: number;
  devices: number;
  android: number;
  ios: number;
  web: number;
};

export type StaffOperations = {
  teamAlertStatus: (nothing: object) => { staff: TeamAlertStaffRow[] };
  /** Sends an alert to the caller's own devices; answers how many there are. */
  sendTestAlert: (nothing: object) => { devices: number };
};
