import { ConfigType } from "#declarations/ConfigType.ts";
import { Container } from "#engine/Container.ts";
import { TextField } from "#engine/text/TextField.ts";
import { Img } from "#shell/resources/Img.ts";
import { DragonBonesLoader } from "#shell/skeleton/DragonBonesLoader.ts";
import { JsonTableMgr } from "#shell/start/JsonTableMgr.ts";
import { R } from "#shell/ui/R.ts";
import type { BattleField } from "../BattleField.ts";
import { BattleEffectDisplay, effectTimeout } from "../BattleEffectDisplay.ts";

interface Announced {
  picture: string;
  side: number;
  hero: number;
  skin: number;
  name: string;
}

const headSize = 92;
/** The hero's picture stands on the lower edge of the banner and extends above the upper one. */
const [bustWidth, bustHeight, bustFoot] = [172, 150, 43];
const signSize = 64;
const weaponSlot = 6;

const firstWeapon = 1_000_000;

/** The banner is drawn between the fighters: above the dark layer but behind the fighter who uses the skill. */
class Banner extends DragonBonesLoader {
  /** It covers fighters down to this height in the field. */
  reach = 1;

  get srcZindex(): number {
    return this.y - this.reach;
  }

  end(): void {
    this.removeFromParent();
    this.dispose();
  }
}

/** The scale and the offset if the banner has to fit between the bar of a boss and the fighters. */
const [narrow, lift] = [0.78, 61];

/**
 * Slides in the name of a skill and the hero's head, and replaces the last banner. The fighter who uses the skill
 * stands in front of it.
 */
export function showSkillBanner(field: BattleField, skill: Announced, speed: number): void {
  field.roleLayer.children.find((child) => child instanceof Banner)?.end();
  const banner = new Banner();
  // God weapons stand at the place of the banner. They come back from the dark layer while it is still visible.
  if (skill.hero < firstWeapon) banner.reach += field.getPointByPos(skill.side, weaponSlot).y;
  banner.timeout = effectTimeout;
  banner.timeScale = speed;
  banner.playActionWithNoLoaded = false;
  banner.touchable = false;
  banner.setPosition(field.width / 2, field.height / 2 + 200);
  if (field.hasBossBar) {
    banner.setScale(narrow);
    banner.x += (skill.side === 1 ? -1 : 1) * (1 - narrow) * banner.x;
    banner.y -= lift;
  }
  banner.once("loaded", () => {
    const display = banner.display!;
    const name = display.slot("wenzi");
    const head = display.slot("touxiang");
    if (name) name.content = title(skill);
    if (head) head.content = headOf(skill);
  });
  banner.once("failed", banner.end, banner);
  banner.once("complete", banner.end, banner);
  banner.play("", null, 1);
  banner.load(R.getBattleSkillNameDB(skill.side));
  field.roleLayer.addChild(banner);
}

function headOf({ hero, skin, side }: Announced): Container {
  const dress = skin ? JsonTableMgr.getByKey(ConfigType.Skin, skin) : undefined;
  const head = dress?.head ?? JsonTableMgr.getByKey(ConfigType.card, hero)?.head ?? 0;
  const url = R.getBustUrl(head);
  if (!url) return centred(R.getHeadUrl(head), headSize);
  const holder = new Container();
  const bust = holder.addChild(centred(url, bustWidth, bustHeight));
  bust.anchorY = 1;
  bust.y = bustFoot;
  // The picture looks towards the enemy's side.
  if (side !== 1) holder.scaleX = -1;
  return holder;
}

function centred(url: string, width: number, height = width): Img {
  const picture = new Img();
  picture.url = url;
  picture.setSize(width, height);
  picture.anchorX = picture.anchorY = 0.5;
  return picture;
}

/** The skill's sign and name, centred together. */
function title({ picture, name }: Announced): Container {
  const holder = new Container();
  const sign = holder.addChild(centred(picture, signSize));
  const text = holder.addChild(new TextField());
  text.fontSize = 42;
  text.bold = true;
  text.outlineColor = 0x0b1220;
  text.outlineWidth = 4;
  text.text = name;
  const left = -(signSize + 12 + text.width) / 2;
  sign.x = left + signSize / 2;
  text.setPosition(left + signSize + 12, -text.height / 2);
  return holder;
}

/** An effect in the middle of the screen, with lines that rush past. */
export function playScreenMovie(
  field: Container & { timeScale: number },
  name: string,
  next: () => void,
): void {
  const lines = new DragonBonesLoader();
  const movie = new BattleEffectDisplay(name, true);
  lines.timeout = effectTimeout;
  lines.timeScale = movie.timeScale = field.timeScale;
  lines.play("newAnimation", null, 1);
  lines.load("super_lg");
  movie.once("complete", () => {
    lines.removeFromParent();
    lines.dispose();
    next();
  });
  for (const part of [lines, movie]) {
    part.touchable = false;
    part.setPosition(field.width / 2, field.height / 2);
    field.addChild(part);
  }
}
