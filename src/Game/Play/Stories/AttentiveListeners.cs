namespace Game.Play.Stories;

/// <summary>Friends look at the one who speaks, unless he does it in his sleep. He himself speaks to the child, unless the script lets him look elsewhere.</summary>
public sealed class AttentiveListeners : Component
{
    /// <summary>Into whose face he looks because of this component.</summary>
    readonly Dictionary<SceneObject, SceneObject> listening = [];
    SceneObject? speaker;

    public IReadOnlyList<SceneObject> Friends { get; set; } = [];

    public override void OnFrame()
    {
        SceneObject? speaks = null;
        for (var i = 0; i < Friends.Count; i++)
            if (Friends[i].Alive()?.Get<CharacterAnimationController>() is { BaseAnimationState: not BaseCharacterAnimationState.Sleep } one && one.GetActionInChannel(BodyChanelEnum.Head) is ActionSpeak { IsActive: true }) speaks = Friends[i];
        // After a line they go on looking at him until somebody else speaks.
        if (speaks is null || speaks == speaker) return;
        speaker = speaks;
        var face = speaker.Get<CharacterPivot>()!.HeadLookAtPoint!;
        foreach (var friend in Friends)
        {
            if (friend.Alive()?.Get<CharacterAnimationController>() is not { } body) continue;
            if (friend == speaker)
            {
                if (listening.Remove(friend, out var before) && friend.Get<CharacterPivot>()!.Eyes?.LookTarget == before) _ = new ActionLookAt(body, Camera.Main?.Object);
            }
            else if (body.BaseAnimationState != BaseCharacterAnimationState.Sleep && friend.Get<CharacterBehaviorController>()?.State == CharacterStateEnum.Available)
            {
                listening[friend] = face;
                _ = new ActionLookAt(body, face);
            }
        }
    }
}
