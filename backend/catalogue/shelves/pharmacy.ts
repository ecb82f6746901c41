/**
 * Holds the pharmacy's goods, a row for each, made of name, picture with colour, price and
 * description. Strength and pack size are part of the name, as in "Paracetamol 500 mg, 20
 * tabletas"; there is no field for them, so another pack needs its own row. Rows may share a
 * picture word and differ by colour: both `blister` rows do, one #e0654e and the other #f2a93b. A
 * word may also be borrowed, as `water` is for the antiseptic alcohol. The category picture in
 * shops.ts repeats that of the first row but doesn't follow changes made here.
 */
export const pharmacy = `
Paracetamol 500 mg, 20 tabletas | medicine #3d8bd4 | 1.80 | Para el dolor y la fiebre. Lee el prospecto antes de tomarlo.
Ibuprofeno 400 mg, 10 tabletas | blister #e0654e | 2.10 | Antiinflamatorio. Tómalo con comida.
Antigripal, 12 cápsulas | blister #f2a93b | 3.45 | Alivia la congestión y el malestar.
Loratadina 10 mg, 10 tabletas | medicine #7c6fd0 | 2.25 | Para alergias, no da sueño.
Sales de hidratación, 4 sobres | medicine #f08a4b | 2.40 | Sabor a naranja. Un sobre por litro de agua.
Jarabe para la tos, 120 ml | syrup #8a4b3c | 5.60 | Con miel y hoja de hiedra.
Jarabe infantil de vitamina C | syrup #f2a02e | 6.90 | Para niños desde los dos años. Trae cucharita.
Alcohol antiséptico, 500 ml | water #6fa8dc | 1.95 | Al setenta por ciento.
Gel antibacterial, 250 ml | soap #5fc0b0 | 2.75 | Con aloe, no reseca las manos.
Curitas surtidas, 40 unidades | plaster #e8b48a | 1.90 | De tres tamaños y resistentes al agua.
Termómetro digital | thermometer #d8435a | 4.80 | Mide en diez segundos y avisa con un pitido.
Crema para golpes, 40 g | ointment #4f9b6a | 4.30 | Con árnica. Solo para uso externo.
Crema para pañalitis, 60 g | ointment #e58fae | 5.20 | Protege la piel del bebé toda la noche.
Protector solar FPS 50, 120 ml | sunscreen #f2b134 | 14.90 | Toque seco, no deja la piel blanca.
Protector solar infantil FPS 60, 100 ml | sunscreen #f0863c | 15.80 | Sin fragancia. Resiste dos horas en el agua.
Multivitamínico diario, 60 cápsulas | vitamins #5fa35a | 12.50 | Una al día con el desayuno.
Vitamina D3, 90 cápsulas | vitamins #f0b53a | 11.20 | Dos mil unidades por cápsula.
Colágeno con vitamina C, 300 g | vitamins #e07a8f | 18.90 | Sin sabor: se mezcla con jugo o café.
Pasta dental blanqueadora, 100 ml | paste #4fb0c6 | 2.80 | Con flúor y menta suave.
Pasta dental infantil, 50 ml | paste #e8739a | 2.40 | Sabor a frutilla.
Jabón líquido neutro, 400 ml | soap #8fb8d8 | 4.10 | Para piel sensible.
Té de manzanilla, 25 fundas | tea #e3b23c | 1.70 | Para después de comer o antes de dormir.
`;
