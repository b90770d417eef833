/** English meanings of the duas. */

/**
 * For `addMeanings`, together with `ADHKAR_MEANINGS`, which holds the meanings of the texts that are
 * adhkar too and tells how an opening is matched.
 */
export const DUA_MEANINGS: [opening: string, meaning: string][] = [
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
]

/** `DEAD_DUAS` row for row, for a man and for a woman. */
export const DEAD_EN: { m: string; f: string }[] = [
  {
    m: 'O Allah, forgive Your servant {n} and have mercy on him, keep him safe and pardon him. Receive him with honour and make his entrance wide. Wash him with water, snow and hail, and cleanse him of sins as You cleanse a white garment of dirt. Give him a home better than his home and a family better than his family. Admit him to Paradise and protect him from the punishment of the grave.',
    f: 'O Allah, forgive Your servant {n} and have mercy on her, keep her safe and pardon her. Receive her with honour and make her entrance wide. Wash her with water, snow and hail, and cleanse her of sins as You cleanse a white garment of dirt. Give her a home better than her home and a family better than her family. Admit her to Paradise and protect her from the punishment of the grave.',
  },
  {
    m: 'O Allah, forgive Your servant {n}, raise his rank among the rightly guided, and take care of those he has left behind. Forgive us and him, Lord of the worlds. Make his grave spacious, and give him light in it.',
    f: 'O Allah, forgive Your servant {n}, raise her rank among the rightly guided, and take care of those she has left behind. Forgive us and her, Lord of the worlds. Make her grave spacious, and give her light in it.',
  },
  {
    m: 'O Allah, Your servant {n} is in Your care and under Your protection, so shield him from the trial of the grave and the punishment of the Fire. You are the One who keeps His promise, the Lord of truth. Forgive him and have mercy on him; You are the Forgiving, the Most Merciful.',
    f: 'O Allah, Your servant {n} is in Your care and under Your protection, so shield her from the trial of the grave and the punishment of the Fire. You are the One who keeps His promise, the Lord of truth. Forgive her and have mercy on her; You are the Forgiving, the Most Merciful.',
  },
  {
    m: 'O Allah, forgive Your servant {n}. O Allah, on the Day of Resurrection place him above many of the people You have created.',
    f: 'O Allah, forgive Your servant {n}. O Allah, on the Day of Resurrection place her above many of the people You have created.',
  },
  {
    m: 'O Allah, {n} is Your servant, the son of Your servant and of Your maidservant. He bore witness that there is no god but You and that Muhammad is Your servant and Your Messenger, and You know him best. O Allah, if he did good, add to his good; and if he did wrong, overlook his wrongs. O Allah, do not deny us the reward of bearing his loss, and do not put us to trial after him.',
    f: 'O Allah, {n} is Your servant, the daughter of Your servant and of Your maidservant. She bore witness that there is no god but You and that Muhammad is Your servant and Your Messenger, and You know her best. O Allah, if she did good, add to her good; and if she did wrong, overlook her wrongs. O Allah, do not deny us the reward of bearing her loss, and do not put us to trial after her.',
  },
  {
    m: 'O Allah, make the grave of {n} one of the gardens of Paradise, and do not make it one of the pits of the Fire.',
    f: 'O Allah, make the grave of {n} one of the gardens of Paradise, and do not make it one of the pits of the Fire.',
  },
  {
    m: 'O Allah, show Your servant {n} boundless mercy, and give him a home in Your wide gardens.',
    f: 'O Allah, show Your servant {n} boundless mercy, and give her a home in Your wide gardens.',
  },
  {
    m: 'O Allah, keep Your servant {n} steadfast with the firm word, and inspire him with his answer when he is questioned.',
    f: 'O Allah, keep Your servant {n} steadfast with the firm word, and inspire her with her answer when she is questioned.',
  },
  {
    m: 'O Allah, comfort {n} in his solitude, have mercy on him now that he is far from home, and calm his fear on the Day of Resurrection.',
    f: 'O Allah, comfort {n} in her solitude, have mercy on her now that she is far from home, and calm her fear on the Day of Resurrection.',
  },
  {
    m: 'O Allah, send down upon the grave of {n} light and mercy, spaciousness and peace.',
    f: 'O Allah, send down upon the grave of {n} light and mercy, spaciousness and peace.',
  },
  {
    m: 'O Allah, accept the good deeds of {n} and multiply them. Repay his good with good, and his wrongs with pardon and forgiveness.',
    f: 'O Allah, accept the good deeds of {n} and multiply them. Repay her good with good, and her wrongs with pardon and forgiveness.',
  },
  {
    m: 'O Allah, make the reckoning of {n} easy, make his scale heavy with good deeds, and place his record in his right hand.',
    f: 'O Allah, make the reckoning of {n} easy, make her scale heavy with good deeds, and place her record in her right hand.',
  },
  {
    m: 'O Allah, shelter Your servant {n} in Your shade on the day when there is no shade but Yours, and make his feet firm on the Bridge.',
    f: 'O Allah, shelter Your servant {n} in Your shade on the day when there is no shade but Yours, and make her feet firm on the Bridge.',
  },
  {
    m: 'O Allah, give Your servant {n} a drink from the Pool of Your Prophet Muhammad ﷺ, after which he will never thirst.',
    f: 'O Allah, give Your servant {n} a drink from the Pool of Your Prophet Muhammad ﷺ, after which she will never thirst.',
  },
  {
    m: 'O Allah, free {n} from the Fire, admit him to Paradise by Your mercy, and grant him the delight of looking upon Your noble Face.',
    f: 'O Allah, free {n} from the Fire, admit her to Paradise by Your mercy, and grant her the delight of looking upon Your noble Face.',
  },
  {
    m: 'O Allah, let every illness and worry that befell {n} wipe away his sins and raise his rank.',
    f: 'O Allah, let every illness and worry that befell {n} wipe away her sins and raise her rank.',
  },
  {
    m: 'O Allah, strengthen the hearts of the family of {n}, give them patience, and keep them dutiful to him after his death.',
    f: 'O Allah, strengthen the hearts of the family of {n}, give them patience, and keep them dutiful to her after her death.',
  },
  {
    m: 'O Allah, bring us together with {n} in the highest Paradise, with the prophets, the truthful, the martyrs and the righteous.',
    f: 'O Allah, bring us together with {n} in the highest Paradise, with the prophets, the truthful, the martyrs and the righteous.',
  },
]
