namespace Places.Games.Puzzles.LabyrinthGame;

/// <summary>
/// Somebody small who lives in a corner of the maze. He answers whoever touches his cell or runs by. The cell still hears the finger, so a way can be drawn through it.
/// </summary>
public sealed class MazeDweller : Component
{
    /// <summary>Seconds for which he answers, and how near a runner startles him.</summary>
    const float Stays = 1.6f, Near = 1.9f;

    Sprite look = null!;
    bool answers, wasBeside;

    public string Rests { get; set; } = "";
    public string Answers { get; set; } = "";
    public string Sound { get; set; } = "";
    public SceneObject? Runner { get; set; }

    public override void OnWake() => look = Object.Get<Sprite>()!;

    public void Listen(InteractableObject cell) => cell.OnInteractableInput += (type, _) =>
    {
        if (type == InputType.MouseDown) Answer();
    };

    public override void OnFrame()
    {
        // Who stays beside him is greeted once.
        var beside = Runner.Alive() is { } runner && Vector3.Distance(runner.Position, Object.Position) < Near;
        if (beside && !wasBeside) Answer();
        wasBeside = beside;
    }

    void Answer()
    {
        if (answers) return;
        answers = true;
        Show(Answers);
        Object.PlayOnce(Sound);
        After(Stays, () =>
        {
            answers = false;
            Show(Rests);
        });
    }

    void Show(string picture)
    {
        look.Picture = Media.Find<Picture>(picture);
        Object.Punch(new Vector3(-0.12f, 0.2f, 0) * Object.LocalScale.Y, 0.45f);
    }
}
