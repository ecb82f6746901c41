/**
 * Holds the clothes, shoes and accessories as rows of name, picture with colour, price and
 * description. Five of the names match slugs in samples.ts: the summer dress has sizes, the hooded
 * sweater colours and sizes, the leather bag a stock of 3, and the checked shirt a sold-out
 * variant at index 0. The fifth, "Guayabera bordada", also has a text of four lines in
 * `descriptions` there, because a row has room for just one line. Keep those names and slugs in
 * step when editing.
 */
export const clothes = `
Camiseta básica de algodón | tshirt #f2f0ea | 9.90 | Algodón peinado que no se encoge. Corte recto.
Camiseta estampada Zoro | tshirt #4fa7a0 | 12.90 | Serigrafía hecha en la ciudad, en tinta al agua.
Camiseta de niño con dinosaurio | tshirt #8cc152 | 8.50 | De 4 a 10 años.
Camisa de lino | shirt #dfe8f0 | 27.50 | Fresca para el calor. Se arruga con gracia.
Camisa de cuadros | shirt #c0504d | 22.90 | Franela liviana para la noche.
Guayabera bordada | shirt #f5efe0 | 34.00 | Bordada a mano en la costa.
Buzo con capucha | hoodie #7c6fd0 | 29.90 | Afelpado por dentro y con bolsillo canguro.
Buzo deportivo de niña | hoodie #e8839c | 19.90 | Suave y fácil de lavar.
Vestido de verano | dress #f0a04b | 31.50 | Vuelo amplio y bolsillos a los lados.
Vestido largo de flores | dress #c95d8a | 38.90 | Tela liviana con forro.
Pantalón chino | trousers #b89a6a | 28.90 | Con algo de elástico para moverse.
Jean recto | trousers #3f5f8f | 32.50 | Azul clásico, tiro medio.
Pijama de algodón | trousers #8fb8d8 | 18.90 | Solo el pantalón. Con cordón y bolsillos.
Zapatos deportivos urbanos | sneaker #e0654e | 44.90 | Suela liviana para caminar todo el día.
Zapatos de lona | sneaker #f2f0ea | 24.90 | Van con todo y se lavan en casa.
Gorra bordada | cap #2f4f6f | 11.50 | Ajustable, con la silueta de los cerros.
Medias de algodón, 3 pares | socks #5fa88f | 6.20 | Sin costuras que aprieten.
Medias divertidas | socks #f2a93b | 3.40 | Con piñas, bananos y cacao.
Cartera de cuero | handbag #a5673f | 46.00 | Hecha por artesanos. Cada una sale un poco distinta.
Bolso de tela | handbag #5fa35a | 13.50 | Para el mercado o la playa.
Gafas de sol | glasses #3b3546 | 16.90 | Con filtro UV 400 y estuche.
Reloj casual | watch #c98a4b | 35.90 | Resiste salpicaduras. Correa intercambiable.
`;
