/** The counters of the prayers that are still owed. */
import './qada.css'
import { redraw, type View } from '../runtime/router'
import { $$, nOf, vib } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { changeOwed, owed, QADA } from './missed'
import { FORGOT } from './sayings'

const total = (n: number) => (EN ? `${n} صلاة` : nOf(n, 'صلاة'))

export const qada: View = {
  root: 'in-qada',
  title: () => 'قضاء الفوائت',
  render: () => {
    const sum = QADA.reduce((all, _, i) => all + owed(i), 0)
    const row = (name: string, i: number) => `<div class="row">
      <b class="grow">${name}</b>
      <span class="stepper">
        <button type="button" class="step" data-owed="${i}" data-n="-1" aria-label="قضيت صلاة ${name}">−</button>
        <output>${owed(i)}</output>
        <button type="button" class="step" data-owed="${i}" data-n="1" aria-label="أضف صلاة ${name}">+</button>
      </span>
    </div>`
    return `<p class="lead">سجّل الصلوات التي عليك، وقلّل العدد كلما قضيت صلاة.</p>
      <div class="list qada">${QADA.map(row).join('')}</div>
      <div class="card tint owed">إجمالي ما عليك: <b>${total(sum)}</b></div>
      <p class="ref">${FORGOT}</p>
      <p class="ref">فصلِّ الفائتة حين تذكرها. ولا يُقضى ما كان قبل دخولك في الإسلام، ولا صلوات أيام الحيض والنفاس.</p>`
  },
  after: () => {
    for (const button of $$('[data-owed]'))
      button.addEventListener('click', () => {
        const { owed: index, n } = button.dataset
        changeOwed(Number(index), Number(n))
        vib(10)
        redraw('qada')
      })
  },
}
