/*
 * Lists the things that the learning games can show and name, and finds them by kind or by first
 * letter. Each row ties a picture to its kind and to the voice lines with its word in both
 * languages. The first letter isn't stored in the row: BeginningWith asks Thing.Letter, which
 * looks up the spoken line, strips the article and takes the first character. So a changed text of
 * a voice line can move a thing to another letter without any change here. Both searches walk the
 * whole table on every call and keep nothing between calls.
 */
namespace Places.Games.Learning.Shared;

/// <summary>
/// Everything that is named in games with letters and cards. A word that doesn't begin as its letter is taught, such as "chair" or "owl", is no word here.
/// No picture fits two kinds. Last in a row stand words that children may say as well when they see the picture.
/// </summary>
public static class Things
{
    /// <summary>
    /// A row gives the picture, the kind, the Russian line, the English line, then other names and
    /// a second kind. With null for a language the thing is never found by letter there, but still
    /// by kind; Iron has null twice. One line may serve both languages, as for Cat, because its
    /// text is asked for by language. Other names must be parted by a comma and a space, and their
    /// first character decides the language: "корова, cow" gives К for Russian and C for English,
    /// while "корова,cow" would be a single Russian name and lose the C.
    /// </summary>
    public static readonly IReadOnlyList<Thing> All =
    [
        new(Pictures.Bull, ThingKind.Animals, Voices.Game_Sticker_Zimble_byk, Voices.Thing_Bull, "корова, cow"),
        new(Pictures.Lion, ThingKind.Animals, Voices.Game_Sticker_Zimble_lev, Voices.Game_LetterSound3_Zimble_lion),
        new(Pictures.Pig, ThingKind.Animals, Voices.Game_Sticker_Zimble_svinya, Voices.Thing_Pig, "поросёнок"),
        new(Pictures.Zebra, ThingKind.Animals, Voices.Game_Sticker_Zimble_zebra, Voices.Game_LetterSound3_Zimble_zebra),
        new(Pictures.Dog, ThingKind.Animals, Voices.Game_Sticker_Zimble_sobaka, Voices.Thing_Dog),
        new(Pictures.Rhino, ThingKind.Animals, Voices.Game_Sticker_Zimble_nosorog, Voices.Thing_Rhino),
        new(Pictures.Elephant, ThingKind.Animals, Voices.Game_Sticker_Zimble_slon, Voices.Game_LetterSound3_Zimble_elephant),
        new(Pictures.Cat, ThingKind.Animals, Voices.Thing_Cat, Voices.Thing_Cat),

        new(Pictures.Fridge, ThingKind.Appliances, Voices.Game_LetterSound3_Zimble_holodilnik, Voices.Game_LetterSound3_Zimble_refrigerator, "refrigerator"),
        new(Pictures.VacuumCleaner, ThingKind.Appliances, Voices.Game_LetterSound3_Zimble_pylesos, Voices.Game_LetterSound3_Zimble_vacuum_cleaner),
        new(Pictures.Computer, ThingKind.Appliances, Voices.Game_LetterSound3_Zimble_kompyuter, Voices.Game_LetterSound3_Zimble_computer),
        new(Pictures.Fan, ThingKind.Appliances, Voices.Game_LetterSound3_Zimble_ventilyator, Voices.Game_LetterSound3_Zimble_fan),
        new(Pictures.WashingMachine, ThingKind.Appliances, Voices.Game_LetterSound3_Zimble_stiralnaya_mashi, Voices.Game_LetterSound3_Zimble_washing_machine),
        new(Pictures.Television, ThingKind.Appliances, Voices.Thing_Television, Voices.Game_LetterSound3_Zimble_television),
        new(Pictures.Microwave, ThingKind.Appliances, Voices.Thing_Microwave, Voices.Game_LetterSound3_Zimble_microwave_oven, "печка, oven"),
        new(Pictures.Iron, ThingKind.Appliances, null, null),

        new(Pictures.Socks, ThingKind.Clothes, Voices.Game_LetterSound3_Zimble_noski, Voices.Game_LetterSound3_Zimble_socks),
        new(Pictures.TShirt, ThingKind.Clothes, Voices.Game_LetterSound3_Zimble_futbolka, Voices.Game_LetterSound3_Zimble_t_shirt, "майка, shirt"),
        new(Pictures.Dress, ThingKind.Clothes, Voices.Game_LetterSound3_Zimble_plate, Voices.Game_LetterSound3_Zimble_dress),
        new(Pictures.Shirt, ThingKind.Clothes, Voices.Game_LetterSound3_Zimble_rubashka, null),
        new(Pictures.Skirt, ThingKind.Clothes, Voices.Thing_Skirt, Voices.Game_LetterSound3_Zimble_skirt),
        new(Pictures.Trousers, ThingKind.Clothes, Voices.Thing_Trousers, null, "штаны"),
        new(Pictures.Scarf, ThingKind.Clothes, Voices.Thing_Scarf, Voices.Thing_Scarf),
        new(Pictures.Hat, ThingKind.Clothes, Voices.Thing_Hat, Voices.Thing_Hat),

        new(Pictures.Bread, ThingKind.Food, Voices.Game_LetterSound3_Zimble_hleb, Voices.Game_LetterSound3_Zimble_bread, "булка, toast"),
        new(Pictures.Corn, ThingKind.Food, Voices.Game_LetterSound3_Zimble_kukuruza, Voices.Game_LetterSound3_Zimble_corn),
        new(Pictures.Tomato, ThingKind.Food, Voices.Game_LetterSound3_Zimble_pomidor, Voices.Game_LetterSound3_Zimble_tomato),
        new(Pictures.Carrot, ThingKind.Food, Voices.Game_LetterSound3_Zimble_morkov, Voices.Game_LetterSound3_Zimble_carrot),
        new(Pictures.Lemon, ThingKind.Food, Voices.Thing_Lemon, Voices.Game_LetterSound3_Zimble_lemon),
        new(Pictures.Apple, ThingKind.Food, Voices.Thing_Apple, Voices.Thing_Apple),
        new(Pictures.Cheese, ThingKind.Food, Voices.Thing_Cheese, null),
        new(Pictures.Egg, ThingKind.Food, null, Voices.Game_LetterSound3_Zimble_egg),

        new(Pictures.Armchair, ThingKind.Furniture, Voices.Game_LetterSound3_Zimble_kreslo, null),
        new(Pictures.Chair, ThingKind.Furniture, Voices.Game_LetterSound3_Zimble_stul, null),
        new(Pictures.Table, ThingKind.Furniture, Voices.Game_LetterSound3_Zimble_stol, Voices.Game_LetterSound3_Zimble_table),
        new(Pictures.Couch, ThingKind.Furniture, Voices.Game_LetterSound3_Zimble_divan, Voices.Game_LetterSound3_Zimble_couch, "sofa"),
        new(Pictures.Wardrobe, ThingKind.Furniture, Voices.Game_LetterSound3_Zimble_shkaf, Voices.Game_LetterSound3_Zimble_wardrobe, "closet"),
        new(Pictures.Dresser, ThingKind.Furniture, Voices.Thing_Dresser, Voices.Game_LetterSound3_Zimble_dresser, "тумбочка, chest"),
        new(Pictures.Shelf, ThingKind.Furniture, Voices.Thing_Shelf, null),
        new(Pictures.Bed, ThingKind.Furniture, Voices.Thing_Bed, Voices.Thing_Bed),

        new(Pictures.Tambourine, ThingKind.Instruments, Voices.Game_LetterSound3_Zimble_buben, Voices.Game_LetterSound3_Zimble_tambourine, "drum"),
        new(Pictures.Trumpet, ThingKind.Instruments, Voices.Game_LetterSound3_Zimble_truba, Voices.Thing_Trumpet, "дудка, horn"),
        new(Pictures.Accordion, ThingKind.Instruments, Voices.Game_LetterSound3_Zimble_garmon, null, "баян"),
        new(Pictures.Drum, ThingKind.Instruments, Voices.Game_LetterSound3_Zimble_baraban, Voices.Game_LetterSound3_Zimble_drum),
        new(Pictures.Guitar, ThingKind.Instruments, Voices.Game_LetterSound3_Zimble_gitara, Voices.Game_LetterSound3_Zimble_guitar),
        new(Pictures.Xylophone, ThingKind.Instruments, Voices.Thing_Xylophone, null, "металлофон"),
        new(Pictures.Violin, ThingKind.Instruments, Voices.Thing_Violin, Voices.Thing_Violin),
        new(Pictures.Piano, ThingKind.Instruments, Voices.Thing_Piano, Voices.Thing_Piano, "рояль"),

        new(Pictures.Firefighter, ThingKind.Professions, Voices.Game_LetterSound3_Zimble_pozharnyj, Voices.Game_LetterSound3_Zimble_firefighter),
        new(Pictures.Carpenter, ThingKind.Professions, Voices.Game_LetterSound3_Zimble_plotnik, Voices.Game_LetterSound3_Zimble_carpenter, "строитель, builder"),
        new(Pictures.Pilot, ThingKind.Professions, Voices.Game_LetterSound3_Zimble_pilot, Voices.Game_LetterSound3_Zimble_pilot, "лётчик, captain"),
        new(Pictures.Astronaut, ThingKind.Professions, Voices.Game_LetterSound3_Zimble_kosmonavt, Voices.Game_LetterSound3_Zimble_astronaut, "spaceman"),
        new(Pictures.Welder, ThingKind.Professions, Voices.Game_LetterSound3_Zimble_svarshik, Voices.Game_LetterSound3_Zimble_welder),
        new(Pictures.Diver, ThingKind.Professions, Voices.Game_LetterSound3_Zimble_vodolaz, Voices.Thing_Diver, "scuba diver"),
        new(Pictures.Doctor, ThingKind.Professions, Voices.Thing_Doctor, Voices.Thing_Doctor, "доктор"),
        new(Pictures.Cook, ThingKind.Professions, Voices.Thing_Cook, Voices.Thing_Cook),

        new(Pictures.RubberBall, ThingKind.Sports, Voices.Game_LetterSound3_Zimble_myach, Voices.Game_LetterSound3_Zimble_ball),
        new(Pictures.Barbell, ThingKind.Sports, Voices.Game_LetterSound3_Zimble_shtanga, Voices.Game_LetterSound3_Zimble_barbell, "гантеля, weights"),
        new(Pictures.Gloves, ThingKind.Sports, Voices.Game_LetterSound3_Zimble_perchatki, Voices.Game_LetterSound3_Zimble_gloves, "варежки, mittens", Also: ThingKind.Clothes),
        new(Pictures.Shuttlecock, ThingKind.Sports, Voices.Game_LetterSound3_Zimble_volanchik, Voices.Game_LetterSound3_Zimble_birdie, "бадминтон, shuttlecock"),
        new(Pictures.Skates, ThingKind.Sports, Voices.Thing_Skates, Voices.Thing_Skates, "ice skates"),
        new(Pictures.Racket, ThingKind.Sports, Voices.Thing_Racket, Voices.Thing_Racket, "теннис, tennis racket"),
        new(Pictures.Skis, ThingKind.Sports, Voices.Thing_Skis, Voices.Thing_Skis),
        new(Pictures.Whistle, ThingKind.Sports, Voices.Thing_Whistle, null, Also: ThingKind.Instruments),

        new(Pictures.Spoon, ThingKind.Dishes, Voices.Game_LetterSound3_Zimble_lozhka, Voices.Game_LetterSound3_Zimble_spoon),
        new(Pictures.Fork, ThingKind.Dishes, Voices.Game_LetterSound3_Zimble_vilka, Voices.Game_LetterSound3_Zimble_fork),
        new(Pictures.Plate, ThingKind.Dishes, Voices.Game_LetterSound3_Zimble_tarelka, Voices.Game_LetterSound3_Zimble_plate),
        new(Pictures.Bowl, ThingKind.Dishes, Voices.Game_LetterSound3_Zimble_miska, Voices.Game_LetterSound3_Zimble_bowl, "тарелка"),
        new(Pictures.Cup, ThingKind.Dishes, Voices.Game_LetterSound3_Zimble_chashka, Voices.Game_LetterSound3_Zimble_cup, "кружка, mug"),
        new(Pictures.DrinkingGlass, ThingKind.Dishes, Voices.Game_LetterSound3_Zimble_stakan, Voices.Game_LetterSound3_Zimble_glass, "cup"),
        new(Pictures.Kettle, ThingKind.Dishes, Voices.Game_LetterSound3_Zimble_chajnik, Voices.Game_LetterSound3_Zimble_kettle, "teapot", Also: ThingKind.Appliances),
        new(Pictures.Carafe, ThingKind.Dishes, Voices.Game_LetterSound3_Zimble_grafin, null, "бутылка"),

        new(Pictures.Blocks, ThingKind.Toys, Voices.Game_LetterSound3_Zimble_kubiki, Voices.Game_LetterSound3_Zimble_blocks),
        new(Pictures.StackingRings, ThingKind.Toys, Voices.Game_LetterSound3_Zimble_piramidka, null),
        new(Pictures.TeddyBear, ThingKind.Toys, Voices.Game_LetterSound3_Zimble_mishka, Voices.Game_LetterSound3_Zimble_teddy_bear, "bear"),
        new(Pictures.ToyCar, ThingKind.Toys, Voices.Game_LetterSound3_Zimble_mashinka, Voices.Game_LetterSound3_Zimble_car),
        new(Pictures.ToyHorse, ThingKind.Toys, Voices.Game_LetterSound3_Zimble_loshadka, Voices.Game_LetterSound3_Zimble_horse, "конь, pony"),
        new(Pictures.Robot, ThingKind.Toys, Voices.Game_LetterSound3_Zimble_robot, Voices.Game_LetterSound3_Zimble_robot),
        new(Pictures.YoYo, ThingKind.Toys, Voices.Game_LetterSound3_Zimble_jo_jo, Voices.Game_LetterSound3_Zimble_yo_yo),

        new(Pictures.Book, ThingKind.Other, Voices.Game_LetterSound3_Zimble_kniga, Voices.Game_LetterSound3_Zimble_book),
        new(Pictures.Lamp, ThingKind.Other, Voices.Game_LetterSound3_Zimble_lampa, Voices.Game_LetterSound3_Zimble_lamp),
        new(Pictures.AlarmClock, ThingKind.Other, Voices.Game_LetterSound3_Zimble_budilnik, null, "часы"),
        new(Pictures.Plant, ThingKind.Other, Voices.Game_LetterSound3_Zimble_rastenie, Voices.Game_LetterSound3_Zimble_plant, "цветок, flower"),
        new(Pictures.Stork, ThingKind.Other, Voices.Thing_Stork, null, "птица"),
        new(Pictures.Fir, ThingKind.Other, Voices.Thing_Fir, null, "ёлка"),
        new(Pictures.Hedgehog, ThingKind.Other, Voices.Thing_Hedgehog, Voices.Thing_Hedgehog),
        new(Pictures.Beetle, ThingKind.Other, Voices.Thing_Beetle, Voices.Thing_Beetle),
        new(Pictures.Needle, ThingKind.Other, Voices.Thing_Needle, Voices.Game_LetterSound3_Zimble_needle),
        new(Pictures.Cloud, ThingKind.Other, Voices.Thing_Cloud, null, "туча"),
        new(Pictures.Duck, ThingKind.Other, Voices.Thing_Duck, Voices.Thing_Duck),
        new(Pictures.Chick, ThingKind.Other, Voices.Thing_Chick, null),
        new(Pictures.Brush, ThingKind.Other, Voices.Thing_Brush, Voices.Thing_Brush),
        new(Pictures.Elf, ThingKind.Other, Voices.Thing_Elf, Voices.Thing_Elf),
        new(Pictures.Fish, ThingKind.Other, Voices.Thing_Fish, Voices.Thing_Fish),
        new(Pictures.Horse, ThingKind.Other, Voices.Thing_Horse, null, "конь"),
        new(Pictures.Igloo, ThingKind.Other, null, Voices.Thing_Igloo),
        new(Pictures.Jug, ThingKind.Other, Voices.Thing_Jug, Voices.Game_LetterSound3_Zimble_jug, "ваза, pitcher"),
        new(Pictures.Mouse, ThingKind.Other, Voices.Thing_Mouse, Voices.Game_LetterSound3_Zimble_mouse),
        new(Pictures.Nest, ThingKind.Other, Voices.Thing_Nest, Voices.Game_LetterSound3_Zimble_nest, "яйца, eggs"),
        new(Pictures.Orange, ThingKind.Other, null, Voices.Game_LetterSound3_Zimble_orange),
        new(Pictures.Queen, ThingKind.Other, Voices.Thing_Queen, Voices.Game_LetterSound3_Zimble_queen),
        new(Pictures.Umbrella, ThingKind.Other, Voices.Thing_Umbrella, Voices.Game_LetterSound3_Zimble_umbrella),
        new(Pictures.Fox, ThingKind.Other, Voices.Thing_Fox, Voices.Thing_Fox),
        new(Pictures.Willow, ThingKind.Other, Voices.Thing_Willow, Voices.Thing_Willow, "дерево, tree"),
        new(Pictures.Crane, ThingKind.Other, Voices.Thing_Crane, Voices.Thing_Crane, "кран"),
        new(Pictures.Watermelon, ThingKind.Other, Voices.Thing_Watermelon, Voices.Thing_Watermelon),
        new(Pictures.Flashlight, ThingKind.Other, Voices.Thing_Flashlight, Voices.Thing_Flashlight),
        new(Pictures.Key, ThingKind.Other, Voices.Thing_Key, Voices.Thing_Key),
        new(Pictures.Jam, ThingKind.Other, Voices.Thing_Jam, Voices.Thing_Jam, "банка"),
    ];

