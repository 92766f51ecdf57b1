using Game.Sets;

namespace Game.Edu.Places;

/// <summary>Landscapes of single exercises, in place of the one that their data name. Like those, they are calm in the middle.</summary>
static class Sceneries
{
    static Action<SceneObject> WithClouds(Action<SceneObject> put) => land =>
    {
        put(land);
        Clouds.Put(new("Clouds", land));
    };

    public static readonly Action<SceneObject> Town = WithClouds(PutTown), Sea = WithClouds(PutSea), Beach = WithClouds(PutBeach), Forest = WithClouds(static land => PutForest(land, snow: false)), Snow = WithClouds(static land => PutForest(land, snow: true)), Treetops = WithClouds(PutTreetops),
        Savannah = WithClouds(Landscapes.Savannah), Jungle = WithClouds(Landscapes.Jungle);

    /// <summary>A street of narrow houses with lit windows.</summary>
    static void PutTown(SceneObject land)
    {
        Outdoors.Ground(land, "Pavement", new(0, -0.03f, 6), 60, 20, static (_, _) => 0, "#C9BFD6", "#E2DAE6");
        string[] walls = ["#FFC9A8", "#BFE3DA", "#FFE3A3", "#D9C6F2", "#FFB9BF", "#C3DDF5"], roofs = ["#C9615A", "#5A7FB0", "#8A6BB8"];
        var cat = Dweller.Put(land, Dwellers.Cat, 1.25f, Sounds.Meow_1);
        for (var i = 0; i < 10; i++)
        {
            var (x, high) = (-9.9f + i * 2.2f, 3 + i * 7 % 4 * 0.42f);
            var house = new SceneObject("House", land) { LocalPosition = new(x, 0, 9) };
            house.Show("Wall", Forms.Box(new(2.12f, high, 1.6f), 0.05f), new(0, high / 2, 0.8f), walls[i % walls.Length]);
            house.Show("Roof", Forms.Extruded([new(-1.2f, 0), new(1.2f, 0), new(0, 1.1f)], 1.8f, 0.06f), new(0, high, 0.8f), roofs[i % roofs.Length]);
            for (var w = 0; w < 4; w++)
            {
                var lit = (i * 3 + w) % 4 != 0;
                house.Show("Window", Forms.Box(new(0.52f, 0.66f, 0.08f), 0.04f), new(w % 2 * 0.9f - 0.45f, 1.75f + w / 2 * 1f, -0.02f), lit ? "#FFE08A" : "#7F93B8", ink: 3, glow: lit ? 0.7f : 0);
            }
            house.Show("Door", Forms.Capsule(0.26f, 1.1f), new(i % 2 * 0.8f - 0.4f, 0.4f, 0), roofs[(i + 1) % roofs.Length], ink: 3).LocalScale = new(1, 1, 0.3f);
            // On the sill of an upper window.
            cat.Owns(house, new(i % 2 * 0.9f - 0.45f, 2.42f, -0.25f), Sounds.Knock_1);
            house.Get<Springy>()!.Give = 0.04f;
        }
    }

    static void Water(SceneObject land, float from, string color)
    {
        land.Show("Water", Forms.Box(new(160, 0.02f, 90), 0.005f), new(0, -0.12f, from + 45), color, ink: 0, glow: 0.25f);
        for (var i = 0; i < 22; i++)
        {
            var glint = land.Show("Glint", Forms.Box(new(World.Looks.Float(0.6f, 2.4f), 0.01f, 0.06f), 0.004f), new(World.Looks.Float(-12, 12), -0.1f, from + 0.6f + i * i * 0.06f), "#E4F7FF", ink: 0, glow: 0.8f);
            glint.MoveBy(new(World.Looks.Float(0.4f, 0.9f), 0, 0), World.Looks.Float(3, 5)).Ease(Ease.SineBoth).Loop(back: true);
        }
    }

