using Game.Characters.Walls;

namespace Game.Characters.Commands;

/// <summary>
/// What a friend was doing when the child interrupted him: where he should stand, where he should look, what he should hold, and the commands to repeat,
/// with the same time between them.
/// </summary>
public sealed class CharacterSavedState
{
    [Inspected] public Vector3? Position { get; set; }
    /// <summary>His home: the place where he woke, until a script sets another one.</summary>
    [Inspected] public Vector3? StartPosition { get; set; }
    /// <summary>Where on the edge of the screen he stands.</summary>
    [Inspected] public FrustumPoint? FrustumPosition { get; set; }
    /// <summary>The direction in which he faces. Setting it clears <see cref="RotateTarget"/>.</summary>
    [Inspected] public Vector3? ForwardLook
    {
        get;
        set => (field, RotateTarget) = (value, null);
    }
    /// <summary>The object to which he has turned. It may have moved since.</summary>
    [Inspected] public SceneObject? RotateTarget { get; set; }
    [Inspected] public ActiveObjectBehaviorController? CarryingItem { get; set; }
    [Inspected] public SceneObject? LookTarget { get; set; }
    [Inspected] public SceneObject? PairedCharacter { get; private set; }
    /// <summary>His place relative to the other friend.</summary>
    public Vector3 PairedCharacterPosition { get; private set; }
    /// <summary>The place to which he is walking back at the moment.</summary>
    public Vector3? TempRestoringPosition { get; set; }
    public List<SavedAction> SavedActions { get; } = [];
    /// <summary>Called when he is back, for the script that waits for the end of the interrupted walk.</summary>
    public Action? PositionRestoreEndAction { get; set; }

    public void PairCharacter(SceneObject? pairedCharacter, Vector3? position = null)
    {
        PairedCharacter = pairedCharacter;
        if (pairedCharacter is not null && position is { } place) PairedCharacterPosition = place - pairedCharacter.Position;
    }

    /// <summary>The direction in which he should face when he stands there.</summary>
    public Vector3? LookFrom(Vector3 place) =>
        RotateTarget.Alive() is { } target && !Calc.Near(target.Position, place) ? Calc.Normal(target.Position - place) : ForwardLook;

    /// <summary>
    /// Commands for different parts of his body are saved side by side: he speaks and waves while he walks. A command for the same part as an older one takes its
    /// place. Commands during a line are saved with their time, because the line is repeated with all of them.
    /// </summary>
    public void SaveAction(Action action, ActiveObjectCommandEnum type, Guid id, bool isMainAction)
    {
        if (SavedActions.Exists(a => a.Action.Equals(action))) return;
        var entry = new SavedAction { Action = action, Type = type, Id = id, MainAction = isMainAction, OriginalTime = Clock.Now };
        foreach (var older in SavedActions.FindAll(a => (a.Chanels & entry.Chanels) != 0))
        {
            older.Told = true;
            if (older.SingleAction) SavedActions.Remove(older);
        }
        if ((entry.Chanels & BodyChanelEnum.Base) != 0) PositionRestoreEndAction = null;
        Tidy();
        if (SavedActions.Find(a => a.MainAction) is { } line) entry.StartTime = (float)(entry.OriginalTime - line.OriginalTime);
        else entry.SingleAction = true;
        SavedActions.Add(entry);
    }

    public void CompleteAction(CharacterCommandBase command)
    {
        if (SavedActions.Find(a => a.Id == command.GetId()) is not { } entry) return;
        entry.ExecuteEnded = entry.Told = true;
        Tidy();
    }

    /// <summary>Removes finished commands, so that they aren't repeated after the next touch. Those that belong to a running line stay.</summary>
    void Tidy()
    {
        var speaks = SavedActions.Exists(a => a is { MainAction: true, Told: false });
        SavedActions.RemoveAll(a => a is { Told: true, Lasts: false } && (a.SingleAction || !speaks));
        if (speaks) return;
        foreach (var entry in SavedActions) (entry.SingleAction, entry.StartTime) = (true, 0);
    }

    public bool IsTold(Guid id) => SavedActions.Exists(a => a.Id == id && a.Told);

    /// <summary>An interrupted line isn't marked as ended, so that he says it again.</summary>
    public void CancelAction(CharacterCommandBase command)
    {
        if (SavedActions.Find(a => a.Id == command.GetId()) is { MainAction: false } entry) entry.ExecuteEnded = true;
    }

    /// <summary>Called when a script has something else for him.</summary>
    public void Forget()
    {
        SavedActions.Clear();
        PositionRestoreEndAction = null;
    }
}