    /// <summary>
    /// Compares only Kind and ignores Also: Gloves come with Sports and not with Clothes, so a game
    /// that mixes kinds has to look at Also itself to avoid a second right answer. Nor does a kind
    /// hold everything a child would count to it, since Fox, Fish and Hedgehog stand under Other.
    /// Things without a word are included, so Line may be null for what comes back. Toys has seven
    /// rows, and the kinds other than Toys and Other have eight each. The filter is lazy and runs
    /// again each time the result is walked, in the order of the table.
    /// </summary>
    public static IEnumerable<Thing> Of(ThingKind kind) => All.Where(thing => thing.Kind == kind);

    /// <summary>What begins with this letter, for a child who sees only the pictures. Things with several names are left out where others are left.</summary>
    public static List<Thing> BeginningWith(string letter, bool russian)
    {
        // The comparison is exact, so the letter has to be a capital in the right script, as
        // Sign.Text has it: "b" finds nothing, and neither does a Latin "B" among Russian words. Ё
        // and Е are different letters here, too. A thing without a line in this language, or whose
        // line isn't found, has the letter null and drops out. ToList does the search at once,
        // because the next line may go through the result twice, and each pass would otherwise
        // look up all the spoken words again.
        var things = All.Where(thing => thing.Letter(russian) == letter).ToList();
        // This is a preference and not a strict filter. If two of five things have no other
        // letter, only those two come back; if none of the five is so clear, all five do. One
        // clear thing is therefore enough to push out all the others, and the result may be
        // shorter than a caller hopes for. When nothing begins with the letter, Exists is false
        // and the empty list is returned, never null. Either way the list is a new one, so the
        // caller may shuffle or shorten it without touching All.
        return things.Exists(HasOneName) ? things.FindAll(HasOneName) : things;

        // Counts letters and not names. A second name that begins like the word itself does no
        // harm, because OtherLetters leaves it out: "platter" beside "plate" would still pass.
        // Only names in the language asked for matter. Pig has "поросёнок" as its other name,
        // which is skipped for English, so there it has one name; for Russian it adds П, unless
        // the word itself begins with П. The test thus depends on the same language flag as the
        // search above, and a new other name in a row can take that thing out of the results for
        // its own letter.
        bool HasOneName(Thing thing) => thing.OtherLetters(russian).Length == 0;
    }
}
