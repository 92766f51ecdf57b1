namespace Game.Games.Vehicles.RescuoPuzzleGame;

/// <summary>What is seen through the window: rain, and later a rainbow.</summary>
sealed class Weather : Component
{
    ParticleSource _rain = null!;
    Sprite _rainbow = null!;

    public int Order { get; set; }

    public override void OnWake()
    {
        Object.AddSprite(Pictures.WorkshopView, 0, 0, Order);
        _rainbow = Object.AddSprite(Pictures.Rainbow, 0.4f, 0.2f, Order + 1);
        _rainbow.Tint = Color.White.Fade(0);
        _rain = new SceneObject("Rain", Object) { LocalPosition = new(0, 4.8f, 0) }.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Order) = (Media.Find<Picture>(Pictures.RainStreak), Order + 2);
            p.Rate = 130; p.Life = (0.55f, 0.65f); p.Ahead = 1; p.Shape = EmitShape.Box(10.5f, 0); p.Speed = 0; p.Pull = new(-3, -32, 0);
            p.Size = (0.5f, 0.8f); p.Angle = (-5, -5); p.Colors = [Color.White.Fade(0.55f)];
        });
    }

    /// <summary>The rain ends.</summary>
    public void ClearUp()
    {
        _rain.Stop();
        _rainbow.Object.FadeTo(0.85f, 3);
    }
}
