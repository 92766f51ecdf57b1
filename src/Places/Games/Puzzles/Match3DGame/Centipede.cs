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
    const float Speed = 1.5f;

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
        Place(0);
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
        Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(World.Looks.Of(Giggles)));
    }

    void Touched(InputType type, InteractableObject _)
    {
        if (type == InputType.MouseDown) Giggle();
    }

    void Tap(SceneObject foot)
    {
        foot.Punch(0.35f, 0.25f);
        Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(World.Looks.Of(Taps)), 0.6f);
    }

    public void Dance() => danced = 0;

    public override void OnFrame()
    {
        if (danced >= 0) danced += Clock.Delta;
        giggles = MathF.Max(0, giggles - Clock.Delta);
        Place(danced);
        if (Game.Objects.FirstOrDefault(static shoe => shoe.Held) is { } held) eyes.LocalPosition = Calc.MoveTowards(eyes.LocalPosition, Calc.Normal((held.Object.Position - head.Position) with { Y = 0 }) * 0.05f, Clock.Delta * 0.4f);
    }

    /// <summary>The head goes first, and every ring follows in its track.</summary>
    void Place(float seconds)
    {
        for (var i = -1; i < rings.Count; i++)
        {
            var behind = i < 0 ? 0 : Neck + i * Ring;
            var (place, way) = (new Vector3(behind, 0, MathF.Sin((float)Clock.Now * 1.6f - behind * 1.4f) * 0.035f), -Vector3.UnitX);
            if (seconds > 0)
            {
                var share = Ease.SineBoth.At(Calc.Clamp01(seconds / 1.4f));
                var along = Calc.Repeat(seconds * Speed - behind * Object.LocalScale.X, Floor.Length);
                var side = Floor.DirectionAt(along);
                place = Vector3.Lerp(place, Object.ToLocal(Floor.At(along)) + new Vector3(side.Z, 0, -side.X) * MathF.Sin(seconds * 6 - i * 0.9f) * 0.09f, share);
                way = Calc.Normal(Vector3.Lerp(way, side, share) + new Vector3(0, 0, 0.001f));
            }
            if (i < 0)
            {
                // His face looks up at the child, wherever he goes.
                (head.LocalPosition, head.LocalAngles) = (place, new(0, MathF.Sin((float)Clock.Now * (seconds > 0 ? 6 : 1.3f)) * (seconds > 0 ? 16 : 4), 0));
                continue;
            }
            (rings[i].LocalPosition, rings[i].LocalTurn) = (place, Turns.Look(way));
            Step(i, seconds);
        }
    }

    /// <summary>The feet step in turn, like a wave; at rest only the bare ones wriggle.</summary>
    void Step(int ring, float seconds)
    {
        for (var side = 0; side < 2; side++)
        {
            var dances = seconds > 0;
            var hurries = dances || giggles > 0;
            var swing = MathF.Sin((float)Clock.Now * (hurries ? 12 : 2.2f) - ring * 0.9f + side * MathF.PI) * (hurries ? 26 : ring < worn ? 0 : 9);
            var foot = feet[ring * 2 + side];
            foot.LocalAngles = new(0, (side == 0 ? 1 : -1) * 52 + swing, 0);
        }
    }
}
