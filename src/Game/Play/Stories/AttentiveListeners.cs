namespace Game.Play.Stories;

/// <summary>
/// Friends look at the one who began to speak last, unless he does it in his sleep, and go on doing so until somebody else begins. Whoever speaks does it to the
/// child, unless the script lets him look elsewhere.
/// </summary>
public sealed class AttentiveListeners : Component
{
    readonly List<SceneObject> speaking = [];
    /// <summary>The look into a speaker's face that each of them has because of this component.</summary>
    readonly Dictionary<SceneObject, ActionLookAt> listening = [];
    SceneObject? last;

    public IReadOnlyList<SceneObject> Friends { get; set; } = [];

    public override void OnFrame()
    {
        for (var i = 0; i < Friends.Count; i++)
        {
            var friend = Friends[i];
            if (Awake(friend)?.GetActionInChannel(BodyChanelEnum.Head) is ActionSpeak { IsActive: true })
            {
                if (!speaking.Contains(friend)) Begin(friend);
            }
            else if (speaking.Remove(friend) && speaking.Count > 0) Listen(friend);
        }
    }

    static CharacterAnimationController? Awake(SceneObject friend) =>
        friend.Alive()?.Get<CharacterAnimationController>() is { BaseAnimationState: not BaseCharacterAnimationState.Sleep } body ? body : null;

    void Begin(SceneObject speaker)
    {
        speaking.Add(speaker);
        var body = Awake(speaker)!;
        if (listening.Remove(speaker, out var look) && body.GetActionInChannel(BodyChanelEnum.LookAt) == look) _ = new ActionLookAt(body, Camera.Main?.Object);
        if (speaker == last) return;
        last = speaker;
        foreach (var friend in Friends) if (!speaking.Contains(friend)) Listen(friend);
    }

    void Listen(SceneObject friend)
    {
        var face = speaking[^1].Alive()?.Get<CharacterPivot>()?.HeadLookAtPoint;
        if (face is not null && Awake(friend) is { } body && friend.Get<CharacterBehaviorController>()?.State == CharacterStateEnum.Available) listening[friend] = new(body, face);
    }
}
