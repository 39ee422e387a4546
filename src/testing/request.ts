/** What a phone and a browser send requests with; the tests' engine only knows `fetch`. */
export class XMLHttpRequest {
  status = 0;
  responseText = '';
  timeout = 0;
  onload = () => {};
  onerror = () => {};
  ontimeout = () => {};
  private method = '';
  private address = '';
  private readonly sent: [string, string][] = [];
  private received = new Headers();

  open(method: string, address: string): void {
    this.method = method;
    this.address = address;
  }

  setRequestHeader(name: string, value: string): void {
    this.sent.push([name, value]);
  }

  getAllResponseHeaders(): string {
    return [...this.received].map(([name, value]) => `${name}: ${value}\r\n`).join('');
  }

  send(body?: string): void {
    const signal = this.timeout ? AbortSignal.timeout(this.timeout) : undefined;
    const reply = fetch(this.address, { method: this.method, headers: this.sent, body, signal });
    reply
      .then(async (response) => {
        this.responseText = await response.text();
        this.status = response.status;
        this.received = response.headers;
      })
      .then(
        () => this.onload(),
        () => (signal?.aborted ? this.ontimeout() : this.onerror()),
      );
  }
}

/** For a server that does not answer: requests are given up in a twentieth of their time. */
export function hurryTimeouts(): void {
  const timeout = AbortSignal.timeout.bind(AbortSignal);
  jest.spyOn(AbortSignal, 'timeout').mockImplementation((ms) => timeout(ms / 20));
}
