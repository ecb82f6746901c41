/**
 * Holds the groceries as text, with name, picture and colour, price and description in each row.
 * Prices use a dot and two decimals even when whole, as in 1.00 for the bananas, and carry no
 * currency sign. Commas and colons are free to use in the descriptions, since the bar alone parts
 * the fields. A backtick or a dollar sign followed by a brace would end or alter the template
 * string and needs a backslash. "Café de altura" is the sample `sizesWithPrices`, and "Miel de
 * abeja, 500 g" is `withoutReviews`, whose review count is set to 0; both slugs must follow a new
 * name.
 */
export const market = `
Banano de seda, 6 unidades | banana #f2c335 | 1.00 | Maduros en su punto, de fincas de la provincia.
Aguacate fuerte, 3 unidades | avocado #9dbf4e | 2.40 | Listos para hoy o mañana: dinos cuál prefieres en el chat.
Manzana roja, 1 kg | apple #d0453f | 2.90 | Crocante y dulce.
Manzana verde, 1 kg | apple #86b84a | 3.10 | Ácida y firme, buena también para postres.
Naranja de jugo, 10 unidades | citrus #f08a2c | 2.00 | Unas diez naranjas dan un litro de jugo.
Limón sutil, 15 unidades | citrus #a5c63b | 1.25 | Jugosos, para ceviche y limonada.
Mandarina, 12 unidades | citrus #ef7a1f | 2.20 | Fáciles de pelar y casi sin pepas.
Piña dorada | pineapple #e9b13a | 1.80 | Dulce y lista para comer. Pesa cerca de dos kilos.
Tomate riñón, 1 kg | tomato #d8432f | 1.45 | Maduro, para ensalada o refrito.
Zanahoria, 1 kg | carrot #ef8632 | 0.95 | Lavada y sin hojas.
Brócoli | broccoli #5c9c4d | 0.85 | Cortado esta mañana.
Ensalada de la casa | bowl #5fa88f | 3.75 | Hojas verdes, tomate cherry y maíz dulce, con vinagreta aparte.
Ensalada de frutas, vaso grande | bowl #e8865d | 2.50 | Papaya, sandía, piña y banano picados al momento.
Huevos criollos, 15 unidades | eggs #b9906a | 3.30 | De gallinas que andan sueltas.
Queso fresco, 500 g | cheese #f3d27a | 3.20 | Hecho en la sierra, poco salado.
Queso maduro, 250 g | cheese #eeb33f | 4.60 | Con seis semanas de maduración. Se funde muy bien.
Leche entera, 1 litro | carton #3d8bd4 | 1.15 | Pasteurizada, de hacienda.
Bebida de almendra, 1 litro | carton #c9a27a | 3.25 | Sin azúcar añadida.
Yogur de mora, 1 litro | carton #8e4fa0 | 2.95 | Con fruta de verdad en el fondo.
Café de altura | coffee #8a5a3b | 6.80 | Tostado medio, notas de panela y cacao. Cosecha de este año.
Cacao en polvo, 250 g | flour #6d4530 | 4.20 | Cien por ciento cacao fino de aroma.
Harina de plátano, 500 g | flour #d2b04c | 2.30 | Para coladas, tortillas y espesar sopas.
Miel de abeja, 500 g | honey #e9a227 | 7.40 | Cruda, de flores de bosque seco.
Mermelada de guayaba, 250 g | honey #d4566c | 2.95 | Poca azúcar y mucha fruta.
Aceite de oliva extra virgen, 500 ml | oil #8c9a3a | 9.80 | Primera prensada en frío.
Jugo de naranja natural, 1 litro | juice #f29a2e | 3.40 | Exprimido hoy. Dura dos días en la refrigeradora.
Agua sin gas, 6 litros | water #5fb3dc | 1.90 | Botellón con asa.
Té de horchata lojana, 20 fundas | tea #c4566a | 2.60 | Mezcla de hierbas y flores para tomar caliente o fría.
Granola con coco, 400 g | cereal #c48f4a | 4.90 | Tostada con panela y coco rallado.
`;
