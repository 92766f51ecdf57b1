namespace Places.Games.Puzzles.Match3DGame;

/// <summary>
/// The room, seen from above: floor, mat, the centipede's runner, and walls that nobody sees. Music comes through the door of the dancing hall, softly until it opens.
/// </summary>
sealed class Cloakroom
{
    /// <summary>What belongs to Zuri at the left edge, to the bench at the upper one and to the centipede at the lower one.</summary>
    const float Aside = 2.15f, Bench = 0.55f, Runner = 1.4f;
    /// <summary>Walls are higher than things are held.</summary>
    const float WallHigh = 6;

    readonly float left, right, high;
    readonly Speaker music;
    readonly Sprite light;
    readonly SceneObject lamps;

    public SceneObject Floor { get; }
    public SceneObject Mat { get; }
    /// <summary>Where the shoes fall from.</summary>
    public (SceneObject Left, SceneObject Right, SceneObject Back, SceneObject Forward, SceneObject Down, SceneObject Up) Box { get; }
    public (SceneObject Left, SceneObject Right, SceneObject Up, SceneObject Down, SceneObject Removable) Walls { get; }
    /// <summary>The middle of the runner, and its length.</summary>
    public Vector3 RunnerAt { get; }
    public float RunnerLong { get; }
    /// <summary>The way around the room.</summary>
    public Rail Round { get; }

