import { hasPage } from "./node.ts";

export type Fields = Readonly<Record<string, unknown>>;

/** Loads addresses. No reply, a lost connection and any status other than success are errors. */
class Http {
  /** A request fails when nothing arrives for this many milliseconds; 0 for no limit. Requests can set their own. */
  timeout = 10_000;

  /** Does the actual request. Without a page, it reads files of the build; tests replace it with their own answers. */
  fetch: (address: string, init?: RequestInit) => Promise<Response> = hasPage
    ? (address, init) => fetch(address, init)
    : fetchFromBuild;

  get(address: string, timeout?: number): Promise<string> {
    return this.read(address, (reply) => reply.text(), { headers }, timeout);
  }

  post(address: string, fields: Fields | string, timeout?: number): Promise<string> {
    const body = typeof fields === "string" ? fields : formText(fields);
    return this.read(address, (reply) => reply.text(), { method: "POST", headers, body }, timeout);
  }

  async read<Reply>(
    address: string,
    take: (reply: Response) => Promise<Reply>,
    init: RequestInit = {},
    timeout = this.timeout,
  ): Promise<Reply> {
    const limit = new AbortController();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const wait = () => {
      clearTimeout(timer);
      if (timeout) timer = setTimeout(() => limit.abort(), timeout);
    };
    wait();
    try {
      const reply = await this.fetch(address, { ...init, signal: limit.signal });
      if (!reply.ok) throw new Error(`"${address}" was answered with ${reply.status} ${reply.statusText}`);
      return await take(watched(reply, wait));
    } catch (error) {
      throw limit.signal.aborted ? new Error(`Nothing came of "${address}" for ${timeout} ms`) : error;
    } finally {
      clearTimeout(timer);
    }
  }
}

const headers = { "Content-Type": "application/x-www-form-urlencoded;charset=UTF-8" };

export function formText(fields: Fields): string {
  return new URLSearchParams(Object.entries(fields).map(([key, value]) => [key, String(value)])).toString();
}

async function fetchFromBuild(address: string, init?: RequestInit): Promise<Response> {
  if (/^https?:/.test(address)) return fetch(address, init);
  const { readFile } = process.getBuiltinModule("node:fs/promises");
  const path = `build/${address.split("?")[0]}`;
  return readFile(path).then(
    (content) => new Response(content),
    () => new Response(null, { status: 404, statusText: `(no file ${path})` }),
  );
}

/** The same reply, but `onArrival` is called for every part that arrives. */
function watched(reply: Response, onArrival: () => void): Response {
  const pass = new TransformStream<Uint8Array, Uint8Array>({
    transform(part, rest) {
      onArrival();
      rest.enqueue(part);
    },
  });
  return new Response(reply.body?.pipeThrough(pass), reply);
}

export const http = new Http();
