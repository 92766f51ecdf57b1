namespace Game.Stories;

/// <summary>Friends look at the one who speaks.</summary>
public sealed class AttentiveListeners : Component
{
    SceneObject? speaker;

    public IReadOnlyList<SceneObject> Friends { get; set; } = [];

    public override void OnFrame()
    {
        SceneObject? speaks = null;
        for (var i = 0; i < Friends.Count; i++)
            if (Friends[i].Alive()?.Get<CharacterAnimationController>()?.GetActionInChannel(BodyChanelEnum.Head) is ActionSpeak) speaks = Friends[i];
        // After a line they go on looking at him until somebody else speaks.
        if (speaks is null || speaks == speaker) return;
        speaker = speaks;
        foreach (var friend in Friends)
            if (friend.Alive() is { } listener && listener != speaker && listener.Get<CharacterBehaviorController>()?.State == CharacterStateEnum.Available)
                _ = new ActionLookAt(listener.Get<CharacterAnimationController>()!, speaker.Get<CharacterPivot>()!.HeadLookAtPoint);
    }
}
