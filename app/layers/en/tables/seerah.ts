/**
 * The life of the Prophet ﷺ, row for row with `SEERAH`. Sayings stand in «…». The Quran stands in “…”, in the
 * published translation: the ornate brackets would face outwards in a line that runs from the left.
 */
export const SEERAH_EN: { g: string; l: [when: string, title: string, text: string][] }[] = [
  {
    g: 'Before the prophethood',
    l: [
      [
        'Before his birth',
        'His noble lineage',
        'He was Muhammad, son of Abdullah, son of Abd al-Muttalib, son of Hashim, of Quraysh, the people of Makkah and neighbours of the House. His line goes back to Adnan, a descendant of Ismail, son of Ibrahim (peace be upon them). He ﷺ said: «Allah chose Kinanah from the children of Ismail, chose Quraysh from Kinanah, chose Banu Hashim from Quraysh, and chose me from Banu Hashim» (Muslim).',
      ],
      [
        'About 571 CE',
        'The army of the elephant',
        'Makkah still honoured the House that Ibrahim built, though idols ringed it. Abrahah marched from Yemen with an army and an elephant to pull down the Kaaba. Quraysh could not stop him, but Allah guarded His House: “And He sent against them birds in flocks, Striking them with stones of hard clay, And He made them like eaten straw” (Al-Fil 3–5). The Arabs dated events from that year.',
      ],
      [
        '571 CE · Year of the Elephant',
        'His birth ﷺ',
        'He ﷺ was born in Makkah in the Year of the Elephant, in Rabi al-Awwal by most accounts. The day is disputed, the twelfth being the best known, and the year CE is approximate. He came into the world an orphan: by the stronger account, his father Abdullah died while his mother, Aminah bint Wahb, was carrying him. Asked about fasting on Mondays, he said: «That is the day on which I was born» (Muslim).',
      ],
      [
        'His first years',
        'Nursed in the desert',
        'He was nursed by his mother and by Thuwaybah, Abu Lahab’s freedwoman. The Makkans sent their infants to the desert, to grow strong and learn pure speech. So Halimah of Banu Sa’d took him, and he grew up among her people’s tents and flocks. Long afterwards he ﷺ spoke of his nursing: «Thuwaybah nursed both me and Abu Salamah» (Bukhari).',
      ],
      [
        'About age 4',
        'The opening of his chest',
        'He was playing with other boys when Jibril laid him down, opened his chest and drew a clot from his heart, saying: «This was Satan’s share of you» (Muslim). He washed the heart with Zamzam in a golden basin and put it back. The boys ran to his nurse crying that Muhammad had been killed. They found him pale. Anas used to see the mark of it on his chest. How old he was then is not certain.',
      ],
      [
        'Age 6',
        'His mother’s death',
        'He returned to his mother, who took him to Yathrib, the future Madinah, to visit Banu an-Najjar, his grandfather’s maternal kin. On the way home she died at al-Abwa. He was six, by the usual account, and now had neither father nor mother; Umm Ayman looked after him. Decades later he visited his mother’s grave, «and he wept, and made those around him weep» (Muslim).',
      ],
      [
        'Age 8',
        'Grandfather and uncle',
        'His grandfather Abd al-Muttalib, chief of Quraysh, took him in and kept him close. The grandfather died when the boy was about eight. His uncle Abu Talib, his father’s full brother, had little, yet raised him with his own sons and stood by him for over forty years. Each time he lost a home, Allah gave him another: “Did He not find you an orphan and give [you] refuge?” (Ad-Duha 6).',
      ],
      [
        'In his boyhood',
        'Tending sheep',
        'He never learnt to read or write. He worked from boyhood as a shepherd, a trade that teaches patience with the stray and care for the weak. «Allah sent no prophet who did not tend sheep», he once told his Companions. They asked whether he had too. «Yes, I used to tend them for the people of Makkah, for a few small coins» (Bukhari).',
      ],
      [
        'In his youth',
        'The Pact of al-Fudul',
        'Makkah had no ruler to whom a wronged stranger could turn. So several clans of Quraysh met in the house of Abdullah ibn Jud’an and swore to stand with anyone wronged, Makkan or not, until he had his due. The biographers relate that he ﷺ was there as a young man with his uncles, and still spoke well of that pact after he became a prophet.',
      ],
      [
        'Age 25',
        'Marriage to Khadijah',
        'He was known among his people as truthful and trustworthy, and Khadijah bint Khuwaylid trusted him with her trade, then sought to marry him. He was twenty-five, by the usual account. She bore him al-Qasim, Abdullah, Zaynab, Ruqayyah, Umm Kulthum and Fatimah: all his children but Ibrahim. He took no other wife while she lived, and said of her: «I was blessed with love for her» (Muslim).',
      ],
      [
        'About age 35',
        'Rebuilding the Kaaba',
        'The Kaaba had cracked, and when Quraysh rebuilt it he ﷺ carried stones with his uncle al-Abbas. The biographers tell how the clans nearly fought over who should set the Black Stone, then agreed to let the next man to enter decide. It was he, whom they called the Trustworthy. He laid the stone on a cloak, had every clan lift it together, and set it in place himself.',
      ],
      [
        'Nearing 40',
        'Solitude on Hira',
        'He had never bowed to an idol. As he neared forty, true dreams began. Aishah said: «Every dream he saw came true like the break of dawn. Then solitude was made dear to him» (Bukhari). He would carry food up to the cave of Hira, outside Makkah, worship there for nights on end, then come home to Khadijah for more and climb again.',
      ],
    ],
  },
  {
    g: 'The call in Makkah',
    l: [
      [
        '610 CE · age 40',
        'The first revelation',
        'In Ramadan the angel came to the cave and told him to read. «I cannot read», he said. Three times the angel pressed him hard, then said: “Recite in the name of your Lord who created” (Al-Alaq 1). He came home trembling. Khadijah steadied him: «No, by Allah, Allah will never disgrace you. You keep the ties of kinship» (Bukhari). She took him to Waraqah ibn Nawfal, who told him that this was the angel who had come down to Musa, and that his people would drive him out.',
      ],
      [
        'Years 1 to 3 of prophethood',
        'The first believers',
        'Revelation paused, then came the command: “O you who covers himself [with a garment], Arise and warn” (Al-Muddaththir 1–2). For about three years he quietly called those he trusted to worship Allah alone. Khadijah believed, and young Ali, Zayd ibn Harithah and Abu Bakr; then Uthman, az-Zubayr, Talhah, Sa’d and Abd ar-Rahman ibn Awf. The house of al-Arqam became their meeting place.',
      ],
      [
        'Year 4 of prophethood',
        'The call from as-Safa',
        'Allah revealed: “And warn, [O Muhammad], your closest kindred” (Ash-Shuara 214). So he climbed as-Safa and called the clans of Quraysh. If he told them that horsemen in the valley were about to attack, would they believe him? «Yes, we have only ever known you to tell the truth», they said. «Then I am a warner to you, ahead of a severe punishment» (Bukhari). His uncle Abu Lahab answered with a curse, and Surah Al-Masad was revealed.',
      ],
      [
        'From year 4 of prophethood',
        'Patience under harm',
        'Quraysh called him a sorcerer, a poet, a madman. They threw a slaughtered camel’s afterbirth on his back as he prostrated, and tortured the defenceless, such as Bilal, Ammar and Ammar’s mother Sumayyah. When Khabbab came to complain in the shade of the Kaaba, the Prophet ﷺ reminded him of the patience of earlier believers, promised that Allah would complete this faith until a rider could go from Sanaa to Hadramawt in safety, and added: «But you are in a hurry» (Bukhari).',
      ],
      [
        'Year 5 of prophethood',
        'Refuge in Abyssinia',
        'When the persecution grew worse, he advised his Companions to cross the sea to Abyssinia, whose king was just. A few went, Uthman and his wife Ruqayyah among them, then many more, with Ja’far ibn Abi Talib. Quraysh sent gifts to get them back, but when Ja’far recited from Surah Maryam the Negus wept and refused to give them up. When the Negus died, years later, the Prophet ﷺ said: «A righteous man has died today» (Bukhari).',
      ],
      [
        'About year 6 of prophethood',
        'Hamzah and Umar believe',
        'His uncle Hamzah, one of the boldest men of Quraysh, became a Muslim, and they held back some of their abuse. Then came Umar ibn al-Khattab, once a harsh enemy, who declared his faith and held to it while an angry crowd gathered at his house. The year is disputed. «We have been strong ever since Umar accepted Islam», said Ibn Masud (Bukhari).',
      ],
      [
        'Years 7 to 10 of prophethood',
        'The boycott',
        'The clans of Hashim and al-Muttalib would not abandon him, so Quraysh signed a pact: no marriage and no trade with them until they handed him over. All but Abu Lahab, believers or not, withdrew with him into the ravine of Abu Talib and went hungry for about three years, until some men of Quraysh, ashamed of the cruelty, had the pact annulled.',
      ],
      [
        'Year 10 of prophethood',
        'Two great losses',
        'As his uncle Abu Talib lay dying, the Prophet ﷺ begged him to say that there is no god but Allah, but he died in his people’s religion. Allah revealed: “you do not guide whom you like, but Allah guides whom He wills” (Al-Qasas 56). That same year Khadijah died, the first to believe in him, to whom he had given the good news of a house in Paradise. He had lost his shield and his comfort, and Quraysh grew bolder.',
      ],
      [
        'Year 10 of prophethood',
        'The journey to Taif',
        'He went to Taif hoping for the support of Thaqif, who rejected him harshly and ill-treated him. He walked away in grief, and did not come to himself until Qarn ath-Tha’alib. There Jibril called to him, and the angel of the mountains offered to bring the two mountains of Makkah down on his people. He answered: «No, I hope that Allah will bring forth from their loins people who worship Allah alone and associate nothing with Him» (Bukhari).',
      ],
      [
        'Before the Hijrah',
        'The Night Journey',
        '“Exalted is He who took His Servant by night from al-Masjid al-Haram to al-Masjid al-Aqsa” (Al-Isra 1). There he led the prophets in prayer, then was raised through the heavens to the Lote Tree of the Utmost Boundary. Fifty daily prayers were laid down, and he kept asking his Lord to lighten them until they were five, with the reward of fifty. When Quraysh called it a lie, Allah showed him Jerusalem and he described it to them. Neither the night nor the year is established.',
      ],
      [
        'Years 12 and 13 of prophethood',
        'The pledges of al-Aqabah',
        'In the pilgrimage seasons he went from tribe to tribe, until a few men of Yathrib listened. The next year twelve pledged themselves at al-Aqabah. He sent Mus’ab ibn Umayr to teach them the Quran, and Islam spread through their homes. A year later more than seventy came by night, two women among them, and swore to protect him as they would their own families. Islam had a home.',
      ],
    ],
  },
  {
    g: 'Ten years in Madinah',
    l: [
      [
        '1 AH · 622 CE · age 53',
        'The Hijrah',
        'Quraysh plotted to kill him, and Allah gave him leave to go. He hid with Abu Bakr for three nights in the cave of Thawr. The pursuers came so close that had one of them looked down at his feet, he would have seen them. «What do you think, Abu Bakr, of two whose third is Allah?» he ﷺ said (Bukhari). They took the coast road and reached Quba in Rabi al-Awwal, and Madinah received him with a joy it had never known.',
      ],
      [
        '1 AH',
        'A mosque and brotherhood',
        'His camel knelt on land belonging to two orphans. He asked them to name its price, and built his mosque there, carrying bricks with the rest and chanting: «O Allah, the true reward is that of the Hereafter, so have mercy on the Helpers and the Emigrants» (Bukhari). He joined Emigrants and Helpers as brothers, and Sa’d ibn ar-Rabi offered Abd ar-Rahman ibn Awf half his wealth. He made peace with the town’s Jews. The adhan was prescribed, and Bilal called it.',
      ],
      [
        '2 AH',
        'The turning of the qiblah',
        'For sixteen or seventeen months in Madinah he prayed towards Jerusalem, longing to face the Kaaba, until Allah revealed: “So turn your face toward al-Masjid al-Haram” (Al-Baqarah 144). The news reached one congregation in the middle of its prayer, and they turned round where they stood. In the same year the fast of Ramadan and zakat al-fitr were made duties.',
      ],
      [
        '2 AH · Ramadan',
        'The Battle of Badr',
        'He set out with just over three hundred men to stop a caravan of Quraysh. The caravan escaped, and an army of about a thousand came instead. He prayed with outstretched hands until his cloak slipped from his shoulders: «O Allah, fulfil what You promised me» (Muslim). Allah sent angels to their aid. Seventy of the enemy fell, Abu Jahl among them, and seventy were taken captive: “And already had Allah given you victory at [the battle of] Badr while you were few in number” (Aal-Imran 123).',
      ],
      [
        '3 AH · Shawwal',
        'The Battle of Uhud',
        'Quraysh came back for revenge. He ﷺ posted fifty archers to guard the army’s rear and told them not to move, but when victory seemed won most left for the spoils, and the battle turned. Seventy were martyred, Hamzah and Mus’ab among them, and he ﷺ was wounded in the face and had a tooth broken. The Quran both reproved and consoled them: “So do not weaken and do not grieve, and you will be superior if you are [true] believers” (Aal-Imran 139).',
      ],
      [
        '5 AH · Shawwal',
        'The Battle of the Trench',
        'Quraysh and Ghatafan joined forces and marched on Madinah, in the year 5 by most accounts. Cold and hungry, the Muslims dug a trench, and he ﷺ carried earth with them. The siege dragged on, Banu Qurayzah broke their treaty, and the defenders’ hearts were in their throats. Then Allah sent a wind and unseen hosts, and the armies left. «Now we shall march on them, and they will not march on us», he said (Bukhari).',
      ],
      [
        '6 AH · Dhul-Qadah',
        'The truce of Hudaybiyah',
        'He set out for Umrah with some fourteen hundred, and Quraysh barred the way at Hudaybiyah. His Companions gave him the Pledge of Ridwan under the tree. Then he agreed to ten years of truce, and to turn back and make Umrah the next year. The terms weighed heavily on the Muslims, but on the road home came the words: “Indeed, We have given you, [O Muhammad], a clear conquest” (Al-Fath 1). In the peace, many entered Islam.',
      ],
      [
        '7 AH',
        'Khaybar and the letters',
        'The truce let him write to Heraclius, Chosroes and other rulers, inviting them to Islam. He also marched on the forts of Khaybar, from which the siege of Madinah had been stirred up. Giving Ali the banner, he told him to invite its people first: «By Allah, that Allah should guide one man through you is better for you than owning red camels» (Bukhari). Khaybar was taken, and its Jewish people stayed on to farm it for half its harvest.',
      ],
      [
        '8 AH · Jumada al-Ula',
        'The Battle of Mutah',
        'Three thousand men he had sent to the borders of Syria met, at Mutah, a force of Byzantines and their allies many times their size. Their commanders fell in turn: Zayd ibn Harithah, Ja’far, Abdullah ibn Rawahah. In Madinah, before any messenger came, he ﷺ told of each death with tears running, and went on: «until one of the swords of Allah took the banner» (Bukhari). That was Khalid ibn al-Walid, who brought the army home.',
      ],
      [
        '8 AH · Ramadan',
        'The conquest of Makkah',
        'Quraysh broke the truce by helping in an attack on his allies of Khuza’ah, and he came with ten thousand to the city that had driven him out. There was little fighting. Whoever laid down his arms or shut his door was safe, and he pardoned all but a few. Round the Kaaba stood 360 idols. He struck at them with a stick, reciting: “Truth has come, and falsehood has departed” (Al-Isra 81).',
      ],
      [
        '8 AH · Shawwal',
        'The Battle of Hunayn',
        'Hawazin and Thaqif gathered to fight him. The Muslims marched out pleased with their own numbers, and fled under a sudden storm of arrows in the valley of Hunayn. He ﷺ held his ground on his mule, calling: «I am the Prophet, it is no lie; I am the son of Abd al-Muttalib» (Bukhari). Al-Abbas called the men back and they rallied, and Allah sent down His tranquillity and His help. When Hawazin came to him as Muslims, he gave them back their women and children.',
      ],
      [
        '9 AH',
        'Tabuk and the delegations',
        'In Rajab, with the heat fierce and the fruit ripe, he called for a march against the Byzantines. Uthman gave lavishly; poor men wept because they had nothing to ride. At Tabuk no enemy came. Ka’b ibn Malik and two others, who had stayed home without excuse, told the truth and after fifty nights were forgiven by Allah. That year tribe after tribe sent envoys to accept Islam.',
      ],
      [
        '10 AH · Dhul-Hijjah',
        'The Farewell Pilgrimage',
        'He led the Hajj, teaching its rites to a crowd that stretched as far as the eye could see. At Arafah he told them: «Your lives and your property are sacred to one another, as sacred as this day of yours» (Muslim). He ended the old feuds and usury, and charged them to treat women well and hold to the Book of Allah. That day it was revealed: “This day I have perfected for you your religion and completed My favor upon you and have approved for you Islam as religion” (Al-Maidah 3).',
      ],
      [
        '11 AH · Rabi al-Awwal · age 63',
        'His passing ﷺ',
        'In his last illness he had Abu Bakr lead the prayers. He died on a Monday, the twelfth by the usual account, resting against Aishah. His last words were: «O Allah, the highest company». Abu Bakr told the stunned people: «Whoever worshipped Muhammad ﷺ, Muhammad has died. Whoever worships Allah, Allah lives and does not die» (Bukhari).',
      ],
    ],
  },
  {
    g: 'His character and description',
    l: [
      [
        'His appearance',
        'As if you saw him',
        'He ﷺ was neither tall nor short, broad in the shoulder and bright of complexion. His hair reached his earlobes, and he died with fewer than twenty white hairs in his head and beard. Anas never touched silk softer than his palm. Ka’b ibn Malik said: «When he was glad, his face lit up as though it were a piece of the moon» (Bukhari).',
      ],
      [
        'His character',
        'He lived the Quran',
        'His Lord said of him: “And indeed, you are of a great moral character” (Al-Qalam 4). Aishah said that his character was the Quran. He was never coarse or given to cursing, and of two ways he chose the easier unless it was a sin. Anas said: «I served the Prophet ﷺ for ten years, and he never said to me ‘Uff’, or ‘Why did you do that?’, or ‘Why did you not?’» (Bukhari).',
      ],
      [
        'His mercy',
        'A mercy to the worlds',
        '“And We have not sent you, [O Muhammad], except as a mercy to the worlds” (Al-Anbiya 107). He prayed carrying his granddaughter Umamah, and shortened the prayer when a child cried, for its mother’s sake. He wept as his son Ibrahim lay dying. Al-Aqra ibn Habis saw him kiss al-Hasan and remarked that he had ten children and had never kissed one. The Prophet ﷺ looked at him and said: «Whoever shows no mercy will be shown no mercy» (Bukhari).',
      ],
      [
        'His humility',
        'Servant and Messenger',
        'At home he helped with the work until it was time to pray. He greeted children, let a servant girl take his hand and lead him on her errand, and sat so simply among his Companions that a stranger had to ask which of them was Muhammad. He said: «Do not exaggerate in praising me as the Christians did with the son of Maryam. I am only His servant, so say: the servant of Allah and His Messenger» (Bukhari).',
      ],
      [
        'His generosity',
        'The most generous of men',
        'He never said no when asked for something, and he gave most in Ramadan, when Jibril went over the Quran with him. He was once given a cloak that he needed; a man asked for it, and he gave it to him. Another received a flock that filled the land between two hills, and went home saying: «My people, accept Islam, for Muhammad gives like one who has no fear of want» (Muslim).',
      ],
      [
        'His courage',
        'First towards the danger',
        'When fighting grew fierce, the brave man was the one who could keep level with him. One night a noise alarmed Madinah. People hurried out towards it and met him ﷺ already coming back: he had gone ahead of them all to find out what it was, bareback on Abu Talhah’s horse, his sword slung from his neck. «Do not be afraid, do not be afraid», he was calling (Bukhari).',
      ],
      [
        'His forbearance',
        'He took no revenge',
        'He never took revenge for himself; only when what Allah has made sacred was violated did he punish, for Allah’s sake. A Bedouin tugged his cloak until it marked his neck, and demanded money; he turned, laughed and ordered him a gift. When another urinated in the mosque, he told the angry people to leave him be and pour water on the spot: «You were sent to make things easy, and were not sent to make them hard» (Bukhari).',
      ],
      [
        'His simple life',
        'On a reed mat',
        'Two months could pass with no cooking fire in his houses, and only dates and water to live on. He died with his armour pawned for barley. Umar once saw the marks of a mat on his side and wept, thinking of the luxury of Chosroes and Caesar. He ﷺ said: «Are you not content that they should have this world, and we the Hereafter?» (Bukhari).',
      ],
      [
        'His worship',
        'A thankful servant',
        'He remembered Allah at all times, sought His forgiveness more than seventy times a day, and raised his hands and wept as he prayed for his community. At night he stood in prayer until his feet cracked. Aishah asked why he did so, when Allah had forgiven him all that was past and all that was to come. He said: «Should I not love to be a thankful servant?» (Bukhari).',
      ],
    ],
  },
]