    static SceneObject Lighthouse(SceneObject land, float x, float z, float size)
    {
        var tower = new SceneObject("Lighthouse", land) { LocalPosition = new(x, 0, z), LocalScale = new(size) };
        Growth.Put(tower, Growth.Rock("#8E86A6", "#BDB4CE"), 0, 0, 2.4f);
        for (var i = 0; i < 5; i++) tower.Show("Ring", Forms.Cone(0.62f - i * 0.07f, 0.72f, 0.55f - i * 0.07f, around: 28), new(0, 0.9f + i * 0.7f, 0), i % 2 == 0 ? "#F4604F" : "#FFF6EA", ink: 3);
        tower.Show("Lamp", Forms.Cylinder(0.24f, 0.5f, around: 20), new(0, 4.5f, 0), "#FFE27A", ink: 3, glow: 0.9f);
        tower.Show("Cap", Forms.Cone(0.4f, 0.4f, around: 20), new(0, 4.95f, 0), "#C4453C", ink: 3);
        // Three flashes, as at sea. Only the tower feels a finger, not its light.
        SceneObject beams = null!;
        tower.Answers(Sounds.Foghorn, () => beams.Value(0, 3, 2.4f, share => beams.LocalScale = new(1, MathF.Pow(MathF.Sin(share * MathF.PI), 2), 1)).Ease(Ease.Linear));
        beams = new("Beams", tower) { LocalPosition = new(0, 4.5f, -0.1f), LocalScale = new(1, 0, 1) };
        foreach (var side in new[] { -1, 1 })
            beams.Show("Beam", Forms.Extruded([new(0, 0.1f), new(0, -0.1f), new(side * 16, -1.7f), new(side * 16, 1.7f)], 0.02f, 0.001f), default, "#FFF3B8", ink: 0, glow: 1).Get<Model>()!.Material.Color = Color.Of("#FFF3B8") with { A = 0.6f };
        return tower;
    }

    /// <summary>A pier, and nothing but sea behind it.</summary>
    static void PutSea(SceneObject land)
    {
        Water(land, 1, "#3FA9DC");
        land.Show("Pier", Forms.Box(new(40, 0.16f, 8), 0.02f), new(0, -0.1f, 0.6f), "#D9A066", ink: 4);
        for (var i = 0; i < 44; i++) land.Show("Gap", Forms.Box(new(0.025f, 0.01f, 8), 0.002f), new(-11 + i * 0.5f, -0.015f, 0.6f), "#B27A48", ink: 0);
        for (var i = 0; i < 7; i++)
        {
            var post = land.Show("Post", Forms.Cylinder(0.11f, 0.75f, around: 14), new(-6 + i * 2, 0.25f, 4.5f), "#B27A48", ink: 4);
            post.Show("Rope", Forms.Cylinder(0.13f, 0.12f, around: 14), new(0, 0.2f, 0), "#FFF1D2", ink: 2);
        }
        Lighthouse(land, 5.9f, 17, 0.8f);
        Outdoors.Ground(land, "Island", new(-16, -0.4f, 48), 40, 16, (x, z) => 3.2f * Forms.Hill(x, z, 7), "#7FC38B", "#BFE0A0");
    }

    /// <summary>Sand, sea and a parasol.</summary>
    static void PutBeach(SceneObject land)
    {
        Water(land, 6, "#48BDE0");
        Outdoors.Ground(land, "Sand", new(0, -0.03f, 0), 60, 14, static (_, _) => 0, "#EBCB86", "#FCEBB8");
        var parasol = new SceneObject("Parasol", land) { LocalPosition = new(-1.7f, 0, 7.4f), LocalAngles = new(0, 0, 9) };
        parasol.Show("Pole", Forms.Cylinder(0.04f, 2.3f, around: 10), new(0, 1.1f, 0), "#FFF6EA", ink: 3);
        var cloth = new SceneObject("Cloth", parasol) { LocalPosition = new(0, 2.15f, 0) };
        for (var i = 0; i < 3; i++) cloth.Show("Ring", Forms.Cone(1.2f - i * 0.38f, 0.2f, 0.84f - i * 0.38f, around: 32), new(0, i * 0.2f, 0), i % 2 == 0 ? "#FF6F6A" : "#FFF6EA", ink: 3);
        // It shuts, and pops open again.
        parasol.Answers(Sounds.Card_Close, () => cloth.ScaleTo(new Vector3(0.25f, 1.7f, 0.25f), 0.25f).Ease(Ease.SineOut).Then(() =>
        {
            parasol.PlayOnce(Sounds.Pop_1);
            cloth.ScaleTo(1, 0.5f).Delay(0.3f).Ease(Ease.BackOut);
        }));
        // Its shadow ends where the sea begins.
        Growth.Put(land, Growth.Palm, 3.9f, 6.7f, 1.7f).Get<Shadow>()!.Size = new(0.5f, 0.15f);
        foreach (var (x, z, color) in new[] { (-6f, 16f, "#FF8A6A"), (2.5f, 24, "#FFD35E") })
        {
            var boat = new SceneObject("Boat", land) { LocalPosition = new(x, 0, z) };
            boat.Show("Hull", Forms.Extruded([new(-0.9f, 0.35f), new(-0.6f, -0.1f), new(0.6f, -0.1f), new(0.9f, 0.35f)], 0.5f, 0.05f), default, color, ink: 3);
            boat.Show("Sail", Forms.Extruded([new(-0.1f, 0.5f), new(0.8f, 0.5f), new(-0.1f, 2.1f)], 0.04f, 0.02f), default, "#FFFFFF", ink: 3);
            boat.TurnBy(new(0, 0, 5), 1.7f).Ease(Ease.SineBoth).Loop(back: true);
        }
    }

