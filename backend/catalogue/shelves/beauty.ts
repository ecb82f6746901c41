/**
 * Lists the beauty goods in rows of name, picture with colour, price and description, which
 * `shelves.beauty` in shops.ts carries as its `goods`. That field is a plain string, so a misspelt
 * picture word or a lost bar passes the type check. Two names are tied to samples.ts: "Labial
 * mate" is the sample `colours`, and "Esmalte de gel" is `oneColourWithAPhoto`. The category's own
 * picture, 'perfume #e0a8c0', repeats that of the jasmine perfume but is written separately, so a
 * change here doesn't reach it.
 */
export const beauty = `
Labial mate | lipstick #c9283e | 9.90 | Dura todo el almuerzo y no reseca.
Labial hidratante | lipstick #e0708a | 7.80 | Color suave con manteca de cacao.
Esmalte de uñas | polish #d8435a | 4.20 | Seca en un minuto.
Esmalte de gel | polish #7c4fa8 | 6.90 | Brilla dos semanas sin lámpara.
Perfume de jazmín, 50 ml | perfume #e0a8c0 | 32.00 | Floral y ligero, para el día.
Perfume de madera, 100 ml | perfume #a5744b | 41.50 | Cedro, cuero y un poco de naranja.
Colonia fresca, 200 ml | perfume #6fb8c9 | 14.90 | Para después del baño.
Champú de romero, 400 ml | shampoo #5fa35a | 8.90 | Fortalece desde la raíz. Sin sulfatos.
Champú para rizos, 400 ml | shampoo #e8a04b | 10.50 | Define y quita el frizz.
Acondicionador de coco, 400 ml | shampoo #d9b98a | 8.90 | Desenreda sin apelmazar.
Jabón de manos de lavanda, 300 ml | soap #a994d4 | 4.80 | Espuma suave.
Crema facial de día, 50 ml | cream #f0a3b8 | 17.90 | Hidrata y protege. Para piel normal y seca.
Crema facial de noche, 50 ml | cream #6f7fc0 | 19.90 | Trabaja mientras duermes.
Crema corporal de cacao, 250 ml | cream #a5673f | 9.40 | Huele a chocolate y no engrasa.
Mascarilla de arcilla, 100 g | ointment #8fa88f | 7.60 | Una vez por semana, diez minutos.
Protector solar con color, 50 ml | sunscreen #e0b08a | 18.50 | Reemplaza a la base en los días de calor.
Cepillo para desenredar | brush #e8739a | 6.40 | Para pelo mojado o seco.
Cepillo de madera | brush #b8824b | 8.80 | Cerdas naturales.
Aceite de argán, 100 ml | oil #e0a23c | 13.20 | Tres gotas bastan para las puntas.
Set de regalo de belleza | gift #c95d8a | 29.50 | Jabón, crema y vela, ya envueltos.
`;
