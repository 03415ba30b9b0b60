import { register } from "#declarations/classes.ts";
import { GameEvent } from "#declarations/GameEvent.ts";
import { WindowType } from "#declarations/WindowType.ts";
import { tween } from "#engine/Tween.ts";
import { AttributeIdType } from "#services/attributes/AttributeIdType.ts";
import { Img } from "#shell/resources/Img.ts";
import { signal } from "#shell/sound/signal.ts";
import { BaseService } from "#shell/start/BaseService.ts";
import { type Event, EventMgr } from "#shell/start/EventMgr.ts";
import { MyData } from "#shell/start/MyData.ts";
import { services } from "#shell/start/services.ts";
import { R } from "#shell/ui/R.ts";
import { FairyGUI } from "#shell/windows/FairyGUI.ts";
import { MyGame } from "#shell/windows/MyGame.ts";
import { type AttributeGain, AttributeGains } from "./AttributeGains.ts";
import { PowerChangeLabel } from "./PowerChangeLabel.ts";
import { SuccessEffect } from "./SuccessEffect.ts";

/** The values of a hero whose growth is shown. */
interface Grown {
  atk: number;
  hp: number;
  def: number;
  speed: number;
  battlePower: number;
}

const told = [
  ["atk", AttributeIdType.ATK],
  ["hp", AttributeIdType.HP],
  ["def", AttributeIdType.DEF],
  ["speed", AttributeIdType.SPEED],
] as const;

/** Shows the player the effects of an improvement. Nothing of this takes touches. */
export class PopupLabelService extends BaseService {
  static get instance(): PopupLabelService {
    return services.get(this);
  }

  /** Screens on which heroes or the player grow turn these on while they are open. */
  private enabledCardEvent = false;
  private enabledPowerEvent = false;
  private lastBattlePower = 0;
  private power?: PowerChangeLabel;
  private readonly gains = new AttributeGains();
  private readonly success = new SuccessEffect();

  override onStart(): void {
    EventMgr.addEventListener(GameEvent.playerDataResult, this.onBattlePowerChange, this);
    EventMgr.addEventListener(GameEvent.CARD_REPLACE, this.onCardReplace, this);
    EventMgr.addEventListener(GameEvent.LOGINED, this.onLogin, this);
  }

  onLogin(): void {
    this.lastBattlePower = MyData.user.battlePower;
  }

  setEnabledCardEvent(on: boolean): void {
    this.enabledCardEvent = on;
  }

  setEnabledPowerEvent(on: boolean): void {
    this.enabledPowerEvent = on;
  }

  onBattlePowerChange(): void {
    if (!this.enabledPowerEvent) return;
    const last = this.lastBattlePower;
    const { battlePower } = MyData.user;
    this.lastBattlePower = battlePower;
    if (battlePower > last) this.showPowerChange(last, battlePower);
  }

  onCardReplace({ params: [old, now] }: Event<readonly [Grown, Grown]>): void {
    if (!this.enabledCardEvent) return;
    const grown = told.filter(([name]) => now[name] > old[name]);
    this.clearAttrChange();
    this.gains.add(grown.map(([name, type]) => ({ type, value: now[name] - old[name] })));
    if (now.battlePower > old.battlePower) this.showPowerChange(old.battlePower, now.battlePower);
  }

  showPowerChange(old: number, now: number): void {
    (this.power ??= new PowerChangeLabel()).show("power", old, now);
  }

  /** Whether this power is being shown to the player right now. */
  showsPower(power: number): boolean {
    return Boolean(this.power?.ui.stage) && this.power!.target === power;
  }

  showScoreChange(old: number, now: number): void {
    (this.power ??= new PowerChangeLabel()).show("score", old, now);
  }

  /** Shows gains one after another. Those of a list wait until the earlier ones are gone. */
  showAttrChange(entry: AttributeGain | AttributeGain[]): void {
    signal("level_up");
    this.gains.add(entry);
  }

  clearAttrChange(): void {
    this.gains.clear();
  }

  /** The player first looks at the rewards that came with the success. */
  showSuccessEffect(kind: number): void {
    if (FairyGUI.isOpenUI(WindowType.GainitemView))
      EventMgr.once(GameEvent.CLOSE_GAIN_VIEW, () => this.success.show(kind), {});
    else this.success.show(kind);
  }

  /** Lets the picture of an item, or another picture by name, fly to the place where it is stored. */
  static iconMoveEffect(
    icon: number | string,
    fromX = 0,
    fromY = 0,
    duration = 800,
    toX = 160,
    toY = 75,
  ): void {
    const { uiLayer2, stageWidth, stageHeight } = MyGame.inst;
    const picture = new Img(false);
    picture.touchable = false;
    // Above all windows.
    picture.order = Number.MAX_SAFE_INTEGER;
    picture.url = typeof icon === "number" ? (R.getItemIconURLById(icon) ?? "") : icon;
    picture.setPosition(fromX || stageWidth / 2, fromY || stageHeight / 2);
    uiLayer2.addChild(picture);
    signal("coins");
    tween<Img>(picture)
      .to({ x: toX, y: toY, scaleX: 0.2, scaleY: 0.2 }, duration)
      .wait(100)
      .call(() => picture.dispose());
  }
}

register("PopupLabelService", PopupLabelService);
declare module "#declarations/classes.ts" {
  interface Classes {
    PopupLabelService: typeof PopupLabelService;
  }
}
