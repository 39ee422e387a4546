export type AppStateStatus = 'active' | 'inactive' | 'background';

export interface AppStateMonitor {
  readonly currentState: AppStateStatus;
  addChangeListener(listener: (state: AppStateStatus) => void): { remove(): void };
}
// index exports: appState. Browser: page visibility, and window.phone.appState.set("background" | "active")
