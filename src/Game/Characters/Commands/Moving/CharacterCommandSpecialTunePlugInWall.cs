namespace Game.Characters.Commands.Moving;

/// <summary>Runs into the wall and sticks in it.</summary>
public sealed class CharacterCommandSpecialTunePlugInWall : CharacterCommandBase
{
    readonly bool endOnBeginFall;
    bool ended;

    /// <param name="endOnBeginFall">True: the command ends when he reaches the wall, not when he sticks in it.</param>
    public CharacterCommandSpecialTunePlugInWall(
        CharacterBehaviorController behaviorController, Vector3 position, Action? onComplete = null, bool orientedLeft = true, bool endOnBeginFall = false,
        bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        (Type, this.endOnBeginFall) = (ActiveObjectCommandEnum.SpecialTunePlugInWall, endOnBeginFall);
        if (needSave) SaveCurrentAction(() => _ = new CharacterCommandSpecialTunePlugInWall(behaviorController, position, onComplete, orientedLeft, endOnBeginFall, needSave: false, id: GetId()));
        _ = new ActionSpecialTunePlugInWall(animationController, position, OnTuneComplete, OnActionCancel, OnBeginFall, orientedLeft);
    }

    void OnBeginFall()
    {
        if (endOnBeginFall) End();
    }

    /// <summary>From right before the wall he doesn't run, so there is no begin of a fall either.</summary>
    void OnTuneComplete()
    {
        if (!ended) End();
    }

    void End()
    {
        ended = true;
        CompleteHere();
    }
}
