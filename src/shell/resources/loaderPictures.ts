import { Texture } from "#engine/pixi.ts";
import { resources } from "#engine/resources/resources.ts";
import { Loader } from "#kit/Loader.ts";
import { MyConfig } from "#shell/start/MyConfig.ts";
import { log } from "#shell/util/log.ts";
import { AssetAdapter } from "./AssetAdapter.ts";
import { ResMgr } from "./ResMgr.ts";

/** Screens put this before the name of a resource to show it in a loader. */
export const urlPre = "##EasyUI.setLoaderUrl##";
/** Pictures that are not in the manifests and may lie on another host. */
export const allowUrlPre = "resource/static/";

/**
 * The loader under the name that the environment knows. The environment sets where the pictures of static paths lie.
 */
export class FariyGUI_GLoader extends Loader {
  static get staticResRoot(): string {
    return MyConfig.staticResRoot;
  }
  static set staticResRoot(root: string) {
    MyConfig.staticResRoot = root;
  }
}

/**
 * Loads a picture for a loader of the kit. It comes at once if it is loaded already, and nothing comes if there is
 * none. The picture is in use until the returned function is called; after that no answer comes any more.
 */
export function loadPicture(address: string, done: (texture: Texture | null) => void): () => void {
  const source = sourceOf(address);
  const release = ResMgr.hold(source);
  let wanted = true;
  const answer = (asset: unknown) => {
    if (!wanted) return;
    if (asset !== undefined && !(asset instanceof Texture)) log("failed load", address);
    done(asset instanceof Texture ? asset : null);
  };
  AssetAdapter.instance.getAsset(source, answer, undefined, "image");
  return () => {
    wanted = false;
    release();
  };
}

function sourceOf(address: string): string {
  if (address.includes("undefined")) log("URL :", address);
  const name = address.startsWith(allowUrlPre)
    ? MyConfig.staticResRoot + address
    : address.replace(urlPre, "");
  return resources.has(name) || name.includes("?") ? name : ResMgr.getUrlFromVer(name);
}
