namespace Places.Stories.NumberBoxes;

/// <summary>A cardboard box on a rope, with its number. The last one is big enough for a friend.</summary>
static class MovingBox
{
    static readonly AnimatorPlan Opens = AnimatorPlan.Answers("MovingBox", new Clip("open", 0.9f)
        .Key(0, "").Key(0.15f, "Self squash.14").Key(0.3f, "Left z-70, Right z70, Self squash-.1", Ease.QuadOut).Key(0.42f, "Left z-150, Right z150, Self squash.05")
        .Key(0.55f, "Left z-135, Right z135, Self z3").Key(0.65f, "Left z-140, Right z140, Self z-3").Key(0.9f, "Left z-140, Right z140, Self size1.08"));

    public static NumbersBoxController Put(Scene scene, int number, Vector3 place, IReadOnlyList<Picture?> digits, IReadOnlyList<SceneObject> contents)
    {
        var big = number == contents.Count;
        var size = big ? new Vector3(1.5f, 1.2f, 1.15f) : new Vector3(0.52f + number * 0.022f, 0.46f + number * 0.02f, 0.46f);
        var all = new SceneObject($"Box{number}", scene.Put("Rope")) { Position = place with { Y = -0.03f }, Active = false };
        all.Add<Speaker>(s => s.Sound = Media.Find<Sound>(Sounds.FXUnique_Adventure1_stuck_pop));
        all.Add<Line>(l => (l.Own, l.Width, l.Tint, l.Points) = (true, 0.025f, Color.Of("#E9D6A8"), [new(0, size.Y, 0), new(0, 8, 0)]));

        var box = new SceneObject("Closed", all);
        Card("Card", box, size, new(0, size.Y / 2, 0), "#DDA45F");
        Card("Tape", box, new(0.1f, size.Y * 0.24f, 0.01f), new(0, size.Y * 0.88f, -size.Z / 2 - 0.004f), "#F3DDAE", ink: 0);
        foreach (var side in new[] { -1, 1 })
        {
            var lid = new SceneObject(side < 0 ? "Left" : "Right", box) { LocalPosition = new(side * size.X / 2, size.Y, 0) };
            Card("Flap", lid, new(size.X / 2, 0.02f, size.Z), new(-side * size.X / 4, 0.012f, 0), "#E9B774");
        }
        new SceneObject("Number", box) { LocalPosition = new(0, size.Y * 0.46f, -size.Z / 2 - 0.015f) }.Add<Sprite>();
        box.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, size.Y / 2, 0), size * 1.1f));
        box.Add<InteractableObject>();
        box.Answers(number % 2 == 0 ? Sounds.Knock_1 : Sounds.Knock_3);
        box.Add<Shadow>(s => s.Size = new(size.X * 1.3f, size.Z * 1.3f));

        var spawn = contents[number - 1].Parent!;
        spawn.Active = false;
        var puff = new SceneObject("Puff", all) { LocalPosition = new(0, size.Y / 2, -0.2f), Active = false };
        puff.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Puff);
            p.Bursts = [(0, big ? 26 : 12)];
            p.Loop = false;
            p.Order = 30;
            p.PlaysItself = false;
            (p.Shape, p.Speed, p.Drag, p.Life) = (EmitShape.Fan(360, size.X * 0.3f), (0.5f, 1.2f), 3, (0.4f, 0.8f));
            (p.Size, p.SizeOverLife, p.Colors) = ((0.25f, 0.5f), Curve.Smooth((0, 0.6f), (0.3f, 1), (1, 0)), [Color.Of("#FFF6E4"), Color.Of("#F3DDAE")]);
        });
        return all.Add<NumbersBoxController>(b =>
        {
            (b.number, b.box, b.boxSkins, b.contentObjects) = (number, box, digits, contents);
            (b.spawnPosition, b.effect, b.animator) = (spawn, puff, box.Add<Animator>(a => a.Plan = Opens));
        });
    }

    static void Card(string name, SceneObject under, Vector3 size, Vector3 place, string colour, float ink = 4) => under.Show(name, Forms.Box(size, 0.012f), place, colour, ink);
}
