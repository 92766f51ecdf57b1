using Places.Garden.Props;

namespace Places.Garden.Building;

/// <summary>What Zuri dreams: a house puts itself together behind her, opens its eyes and hugs her. Then everything is white.</summary>
public sealed class DreamHouse : Component
{
    const float Size = 0.56f;

    static readonly AnimatorPlan Moves = new AnimatorPlan("Dream house").Triggers("WakeUp", "Hugs")
        .State("Asleep", new Clip("Asleep", 1.6f, loop: true).Key(0, "Eye* size.01, Arm* size.01").Key(0.8f, "Eye* size.01, Arm* size.01, Whole tall1.03"))
        .State("Awake", new Clip("Awake", 1.2f, loop: true).Key(0, "Lid* size.01, Arm* size.01").Key(0.6f, "Lid* size.01, Arm* size.01, Whole z2")).Enter("WakeUp", blend: 0.25f)
        .State("Hugging", new Clip("Hugging", 1, loop: true).Key(0, "Lid* size.01, Whole x8 z-2").Key(0.5f, "Lid* size.01, Whole x8 z2")).Enter("Hugs", blend: 0.4f);

    SceneObject haze = null!, stars = null!;
    Model before = null!, behind = null!;

    /// <summary>Stands a little before it.</summary>
    public SceneObject Dreamer { get; set; } = null!;
    public Camera Eye { get; set; } = null!;
    public AnimatedHouseController House { get; private set; } = null!;
    public HidingScene White { get; private set; } = null!;

    public override void OnWake()
    {
        // Far enough behind the dreamer for the house to stand between.
        var place = Eye.FromView(new(0.5f, 0.5f, Eye.ToView(Object.Position).Z + 1.6f));
        haze = Wall("Haze", place, "#DCC2FF", 30);
        behind = Wall("White behind", place - Eye.Object.Forward * 0.05f, "#FFFFFF", 30).Get<Model>()!;
        before = Wall("White before", Eye.FromView(new(0.5f, 0.5f, 1)), "#FFFFFF", 3).Get<Model>()!;
        stars = new("Stars", Object);
        for (var i = 0; i < 26; i++)
        {
            var star = stars.Show("Star", Forms.Ball(0.05f, 16), default, i % 3 == 0 ? "#FFFFFF" : "#FFF0A8", ink: 0, glow: 1);
            (star.Position, star.LocalScale) = (Eye.FromView(new(i * 0.618f % 1, 0.42f + i * 0.37f % 0.56f, Eye.ToView(place).Z - 0.2f)), new(0.5f + i % 4 * 0.3f));
        }
        House = Build();
        White = Object.Add<HidingScene>(w =>
        {
            w.HidingParts = stars;
            w.FadingParts = haze;
            w.FadingPartsRenderer = haze.Get<Model>();
            w.WhitePlane = before;
            w.WhiteBack = behind;
            (w.PlaneMaterial, w.BackMaterial) = (before.Material, behind.Material);
        });
        End();
    }

    SceneObject Wall(string name, Vector3 place, string color, float wide)
    {
        var wall = Object.Show(name, Forms.Box(new(wide, wide, 0.01f), 0.001f), default, color, ink: 0, glow: 1);
        (wall.Position, wall.Turn) = (place, Eye.Object.Turn);
        (wall.Get<Model>()!.Material.Gloss, wall.Get<Model>()!.Material.Rim) = (0, 0);
        return wall;
    }

    AnimatedHouseController Build()
    {
        var all = new SceneObject("Dream house", Object) { LocalPosition = new(0, 0, 0.85f), LocalScale = new(Size) };
        var whole = new SceneObject("Whole", all);
        SceneObject[] parts = [new("Walls", whole), new("Roof", whole), new("Chimney", whole)];
        foreach (var kit in HouseKit.Parts)
        {
            var part = new SceneObject(kit.Name, parts[kit.Name == "Roof" ? 1 : kit.Name == "Chimney" ? 2 : 0]) { LocalPosition = kit.Place };
            kit.Build(part);
        }
        foreach (var (side, name) in new[] { (-1, "Left"), (1, "Right") })
        {
            var eye = new SceneObject($"Eye{name}", parts[1]) { LocalPosition = new(side * 0.34f, 1.86f, -0.86f) };
            eye.Show("White", Forms.Ball(0.16f, 24), default, "#FFFFFF", ink: 3).LocalScale = new(1, 1.15f, 0.4f);
            eye.Show("Pupil", Forms.Ball(0.085f, 18), new(0, -0.04f, -0.05f), "#3B2A5E", ink: 0).LocalScale = new(1, 1.15f, 0.4f);
            eye.Show("Spark", Forms.Ball(0.03f, 10), new(0.03f, 0.02f, -0.09f), "#FFFFFF", ink: 0, glow: 1);
            var arm = new SceneObject($"Arm{name}", parts[2]) { LocalPosition = new(side * 0.95f, 0.48f, -0.5f) };
            arm.Show("Sleeve", Forms.Tube([default, new(side * 0.16f, -0.03f, -0.6f), new(side * 0.02f, -0.06f, -1.3f), new(-side * 0.55f, -0.08f, -1.62f)], static _ => 0.1f, 14), default, HouseKit.Green);
            arm.Show("Hand", Forms.Ball(0.16f, 20), new(-side * 0.6f, -0.08f, -1.64f), HouseKit.Yellow);
        }
        all.Add<Animator>(a => a.Plan = Moves);
        all.Add<Speaker>();
        foreach (var part in parts) part.Add<BumpEffect>();
        return all.Add<AnimatedHouseController>(h =>
        {
            (h.parts, h.character, h.replic) = ([.. parts], Dreamer, Voices.HouseForVavo_dream);
            (h.AppearSound, h.ClickSound, h.HugSound) = (Media.Find<Sound>(Sounds.Show), Media.Find<Sound>(Sounds.Boing_2), Media.Find<Sound>(Sounds.Giggle_2));
        });
    }

    public void Begin()
    {
        foreach (var thing in new[] { haze, stars, House.Object }) thing.Active = true;
        foreach (var part in House.parts) part.Active = false;
        haze.Value(0, 1, 0.8f, Show(haze.Get<Model>()!));
    }

    /// <summary>A finger may wake her up. Then the dream is over, too.</summary>
    public override void OnFrame()
    {
        if (House.Object.Active && !Dreamer.Get<CharacterAnimationController>()!.Animator.Flag(AnimatorNames.IsSleeping)) Clear();
    }

    /// <summary>The white disappears, and the real meadow is there again.</summary>
    public void Clear()
    {
        End();
        before.Enabled = true;
        Object.Value(1, 0, 0.8f, Show(before)).Then(End);
    }

    public void End()
    {
        before.Enabled = false;
        foreach (var thing in new[] { haze, stars, House.Object, behind.Object }) thing.Active = false;
    }

    static Action<float> Show(Model model) => share => model.Tint = Color.White.Fade(share);
}
