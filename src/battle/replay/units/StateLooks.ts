import type { Container } from "#engine/Container.ts";
import { MovieClip } from "#shell/resources/MovieClip.ts";

/** The signs for a fighter's states, by the types of `skillBuff`: the clips and their heights. */
const looks: Record<number, [clip: string, y: number][]> = {
  44: [["buff_chenmo", -170]],
  45: [["buff_mabi", -50]],
  46: [["buff_xuanyun", -170]],
  47: [
    ["buff_bingdong2", 0],
    ["buff_bingdong", 0],
  ],
  50: [["buff_baoji", -50]],
};

/** Signs on a fighter that is held, silenced or about to hit hard. */
export class StateLooks {
  private readonly shown = new Map<number, MovieClip[]>();

  constructor(private readonly unit: Container) {}

  update(layersOf: (type: number) => number): void {
    for (const type of Object.keys(looks).map(Number)) this.show(type, layersOf(type) > 0);
  }

  show(type: number, on: boolean): void {
    // Clips are removed when they leave the stage, so they are added again when the fighter comes back.
    const clips = this.shown.get(type)?.filter((clip) => clip.parent) ?? [];
    if (on === clips.length > 0) return;
    for (const clip of clips) clip.dispose();
    this.shown.delete(type);
    if (on && this.unit.stage)
      this.shown.set(
        type,
        looks[type]!.map(([name, y]) => this.make(name, y)),
      );
  }

  private make(name: string, y: number): MovieClip {
    const clip = new MovieClip(`${name}_json`, `${name}_png`, name);
    clip.y = y;
    clip.order = stateOrder;
    clip.touchable = false;
    return this.unit.addChild(clip);
  }
}

/** Above the model and its bars. */
const stateOrder = 7;
