using Game.Video;
using Places.House;

namespace Places.Television;

/// <summary>
/// The meadow before the friends' house, and the bare white room that a block may want instead. On the meadow it is as late as outside the windows at home. When a film
/// begins it gets dark, as in a cinema.
/// </summary>
static class FilmMeadow
{
    static readonly AnimatorPlan House = AnimatorPlan.Answers("House",
        new Clip("Hugs", 1.1f).Key(0, Pose.Rest).Key(0.12f, "Self squash.14", Ease.QuadOut).Key(0.3f, "Self squash-.12 z2").Key(0.48f, "Self squash.08 z-2").Key(0.66f, "Self squash-.05 z1.5").Key(0.86f, "Self squash.03 z-.6").Key(1.1f, Pose.Rest),
        new Clip("Sad", 2.4f).Key(0, Pose.Rest).Key(0.7f, "Self squash.12 z-2", Ease.SineBoth).Key(1.6f, "Self squash.12 z-2.4").Key(2.4f, Pose.Rest, Ease.SineBoth));

    public static void Put(Scene scene)
    {
        // Of two skies that are on the first one counts. The dresser switches this one off.
        var whiteSky = scene.Put("White sky");
        whiteSky.Add<Sky>(s => s.Look = new(Color.Of("#FDFBFF"), Color.Of("#F4F0FF"), Color.Of("#FFFFFF")) { SunSize = 0 });
        var sky = scene.Put("Sky").Add<Sky>();
        var lights = HouseLook.Light(scene);
        // At home a lamp helps the low sun. Here it must be enough.
        if (HouseLook.Now == Daytime.Evening) (lights[0].Color, lights[1].Color) = (new(1.08f, 0.9f, 0.82f), new(0.64f, 0.56f, 0.68f));

        var whiteGround = scene.Put("White ground");
        whiteGround.Active = false;
        whiteGround.Show("Paper", Forms.Ground(80, 60), new(0, -0.03f, 20), "#FFFFFF", ink: 0, glow: 0.6f);
        var meadow = scene.Put("Meadow");
        Outdoors.House(meadow, night: true);
        var house = meadow.Find("House")!;
        house.MoveUnder(null);
        house.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 2, 1), new(5.6f, 4, 2), true));
        house.Add<Animator>(a => a.Plan = House);
        house.Add<InteractableObject>();
        house.Add<Giggles>();
        scene.Put("Cinema").Add<CinemaLight>(c =>
        {
            (c.Sky, c.Sun, c.Air) = (sky, lights[0], lights[1]);
            (c.Meadow, c.House, c.Fireflies) = (meadow, house, Fireflies(scene.Put("Fireflies")));
        });

        scene.Put("House's mood").Add<VideoSceneHouseController>(h =>
            (h.house, h.animator, h.partsToHide) = (house.Get<InteractableObject>(), house.Get<Animator>(), [.. house.Children.Where(part => part.Name is "Box" or "Flower" or "Lamp")]));
        scene.Put("Dresser").Add<VideoSceneChanger>(c =>
        {
            (c.whiteSky, c.whiteGround) = (whiteSky, whiteGround);
            (c.grassGround, c.house) = (meadow, house);
        });
    }

    static ParticleSource Fireflies(SceneObject swarm) => swarm.Add<ParticleSource>(p =>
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