    /// <summary>Trees in blossom. What grows before the friends would cover them.</summary>
    public static void Blossoms(SceneObject land)
    {
        Dawn.Put(land);
        // The nearest tree would stand right behind the child's things.
        land.Children.First(thing => thing.Name == "Tree").LocalPosition += new Vector3(0.4f, 0, 0);
        foreach (var flower in land.Children) if (flower.Name is "Flower" or "Dandelion") flower.Active = false;
    }

    /// <summary>The evening over the valley. The railing stands behind the guest.</summary>
    public static void Balcony(SceneObject land)
    {
        Terrace.Put(new("Terrace", land) { LocalScale = new(1, 1, 1.75f) });
        // The moon sleeps behind the hills, and snores when it is poked.
        var moon = new SceneObject("Moon", land) { Position = Camera.Main!.FromView(new(0.43f, 0.76f, 70)), LocalScale = new(2) };
        moon.Show("Face", Forms.Ball(1.5f, 40), default, "#FFF0BE", ink: 0, glow: 0.9f);
        foreach (var side in new[] { -1, 1 })
        {
            moon.Show("Lid", Terrace.Arc(0.28f, 0.05f), new(side * 0.55f, 0.1f, -1.42f), "#B98A5A", ink: 0);
            moon.Show("Cheek", Forms.Ball(0.2f, 14), new(side * 0.85f, -0.35f, -1.2f), "#FFC9A0", ink: 0, glow: 0.8f).LocalScale = new(1, 0.7f, 0.3f);
        }
        moon.Show("Mouth", Forms.Ball(0.13f, 14), new(0, -0.45f, -1.42f), "#B98A5A", ink: 0).LocalScale = new(1, 1, 0.3f);
        moon.Answers(Sounds.Snore);
    }

    /// <summary>The meadow before the house, with apples to shake down.</summary>
    public static void Meadow(SceneObject land)
    {
        Outdoors.Land(land);
        foreach (var tree in land.Children.Where(thing => thing.Name == "Tree").ToList()) Fruit.Hang(tree, "#F4574B", 0.11f, [new(-0.35f, 0.95f, -0.62f), new(0.1f, 1.2f, -0.7f), new(0.4f, 0.85f, -0.6f)]);
    }

    /// <summary>The friends' house. Who knocks wakes somebody: the windows light up, and he knocks back.</summary>
    public static void House(SceneObject land)
    {
        Outdoors.House(land, night: false);
        var house = land.Find("House")!;
        Material[] panes = [.. house.Children.Where(part => part.Name == "Pane").Select(pane => pane.Get<Model>()!.Material)];
        house.Answers(Sounds.Knock_2, () =>
        {
            house.Value(0, 1, 2.6f, share =>
            {
                foreach (var pane in panes) Outdoors.LightPane(pane, share is > 0.12f and < 1 ? 1 : 0);
            });
            foreach (var knock in new[] { 0.7f, 0.9f, 1.1f }) house.Get<Springy>()!.After(knock, () => house.PlayOnce(Sounds.Knock_3, 0.7f));
        }).Get<Springy>()!.Give = 0.05f;
    }

