/** What the journeys through the page reader share. */
import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { expect, onTestFinished } from 'vitest'
import type { Layout, Word } from '../app/quran/model'
import { setPage, WIDTH } from '../tools/quran/page'
import { open, type Start } from './open'

export const until = <T>(read: () => Promise<T>) => expect.poll(read, { timeout: 30_000 })

export const layout: Layout = JSON.parse(readFileSync('app/public/layout.json', 'utf8'))
const basmala = (layout[0][1][1] as Word[]).slice(0, 4)

/** The pages whose pictures are on show. */
export const shown = (page: Page) =>
  page.$$eval('#pgs > img', (all: HTMLImageElement[]) =>
    all
      .filter(img => img.checkVisibility() && img.complete && img.naturalWidth)
      .map(img => Number(img.dataset.p)),
  )
export const showing = (page: Page, ...pages: number[]) => until(() => shown(page)).toEqual(pages)
export const stored = (page: Page, key: string) =>
  page.evaluate(key => JSON.parse(localStorage.getItem(`app4:${key}`) ?? 'null'), key)
/** Where a reading stands. */
export const standing = async (page: Page, key: string) => (await stored(page, 'positions'))?.[key]
export const still = (page: Page) =>
  until(() => page.$eval('#reader', reader => reader.getAnimations({ subtree: true }).length)).toBe(0)

/** Waits for the app to have started: after a reload nothing hears the press before that. */
export async function jump(page: Page, p: unknown) {
  await page.waitForSelector('body[data-v]')
  await page.evaluate(p => {
    const link = document.body.appendChild(document.createElement('i'))
    link.dataset.open = String(p)
    link.click()
  }, p)
  await page.waitForSelector('#reader')
}

export async function reading(p: number, start: Start = {}) {
  const page = await open({ view: 'mushaf', ...start, store: { lpTip: true, ...start.store } })
  onTestFinished(() => page.context().close())
  await page.waitForSelector('#mIdx [data-open]')
  await jump(page, p)
  return page
}

/** Where the maker of the pictures drew the words of a page, on the screen: the middle of each, and its two ends. */
export async function wordsOn(page: Page, p: number) {
  await still(page)
  const D = await page.$eval(`#pgs > img[data-p="${p}"]`, (img: HTMLImageElement) => {
    const { x, y, width, height } = img.getBoundingClientRect()
    const k = Math.min(width / img.naturalWidth, height / img.naturalHeight)
    const [w, h] = [img.naturalWidth * k, img.naturalHeight * k]
    return { x: x + (width - w) / 2, y: y + (height - h) / 2, w, h }
  })
  return setPage(p, layout[p - 1], basmala).flatMap(({ line, words }) =>
    words.map(({ word: [s, a, text], left, right }) => ({
      ayah: `${s}:${a}`,
      text,
      x: D.x + (D.w * (left + right)) / 2 / WIDTH,
      left: D.x + (D.w * left) / WIDTH,
      right: D.x + (D.w * right) / WIDTH,
      y: D.y + (D.h * (line - 0.5)) / 15,
    })),
  )
}

/** The boxes cover every word of the ayah, and no other. */
export async function covers(page: Page, selector: string, p: number, ayah: string) {
  const words = await wordsOn(page, p)
  await until(async () => {
    const boxes = await page.$$eval(selector, all => all.map(box => box.getBoundingClientRect().toJSON()))
    return words.filter(({ x, y }) => boxes.some(b => x > b.left && x < b.right && y > b.top && y < b.bottom))
  }).toEqual(words.filter(word => word.ayah === ayah))
}

/** On the typed page the boxes lie on exactly these words. */
export const liesOn = (page: Page, boxes: string, words: string) =>
  until(() =>
    page.evaluate(
      ([boxes, words]) => {
        const areas = [...document.querySelectorAll(boxes)].map(box => box.getBoundingClientRect())
        return [...document.querySelectorAll('#mp :is(.w, .ae)')].every(word => {
          const { x, y, width, height } = word.getBoundingClientRect()
          const [middle, line] = [x + width / 2, y + height / 2]
          const covered = areas.some(
            area => middle > area.left && middle < area.right && line > area.top && line < area.bottom,
          )
          return covered === word.matches(words)
        })
      },
      [boxes, words],
    ),
  ).toBe(true)
