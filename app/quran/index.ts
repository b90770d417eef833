import './text.css'
import type { Views } from '../runtime/router'
import * as khatma from './khatma'
import { bigq } from './large'
import * as meaning from './meaning'
import * as model from './model'
import { notes } from './notes'
import * as reader from './reader'
import * as reflect from './reflect'
import { search } from './search'
import * as tafsir from './tafsir'
import { tafsirv } from './tafsir-view'
import * as wordmeaning from './wordmeaning'

/** The verse to reflect on joins them when its list has come. */
export const views: Views = { search, tafsirv, notes, bigq }

export function start() {
  for (const part of [model, meaning, khatma, tafsir, reflect, wordmeaning, reader]) part.start()
}
