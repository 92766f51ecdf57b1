using Game.Video;

namespace Places.Television;

/// <summary>The meadow before the friends' house at night, and the bare white room that a block may want instead.</summary>
static class SummerNight
{
    static readonly AnimatorPlan House = AnimatorPlan.Answers("House",
        new Clip("Hugs", 1.1f).Key(0, Pose.Rest).Key(0.12f, "Self squash.14", Ease.QuadOut).Key(0.3f, "Self squash-.12 z2").Key(0.48f, "Self squash.08 z-2").Key(0.66f, "Self squash-.05 z1.5").Key(0.86f, "Self squash.03 z-.6").Key(1.1f, Pose.Rest),
        new Clip("Sad", 2.4f).Key(0, Pose.Rest).Key(0.7f, "Self squash.12 z-2", Ease.SineBoth).Key(1.6f, "Self squash.12 z-2.4").Key(2.4f, Pose.Rest, Ease.SineBoth));

    public static void Put(Scene scene)
    {
        // Of two skies that are on the first one counts. The dresser switches this one off.
        var whiteSky = scene.Put("White sky");
        whiteSky.Add<Sky>(s => s.Look = new(Color.Of("#FDFBFF"), Color.Of("#F4F0FF"), Color.Of("#FFFFFF")) { SunSize = 0 });
        scene.Put("Sky").Add<Sky>(s => s.Look = SkyLook.Night with { SunPlace = new(-13, 10), SunSize = 1.6f });
        scene.Put("Moonlight").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.06f, 0.94f, 0.98f), new(42, 34, 0)));
        scene.Put("Air").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.5f, 0.42f, 0.6f)));

        var whiteGround = scene.Put("White ground");
        whiteGround.Active = false;
        whiteGround.Show("Paper", Forms.Ground(80, 60), new(0, -0.03f, 20), "#FFFFFF", ink: 0, glow: 0.6f);
        var meadow = scene.Put("Meadow");
        Outdoors.House(meadow, night: true);
        // The friends shall be as bright as by day, but lawn and house lie in the dark.
        foreach (var name in new[] { "Far", "Behind", "Lawn" }) Dim(name, new(0.42f, 0.54f, 0.86f));
        foreach (var name in new[] { "Wall", "Roof", "Door" }) Dim(name, new(0.72f, 0.68f, 0.92f));

        void Dim(string name, Color air) => meadow.Find(name)!.Get<Model>()!.Own().Color *= air;
        var house = meadow.Find("House")!;
        house.MoveUnder(null);
        house.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 2, 1), new(5.6f, 4, 2), true));
        house.Add<Animator>(a => a.Plan = House);
        house.Add<InteractableObject>();
        house.Add<Giggles>();
        Fireflies(scene.Put("Fireflies"));

        scene.Put("House's mood").Add<VideoSceneHouseController>(h =>
            (h.house, h.animator, h.partsToHide) = (house.Get<InteractableObject>(), house.Get<Animator>(), [.. house.Children.Where(part => part.Name is "Box" or "Flower" or "Lamp")]));
        scene.Put("Dresser").Add<VideoSceneChanger>(c =>
        {
            (c.whiteSky, c.whiteGround) = (whiteSky, whiteGround);
            (c.grassGround, c.house) = (meadow, house);
        });
    }

    static void Fireflies(SceneObject swarm) => swarm.Add<ParticleSource>(p =>
    {
        (p.Object.Position, p.Picture) = (new(0, 1, 1.6f), Media.Find<Picture>(Pictures.Dot));
        (p.Rate, p.Life, p.Ahead) = (4, (4, 7), 6);
        (p.Speed, p.Shape) = ((0.02f, 0.12f), EmitShape.Box(7, 1.8f));
        (p.Size, p.Tint, p.Glow) = ((0.025f, 0.06f), Color.Of("#FFF2A8"), 0.6f);
        p.SizeOverLife = Curve.Smooth((0, 0), (0.3f, 1), (0.5f, 0.4f), (0.7f, 1), (1, 0));
    });

    /// <summary>It is ticklish.</summary>
    sealed class Giggles : Component
    {
        public override void OnStart() => Object.Get<InteractableObject>()!.OnInteractableInput += Laugh;

        void Laugh(InputType type, InteractableObject house)
        {
            if (type == InputType.Click) (Object.Get<Speaker>() ?? Object.Add<Speaker>(s => s.Pitch = 0.7f)).PlayOnce(Media.Find<Sound>(World.Looks.Likely(0.5f) ? Sounds.Giggle_2 : Sounds.Giggle_3));
        }
    }
}
