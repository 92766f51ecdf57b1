/*
 * Pairs each letter and digit with the voice lines that belong to it, in three fixed tables that
 * are built once and then only read. Letters picks one of the two alphabets by language, while
 * Digits stands apart and is also what MathTableNumberImage.Paint walks to draw its pictures. The
 * Text of a letter is a capital, the same form that Thing.Letter returns, so it can be handed to
 * Things.BeginningWith together with the same language flag.
 */
namespace Places.Games.Learning.Shared;

/// <summary>A capital letter or a digit that a child learns to read and to write.</summary>
/// <param name="Name">The line with its name: "бэ", "bee".</param>
/// <param name="Sound">The line with how it sounds in a word. English letters and the signs without a sound of their own have their name here; Ё has none.</param>
public sealed record Sign(string Text, string Name, string? Sound)
{
    /// <summary>
    /// Looks at the first character only, so "7" is a number and "Б" is not. Text must not be
    /// empty, or the index throws.
    /// </summary>
    public bool IsNumber => char.IsAsciiDigit(Text[0]);
}

public static class Signs
{
    /// <summary>
    /// In alphabetical order, all 33 letters. Vowels, Ж, Ъ, Ь and Ы repeat their name line as the
    /// sound; Ё has null, so whoever plays Sound must expect that. Don't pair lines by their
    /// endings: "she" ends the name line of Ш but the sound line of Щ. Type the letters in
    /// Cyrillic, since a Latin "A" looks like "А" but never equals it.
    /// </summary>
    public static readonly IReadOnlyList<Sign> Russian =
    [
        new("А", Voices.Game_Letters_Zimble_a, Voices.Game_Letters_Zimble_a),
        new("Б", Voices.Game_Letters_Zimble_b, Voices.Game_LetterSound3_Zimble_b_tverd),
        new("В", Voices.Game_Letters_Zimble_v, Voices.Game_LetterSound3_Zimble_v_tverd),
        new("Г", Voices.Game_Letters_Zimble_g, Voices.Game_LetterSound3_Zimble_g_tverd),
        new("Д", Voices.Game_Letters_Zimble_d, Voices.Game_LetterSound3_Zimble_d_tverd),
        new("Е", Voices.Game_Letters_Zimble_e, Voices.Game_Letters_Zimble_e),
        new("Ё", Voices.Game_Letters_Zimble_eo, null),
        new("Ж", Voices.Game_Letters_Zimble_zh, Voices.Game_Letters_Zimble_zh),
        new("З", Voices.Game_Letters_Zimble_z, Voices.Game_LetterSound3_Zimble_z_tverd),
        new("И", Voices.Game_Letters_Zimble_i, Voices.Game_Letters_Zimble_i),
        new("Й", Voices.Game_Letters_Zimble_i_kratkoe, Voices.Game_LetterSound3_Zimble_i_kratk),
        new("К", Voices.Game_Letters_Zimble_k, Voices.Game_LetterSound3_Zimble_k_tverd),
        new("Л", Voices.Game_Letters_Zimble_l, Voices.Game_LetterSound3_Zimble_l_tverd),
        new("М", Voices.Game_Letters_Zimble_m, Voices.Game_LetterSound3_Zimble_m_tverd),
        new("Н", Voices.Game_Letters_Zimble_n, Voices.Game_LetterSound3_Zimble_n_tverd),
        new("О", Voices.Game_Letters_Zimble_o, Voices.Game_Letters_Zimble_o),
        new("П", Voices.Game_Letters_Zimble_p, Voices.Game_LetterSound3_Zimble_p_tverd),
        new("Р", Voices.Game_Letters_Zimble_r, Voices.Game_LetterSound3_Zimble_r_tverd),
        new("С", Voices.Game_Letters_Zimble_s, Voices.Game_LetterSound3_Zimble_s_tverd),
        new("Т", Voices.Game_Letters_Zimble_t, Voices.Game_LetterSound3_Zimble_t_tverd),
        new("У", Voices.Game_Letters_Zimble_u, Voices.Game_Letters_Zimble_u),
        new("Ф", Voices.Game_Letters_Zimble_f, Voices.Game_LetterSound3_Zimble_f_tverd),
        new("Х", Voices.Game_Letters_Zimble_h, Voices.Game_LetterSound3_Zimble_h_tverd),
        new("Ц", Voices.Game_Letters_Zimble_ce, Voices.Game_LetterSound3_Zimble_c),
        new("Ч", Voices.Game_Letters_Zimble_che, Voices.Game_LetterSound3_Zimble_ch),
        new("Ш", Voices.Game_Letters_Zimble_she, Voices.Game_LetterSound3_Zimble_sh),
        new("Щ", Voices.Game_Letters_Zimble_sha, Voices.Game_LetterSound3_Zimble_she),
        new("Ъ", Voices.Game_Letters_Zimble_tverdyj_znak, Voices.Game_Letters_Zimble_tverdyj_znak),
        new("Ы", Voices.Game_Letters_Zimble_y, Voices.Game_Letters_Zimble_y),
        new("Ь", Voices.Game_Letters_Zimble_myagkij_znak, Voices.Game_Letters_Zimble_myagkij_znak),
        new("Э", Voices.Game_Letters_Zimble_ee, Voices.Game_Letters_Zimble_ee),
        new("Ю", Voices.Game_Letters_Zimble_yu, Voices.Game_Letters_Zimble_yu),
        new("Я", Voices.Game_Letters_Zimble_ya, Voices.Game_Letters_Zimble_ya),
    ];

