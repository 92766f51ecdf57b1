using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.GroundScrollerGame;

/// <summary>Above three metres a second his legs are a whirl.</summary>
public sealed class LegWhirl : Component
{
    const float From = 2.9f, Full = 3.2f, High = 0.17f;

    Sprite whirl = null!;

    public IScrollerGameController Game { get; set; } = null!;
    public Color Tint { get; set; } = Color.Of("#FF9A40");

    public override void OnWake()
    {
        whirl = new SceneObject("Whirl").Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(Pictures.LegWhirl), 12));
        whirl.Object.LocalScale = new(SideScene.Pixel * 0.62f);
    }

    public override void OnLateFrame()
    {
        var speed = Game.GetCurrentSpeed();
        var runs = Object.Get<CharacterAnimationController>()!.GetActionInChannel(BodyChanelEnum.Base) is ActionScrollerRun;
        whirl.Tint = Tint.Fade(runs ? Calc.Clamp01((speed - From) / (Full - From)) : 0);
        whirl.Object.Position = Object.Position + new Vector3(0, High + 0.012f * MathF.Sin((float)(Clock.Now % 10) * 50), -0.4f);
        whirl.Object.Angles -= new Vector3(0, 0, 1500 * Clock.Delta);
    }
}
