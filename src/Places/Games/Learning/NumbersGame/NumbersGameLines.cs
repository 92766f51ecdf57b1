using Places.Games.Learning.Shared;

namespace Places.Games.Learning.NumbersGame;

/// <summary>The lines that depend on what is asked for, and the letters by their numbers.</summary>
static class NumbersGameLines
{
    public static readonly IReadOnlyList<string> Numbers =
    [
        Voices.Game_NumbersBaloons_Zimble_odin, Voices.Game_NumbersBaloons_Zimble_dva, Voices.Game_NumbersBaloons_Zimble_tri, Voices.Game_NumbersBaloons_Zimble_chetyre,
        Voices.Game_NumbersBaloons_Zimble_pyat, Voices.Game_NumbersBaloons_Zimble_shest, Voices.Game_NumbersBaloons_Zimble_sem, Voices.Game_NumbersBaloons_Zimble_vosem,
        Voices.Game_NumbersBaloons_Zimble_devyat, Voices.Game_NumbersBaloons_Zimble_desyat
    ];

    public static readonly IReadOnlyList<string> Praise =
        [Voices.Emotion_Compliment_Zimble_molodec, Voices.Emotion_Compliment_Zimble_pravilno, Voices.Emotion_Compliment_Zimble_tak_derzhat];
    public static readonly IReadOnlyList<string> Comfort =
        [Voices.Common_ResponseIncorrectAction_Zimble_oj_net_ne_to, Voices.Emotion_Disagreement_Zimble_nea, Voices.Emotion_Disagreement_Zimble_eto_ne_to];

    /// <summary>The Russian alphabet, then the English one: a letter's number is its place here.</summary>
    static readonly List<Sign> Alphabet = [.. Signs.Russian, .. Signs.English];

    /// <summary>-1 when it is no letter.</summary>
    public static int NumberOf(string letter) => Alphabet.FindIndex(sign => sign.Text.Equals(letter.Trim(), StringComparison.OrdinalIgnoreCase));
    public static string Letter(int number) => Alphabet[number].Text.ToLowerInvariant();

    /// <summary>The line that names what is sought; for larger numbers there is none.</summary>
    public static string Name(int number, bool letter) => letter ? Alphabet[number].Name : number is >= 1 and <= 10 ? Numbers[number - 1] : "";

    /// <summary>B, D and P sound alike, so a word follows: "B. Ball."</summary>
    public static string? Word(int letter)
    {
        var russian = letter < Signs.Russian.Count;
        return Things.All.FirstOrDefault(thing => thing.Letter(russian) == Alphabet[letter].Text)?.Line(russian);
    }

    /// <summary>Where it is, and what to do.</summary>
    public static (string? Hides, string? Pop) Task(int number, bool letter) =>
        letter ? (Voices.NumbersGame_letterHides, Voices.Game_NumbersBaloons_Zimble_s_bukvoj_lopni_)
        : number < 10 ? (Voices.Game_NumbersBaloons_Zimble_ona_spryatalas_, Voices.Game_NumbersBaloons_Zimble_lopni_vse_sharik)
        : (Voices.Game_NumbersBaloons_Zimble_s_chislom_ona_sp, Voices.Game_NumbersBaloons_Zimble_s_chislom_lopni_);

    public static IReadOnlyList<string> Reminders(int number, bool letter) =>
        letter ? [Voices.Game_NumbersBaloons_Zimble_s_bukvoj_lopni_, Voices.Game_NumbersBaloons_Zimble_s_bukvoj_prosto]
        : number < 10 ? [Voices.Game_NumbersBaloons_Zimble_lopni_vse_sharik, Voices.Game_NumbersBaloons_Zimble_prosto_nazhmi_na]
        : [Voices.Game_NumbersBaloons_Zimble_s_chislom_lopni_, Voices.Game_NumbersBaloons_Zimble_s_chislom_prosto];
}
