/** The English of the umrah guide and of the daily tips. */

const TALBIYAH = 'لَبَّيْكَ اللَّهُمَّ لَبَّيْكَ، لَبَّيْكَ لَا شَرِيكَ لَكَ لَبَّيْكَ، إِنَّ الْحَمْدَ وَالنِّعْمَةَ لَكَ وَالْمُلْكَ، لَا شَرِيكَ لَكَ'
const ON_SAFA =
  'لَا إِلَهَ إِلَّا اللَّهُ وَحْدَهُ لَا شَرِيكَ لَهُ، لَهُ الْمُلْكُ وَلَهُ الْحَمْدُ، وَهُوَ عَلَى كُلِّ شَيْءٍ قَدِيرٌ، لَا إِلَهَ إِلَّا اللَّهُ وَحْدَهُ، أَنْجَزَ وَعْدَهُ، وَنَصَرَ عَبْدَهُ، وَهَزَمَ الْأَحْزَابَ وَحْدَهُ'

/** The English of `STEPS`, row for row and in the same markup. */
export const STEPS_EN: [title: string, body: string][] = [
  [
    'Ihram at the miqat',
    `<ul>
      <li>It is Sunnah to take a ghusl and clean yourself before ihram. A woman in her period or in postnatal bleeding also washes and enters ihram like anyone else.</li>
      <li>A man wears a waist cloth and an upper cloth, preferably white. A woman wears her own modest clothes, of any colour.</li>
      <li>There are five miqats: Dhul-Hulayfah, al-Juhfah, Qarn al-Manazil, Yalamlam and Dhat Irq. Whoever lives nearer to Makkah than these enters ihram from home; whoever is in Makkah goes out of the sacred precinct for Umrah, to at-Tan’im for example.</li>
      <li>At the miqat, make the intention to enter Umrah and say the talbiyah. Do not pass it without ihram. On a plane, enter ihram when you are level with it or a little before.</li>
      <li>Repeat the talbiyah often until you begin tawaf, or in the Maliki school, if you came from a miqat, until you reach the sacred precinct. A man raises his voice; a woman says it so that she hears herself:</li>
    </ul>
    <p class="tx">${TALBIYAH}</p>
    <p class="ref">«Here I am, O Allah, here I am. Here I am; You have no partner; here I am. All praise and all blessing are Yours, and the dominion. You have no partner.» Bukhari</p>`,
  ],
  [
    'What is forbidden in ihram',
    `<ul>
      <li>Removing hair and cutting the nails.</li>
      <li>Using perfume on the body or on clothes.</li>
      <li>Hunting land animals, or helping to hunt them.</li>
      <li>Intercourse and what leads to it. Intercourse is the gravest of these, and can spoil the pilgrimage.</li>
      <li>Contracting a marriage, in most schools; the Hanafis allow it.</li>
      <li><b>For a man</b>: wearing fitted clothes such as a shirt, trousers, socks or boots, and covering the head. The Hanafis and Malikis add covering the face.</li>
      <li><b>For a woman</b>: the niqab and, in most schools, gloves. She may let a cloth hang before her face to screen it from men; the Hanafis and Shafi’is require that it not touch the face.</li>
    </ul>
    <p>Whoever needs to shave or to wear clothes because of illness does so and makes up for it by fasting three days, feeding six poor people or sacrificing a sheep. The schools differ about what is done forgetfully or unknowingly, so ask a scholar if that happens to you.</p>`,
  ],
  [
    'Tawaf',
    `<ul>
      <li>Make tawaf with wudu and with your awrah covered. Purity is a condition of tawaf in most schools, and a duty in the Hanafi school. A woman in her period waits until it ends and she has taken a ghusl.</li>
      <li>Begin at the Black Stone with the Kaaba on your left. Touch and kiss it if you can without pushing; otherwise point to it. Say «Allahu akbar» each time you come level with it. The better-known Maliki view is to say it without pointing.</li>
      <li>Go round seven times, outside the low wall of the Hijr, which is part of the House. Each circuit begins and ends at the Black Stone.</li>
      <li>It is Sunnah for a man to walk briskly with short steps in the first three circuits and, except in the Maliki school, to bare his right shoulder during this tawaf.</li>
      <li>Touch the Yemeni Corner with your hand if you can. No circuit has a dua of its own, so remember Allah and ask for what you wish. Between the Yemeni Corner and the Black Stone, say:</li>
    </ul>
    <p class="q" data-ay="2:201:3"></p>
    <p class="ref">«Our Lord, give us in this world [that which is] good and in the Hereafter [that which is] good and protect us from the punishment of the Fire.» The Prophet ﷺ said this between the two corners. Abu Dawud</p>`,
  ],
  [
    'Two rakahs behind the Maqam, and Zamzam',
    `<ul>
      <li>Cover your shoulder and pray two rakahs behind Maqam Ibrahim if there is room, or else anywhere in the mosque. They are a duty in the Hanafi and Maliki schools, and Sunnah in the Shafi’i and Hanbali.</li>
      <li>After Al-Fatihah, it is recommended to recite Al-Kafirun in the first rakah and Al-Ikhlas in the second.</li>
      <li>Drink Zamzam water, and ask Allah for what you wish.</li>
    </ul>
    <p class="ref">The Prophet ﷺ said of Zamzam: «It is blessed; it is food that nourishes.» Muslim</p>`,
  ],
  [
    'Sai between Safa and Marwah',
    `<p>As you approach Safa at the start of the sai, recite:</p>
    <p class="q" data-ay="2:158:0:6"></p>
    <p class="ref">«Indeed, as-Safa and al-Marwah are among the symbols of Allah.» The Prophet ﷺ recited this as he approached Safa. Muslim</p>
    <p>Stand on Safa facing the Kaaba, say «Allahu akbar», then say this three times, making your own dua in between:</p>
    <p class="tx">${ON_SAFA}</p>
    <p class="ref">«There is no god but Allah alone, with no partner. His is the dominion and His the praise, and He has power over all things. There is no god but Allah alone: He kept His promise, helped His servant, and alone defeated the allied hosts.» Muslim</p>
    <ul>
      <li>Walk to Marwah. A man hurries between the two green markers; a woman keeps her usual pace.</li>
      <li>Stand on Marwah, and remember Allah and make dua as you did on Safa.</li>
      <li>The sai is seven lengths: going is one and returning is another, so you begin at Safa and end at Marwah. Wudu is recommended for it, but is not a condition.</li>
    </ul>`,
  ],
  [
    'Shaving or trimming',
    `<ul>
      <li>A man shaves his head or trims his hair. Shaving is better: the Prophet ﷺ prayed repeatedly for those who shave, and then for those who trim, as al-Bukhari reports.</li>
      <li>Take from the whole head, at least a fingertip’s length if you trim: every school accepts that. The Malikis and Hanbalis require the whole head. For the Hanafis a quarter is enough, and for the Shafi’is three hairs.</li>
      <li>A woman cuts a fingertip’s length from the ends of all her hair. She does not shave.</li>
      <li>With this your Umrah is complete, and what ihram forbade is lawful again.</li>
    </ul>
    <p class="ref">«One Umrah to the next atones for what lies between them.» Bukhari</p>`,
  ],
  [
    'While you are in Makkah',
    `<ul>
      <li><b>Keep to the prayers in al-Masjid al-Haram</b>: «A prayer in the Sacred Mosque is better than a hundred thousand prayers elsewhere.» Ibn Majah</li>
      <li><b>Make tawaf often</b>: a voluntary tawaf is seven circuits in your ordinary clothes, followed by two rakahs, with no sai.</li>
      <li><b>Be gentle with people</b>: kissing the Stone is Sunnah, but harming a Muslim is forbidden. Do not push, and do not pray in the walkways.</li>
      <li><b>Honour the sanctuary</b>: its wild animals may not be disturbed nor its trees cut. Guard your tongue and your eyes there.</li>
      <li><b>Look after your health</b>: drink plenty of water, keep out of the midday sun, and agree on a meeting place with your companions.</li>
      <li>When you are about to leave Makkah, go round the House seven times, with no sai, and let it be the last thing you do there.</li>
      <li>This is the farewell tawaf. For the Shafi’is it is a duty after Umrah too; the other schools differ. A woman in her period or in postnatal bleeding is excused from it.</li>
    </ul>`,
  ],
  [
    'Visiting Madinah',
    `<p>The visit is recommended at any time. It is not one of the rites of Umrah and needs no ihram.</p>
    <ul>
      <li><b>Pray in the Prophet’s Mosque</b>: «A prayer in this mosque of mine is better than a thousand prayers elsewhere, except in the Sacred Mosque.» Bukhari</li>
      <li><b>Pray in the Rawdah if you can</b>: «Between my house and my pulpit is one of the gardens of Paradise.» Bukhari</li>
      <li><b>Greet the Prophet ﷺ</b>: stand at his grave with reverence and a lowered voice, then greet his two Companions, Abu Bakr and Umar (may Allah be pleased with them).</li>
      <li><b>Go to Masjid Quba</b>: «Whoever purifies himself at home, then comes to the mosque of Quba and offers a prayer there, has a reward like that of an Umrah.» Ibn Majah</li>
      <li><b>Visit al-Baqi and the martyrs of Uhud</b>: greet them and pray for them. The schools differ about women visiting graves.</li>
    </ul>`,
  ],
]

