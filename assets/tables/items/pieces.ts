/*
 * Builds the items for hero pieces and the rows with their cost in pieces. Pieces of named heroes,
 * of random heroes and one wildcard piece are brought to the same shape and joined in one list.
 * Both exports are mapped from it, so their ids, stars and costs agree.
 */
import { ItemBagType, ItemUseType, QualityType } from "#declarations/items.ts";
import { heroes } from "../heroes/roster.ts";
import { randomHeroes } from "./boxes.ts";
import { things } from "./plan.ts";

/** The number of pieces for a hero, by his stars. */
const needed = [0, 10, 10, 20, 30, 50];

interface PiecePlan {
  id: number;
  heroID: number;
  star: number;
  race: number;
}

const heroPieces = heroes.map(({ id, name, star, camp, rank }) => ({
  id: 100_000 + id,
  heroID: id,
  star,
  race: camp,
  quality: rank === 2 ? QualityType.colorful : star - 1,
  name: `${name}碎片`,
  img: `hero${id}`,
  text: `集齐${needed[star]}个，${name}就会来报到。`,
  containItem: "0",
}));

/**
 * `heroID` is 0 because no hero is fixed. Camps from 7 on count as race 0.
 */
const randomPieces = randomHeroes.map(({ camp, star, order, name, text }) => ({
  id: 100_000 + camp * 10_000 + star * 100,
  heroID: 0,
  star,
  race: camp < 7 ? camp : 0,
  quality: star - 1,
  name: `${name}碎片`,
  img: undefined,
  text: `集齐${needed[star]}个，${text}`,
  containItem: `0_0_${order}`,
}));

const spiritPiece = {
  id: 200_500,
  heroID: 90_500,
  star: 5,
  race: 0,
  quality: QualityType.orange,
  name: "万能战魂碎片",
  img: undefined,
  text: `集齐${needed[5]}个，合成一个5星万能战魂，英雄升星时可代替任意英雄。`,
  containItem: "0",
};

const all = [...heroPieces, ...randomPieces, spiritPiece];

/**
 * Where `heroID` is 0, `containInfo` takes the id's last five digits: camp 3 with 5 stars has the
 * id 130500 and gets "50_30500".
 */
export const pieces = things(
  { bagtype: ItemBagType.CARD_DEBRIS, usetype: ItemUseType.CARD_COMPOUND, way: [170, 105] },
  all.map(
    ({ id, name, quality, text, star, race, heroID, containItem, img }) =>
      [
        id,
        name,
        quality,
        "heroFragment",
        text,
        {
          star,
          race,
          containItem,
          containInfo: `${needed[star]}_${heroID || id % 100_000}`,
          ...(img && { img }),
        },
      ] as const,
  ),
);

export const pieceRows = all.map(({ id, heroID, star, race }: PiecePlan) => ({
  id,
  heroID,
  heroCostNum: needed[star]!,
  star,
  race,
}));
