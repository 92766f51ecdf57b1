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
    /// <summary>It began a new list.</summary>
    public bool SingleAction { get; set; }
    /// <summary>It came after the friend was on his way back already.</summary>
    public bool NewAction { get; set; } = true;
    public double OriginalTime { get; set; }
    /// <summary>Seconds after the first one.</summary>
    public float StartTime { get; set; }
    public bool ExecuteStarted { get; set; }
    public bool ExecuteEnded { get; set; }
    /// <summary>Its creator has heard of its end. He doesn't hear it again when the command is made once more.</summary>
    public bool Told { get; set; }
    /// <summary>What a friend still is after the command has ended: asleep, seated, sad. Everything else he has done is done.</summary>
    public bool Lasts => SingleAction && Type is ActiveObjectCommandEnum.Idle or ActiveObjectCommandEnum.Emotion or ActiveObjectCommandEnum.Sit or ActiveObjectCommandEnum.Sleep
        or ActiveObjectCommandEnum.Tears or ActiveObjectCommandEnum.ChangeBlendShape;

    public bool ActionIsComplete() => ExecuteEnded || ExecuteStarted && (MainAction || SingleAction);
    public bool ActionIsActive() => !ExecuteEnded;
}
