using Game.Characters.Faces;
using static Game.Characters.Faces.EmotionTypeEnum;
using static Game.Voices;

namespace Places.Games.Drawing.FacesGame;

/// <summary>What Zimble asks about. His questions are put together from pieces, which are in <c>media/Games/Drawing/FacesGame/Voices/Lines.tsv</c>.</summary>
static class Situations
{
    static readonly Dictionary<string, Template> Shown = new(StringComparer.Ordinal);

    static readonly FacesGameUnitObjectInfo[]
        Food =
        [
            Of("IceCreamStick", Game_Faces_Zimble_morozhenoe), Of("Pizza", Game_Faces_Zimble_picca), Of("Chocolate", Game_Faces_Zimble_shokolad), Of(Pictures.AskPorridge, Game_Faces_Zimble_kasha),
            Of(Pictures.Watermelon, Game_Faces_Zimble_arbuz), Of(Pictures.AskHoney, Game_Faces_Zimble_med), Of(Pictures.AskMilk, Game_Faces_Zimble_moloko)
        ],
        Sweets = [Of("Candy", Game_Faces_Zimble_konfety), Of(Pictures.Apple, Game_Faces_Zimble_yabloki)],
        Pastimes =
        [
            Of(Pictures.AskToothbrush, Game_Faces_Zimble_chistit_zuby), Of(Pictures.Piano, Game_Faces_Zimble_igrat_na_piani), Of("Pencil", Game_Faces_Zimble_risovat),
            Of(Pictures.Mushroom, Game_Faces_Zimble_sobirat_griboch), Of(Pictures.AskLetters, Game_Faces_Zimble_pisat_bukvy), Of(Pictures.AskNumbers, Game_Faces_Zimble_pisat_cifry)
        ],
        Treasures = [Of(Pictures.RubberBall, Game_Faces_Zimble_myachik), Of(Pictures.TeddyBear, Game_Faces_Zimble_lyubimuyu_igrushku), Of(Pictures.Book, Game_Faces_Zimble_lyubimuyu_knizhku)];

    public static readonly IReadOnlyList<FacesGameUnit> All =
    [
        Ask("Likes", FacesGameEmotionSoundEnum.Joy, Joy, [Disgust, Sad], [Game_Faces_Zimble_komu_nravitsya_], Food),
        Ask("Dislikes", FacesGameEmotionSoundEnum.Disgust, Disgust, [Joy, Excitation], [Game_Faces_Zimble_komu_ne_nravits], Food),
        Ask("LovesSweets", FacesGameEmotionSoundEnum.Excitation, Excitation, [Disgust, Bored], [Game_Faces_Zimble_komu_nravyatsya_], Sweets),
        Ask("MistrustsSweets", FacesGameEmotionSoundEnum.Contempt, Contempt, [Joy, Excitation], [Game_Faces_Zimble_komu_ne_nravyats], Sweets),
        Ask("AteWell", FacesGameEmotionSoundEnum.Joy, Joy, [Disgust, Grief], [Game_Faces_Zimble_kto_sel_, Game_Faces_Zimble_kto_segodnya_pop],
            Of("Strawberry", Game_Faces_Zimble_vkusnuyu_klubnik), Of("Pizza", Game_Faces_Zimble_vkusnuyu_piccu), Of(Pictures.AskPorridge, Game_Faces_Zimble_vkusnuyu_kashu)),
        Ask("AteBadly", FacesGameEmotionSoundEnum.Grief, Grief, [Joy, Excitation], [Game_Faces_Zimble_kto_sel_, Game_Faces_Zimble_kto_segodnya_pop],
            Of(Pictures.AskBurntBreakfast, Game_Faces_Zimble_nevkusnyj_zavtr), Of(Pictures.AskBurntLunch, Game_Faces_Zimble_nevkusnyj_obed)),
        new()
        {
            // Beside a yawn, a bored face would be right, too.
            id = "Tired", RightEmotionSound = FacesGameEmotionSoundEnum.Weariness, emotionsRight = [Bored], emotionsWrong = [Excitation, Rage],
            startReplicIds = [Game_Faces_Zimble_kto_segodnya_], endReplicIds = [Game_Faces_Zimble_i_oooochen_usta],
            objects =
            [
                Of(Pictures.AlarmClock, Game_Faces_Zimble_rano_vstal), Of(Pictures.AskFootball, Game_Faces_Zimble_igral_v_futbol),
                Of("Backetball", Game_Faces_Zimble_igral_v_basketb), Of(Pictures.Barbell, Game_Faces_Zimble_podnimal_gantel)
            ]
        },
        Ask("Loves", FacesGameEmotionSoundEnum.Interest, Interest, [Bored, Rage],
            [Game_Faces_Zimble_kto_lyubit_, Game_Faces_Zimble_kto_bolshe_vseh, Game_Faces_Zimble_kto_luchshe_vseh_, Game_Faces_Zimble_kto_segodnya_bud], Pastimes),
        Ask("DoesntLove", FacesGameEmotionSoundEnum.Bored, Bored, [Joy, Excitation], [Game_Faces_Zimble_kto_ne_lyubit_], [.. Pastimes, Of(Pictures.AskRainyWindow, Game_Faces_Zimble_sidet_doma)]),
        Ask("Spider", FacesGameEmotionSoundEnum.Shock, Shock, [Joy, Bored], [Game_Faces_Zimble_kto_boitsya_pauch], Of(Pictures.AskSpider)),
        Ask("Pillow", FacesGameEmotionSoundEnum.Rage, Rage, [Joy, Interest], [Game_Faces_Zimble_kto_poluchil_pod], Of(Pictures.AskPillow)),
        Ask("Found", FacesGameEmotionSoundEnum.Surprise, Surprise, [Sad, Rage], [Game_Faces_Zimble_kto_segodnya_nash], Treasures),
        Ask("Lost", FacesGameEmotionSoundEnum.Sad, Sad, [Joy, Excitation], [Game_Faces_Zimble_kto_poteryal], Treasures),
        Ask("Broke", FacesGameEmotionSoundEnum.Shame, Shame, [Joy, Excitation], [Game_Faces_Zimble_kto_razbil_],
            Of(Pictures.AskBrokenVase, Game_Faces_Zimble_vazu), Of(Pictures.AskBrokenPot, Game_Faces_Zimble_cvetochnyj_gorsho))
    ];

    static FacesGameUnit Ask(string id, FacesGameEmotionSoundEnum sound, EmotionTypeEnum right, IReadOnlyList<EmotionTypeEnum> wrong, IReadOnlyList<string> starts, params IReadOnlyList<FacesGameUnitObjectInfo> things) =>
        new() { id = id, RightEmotionSound = sound, emotionsRight = [right], emotionsWrong = wrong, startReplicIds = starts, objects = things };

    /// <summary>The same picture is the same thing, whatever is said about it.</summary>
    static FacesGameUnitObjectInfo Of(string picture, params IReadOnlyList<string> called)
    {
        if (!Shown.TryGetValue(picture, out var thing)) Shown[picture] = thing = new(picture, () => Put(picture));
        return new(thing, called);
    }

    static SceneObject Put(string picture)
    {
        var thing = new SceneObject(picture);
        var drawn = Media.Find<Atlas>(Atlases.EduFood)!.Find(picture) ?? Media.Find<Atlas>(Atlases.EduToys)!.Find(picture) ?? Media.Find<Picture>(picture)!;
        thing.Add<Sprite>(s => (s.Picture, s.Order) = (drawn, 30));
        thing.LocalScale = new(1 / drawn.Size.Y);
        thing.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (4, 0.03f, 2));
        return thing;
    }
}
