using Game.Characters.Walls;

namespace Game.Characters.Commands;

/// <summary>
/// What a friend was about to do when a hand took him: where he should stand, whither look, what hold, and the commands to make again,
/// in the rhythm in which they came.
/// </summary>
public sealed class CharacterSavedState
{
    bool isRestoringAction;

    public Vector3? Position { get; set; }
    /// <summary>Home: where he woke, until a script says otherwise.</summary>
    public Vector3? StartPosition { get; set; }
    /// <summary>Where on the edge of the screen he stands.</summary>
    public FrustumPoint? FrustumPosition { get; set; }
    /// <summary>Whither he faces, seen from where he stands.</summary>
    public Vector3? ForwardLook { get; set; }
    public ActiveObjectBehaviorController? CarryingItem { get; set; }
    public SceneObject? LookTarget { get; set; }
    public SceneObject? RotateTarget { get; set; }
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

    public void SetRestoringAction(bool restoring) => isRestoringAction = restoring;

    /// <summary>A line, or anything outside of one, begins a new list; what comes during a line is kept with its moment.</summary>
    public void SaveAction(Action action, ActiveObjectCommandEnum type, Guid id, bool isMainAction)
    {
        if (SavedActions.Exists(a => a.Action.Equals(action))) return;
        var entry = new SavedAction { Action = action, Type = type, Id = id, MainAction = isMainAction, OriginalTime = Clock.Now };
        if (!isMainAction && SavedActions.Find(a => a.MainAction) is { } line) entry.StartTime = (float)(entry.OriginalTime - line.OriginalTime);
        else
        {
            SavedActions.Clear();
            entry.SingleAction = true;
        }
        SavedActions.Add(entry);
    }

    public void CompleteAction(CharacterCommandBase command)
    {
        var entry = SavedActions.Find(a => a.Id == command.GetId());
        if (entry is not null) entry.ExecuteEnded = entry.Told = true;
        // A line ends with all that went along with it; anything else that is done must not be done once more after the next touch.
        if (isRestoringAction ? SavedActions.TrueForAll(a => a.ExecuteEnded) : entry is { SingleAction: true }) SavedActions.RemoveAll(a => !a.Lasts);
    }

    public bool IsTold(Guid id) => SavedActions.Exists(a => a.Id == id && a.Told);

    /// <summary>A line that was cut off stays open, so that it is said again.</summary>
    public void CancelAction(CharacterCommandBase command)
    {
        if (SavedActions.Find(a => a.Id == command.GetId()) is { MainAction: false } entry) entry.ExecuteEnded = true;
    }
}
