export interface KeyboardMonitor {
  isVisible(): boolean;
  addListener(event: 'show' | 'hide', listener: () => void): { remove(): void };
  dismiss(): void;
}
// index exports: keyboard. Browser: up while a text field has the focus
