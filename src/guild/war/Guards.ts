import { CardUIModel } from "#home/widgets/CardUIModel.ts";
import type { Component } from "#kit/Component.ts";
import { GuildWarData, strongholdOf } from "./GuildWarData.ts";

const size = 0.36;
/** The positions of the guards, relative to the corner of the hold. The second guard faces the first. */
const posts = [
  [22, 132],
  [232, 140],
] as const;

/** Two of the player's heroes stand as guards at the player's hold. */
export class Guards {
  private models: CardUIModel[] = [];
  private hold = 0;

  constructor(private readonly map: Component) {}

  update(): void {
    const { id = 0 } = GuildWarData.myTarget ?? {};
    const heroes = GuildWarData.getHeroList(GuildWarData.getTeam(0)?.upCardArr.slice(0, 6) ?? []);
    if (id === this.hold || (id && !heroes.length)) return;
    this.end();
    this.hold = id;
    if (!id) return;
    const [x, y] = strongholdOf(id)!.pointCoordinate;
    this.models = heroes.slice(0, posts.length).map((hero, index) => {
      const model = new CardUIModel();
      model.touchable = false;
      model.loadByData2(hero);
      model.setScale(size, size);
      model.setDirection(index);
      model.setPosition(x + posts[index]![0], y + posts[index]![1]);
      this.map.addChild(model);
      return model;
    });
  }

  end(): void {
    for (const model of this.models.splice(0)) model.dispose();
    this.hold = 0;
  }
}
