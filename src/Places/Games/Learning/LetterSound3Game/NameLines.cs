namespace Places.Games.Learning.LetterSound3Game;

/// <summary>
/// Which lines name things and letters. Their order counts: 54 things, 9 easy ones and 58 letters, of which the last 26 are English; then the English things.
/// </summary>
static class NameLines
{
    public const int Things = 54, EasyThings = 9, RussianLetters = 32, EnglishLetters = 26;
    const string Sticker = "Game.Sticker.Zimble.", Sound = "Game.LetterSound3.Zimble.", Letter = "Game.Letters.Zimble.";

    public static readonly IReadOnlyList<string> ReplicsIds =
    [
        .. All(Sticker, "byk lev svinya zebra sobaka nosorog slon"),
        .. All(Sound, """
            holodilnik pylesos kompyuter ventilyator stiralnaya_mashi noski futbolka plate rubashka hleb kukuruza pomidor morkov kreslo stul stol divan buben truba garmon baraban gitara
            pozharnyj plotnik pilot kosmonavt svarshik vodolaz myach shtanga perchatki volanchik lozhka vilka tarelka miska chashka stakan chajnik grafin kubiki piramidka mishka mashinka
            loshadka robot jo_jo
            stul mishka kniga myach lampa budilnik rastenie shkaf stol
            """),
        .. All(Letter, "a"), .. All(Sound, "b_tverd v_tverd g_tverd d_tverd"), .. All(Letter, "e zh"), .. All(Sound, "z_tverd"), .. All(Letter, "i"),
        .. All(Sound, "i_kratk k_tverd l_tverd m_tverd n_tverd"), .. All(Letter, "o"), .. All(Sound, "p_tverd r_tverd s_tverd t_tverd"), .. All(Letter, "u"),
        .. All(Sound, "f_tverd h_tverd c ch sh she"), .. All(Letter, "tverdyj_znak y myagkij_znak ee yu ya"), .. All(Letter, "A B C D E F G H I J K L M N O P Q R S T U V W X Y Z"),
        .. All(Sound, """
            accordion alarm_clock armchair astronaut ball barbell birdie blocks book bowl box bread car carafe carpenter carrot chair computer corn couch cup dice dress dresser drum egg
            elephant elk engineer excavator fan firefighter fork glass gloves guitar horn horse ibis iguana jug kettle lamp lemon letter lion magazine map meal microwave_oven mouse needle
            nest nose nut oil olive onion orange oven owl pencil pilot plant plate pyramid queen refrigerator robot scuba_diver shelf shirt skirt socks spoon t_shirt table tambourine
            teddy_bear television tomato umbrella unicorn vacuum_cleaner wardrobe washing_machine welder xylophone yacht yak yo_yo yogi yougurt zebra zipper zoo zoom
            """),
        .. All(Sticker, "eto__ eto__.2")
    ];

    static IEnumerable<string> All(string prefix, string words) => words.Split((char[])[' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(word => prefix + word);
}
