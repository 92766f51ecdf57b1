namespace Game.Play.Stories;

/// <summary>
/// Nobody turns his back to the child: whoever has gone somewhere and has nothing to do there turns half towards her. Who was turned away by the script stays so.
/// </summary>
public sealed class StageManners : Component
{
    /// <summary>Degrees from the camera up to which one sees his face, and how far he turns.</summary>
    const float Seen = 50, HalfTurned = 25;
    /// <summary>The script may have something else for him at once.</summary>
    const float Moment = 0.25f;

    readonly Dictionary<SceneObject, float> idle = [];

    public IReadOnlyList<SceneObject> Friends { get; set; } = [];

    public override void OnFrame()
    {
        if (Camera.Main is not { } eye) return;
        for (var i = 0; i < Friends.Count; i++)
            if (Friends[i].Alive()?.Get<CharacterAnimationController>() is { } body) Watch(body, eye.Object.Position with { Y = body.Object.Position.Y });
    }

    void Watch(CharacterAnimationController body, Vector3 child)
    {
        var friend = body.Object;
        var does = body.GetActionInChannel(BodyChanelEnum.Base);
        if (does is { IsActive: true })
        {
            if (does is ActionRotateAnimated) idle.Remove(friend);
            else idle[friend] = 0;
        }
        else if (body.BaseAnimationState == BaseCharacterAnimationState.Idle && idle.TryGetValue(friend, out var seconds) && friend.Get<CharacterBehaviorController>()?.State == CharacterStateEnum.Available)
        {
            idle[friend] = seconds += Clock.Delta;
            if (seconds < Moment) return;
            idle.Remove(friend);
            var off = friend.AngleTo(child);
            if (MathF.Abs(off) < Seen) return;
            var way = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -MathF.CopySign(HalfTurned, off) * Calc.ToRadians).Apply(child - friend.Position);
            _ = new ActionRotateAnimated(body, friend.Position + way);
        }
    }
}
