import { partsOf } from "#engine/textures.ts";
import type { Texture } from "#engine/pixi.ts";
import type { PackageSource, PictureFrame } from "#kit/layout/source.ts";
import { packages } from "#kit/packages.ts";
import "#kit/kit.ts";
import { ResMgr } from "#shell/resources/ResMgr.ts";

/** Makes the components of a loaded package available. Returns false if its resource is not loaded. */
export function addPackage(name: string): boolean {
  if (packages.has(name)) return true;
  const source = ResMgr.getRes<PackageSource>(name);
  if (!source) return false;
  packages.add(source, picturesOf(name, source.pictures));
  return true;
}

function picturesOf(
  name: string,
  frames: Record<string, PictureFrame>,
): (picture: string) => Texture | undefined {
  // The atlas is needed as long as the package, which is never removed.
  ResMgr.hold(`${name}_atlas0_png`);
  const atlas = ResMgr.getRes<Texture>(`${name}_atlas0_png`);
  return atlas ? partsOf(atlas, frames) : () => undefined;
}
