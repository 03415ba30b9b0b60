import { existsSync } from "node:fs";
import type { Server } from "node:http";
import { relative } from "node:path";
import { fileURLToPath } from "node:url";
import { tsImport } from "tsx/esm/api";
import { Failure } from "./failure.ts";
import { root } from "./paths.ts";

const entry = "server/main.ts";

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

  async update(changed: readonly string[] = []): Promise<void> {
    if (!existsSync(root + entry)) return;
    if (this.inputs.size && !changed.some((file) => this.inputs.has(file) || file.startsWith("server/")))
      return;
    // Each import of this kind runs all modules anew.
    const { attach } = (await tsImport(root + entry, {
      parentURL: import.meta.url,
      onImport: (file) => this.inputs.add(relative(root, fileURLToPath(file)).replaceAll("\\", "/")),
    })) as Partial<ServerModule>;
    if (!attach) throw new Failure(entry, `it has to export "attach"`);
    this.end?.();
    this.end = attach(this.http);
  }
}
