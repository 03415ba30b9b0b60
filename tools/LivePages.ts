import { readFileSync } from "node:fs";
import type { IncomingMessage, ServerResponse } from "node:http";
import type { Files } from "./GameBuild.ts";
import { root } from "./paths.ts";

const listener = `<script>
  new EventSource("changes").onmessage = ({ data }) => {
    if (!data) return dispatchEvent(new Event("renew")), location.reload();
    document.body.append(Object.assign(document.createElement("pre"), {
      textContent: JSON.parse(data),
      style: "position:fixed;inset:auto 0 0;margin:0;padding:12px;background:#300;color:#fff;white-space:pre-wrap",
    }));
  };
</script>`;

/**
 * The open pages: the game, and "/pictures" with all its pictures by name. They reload after each build and show
 * errors in the sources.
 */
export class LivePages {
  private readonly open = new Set<ServerResponse>();
  private faults = "";

  /** Answers requests for these pages and for news of changes. Returns false for other requests. */
  answer(files: Files, { url = "" }: IncomingMessage, response: ServerResponse): boolean {
    if (url === "/changes") {
      response.writeHead(200, { "Content-Type": "text/event-stream", "Cache-Control": "no-cache" });
      response.write(this.faults ? `data: ${JSON.stringify(this.faults)}\n\n` : "\n");
      this.open.add(response);
      response.on("close", () => this.open.delete(response));
      return true;
    }
    const path = url.replace(/\?.*/, "");
    const page = path === "/pictures" ? readFileSync(`${root}tools/pictures.html`) : files.get("index.html");
    if (!page || !["/", "/index.html", "/pictures"].includes(path)) return false;
    response.writeHead(200, { "Content-Type": "text/html; charset=utf-8", "Cache-Control": "no-store" });
    response.end(String(page) + listener);
    return true;
  }

  /** Reloads all pages. They show the given errors. */
  renew(faults: string): void {
    this.faults = faults;
    for (const page of this.open) page.write("data:\n\n");
  }
}
