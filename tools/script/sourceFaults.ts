import { readdirSync, readFileSync } from "node:fs";
import { dirname, join } from "node:path/posix";
import { WindowType } from "#declarations/WindowType.ts";
import { Failure } from "../failure.ts";
import { root } from "../paths.ts";

/** Finds errors in the game's sources that the compiler does not report. */
export function sourceFaults(files: Iterable<Source> = sources()): Failure[] {
  const all = [...files];
  return [
    takenNames(all),
    missingClasses(all),
    idleServices(all),
    all.flatMap(lostListeners),
    all.flatMap(wrongLayouts),
    all.flatMap(uncheckedCells),
    all.flatMap(wrongImports),
  ].flat();
}

/** Matches the lines of comments, which may name things that do not exist. */
export const comments = /^\s*(?:\/\/|\/?\*).*$/gm;

export type Source = readonly [file: string, text: string];

/** The modules of a folder, without tests. */
export function* sources(folder = "src"): Iterable<Source> {
  for (const name of readdirSync(root + folder, { recursive: true }) as string[]) {
    const file = `${folder}/${name.replaceAll("\\", "/")}`;
    if (/(?<!\.test|\.d)\.ts$/.test(file)) yield [file, readFileSync(root + file, "utf8")];
  }
}

/**
 * Matches `register("ShopView", …)`, and functions that register several classes: `registerPacks<Row>("ShopView", …)`
 */
