/** English meanings of what is recited, for `addMeanings`. */

/**
 * By the opening words of the Arabic text; the longest opening that fits wins. A text that begins like
 * a shorter one therefore needs a row of its own, or it would show the shorter one's meaning.
 */
export const ADHKAR_MEANINGS: [opening: string, meaning: string][] = [
  [
    'أصبحنا وأصبح الملك لله والحمد لله لا إله',
    'We have come to the morning, and the dominion this morning is Allah’s. Praise be to Allah. There is no god but Allah alone, with no partner. His is the dominion and His the praise, and He has power over all things. My Lord, I ask You for the good of this day and the good of what follows it, and I seek refuge in You from the evil of this day and the evil of what follows it. My Lord, I seek refuge in You from laziness and the misery of old age. My Lord, I seek refuge in You from punishment in the Fire and punishment in the grave.',
  ],
  [
    'اللهم بك أصبحنا وبك أمسينا وبك نحيا وبك',
    'O Allah, by You we reach the morning and by You we reach the evening; by You we live and by You we die, and to You is the resurrection.',
  ],
  [
    'اللهم أنت ربي لا إله إلا أنت خلقتني',
    'O Allah, You are my Lord; there is no god but You. You created me and I am Your servant, and I hold to Your covenant and Your promise as far as I am able. I seek refuge in You from the evil of what I have done. I acknowledge before You Your favour to me, and I acknowledge before You my sin, so forgive me, for none forgives sins but You.',
  ],
  [
    'اللهم إني أصبحت أشهدك وأشهد حملة عرشك وملائكتك',
    'O Allah, this morning I call You to witness, and I call to witness the bearers of Your Throne, Your angels and all Your creation, that You are Allah, there is no god but You, and that Muhammad is Your servant and Your Messenger.',
  ],
  [
    'اللهم عافني في بدني اللهم عافني في سمعي',
    'O Allah, keep me well in my body. O Allah, keep me well in my hearing. O Allah, keep me well in my sight. There is no god but You. O Allah, I seek refuge in You from disbelief and poverty. O Allah, I seek refuge in You from the punishment of the grave. There is no god but You.',
  ],
  [
    'حسبي الله لا إله إلا هو عليه توكلت',
    'Sufficient for me is Allah; there is no deity except Him. On Him I have relied, and He is the Lord of the Great Throne.',
  ],
  [
    'اللهم إني أسألك العافية في الدنيا والآخرة اللهم',
    'O Allah, I ask You for well-being in this world and the next. O Allah, I ask You for pardon and well-being in my religion, my worldly life, my family and my wealth. O Allah, cover my faults and calm my fears. O Allah, guard me from before me and behind me, from my right and my left and from above me; and I seek refuge in Your greatness from being seized from beneath me.',
  ],
  [
    'اللهم عالم الغيب والشهادة فاطر السموات والأرض رب',
    'O Allah, Knower of the unseen and the seen, Originator of the heavens and the earth, Lord and Sovereign of all things: I bear witness that there is no god but You. I seek refuge in You from the evil of my own self, and from the evil of Satan and his call to set up partners with You.',
  ],
  [
    'بسم الله الذي لا يضر مع اسمه شيء',
    'In the name of Allah, with whose name nothing on earth or in heaven can do harm; and He is the All-Hearing, the All-Knowing.',
  ],
  [
    'رضيت بالله ربا وبالإسلام دينا وبمحمد نبيا',
    'I am content with Allah as my Lord, with Islam as my religion and with Muhammad as my Prophet.',
  ],
  [
    'يا حي يا قيوم برحمتك أستغيث أصلح لي',
    'O Ever-Living, O Sustainer of all, by Your mercy I call for help. Set right all my affairs, and do not leave me to myself for the blink of an eye.',
  ],
  [
    'اللهم فاطر السموات والأرض عالم الغيب والشهادة لا',
    'O Allah, Originator of the heavens and the earth, Knower of the unseen and the seen, there is no god but You, Lord and Sovereign of all things. I seek refuge in You from the evil of my own self, from the evil of Satan and his snares, and from bringing any evil upon myself or drawing it upon a Muslim.',
  ],
  [
    'أصبحنا على فطرة الإسلام وعلى كلمة الإخلاص وعلى',
    'We have come to the morning upon the natural way of Islam, the word of sincere faith, the religion of our Prophet Muhammad ﷺ, and the creed of our father Ibrahim, who was upright, submitted to Allah and was not of those who set up partners with Him.',
  ],
  [
    'سبحان الله وبحمده عدد خلقه ورضا نفسه وزنة',
    'Glory be to Allah, and praise be to Him: as many times as the number of His creatures, as much as pleases Him, as much as the weight of His Throne and as the ink of His words.',
  ],
  [
    'اللهم إني أسألك علما نافعا ورزقا طيبا وعملا',
    'O Allah, I ask You for knowledge that benefits, provision that is good and deeds that are accepted.',
  ],
  [
    'لا إله إلا الله وحده لا شريك له له الملك وله الحمد وهو على كل شيء قدير',
    'There is no god but Allah alone, with no partner. His is the dominion and His the praise, and He has power over all things.',
  ],
  ['سبحان الله وبحمده', 'Glory be to Allah, and praise be to Him.'],
  ['أستغفر الله وأتوب إليه', 'I ask Allah for forgiveness and turn to Him in repentance.'],
  ['اللهم صل على محمد وعلى آل محمد', 'O Allah, send blessings upon Muhammad and the family of Muhammad.'],
  [
    'أمسينا وأمسى الملك لله والحمد لله لا إله',
    'We have come to the evening, and the dominion this evening is Allah’s. Praise be to Allah. There is no god but Allah alone, with no partner. His is the dominion and His the praise, and He has power over all things. My Lord, I ask You for the good of this night and the good of what follows it, and I seek refuge in You from the evil of this night and the evil of what follows it. My Lord, I seek refuge in You from laziness and the misery of old age. My Lord, I seek refuge in You from punishment in the Fire and punishment in the grave.',
  ],
  [
    'اللهم بك أمسينا وبك أصبحنا وبك نحيا وبك',
    'O Allah, by You we reach the evening and by You we reach the morning; by You we live and by You we die, and to You is the return.',
  ],
  [
    'اللهم إني أمسيت أشهدك وأشهد حملة عرشك وملائكتك',
    'O Allah, this evening I call You to witness, and I call to witness the bearers of Your Throne, Your angels and all Your creation, that You are Allah, there is no god but You, and that Muhammad is Your servant and Your Messenger.',
  ],
  [
    'أمسينا على فطرة الإسلام وعلى كلمة الإخلاص وعلى',
    'We have come to the evening upon the natural way of Islam, the word of sincere faith, the religion of our Prophet Muhammad ﷺ, and the creed of our father Ibrahim, who was upright, submitted to Allah and was not of those who set up partners with Him.',
  ],
  [
    'أعوذ بكلمات الله التامات من شر ما خلق',
    'I seek refuge in the perfect words of Allah from the evil of what He has created.',
  ],
  [
    'باسمك رب وضعت جنبي وبك أرفعه إن أمسكت',
    'In Your name, my Lord, I lay down my side, and by You I raise it. If You keep my soul, have mercy on it; and if You send it back, guard it as You guard Your righteous servants.',
  ],
  [
    'اللهم قني عذابك يوم تبعث عبادك',
    'O Allah, shield me from Your punishment on the day You raise Your servants.',
  ],
  [
    'اللهم خلقت نفسي وأنت توفاها لك مماتها ومحياها',
    'O Allah, You created my soul and You take it back; its death and its life are Yours. If You keep it alive, guard it; and if You cause it to die, forgive it. O Allah, I ask You for well-being.',
  ],
  [
    'اللهم رب السموات ورب الأرض ورب العرش العظيم',
    'O Allah, Lord of the heavens, Lord of the earth and Lord of the Great Throne, our Lord and Lord of all things, who splits the grain and the date stone, who sent down the Torah, the Injil and the Criterion: I seek refuge in You from the evil of everything You hold by the forelock. O Allah, You are the First, and nothing is before You; You are the Last, and nothing is after You; You are the Manifest, and nothing is above You; You are the Hidden, and nothing is nearer than You. Settle our debt for us and free us from poverty.',
  ],
  [
    'الحمد لله الذي أطعمنا وسقانا وكفانا وآوانا فكم',
    'Praise be to Allah who has given us food and drink, met our needs and sheltered us; for how many have no one to meet their needs or shelter them.',
  ],
  ['باسمك اللهم أموت وأحيا', 'In Your name, O Allah, I die and I live.'],
  ['سبحان الله', 'Glory be to Allah.'],
  ['الحمد لله', 'All praise be to Allah.'],
  ['الله أكبر', 'Allah is the Greatest.'],
  [
    'اللهم أسلمت نفسي إليك وفوضت أمري إليك ووجهت',
    'O Allah, I surrender myself to You, entrust my affair to You, turn my face to You and lean my back on You, in hope of You and in awe of You. There is no refuge and no escape from You except to You. I believe in Your Book which You sent down, and in Your Prophet whom You sent.',
  ],
  [
    'الحمد لله الذي أحيانا بعد ما أماتنا وإليه',
    'Praise be to Allah who has given us life after causing us to die, and to Him is the resurrection.',
  ],
  [
    'لا إله إلا الله وحده لا شريك له له الملك وله الحمد وهو على كل شيء قدير الحمد',
    'There is no god but Allah alone, with no partner. His is the dominion and His the praise, and He has power over all things. Praise be to Allah, glory be to Allah, there is no god but Allah, Allah is the Greatest, and there is no might and no power except by Allah. O Allah, forgive me.',
  ],
  [
    'الحمد لله الذي عافاني في جسدي ورد علي',
    'Praise be to Allah who has kept my body well, returned my soul to me and allowed me to remember Him.',
  ],
  ['أستغفر الله', 'I ask Allah for forgiveness.'],
  [
    'اللهم أنت السلام ومنك السلام تباركت ذا الجلال',
    'O Allah, You are Peace and from You comes peace. Blessed are You, Lord of majesty and honour.',
  ],
  [
    'لا إله إلا الله وحده لا شريك له له الملك وله الحمد وهو على كل شيء قدير اللهم',
    'There is no god but Allah alone, with no partner. His is the dominion and His the praise, and He has power over all things. O Allah, none can withhold what You give, none can give what You withhold, and no one’s fortune can avail him against You.',
  ],
  [
    'اللهم أعني على ذكرك وشكرك وحسن عبادتك',
    'O Allah, help me to remember You, to thank You and to worship You well.',
  ],
  [
    'لا إله إلا الله العظيم الحليم لا إله',
    'There is no god but Allah, the Magnificent, the Forbearing. There is no god but Allah, Lord of the Great Throne. There is no god but Allah, Lord of the heavens, Lord of the earth and Lord of the Noble Throne.',
  ],
  [
    'لا إله إلا أنت سبحانك إني كنت من',
    'There is no deity except You; exalted are You. Indeed, I have been of the wrongdoers.',
  ],
  [
    'اللهم رحمتك أرجو فلا تكلني إلى نفسي طرفة',
    'O Allah, it is Your mercy I hope for, so do not leave me to myself for the blink of an eye, and set right all my affairs. There is no god but You.',
  ],
  ['الله الله ربي لا أشرك به شيئا', 'Allah, Allah is my Lord; I set up nothing as a partner with Him.'],
  ['يا حي يا قيوم برحمتك أستغيث', 'O Ever-Living, O Sustainer of all, by Your mercy I call for help.'],
  [
    'اللهم إني أعوذ بك من الهم والحزن والعجز',
    'O Allah, I seek refuge in You from worry and grief, from helplessness and laziness, from cowardice and miserliness, from the burden of debt and from being overpowered by men.',
  ],
  [
    'اللهم إني عبدك ابن عبدك ابن أمتك ناصيتي',
    'O Allah, I am Your servant, the son of Your servant, the son of Your maidservant. My forelock is in Your hand; Your judgement on me is carried out, and Your decree for me is just. I ask You by every name that is Yours, by which You have named Yourself, or which You have sent down in Your Book, or taught to any of Your creation, or kept to Yourself in the knowledge of the unseen: make the Quran the spring of my heart, the light of my breast, the lifting of my grief and the passing of my worry.',
  ],
  ['حسبنا الله ونعم الوكيل', 'Sufficient for us is Allah, and [He is] the best Disposer of affairs.'],
  [
    'رب اغفر لي وتب علي إنك أنت التواب',
    'My Lord, forgive me and accept my repentance; You are the Accepter of repentance, the Most Merciful.',
  ],
  [
    'اللهم صل على محمد وعلى آل محمد كما',
    'O Allah, send blessings upon Muhammad and the family of Muhammad, as You sent blessings upon Ibrahim and the family of Ibrahim; You are Praiseworthy, Glorious. O Allah, bless Muhammad and the family of Muhammad, as You blessed Ibrahim and the family of Ibrahim; You are Praiseworthy, Glorious.',
  ],
  [
    'سبحان الله والحمد لله ولا إله إلا الله',
    'Glory be to Allah, praise be to Allah, there is no god but Allah, and Allah is the Greatest.',
  ],
  ['لا حول ولا قوة إلا بالله', 'There is no might and no power except by Allah.'],
  ['سبحان الله العظيم وبحمده', 'Glory be to Allah the Magnificent, and praise be to Him.'],
  [
    'بسم الله توكلت على الله لا حول ولا',
    'In the name of Allah; I put my trust in Allah. There is no might and no power except by Allah.',
  ],
  ['اللهم إني أعوذ بك من الخبث والخبائث', 'O Allah, I seek refuge in You from devils, male and female.'],
  ['غفرانك', 'I ask for Your forgiveness.'],
  [
    'أشهد أن لا إله إلا الله وحده لا',
    'I bear witness that there is no god but Allah alone, with no partner, and I bear witness that Muhammad is His servant and His Messenger.',
  ],
  ['اللهم افتح لي أبواب رحمتك', 'O Allah, open for me the doors of Your mercy.'],
  ['اللهم إني أسألك من فضلك', 'O Allah, I ask You of Your bounty.'],
  ['بسم الله', 'In the name of Allah.'],
  [
    'الحمد لله الذي أطعمني هذا ورزقنيه من غير',
    'Praise be to Allah who fed me this and provided it for me without any might or power from me.',
  ],
  [
    'الحمد لله الذي كساني هذا الثوب ورزقنيه من',
    'Praise be to Allah who clothed me with this garment and provided it for me without any might or power from me.',
  ],
  [
    'الله أكبر الله أكبر الله أكبر',
    'Allah is the Greatest (three times). “Exalted is He who has subjected this to us, and we could not have [otherwise] subdued it. And indeed we, to our Lord, will [surely] return.” O Allah, we ask You on this journey for goodness and piety, and for deeds that please You. O Allah, make this journey easy for us and fold up its distance. O Allah, You are the Companion on the journey and the Guardian of the family left behind. O Allah, I seek refuge in You from the hardship of travel, from a sight that grieves, and from an ill return to property and family.',
  ],
  ['آيبون تائبون عابدون لربنا حامدون', 'We return, repenting, worshipping and praising our Lord.'],
  [
    'قل مثل ما يقول المؤذن إلا عند حي',
    'Say what the muezzin says, except at “Come to prayer” and “Come to success”, where you say: “There is no might and no power except by Allah.”',
  ],
  [
    'اللهم رب هذه الدعوة التامة والصلاة القائمة آت',
    'O Allah, Lord of this perfect call and of the prayer about to be held, grant Muhammad the highest place in Paradise and the rank of excellence, and raise him to the praised station that You promised him.',
  ],
  ['اللهم صيبا نافعا', 'O Allah, make it a plentiful rain that brings good.'],
  ['مطرنا بفضل الله ورحمته', 'We have been given rain by the grace and mercy of Allah.'],
  [
    'سبحان الذي يسبح الرعد بحمده والملائكة من خيفته',
    'Glory be to Him whom the thunder glorifies with His praise, as do the angels in awe of Him.',
  ],
  [
    'سبحانك اللهم وبحمدك وتبارك اسمك وتعالى جدك ولا',
    'Glory be to You, O Allah, and praise be to You. Blessed is Your name and exalted Your majesty, and there is no god but You.',
  ],
  ['سبحان ربي العظيم', 'Glory be to my Lord, the Most Great.'],
  [
    'سمع الله لمن حمده ربنا ولك الحمد',
    'Allah hears the one who praises Him. Our Lord, and to You be praise.',
  ],
  ['سبحان ربي الأعلى', 'Glory be to my Lord, the Most High.'],
  ['رب اغفر لي رب اغفر لي', 'My Lord, forgive me. My Lord, forgive me.'],
  [
    'التحيات لله والصلوات والطيبات السلام عليك أيها النبي',
    'All greetings belong to Allah, and all prayers and good things. Peace be upon you, O Prophet, and the mercy of Allah and His blessings. Peace be upon us and upon the righteous servants of Allah. I bear witness that there is no god but Allah, and I bear witness that Muhammad is His servant and His Messenger.',
  ],
  [
    'اللهم إني أعوذ بك من عذاب جهنم ومن',
    'O Allah, I seek refuge in You from the punishment of Hell, from the punishment of the grave, from the trials of life and death, and from the evil of the trial of the False Messiah.',
  ],
  [
    'اللهم اهدني فيمن هديت وعافني فيمن عافيت وتولني',
    'O Allah, guide me among those You have guided, keep me well among those You have kept well, take me into Your care among those You care for, bless me in what You have given, and shield me from the evil of what You have decreed. You decree, and none decrees against You. Whomever You befriend is never abased, and whomever You oppose is never honoured. Blessed are You, our Lord, and exalted.',
  ],
  ['سبحان الملك القدوس', 'Glory be to the King, the Most Holy.'],
  [
    'إنا لله وإنا إليه راجعون اللهم أجرني في',
    'Indeed we belong to Allah, and indeed to Him we will return. O Allah, reward me in my calamity and give me something better in its place.',
  ],
  [
    'أعوذ بالله وقدرته من شر ما أجد وأحاذر',
    'I seek refuge in Allah and His power from the evil of what I feel and what I fear.',
  ],
  ['لا بأس طهور إن شاء الله', 'No harm; it is a purification, if Allah wills.'],
  [
    'أسأل الله العظيم رب العرش العظيم أن يشفيك',
    'I ask Allah the Magnificent, Lord of the Great Throne, to heal you.',
  ],
  [
    'الحمد لله الذي عافاني مما ابتلاك به وفضلني',
    'Praise be to Allah who has spared me what He has tried you with, and has greatly favoured me over many of those He created.',
  ],
  [
    'إن لله ما أخذ وله ما أعطى وكل',
    'To Allah belongs what He took and what He gave, and everything with Him has an appointed term; so be patient and hope for reward.',
  ],
  [
    'اللهم رب الناس أذهب الباس اشفه وأنت الشافي',
    'O Allah, Lord of mankind, take away the suffering. Heal him, for You are the Healer. There is no healing but Yours, a healing that leaves no illness behind.',
  ],
  [
    'باسم الله أرقيك من كل شيء يؤذيك من',
    'In the name of Allah I recite over you, against everything that hurts you, against the evil of every soul or envious eye. May Allah heal you. In the name of Allah I recite over you.',
  ],
  [
    'أعوذ بكلمات الله التامة من كل شيطان وهامة',
    'I seek refuge in the perfect words of Allah from every devil and venomous creature, and from every evil eye.',
  ],
]

