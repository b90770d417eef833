import { expect, test } from 'vitest'
import { genderOf } from './people'

test('a name that begins as one calls a woman of the family is a woman’s, in every language', () => {
  const hers = `أمي، امي، أُمّي الحبيبة، والدتي، أختي فاطمة، أم أحمد، My mother، Mum، ma sœur، Ma mère، Istriku، Kız kardeşim،
    میری والدہ، امی جان، আমার মা، মেয়ে`
  const his = 'أخي أحمد، زوج أختي، أمير، أبي، My father، Karim، my sister’s son، Babam، আব্বা، Mamadou'
  const genders = (names: string) => [...new Set(names.split('،').map(genderOf))]
  expect([genders(hers), genders(his)]).toEqual([['f'], ['m']])
})
