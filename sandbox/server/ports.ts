/** Starts a server at `PORT`, or near it: another program may hold that port, and the next free one will do as well. */
export async function startNearPort<Started>(start: (port: number) => Promise<Started>): Promise<Started> {
  const wanted = Number(process.env.PORT) || 8090;
  for (let port = wanted; port < wanted + 50; port++) {
    try {
      return await start(port);
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    }
  }
  return start(0);
}
