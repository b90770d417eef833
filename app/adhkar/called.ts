import type { CategoryId } from './adhkar'
import type { DUAS } from './texts/duas'

/** What people call the groups, in all languages; none is shown (data-ar). */
export const CALLED: Record<CategoryId, string> = {
  sabah:
    'صبح بكور morning matin pagi subah sabah صبح সকাল فجر شروق dawn fajr sunrise aube matsurat gündoğumu ফজর ভোর',
  masa: 'مساء evening soir sore petang shaam akşam شام সন্ধ্যা বিকাল مغرب غروب sunset maghrib coucher matsurat gurub মাগরিব',
  nawm: 'نوم انام كابوس حلم sleep sleeping bed bedtime night nightmare dream dormir sommeil nuit cauchemar rêve tidur malam mimpi uyku yatarken rüya kabus sone ghum ghumer ghumanor نیند رات خواب ঘুম রাত স্বপ্ন ينام قبل احلام asleep nap dodo couché bobo uyumadan sleepy ঘুমানো gece uyurken রাতে রাতের menjelang yatmadan شام শোয়ার শোয়া',
  wake: 'صحيان استيقاظ wake waking up réveil bangun uyanınca جاگنے জাগা اصحى اقوم uyan sabah subuh উঠার woke alarm réveiller bangunin kalkınca kalkarken اٹھنے اٹھتے জেগে',
  salah:
    'بعد دبر after salah après setelah sesudah selesai sonra sonrası tesbihat بعد পরে wirid عقب تسليم finished terminé habis bada ফরজ',
  karb: 'هم حزن كرب ضيق قلق distress anxiety worry sadness angoisse tristesse sedih cemas gelisah sıkıntı üzüntü پریشانی غم দুশ্চিন্তা حسبنا وكيل حسبي hasbunallah hasbiyallah كربة ضيقة grief anguish relief soulagement chagrin susah gundah ferahlık غمگین কষ্ট বিপদ تيسير امور ease facilité kemudahan kolaylık آسانی সহজ',
  istighfar:
    'استغفار استغفر توبة سيد istighfar forgiveness repentance astaghfirullah pardon repentir istighfar ampunan taubat istiğfar tövbe توبہ معافی ক্ষমা তওবা ذنوب اغفر مغفرة sins mercy péchés dosa günahlar گناہ গুনাহ মাফ',
  salawat:
    'صلوات درود salawat salat durood darood blessings sholawat shalawat salavat prières درود شریف দরূদ শরিফ محمد صلي يصلي muhammad ala nabi nabiy prophète peygamber نبی নবী bénédictions bénédiction দুরুদ দরুদ',
  baqiyat:
    'سبحان الحمد الله اكبر subhanallah alhamdulillah tasbih لا حول قوة la hawla সুবহানাল্লাহ আলহামদুলিল্লাহ soubhanallah',
  daily:
    'مجلس كفارة طعام اكل لبس حمام خلاء منزل خروج دخول مسجد وضوء mosque mosquée masjid cami মসজিদ eating food meal toilet wc bathroom leaving entering home clothes manger repas toilettes maison makan kamar mandi rumah pakaian khana khane khawar yemek sofra tuvalet ev elbise کپڑے لباس কাপড় পোশাক کھانے بیت الخلا گھر খাওয়া খাবার খাবারের বাথরুম টয়লেট ঘর باب بيت ثوب باتھ روم باہر عطاس عطس حذاء مراة سوق sneeze sneezing market shoes dressing dressed mirror drink drinking habiller éternuer marché boire bersin pasar minum baju hapşırma çarşı giyinme چھینک بازار হাঁচি বাজার পরার shower salle bain douche دوکان গোসলখানা بيتي',
  travel:
    'سفر مسافر ركوب سيارة طائرة travel journey trip car plane travelling voyage voiture avion bepergian perjalanan kendaraan safar yolculuk araç araba سواری ভ্রমণ যাত্রা yola yolda motor bus train رحلة طيارة قطار باص دابة airplane flight flying drive driving road ride départ route kereta pesawat mudik uçak otobüs ہوائی جہاز گاڑی বিমান গাড়ি বাস ট্রেন taxi ship boat bicycle vélo bateau gemi موٹر سائیکل রিকশা নৌকা',
  adhan: 'اذان مؤذن adhan azan call appel adzan ezan اذان আযান azaan iqamah muezzin',
  rain: 'مطر رعد برق ريح rain thunder wind storm pluie orage tonnerre tempête hujan petir badai yağmur gök fırtına şimşek بارش آندھی طوفان বৃষ্টি ঝড় বজ্র عاصفة برد غيوم storms lightning hail éclair banjir بجلی বিদ্যুৎ guntur guruh বজ্রপাত',
  salat:
    'ركوع سجود تشهد قنوت استفتاح ruku sujud tashahhud qunut inclinaison prosternation rukuk sujud tahiyat iftitah rükû secde kunut sübhaneke ettehiyyatü salli barik رکوع سجدہ تشہد ثنا التحیات রুকু সিজদা তাশাহহুদ আত্তাহিয়াতু ছানা কুনুত',
  musiba:
    'مصيبة مرض مريض شفاء تعزية وفاة inna lillahi sick sickness illness condolence death malade maladie condoléances sakit musibah takziah hasta şifa taziye بیمار شفا تعزیت অসুস্থ রোগ حادث موت خسارة accident loss pain hurt perte douleur kecelakaan kaza acı حادثہ বিপদ',
}

