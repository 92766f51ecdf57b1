namespace Game.Games.Arcade.BalloonMeadow;

/// <summary>A hill with a door.</summary>
public sealed class DoorHill : Scene
{
    public override void Build()
    {
        Put("Camera").Add<Camera>();
        var canvas = Put("C");
        canvas.Add<Canvas>();
        canvas.AddButton(Pictures.ButtonPlay, 0, 0, () => ServiceLocator.Resolve<Director>()?.ExitCurrentBlock(null)).Object.Name = "Door";
    }
}
