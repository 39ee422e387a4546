/**
 * Of several requests for the same thing only the latest may write what it brings:
 *
 *     const ticket = placeRequests.begin();
 *     const place = await load();
 *     if (ticket.isCurrent()) show(place);
 */
export function latestOnly() {
  let latest = 0;
  return {
    begin() {
      latest += 1;
      const mine = latest;
      return { isCurrent: () => mine === latest };
    },
  };
}
