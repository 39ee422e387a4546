export interface ShareSheet {
  share(content: { message: string; title?: string; url?: string }): Promise<boolean>;
}
// index exports: shareSheet
