using Places.Games.Learning.Shared;

namespace Places.Games.Learning.ChoiceGame;

/// <summary>
/// A kind of things that is asked for, with its name in the forms that the sentences need: "Надо найти всю" + "мебель", "А теперь идём" + "к мебели".
/// </summary>
public sealed class ChoiceGameUnit(ThingKind kind)
{
    public ThingKind Kind => kind;
    /// <summary>The name by which a block asks for it.</summary>
    public string Name => $"{kind}";

    public IReadOnlyList<Shared.Thing> Things { get; } = [.. Shared.Things.Of(kind)];
    public IReadOnlyList<string> Sprites => field ??= [.. Things.Select(thing => thing.Picture)];

    public required string ReplicIdNameName { get; init; }
    public required string ReplicIdNameVin { get; init; }
    public required string ReplicIdNameTo { get; init; }
    public required string ReplicIdNadoNaiti { get; init; }
    public required string ReplicIdVidish { get; init; }
    public required string ReplicIdTeper { get; init; }
    /// <summary>Says the name alone in English, where the Russian line has another form of it.</summary>
    public string? ReplicIdEngA { get; init; }

    /// <summary>All lines that speak of it.</summary>
    public IReadOnlyList<string> Lines => [ReplicIdNameName, ReplicIdNameVin, ReplicIdNameTo, ReplicIdNadoNaiti, ReplicIdVidish, ReplicIdTeper];

    static ChoiceGameUnit Everybody(ThingKind kind, string name, string vin, string to) => new(kind)
    {
        ReplicIdNameName = name, ReplicIdNameVin = vin, ReplicIdNameTo = to,
        ReplicIdNadoNaiti = Voices.Game_Choice_Zimble_nado_najti_vseh, ReplicIdVidish = Voices.Game_Choice_Zimble_vidish_kakih_to, ReplicIdTeper = Voices.Game_Choice_Zimble_vseh_teper_nad,
        ReplicIdEngA = Voices.Game_Choice_Zimble_zhivotnyeA
    };

    /// <summary>Words like "еда", which are one thing in Russian.</summary>
    static ChoiceGameUnit AllOfIt(ThingKind kind, string name, string vin, string to) => new(kind)
    {
        ReplicIdNameName = name, ReplicIdNameVin = vin, ReplicIdNameTo = to,
        ReplicIdNadoNaiti = Voices.Game_Choice_Zimble_nado_najti_vsyu, ReplicIdVidish = Voices.Game_Choice_Zimble_vidish_kakuyu_to, ReplicIdTeper = Voices.Game_Choice_Zimble_vsyu_teper_nado
    };

    static ChoiceGameUnit AllOfThem(ThingKind kind, string name, string to, string? english = null) => new(kind)
    {
        ReplicIdNameName = name, ReplicIdNameVin = name, ReplicIdNameTo = to,
        ReplicIdNadoNaiti = Voices.Game_Choice_Zimble_nado_najti_vse, ReplicIdVidish = Voices.Game_Choice_Zimble_vidish_kakie_to, ReplicIdTeper = Voices.Game_Choice_Zimble_vse_teper_nado,
        ReplicIdEngA = english
    };

    public static IReadOnlyList<ChoiceGameUnit> All { get; } =
    [
        Everybody(ThingKind.Animals, Voices.Game_Choice_Zimble_zhivotnye, Voices.Game_Choice_Zimble_zhivotnyh, Voices.Game_Choice_Zimble_k_zhivotnym),
        AllOfIt(ThingKind.Food, Voices.Game_Choice_Zimble_eda, Voices.Game_Choice_Zimble_edu, Voices.Game_Choice_Zimble_k_ede),
        AllOfIt(ThingKind.Appliances, Voices.Game_Choice_Zimble_tehnika, Voices.Game_Choice_Zimble_tehniku, Voices.Game_Choice_Zimble_k_tehnike),
        AllOfIt(ThingKind.Clothes, Voices.Game_Choice_Zimble_odezhda, Voices.Game_Choice_Zimble_odezhdu, Voices.Game_Choice_Zimble_k_odezhde),
        AllOfIt(ThingKind.Furniture, Voices.Game_Choice_Zimble_mebel, Voices.Game_Choice_Zimble_mebel, Voices.Game_Choice_Zimble_k_mebeli),
        AllOfThem(ThingKind.Instruments, Voices.Game_Choice_Zimble_muzykalnye_ins, Voices.Game_Choice_Zimble_k_muzykalnym_i, Voices.Game_Choice_Zimble_muzykalnye_insA),
        AllOfThem(ThingKind.Professions, Voices.Game_Choice_Zimble_professii, Voices.Game_Choice_Zimble_k_professiyam, Voices.Game_Choice_Zimble_professiiA),
        AllOfThem(ThingKind.Sports, Voices.Game_Choice_Zimble_sportivnye_pred, Voices.Game_Choice_Zimble_k_sportivnym_pr),
        AllOfIt(ThingKind.Dishes, Voices.Game_Choice_Zimble_posuda, Voices.Game_Choice_Zimble_posudu, Voices.Game_Choice_Zimble_k_posude)
    ];
}