/** What people say of how they feel, where it isn't the label itself, in words and then in phrases; none is shown (data-ar). */
export const FELT: Record<string, string | undefined> = {
  anxious:
    'قلقان متوتر خايف anxiety worry worried worrying overthinking stress stressed nervous panic angoisse angoissé anxieux anxiété stressé khawatir gelisah endişe endişeli stresli فکر ٹینشن گھبراہٹ টেনশন চিন্তা অস্থির خوف tension قلق توتر مستقبل قلقانة anxieties future uneasy panicking inquiet inquiète inquiétude soucis deg-degan resah was-was kaygılı telaş بے چین اضطراب উদ্বিগ্ন দুশ্চিন্তা tenang calm calme sakin سکون শান্তি | চিন্তা হচ্ছে | চিন্তা লাগছে',
  sad: 'حزين زعلان مكتئب اكتئاب sadness depressed depression unhappy heartbroken heartbreak breakup triste déprimé déprime sedih depresi mutsuz üzgünüm غمگین অবসাদ মন খারাপ ভালো নেই ابكي crying cry empty down pleure nangis ağlıyorum رونا কান্না কাঁদছি حزن محبط كئيب بكاء دموع ضايقه sorrow tears blue miserable heartache malheureux larmes chagrin murung patah hati kecewa hüzünlü ağla kalbim دکھ دکھی দুঃখ দুঃখিত কষ্ট hurts hurting broken malheur brisé pleurer menangis ağlamak canım sıkkın رو دل ভাঙা ডিপ্রেশন ڈپریشن',
  distressed:
    'مهموم مكروب متضايق ضايق ضيقة مخنوق زهقان طفشان هم distress hardship lost trouble angoisse susah sıkıntı sıkıl daral bunal پریشانی পেরেশানি কষ্ট ازمة مشكلة مشاكل تعب نفسيتي problem problems difficulty trial trials suffering problème difficulté épreuve souffre masalah cobaan kesulitan dert sorun مشکل مصیبت সমস্যা বিপদ اختناق صدري ضاق suffocating suffocate trapped étouffe étouffer perdue sesak boğuluyorum گھٹن দম বন্ধ',
  afraid:
    'خائف خايف scared fear frightened effrayé peur takut korku korkuyorum ڈر ভয় رعب مرعوب فزع terrified fright frightening phobia terrifié crainte ketakutan cemas ürküyorum خوفزدہ আতঙ্ক dark death mort gelap karanlık اندھیرا موت scary',
  angry:
    'غضبان غاضب معصب عصبي anger rage énervé fâché emosi kızgın sinirli غصے রাগ زعل عصبية نرفزة منرفز mad furious irritated temper fâchée énervée furieux kesal kesel jengkel öfkeli öfke sinir غصہ রেগে রাগী ক্রোধ ngamuk geram rageux مشتعل মেজাজ',
  lonely:
    'وحيد وحدي loneliness alone seul seule sendiri yalnızlık اکیلا তনহা একা لحالي no friends sepi yalnızım تنہا وحدة منعزل غربة isolated alienated homesick isolé solitude jomblo kimsem تنہائی একাকী নিঃসঙ্গ nobody noone love loves loved cares personne aime peduli sendirian kimse sevmiyor کوئی پیار কেউ ভালোবাসে',
  sick: 'مريض تعبان sick illness unwell pain malade sakit hastalık بیمار রোগ অসুখ مرضان وجع الم سخونة صداع ill fever headache disease cancer hospital fièvre mal hôpital demam pusing rumah ateş ağrı بخار درد হাসপাতাল জ্বর ব্যথা يوجعني راسي راس head stomach tête kepala baş سر মাথা',
  grieving:
    'ميت مات توفي وفاة عزاء death died loss grief mort décès perdu meninggal kehilangan ölüm vefat انتقال মৃত্যু মারা গেছেন فقدت فقد فراق ماتت bereaved funeral mourning passed away deuil morte duka berduka wafat yas ölümü kaybettim وفات غم শোক husband wife father mother mari femme suami istri koca eş شوہر بیوی স্বামী স্ত্রী uncle aunt grandmother friend oncle paman amca چچا চাচা',
  guilty:
    'مذنب ذنوب ذنوبي معصية sin sins sinned guilt péché péchés dosa günah گناہ পাপ عصيت اذنبت regret guilty bersalah suçlu pişman شرمندہ ندم ندمان عاصي زنب ذنبي forgive ashamed shame remorse bad coupable honte remords regrette penyesalan menyesal malu suçluluk utanıyorum شرمندگی ندامت অনুতপ্ত গুনাহ سويت اخطات mistake mistakes wrong erreur faute salah kesalahan hata غلطی ভুল ضمير ضميري conscience vicdan azabı nurani ضمیر অপরাধবোধ অপরাধ অপরাধী',
  repentant:
    'تائب اتوب repent repentance tobat taubat tövbe توبہ তওবা توبة ارجع رجوع return turning forgive forgiveness revenir pardonne kembali taubatan tevbe bağışlan معافی ফিরে ক্ষমা',
  happy:
    'سعيد فرحان فرح happiness joy heureux heureuse contente senang mutluluk খুশি مبسوط سعادة فرحة glad joyful excited good news joie joyeux content bahagia gembira mutlu sevinç sevinçli خوشی আনন্দ সুখী celebrate celebration fêter today sevindim',
  grateful:
    'شكر شاكر ممتن thankful gratitude thanks reconnaissant syukur şükür شکر কৃতজ্ঞতা حمد الحمد نعمة نعم blessed blessing blessings merci remercier reconnaissance terima kasih bersyukur nikmat teşekkür şükran minnettar شکرگزار نعمت শুকরিয়া শোকর নেয়ামত',
  hopeless:
    'يائس محبط احباط hopeless despair suicidal désespéré umutsuz umudu ümidi نا امید হতাশ يأس امل ياس فقدت قنوط hope despairing giving up suicide espoir désespoir abandonner harapan putus asa umut ümit ümitsiz مایوس مایوسی আশা নিরাশ worthless useless inutile gagal başarısız ناکام ব্যর্থ',
  whispers:
    'وساوس موسوس waswas ocd doubts whispers waswasa doutes vesvese وسوسہ وسوسة قهري شك شيطان افكار intrusive thoughts satan shaytan pensées pikiran setan kuruntu şeytan takıntı شیطان وسوسے ওয়াসওয়াসা কুমন্ত্রণা শয়তান',
  exam: 'اختبار اختبارات مذاكرة دراسة exams test success study studying étudier révision ujian sınav امتحانات পরীক্ষা جامعة نجاح مدرسة توجيهي school university finals midterm grades student bac partiel concours école université skripsi kuliah sekolah ulangan lulus okul üniversite sınavlar پڑھائی کامیابی স্কুল পাস পড়াশোনা pass réussite réussir sukses kelulusan başarı کامیاب সফলতা সফল',
  debt: 'دين ديون مديون قرض سداد قضاء debts loan owe dette endetté prêt utang hutang borç قرضہ ঋণ দেনা مديونية اقساط سلف mortgage credit bills owing crédit factures doit cicilan pinjaman pinjol kredi borçlu ادھار قسط ধার bankrupt bankruptcy faillite bangkrut iflas দেউলিয়া افلاس কিস্তি لون taksit',
  provision:
    'رزق فقر فقير مال فلوس وظيفة عمل عاطل بطالة money poor job work unemployed jobless chômage menganggur işsiz بیروزگار বেকার rizq argent pauvre travail rezeki kerja pekerjaan rızık iş نوکری রিজিক চাকরি وظيفه شغل راتب بدون ضيق broke hired fired unemployment rent salary laid off business emploi licencié pauvreté salaire affaires dipecat phk gaji bisnis usaha maaş kovuldum geçim تنخواہ کاروبار ব্যবসা টাকা | lost my job | perdu mon travail | kehilangan pekerjaan | işimi kaybettim cash funds uang duit para parasız پیسے پیسہ پیسوں টাকার অভাব besoin',
  travelling:
    'مسافر travel journey سفر مسافرة رحلة غربة trip flight abroad away voyage voyager étranger merantau perjalanan yolculuk gurbet পরবাস ভ্রমণ',
  sleepless:
    'سهر نوم ارق insomnia cannot sleep dormir insomnie insomnia uykusuzluk uyuyam بے خوابی অনিদ্রা انام ينام awake tidur uyku uykum نیند ঘুম আসে سهران نومي كوابيس restless nightmares nuit réveillé bergadang melek begadang uyuyamadım جاگتا রাত জাগা | can’t sleep | gak bisa tidur | tidak bisa tidur | susah tidur | ما اقدر انام | مش عارف انام | je n’arrive pas à dormir | uyuyamıyorum | نیند نہیں آتی | ঘুম আসে না',
  undecided:
    'محتار متردد confused decision décision hésite bingung keputusan karar کنفیوز সিদ্ধান্ত حيران متحير اختيار choose choosing unsure doubt choisir hésitation choix dilemme ragu pilih pilihan kararsız seçim تذبذب فیصلہ দ্বিধা marry should choice épouser nikahi evlensem lost perdue arah',
  distant:
    'ايمان بعيد كسول قسوة قلب iman motivation faith weak lazy foi faible malas iman inanç ایمان ঈমান فتور empty far vide kosong boş خالی بعدت ربي ضعيف كسل قاسي disconnected spiritual numb hard heart closer éloigné spirituel coeur cœur jauh hampa hati keras uzak kalbim دل دور সাড়া দূরে অন্তর away farther loin uzaklaştım دوری আল্লাহ arah direction path way pusula পথ হারিয়ে',
  wronged:
    'مظلوم ظالم oppressed injustice unfair bullied opprimé dizalimi zulüm مظلوم জুলুম ظلم ظلموني ظلمني انظلمت hurt betrayed trahi injustement disakiti dikhianati haksızlık دھوکہ অন্যায় مقهور قهر خيانة خانني انظلم revenge cheated slandered bullying abuse injuste victime harcelé difitnah dizolimi fitnah iftira haksız بہتان জুলুমের অপবাদ',
  envious:
    'حسود غيرة jealous jealousy envy jaloux jalousie cemburu kıskan حسد হিংসা غيران غيرانة اغار envying comparing envieux envie comparer iri dengki kıskanıyorum kıskanç جلن রিষা হিংসুক',
  overwhelmed:
    'مرهق متعب تعب tired exhausted burnout fatigué épuisé lelah capek yorgun تھکا ক্লান্তি ضغط ضغوط overload dépassé kewalahan bunaldım مضغوط تعبان طاقتي مشغول busy tiredness stress pressure drained débordé surmené fatigue cape kecapekan tertekan bunalmış stres تھکاوٹ دباؤ চাপ ক্লান্ত cannot cope exhausting épuisement fatiguée capai bıktım থাকা ক্লান্তিকর',
}

