namespace Places.Games.Arcade.JumpOutGame;

/// <summary>Whenever somebody comes out of hiding, the seeker looks to the other side. When the child has found her, he sees her too.</summary>
public sealed class WrongWay : Component
{
    SceneObject elsewhere = null!;

    public JumpOutGameController Game { get; set; } = null!;
    public SceneObject Seeker { get; set; } = null!;

    public override void OnWake()
    {
        elsewhere = new SceneObject("Elsewhere", Object);
        Game.Appeared += LookAway;
    }

    void LookAway(CharacterBehaviorController friend)
    {
        if (friend.CharacterName != Game.currentCharacter) return;
        var (here, there) = (Seeker.Position, friend.Object.Position);
        elsewhere.Position = new(here.X - MathF.Max(1, there.X - here.X), 1.4f, -1);
        _ = new ActionLookAt(Seeker.Get<CharacterAnimationController>()!, elsewhere);
    }
}
