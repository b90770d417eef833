/** The parts of countries that have a timetable of their own. */

/** A circle round a point, with its radius in km. Two small ones fit better than a large one. */
export type Circle = [lat: number, lng: number, km: number]

/** A circle whose middle lies out in the sea. */
export const YEMEN_COAST: Circle[] = [[14.8, 39, 472]]
export const YEMEN_HIGHLANDS: Circle[] = [
  [15, 44, 260],
  [17.3, 43.6, 45], // north of Saada
]

/** Between the sea and the mountains: two of these are drawn round points far out on the water. */
export const KERALA: Circle[] = [
  [9.9, 74.2, 302],
  [9.1, 75, 252],
  [12.65, 74.85, 14],
]

/** Where the ministry has the sun rise earlier and set later: towns above some 520 m, and Bogor at half of that. */
export const INDONESIAN_HIGHLANDS: Circle[] = [
  [-6.98, 107.6, 30], // Bandung; Sumedang, 38 km away, has none of it
  [-6.6, 106.8, 6], // the city of Bogor, not its regency
  [-7.22, 107.9, 22], // Garut
  [-6.98, 108.48, 12], // Kuningan
  [-6.925, 106.93, 5], // Sukabumi
  [-7.36, 109.9, 14], // Wonosobo
  [-7.31, 110.18, 11], // Temanggung
  [-7.33, 110.5, 5], // Salatiga
  [-7.87, 112.525, 9], // Batu
  [2.35, 98.85, 42], // Lake Toba
  [2.65, 98.32, 20], // Sidikalang
  [3.1, 98.5, 20], // Kabanjahe
  [4.67, 96.86, 22], // Takengon
  [3.99, 97.34, 18], // Blangkejeren
  [-3.56, 102.55, 14], // Curup
  [-4.02, 103.25, 10], // Pagar Alam
  [-5.04, 104.08, 15], // Liwa
  [-2.02, 101.37, 18], // Sungai Penuh
  [-0.305, 100.37, 5], // Bukittinggi
  [-0.466, 100.4, 4], // Padang Panjang
  [1.31, 124.87, 11], // Tomohon
  [-3.04, 119.87, 18], // Toraja
  [-2.94, 119.38, 15], // Mamasa
  [2.97, 98.85, 12], // Pematang Raya
  [1.6, 99.27, 12], // Sipirok
  [-0.95, 100.62, 8], // Arosuka
  [-8.61, 120.46, 12], // Ruteng
  [-8.78, 120.97, 10], // Bajawa
  [-9.86, 124.28, 12], // Soe
  [-3.9, 138.05, 122], // Wamena and the highlands round it
]

/** High towns, from which the sun is seen longer. */
export const TUNISIAN_HIGHLANDS: Circle[] = [
  [35.7, 8.6, 66], // Kasserine to Le Kef
  [36.78, 8.69, 15], // Ain Draham
]
export const TUNISIAN_HILLS: Circle[] = [
  [35.3, 8.7, 130], // Gafsa to Siliana
  [36.6, 9.2, 17], // Beja
  [36.4, 9.9, 26], // Zaghouan
  [32.8, 10.4, 54], // Tataouine
]

export const MOROCCAN_HIGHLANDS: Circle[] = [
  [32.9, -6.8, 30], // Khouribga
  [31.5, -6.2, 140], // Beni Mellal to Zagora
  [32.5, -4.9, 149], // Ifrane to Errachidia
  [33.4, -1.7, 152], // Oujda to Figuig
  [34.5, -4.4, 51], // Taza and Taounate
  [35.1, -5.3, 10], // Chefchaouen
  [34.41, -2.89, 10], // Taourirt
]

/** Where most mosques print the dawn at 18°. */
export const ENGLISH_TOWNS: Circle[] = [
  [53.68, -1.7, 9], // Huddersfield, Dewsbury, Batley
  [53.81, -1.54, 9], // Leeds
  [53.38, -1.47, 14], // Sheffield
  [52.635, -1.13, 12], // Leicester
  [51.89, -0.42, 8], // Luton
]

/** From the 48th parallel on, as far as the pole. */
export const KAZAKH_NORTH: Circle[] = [[90, 0, 4670]]

export const TATARSTAN: Circle[] = [
  [55.09, 52.46, 93],
  [55.33, 49.95, 115],
]
export const BASHKORTOSTAN: Circle[] = [
  [53.2, 57.3, 113],
  [55.1, 55.2, 132],
]
export const SAMARA: Circle[] = [
  [53.2, 48.6, 10],
  [53.4, 50.7, 99],
]
export const DAGESTAN: Circle[] = [[43, 48.6, 186]]
/** From Penza and Astrakhan to Tyumen. */
export const VOLGA_AND_URALS: Circle[] = [
  [54.9, 60.6, 611],
  [48.6, 46.6, 299],
  [54.5, 48.1, 257],
]
