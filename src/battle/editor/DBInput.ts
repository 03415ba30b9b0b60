/*
 * Lets a developer pick the three files of a skeleton and puts them into the asset cache under a
 * temporary name. A tap opens the file dialog of the page's "uploader" element, and onInput
 * checks, reads and caches what was chosen. The field then holds the new name and sends "changed".
 * If a step fails, the field keeps its old value.
 */
import { classNamed } from "#declarations/classes.ts";
import { skeletons } from "#engine/skeleton/skeletons.ts";
import { textureOf } from "#engine/textures.ts";
import { AssetAdapter } from "#shell/resources/AssetAdapter.ts";
import { lang } from "#shell/start/lang.ts";
import { EditInput } from "./EditInput.ts";

/** The three files of a skeleton. */
const endings = ["_ske.json", "_tex.json", "_tex.png"];

/** A field for the name of a skeleton. The skeleton can be loaded from files of this device. */
export class DBInput extends EditInput {
  override get data(): string {
    return this.items;
  }
  override set data(name: string) {
    this.items = name;
  }

  protected override onTap(): void {
    const uploader = document.getElementById("uploader") as HTMLInputElement;
    // Without this, choosing the same files again would not count as a change.
    uploader.value = "";
    uploader.onchange = () => void this.onInput([...(uploader.files ?? [])]);
    uploader.click();
  }

  async onInput(chosen: readonly File[]): Promise<void> {
    // Puts the files into the order of the endings, whatever order they were chosen in. A missing
    // one becomes undefined and fails the check below.
    const files = endings.map((ending) => chosen.slice(0, 3).find(({ name }) => name.includes(ending)));
    // For "hero_zcb_ske.json" this is "hero_zcb", which all three must share.
    const [base, ...others] = files.map((file) => file?.name.slice(0, file.name.lastIndexOf("_")));
    const name = `temp_${base}`;
    try {
      if (!base || others.some((other) => other !== base)) throw new Error("These are not one skeleton");
      // Everything is read before anything is cached, so a broken file leaves no half skeleton
      // behind.
      const assets = await Promise.all(files.map((file) => read(file!)));
      files.forEach((file, index) => {
        AssetAdapter.cache[`temp_${file!.name.replace(".", "_")}`] = assets[index];
      });
    } catch {
      classNamed("platform").alert(lang(20_012));
      return;
    }
    // The skeleton is built from the new files when it is next used.
    skeletons.delete(name);
    this.items = name;
    this.emit("changed");
  }
}

async function read(file: File): Promise<unknown> {
  if (file.name.endsWith(".json")) return JSON.parse(await file.text());
  const image = new Image();
  image.src = URL.createObjectURL(file);
  await image.decode();
  // The address may be given up only after decode, when the image no longer needs it.
  URL.revokeObjectURL(image.src);
  return textureOf(image);
}