    public Cloakroom(Scene scene, Vector3 at, float wide, float high)
    {
        (left, right, this.high) = (-wide / 2, wide / 2, high);
        Floor = scene.Put("Cloakroom");
        Floor.Position = at;
        Floor.Add<BoxShape>(b => (b.Center, b.Size, b.Pickable) = (new(0, -1, 0), new(20, 2, 12), false));

        Lie(Pictures.CloakroomFloor, 0, 0, -1000);
        Lie(Pictures.DanceSteps, left + 1.1f, 1.05f, -999);
        light = Lie(Pictures.CloakroomLight, right - 2.6f, high / 2, -998);
        Lie(Pictures.CloakroomBench, right - 1.8f, high / 2, -996);
        var runner = Lie(Pictures.CloakroomRunner, (left + Aside + right) / 2, (Runner - high) / 2, -997);
        (RunnerAt, RunnerLong) = (runner.Object.LocalPosition with { Y = 0.1f }, right - left - Aside);
        (runner.Filling, runner.DrawnSize) = (Filling.Sliced, new Vector2(RunnerLong - 0.1f, Runner) / runner.Object.LocalScale.X);
        Mat = new("Mat", Floor) { LocalPosition = new(0, 0, 0.5f) };
        Lie(Pictures.CloakroomMat, 0, 0, -995, Mat);
        Mat.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger, b.Pickable) = (new(0, WallHigh / 2, 0), new(1.35f, WallHigh, 1.1f), true, false));

        var middle = new Vector3((left + 3.9f + right - 0.4f) / 2, 0, (Runner - Bench) / 2);
        var half = new Vector3(MathF.Min(2.1f, (right - left - 4.3f) / 2), 0, 1.62f);
        // On a narrow screen the shoes need more layers.
        var top = half.X < 2.1f ? 4.1f : 2.5f;
        Box = (Mark("Left", middle with { X = middle.X - half.X }), Mark("Right", middle with { X = middle.X + half.X }), Mark("Back", middle with { Z = middle.Z - half.Z }),
            Mark("Forward", middle with { Z = middle.Z + half.Z }), Mark("Down", middle), Mark("Up", middle with { Y = top }));
        Walls = (Wall("LeftWall", new(Aside / 2 - 0.5f, 0, 0), new(Aside + 1, WallHigh, 12)), PutRightWall(),
            Wall("UpWall", new(0, 0, 0.5f - Bench / 2), new(20, WallHigh, Bench + 1)), Wall("DownWall", new(0, 0, Runner / 2 - 0.5f), new(20, WallHigh, Runner + 1)), PutFence(middle, half));
        // However wildly somebody throws a shoe, it stays in the room.
        Wall("Ceiling", new(0, (WallHigh + 1) / 2, 0), new(20, 1, 12));
        Round = PutRound();

        scene.Put("Lamp").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.14f, 0.98f, 0.8f), new(52, 24, 0)));
        scene.Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.74f, 0.62f, 0.82f)));
        music = scene.Put("Music").AddMusic(Sounds.DancingSchool, 0.22f);
        lamps = PutLamps();
    }

    SceneObject Mark(string name, Vector3 place) => new(name, Floor) { LocalPosition = place };

    SceneObject PutRightWall()
    {
        var wall = Wall("RightWall", new(1, 0, 0), new(2, WallHigh, 12));
        // Nothing hides under the parents' button.
        Thicken(wall, new(-0.4f, 0, high / 2 - 0.4f), new(0.9f, WallHigh, 1.1f));
        return wall;
    }

    /// <summary>Walls around the heap, as high as the place from which the shoes fall.</summary>
    SceneObject PutFence(Vector3 middle, Vector3 half)
    {
        var fence = Mark("Fence", middle with { Y = 4 });
        foreach (var side in new[] { 1, -1 })
        {
            Thicken(fence, new(side * (half.X + 0.6f), 0, 0), new(1, 8, 6));
            Thicken(fence, new(0, 0, side * (half.Z + 0.6f)), new(6, 8, 1));
        }
        return fence;
    }

    /// <summary>A way between Zuri, the bench and the runner, with a bend in each long side.</summary>
    Rail PutRound()
    {
        var (a, b, c, d) = (left + Aside + 0.75f, right - 1, 0.9f - high / 2, high / 2 - 1.4f);
        ReadOnlySpan<Vector2> corners = [new(a + 0.6f, c), new(a, 0), new(a + 0.6f, d), new((a + b) / 2, d - 0.7f), new(b - 0.6f, d), new(b, 0), new(b - 0.6f, c), new((a + b) / 2, c + 0.6f)];
        var places = new Vector3[corners.Length];
        for (var i = 0; i < places.Length; i++) places[i] = Floor.Position + new Vector3(corners[i].X, 0.1f, corners[i].Y);
        return Rail.Smooth(places, closed: true);
    }

    Sprite Lie(string picture, float x, float z, int order, SceneObject? under = null)
    {
        var thing = new SceneObject(picture, under ?? Floor) { LocalPosition = new(x, 0.005f, z), LocalAngles = new(90, 0, 0), LocalScale = new(high / 10.8f) };
        return thing.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(picture), order));
    }

    SceneObject Wall(string name, Vector3 middle, Vector3 size)
    {
        var wall = new SceneObject(name, Floor) { LocalPosition = new(0, WallHigh / 2, 0) };
        Thicken(wall, middle, size);
        return wall;
    }

    static void Thicken(SceneObject wall, Vector3 middle, Vector3 size) => wall.Add<BoxShape>(b => (b.Center, b.Size, b.Pickable) = (middle, size, false));

    /// <summary>Coloured spots of light that wander over the floor as soon as there is dancing.</summary>
    SceneObject PutLamps()
    {
        var all = new SceneObject("Lamps", Floor) { Active = false };
        var colors = new[] { "#FF8FC0", "#FFD23F", "#7FE3FF", "#B6F07A", "#C9A2FF" };
        for (var i = 0; i < 14; i++)
        {
            var spot = Lie(Pictures.Glow, World.Looks.Float(left, right), World.Looks.Float(-high / 2, high / 2), -990, all);
            (spot.Tint, spot.Glow) = (Color.Of(colors[i % colors.Length]).Fade(0.55f), 0.6f);
            spot.Object.MoveBy(new(World.Looks.Float(-2, 2), 0, World.Looks.Float(-1.5f, 1.5f)), World.Looks.Float(1.2f, 2)).Ease(Ease.SineBoth).Loop(back: true);
        }
        return all;
    }

    /// <summary>The hall is free: light and music fill the cloakroom.</summary>
    public void OpenDoor()
    {
        lamps.Active = true;
        light.Object.ScaleTo(light.Object.LocalScale * 1.6f, 0.8f).Ease(Ease.BackOut);
        music.Object.Value(music.Volume, 0.9f, 0.8f, loud => music.Volume = loud);
    }
}
