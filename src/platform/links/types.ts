export type BranchLinkParams = {
  '+clicked_branch_link'?: boolean;
  '+non_branch_link'?: string;
  '~referring_link'?: string;
  '~feature'?: string;
  '~channel'?: string;
  '~campaign'?: string;
  $marketing_title?: string;
  $og_title?: string;
  $deeplink_path?: string;
  $canonical_identifier?: string;
  initialScreen?: string;
  placeId?: string;
  /** A position as JSON text. */
  placeLocalizacao?: string;
  cupom_code?: string;
  bannerTitulo?: string;
  bannerSigla?: string;
  code?: string;
  state?: string;
  error?: string;
};

export type LinkEvent = { error?: string | null; params?: BranchLinkParams };

export interface Links {
  skipCachedEvents(): void;
  /** Events of the deep-link service; the link that started the app comes first. Returns the unsubscribe. */
  subscribe(listener: (event: LinkEvent) => void): () => void;
  /** Plain addresses of the app's own URL scheme. */
  getInitialURL(): Promise<string | null>;
  subscribeURL(listener: (url: string) => void): () => void;
  /** The app that opens the link gets `params` back in its event. */
  createShareLink(link: {
    title: string;
    description?: string;
    imageUrl?: string;
    params: Record<string, string>;
  }): Promise<string>;
}
// index exports: links. Browser: window.phone.links.open(params), .openURL("tarvodelivery://...");
// a link that starts the app is the query member "link" (JSON text) of the page that frames it
