using Game.Script.Hints;

namespace Places.Games.Vehicles.Railroad;

/// <summary>
/// Shows a child who does nothing for a while what there is to do: the lever when the train stands, the arrow when the mice want to go the other way, and else whatever he hasn't
/// tried yet.
/// </summary>
sealed class Guide : Component
{
    /// <summary>Seconds without a touch before the first hint, and from one to the next.</summary>
    const float First = 5, Next = 11;

    readonly HashSet<SceneObject> tried = [];
    SilenceClock silence = null!;
    ICommand? hand;

    public Journey Journey { get; set; } = null!;
    public Giants Giants { get; set; } = null!;
    public SpeedLever Lever { get; set; } = null!;
    public WaySign Sign { get; set; } = null!;
    public SceneObject Whistle { get; set; } = null!;

    public override void OnWake() => silence = Object.Add<SilenceClock>(s => s.Counts = () => !Giants.Talking && Journey.Goal is not null).After(First, Help).After(Next, Help);

    /// <summary>The child has found this out.</summary>
    public void Tried(SceneObject what)
    {
        tried.Add(what);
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
        if (Lever.Speed == 0) Show(Voices.Railroad_lever, new DragHintCommand(0, Lever.Knob, Lever.Go));
        else if (Journey.Goal is { Way: { } way } && way != Sign.Way) Show(Voices.Railroad_arrow, new HintCommand(0, Sign.Object, true));
        else if (!tried.Contains(Whistle)) Show(Voices.Railroad_whistle, new HintCommand(0, Whistle, true));
        else if (!tried.Contains(Lever.Object)) Show(Voices.Railroad_lever, new HintCommand(0, Lever.Object, true));
    }

    void Show(string line, ICommand how)
    {
        ParagraphsService.End(hand);
        ParagraphsService.Run(hand = how);
        Giants.Say(Giants.Zimble, line);
    }
}
