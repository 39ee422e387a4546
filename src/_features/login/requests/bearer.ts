/** The headers of a request that is sent for a guest, whoever the client speaks for. */
export const asGuest = (visitorToken: string) => ({ headers: { Authorization: `Bearer ${visitorToken}` } });
