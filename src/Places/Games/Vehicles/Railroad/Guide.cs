using Game.Script.Hints;

namespace Places.Games.Vehicles.Railroad;

/// <summary>
/// Shows a child who does nothing for a while what there is to do: the lever when the train stands, the arrow when the mice want to go the other way, and else whatever he hasn't
/// tried yet. Who only wants to watch isn't asked for ever: the lever and the arrow then move by themselves.
/// </summary>
sealed class Guide : Component
{
    /// <summary>Seconds without a touch before the first hint, and from one to the next.</summary>
    const float First = 5, Next = 11;
    /// <summary>So often he is asked for the same.</summary>
    const int Times = 2;

    readonly HashSet<SceneObject> tried = [];
    readonly Queue<(SceneObject What, string Line)> offers = [];
    int asked;
    SilenceClock silence = null!;
    ICommand? hand;

    public Journey Journey { get; set; } = null!;
    public Giants Giants { get; set; } = null!;
    public SpeedLever Lever { get; set; } = null!;
    public WaySign Sign { get; set; } = null!;
    public SceneObject Whistle { get; set; } = null!;

    public override void OnWake() => silence = Object.Add<SilenceClock>(s => s.Counts = () => !Giants.Talking && Journey.Goal is not null).After(First, Help).After(Next, Help);

    public override void OnStart()
    {
        for (var i = 0; i < Times; i++)
        {
            offers.Enqueue((Whistle, Voices.Railroad_whistle));
            offers.Enqueue((Lever.Object, Voices.Railroad_fast));
        }
    }

    /// <summary>The child has found this out.</summary>
    public void Tried(SceneObject what)
    {
        tried.Add(what);
        asked = 0;
        silence.Restart();
        ParagraphsService.End(hand);
        hand = null;
    }

    /// <summary>Who plays with something else needs no help now.</summary>
    public override void OnFrame()
    {
        foreach (var finger in Hands.Fingers) if (finger.Down) silence.Wait();
    }

    void Help()
    {
        if (Lever.Speed == 0) Ask(Lever.Start, Voices.Railroad_lever, new DragHintCommand(0, Lever.Knob, Lever.Go));
        else if (Journey.Goal is { } goal && !Sign.Leads(goal)) Ask(Sign.Throw, Voices.Railroad_arrow, new HintCommand(0, Sign.Object, true));
        else Offer();
    }

    void Ask(Action otherwise, string line, ICommand how)
    {
        if (asked++ < Times) Show(line, how);
        else otherwise();
    }

    void Offer()
    {
        while (offers.TryDequeue(out var offer))
        {
            if (tried.Contains(offer.What)) continue;
            Show(offer.Line, new HintCommand(0, offer.What, true));
            return;
        }
        ParagraphsService.End(hand);
    }

    /// <summary>The mice want to go where the arrow doesn't lead. The hand comes when he has said where that is.</summary>
    public void ShowArrow() => Show(Voices.Railroad_arrow, new HintCommand(3, Sign.Object, true));

    void Show(string line, ICommand how)
    {
        ParagraphsService.End(hand);
        ParagraphsService.Run(hand = how);
        if (!Giants.HasJustSaid(line)) Giants.Say(Giants.Zimble, line);
    }
}