/** The English of `LIFE`, tip for tip. */
export const LIFE_EN: [group: string, tips: [title: string, text: string][]][] = [
  [
    'Family',
    [
      [
        'Be good to your parents',
        '«And your Lord has decreed that you not worship except Him, and to parents, good treatment.» Al-Isra 23. Visit or call them today, and pray for them, living or dead.',
      ],
      [
        'Give your family your best',
        '«The best of you is the best to his family, and I am the best of you to my family.» Tirmidhi. Show those at home more kindness than you show to strangers.',
      ],
      [
        'Keep the ties of kinship',
        '«Whoever would love his provision to be widened and his life to be lengthened, let him keep the ties of kinship.» Bukhari. Begin with a relative you have not spoken to for a long time.',
      ],
      [
        'Be tender with your children',
        'The Prophet ﷺ kissed his grandson al-Hasan, and said: «Whoever shows no mercy will be shown no mercy.» Bukhari. Let them see your love, and listen when they speak.',
      ],
      [
        'Be fair to your children',
        '«Fear Allah, and be just between your children.» Bukhari. Be fair in gifts, and in time and attention too.',
      ],
    ],
  ],
  [
    'Health',
    [
      [
        'Eat in moderation',
        '«A few mouthfuls that keep his back straight are enough for the son of Adam. If he must have more, then a third for his food, a third for his drink and a third for his breath.» Tirmidhi. Eat slowly, and stop before you are full.',
      ],
      [
        'Give your body its due',
        '«Your body has a right over you, your eyes have a right over you, and your wife has a right over you.» Bukhari. Make room in your day for exercise and for rest.',
      ],
      [
        'Sleep early',
        'Abu Barzah (may Allah be pleased with him) said of the Prophet ﷺ: «He disliked sleeping before Isha and talking after it.» Bukhari. Keep your phone away from your bed, and Fajr will come easier.',
      ],
      [
        'Keep your mouth clean',
        '«The siwak cleans the mouth and pleases the Lord.» Nasa’i. Clean your teeth at wudu and before you sleep.',
      ],
      [
        'Seek treatment when you are ill',
        '«Seek treatment, for Allah, Mighty and Majestic, has made no illness without making a remedy for it, except one: old age.» Abu Dawud. Make dua, and see the doctor as well.',
      ],
    ],
  ],
  [
    'Work and provision',
    [
      [
        'Live by your own work',
        '«No one ever ate better food than what he earned by the work of his own hands.» Bukhari. Intend by your work to need no one and to provide for your family.',
      ],
      [
        'Trust in Allah and set out',
        '«If you relied on Allah as He should be relied on, you would be provided for as the birds are: they go out hungry in the morning and come home full.» Tirmidhi. The birds do not wait in their nests, so do your part.',
      ],
      [
        'Never cheat',
        '«Whoever cheats is not of me.» Muslim. Point out the faults in what you sell, and do your work as you agreed to.',
      ],
      [
        'Be easy to deal with',
        '«May Allah have mercy on a man who is easy-going when he sells, when he buys and when he asks for what he is owed.» Bukhari. Give time to one in hardship, and do not delay a payment you are able to make.',
      ],
      [
        'Give from what you earn',
        '«Charity never lessens wealth.» Muslim. Set aside a fixed share of your income for charity, however small.',
      ],
    ],
  ],
  [
    'Character',
    [
      [
        'Tell the truth',
        '«Truthfulness leads to goodness, and goodness leads to Paradise.» Bukhari. Be truthful even in jest, and check a report before you pass it on.',
      ],
      [
        'Master your anger',
        '«The strong man is not the one who throws others down. The strong man is the one who controls himself when he is angry.» Bukhari. When you are angry, seek refuge in Allah and hold your answer until you are calm.',
      ],
      [
        'Guard your tongue',
        '«Whoever believes in Allah and the Last Day, let him say what is good or keep silent.» Bukhari. What you write in a message counts like what you say aloud.',
      ],
      [
        'Leave backbiting',
        'The Prophet ﷺ explained backbiting: «It is to say of your brother what he would dislike.» Muslim. It is backbiting even when it is true. If it starts around you, change the subject.',
      ],
      [
        'Forgive, and be humble',
        '«Allah gives a servant who pardons nothing but more honour, and no one humbles himself for Allah but Allah raises him.» Muslim. Accept an apology, and offer one when you are wrong.',
      ],
    ],
  ],
  [
    'Neighbours and community',
    [
      [
        'Be good to your neighbour',
        '«Jibril kept urging me to care for the neighbour until I thought he would make him an heir.» Bukhari. Spare him any trouble, ask after him, and send him some of your food.',
      ],
      [
        'Spread the greeting of peace',
        '«Shall I not show you something that will make you love one another if you do it? Spread the greeting of peace among you.» Muslim. Greet those you know and those you do not.',
      ],
      [
        'Help your brother',
        '«Allah helps His servant as long as the servant helps his brother.» Muslim. Meet one need of someone else today, even a small one.',
      ],
      [
        'Do not let a quarrel last',
        '«It is not lawful for a man to shun his brother for more than three nights, each turning away when they meet. The better of the two is the first to give the greeting.» Bukhari. Be the one who begins.',
      ],
    ],
  ],
  [
    'Time and the self',
    [
      [
        'Use your health and your free time',
        '«There are two blessings in which many people are the losers: health and free time.» Bukhari. Start with what matters most, and arrange your day around the prayers.',
      ],
      [
        'Pursue what benefits you',
        '«Strive for what benefits you, seek the help of Allah, and do not give up.» Muslim. Choose one small good deed and keep to it, and do not spend today regretting what has passed.',
      ],
      [
        'Calm your heart with dhikr',
        '«Unquestionably, by the remembrance of Allah hearts are assured.» Ar-Rad 28. Give the minutes of waiting and travelling to tasbih and asking forgiveness.',
      ],
    ],
  ],
]
