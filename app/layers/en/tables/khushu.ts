/** Row for row beside `KH`. The ayah has no meaning here: it is shown with the published translation. */
export const KH_EN: [meaning: string, virtue?: string][] = [
  [
    'Glory be to the Lord of might, sovereignty, grandeur and greatness.',
    'It magnifies Allah as the Prophet ﷺ commanded: «As for the bowing, magnify the Lord in it, Mighty and Majestic is He.» Muslim',
  ],
  [
    'O Allah, forgive me all my sin, the small and the great, the first and the last, the open and the secret.',
    'A dua for when you are nearest to Allah: «A servant is nearest to his Lord when he is prostrating, so make much supplication.» Muslim',
  ],
  [
    'Our Lord, and to You belongs all praise: abundant, good and blessed praise.',
    'A man said it behind the Prophet ﷺ, who said after the prayer: «I saw more than thirty angels racing to it, each to be the first to write it down.» Bukhari',
  ],
  [
    'O Allah, help me to remember You, to thank You and to worship You well.',
    'The Prophet ﷺ took Mu’adh by the hand and said: «Mu’adh, by Allah, I love you», then urged him never to leave it out at the end of any prayer. Abu Dawud',
  ],
  [
    'Glory be to You, O Allah our Lord, and praise be to You. O Allah, forgive me.',
    'Aishah (may Allah be pleased with her) reported that the Prophet ﷺ «would often say it in his bowing and his prostration». Bukhari & Muslim',
  ],
  [
    'O Allah, I seek refuge in You from the punishment of Hell, from the punishment of the grave, from the trials of life and death, and from the evil of the trial of the False Messiah.',
    'The Prophet ﷺ commanded it: «When one of you has said the tashahhud, let him seek refuge in Allah from four things.» Muslim',
  ],
  [
    'O Allah, to You I bow, in You I believe and to You I submit. My hearing and my sight, my marrow, my bones and my sinews are humbled before You.',
  ],
  [
    'Glory be to Allah (33), praise be to Allah (33), Allah is the Greatest (33). There is no god but Allah alone, with no partner. His is the dominion and His the praise, and He has power over all things.',
    'Whoever says them after every prayer, «his sins are forgiven, even if they are like the foam of the sea». Muslim',
  ],
  [
    'O Allah, to You I prostrate, in You I believe and to You I submit. My face is prostrate before Him who created it and shaped it, and opened its hearing and its sight. Blessed is Allah, the best of creators.',
  ],
  [
    'O Allah, I ask You, O Allah, the One, the Eternal Refuge, who neither begets nor is born, and who has no equal, to forgive me my sins. You are the Forgiving, the Most Merciful.',
    'The Prophet ﷺ heard a man pray with it in his tashahhud, and said three times: «He has been forgiven.» Abu Dawud',
  ],
  [
    'O Allah our Lord, to You belongs all praise: enough to fill the heavens, to fill the earth, to fill what lies between them, and to fill whatever else You will.',
  ],
  [
    '',
    '«Whoever recites Ayat al-Kursi after every obligatory prayer, nothing keeps him from entering Paradise but death.» Nasa’i, in Amal al-Yawm wal-Laylah, graded authentic by Ibn Hibban',
  ],
  ['Most Glorious, Most Holy, Lord of the angels and the Spirit.'],
  ['O Allah, forgive me, have mercy on me, keep me well, guide me and provide for me.'],
  [
    'O Allah, I seek refuge in Your pleasure from Your anger, and in Your pardon from Your punishment, and I seek refuge in You from You. I cannot praise You enough; You are as You have praised Yourself.',
  ],
  [
    'Glory be to You, O Allah, and praise be to You. I ask Your forgiveness and turn to You in repentance.',
    'The Prophet ﷺ would say it when he had sat in a gathering or had prayed, and he said: «If one has spoken good, it is a seal upon those words until the Day of Resurrection; and if he has spoken otherwise, it is an expiation for him.» Nasa’i',
  ],
  [
    'O Allah, I have wronged myself greatly, and none forgives sins but You. So grant me forgiveness from Yourself and have mercy on me; You are the Forgiving, the Most Merciful.',
    'The Prophet ﷺ taught it to Abu Bakr as-Siddiq (may Allah be pleased with him) when he asked: «Teach me a dua to say in my prayer.» Bukhari & Muslim',
  ],
  [
    'O Allah, place light in my heart, light in my hearing and light in my sight. Place light below me and light above me, light on my right and light on my left. Place light before me and light behind me, and make my light great.',
  ],
  ['Glory be to You, and praise be to You. There is no god but You.'],
  [
    'There is no god but Allah alone, with no partner. His is the dominion and His the praise, and He has power over all things. There is no might and no power except by Allah. There is no god but Allah, and we worship none but Him. His is the blessing, His the bounty and His the fair praise. There is no god but Allah; to Him alone we devote our religion, though the disbelievers dislike it.',
    'Abdullah ibn az-Zubayr said: «The Messenger of Allah ﷺ would declare Allah’s oneness with these words after every prayer.» Muslim',
  ],
]
