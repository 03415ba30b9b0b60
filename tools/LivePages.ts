import type { IncomingMessage, ServerResponse } from "node:http";
import type { Files } from "./GameBuild.ts";

const listener = `<script>
  new EventSource("changes").onmessage = ({ data }) => {
    if (!data) return location.reload();
    document.body.append(Object.assign(document.createElement("pre"), {
      textContent: JSON.parse(data),
      style: "position:fixed;inset:auto 0 0;margin:0;padding:12px;background:#300;color:#fff;white-space:pre-wrap",
    }));
  };
</script>`;

/** The open pages of the game: they load again after a build and show why one has failed. */
export class LivePages {
  private readonly open = new Set<ServerResponse>();

  /** Answers the requests for the page itself and for news; false leaves a request to others. */
  answer(files: Files, { url = "" }: IncomingMessage, response: ServerResponse): boolean {
    if (url === "/changes") {
      response.writeHead(200, { "Content-Type": "text/event-stream", "Cache-Control": "no-cache" });
      response.flushHeaders();
      this.open.add(response);
      response.on("close", () => this.open.delete(response));
      return true;
    }
    const page = files.get("index.html");
    if (!page || !/^\/(index\.html)?(\?|$)/.test(url)) return false;
    response.writeHead(200, { "Content-Type": "text/html; charset=utf-8", "Cache-Control": "no-store" });
    response.end(String(page).replace("</body>", `${listener}</body>`));
    return true;
  }

  /** Loads all pages again, or shows them a fault. */
  tell(fault = ""): void {
    for (const page of this.open) page.write(`data: ${fault && JSON.stringify(fault)}\n\n`);
  }
}
