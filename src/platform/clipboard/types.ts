export interface Clipboard {
  setString(text: string): Promise<void>;
  getString(): Promise<string>;
}
// index exports: clipboard
