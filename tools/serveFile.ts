/*
 * Looks up the path of a request among the built files and answers with the content, or with an
 * empty 404.
 */
import type { IncomingMessage, ServerResponse } from "node:http";
import { extname } from "node:path";
import type { Files } from "./GameBuild.ts";

const types: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".json": "application/json; charset=utf-8",
  ".map": "application/json; charset=utf-8",
  ".svg": "image/svg+xml",
  ".png": "image/png",
  ".jpg": "image/jpeg",
  ".mp3": "audio/mpeg",
};

/** Answers a request with a file of the build. */
export function serveFile(files: Files, { url = "" }: IncomingMessage, response: ServerResponse): void {
  // `/main.js?v=1` becomes `main.js`, while `/` leaves an empty text and so gets the start page.
  const path = url.replace(/[?#].*/, "").slice(1) || "index.html";
  const content = files.get(path);
  if (content === undefined) {
    response.writeHead(404).end();
    return;
  }
  const type = types[extname(path)] ?? "application/octet-stream";
  // The browser may keep a copy but has to ask again before using it, so a new build shows up.
  response.writeHead(200, { "Content-Type": type, "Cache-Control": "no-cache" }).end(content);
}
