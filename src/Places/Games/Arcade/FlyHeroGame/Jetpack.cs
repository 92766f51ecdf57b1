using Game.Characters.Looks;
using Game.Effects;
using Places.Games.Arcade.FlyHeroGame.Flight;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>Two bottles of shampoo on his back. Foam shoots out of them in the colour of the shampoo.</summary>
static class Jetpack
{
    public static readonly string[] Colors = ["red", "blue", "purple"];
    static readonly Color[][] Foam =
    [
        [.. "#FF8A94 #FFC2B0 #FFFFFF #FF6F86".Split(' ').Select(Color.Of)],
        [.. "#7CC8FF #BFEBFF #FFFFFF #5AA8F5".Split(' ').Select(Color.Of)],
        [.. "#C79BFF #E8CFFF #FFFFFF #A877F0".Split(' ').Select(Color.Of)]
    ];
    static readonly string[] Shampoo = ["#F2485F", "#3F9BEF", "#9A62E8"];

    /// <summary>Lets out all the shampoo that is left, in all colours.</summary>
    const string Empties = "Empties";
    static readonly AnimatorPlan Plan = new AnimatorPlan("Jetpack").Triggers(Empties).State("Flies").State(Empties).Enter(Empties).Mark<FlyHeroGameJetpackBonusEffectControl>();

    public static FlyHeroGameFlyEffectSetter Put(SceneObject on, SceneObject flier, FlyHeroGameFlyEffect control)
    {
        var back = flier.Find(Bone.Chest)!;
        var pack = new SceneObject("Jetpack", back) { LocalPosition = new(0, 0.05f, -0.2f), Active = false };
        var jets = Colors.Select((color, i) =>
        {
            // The bottles belong to their jet: both appear together.
            var bottles = new SceneObject(color, pack) { Active = false };
            foreach (var side in new[] { -1, 1 })
            {
                bottles.Show("Bottle", Forms.Capsule(0.085f, 0.34f, 20), new(side * 0.09f, 0, 0), Shampoo[i]);
                bottles.Show("Label", Forms.Cylinder(0.088f, 0.09f), new(side * 0.09f, 0.01f, 0), "#FFF6E8", ink: 0);
                bottles.Show("Cap", Forms.Cone(0.065f, 0.09f, 0.04f), new(side * 0.09f, -0.2f, 0), "#FFD35E");
            }
            var jet = bottles.Add<ParticleSource>(p => Jet(p, Foam[i], 46, (0.14f, 0.34f)));
            var rest = new SceneObject("Rest", bottles) { Active = false };
            rest.Add<ParticleSource>(p =>
            {
                Jet(p, [.. Foam.SelectMany(colors => colors)], 70, (0.16f, 0.4f));
                (p.PlaysItself, p.Speed) = (true, (1, 3));
            });
            rest.Add<Speaker>(s => (s.Sound, s.Volume, s.PlaysItself) = (Media.Find<Sound>(Sounds.Foam_1), 0.5f, true));
            bottles.Add<FlyHeroGameJetpackEffectsBank>(b => (b.FirstEffect, b.SecondEffect) = (jet, rest));
            bottles.Add<Animator>(a => a.Plan = Plan);
            return jet;
        }).ToArray();
        return on.Add<FlyHeroGameFlyEffectSetter>(s =>
        {
            s.flyEffectControl = control;
            s.jetpack = pack;
            s.redJetpackEffect = jets[0];
            s.blueJetpackEffect = jets[1];
            s.purpleJetpackEffect = jets[2];
        });
    }

    /// <summary>The end of a flight. Who flies without a jetpack has nothing to empty.</summary>
    public static void Empty(SceneObject flier) => flier.GetBelow<FlyHeroGameJetpackEffectsBank>()?.Object.Get<Animator>()!.Fire(Empties);

    /// <summary>Foam that stays behind in the air.</summary>
    public static void Jet(ParticleSource p, IReadOnlyList<Color> colors, float rate, Between size)
    {
        (p.Pictures, p.Colors, p.PlaysItself, p.Order) = ([Media.Find<Picture>(Pictures.Puff)!, Media.Find<Picture>(Pictures.SoapBubble)!], colors, false, -5);
        p.Rate = rate;
        p.Life = (0.5f, 1.1f);
        p.Shape = EmitShape.Fan(360, 0.1f);
        p.Speed = (0.2f, 0.8f);
        p.Drag = 1.5f;
        p.Sway = 0.1f;
        (p.Size, p.SizeOverLife, p.Pull) = (size, Curve.Smooth((0, 0.4f), (0.25f, 1), (0.8f, 1.1f), (1, 0)), new(0, 0.5f, 0));
    }
}
