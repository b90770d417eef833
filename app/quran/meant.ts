/** What the surahs' names mean, by which many readers call them: "La Caverne", "The Cow" (data-ar). */
import { LANG, type Lang } from '../runtime/translation/lang'

const MEANT: Partial<Record<Lang, string>> = {
  en: `
The Opening, The Cow, The Family of Imran, The Women, The Table, The Cattle, The Heights, The Spoils of War,
The Repentance, Jonah, Hud, Joseph, The Thunder, Abraham, The Rocky Tract, The Bee, The Night Journey, The Cave, Mary,
Ta Ha, The Prophets, The Pilgrimage, The Believers, The Light, The Criterion, The Poets, The Ants, The Stories,
The Spider, The Romans, Luqman, The Prostration, The Confederates, Sheba, The Originator, Ya Sin, Those Ranged in Ranks,
Sad, The Groups, The Forgiver, Explained in Detail, The Consultation, The Ornaments of Gold, The Smoke, The Kneeling,
The Sand Dunes, Muhammad, The Victory, The Chambers, Qaf, The Scattering Winds, The Mount, The Star, The Moon,
The Most Merciful, The Inevitable Event, The Iron, The Pleading Woman, The Gathering, The Woman Examined, The Ranks,
Friday, The Hypocrites, The Mutual Loss, The Divorce, The Prohibition, The Sovereignty Dominion, The Pen, The Reality,
The Ascending Ways, Noah, The Jinn, The Wrapped One, The Cloaked One, The Resurrection, Mankind,
Those Sent Forth, The Great News, Those Who Pull Out, He Frowned, The Folding Up, The Splitting, The Defrauders,
The Bursting Open, The Constellations, The Night Comer, The Most High, The Overwhelming, The Dawn, The City, The Sun,
The Night, The Morning Brightness, The Relief, The Fig, The Clinging Clot, The Night of Power, The Clear Proof,
The Earthquake, The Racing Horses, The Striking Calamity, The Rivalry for More, The Declining Day Time, The Slanderer,
The Elephant, Quraysh, Small Kindnesses, The Abundance, The Disbelievers, The Help, The Palm Fibre, The Sincerity,
The Daybreak, The People Mankind`,
  fr: `
L’Ouverture, La Vache, La Famille d’Imran, Les Femmes, La Table servie, Les Bestiaux, Les Murailles, Le Butin,
Le Repentir, Jonas, Hud, Joseph, Le Tonnerre, Abraham, La Vallée des pierres, Les Abeilles, Le Voyage nocturne,
La Caverne, Marie, Ta Ha, Les Prophètes, Le Pèlerinage, Les Croyants, La Lumière, Le Discernement, Les Poètes,
Les Fourmis, Le Récit, L’Araignée, Les Romains, Luqman, La Prosternation, Les Coalisés, Saba, Le Créateur, Ya Sin,
Les Rangés, Sad, Les Groupes, Le Pardonneur, Les Versets détaillés, La Consultation, L’Ornement, La Fumée,
L’Agenouillée, Les Dunes, Muhammad, La Victoire éclatante, Les Appartements, Qaf, Les Vents qui éparpillent, Le Mont,
L’Étoile, La Lune, Le Tout Miséricordieux, L’Événement, Le Fer, La Discussion, L’Exode, L’Éprouvée, Le Rang,
Le Vendredi, Les Hypocrites, La Grande Perte, Le Divorce, L’Interdiction, La Royauté, La Plume,
Celle qui montre la vérité, Les Voies d’ascension, Noé, Les Djinns, L’Enveloppé, Le Revêtu d’un manteau,
La Résurrection, L’Homme, Les Envoyés, La Nouvelle, Les Anges qui arrachent les âmes, Il s’est renfrogné,
L’Obscurcissement, La Rupture, Les Fraudeurs, La Déchirure, Les Constellations, L’Astre nocturne, Le Très-Haut,
L’Enveloppante, L’Aube, La Cité, Le Soleil, La Nuit, Le Jour montant, L’Ouverture de la poitrine, Le Figuier,
L’Adhérence, La Nuit du Destin, La Preuve, La Secousse, Les Coursiers, Le Fracas, La Course aux richesses, Le Temps,
Les Calomniateurs, L’Éléphant, Quraysh, L’Ustensile, L’Abondance, Les Infidèles, Les Secours, Les Fibres,
Le Monothéisme pur, L’Aube naissante, Les Hommes`,
}

const meanings = MEANT[LANG]?.trim().split(/,\s*/) ?? []
export const meantBy = (surah: number) => meanings[surah - 1] ?? ''