    /// <summary>
    /// The voice members differ from the Russian ones by case alone: Game_Letters_Zimble_b names Б,
    /// Game_Letters_Zimble_B names the English B. A slip of the shift key still compiles and plays
    /// the wrong language.
    /// </summary>
    public static readonly IReadOnlyList<Sign> English =
    [
        new("A", Voices.Game_Letters_Zimble_A, Voices.Game_Letters_Zimble_A),
        new("B", Voices.Game_Letters_Zimble_B, Voices.Game_Letters_Zimble_B),
        new("C", Voices.Game_Letters_Zimble_C, Voices.Game_Letters_Zimble_C),
        new("D", Voices.Game_Letters_Zimble_D, Voices.Game_Letters_Zimble_D),
        new("E", Voices.Game_Letters_Zimble_E, Voices.Game_Letters_Zimble_E),
        new("F", Voices.Game_Letters_Zimble_F, Voices.Game_Letters_Zimble_F),
        new("G", Voices.Game_Letters_Zimble_G, Voices.Game_Letters_Zimble_G),
        new("H", Voices.Game_Letters_Zimble_H, Voices.Game_Letters_Zimble_H),
        new("I", Voices.Game_Letters_Zimble_I, Voices.Game_Letters_Zimble_I),
        new("J", Voices.Game_Letters_Zimble_J, Voices.Game_Letters_Zimble_J),
        new("K", Voices.Game_Letters_Zimble_K, Voices.Game_Letters_Zimble_K),
        new("L", Voices.Game_Letters_Zimble_L, Voices.Game_Letters_Zimble_L),
        new("M", Voices.Game_Letters_Zimble_M, Voices.Game_Letters_Zimble_M),
        new("N", Voices.Game_Letters_Zimble_N, Voices.Game_Letters_Zimble_N),
        new("O", Voices.Game_Letters_Zimble_O, Voices.Game_Letters_Zimble_O),
        new("P", Voices.Game_Letters_Zimble_P, Voices.Game_Letters_Zimble_P),
        new("Q", Voices.Game_Letters_Zimble_Q, Voices.Game_Letters_Zimble_Q),
        new("R", Voices.Game_Letters_Zimble_R, Voices.Game_Letters_Zimble_R),
        new("S", Voices.Game_Letters_Zimble_S, Voices.Game_Letters_Zimble_S),
        new("T", Voices.Game_Letters_Zimble_T, Voices.Game_Letters_Zimble_T),
        new("U", Voices.Game_Letters_Zimble_U, Voices.Game_Letters_Zimble_U),
        new("V", Voices.Game_Letters_Zimble_V, Voices.Game_Letters_Zimble_V),
        new("W", Voices.Game_Letters_Zimble_W, Voices.Game_Letters_Zimble_W),
        new("X", Voices.Game_Letters_Zimble_X, Voices.Game_Letters_Zimble_X),
        new("Y", Voices.Game_Letters_Zimble_Y, Voices.Game_Letters_Zimble_Y),
        new("Z", Voices.Game_Letters_Zimble_Z, Voices.Game_Letters_Zimble_Z),
    ];

    /// <summary>
    /// The index of an entry is its digit: entry 3 has the text "3" and the line
    /// "Common.Numbers.Zimble.3". MathTableNumberImage relies on this order when it takes a picture
    /// by number % 10. The line names are put together as strings, so the compiler doesn't notice
    /// when one of them doesn't exist.
    /// </summary>
    public static readonly IReadOnlyList<Sign> Digits = [.. Enumerable.Range(0, 10).Select(digit => new Sign($"{digit}", $"Common.Numbers.Zimble.{digit}", null))];

    /// <summary>
    /// Hands out the shared list itself, without the digits. Anything but Russian means English
    /// here.
    /// </summary>
    public static IReadOnlyList<Sign> Letters(bool russian) => russian ? Russian : English;
}
