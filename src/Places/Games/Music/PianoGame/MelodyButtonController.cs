namespace Places.Games.Music.PianoGame;

/// <summary>Lies beside a pad: the song that it stands for.</summary>
public sealed class MelodyButtonController : Component
{
    public PianoGamePresetMelody? melody => melodiesWithTeachingList.Count > 0 ? melodiesWithTeachingList[0].PianoMelody : null;
    public List<PianoGamePresetMelodyInfo> melodiesWithTeachingList { get; set; } = [];
}
