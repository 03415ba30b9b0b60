import { bust } from "#assets/art/bust.ts";
import { skillEmblem } from "#assets/art/emblems.ts";
import { type Camp, heroLook, skinLook } from "#assets/art/heroLook.ts";
import { at } from "#assets/art/marks.ts";
import type { Picture } from "#assets/art/picture.ts";
import { weaponLooks } from "#assets/art/superWeapons.ts";
import { Skin } from "#assets/tables/Skin.ts";
import { type CardRow, card } from "#assets/tables/card.ts";
import { figures, spirits } from "#assets/tables/heroes/otherCards.ts";
import type { Resources, Sheets } from "./resources.ts";
import { golemPortrait } from "./skeletons/monsters/golem.ts";

const isIn = (cards: readonly { id: number }[], head: number) => cards.some(({ id }) => id === head);

function portrait({ head, camp }: CardRow, free?: { ground: false }): Picture {
  const look = heroLook(head, (camp || undefined) as Camp | undefined);
  if (isIn(spirits, head)) return bust({ ...look, headwear: "hood", skin: "#bcd6ff", beard: "none" }, free);
  const weapon = weaponLooks[head % 1_000_000];
  if (isIn(figures, head))
    return weapon ? skillEmblem(weapon.sign, look.color) : golemPortrait(look.color, free);
  return bust(look, free);
}

/** The portraits of all cards, by the numbers of their heads. Each camp has a sheet. */
export const sheets: Sheets = {};
for (const row of card.rows) {
  const sheet = (sheets[`portraits${row.camp}_png`] ??= {});
  sheet[`hero${row.head}_png`] ??= portrait(row);
}

function large(picture: Picture): Picture {
  const { svg, width, height } = picture;
  return { svg: at(0, 0, svg, 2), width: 2 * width, height: 2 * height };
}

/** Each skin has a portrait, and a large picture for the list of skins. */
const skins = Skin.rows.flatMap(({ shin_id, head, scene }) => {
  const picture = bust(skinLook(shin_id));
  return [
    [`hero${head}_png`, picture],
    [`${scene}_png`, large(picture)],
  ];
});

/** Monsters whose leader is not a player use this head. */
sheets.portraits0_png = {
  ...sheets.portraits0_png,
  ...Object.fromEntries(skins),
  // A merchant, and other characters that address the player
  ui_yuanhua_freevip_png: large(bust(heroLook(60_403), { ground: false })),
  hero440401_png: bust({ ...heroLook(440_401, 6), headwear: "hood", skin: "#8fb59a", beard: "full" }),
};

/** Additional room for parts that would be cut at the edge of a portrait, like shoulders and weapons. */
const rim = 22;

function cutOut(picture: Picture): Picture {
  const { svg, width, height } = picture;
  return { svg: at(rim, rim, svg), width: width + 2 * rim, height: height + rim };
}

/** The same heroes without a background, for the banners of their skills. A fight only loads those that it needs. */
export const resources: Resources = {
  ...Object.fromEntries(
    card.rows
      .filter(({ head }) => !(isIn(figures, head) && weaponLooks[head % 1_000_000]))
      .map((row) => [`bust${row.head}_png`, cutOut(portrait(row, { ground: false }))]),
  ),
  ...Object.fromEntries(
    Skin.rows.map(({ shin_id, head }) => [
      `bust${head}_png`,
      cutOut(bust(skinLook(shin_id), { ground: false })),
    ]),
  ),
};
