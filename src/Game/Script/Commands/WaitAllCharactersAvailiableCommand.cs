namespace Game.Script.Commands;

/// <summary>
/// Ends when the child has let go of all friends and they are free again. They forget what they were doing, because the caller begins it anew.
/// </summary>
public sealed class WaitAllCharactersAvailiableCommand : FrameCommand
{
    /// <summary>Lines up to this priority are interrupted.</summary>
    const int Unimportant = 49;

    List<CharacterBehaviorController> characters = [];

    public override void Start()
    {
        characters = TaskHelper.Players();
        foreach (var character in characters)
        {
            character.Object.Get<BreakCharacterController>()?.ResetCharacterActions();
            if (character.Object.Get<CharacterAnimationController>() is { } body && body.GetActionInChannel(BodyChanelEnum.Head) is ActionSpeak { Priority: <= Unimportant })
                _ = new ActionSpeak(body, null, priority: Unimportant + 1);
        }
        base.Start();
    }

    protected override bool DoneInThisFrame() => !characters.Exists(static character => character.KeepsScriptsWaiting);
}
