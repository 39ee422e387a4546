export type PermissionResult = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';
export type PermissionName = 'location' | 'notifications';

export interface Permissions {
  /** Never asks the person. */
  check(name: PermissionName): Promise<PermissionResult>;
  request(name: PermissionName, rationale?: { title: string; message: string }): Promise<PermissionResult>;
}
// index exports: permissions. Browser: window.phone.permissions.set("location", "denied") wins over the browser's own
