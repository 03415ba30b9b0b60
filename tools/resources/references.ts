/*
 * Collects the addresses that the components of all packages mention and reports those that lead
 * nowhere. Each child is turned into pairs of a kind and an address, and the kind decides where
 * the address is looked up. All packages have to be passed together, since a layout can refer to
 * another package. Faults are returned as a list and not thrown, so one run shows them all.
 */
import type { ChildLook, ChildSource, ListOptions } from "#kit/layout/source.ts";
import { Failure } from "../failure.ts";
import type { MadePackage } from "./packages.ts";

/** Finds references in layouts to pictures, components and resources that do not exist. */
export function checkReferences(packages: readonly MadePackage[], resources: ReadonlySet<string>): Failure[] {
  const sources = new Map(packages.map(({ source }) => [source.name, source]));
  const find = (kind: "pictures" | "components" | "clips", address: string) => {
    const [name, item] = address.replace("ui://", "").split("/") as [string, string?];
    return item !== undefined && item in (sources.get(name)?.[kind] ?? {});
  };
  const isThere = ([kind, address]: Reference) => {
    // A number font consists of pictures, and the one for 0 stands for the whole font: "lost"
    // needs a picture "lost:0" in some package.
    if (kind === "font") return packages.some(({ source }) => `${address}:0` in source.pictures);
    if (kind !== "any") return find(kind, address);
    const inPackage = address.startsWith("ui://") || sources.has(address.split("/")[0]);
    if (inPackage) return find("pictures", address) || find("components", address) || find("clips", address);
    return /[/:]/.test(address) || resources.has(address);
  };
  return packages.flatMap(({ source, origins }) =>
    Object.entries(source.components).flatMap(([component, { children, pages }]) => {
      // The looks lie two levels below each page, so the icons that a page sets are checked as
      // well.
      const looks = Object.values(pages ?? {}).flatMap((page) => Object.values(page).flatMap(Object.values));
      const named = [...children.flatMap(referencesOf), ...looks.flatMap(iconOf)];
      return named
        .filter((reference) => !isThere(reference))
        .map(([kind, name]) => new Failure(origins[component], `${component} uses ${words[kind]} "${name}"`));
    }),
  );
}

type Reference = readonly [kind: "pictures" | "components" | "font" | "any", address: string];

const words = {
  pictures: "the missing picture",
  components: "the missing component",
  font: "the missing number font",
  any: "the missing picture or component",
};

function referencesOf(child: ChildSource): Reference[] {
  if (child.kind === "image" || child.kind === "drift") return [["pictures", child.src]];
  if (child.kind === "text") return child.font ? [["font", child.font]] : [];
  if (child.kind === "list") return listReferences(child);
  // The address of a loader follows the same rules as an icon.
  if (child.kind === "loader") return iconOf({ icon: child.url });
  if (child.kind !== "part") return [];
  return [["components", child.src], ...iconOf(child), ...Object.values(child.inside ?? {}).flatMap(iconOf)];
}

function listReferences({ item, free }: ListOptions): Reference[] {
  return [...(item ? [["components", item] as const] : []), ...(free ? [["pictures", free] as const] : [])];
}

function iconOf({ icon }: Pick<ChildLook, "icon">): Reference[] {
  // An absent or empty icon is no reference, so it is not reported.
  return icon ? [["any", icon]] : [];
}
