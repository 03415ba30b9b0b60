import type {
  KillCube as cubeLayout,
  KillCubeReward as rewardLayout,
  KillCubeShot as cannonLayout,
} from "#assets/ui/ActivityWonderfulView/killCube.ts";
import { tween } from "#engine/Tween.ts";
import { ShowItemRender } from "#home/cells/ShowItemRender.ts";
import { DBGraphRender } from "#home/widgets/DBGraphRender.ts";
import { onChild } from "#kit/renders/binding.ts";
import { cellOf, renderOf } from "#kit/renders/fromLayout.ts";
import type { ShowItem } from "#services/lookups/dropTexts.ts";
import { MyData } from "#shell/start/MyData.ts";

const skeleton = "ui_xmmf";
/** The animation of the firing cannon, and the frame at which it rests. */
const shot = "paokou";
const resting = 17;
const explosion = "ui_mfzk";
/** Milliseconds until a hit cube has disappeared. */
const burst = 70;

const cube = () => MyData.user.json.killCube;

/** One of the nine cubes, by its place, counted from 1. */
export class KillCubeItem extends renderOf<typeof cubeLayout, "mc" | "blast">() {
  mc = onChild(DBGraphRender);
  blast = onChild(DBGraphRender);

  override onShow(): void {
    this.mc.load(skeleton);
    this.mc.setAction("mofang");
  }

  setData(place: { index: number }): void {
    this.data = place;
    this.pages.state = cube()?.killedCubes?.[place.index] === 1 ? "destroyed" : "standing";
  }

  get isStanding(): boolean {
    return this.pages.state === "standing";
  }

  explode(onEnd: () => void): void {
    this.blast.load(explosion);
    this.blast.setAction(explosion, 1, () => {
      this.blast.unload();
      onEnd();
    });
    tween(this)
      .wait(burst)
      .call(() => (this.pages.state = "destroyed"));
  }
}

/** The cannon with the number of shots left. */
export class KillCubeShotItem extends renderOf<typeof cannonLayout, "mc">() {
  mc = onChild(DBGraphRender);
  private isFiring = false;

  override onShow(): void {
    this.isFiring = false;
    this.mc.on("loaded", this.onLoaded, this);
    this.mc.setAction(shot, 1);
    this.mc.load(skeleton);
  }

  /** The player may already have fired. */
  private onLoaded(): void {
    if (!this.isFiring) this.rest();
  }

  /** Gets ready for the next shot. */
  rest(): void {
    this.isFiring = false;
    this.mc.anim?.display?.stopAt(shot, resting);
  }

  /** The point on the page around which the barrel turns. */
  get joint(): { x: number; y: number } {
    const { ui, mc } = this;
    return { x: ui.x + mc.ui.x, y: ui.y + mc.ui.y };
  }

  aim(degrees: number): void {
    if (this.mc.anim) this.mc.anim.rotation = degrees;
  }

  fire(onEnd: () => void): void {
    this.isFiring = true;
    this.mc.setAction(shot, 1, onEnd);
  }
}

export interface CubeReward {
  itemData: ShowItem;
  /** Its place among the rewards of the round, counted from 1. */
  index: number;
}

export class KillCubeItemRender extends cellOf<typeof rewardLayout, CubeReward, "item">() {
  item = onChild(ShowItemRender);

  protected override dataChanged(): void {
    const { itemData, index } = this.data;
    this.item.data = itemData;
    this.pages.type = cube()?.gotAwards?.[index] === 1 ? "won" : "there";
  }
}
