namespace Game.Play;

/// <summary>While there is music, nobody stands still: who has nothing else to do dances.</summary>
public sealed class DancingFriends : Component
{
    static readonly ActionOnceTypeEnum[] Steps =
        [ActionOnceTypeEnum.Dancing, ActionOnceTypeEnum.BouncingAndWavingLeft, ActionOnceTypeEnum.Dancing, ActionOnceTypeEnum.BouncingAndWavingRight];

    int step;

    public IReadOnlyList<SceneObject> Friends { get; set; } = [];
    public bool Dancing { get; set; }

    public override void OnFrame()
    {
        if (!Dancing) return;
        foreach (var friend in Friends)
            if (friend.Get<CharacterBehaviorController>() is { State: CharacterStateEnum.Available } && friend.Get<CharacterAnimationController>() is { } body
                && body.GetActionInChannel(BodyChanelEnum.Base) is ActionIdle or not { IsActive: true } && body.GetActionInChannel(BodyChanelEnum.Body) is not { IsActive: true })
                _ = new ActionOnce(body, Steps[step++ % Steps.Length]);
    }
}
