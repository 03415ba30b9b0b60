import { hasPage } from "./node.ts";

export type Fields = Readonly<Record<string, unknown>>;

/** Requests with a text reply. A time-out, a lost connection and a status other than success are errors. */
class Http {
  /** Milliseconds that a request may take if it says nothing itself; 0 for no limit. */
  timeout = 0;

  /** Answers requests. Without a page, files of the build are read; tests put their own answers here. */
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
    const timer = timeout ? setTimeout(() => limit.abort(), timeout) : undefined;
    try {
      const reply = await this.fetch(address, { ...init, signal: limit.signal });
      if (!reply.ok) throw new Error(`"${address}" was answered with ${reply.status} ${reply.statusText}`);
      return await take(reply);
    } catch (error) {
      throw limit.signal.aborted ? new Error(`"${address}" took longer than ${timeout} ms`) : error;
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

export const http = new Http();
