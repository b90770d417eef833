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
