import { stopTweens, tween } from "#engine/Tween.ts";
import type { Component } from "#kit/Component.ts";
import { NewCardService } from "#services/heroes/NewCardService.ts";
import { CardUIModel } from "../widgets/CardUIModel.ts";

/** The road on which heroes walk: its height on the map, and where each walk begins and ends. */
export interface Road {
  y: number;
  walks: readonly (readonly [from: number, to: number])[];
}

const size = 0.42;
/** The speed in units of the map per second, and how many milliseconds a hero looks around. */
const speed = 30;
const pause = 3200;

/** Lets the player's strongest heroes walk up and down a road. */
export function letHeroesStroll(city: Component, { y, walks }: Road): CardUIModel[] {
  const heroes = NewCardService.instance.getNormalCards().toSorted((a, b) => b.power - a.power);
  return walks.slice(0, heroes.length).map((walk, index) => {
    const model = new CardUIModel();
    model.touchable = false;
    model.loadByData2(heroes[index]);
    model.setScale(size, size);
    city.addChild(model);
    model.y = y;
    stroll(model, walk);
    return model;
  });
}

function stroll(model: CardUIModel, [from, to]: readonly [number, number]): void {
  const time = (Math.abs(to - from) / speed) * 1000;
  const go = (goal: number) => {
    model.setDirection(goal > model.x ? 0 : 1);
    model.setStatus("walk");
  };
  const rest = () => model.setStatus("wait");
  model.x = from;
  const way = tween<CardUIModel>(model, 0);
  for (const goal of [to, from]) way.call(go, null, goal).to({ x: goal }, time).call(rest).wait(pause);
}

export function sendHome(strollers: readonly CardUIModel[]): void {
  for (const model of strollers) {
    stopTweens(model);
    model.dispose();
  }
}
