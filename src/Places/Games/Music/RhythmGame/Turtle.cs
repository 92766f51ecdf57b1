using Game.Effects;
using Game.Sets;
using Game.Ui.Numbers;

namespace Places.Games.Music.RhythmGame;

/// <summary>The islands are turtles asleep. Whoever lands on one wakes it for a moment: it dips, blinks and sleeps on.</summary>
static class Turtle
{
    /// <summary>How deep the water lies below his feet.</summary>
    public const float Water = -0.24f;
    const float Wide = 1.1f;

    static readonly AnimatorPlan Moves = new AnimatorPlan("Turtle").Triggers("Push").Number("PushSpeed", 1)
        .State("Sleep", new Clip("Sleep", 3, loop: true).Key(0, "Head x0, FinRight z0, FinLeft z0").Key(1.5f, "Head x7, FinRight z-8, FinLeft z8"))
        .State("Push", new Clip("Push", 1).Key(0, "Whole up0").Key(0.16f, "Whole up-.15 squash.1, Head x-26, Lids up.16, FinRight z24, FinLeft z-24", Ease.QuadOut)
            .Key(0.42f, "Whole up.05 squash-.04, Head x-20, Lids up.16, FinRight z-14, FinLeft z14").Key(0.7f, "Whole up-.02, Head x-12, Lids up.1").Key(1, "Whole up0, Head x0, Lids up0, FinRight z0, FinLeft z0"))
        .Speed("PushSpeed").Enter("Push", blend: 0.05f).To("Sleep", blend: 0.3f);

    static readonly Material Skin = Flat("#A9D98A"), Belly = Flat("#F6E6B0"), White = Flat("#FFFFFF", 0), Dark = Flat("#2B2440", 0);

    static Material Flat(string color, float ink = 3) => new() { Color = Color.Of(color), Ink = ink, Gloss = 0.15f, Rim = 0.25f };

    /// <summary>From smooth to simple. All turtles share their forms, for a new one comes with nearly every beat.</summary>
    static readonly Mesh Ball = Forms.Ball(), Fin = Forms.Ball(0.5f, 18), Eye = Forms.Ball(0.5f, 16), Pupil = Forms.Ball(0.5f, 12);

    static SceneObject Put(SceneObject under, string name, Mesh mesh, Vector3 place, Material material)
    {
        var thing = new SceneObject(name, under) { LocalPosition = place };
        thing.Add<Model>(m => (m.Mesh, m.Material) = (mesh, material));
        return thing;
    }

    /// <summary>Flat on top, so that one can stand on it, with plates that are a little lighter.</summary>
    static Mesh Shell { get; } = MakeShell();
    static Mesh MakeShell()
    {
        var builder = new MeshBuilder();
        builder.Add(Forms.Lathe([new(0, 0), new(0.98f, 0.04f), new(1, 0.14f), new(0.86f, 0.32f), new(0.5f, 0.42f), new(0, 0.43f)], 36), Matrix4x4.CreateScale(Wide, 1, 0.82f));
        builder.Color = Color.Of("#C9B08A");
        foreach (var (x, z, size) in new[] { (0f, 0f, 0.34f), (-0.6f, 0.05f, 0.24f), (0.6f, 0.05f, 0.24f), (-0.32f, 0.42f, 0.2f), (0.32f, 0.42f, 0.2f), (-0.32f, -0.42f, 0.2f), (0.32f, -0.42f, 0.2f) })
            builder.Add(Forms.Cylinder(size, 0.03f, 0.01f, 6), Matrix4x4.CreateRotationZ(-x * 0.2f) * Matrix4x4.CreateRotationX(z * 0.25f) * Matrix4x4.CreateTranslation(x, 0.425f - 0.06f * x * x - 0.1f * z * z, z));
        return builder.Done("turtle shell");
    }

    /// <summary>The line of an eye that is shut.</summary>
    static Mesh Lashes { get; } = Forms.Tube([.. Enumerable.Range(0, 9).Select(i => Turns.Of(-12 - 14 * MathF.Sin(i * MathF.PI / 8), i * 13 - 52, 0).Apply(new Vector3(0, 0, -0.122f)))], _ => 0.011f, 6);

    /// <summary>Who may not be missed wears a swimming ring.</summary>
    static Mesh Ring { get; } = Forms.Lathe([.. Enumerable.Range(0, 17).Select(i => new Vector2(1.42f - 0.16f * MathF.Cos(i * MathF.Tau / 16), -0.13f * MathF.Sin(i * MathF.Tau / 16)))], 40, name: "swimming ring");

    public static readonly Template Drops = new("Drops", () =>
    {
        var drops = new SceneObject("Drops");
        drops.Add<ParticleSource>(p =>
        {
            Recipes.Drops(p);
            (p.PlaysItself, p.Loop, p.Rate, p.Bursts) = (true, false, 0, [(0, 18)]);
        });
        return drops;
    });

    /// <summary>Prizes are stars that have fallen into the sea.</summary>
    public static Template Star(int score, float size) => new($"Star{score}", () =>
    {
        var star = new SceneObject("Star");
        star.LocalScale = new(size);
        var look = star.AddSprite(Pictures.Star, 0, 0, 5);
        look.DrawnSize = new(1);
        look.Object.Add<Breathing>(b => (b.Rock, b.Float, b.Seconds) = (12, 0.08f, 1.1f));
        // So high that he also catches one in the air: only his body leaps, and what meets things stays above the water.
        star.Add<BoxShape>(b => (b.Trigger, b.Pickable, b.Size) = (true, false, new(1.6f, 12, 0.8f)));
        star.Add<RhythmGamePrize>(p => (p.score, p.RemoveEffect, p.RemoveEffectDouble) = (score, Once, Twice));
        return star;
    });