/** What people ask for, by the group of duas that has it; none is shown (data-ar). */
export const ASKED: Partial<Record<keyof typeof DUAS, string>> = {
  quran: 'قرآنية ربنا rabbana coran quranic alquran kurandan قرآنی কোরআনের রাব্বানা',
  anbiya: 'يونس ايوب موسى زكريا yunus younes ayyub musa ذوالنون ইউনুস',
  parents:
    'ابن ابني بنت ولدي ذرية مولود طفل حمل امي ابي son daughter baby newborn pregnant children kids mother father naissance enceinte bébé fils fille hamil bayi kandungan keturunan bebek hamile evlat بچے حمل সন্তান গর্ভ শিশু keluarga bebeğim bébés পিতামাতা বাচ্চা বাচ্চার',
  rizq: 'وظيفة شغل مال عمل دين job money work debt wealth travail argent kerja uang rezeki hutang iş para rızık نوکری روزی قرض চাকরি রিজিক টাকা ঋণ business barakah baraka prosperity richesse usaha berkah bereket برکت বরকত ব্যবসা تيسير ease kemudahan kolaylık آسانی সহজ',
  shifa:
    'مرض وجع الم شفاء sick sickness ill pain fever surgery cancer malade guérison douleur sakit sembuh kesembuhan hasta ağrı ameliyat بیمار شفا درد অসুস্থ আরোগ্য জ্বর صحة عافية health santé kesehatan sağlık صحت সুস্থতা সুস্থ',
  occasions:
    'زواج عرس نكاح عطاس افطار ضيف سوق هلال wedding marriage nikah guest sneeze iftar moon mariage invité lune nikah menikah pernikahan tamu bulan nikâh düğün misafir hilal نکاح شادی مہمان چاند বিয়ে মেহমান চাঁদ',
  istiadha:
    'حماية تحصين شر عين حسد كسل protection protect evil laziness protéger mal perlindungan kejahatan korunma şer پناہ حفاظت শয়তান হেফাজত সুরক্ষা shaytan satan enemies travel shield ennemis musuh düşman دشمن শত্রু حفظ safety sécurité keselamatan',
  tawba:
    'استغفار ذنب ذنوب forgive sins mercy pardon péchés ampun ampunan dosa taubat af bağışlanma günah توبہ گناہ مغفرت ক্ষমা তওবা গুনাহ মাফ',
  thabat:
    'هداية ايمان قلب hidayah iman guide faith heart guidée foi coeur hidayah istiqomah iman hidayet iman kalp ہدایت ایمان হেদায়েত ঈমান steadfast firm ثبات istiqamah استقامت',
  akhira:
    'جنة نار خاتمة اخرة فردوس jannah paradise hell hereafter husnul khatimah enfer paradis surga neraka akhirat cennet cehennem ahiret جنت جہنم آخرت জান্নাত জাহান্নাম আখেরাত',
  nafs: 'اخلاق غضب صبر character anger patience knowledge caractère science akhlak sabar ilmu ahlak sabır ilim اخلاق صبر علم চরিত্র ধৈর্য জ্ঞান غضبان angry colère marah öfke غصہ রাগ রাগের memory hafıza ذاكرة mémoire',
  sunnah: 'prophet prophète nabi peygamber نبوی নবীজির',
  jawami: 'everything short general tout complète lengkap genel',
}
