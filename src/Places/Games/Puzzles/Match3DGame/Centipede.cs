namespace Places.Games.Puzzles.Match3DGame;

/// <summary>
/// The owner of all the shoes, seen from above. He lies on his runner with a foot at each side of every ring, follows with his eyes what the child holds, and taps with each new
/// pair. At last he dances through the empty room.
/// </summary>
public sealed class Centipede : Component
{
    /// <summary>From ring to ring, and from the middle of a ring to its feet.</summary>
    public const float Ring = 0.38f, Foot = 0.41f;
    const float Neck = 0.52f;
    /// <summary>How fast he dances, and how fast he sways to the music.</summary>
    const float Speed = 1.5f, Beat = MathF.Tau;

    static readonly string[] Taps = [Sounds.Knock_1, Sounds.Knock_2, Sounds.Knock_3], Giggles = [Sounds.Giggle_1, Sounds.Giggle_2, Sounds.Giggle_3];

    readonly List<SceneObject> rings = [], feet = [];
    SceneObject head = null!, eyes = null!;
    float danced = -1, giggles;
    int worn;

    /// <summary>He has as many rings as there are pairs in the heap, and looks at what the child holds.</summary>
    public Match3DGameController Game { get; set; } = null!;
    /// <summary>How long his runner is.</summary>
    public float Room { get; set; }
    /// <summary>The way on which he dances, around the room.</summary>
    public Rail Floor { get; set; } = null!;

    public override void OnStart()
    {
        head = CentipedeLook.Head(Object);
        eyes = head.Find("Eyes")!;
        var pairs = Game.targetsCount / 2;
        var tall = Neck + (pairs - 1) * Ring;
        Object.LocalScale = new(MathF.Min(1, Room / (tall + 0.8f)));
        Object.LocalPosition -= new Vector3(tall / 2 * Object.LocalScale.X, 0, 0);
        for (var i = 0; i < pairs; i++)
        {
            var ring = CentipedeLook.Ring(Object, i);
            rings.Add(ring);
            foreach (var side in new[] { 1, -1 }) feet.Add(CentipedeLook.Leg(ring, side));
        }
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(tall / 2, 0, 0), new(tall + 0.7f, 0.3f, 1.2f)));
        Object.Add<InteractableObject>().OnInteractableInput += Touched;
        Place();
    }

    /// <summary>Where the next pair belongs.</summary>
    Vector3 NextFeet => rings[Math.Min(worn, rings.Count - 1)].Position + new Vector3(0, 0.5f, 0);

    /// <summary>A pair hops from the mat to his next feet.</summary>
    public void Fetch(SceneObject pair, Vector3 from, float share)
    {
        pair.Position = Vector3.Lerp(from, NextFeet, share) + new Vector3(0, 1.5f, 0.6f) * MathF.Sin(share * MathF.PI);
        pair.LocalScale = new(float.Lerp(1, CentipedeLook.ShoeSize, share) + 0.3f * MathF.Sin(share * MathF.PI));
    }

    public void PutOn(SceneObject left, SceneObject right)
    {
        if (worn == rings.Count) return;
        var (first, second) = (feet[worn * 2], feet[worn * 2 + 1]);
        worn++;
        foreach (var (shoe, foot) in new[] { (left, first), (right, second) })
        {
            foot.Find("Toes")!.Active = false;
            shoe.MoveUnder(foot);
            shoe.MoveTo(new(0, 0.08f, 0.04f), 0.2f, local: true);
            shoe.TurnTo(Vector3.Zero, 0.2f, local: true);
            shoe.ScaleTo(CentipedeLook.ShoeSize, 0.2f);
        }
        head.Punch(0.15f, 0.6f);
        After(0.25f, () => Tap(first));
        After(0.45f, () => Tap(second));
        After(0.65f, () => Tap(first));
    }

    /// <summary>All his feet are ticklish.</summary>
    public void Giggle()
    {
        if (danced >= 0) return;
        giggles = 1.2f;
        head.Punch(0.12f, 0.8f);
        Object.PlayOnce(World.Looks.Of(Giggles));
    }

    void Touched(InputType type, InteractableObject _)
    {
        if (type == InputType.MouseDown) Giggle();
    }

    void Tap(SceneObject foot)
    {
        foot.Punch(0.35f, 0.25f);
        Object.PlayOnce(World.Looks.Of(Taps), 0.6f);
    }

    public void Dance() => danced = 0;

    public override void OnFrame()
    {
        if (danced >= 0) danced += Clock.Delta;
        giggles = MathF.Max(0, giggles - Clock.Delta);
        Place();
        if (Game.Objects.FirstOrDefault(static shoe => shoe.Held) is not { } held) return;
        var way = Calc.Normal((held.Object.Position - head.Position) with { Y = 0 });
        eyes.LocalPosition = Calc.MoveTowards(eyes.LocalPosition, way * 0.05f, Clock.Delta * 0.4f);
    }

    /// <summary>The head goes first, and every ring follows in its track.</summary>
    void Place()
    {
        // His face looks up at the child, wherever he goes.
        head.LocalPosition = On(0, out _);
        head.LocalAngles = new(0, Dances ? MathF.Sin(danced * Beat) * 18 : MathF.Sin((float)Clock.Now * 1.3f) * 4, 0);
        for (var i = 0; i < rings.Count; i++)
        {
            rings[i].LocalPosition = On(Neck + i * Ring, out var way);
            rings[i].LocalTurn = Turns.Look(way);
            rings[i].LocalScale = new(Dances ? 1 + 0.12f * MathF.Abs(MathF.Sin(danced * Beat - i * 0.5f)) : 1);
            Step(i);
        }
    }

    bool Dances => danced > 0;

    /// <summary>The place of what is so far behind his head, and where it goes.</summary>
    Vector3 On(float behind, out Vector3 way)
    {
        var rest = new Vector3(behind, 0, MathF.Sin((float)Clock.Now * 1.6f - behind * 1.4f) * 0.035f);
        way = -Vector3.UnitX;
        if (!Dances) return rest;
        var share = Ease.SineBoth.At(Calc.Clamp01(danced / 1.4f));
        var along = Calc.Repeat(danced * Speed - behind * Object.LocalScale.X, Floor.Length);
        var ahead = Floor.DirectionAt(along);
        var aside = new Vector3(ahead.Z, 0, -ahead.X) * MathF.Sin(danced * Beat - behind * 2.4f) * 0.12f;
        way = Calc.Normal(Vector3.Lerp(way, ahead, share) + new Vector3(0, 0, 0.001f));
        return Vector3.Lerp(rest, Object.ToLocal(Floor.At(along)) + aside, share);
    }

    /// <summary>The feet step in turn, like a wave; at rest only the bare ones wriggle.</summary>
    void Step(int ring)
    {
        var (pace, wide) = Dances || giggles > 0 ? (12, 26) : (2.2f, ring < worn ? 0 : 9);
        for (var side = 0; side < 2; side++)
        {
            var swing = MathF.Sin((float)Clock.Now * pace - ring * 0.9f + side * MathF.PI) * wide;
            feet[ring * 2 + side].LocalAngles = new(0, (side == 0 ? 52 : -52) + swing, 0);
        }
    }
}
