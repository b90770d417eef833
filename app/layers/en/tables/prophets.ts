/** The English of `PROPHETS`, row for row. */
export const PROPHETS_EN: [name: string, story: string, refs: string][] = [
  [
    'Adam',
    'Allah created Adam from clay, taught him the names of all things and commanded the angels to bow down to him. They did; Iblis, in his pride, refused. Adam and his wife were given Paradise to live in, with one tree forbidden, and Satan whispered to them until they ate from it. They confessed their wrong and begged forgiveness. Allah forgave them, sent them down to the earth, and promised that whoever follows His guidance will neither stray nor be wretched.',
    'Al-Baqarah 30-39 · Al-Araf 11-27 · Al-Hijr 26-44 · Taha 115-123 · Al-Maidah 27-31',
  ],
  [
    'Idris',
    'Allah praises Idris as a man of truth and a prophet, counts him with Ismail and Dhul-Kifl among the patient, and says that He raised him to a high station. On the night of the Ascension the Prophet ﷺ met him in the fourth heaven, where Idris welcomed him and prayed for his good.',
    'Maryam 56-58 · Al-Anbiya 85-86',
  ],
  [
    'Nuh (Noah)',
    'The first of the messengers. For nine hundred and fifty years Nuh called his people away from their idols, by night and by day, and only a few believed. He built the ark at Allah’s command while they mocked. The flood drowned the deniers, his own son among them; the believers were saved, and the ark came to rest on Mount Judi. Allah calls him a grateful servant.',
    'Hud 25-49 · Nuh 1-28 · Al-Muminun 23-30 · Al-Qamar 9-16 · Al-Ankabut 14-15 · At-Tahrim 10',
  ],
  [
    'Hud',
    'Hud was sent to Aad, a mighty and wealthy people of the sand dunes who worshipped idols. He called them to worship Allah alone and seek His forgiveness, but they boasted that no one was stronger than they. He defied them all, trusting in his Lord. Allah sent a furious wind on them for seven nights and eight days, and saved Hud and those who believed with him.',
    'Al-Araf 65-72 · Hud 50-60 · Ash-Shuara 123-140 · Fussilat 15-16 · Al-Ahqaf 21-26 · Al-Haqqah 6-8',
  ],
  [
    'Salih',
    'Salih was sent to Thamud, the people of Al-Hijr, who carved houses out of the mountains. They asked for a sign and were given a she-camel, which was to have the water one day and they the next. They killed her and plotted to kill him too. After three days’ respite the blast seized them, and Allah saved Salih and the believers.',
    'Al-Araf 73-79 · Hud 61-68 · Ash-Shuara 141-159 · An-Naml 45-53 · Al-Qamar 23-31 · Ash-Shams 11-15',
  ],
  [
    'Ibrahim (Abraham)',
    'The friend of Allah. Ibrahim called his father and his people to worship Allah alone and broke their idols. They threw him into a fire, and Allah made it cool and safe for him. He left his homeland, was given Ismail and Ishaq in old age, and submitted when he was told to sacrifice his son, whom Allah then ransomed. With Ismail he raised the Kaaba, and he called mankind to Hajj.',
    'Al-Anam 74-83 · Maryam 41-50 · Al-Anbiya 51-73 · Al-Baqarah 124-132, 258-260 · As-Saffat 83-113',
  ],
  [
    'Lut (Lot)',
    'Lut believed in Ibrahim and emigrated with him. He was sent to a people given to indecency and highway robbery, who answered his warnings by threatening to expel him. Angels came to him as guests and told him to leave by night with his family, all but his wife. In the morning Allah overturned the town and rained stones on it, and Lut was saved.',
    'Al-Araf 80-84 · Hud 77-83 · Al-Hijr 57-77 · Ash-Shuara 160-175 · Al-Ankabut 26-35 · Al-Qamar 33-39',
  ],
  [
    'Ismail (Ishmael)',
    'As an infant Ismail was settled with his mother Hajar in the valley of Makkah, where Allah brought forth Zamzam for them. When his father Ibrahim dreamt that he was sacrificing him, he told him to do as he was commanded, and Allah ransomed him with a great sacrifice. He raised the Kaaba with his father, was true to his promise, and urged his family to prayer and zakat.',
    'As-Saffat 100-107 · Ibrahim 37-39 · Al-Baqarah 125-129 · Maryam 54-55',
  ],
  [
    'Ishaq (Isaac)',
    'Angels came to Ibrahim as guests when he was an old man and his wife Sarah was aged and barren, and gave them the good news of Ishaq and, after Ishaq, of Yaqub. He was born as Allah had promised. Allah made him a righteous prophet, blessed him, and brought the prophets of the Children of Israel from his line.',
    'Hud 69-73 · Al-Hijr 51-56 · Adh-Dhariyat 24-30 · As-Saffat 112-113 · Sad 45-47 · Al-Anbiya 72-73',
  ],
  [
    'Yaqub (Jacob)',
    'Yaqub, also called Israil, was the son of Ishaq and grandson of Ibrahim. He lost his son Yusuf, and then Yusuf’s brother, and bore it with beautiful patience, complaining only to Allah, until his eyes turned white with grief. He never despaired. Allah restored his sight and reunited them in Egypt, and on his deathbed he charged his sons to worship Allah alone.',
    'Yusuf 4-18, 63-68, 83-87, 93-100 · Al-Baqarah 132-133 · Aal-Imran 93',
  ],
  [
    'Yusuf (Joseph)',
    'As a boy Yusuf dreamt that eleven stars, the sun and the moon bowed to him. His envious brothers threw him into a well, and he was sold in Egypt. He refused his master’s wife and was imprisoned, until he explained the king’s dream, was cleared, and was put in charge of the storehouses. When his brothers came to him in need he forgave them, and Allah reunited him with his parents.',
    'Yusuf 3-101',
  ],
  [
    'Ayyub (Job)',
    'Allah tried Ayyub in his body, his family and his wealth, and he was patient. He told his Lord only that harm had touched him and that He is the most merciful of all. He was told to strike the ground with his foot; cool water sprang up, and he washed, drank and was healed. Allah gave him his family and as many again, and praised him as an excellent servant.',
    'Al-Anbiya 83-84 · Sad 41-44 · Al-Anam 84 · An-Nisa 163',
  ],
  [
    'Shuayb',
    'Shuayb was sent to Madyan, who gave short measure and short weight and turned people away from Allah’s path. He called them to worship Allah alone and to deal honestly, wanting only to put things right as far as he could. They mocked his prayer and threatened to stone or expel him. The earthquake and the blast seized them, and Allah saved him and the believers.',
    'Al-Araf 85-93 · Hud 84-95 · Ash-Shuara 176-191 · Al-Ankabut 36-37',
  ],
  [
    'Musa (Moses)',
    'Musa’s mother put him in the river for fear of Pharaoh, and he grew up in Pharaoh’s palace before fleeing to Madyan. Allah spoke to him in the sacred valley and sent him to Pharaoh with his brother Harun. The magicians believed; Pharaoh would not. Trapped at the shore, Musa was sure that his Lord would guide him. Allah parted the sea, drowned his enemy, and afterwards gave him the Torah.',
    'Al-Qasas 3-43 · Taha 9-98 · Ash-Shuara 10-68 · Al-Araf 103-160 · Al-Kahf 60-82 · Al-Maidah 20-26',
  ],
  [
    'Harun (Aaron)',
    'Harun was the brother of Musa and the more eloquent of the two. Musa asked for him as his helper, and Allah sent them to Pharaoh together. Left in charge of the Children of Israel while Musa was at the mountain, he forbade them to worship the calf until they nearly killed him, and then held on patiently for fear of splitting them apart.',
    'Taha 29-48, 85-94 · Al-Qasas 33-35 · Al-Araf 142-151 · As-Saffat 114-122 · Maryam 53',
  ],
  [
    'Dhul-Kifl',
    'Allah names Dhul-Kifl among His prophets in two places: with Ismail and Idris as one of the patient, and with Ismail and Al-Yasa as one of the best. He tells us that He admitted him into His mercy and that he was righteous, but not who his people were or when he lived.',
    'Al-Anbiya 85-86 · Sad 48-50',
  ],
  [
    'Dawud (David)',
    'Dawud killed Jalut while serving in the army of Talut, and Allah gave him kingship, wisdom and the Zabur. The mountains and birds gave praise with him. Iron was made soft for him, and he made coats of mail and lived by his own work. He was commanded to judge between people with truth, he turned constantly to his Lord, and his prayer and fasting are the dearest to Allah.',
    'Al-Baqarah 246-251 · Sad 17-26 · Saba 10-11 · Al-Anbiya 78-80 · Al-Isra 55',
  ],
  [
    'Sulayman (Solomon)',
    'Sulayman succeeded his father Dawud as prophet and king. Allah taught him the speech of birds and gave him command of the wind and the jinn. He smiled and gave thanks when he heard an ant warn her people. The hoopoe brought him news of the queen of Saba, and he called her to Allah until she submitted. He died leaning on his staff, and the jinn did not know it until a creature of the earth had gnawed it through.',
    'An-Naml 15-44 · Al-Anbiya 78-82 · Saba 12-14 · Sad 30-40 · Al-Baqarah 102',
  ],
  [
    'Ilyas (Elijah)',
    'Ilyas was sent to a people who worshipped an idol called Baal. He asked how they could call on it and abandon the best of creators. They denied him, and none will escape the punishment but Allah’s sincere servants. Allah preserved his good name among later generations, greeted him with peace and counted him among those who do good.',
    'As-Saffat 123-132 · Al-Anam 85',
  ],
  [
    'Al-Yasa (Elisha)',
    'A prophet whom Allah names in Surah Al-Anam with Ismail, Yunus and Lut, as one of those He favoured above the people of their time, and in Surah Sad with Ismail and Dhul-Kifl, as one of the best. He is among those whose guidance we are to follow. His story with his people has not been told.',
    'Al-Anam 86-87, 89-90 · Sad 48',
  ],
  [
    'Yunus (Jonah)',
    'When his people refused his call, Yunus left in anger and boarded a ship. The lot fell on him, and a great fish swallowed him. In the darkness he declared that there is no god but Allah, glorified Him and confessed his wrong. Allah saved him and made a gourd vine grow over him. His people, a hundred thousand or more, believed, and the punishment was lifted from them.',
    'As-Saffat 139-148 · Al-Anbiya 87-88 · Al-Qalam 48-50 · Yunus 98',
  ],
  [
    'Zakariyya (Zechariah)',
    'Zakariyya, a carpenter, was the guardian of Maryam. Seeing how Allah provided for her in her place of prayer, he asked for a good child, though he was old and his wife barren. The angels gave him the news of Yahya as he stood praying, and his sign was that for three days he could speak to people only by gesture.',
    'Aal-Imran 37-41, 44 · Maryam 2-11 · Al-Anbiya 89-90',
  ],
  [
    'Yahya (John)',
    'Allah gave Yahya to Zakariyya in his old age, with a name no one had borne before, told him to hold firmly to the Scripture, and gave him wisdom as a child. He was devout, tender and good to his parents, and he bore witness to Isa. He charged the Children of Israel with five things: to worship Allah alone, to pray, to fast, to give charity and to remember Allah.',
    'Maryam 7, 12-15 · Aal-Imran 39 · Al-Anbiya 90',
  ],
  [
    'Isa (Jesus)',
    'Isa was born to the virgin Maryam by a word from Allah, and declared from the cradle that he was Allah’s servant and prophet. Sent to the Children of Israel with the Injil, he healed the blind and the leper and raised the dead by Allah’s leave, and foretold the coming of Muhammad ﷺ. His enemies neither killed nor crucified him: Allah raised him to Himself, and he will come down at the end of time.',
    'Aal-Imran 35-59 · Maryam 16-36 · Al-Maidah 110-118 · An-Nisa 157-159 · As-Saff 6',
  ],
  [
    'Muhammad ﷺ',
    'The last of the prophets. Born in Makkah and raised an orphan, he received revelation in the cave of Hira at the age of forty, and for thirteen years called people to Allah and bore their persecution. He emigrated to Madinah and lived there ten years. Allah opened Makkah to him and completed the religion through him, and he died at sixty-three. He was sent as a mercy to the worlds.',
    'Ad-Duha 6-8 · Al-Alaq 1-5 · Al-Isra 1 · At-Tawbah 40 · Al-Ahzab 40 · Al-Maidah 3',
  ],
]

