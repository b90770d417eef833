/**
 * What adhkar, duas and guides have one say, by the opening words of the Arabic text; the longest opening that fits
 * wins. A text that begins like a shorter one therefore needs a row of its own, or it would show the shorter one's
 * meaning.
 */
export const MEANINGS: [opening: string, meaning: string][] = [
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
    'اللهم ما أصبح بي من نعمة فمنك وحدك',
    'O Allah, whatever blessing is mine this morning is from You alone, with no partner; so Yours is the praise and Yours the thanks.',
  ],
  [
    'اللهم ما أمسى بي من نعمة فمنك وحدك',
    'O Allah, whatever blessing is mine this evening is from You alone, with no partner; so Yours is the praise and Yours the thanks.',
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
    'الله أكبر الله أكبر لا إله إلا الله',
    'Allah is the Greatest, Allah is the Greatest. There is no god but Allah. Allah is the Greatest, Allah is the Greatest, and all praise is Allah’s.',
  ],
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
  [
    'سبحان الله والحمد لله ولا إله إلا الله والله أكبر ولا حول',
    'Glory be to Allah, praise be to Allah, there is no god but Allah, Allah is the Greatest, and there is no might and no power except by Allah.',
  ],
  ['لا إله إلا الله', 'There is no god but Allah.'],
  ['اللهم صل على محمد', 'O Allah, send blessings upon Muhammad.'],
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
    'Say what the muezzin says, except at “Hayya alas-salâh” (come to prayer) and “Hayya alal-falâh” (come to success), where you say: “Lâ hawla wa lâ quwwata illâ billâh.”',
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
  [
    'اللهم ربنا آتنا في الدنيا حسنة وفي الآخرة',
    'O Allah, our Lord, give us in this world [that which is] good and in the Hereafter [that which is] good and protect us from the punishment of the Fire.',
  ],
  [
    'اللهم إني أسألك الهدى والتقى والعفاف والغنى',
    'O Allah, I ask You for guidance and piety, for chastity and freedom from need.',
  ],
  [
    'اللهم أصلح لي ديني الذي هو عصمة أمري',
    'O Allah, set right my religion, which is the safeguard of my affairs. Set right my worldly life, in which is my livelihood. Set right my Hereafter, to which I shall return. Make life an increase for me in every good, and make death a rest for me from every evil.',
  ],
  [
    'اللهم إني أسألك من الخير كله عاجله وآجله',
    'O Allah, I ask You for all good, now and to come, what I know of it and what I do not; and I seek refuge in You from all evil, now and to come, what I know of it and what I do not. O Allah, I ask You for the good that Your servant and Prophet asked of You, and I seek refuge in You from the evil from which Your servant and Prophet sought refuge. O Allah, I ask You for Paradise and every word or deed that brings it nearer, and I seek refuge in You from the Fire and every word or deed that brings it nearer. And I ask You to make every decree You have decreed for me good.',
  ],
  ['اللهم اهدني وسددني', 'O Allah, guide me and keep me true to the mark.'],
  [
    'اللهم اغفر لي وارحمني واهدني وعافني وارزقني',
    'O Allah, forgive me, have mercy on me, guide me, keep me well and provide for me.',
  ],
  [
    'اللهم بعلمك الغيب وقدرتك على الخلق أحيني ما',
    'O Allah, by Your knowledge of the unseen and Your power over creation, keep me alive as long as You know life is better for me, and take me when You know death is better for me. O Allah, I ask You for awe of You in private and in public, for the word of truth in contentment and in anger, and for moderation in poverty and in wealth. I ask You for bliss that never runs out, joy that never ends, contentment with what is decreed, and a life of ease after death. I ask You for the delight of looking upon Your Face and the longing to meet You, without hardship that harms or trial that leads astray. O Allah, adorn us with the beauty of faith, and make us guides who are rightly guided.',
  ],
  [
    'اللهم اقسم لنا من خشيتك ما يحول بيننا',
    'O Allah, give us such a share of awe of You as will stand between us and disobeying You, of obedience as will bring us to Your Paradise, and of certainty as will lighten for us the calamities of this world. Let us enjoy our hearing, our sight and our strength as long as You keep us alive, and let that stay with us to the end. Let our redress fall on those who wrong us, and help us against those who are hostile to us. Do not let our calamity be in our religion, do not make this world our greatest concern or the limit of our knowledge, and do not give power over us to those who will show us no mercy.',
  ],
  [
    'رب أعني ولا تعن علي وانصرني ولا تنصر',
    'My Lord, help me and do not help others against me; give me victory and do not give victory over me; plan for me and do not plan against me. Guide me and make guidance easy for me, and help me against whoever wrongs me. My Lord, make me ever thankful to You, ever mindful of You, in awe of You, obedient to You, humble before You, pleading with You and turning back to You. My Lord, accept my repentance, wash away my sin, answer my call, make my proof firm, keep my tongue true, guide my heart and draw the rancour out of my breast.',
  ],
  [
    'اللهم إني أسألك المعافاة في الدنيا والآخرة',
    'O Allah, I ask You to keep me safe and well in this world and the next.',
  ],
  [
    'اللهم إني أسألك فعل الخيرات وترك المنكرات وحب',
    'O Allah, I ask You that I may do good, leave what is wrong and love the poor, and that You forgive me and have mercy on me. When You will a trial for a people, take me to You untried. I ask You for Your love, the love of those who love You, and the love of every deed that brings me nearer to Your love.',
  ],
  [
    'اللهم انفعني بما علمتني وعلمني ما ينفعني وزدني',
    'O Allah, benefit me by what You have taught me, teach me what will benefit me, and increase me in knowledge.',
  ],
  [
    'اللهم اجعل في قلبي نورا وفي بصري نورا',
    'O Allah, place light in my heart, light in my sight and light in my hearing; light on my right and light on my left; light above me and light beneath me; light before me and light behind me; and grant me light.',
  ],
  [
    'اللهم متعني بسمعي وبصري واجعلهما الوارث مني وانصرني',
    'O Allah, let me enjoy my hearing and my sight, and let them stay with me to the end. Help me against whoever wrongs me, and take my due from him.',
  ],
  [
    'اللهم إني أسألك بأني أشهد أنك أنت الله',
    'O Allah, I ask You by my witness that You are Allah, there is no god but You, the One, the Eternal Refuge, who neither begets nor is born, and who has no equal.',
  ],
  [
    'اللهم إني أسألك بأن لك الحمد لا إله',
    'O Allah, I ask You, for all praise is Yours; there is no god but You, the Bestower of favours, Originator of the heavens and the earth. O Lord of majesty and honour, O Ever-Living, O Sustainer of all.',
  ],
  [
    'اللهم إني أستخيرك بعلمك وأستقدرك بقدرتك وأسألك من',
    'O Allah, I ask You to choose for me by Your knowledge and to enable me by Your power, and I ask You of Your great bounty; for You are able and I am not, You know and I do not, and You are the Knower of all that is unseen. O Allah, if You know that this matter is good for me in my religion, my livelihood and the outcome of my affairs, then decree it for me, make it easy for me and bless me in it. And if You know that this matter is bad for me in my religion, my livelihood and the outcome of my affairs, then turn it away from me and turn me away from it, decree for me what is good wherever it may be, and make me content with it.',
  ],
  [
    'اللهم لك الحمد أنت نور السموات والأرض ولك',
    'O Allah, Yours is the praise: You are the Light of the heavens and the earth. Yours is the praise: You are the Sustainer of the heavens and the earth. Yours is the praise: You are the Lord of the heavens and the earth and all who are in them. You are the Truth, Your promise is the truth, Your word is the truth, the meeting with You is true, Paradise is true, the Fire is true and the Hour is true. O Allah, to You I submit, in You I believe, on You I rely, to You I turn, by You I contend and to You I go for judgement. So forgive me my earlier sins and my later, the hidden and the open. You are my God; there is no god but You.',
  ],
  [
    'اللهم رب جبرائيل وميكائيل وإسرافيل فاطر السموات والأرض',
    'O Allah, Lord of Jibril, Mikail and Israfil, Originator of the heavens and the earth, Knower of the unseen and the seen: You judge between Your servants in what they used to differ over. Guide me, by Your leave, to the truth where people differ about it; You guide whom You will to a straight path.',
  ],
  [
    'سبحانك اللهم ربنا وبحمدك اللهم اغفر لي',
    'Glory be to You, O Allah our Lord, and praise be to You. O Allah, forgive me.',
  ],
  [
    'اللهم أعوذ برضاك من سخطك وبمعافاتك من عقوبتك',
    'O Allah, I seek refuge in Your pleasure from Your anger, and in Your pardon from Your punishment, and I seek refuge in You from You. I cannot praise You enough; You are as You have praised Yourself.',
  ],
  [
    'اللهم اغفر لي وارحمني واجبرني واهدني وارزقني',
    'O Allah, forgive me, have mercy on me, mend me, guide me and provide for me.',
  ],
  [
    'اللهم اكفني بحلالك عن حرامك وأغنني بفضلك عمن',
    'O Allah, let what You have made lawful be enough for me, so that I need nothing You have forbidden; and by Your bounty free me from need of anyone but You.',
  ],
  [
    'اللهم إني أعوذ بك من الفقر والقلة والذلة',
    'O Allah, I seek refuge in You from poverty, want and humiliation, and I seek refuge in You from doing wrong or being wronged.',
  ],
  [
    'اللهم إني أعوذ بك من غلبة الدين وغلبة',
    'O Allah, I seek refuge in You from being overcome by debt, from being overcome by an enemy, and from the gloating of enemies.',
  ],
  ['اللهم إني أعوذ بك من المأثم والمغرم', 'O Allah, I seek refuge in You from sin and from debt.'],
  [
    'اللهم إني أعوذ بك من الجوع فإنه بئس',
    'O Allah, I seek refuge in You from hunger, for it is a wretched bedfellow; and I seek refuge in You from treachery, for it is a wretched thing to harbour.',
  ],
  [
    'اللهم إني أعوذ بك من البرص والجنون والجذام',
    'O Allah, I seek refuge in You from vitiligo, madness and leprosy, and from all grievous illnesses.',
  ],
  [
    'بارك الله لك وبارك عليك وجمع بينكما في',
    'May Allah bless you, send His blessing upon you, and join you both in goodness.',
  ],
  [
    'أستودع الله دينك وأمانتك وخواتيم عملك',
    'I entrust to Allah your religion, what is in your trust, and the last of your deeds.',
  ],
  [
    'زودك الله التقوى وغفر ذنبك ويسر لك الخير',
    'May Allah give you piety as your provision, forgive your sin, and make good easy for you wherever you are.',
  ],
  [
    'اللهم أهلله علينا باليمن والإيمان والسلامة والإسلام ربي',
    'O Allah, let it rise over us with blessing and faith, with safety and Islam. My Lord and your Lord is Allah.',
  ],
  ['أعوذ بالله من الشيطان الرجيم', 'I seek refuge in Allah from Satan, the outcast.'],
  [
    'اللهم إني أسألك خيرها وخير ما فيها وخير',
    'O Allah, I ask You for its good, the good within it and the good it was sent with; and I seek refuge in You from its evil, the evil within it and the evil it was sent with.',
  ],
  [
    'اللهم أطعم من أطعمني وأسق من أسقاني',
    'O Allah, feed whoever feeds me, and give drink to whoever gives me drink.',
  ],
  [
    'اللهم بارك لهم في ما رزقتهم واغفر لهم',
    'O Allah, bless them in what You have provided for them, forgive them and have mercy on them.',
  ],
  [
    'أفطر عندكم الصائمون وأكل طعامكم الأبرار وصلت عليكم',
    'May those who fast break their fast with you, may the righteous eat your food, and may the angels pray for you.',
  ],
  [
    'سبحانك اللهم وبحمدك أشهد أن لا إله إلا',
    'Glory be to You, O Allah, and praise be to You. I bear witness that there is no god but You. I ask Your forgiveness and turn to You in repentance.',
  ],
  [
    'ذهب الظمأ وابتلت العروق وثبت الأجر إن شاء',
    'The thirst has gone, the veins are refreshed, and the reward is sure, if Allah wills.',
  ],
  ['يرحمك الله', 'May Allah have mercy on you.'],
  ['جزاك الله خيرا', 'May Allah reward you with good.'],
  ['بارك الله لك في أهلك ومالك', 'May Allah bless you in your family and your wealth.'],
  [
    'اللهم اغفر لي وله وأعقبني منه عقبى حسنة',
    'O Allah, forgive me and him, and grant me something good after him.',
  ],
  [
    'اللهم اغفر له وارحمه وعافه واعف عنه وأكرم',
    'O Allah, forgive him and have mercy on him, keep him safe and pardon him. Receive him with honour and make his entrance wide. Wash him with water, snow and hail, and cleanse him of sins as You cleanse a white garment of dirt. Give him a home better than his home, a family better than his family and a spouse better than his spouse. Admit him to Paradise and protect him from the punishment of the grave.',
  ],
  [
    'اللهم اغفر لحينا وميتنا وشاهدنا وغائبنا وصغيرنا وكبيرنا',
    'O Allah, forgive our living and our dead, those present and those absent, our young and our old, our men and our women. O Allah, whomever of us You keep alive, let him live in Islam; and whomever of us You take, let him die in faith.',
  ],
  [
    'السلام عليكم أهل الديار من المؤمنين والمسلمين وإنا',
    'Peace be upon you, believers and Muslims who dwell here. We shall surely follow, if Allah wills. I ask Allah for well-being for us and for you.',
  ],
  [
    'اللهم إني أعوذ بك من زوال نعمتك وتحول',
    'O Allah, I seek refuge in You from the passing of Your favour, the loss of the well-being You give, the suddenness of Your punishment, and all that angers You.',
  ],
  [
    'اللهم إني أعوذ بك من شر ما عملت',
    'O Allah, I seek refuge in You from the evil of what I have done and from the evil of what I have not done.',
  ],
  [
    'اللهم إني أعوذ بك من شر سمعي ومن',
    'O Allah, I seek refuge in You from the evil of my hearing, the evil of my sight, the evil of my tongue, the evil of my heart and the evil of my sexual desire.',
  ],
  [
    'اللهم إني أعوذ بك من الجبن وأعوذ بك',
    'O Allah, I seek refuge in You from cowardice, from being brought back to the feeblest old age, from the trial of this world and from the punishment of the grave.',
  ],
  [
    'اللهم إني أعوذ بك من الهدم وأعوذ بك',
    'O Allah, I seek refuge in You from being crushed under a building, from falling from a height, and from drowning, burning and decrepit old age. I seek refuge in You from Satan confounding me at death, from dying in Your cause with my back turned, and from dying of a venomous bite.',
  ],
  [
    'اللهم إني أعوذ بك أن أضل أو أضل',
    'O Allah, I seek refuge in You from straying or being led astray, from slipping or being made to slip, from doing wrong or being wronged, and from behaving foolishly or being treated so.',
  ],
  [
    'اللهم إني ظلمت نفسي ظلما كثيرا ولا يغفر',
    'O Allah, I have wronged myself greatly, and none forgives sins but You. So grant me forgiveness from Yourself and have mercy on me; You are the Forgiving, the Most Merciful.',
  ],
  ['اللهم إنك عفو تحب العفو فاعف عني', 'O Allah, You are Pardoning and love to pardon, so pardon me.'],
  [
    'اللهم اغفر لي ذنبي كله دقه وجله وأوله',
    'O Allah, forgive me all my sin, the small and the great, the first and the last, the open and the secret.',
  ],
  [
    'اللهم اغفر لي خطيئتي وجهلي وإسرافي في أمري',
    'O Allah, forgive me my sin and my ignorance, my excess in my affairs, and what You know better than I. O Allah, forgive me what I did in earnest and in jest, by mistake and on purpose; I am guilty of all of it. O Allah, forgive me my earlier sins and my later, what I hid and what I did openly, and what You know better than I. You bring forward and You put back, and You have power over all things.',
  ],
  [
    'اللهم باعد بيني وبين خطاياي كما باعدت بين',
    'O Allah, put my sins as far from me as You have put the east from the west. O Allah, cleanse me of sins as a white garment is cleansed of dirt. O Allah, wash away my sins with water, snow and hail.',
  ],
  [
    'أستغفر الله الذي لا إله إلا هو الحي',
    'I ask forgiveness of Allah, besides whom there is no god, the Ever-Living, the Sustainer of all, and I turn to Him in repentance.',
  ],
  ['يا مقلب القلوب ثبت قلبي على دينك', 'O Turner of hearts, keep my heart firm in Your religion.'],
  ['اللهم مصرف القلوب صرف قلوبنا على طاعتك', 'O Allah, Turner of hearts, turn our hearts to obeying You.'],
  [
    'اللهم لك أسلمت وبك آمنت وعليك توكلت وإليك',
    'O Allah, to You I submit, in You I believe, on You I rely, to You I turn and by You I contend. O Allah, I seek refuge in Your might, for there is no god but You, lest You send me astray. You are the Ever-Living who does not die, while jinn and mankind die.',
  ],
  [
    'اللهم إني أعوذ بك من العجز والكسل والجبن',
    'O Allah, I seek refuge in You from helplessness and laziness, cowardice and miserliness, decrepit old age and the punishment of the grave. O Allah, give my soul its piety and purify it, for You are the best to purify it; You are its Guardian and its Master. O Allah, I seek refuge in You from knowledge that does not benefit, a heart that is not humble, a soul that is never satisfied and a prayer that is not answered.',
  ],
  [
    'اللهم اهدني لأحسن الأعمال وأحسن الأخلاق لا يهدي',
    'O Allah, guide me to the best deeds and the best character, for none guides to the best of them but You; and shield me from bad deeds and bad character, for none shields from the bad of them but You.',
  ],
  [
    'اللهم إني أعوذ بك من منكرات الأخلاق والأعمال',
    'O Allah, I seek refuge in You from what is evil in character, deeds and desires.',
  ],
  [
    'اللهم طهرني بالثلج والبرد والماء البارد اللهم طهرني',
    'O Allah, purify me with snow, hail and cool water. O Allah, purify me of sins and errors as a white garment is cleansed of dirt.',
  ],
  [
    'اللهم إني أسألك الجنة وأعوذ بك من النار',
    'O Allah, I ask You for Paradise, and I seek refuge in You from the Fire.',
  ],
  [
    'اللهم رب جبرائيل وميكائيل ورب إسرافيل أعوذ بك',
    'O Allah, Lord of Jibril and Mikail and Lord of Israfil, I seek refuge in You from the heat of the Fire and from the punishment of the grave.',
  ],
  [
    'اللهم أحيني ما كانت الحياة خيرا لي وتوفني',
    'O Allah, keep me alive as long as life is better for me, and take me when death is better for me.',
  ],
  [
    'اللهم اغفر للمؤمنين والمؤمنات والمسلمين والمسلمات الأحياء منهم',
    'O Allah, forgive the believing men and women, the Muslim men and women, the living among them and the dead.',
  ],
  ['اللهم صل وسلم على نبينا محمد', 'O Allah, send blessings and peace upon our Prophet Muhammad.'],
  [
    'لبيك اللهم لبيك',
    'Here I am, O Allah, here I am. Here I am; You have no partner; here I am. All praise and all blessing are Yours, and the dominion. You have no partner.',
  ],
  ['السلام عليكم ورحمة الله', 'Peace be upon you, and the mercy of Allah.'],
  [
    'أشهد أن لا إله إلا الله وأشهد أن محمدا عبده ورسوله',
    'I bear witness that there is no god but Allah, and I bear witness that Muhammad is His servant and His Messenger.',
  ],
]

