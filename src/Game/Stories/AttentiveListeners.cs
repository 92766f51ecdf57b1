namespace Game.Stories;

/// <summary>Friends look at the one who speaks. He himself speaks to the child, unless the script lets him look elsewhere.</summary>
public sealed class AttentiveListeners : Component
{
    readonly Dictionary<SceneObject, ActionLookAt> listening = [];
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
        {
            if (friend.Alive()?.Get<CharacterAnimationController>() is not { } body) continue;
            if (friend != speaker)
            {
                if (friend.Get<CharacterBehaviorController>()?.State == CharacterStateEnum.Available) listening[friend] = new(body, speaker.Get<CharacterPivot>()!.HeadLookAtPoint);
            }
            else if (listening.Remove(friend, out var look) && body.GetActionInChannel(BodyChanelEnum.LookAt) == look) _ = new ActionLookAt(body, null);
        }
    }
}