    /// <summary>The friends' kitchen.</summary>
    public static void Room(SceneObject land)
    {
        // The guest stands before the wall.
        var room = new SceneObject("Room", land) { LocalPosition = new(-0.6f, 0, 2.2f), LocalScale = new(1.3f, 1.3f, 1) };
        Nursery.Floor(land);
        Nursery.Floor(new("Back", land) { LocalPosition = new(0, -0.002f, 5) });
        Nursery.Wall(room, night: false);
        var (window, shelf) = (room.Find("Window")!, room.Find("Shelf")!);
        // The wind comes in, and the ball hops on its shelf.
        window.Answers(Sounds.Whoosh_1, () =>
        {
            foreach (var curtain in window.Children.Where(part => part.Name == "Curtain")) curtain.PunchTurn(new(0, 0, curtain.LocalPosition.X < 0 ? -12 : 12), 1.6f);
        }).Get<Springy>()!.Give = 0.04f;
        shelf.Answers(Sounds.Boing_2, () => shelf.Find("Ball")!.PunchMove(new(0, 0.5f, 0), 1.2f));
    }

    /// <summary>A barn: boards, beams, bales of straw, and a round window with the moon.</summary>
    public static void Barn(SceneObject land)
    {
        const float back = 4.6f;
        land.Show("Floor", Forms.Box(new(24, 0.1f, 14), 0.01f), new(0, -0.08f, 0), "#D9AE6A", ink: 0);
        land.Show("Wall", Forms.Box(new(24, 8, 0.1f), 0.01f), new(0, 3.9f, back), "#A5644A", ink: 0);
        for (var i = 0; i < 27; i++) land.Show("Gap", Forms.Box(new(0.03f, 8, 0.02f), 0.002f), new(-7.8f + i * 0.6f, 3.9f, back - 0.06f), "#7F4638", ink: 0);
        foreach (var x in new[] { -4.1f, 0.4f, 4.9f }) land.Show("Post", Forms.Box(new(0.26f, 8, 0.26f), 0.03f), new(x, 3.9f, back - 0.2f), "#8A5138");
        land.Show("Beam", Forms.Box(new(24, 0.28f, 0.3f), 0.03f), new(0, 2.72f, back - 0.3f), "#8A5138");
        var window = new SceneObject("Window", land) { LocalPosition = new(-1.9f, 1.85f, back - 0.1f) };
        window.Show("Frame", Forms.Cylinder(0.72f, 0.1f, around: 40), default, "#FFEFD0").LocalAngles = new(90, 0, 0);
        window.Show("Night", Forms.Cylinder(0.6f, 0.12f, around: 40), new(0, 0, -0.02f), "#2E3A86", ink: 0, glow: 0.5f).LocalAngles = new(90, 0, 0);
        window.Show("Moon", Forms.Ball(0.2f, 20), new(0.15f, 0.15f, -0.1f), "#FFF0BE", ink: 0, glow: 1).LocalScale = new(1, 1, 0.2f);
        // A star falls past it.
        var star = window.Show("Star", Forms.Ball(0.07f, 14), default, "#FFFFFF", ink: 0, glow: 1);
        star.LocalScale = default;
        window.Answers(Sounds.Sparkle, () => star.Value(0, 1, 0.9f, share =>
        {
            star.LocalPosition = Vector3.Lerp(new(-0.42f, 0.36f, -0.15f), new(0.4f, -0.34f, -0.15f), share);
            star.LocalScale = new(MathF.Sin(share * MathF.PI));
        }));
        foreach (var (x, y, z, turn) in new[] { (3.5f, 0.3f, 3.6f, 8f), (4.6f, 0.3f, 3.5f, -6f), (4f, 0.88f, 3.6f, 3f), (-3.4f, 0.3f, 3.7f, -10f) })
        {
            var bale = land.Show("Bale", Forms.Box(new(1.05f, 0.58f, 0.7f), 0.08f), new(x, y, z), "#F0C95E");
            bale.LocalAngles = new(0, turn, 0);
            foreach (var side in new[] { -0.28f, 0.28f }) bale.Show("Cord", Forms.Box(new(0.05f, 0.6f, 0.72f), 0.02f), new(side, 0, 0), "#C9614E", ink: 0);
        }
    }

