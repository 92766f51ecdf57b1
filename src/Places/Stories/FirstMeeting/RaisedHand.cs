using Game.Animation.Reaching;
using Game.Input.Positions;

namespace Places.Stories.FirstMeeting;

/// <summary>The palm of a friend, who holds it up until somebody claps it.</summary>
public sealed class RaisedHand : Component
{
    /// <summary>As seen from his feet.</summary>
    static readonly Vector3 Place = new(0.33f, 0.62f, 0.3f);

    ArmReach arms = null!;
    CharacterBehaviorController friend = null!;
    SceneObject hand = null!;
    bool up;

    public SceneObject Friend { get; set; } = null!;

    public override void OnWake()
    {
        (arms, friend) = (new(Friend.Get<CharacterAnimationController>()!), Friend.Get<CharacterBehaviorController>()!);
        hand = Friend.Find(Game.Characters.Looks.Bone.HandRight)!;
        Object.Add<BallShape>(b => (b.Radius, b.Trigger, b.Enabled) = (0.2f, true, false));
        Object.Add<InteractableObject>();
    }

    public void Show(bool up)
    {
        (this.up, Object.Get<Collider>()!.Enabled) = (up, up);
        if (!up) arms.Rest();
    }

    public override void OnFrame()
    {
        if (!up) return;
        // Whoever is carried about needs his arms.
        if (friend.State == CharacterStateEnum.Available) arms.Reach(HoldTypeEnum.RightHand, Friend.ToWorld(Place + new Vector3(0, MathF.Sin((float)Clock.Now * 5) * 0.015f, 0)));
        else arms.Rest();
    }

    public override void OnLateFrame()
    {
        // Fingers up, palm to the child.
        if (up && friend.State == CharacterStateEnum.Available) hand.Turn = Friend.Turn * Turns.Of(0, 90, 180);
        Object.Position = Friend.Get<CharacterPivot>()!.RightHandCenter!.Position;
    }
}
