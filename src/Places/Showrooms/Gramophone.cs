/*
 * Crossfades between two looping speakers that swap roles with each record. Next chooses the
 * record, starts it on one speaker and fades the other out, both at the start and on each touch.
 * OnFrame takes the louder of the two to swell the horn, so the swelling carries on through a
 * change of songs.
 */
namespace Places.Showrooms;

/// <summary>Each touch plays the next record; the old song fades out while the new one begins. The horn swells with the music.</summary>
public sealed class Gramophone : Component, IClick
{
    static readonly (string Song, string Label)[] Records =
    [
        (Sounds.Music_Default_1, "#FFC24B"), (Sounds.Music_GameActive_2, "#FF6F61"), (Sounds.Music_GameCalm_1, "#7FC8F8"),
        (Sounds.Music_Scenario_1, "#B79BF2"), (Sounds.Music_GameActive_1, "#6AD36B"), (Sounds.Music_Scenario_2, "#F58BC0"),
    ];

    readonly Speaker[] players = new Speaker[2];
    SceneObject horn = null!, label = null!, disc = null!;
    /// <summary>
    /// One before the first, so that the first call of Next lands on record 0.
    /// </summary>
    int record = -1;

    public override void OnWake()
    {
        horn = ShowroomSound.Show(Pictures.OldGramophone, default, 0, Object);
        disc = new SceneObject("Disc", Object) { LocalPosition = new(0.1f, -0.98f, 0), LocalScale = new(0.86f) };
        ShowroomSound.Show(Pictures.MusicDisc, default, 1, disc);
        label = ShowroomSound.Show(Pictures.DiscLabel, default, 2, disc);
        for (var i = 0; i < 2; i++) players[i] = new SceneObject("Player", Object).Add<Speaker>(s => (s.Loop, s.Group, s.Volume) = (true, ShowroomSound.Music, 0));
        Object.Add<Springy>();
        Object.Add<BoxShape>(b => b.Size = new(3.4f, 3.8f, 1));
    }

    public override void OnStart() => Next();

    public void OnClicked(Touch touch)
    {
        Next();
    }

    void Next()
    {
        record = (record + 1) % Records.Length;
        // Even records play on the second speaker and odd ones on the first. The swap survives the
        // step from record 5 back to 0 only because the number of records is even; with an odd
        // number the same speaker would be used twice in a row.
        var (old, player) = (players[record % 2], players[(record + 1) % 2]);
        player.Sound = Media.Find<Sound>(Records[record].Song);
        player.Play();
        // Ends a fade that is still running, so that two of them don't pull at the same volumes
        // after quick touches.
        Object.StopMotion();
        // The fade starts from the volumes of this moment, so nothing jumps. A speaker caught at
        // 0.2 rises from there to 0.6.
        var (from, to) = (old.Volume, player.Volume);
        Object.Value(0, 1, 1.2f, t => (old.Volume, player.Volume) = (from * (1 - t), to + (0.6f - to) * t)).Ease(Ease.Linear).Then(old.Stop);
        disc.Punch(new Vector3(0.2f, 0.3f, 0), 0.5f);
        label.Get<Sprite>()!.Tint = Color.Of(Records[record].Label);
    }

    public override void OnFrame()
    {
        var loud = MathF.Max(players[0].Loudness, players[1].Loudness);
        // Goes three tenths of the remaining way in each frame, which keeps the horn from
        // twitching with the sound.
        horn.LocalScale = Vector3.Lerp(horn.LocalScale, new(1 + 0.07f * loud, 1 + 0.1f * loud, 1), 0.3f);
        // The record is seen from the side, so only its label shows that it turns.
        var turn = (float)Clock.Now * 3.5f;
        label.LocalPosition = new(MathF.Cos(turn) * 0.03f, MathF.Sin(turn) * 0.012f, 0);
    }
}
