import './home.css'
import './today.css'
import './tiles.css'
import './hub.css'
import './reminders.css'
import './find.css'
import './settings.css'
import './mushaf.css'
import './onboarding.css'
import './tour.css'
import './widget.css'
import { onShow, type Views } from '../runtime/router'
import * as finding from './find'
import * as hub from './hub'
import { mushaf } from './mushaf'
import * as onboarding from './onboarding'
import { markSeen, mysecs } from './pins'
import * as reminding from './reminders'
import { settings } from './settings'
import * as today from './today'
import { widget } from './widget'

export const views: Views = {
  today: today.today,
  library: hub.library,
  mushaf,
  find: finding.find,
  mysecs,
  reminders: reminding.reminders,
  settings,
  widget,
}

export function start() {
  onShow(markSeen)
  for (const part of [today, finding, hub, onboarding, reminding]) part.start()
}