    /// <summary>Its snow slides off, and by and by there is new one.</summary>
    static void Snowy(SceneObject fir)
    {
        var falls = new SceneObject("Falls", fir) { LocalPosition = new(0, 1.1f, -0.4f) }.Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Picture, p.Shape) = (false, Media.Find<Picture>(Pictures.Puff), EmitShape.Box(0.9f, 0.9f));
            p.Speed = (0, 0.3f);
            p.Pull = new(0, -2.5f, 0);
            p.Life = (0.8f, 1.3f);
            p.Size = (0.2f, 0.42f);
            p.ColorOverLife = Gradient.Of("#FFFFFF #FFFFFF #FFFFFF00");
        });
        Material[] white = [.. fir.Children.Where(part => part.Name == "Branches").Skip(1).Select(part => part.Get<Model>()!.Material)];
        var (snow, green) = (white[0].Color, Color.Of("#4BA477"));
        fir.Answers(Sounds.SnowSlides, () =>
        {
            falls.Emit(26);
            fir.Value(0, 1, 6, share =>
            {
                foreach (var branches in white) branches.Color = Color.Lerp(green, snow, MathF.Max(0, share * 2 - 1));
            }).Ease(Ease.Linear);
        });
    }

    /// <summary>A clearing between firs.</summary>
    static void PutForest(SceneObject land, bool snow)
    {
        Outdoors.Ground(land, "Far", new(0, -1.2f, 66), 150, 60, (x, z) => 8 * Forms.Hill(x + 20, z, 12) + 11 * Forms.Hill(x - 12, z, 15), "#7D9BC0", "#C2D4E6");
        Outdoors.Ground(land, "Clearing", new(0, -0.03f, 12), 70, 32, static (_, _) => 0, snow ? "#D5E0F6" : "#5FA85C", snow ? "#FFFFFF" : "#9AD070");
        var owl = Dweller.Put(land, Dwellers.Owl, 1.3f, Sounds.OwlHoot);
        foreach (var (x, z, size) in new[] { (-5.9f, 9f, 1.5f), (-4.4f, 11, 1.9f), (-7.6f, 12, 2.3f), (5.4f, 9.5f, 1.8f), (7, 11, 2.3f), (3.9f, 13, 1.7f), (-2.4f, 17, 1.8f), (1, 20, 1.7f), (9.6f, 13, 2.2f) })
        {
            var fir = new SceneObject("Fir", land) { LocalPosition = new(x, 0, z), LocalScale = new(size) };
            fir.Show("Trunk", Forms.Cylinder(0.1f, 0.6f, around: 12), new(0, 0.2f, 0), "#8A5A3E", ink: 3);
            for (var i = 0; i < 3; i++) fir.Show("Branches", Forms.Cone(0.72f - i * 0.17f, 0.85f, 0.04f, 0.1f, 24), new(0, 0.8f + i * 0.46f, 0), snow && i > 0 ? "#F4F8FF" : i == 0 ? "#3C8F6B" : i == 1 ? "#4BA477" : "#62B987");
            fir.Add<Shadow>(s => s.Size = new Vector2(1.2f, 0.7f) * size);
            if (snow) Snowy(fir);
            else owl.Owns(fir, new(0, 1.1f, -0.62f), Sounds.Rustle);
        }
        if (!snow) Grass.Put(new("Grass", land), static (_, _) => -0.03f, 200);
    }

    /// <summary>High up: a branch as broad as a road, and the crowns of other trees below.</summary>
    static void PutTreetops(SceneObject land)
    {
        land.Show("Branch", Forms.Capsule(1.6f, 60), new(0, -1.62f, 0.4f), "#A9714B").LocalAngles = new(0, 0, 90);
        var cuckoo = Dweller.Put(land, Dwellers.Bird("cuckoo", "#6FB7E8", "#FFF1D6", "#3F7FC4", beak: 0.15f), 1.5f, Sounds.Cuckoo);
        foreach (var (x, y, z, size, color) in new[] { (-9f, -3.4f, 9f, 3f, "#5BB05A"), (-3.3f, -2.9f, 11, 3.2f, "#74C463"), (2.5f, -3.9f, 10, 3, "#5BB05A"), (8.5f, -2.2f, 9, 3.2f, "#74C463"), (-14, -4, 20, 5, "#8BCF8A"), (-4, -5, 24, 5, "#9AD89A"), (7, -5, 22, 5, "#8BCF8A"), (17, -4, 24, 5.5f, "#9AD89A") })
        {
            var tree = new SceneObject("Tree", land) { LocalPosition = new(x, y, z) };
            foreach (var (dx, dy, part) in new[] { (0f, 0f, 1f), (-0.75f, -0.25f, 0.75f), (0.75f, -0.2f, 0.8f) }) tree.Show("Crown", Forms.Ball(size * part, 28), new(dx * size, dy * size, 0), color);
            cuckoo.Owns(tree, new(0, size * 0.9f, -size * 0.3f), Sounds.Rustle);
        }
    }
}
