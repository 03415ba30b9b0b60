import { redNewType } from "#declarations/activities.ts";
import type { HomeIcon as layout } from "#assets/ui/Home/icons.ts";
import { ConfigType } from "#declarations/ConfigType.ts";
import { WindowType } from "#declarations/WindowType.ts";
import type { FrameClip } from "#engine/FrameClip.ts";
import { packages } from "#kit/packages.ts";
import { cellOf } from "#kit/renders/fromLayout.ts";
import { net } from "#net/net.ts";
import { OpenService } from "#services/opening/OpenService.ts";
import { lightFlagged } from "#services/redDots/flags.ts";
import { RedMgr } from "#services/redDots/RedMgr.ts";
import { MovieClip } from "#shell/resources/MovieClip.ts";
import { Commander } from "#shell/start/Commander.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { serviceNamed } from "#shell/start/services.ts";
import { ifStillHere } from "#shell/windows/ifStillHere.ts";
import { leadsSomewhere } from "#shell/windows/stillToCome.ts";
import { openScreen } from "../navigation/ways.ts";
import { lockUntilOpen } from "../widgets/lockUntilOpen.ts";
import type { HomeIcon } from "./icons.ts";

/** An icon that may have no row in a table. */
export interface IconEntry extends Partial<Omit<HomeIcon, "icon" | "click">> {
  icon: string;
  click: string;
  /** The module that has to be open. */
  open?: number;
  /** The red dot, if the icon's row does not contain it. */
  red?: string;
}

interface Light {
  clip: string;
  place: [x: number, y: number];
  isBelow?: boolean;
  isOn?(): boolean;
}

const offer: Light = { clip: "first_btnMovie", place: [7, 0] };

/** The light around some icons. */
const lights: Readonly<Record<number, Light>> = {
  15: {
    clip: "fourteenWarBreakEffect",
    place: [-3, -9],
    isBelow: true,
    isOn: () => serviceNamed("WarBreakService").getWarBreakType() === 1,
  },
  26: offer,
  301: offer,
  302: offer,
  303: offer,
  304: offer,
};

/** Requests data before some windows open, because they need them at once. */
const asked: Readonly<Record<string, (open: () => void) => void>> = {
  "view:ActivityMainView": (open) => net.GetSignInfo(open),
  "view:OpenServerActivityView": (open) => net.GetSevenDayInfo(open),
  "view:OnlineRewardView": (open) =>
    net.GetOnlineRewardInfo((info) => {
      MyData.Activity103info = info;
      lightFlagged(redNewType.online_reward, "M_ACTIVE_12", info.canGetReward);
      open();
    }),
};

const rowOf = (id: number | undefined) => JsonTableMgr.getByKey(ConfigType.iconInfo, id ?? 0);

/** An icon at the edge of a screen, which leads to an activity or a function. */
export class HomeIconRender extends cellOf<typeof layout, IconEntry | null>() {
  private light: FrameClip | null = null;
  private movie: MovieClip | null = null;

  protected override createChildren(): void {
    this.ui.on("touchTap", this.onTap, this);
  }

  protected override dataChanged(): void {
    const { data, ui: view } = this;
    this.light?.dispose();
    this.light = null;
    if (!data) return;
    if (data.name) view.title = data.name;
    this.showPicture(data);
    this.shine(lights[data.id ?? 0]);
    const exists = leadsSomewhere(data.click);
    lockUntilOpen(view, this.moduleOf(data), exists);
    // A feature that does not exist yet has no red dot.
    RedMgr.register(exists ? this.redOf(data) : "", this.ui, this, data.open);
  }

  private showPicture({ icon, iconType = 1 }: IconEntry): void {
    const { ui: view } = this;
    const isMoving = iconType === 2;
    view.icon = isMoving ? "" : icon;
    if (!isMoving) {
      this.movie?.dispose();
      this.movie = null;
      return;
    }
    const files = [`${icon}_mc_json`, `${icon}_tex_png`, icon] as const;
    if (this.movie) this.movie.setAction(...files);
    else this.movie = new MovieClip(...files);
    view.mc.addChild(this.movie);
  }

  private shine(light: Light | undefined): void {
    if (!light || light.isOn?.() === false) return;
    this.light = packages.createClip(`CommonPlus/${light.clip}`);
    this.light.setPosition(...light.place);
    this.light.play();
    this.ui.addChildAt(this.light, light.isBelow ? 0 : this.ui.children.length);
  }

  /** The red dot of an icon, if it has one. */
  protected redOf({ id, red }: IconEntry): string | undefined {
    const row = rowOf(id);
    return red ?? (row && [503, 504, 505].includes(row.id) ? row.red_type : undefined);
  }

  /** The module that has to open before the icon can be used. The icon is already visible. */
  protected moduleOf({ id, open }: IconEntry): number | undefined {
    return open ?? rowOf(id)?.lockOpen;
  }

  protected onTap(): void {
    const { data } = this;
    if (data && OpenService.instance.checkOpen(this.moduleOf(data), true)) this.follow(data.click);
  }

  protected follow(command: string): void {
    if (command === "view:NewFirstRechargeView") openScreen(WindowType.FirstRechargeView);
    else if (Object.hasOwn(asked, command)) asked[command](ifStillHere(() => Commander.execute(command)));
    else Commander.execute(command);
  }

  override dispose(): void {
    super.dispose();
    this.light?.dispose();
    this.movie?.dispose();
    this.light = this.movie = null;
  }
}
