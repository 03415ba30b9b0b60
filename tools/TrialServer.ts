import type { Server } from "node:http";
import { relative } from "node:path";
import { fileURLToPath } from "node:url";
import { tsImport } from "tsx/esm/api";
import { root } from "./paths.ts";

/** What `server/main.ts` exports. */
interface ServerModule {
  /** Accepts the websockets of an HTTP server until the returned function is called. */
  attach(http: Server): () => void;
}

/** The trial game server, on the same port as the page. It restarts when its sources or the tables change. */
export class TrialServer {
  private readonly inputs = new Set<string>();
  private end: (() => void) | undefined;

  constructor(private readonly http: Server) {}

  /** Returns the errors in the server's sources. If there are any, the previous server continues. */
  async update(changed: readonly string[] = []): Promise<Error[]> {
    if (this.inputs.size && !changed.some((file) => this.inputs.has(file) || file.startsWith("server/")))
      return [];
    try {
      // Such an import runs all modules again.
      const { attach } = (await tsImport(`${root}server/main.ts`, {
        parentURL: import.meta.url,
        onImport: (file) => this.inputs.add(relative(root, fileURLToPath(file)).replaceAll("\\", "/")),
      })) as ServerModule;
      this.end?.();
      this.end = attach(this.http);
      return [];
    } catch (error) {
      return [error as Error];
    }
  }
}
