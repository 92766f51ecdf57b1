namespace Places.Games.Drawing.PaintGame;

/// <summary>What Zimble says. The phases of the game take his lines by their number.</summary>
static class ReplicsIds
{
    public static readonly IReadOnlyList<string> All =
    [
        Voices.Game_Coloring_Zimble_vyberi_cvet_kot, Voices.Game_Paint_Zimble_oj_net_net_net_, Voices.Game_Paint_Zimble_nichego_strashnog, Voices.Game_Paint_Zimble_podnimi_menya_ne,
        Voices.Game_Paint_Zimble_o_otlichnyj_cvet, Voices.Game_Paint_Zimble_eshe_derzhi_derzhi, Voices.Game_Paint_Zimble_chut_chut_vbok_, Voices.Game_Paint_Zimble_krasivo_pohozhe_,
        Voices.Game_Paint_Zimble_ty_molodec_horo, Voices.Game_Paint_Zimble_teper_kogda_de, Voices.Game_Paint_Zimble_sdelal_delo_ves,
        Voices.Emotion_Amaze_Zimble_uau
    ];
}
