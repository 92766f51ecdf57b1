using Game.Effects;

namespace Places.Games.Arcade.BubblesGame2;

/// <summary>A bee plays as she flies, each on an instrument of her own: the higher, the higher. The notes fit to the music of calm games.</summary>
public sealed class Bee : Component
{
    const float Way = 0.28f, Stays = 14, Low = 1.15f, Edge = 0.15f;
    const int Most = 8;

    static readonly string[][] Instruments =
    [
        [Sounds.MusicBox_C1, Sounds.MusicBox_D1, Sounds.MusicBox_F1, Sounds.MusicBox_G1, Sounds.MusicBox_A1, Sounds.MusicBox_C2],
        [Sounds.Marimba_C1, Sounds.Marimba_D1, Sounds.Marimba_F1, Sounds.Marimba_G1, Sounds.Marimba_A1, Sounds.Marimba_C2],
        [Sounds.Bells_C1, Sounds.Bells_D1, Sounds.Bells_F1, Sounds.Bells_G1, Sounds.Bells_A1, Sounds.Bells_C2]
    ];
    static readonly List<Bee> Free = [];

    readonly string[] notes = World.Looks.Of(Instruments);
    Speaker speaker = null!;
    SceneObject look = null!;
    Vector3 played, home;
    float alone = -1, size, turned = 1;

    /// <summary>The figure that all bees are copies of. The finger holds her ring, out of which the wind takes the bubbles.</summary>
    public static SceneObject Make(SceneObject bee)
    {
        bee.Active = false;
        var look = new SceneObject("Look", bee) { LocalScale = new(0.17f) };
        look.Add<Breathing>(b => (b.Float, b.Rock, b.Depth, b.Seconds) = (0.12f, 6, 0, 0.8f));
        foreach (var (x, angle) in new[] { (-2.1f, 24f), (-1.75f, -8f) })
        {
            var wing = look.AddSprite(Pictures.SoapBeeWing, x, 0.42f, 39).Object;
            wing.LocalAngles = new(0, 0, angle);
            wing.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (30, 0.1f, 0.11f));
        }
        look.AddSprite(Pictures.SoapBee, 0, 0, 40);
        bee.Add<Bee>();
        bee.Add<ParticleSource>(p =>
        {
            Recipes.Bubbles(p);
            (p.Rate, p.Life, p.Size, p.Order) = (7, (2.5f, 5), (0.06f, 0.26f), 38);
            (p.Shape, p.Speed, p.Pull, p.Sway) = (EmitShape.Fan(120, 0.03f), (0.2f, 0.7f), new(0.28f, 0.14f, 0), 0.12f);
        });
        return bee;
    }

    public override void OnStart()
    {
        (speaker, played, look) = (Object.Add<Speaker>(), new(0, -100, 0), Object.Find("Look")!);
        size = look.LocalScale.X;
        // She is there at once, the right way round.
        Turn(1);
    }

    /// <summary>The finger has gone. She stays for a while, and the next finger brings another one.</summary>
    public void LetGo()
    {
        (alone, home, Object.Name) = (0, Object.Position, "Free");
        Free.RemoveAll(static bee => bee.Alive() is null);
        Free.Add(this);
        if (Free.Count > Most) Free[0].alone = MathF.Max(Free[0].alone, Stays);
    }

    /// <summary>She holds her ring before her. Near an edge of the picture she turns round, or she would be half outside.</summary>
    void Turn(float quick)
    {
        var across = Camera.Main!.ToView(Object.Position).X;
        if (across < 2 * Edge) turned = -1;
        if (across > 1 - 2 * Edge) turned = 1;
        look.LocalScale = look.LocalScale with { X = Calc.MoveTowards(look.LocalScale.X, size * turned, 2 * size * quick) };
    }

    public override void OnFrame()
    {
        Turn(Clock.Delta * 4);
        if (alone < 0)
        {
            if (Vector3.Distance(played, Object.Position) < Way) return;
            played = Object.Position;
            var high = Calc.Clamp01((Camera.Main!.ToView(played).Y - 0.25f) / 0.7f);
            speaker.PlayOnce(Media.Find<Sound>(notes[(int)(high * (notes.Length - 0.01f))]), 0.5f);
            return;
        }
        alone += Clock.Delta;
        var leaves = MathF.Max(0, alone - Stays);
        // She doesn't buzz before somebody's face.
        var across = Camera.Main!.ToView(home).X;
        home.X += (Math.Clamp(across, Edge, 1 - Edge) - across) * Clock.Delta * 6;
        home.Y += (MathF.Max(home.Y, Low) - home.Y) * MathF.Min(1, Clock.Delta * 1.5f);
        Object.Position = home + new Vector3(0.35f * MathF.Sin(alone * 1.1f) + leaves * 0.5f, 0.16f * MathF.Sin(alone * 2.3f) + leaves * leaves * 0.5f, 0);
        if (leaves < 4) return;
        Free.Remove(this);
        Object.Destroy();
    }
}
