namespace Game.Characters.Commands;

/// <summary>A command that can be made again after the child has interrupted it.</summary>
public sealed class SavedAction
{
    /// <summary>Makes the same command once more, with the same id.</summary>
    public required Action Action { get; init; }
    public ActiveObjectCommandEnum Type { get; init; }
    public Guid Id { get; init; }
    /// <summary>A line that is spoken; the others are what goes along with it.</summary>
    public bool MainAction { get; init; }
    /// <summary>It doesn't belong to a line.</summary>
    public bool SingleAction { get; set; }
    /// <summary>It came after the friend was on his way back already.</summary>
    public bool NewAction { get; set; } = true;
    public double OriginalTime { get; set; }
    /// <summary>Seconds after the line began.</summary>
    public float StartTime { get; set; }
    public bool ExecuteStarted { get; set; }
    public bool ExecuteEnded { get; set; }
    /// <summary>Nobody waits for it any more: its creator has heard of its end or given another command. He hears nothing when it is made once more.</summary>
    public bool Told { get; set; }
    /// <summary>What a friend still is after the command has ended: asleep or seated. Everything else he has done is done.</summary>
    public bool Lasts => SingleAction && Type is ActiveObjectCommandEnum.Idle or ActiveObjectCommandEnum.Sit or ActiveObjectCommandEnum.Sleep;

    /// <summary>What of him it moves, as far as other commands must know.</summary>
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

    /// <summary>Its repetition needn't be waited for any longer: a line and what stands alone only have to begin.</summary>
    public bool ActionIsComplete() => ExecuteEnded || ExecuteStarted && (MainAction || SingleAction || Told);
}