const registrations = /^\s*register\w*(?:<\w+>)?\(\s*(?:["'`]([\w.]+)["'`]|WindowType\.(\w+))/gm;

/**
 * The class name of a member of `WindowType`. A new member may not be loaded yet; then its own name is used, which is
 * almost always the same.
 */
export const windowName = (member: string): string => WindowType[member as keyof typeof WindowType] ?? member;

/** The names under which a module registers classes. */
export const registeredNames = ([, text]: Source): string[] =>
  [...text.matchAll(registrations)].map(([, literal, member]) => literal ?? windowName(member));

/** Classes are found by name. If two have the same name, one would silently replace the other. */
function takenNames(files: readonly Source[]): Failure[] {
  const owners = new Map<string, string>();
  const faults: Failure[] = [];
  for (const [file, text] of files) {
    for (const name of registeredNames([file, text])) {
      const owner = owners.get(name);
      if (owner) faults.push(new Failure(file, `"${name}" is registered by ${owner} as well`));
      owners.set(name, file);
    }
  }
  return faults;
}

const declarations = /\binterface Classes \{([^}]*)\}/g;

/** A class that is declared in `Classes` has to be registered by the same module. */
function missingClasses(files: readonly Source[]): Failure[] {
  return files.flatMap(([file, text]) => {
    const registered = registeredNames([file, text]);
    return [...text.matchAll(declarations)]
      .flatMap(([, members]) => [...members.matchAll(/([\w.]+)"?:/g)])
      .filter(([, name]) => !registered.includes(name))
      .map(([, name]) => new Failure(file, `declares the class "${name}" without registering it`));
  });
}

const heirs = /\bclass (\w+)(?:<[^{]*?>)? extends (\w+)/g;

const serviceList = "src/declarations/serviceNames.ts";

/** Services are started in the order of a list. A service that is missing there would never start. */
function idleServices(files: readonly Source[]): Failure[] {
  const bases = new Map<string, string>();
  for (const [, text] of files) for (const [, name, base] of text.matchAll(heirs)) bases.set(name, base);
  const isService = (name: string): boolean => {
    const base = bases.get(name);
    return base === "BaseService" || (base !== undefined && isService(base));
  };
  // The list is read from the sources, because it may have changed since the tools were started.
  const list = new Map(files).get(serviceList) ?? "";
  return files.flatMap(([file, text]) =>
    registeredNames([file, text])
      .filter((name) => isService(name) && !list.includes(`"${name}"`))
      .map(
        (name) =>
          new Failure(file, `registers the service "${name}", which never starts: add it to ${serviceList}`),
      ),
  );
}

/** Matches `this.on(GameEvent.updateItem, this.refresh)`, with an optional owner at the end. */
const listeners =
  /\b(?:this\.on|addEventListener|addListen)\(\s*((?:GameEvent|code|HP_proto\.code|NetConst)\.\w+),\s*([\s\S]*?)\);\n/g;
const otherOwner = /,\s*(?!this$)(?:[\w.]+|\{\})$/;

/** An owner has only one listener for each event: a second one replaces the first. */
function lostListeners([file, text]: Source): Failure[] {
  return text.split(/^\}/m).flatMap((part) => {
    const first = new Map<string, string>();
    return [...part.matchAll(listeners)]
      .filter(([, event, handler]) => {
        if (otherOwner.test(handler!)) return false;
        const known = first.get(event!);
        first.set(event!, handler!);
        return known !== undefined && known !== handler;
      })
      .map(
        ([, event]) =>
          new Failure(file, `listens to ${event} twice, but only the last listener is called: ${advice}`),
      );
  });
}
const advice = "use one listener, or pass an owner of its own, like on(event, handler, {})";

const layoutImports = /import type \{([^}]*)\} from "#assets\/ui\/(\w+)\/[^"]+"/g;

/** The addresses of the layouts that a module imports, by the names that it gives them. */
export const importedLayouts = (text: string): ReadonlyMap<string, string> =>
  new Map(
    [...text.matchAll(layoutImports)].flatMap(([, names, folder]) =>
      names!.split(",").map((entry) => {
        const [name, alias = name!] = entry.trim().split(" as ");
        return [alias, `${folder}/${name}`] as const;
      }),
    ),
  );

/** Matches `windowOf<typeof layout, …>("Package/Component"` */
const bases = /\w+Of<\s*typeof (\w+)[^;{}]*?>\(\s*"([^"]*)"/g;

/**
 * A screen names its view twice: by the layout, for its types, and by the address, to create it. Both have to match.
 */
function wrongLayouts([file, text]: Source): Failure[] {
  const origins = importedLayouts(text);
  return [...text.matchAll(bases)]
    .filter(([, layout, address]) => origins.has(layout) && origins.get(layout) !== address)
    .map(
      ([, layout, address]) =>
        new Failure(file, `shows "${address}" with the layout of "${origins.get(layout)}"`),
    );
}

/** With this render, a misspelt child of a cell would only be noticed in the game. */
function uncheckedCells([file, text]: Source): Failure[] {
  if (!/\.itemRenderer = GListDataRender\b/.test(text) || file.startsWith("src/kit/")) return [];
  const advice = "make the class of the cell with plainCell<typeof Row>()";
  return [
    new Failure(file, `fills the cells of a list with GListDataRender, which knows no layout: ${advice}`),
  ];
}

/** Matches `from "…"`, `import "…"` and `import("…")` */
const imports = /\b(?:from|import)\s*\(?\s*["'`](\.{1,2}\/[^"'`]+\.ts|#(?:server|tests)\/[^"'`]+)/g;
const typesInPlace = /\btypeof import\(|\bimport\([^()]+\)\.[A-Z]/;

/**
 * The linter checks that no folder imports from a higher one. It only sees imports whose path is written from the
 * root.
 */
function wrongImports([file, text]: Source): Failure[] {
  const [top, home] = file.split("/", 2);
  const isInFolder = file.split("/").length > 2;
  const faults = [...text.matchAll(imports)].flatMap(([, path]): string[] => {
    if (path.startsWith("#")) return [`imports "${path}", which is not part of the game`];
    if (!isInFolder || join(dirname(file), path).startsWith(`${top}/${home}/`)) return [];
    return [`imports "${path}" from another folder: write the path from the root, like "#kit/List.ts"`];
  });
  if (typesInPlace.test(text))
    faults.push(
      "has an import inside a type, which the linter cannot check: import the type at the top of the file",
    );
  return faults.map((fault) => new Failure(file, fault));
}
