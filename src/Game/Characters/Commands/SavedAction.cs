namespace Game.Characters.Commands;

/// <summary>A command that can be made again after the child has interrupted it.</summary>
public sealed class SavedAction
{
    /// <summary>Makes the same command once more, with the same id.</summary>
    public required Action Action { get; init; }
    public ActiveObjectCommandEnum Type { get; init; }
    public Guid Id { get; init; }
    /// <summary>True for a spoken line; the other commands accompany it.</summary>
    public bool MainAction { get; init; }
    /// <summary>True when it doesn't belong to a line.</summary>
    public bool SingleAction { get; set; }
    /// <summary>True when it was saved while the friend was already on his way back.</summary>
    public bool NewAction { get; set; } = true;
    public double OriginalTime { get; set; }
    /// <summary>Seconds after the line began.</summary>
    public float StartTime { get; set; }
    public bool ExecuteStarted { get; set; }
    public bool ExecuteEnded { get; set; }
    /// <summary>True when no script waits for it any more, because it has ended or another command has replaced it. Repeating it then calls no OnComplete.</summary>
    public bool Told { get; set; }
    /// <summary>True for a posture that goes on after the command has ended, such as sitting or sleeping. He must take it again after an interruption.</summary>
    public bool Lasts => SingleAction && Type is ActiveObjectCommandEnum.Idle or ActiveObjectCommandEnum.Sit or ActiveObjectCommandEnum.Sleep;

    /// <summary>The parts of the body that it needs: a newer command for the same part replaces it.</summary>
    public BodyChanelEnum Chanels => Type switch
    {
        ActiveObjectCommandEnum.Speak => BodyChanelEnum.Head,
        ActiveObjectCommandEnum.AnimatedEmotion => BodyChanelEnum.Emotion,
        ActiveObjectCommandEnum.Gesture or ActiveObjectCommandEnum.ComplexGesture or ActiveObjectCommandEnum.TargetedGesture or ActiveObjectCommandEnum.NoteStickGesture
            or ActiveObjectCommandEnum.GestureWithAfterEmotion => BodyChanelEnum.Body,
        ActiveObjectCommandEnum.Idle or ActiveObjectCommandEnum.Move or ActiveObjectCommandEnum.SimpleMove or ActiveObjectCommandEnum.MoveToFrustumPoint
            or ActiveObjectCommandEnum.RotateTo or ActiveObjectCommandEnum.SitRotateTo or ActiveObjectCommandEnum.ActionOnce or ActiveObjectCommandEnum.CastDistantSpell
            or ActiveObjectCommandEnum.Sit or ActiveObjectCommandEnum.SitEnd or ActiveObjectCommandEnum.Sleep or ActiveObjectCommandEnum.WakeUp => BodyChanelEnum.Base,
        _ => BodyChanelEnum.Base | BodyChanelEnum.Body
    };

    /// <summary>True when he needn't wait for its repetition any longer. A line, and a command outside of a line, only have to begin.</summary>
    public bool ActionIsComplete() => ExecuteEnded || ExecuteStarted && (MainAction || SingleAction || Told);
}
