namespace Places.Games.Vehicles.Railroad;

/// <summary>
/// The mice travel from their shoe to the sea, then to the lamp to get warm, and home again. The train stops by itself where they want to get out. Which way it takes there is up
/// to the child: before it leaves, it waits a while for him to set the arrow.
/// </summary>
sealed class Journey : Component
{
    /// <summary>How hard it brakes, how slowly it rolls to its place at last, and what is near enough.</summary>
    const float Brake = 0.7f, Creep = 0.12f, Near = 0.02f;
    /// <summary>How fast it changes its speed by itself, and how much faster a storm makes it.</summary>
    const float Power = 1.1f, Gust = 2.2f;
    const float BubbleSize = 0.48f;
    /// <summary>For so many seconds it waits for the arrow.</summary>
    const float Patience = 10;

    int next;
    bool waits, begun;
    float patience;
    Sprite bubble = null!;

    public RailroadLocomotive Engine { get; set; } = null!;
    public IReadOnlyList<Mouse> Mice { get; set; } = [];
    /// <summary>In the order in which the mice want to go there. They begin at the last one.</summary>
    public IReadOnlyList<Halt> Halts { get; set; } = [];
    /// <summary>The speed that the child wants.</summary>
    public float Wanted { get; set; }
    /// <summary>Whether the arrow leads there.</summary>
    public Func<Halt, bool> Leads { get; set; } = static _ => true;
    /// <summary>All mice sit in the train, and wish to go there.</summary>
    public Signal<Halt> Wished { get; set; } = new();

    /// <summary>Nobody has set the arrow.</summary>
    public Signal WaitedInVain { get; set; } = new();

    /// <summary>Where they want to go, and null while they are there.</summary>
    public Halt? Goal => waits ? null : Halts[next];

    public override void OnStart()
    {
        next = Halts.Count - 1;
        for (var i = 0; i < Mice.Count; i++) Mice[i].Object.LocalPosition = Halts[next].Seats[i];
        bubble = new SceneObject("Wish", Object) { LocalAngles = new(33, 0, 0) }.Add<Sprite>(s => s.Order = 50);
        bubble.Object.Active = false;
    }

    /// <summary>It doesn't wait any longer.</summary>
    public void Leave() => patience = 0;

    public override void OnFrame()
    {
        if (waits) return;
        if (patience > 0 && !Leads(Halts[next]))
        {
            patience -= Clock.Delta;
            if (patience > 0) return;
            WaitedInVain.Send();
        }
        // Once it is on its way it goes on, whatever the arrow shows.
        Leave();
        var speed = Calc.MoveTowards(Engine.Speed, Wanted, Power * Clock.Delta);
        if (Halts[next] is var halt && Engine.driver1.currentRail == halt.Rails && speed != 0)
        {
            var left = (halt.At - Engine.driver1.dollyCart.Distance) * MathF.Sign(speed);
            var most = left < -Near ? float.MaxValue : MathF.Max(Creep, MathF.Sqrt(2 * Brake * MathF.Max(0, left)));
            speed = Math.Clamp(speed, -most, most);
            if (MathF.Abs(left) < Near)
            {
                speed = 0;
                StartRoutine(Visit(halt));
            }
        }
        Engine.Speed = speed;
    }

    /// <summary>A gust from behind.</summary>
    public void Push()
    {
        if (!waits && Engine.Speed != 0) Engine.Speed += MathF.CopySign(Gust, Engine.Speed);
        Cheer();
    }

    public void Cheer()
    {
        foreach (var mouse in Mice) mouse.Squeak();
    }

    public override void OnLateFrame()
    {
        if (bubble.Object.Active) bubble.Object.Position = Engine.Cars[0].Object.Position + new Vector3(0, 1.02f + 0.04f * MathF.Sin((float)Clock.Now * 3), 0);
    }

    IEnumerator<Wait> Visit(Halt halt)
    {
        waits = true;
        bubble.Object.Active = false;
        Engine.Object.PlayOnce(Sounds.Fizz_1, 0.4f);
        yield return Wait.Seconds(0.3f);
        // In the beginning they stand there already.
        if (begun)
        {
            for (var i = 0; i < Mice.Count; i++)
            {
                Mice[i].HopTo(Object, halt.Seats[i]);
                yield return Wait.Seconds(0.3f);
            }
            yield return Wait.Seconds(0.4f);
            yield return Wait.Seconds(halt.Arrive());
            halt.Leave();
        }
        begun = true;
        for (var i = 0; i < Mice.Count; i++)
        {
            Mice[i].HopTo(Engine.Cars[i].Object.Find("Seat")!, default);
            yield return Wait.Seconds(0.3f);
        }
        yield return Wait.Seconds(0.5f);
        next = (next + 1) % Halts.Count;
        (waits, patience) = (false, Patience);
        ShowWish();
        Wished.Send(Halts[next]);
    }

    void ShowWish()
    {
        bubble.Picture = Media.Find<Picture>(Halts[next].Wish);
        (bubble.Object.Active, bubble.Object.LocalScale) = (true, default);
        bubble.Object.ScaleTo(BubbleSize / bubble.Picture!.Size.Y, 0.5f).Ease(Ease.BackOut);
    }
}