/** The English of `PR_LES`, row for row. Plain text: it goes into markup as it is. */
export const PR_LES_EN: string[] = [
  'The door of repentance is open: Adam erred, confessed and was forgiven, while Iblis disobeyed, clung to his pride and was cast out.',
  'A high place with Allah is reached through truthfulness and patience.',
  'Yours is to strive and be patient, and guidance is Allah’s to give; truth is not measured by the number who follow it.',
  'Strength is a gift that is kept by gratitude, and whoever trusts in Allah need fear no one’s might.',
  'No sign helps a heart that is set against it, and whoever approves of a wrong has a share in it.',
  'Allah is enough for whoever submits to Him, and what is given up for His sake is repaid with better.',
  'A wrong does not become right because many do it, and Allah saves those who hold to purity.',
  'Allah does not abandon those who trust Him, and He honours those who keep their word.',
  'Never despair of Allah’s mercy: His gifts arrive even when every means has run out.',
  'Beautiful patience is to complain to Allah alone, and never to despair of His relief.',
  'Allah never lets piety and patience go unrewarded, and the thing you dread may be the road to relief.',
  'Suffering is no sign of Allah’s anger, and whoever is patient and prays will find Him the most merciful of all.',
  'Honest dealing is part of faith, and what is lawful, however little, is better and lasts longer.',
  'When Allah is with you, even the sea has a road through it; and no tyranny lasts, however high it stands.',
  'A good brother is a help in obeying Allah, and gentleness holds together what harshness would break.',
  'It is enough that Allah knows your patience, even if people never hear your story.',
  'Gratitude for a blessing shows in steady worship, careful work and fair judgement.',
  'Every blessing is a test, and it is passed by giving thanks and putting it to good use.',
  'Speak the truth though people deny it: Allah does not let those who do good be forgotten.',
  'We believe in all of Allah’s prophets and follow their guidance, whether or not we know their stories.',
  'No darkness can hide your prayer from Allah, and the way out is to declare His oneness and own your fault.',
  'Pray even when every means has failed: no one was ever the worse for calling on Allah.',
  'Take your faith seriously from your youth, and join to it tenderness and care for your parents.',
  'Allah’s power is bound by no cause, and the highest a human being can be is His servant.',
  'To love him ﷺ is to follow him, and to take on his mercy and his truthfulness.',
]
