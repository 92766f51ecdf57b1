namespace Game.Edu.Places;

/// <summary>What several places do with their slots.</summary>
static class Dressing
{
    /// <summary>Puts a picture at a slot or on the board. Its height follows from its width.</summary>
    public static Sprite Decorate(this SceneObject slot, string picture, float x, float y, float width, int order)
    {
        var drawn = Media.Find<Picture>(picture)!;
        return new SceneObject(picture, slot) { LocalPosition = new(x, y, 0) }.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Order) = (drawn, drawn.Size * (width / drawn.Size.X), order));
    }

    /// <summary>What the slot shows, apart from the slot itself: it can be moved without touching the rules.</summary>
    public static SceneObject Shown(this SceneObject slot) => slot.Find("Point")!;

    /// <summary>Turns to and fro without end.</summary>
    public static SceneObject Sways(this SceneObject thing, float degrees, float seconds)
    {
        thing.LocalAngles = new(0, 0, -degrees);
        thing.TurnBy(new(0, 0, degrees * 2), seconds * World.Looks.Float(0.85f, 1.15f)).Ease(Ease.SineBoth).Loop(back: true);
        return thing;
    }

    /// <summary>Rain falls before the landscape and behind the child's things.</summary>
    public static void Rains(this SceneObject board) => new SceneObject("Rain", board) { LocalPosition = new(-2, 7, 0), LocalAngles = new(0, 0, 172) }.Add<ParticleSource>(p =>
    {
        p.Rate = 130;
        p.Life = 1.1f;
        p.Ahead = 1;
        p.Shape = EmitShape.Box(26, 1);
        p.Speed = (11, 13);
        (p.Size, p.Stretch, p.Tint, p.Order) = ((0.05f, 0.08f), 0.5f, Color.Of("#E4F2FF") with { A = 0.75f }, 2);
    });
}

/// <summary>What its slot shows hops somewhere in a high arc, and stays there until <see cref="Back"/>.</summary>
sealed class HopAway : EduSingleAnimation
{
    const float Time = 0.8f;

    SceneObject? shown;
    Vector3 restPlace, restSize;

    public SceneObject Goal { get; set; } = null!;
    /// <summary>How large it is there, compared with now.</summary>
    public float Size { get; set; } = 0.4f;
    public float Height { get; set; } = 3;
    public string Landing { get; set; } = Sounds.Land;

    public override void StartAnim()
    {
        if (shown is null)
        {
            shown = Object.Shown();
            (restPlace, restSize) = (shown.LocalPosition, shown.LocalScale);
        }
        // Not all on the same spot.
        var (from, to) = (shown.Position, Goal.ToWorld(new(World.Looks.Float(-0.35f, 0.35f), 0, 0)));
        var up = Goal.WorldScale.Y * Height;
        Object.Value(0, 1, Time, way =>
        {
            shown.Position = Vector3.Lerp(from, to, way) + new Vector3(0, up * Calc.Arc(way), 0);
            shown.LocalScale = restSize * Calc.Lerp(1, Size, way);
        }).Ease(Ease.SineBoth).Then(() =>
        {
            Goal.Punch(0.12f, 0.5f);
            Goal.PlayOnce(Landing);
        });
    }

    public void Back()
    {
        if (shown is null) return;
        Object.StopMotion();
        (shown.LocalPosition, shown.LocalScale) = (restPlace, restSize);
    }
}

/// <summary>Two things that belong together leave the picture side by side.</summary>
sealed class LeaveTogether : EduMatchAnimation
{
    const float Meeting = 0.35f;
    /// <summary>From the left side of the board to outside of the picture.</summary>
    const float Way = 15;

    public float Time { get; set; } = 1.3f;
    /// <summary>Full turns to the right: a ball rolls, a boat doesn't.</summary>
    public float Turns { get; set; }
    public string Sound { get; set; } = Sounds.Whoosh_1;

    protected override IEnumerator<Wait> Steps(SceneObject elem1, SceneObject elem2)
    {
        var wide = elem2.WorldScale.X;
        elem1.MoveTo(elem2.Position - new Vector3(wide * 2, 0, 0), Meeting).Ease(Ease.SineBoth);
        yield return Wait.Seconds(Meeting);
        Object.PlayOnce(Sound);
        foreach (var one in new[] { elem1, elem2 })
        {
            one.MoveBy(new(Way, 0, 0), Time).Ease(Ease.SineIn);
            if (Turns != 0) one.TurnBy(new(0, 0, -360 * Turns), Time).Ease(Ease.SineIn);
        }
        yield return Wait.Seconds(Time);
        foreach (var one in new[] { elem1, elem2 }) one.Alive()?.LocalTurn = Quaternion.Identity;
    }

    /// <summary>Twins that are brought together leave in this way, and no longer shrink.</summary>
    public static void Put(SceneObject slot, float turns, string sound)
    {
        var way = slot.Add<LeaveTogether>(l => (l.Turns, l.Sound) = (turns, sound));
        slot.Get<EduMatchableElement_singlePoint>()!.matchAnim = way;
        // The slot is switched off when they are gone.
        var card = slot.Get<EduAnimatedCard_default>()!;
        (card.rightReactionAnim, card.rightReactionAnimTime) = (slot.Add<EduSingleAnimation_eye>(e => e.reaction = EduSingleAnimation_eye.ReactionType.Laugh), way.Time + Meeting);
    }
}