/** The passages among the adhkar, in the words of Saheeh International, until its file has loaded. */
export const PASSAGE_MEANINGS: Record<string, string> = {
  '2:255':
    'Allah - there is no deity except Him, the Ever-Living, the Sustainer of [all] existence. Neither drowsiness overtakes Him nor sleep. To Him belongs whatever is in the heavens and whatever is on the earth. Who is it that can intercede with Him except by His permission? He knows what is [presently] before them and what will be after them, and they encompass not a thing of His knowledge except for what He wills. His Kursi extends over the heavens and the earth, and their preservation tires Him not. And He is the Most High, the Most Great. (Ayat al-Kursi, in full)',
  '2:285':
    'The Messenger has believed in what was revealed to him from his Lord, and [so have] the believers. All of them have believed in Allah and His angels and His books and His messengers, [saying], "We make no distinction between any of His messengers." And they say, "We hear and we obey. [We seek] Your forgiveness, our Lord, and to You is the [final] destination." Allah does not charge a soul except [with that within] its capacity. It will have [the consequence of] what [good] it has gained, and it will bear [the consequence of] what [evil] it has earned. "Our Lord, do not impose blame upon us if we have forgotten or erred. Our Lord, and lay not upon us a burden like that which You laid upon those before us. Our Lord, and burden us not with that which we have no ability to bear. And pardon us; and forgive us; and have mercy upon us. You are our protector, so give us victory over the disbelieving people." (The last two ayat of Surah Al-Baqarah, in full)',
  s32: 'Alif, Lam, Meem. [This is] the revelation of the Book about which there is no doubt from the Lord of the worlds. (Surah As-Sajdah, its opening only)',
  s67: 'Blessed is He in whose hand is dominion, and He is over all things competent - [He] who created death and life to test you [as to] which of you is best in deed - and He is the Exalted in Might, the Forgiving. (Surah Al-Mulk, its opening only)',
  s109: 'Say, "O disbelievers, I do not worship what you worship. Nor are you worshippers of what I worship. Nor will I be a worshipper of what you worship. Nor will you be worshippers of what I worship. For you is your religion, and for me is my religion." (Surah Al-Kafirun, in full)',
  s112: 'Say, "He is Allah, [who is] One, Allah, the Eternal Refuge. He neither begets nor is born, Nor is there to Him any equivalent." (Surah Al-Ikhlas, in full)',
  s113: 'Say, "I seek refuge in the Lord of daybreak From the evil of that which He created And from the evil of darkness when it settles And from the evil of the blowers in knots And from the evil of an envier when he envies." (Surah Al-Falaq, in full)',
  s114: 'Say, "I seek refuge in the Lord of mankind, The Sovereign of mankind. The God of mankind, From the evil of the retreating whisperer - Who whispers [evil] into the breasts of mankind - From among the jinn and mankind." (Surah An-Nas, in full)',
}