/** The passages among the adhkar, in the words of Saheeh International, until its file has loaded. */
export const PASSAGE_MEANINGS: Record<string, string> = {
  '2:255':
    'Allah - there is no deity except Him, the Ever-Living, the Sustainer of [all] existence. Neither drowsiness overtakes Him nor sleep. To Him belongs whatever is in the heavens and whatever is on the earth. Who is it that can intercede with Him except by His permission? He knows what is [presently] before them and what will be after them, and they encompass not a thing of His knowledge except for what He wills. His Kursi extends over the heavens and the earth, and their preservation tires Him not. And He is the Most High, the Most Great. (Ayat al-Kursi, in full)',
  '2:285':
    'The Messenger has believed in what was revealed to him from his Lord, and [so have] the believers. All of them have believed in Allah and His angels and His books and His messengers, [saying], "We make no distinction between any of His messengers." And they say, "We hear and we obey. [We seek] Your forgiveness, our Lord, and to You is the [final] destination." Allah does not charge a soul except [with that within] its capacity. It will have [the consequence of] what [good] it has gained, and it will bear [the consequence of] what [evil] it has earned. "Our Lord, do not impose blame upon us if we have forgotten or erred. Our Lord, and lay not upon us a burden like that which You laid upon those before us. Our Lord, and burden us not with that which we have no ability to bear. And pardon us; and forgive us; and have mercy upon us. You are our protector, so give us victory over the disbelieving people." (The last two ayat of Surah Al-Baqarah, in full)',
  s32: 'Alif, Lam, Meem. [This is] the revelation of the Book about which there is no doubt from the Lord of the worlds. (Surah As-Sajdah, its opening only)',
  s67: 'Blessed is He in whose hand is dominion, and He is over all things competent, [He] who created death and life to test you [as to] which of you is best in deed - and He is the Exalted in Might, the Forgiving. (Surah Al-Mulk, its opening only)',
  s109: 'Say, "O disbelievers, I do not worship what you worship. Nor are you worshippers of what I worship. Nor will I be a worshipper of what you worship. Nor will you be worshippers of what I worship. For you is your religion, and for me is my religion." (Surah Al-Kafirun, in full)',
  s112: 'Say, "He is Allah, [who is] One. Allah, the Eternal Refuge. He neither begets nor is born. Nor is there to Him any equivalent." (Surah Al-Ikhlas, in full)',
  s113: 'Say, "I seek refuge in the Lord of daybreak, From the evil of that which He created, And from the evil of darkness when it settles, And from the evil of the blowers in knots, And from the evil of an envier when he envies." (Surah Al-Falaq, in full)',
  s114: 'Say, "I seek refuge in the Lord of mankind, The Sovereign of mankind, The God of mankind, From the evil of the retreating whisperer, Who whispers [evil] into the breasts of mankind, From among the jinn and mankind." (Surah An-Nas, in full)',
}