    static readonly Template Once = Counted(Bursts.Tap), Twice = Counted(Bursts.Stars);

    /// <summary>A burst with a golden number: how many times the prize counts.</summary>
    static Template Counted(Template burst) => new(burst.Name, () =>
    {
        var effect = burst.Create();
        var digit = new SceneObject("Number", effect).Add<Sprite>(s => (s.FixedSize, s.Order) = (new(0.9f, 1.2f), 110));
        digit.Object.Add<EffectInnerImage>(n => (n.renderer, n.numbers) = (digit, [.. DigitRow.Large.Pictures]));
        // It vanishes in the points.
        digit.Object.Add<GOLifeTimer>(t => t.lifeTime = 0.85f);
        return effect;
    });

    public static readonly Template Platform = new("Turtle", () =>
    {
        var island = new SceneObject("Turtle") { Layer = RhythmGame.Ground };
        var whole = new SceneObject("Whole", new SceneObject("Look", island));
        var shell = Put(whole, "Shell", Shell, new(0, -0.42f, 0), Flat("#F59A4B"));
        Put(whole, "Rim", Ball, new(0, -0.3f, 0), Belly).LocalScale = new(Wide * 2.02f, 0.26f, 1.52f);
        var head = new SceneObject("Head", whole) { LocalPosition = new(0, -0.12f, -0.68f) };
        Put(head, "Skull", Ball, new(0, 0.02f, -0.24f), Skin).LocalScale = new(0.6f, 0.48f, 0.6f);
        var lids = new SceneObject("Lids", head);
        foreach (var side in new[] { -1, 1 })
        {
            Put(head, "Eye", Eye, new(side * 0.15f, 0.17f, -0.42f), White).LocalScale = new(0.19f);
            Put(head, "Pupil", Pupil, new(side * 0.15f, 0.17f, -0.48f), Dark).LocalScale = new(0.1f);
            Put(lids, "Lid", Eye, new(side * 0.15f, 0.175f, -0.43f), Skin).LocalScale = new(0.24f);
            Put(lids, "Lashes", Lashes, new(side * 0.15f, 0.175f, -0.43f), Dark);
            var fin = new SceneObject(side > 0 ? "FinRight" : "FinLeft", whole) { LocalPosition = new(side * 0.86f, -0.3f, -0.3f) };
            Put(fin, "Fin", Fin, new(side * 0.24f, -0.02f, -0.1f), Skin).LocalScale = new(0.62f, 0.12f, 0.32f);
        }
        whole.Parent!.Add<Animator>(a => a.Plan = Moves);

        var ring = Put(island, "Ring", Ring, new(0, -0.2f, 0), Flat("#FF7B7B"));
        (ring.LocalScale, ring.Active) = (new(0.93f, 1, 0.74f), false);
        island.Add<BoxShape>(b => (b.Trigger, b.Pickable, b.Size) = (true, false, new(Wide * 2.2f, 0.7f, 1)));
        island.Add<RhythmGamePushableObject>(p => (p.Platform, p.ForceField, p.EffectPlace, p.CenterEffects) = (whole.Parent, ring, island, [Drops]));
        island.Add<RhythmGamePrizeContainer>(c => (c.PrizePlace, c.Prize, c.BigPrize) = (new SceneObject("PrizePlace", island) { LocalPosition = new(0, 0.42f, 0) }, Star(1, 0.42f), Star(3, 0.72f)));
        island.Add<RhythmGameCube>(c => (c.innerMesh, c.effects) = (shell.Get<Model>()!, Settlers.Put(whole)));
        return island;
    });
}

/// <summary>A whale comes up under who has fallen, and its fountain carries him home.</summary>
public sealed class Whale : Component
{
    const float Deep = -1.6f, Top = 0.22f, Stays = 1.5f;

    public static readonly Template Template = new("Whale", () =>
    {
        var place = new SceneObject("Whale");
        place.Add<Whale>();
        return place;
    });

    public override void OnWake()
    {
        var whale = new SceneObject("Body", Object) { LocalPosition = new(0, Deep, 0), LocalScale = new(0.8f) };
        whale.Show("Back", Forms.Ball(), new(0, -0.62f, 0.35f), "#5B8FE0").LocalScale = new(2.1f, 1.2f, 2.9f);
        whale.Show("Belly", Forms.Ball(), new(0, -0.76f, 0.3f), "#EAF3FF", ink: 0).LocalScale = new(1.94f, 1.1f, 2.86f);
        foreach (var side in new[] { -1, 1 })
        {
            whale.Show("Eye", Forms.Ball(0.15f, 16), new(side * 0.56f, -0.24f, -0.52f), "#FFFFFF", ink: 2);
            whale.Show("Pupil", Forms.Ball(0.085f, 12), new(side * 0.53f, -0.22f, -0.61f), "#20304F", ink: 0);
        }
        new SceneObject("Fountain", whale) { LocalPosition = new(0, -0.05f, 0.1f) }.Add<ParticleSource>(p =>
        {
            Recipes.Drops(p);
            p.PlaysItself = true;
            p.Loop = false;
            p.Seconds = Stays;
            p.Rate = 60;
            p.Life = (0.6f, 1);
            (p.Speed, p.Shape, p.Size) = ((2.6f, 4.2f), EmitShape.Fan(46, 0.25f), (0.1f, 0.24f));
        });
        whale.MoveY(Top, 0.45f, local: true).Ease(Ease.BackOut);
        Object.PlayOnce(Sounds.Splash);
        After(Stays, () => whale.MoveY(Deep, 0.8f, local: true).Ease(Ease.QuadIn).Then(() => Object.Destroy()));
    }
}
