using Game.Audio.Rhythm;
using Places.Games.Music.Shared;

namespace Places.Showrooms;

/// <summary>
/// A choir of frogs that can count: one hops on each beat, the others on every second, fourth, eighth and sixteenth. The buttons pause the tune, let the game stumble for half a second, and play the
/// next part. However often one presses them, the frogs land with the music.
/// </summary>
public sealed class ShowroomBeat : Scene
{
    static readonly (int Beat, string Color)[] Choir = [(1, "#6AD36B"), (2, "#4FC9C4"), (4, "#FFC24B"), (8, "#FF8D6B"), (16, "#F58BC0")];

    // It leaves the pad on its own beat and lands on the next one.
    static readonly AnimatorPlan Hops = new AnimatorPlan("BeatFrog").Triggers("Forward").Number("Speed", 1).State("Sit")
        .State("Hop", new Clip("Hop", 0.5f).Key(0, "Frog up0 squash.12").Key(0.08f, "Frog up.2 squash-.1").Key(0.24f, "Frog up1.3 squash-.06").Key(0.42f, "Frog up.1 squash-.04").Key(0.5f, "Frog up0"))
        .Speed("Speed").Enter("Forward", blend: 0).To("Sit", blend: 0.05f);

    RhythmService clock = null!;
    RhythmCompoundTrackScenarioService music = null!;

    public override IReadOnlyList<string> MediaFolders => ["Showrooms/ShowroomSound", "Stories/SecretParty", "Pictures/Buttons", "Sounds"];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight, c.Object.Position) = (true, 10.8f, new(0, 0, -10)));
        ShowroomSound.Show(Pictures.PondEvening, default, -100, Put("Pond"));
        clock = Put("Clock").Add<RhythmService>();
        music = Put("Music").Add<RhythmCompoundTrackScenarioService>(m => m.rhythmService = clock);
        for (var i = 0; i < Choir.Length; i++) Frog((i - 2) * 3.1f, Choir[i].Beat, Color.Of(Choir[i].Color));

        var desk = Put("Desk");
        desk.Add<Canvas>();
        desk.AddButton(Pictures.ButtonPause, -220, 420, () => { if (clock.IsPlaying) clock.Pause(withSound: false); else clock.Resume(); });
        desk.AddButton(Pictures.ButtonRepeat, 0, 420, static () => SpinWait.SpinUntil(static () => false, 500));
        desk.AddButton(Pictures.ButtonNext, 220, 420, () => { clock.Stop(); music.StartNextTrack(); });
        Put("Begin").Add<Conductor>(c => c.Scene = this);
    }

    void Frog(float x, int beat, Color skin)
    {
        var pad = Put($"Frog {beat}");
        pad.Position = new(x, -3, 0);
        ShowroomSound.Show(Pictures.LilyPad, default, -10, pad);
        var frog = new SceneObject("Frog", pad);
        foreach (var (picture, y, order) in new[] { (Pictures.FrogSinger, 1.2f, 0), (Pictures.FrogThroat, 0.92f, 1), (Pictures.FrogEyes, 1.9f, 2), (Pictures.FrogMouth, 1.4f, 3) })
            ShowroomSound.Show(picture, new(0, y, 0), order, frog, order == 0 ? skin : null);
        pad.Add<Animator>(a => a.Plan = Hops);
        pad.Add<RhythmListenerFrogAnimation>(f => (f.tact, f.randomTacts, f.clipName) = (beat, [], "Hop"));
        var number = new SceneObject("Number", pad) { LocalPosition = new(0, -0.9f, 0) };
        number.Add<TextSprite>(t => (t.Text, t.Style, t.Tint, t.OutlineColor) = ($"{beat}", new() { Size = 0.8f, Outline = 0.08f }, Color.White, Color.Of("#2B4A6B")));
    }

    sealed class Conductor : Component
    {
        public ShowroomBeat Scene { get; set; } = null!;

        public override void OnStart()
        {
            var parts = new[] { "part1", "part2", "partWin" }.Select(part => RhythmGamePresetMelody.Load($"FrogBeat.{part}")).OfType<RhythmGamePresetMelody>().ToList();
            Scene.music.SetTrackList(parts, loop: true, stopPrevious: true);
            Scene.music.PlayTrackList();
        }
    }
}
