import { HttpClientAdapter } from '@/services/http/HttpClientAdapter';
import type { Sandbox } from '../../sandbox/server';
import { openMarketplace } from './marketplace';

/** What to call, the request that it must send ("GET /coupon?placeId=1"), and that request's body. */
type CallRow = [call: () => Promise<unknown>, request: string, body?: unknown];

const ANA = 'user-0001';

/** Calls each row as a signed-in person, and compares what the marketplace received. */
export function testCalls(service: string, rows: CallRow[]): void {
  describe(service, () => {
    let marketplace: Sandbox;

    beforeAll(async () => {
      marketplace = await openMarketplace();
      HttpClientAdapter.getInstance().setBearerToken(ANA);
    });
    afterAll(() => marketplace.close());

    test.each(rows.map(([call, request, body]) => [request, call, body] as const))(
      '%s',
      async (request, call, body) => {
        const [method, address = ''] = request.split(' ');
        const { pathname, searchParams } = new URL(address, marketplace.url);
        const since = marketplace.log.list().at(-1)?.n;
        await call().catch(() => {});
        const sent = marketplace.log.list({ since });
        expect(sent).toEqual([
          expect.objectContaining({ method, path: pathname, query: Object.fromEntries(searchParams), body }),
        ]);
        // The marketplace knows the call.
        expect(sent[0]?.status).not.toBe(404);
      },
    );
  });
}
