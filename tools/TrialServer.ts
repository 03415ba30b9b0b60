import type { Server } from "node:http";
import { relative } from "node:path";
import { fileURLToPath } from "node:url";
import { tsImport } from "tsx/esm/api";
import { root } from "./paths.ts";

/** What `server/main.ts` exports. */
interface ServerModule {
  /** Takes the websockets of a server, until the returned function is called. */
  attach(http: Server): () => void;
}

/** The trial game server on the port of the page. It starts afresh when its sources or the tables change. */
export class TrialServer {
  private readonly inputs = new Set<string>();
  private end: (() => void) | undefined;

  constructor(private readonly http: Server) {}

  /** Tells what is wrong with the server; then the one before goes on. */
  async update(changed: readonly string[] = []): Promise<Error[]> {
    if (this.inputs.size && !changed.some((file) => this.inputs.has(file) || file.startsWith("server/")))
      return [];
    try {
      // Each import of this kind runs all modules anew.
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
