namespace Places.Showrooms;

/// <summary>
/// A pond in the evening where everything makes a sound: a choir of frogs to play on, a gramophone with a record for every mood, a shell with the sound of
/// the sea, and a parrot who talks. Each shows something that <see cref="Speaker"/>, <see cref="SoundGroup"/> and <see cref="SoundSnapshot"/> can do.
/// </summary>
public sealed class ShowroomSound : Scene
{
    internal static readonly SoundGroup Music = SoundGroup.Named("Music"), Speech = SoundGroup.Named("Voices");

    static readonly (string Note, string Color)[] Choir =
    [
        (Sounds.Frog_1, "#6AD36B"), (Sounds.Frog_2, "#4FC9C4"), (Sounds.Frog_3, "#FFC24B"), (Sounds.Frog_4, "#FF8D6B"), (Sounds.Frog_5, "#F58BC0"), (Sounds.Frog_6, "#A58BF0"),
    ];

    public override IReadOnlyList<string> MediaFolders => ["Showrooms/ShowroomSound", "Shared/Particles", "Sounds", "Music"];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { c.Flat = true; c.FlatHeight = 10.8f; c.Object.Position = new(0, 0, -10); });
        Put("Ears").Add<Listener>();
        Show(Pictures.PondEvening, default, -100);

        for (var i = 0; i < Choir.Length; i++)
        {
            // The frogs sit in a flat arc over the water, the deepest voice on the left.
            var x = (i - 2.5f) * 1.98f + 0.25f;
            var pad = Put($"Frog {i + 1}");
            pad.Position = new(x, -3.7f + (i - 2.5f) * (i - 2.5f) * 0.11f, 0);
            Show(Pictures.LilyPad, default, -10, pad);
            pad.Add<Breathing>(b => { b.Float = 0.06f; b.Rock = 1.2f; b.Seconds = 3 + i * 0.35f; });
            pad.Add<SingingFrog>(f => (f.Note, f.Skin) = (Choir[i].Note, Color.Of(Choir[i].Color)));
        }

        Put("Gramophone").Add<Gramophone>(g => g.Object.Position = new(-7.6f, -0.6f, 0));
        Put("Shell").Add<DeepShell>(s => s.Object.Position = new(7.5f, -3.9f, 0));
        Put("Parrot").Add<TalkingParrot>(p => p.Object.Position = new(7, 2.3f, 0));
        Put("Television").Add<LittleTelevision>(t => (t.Object.Position, t.Object.LocalScale) = (new(-2.6f, 0.75f, 0), new(0.8f)));
        Put("Fireflies").Add<ParticleSource>(p =>
        {
            p.Object.Position = new(0, -0.8f, 0);
            p.Picture = Media.Find<Picture>(Pictures.Dot);
            p.Rate = 2.5f; p.Life = (4, 7); p.Ahead = 6; p.Speed = (0.1f, 0.4f); p.Shape = EmitShape.Box(20, 3);
            p.Size = (0.1f, 0.2f); p.SizeOverLife = Curve.Smooth((0, 0), (0.3f, 1), (0.5f, 0.4f), (0.7f, 1), (1, 0)); p.Tint = Color.Of("#FFF2A8"); p.Order = -5;
        });
    }

    internal static SceneObject Show(string picture, Vector3 place, int order, SceneObject? under = null, Color? tint = null)
    {
        var o = new SceneObject(picture, under) { LocalPosition = place };
        o.Add<Sprite>(s => (s.Picture, s.Order, s.Tint) = (Media.Find<Picture>(picture), order, tint ?? Color.White));
        return o;
    }
}
