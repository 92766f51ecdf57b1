using Game.Characters.Walls;

namespace Game.Characters.Commands;

/// <summary>
/// What a friend was about to do when a hand took him: where he should stand, whither look, what hold, and the commands to make again,
/// in the rhythm in which they came.
/// </summary>
public sealed class CharacterSavedState
{
    public Vector3? Position { get; set; }
    /// <summary>Home: where he woke, until a script says otherwise.</summary>
    public Vector3? StartPosition { get; set; }
    /// <summary>Where on the edge of the screen he stands.</summary>
    public FrustumPoint? FrustumPosition { get; set; }
    /// <summary>Whither he faces, seen from where he stands. To set it ends an older turn to <see cref="RotateTarget"/>.</summary>
    public Vector3? ForwardLook
    {
        get;
        set => (field, RotateTarget) = (value, null);
    }
    /// <summary>What he has turned to, wherever it is by now.</summary>
    public SceneObject? RotateTarget { get; set; }
    public ActiveObjectBehaviorController? CarryingItem { get; set; }
    public SceneObject? LookTarget { get; set; }
    public SceneObject? PairedCharacter { get; private set; }
    /// <summary>Seen from the other one.</summary>
    public Vector3 PairedCharacterPosition { get; private set; }
    /// <summary>Where he is going back to at this moment.</summary>
    public Vector3? TempRestoringPosition { get; set; }
    public List<SavedAction> SavedActions { get; } = [];
    /// <summary>Who waited for the end of an interrupted walk hears of it when he is back.</summary>
    public Action? PositionRestoreEndAction { get; set; }

    public void PairCharacter(SceneObject? pairedCharacter, Vector3? position = null)
    {
        PairedCharacter = pairedCharacter;
        if (pairedCharacter is not null && position is { } place) PairedCharacterPosition = place - pairedCharacter.Position;
    }

    /// <summary>Whither he should face when he stands there.</summary>
    public Vector3? LookFrom(Vector3 place) =>
        RotateTarget.Alive() is { } target && !Calc.Near(target.Position, place) ? Calc.Normal(target.Position - place) : ForwardLook;

    /// <summary>
    /// Commands that move different parts of him go on side by side: he speaks and waves while he walks. One that moves the same as an older one takes its
    /// place. What comes during a line is kept with its moment, since the line is said again with all that belongs to it.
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

    /// <summary>What is done must not be done once more after the next touch, unless it belongs to a line that goes on.</summary>
    void Tidy()
    {
        var speaks = SavedActions.Exists(a => a is { MainAction: true, Told: false });
        SavedActions.RemoveAll(a => a is { Told: true, Lasts: false } && (a.SingleAction || !speaks));
        if (speaks) return;
        foreach (var entry in SavedActions) (entry.SingleAction, entry.StartTime) = (true, 0);
    }

    public bool IsTold(Guid id) => SavedActions.Exists(a => a.Id == id && a.Told);

    /// <summary>A line that was cut off stays open, so that it is said again.</summary>
    public void CancelAction(CharacterCommandBase command)
    {
        if (SavedActions.Find(a => a.Id == command.GetId()) is { MainAction: false } entry) entry.ExecuteEnded = true;
    }

    /// <summary>Somebody else has plans for him.</summary>
    public void Forget()
    {
        SavedActions.Clear();
        PositionRestoreEndAction = null;
    }
}
