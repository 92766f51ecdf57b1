namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>What is seen through the window: rain, and later a rainbow. Where a finger touches the pane, a drop runs down.</summary>
sealed class Weather : Component, IPress
{
    const float Sill = -1;

    Speaker speaker = null!;
    ParticleSource rain = null!;
    Sprite rainbow = null!;

    public int Order { get; set; }

    public override void OnWake()
    {
        speaker = Object.Add<Speaker>();
        // Behind the things that hang and stand before the window.
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 1.6f, 0.3f), new(9, 5.2f, 0.02f)));
        Object.AddSprite(Pictures.WorkshopView, 0, 0, Order);
        rainbow = Object.AddSprite(Pictures.Rainbow, 0.4f, 0.2f, Order + 1);
        rainbow.Tint = Color.White.Fade(0);
        rain = new SceneObject("Rain", Object) { LocalPosition = new(0, 4.8f, 0) }.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Order) = (Media.Find<Picture>(Pictures.RainStreak), Order + 2);
            p.Rate = 130; p.Life = (0.55f, 0.65f); p.Ahead = 1; p.Shape = EmitShape.Box(10.5f, 0); p.Speed = 0; p.Pull = new(-3, -32, 0);
            p.Size = (0.5f, 0.8f); p.Angle = (-5, -5); p.Colors = [Color.White.Fade(0.55f)];
        });
    }

    public void OnPress(Touch touch)
    {
        var eye = Camera.Main!;
        var drop = Object.AddSprite(Pictures.WorkshopDrop, 0, 0, Order + 3).Object;
        drop.LocalPosition = Object.ToLocal(eye.ToWorld(touch.Position with { Z = eye.ToScreen(Object.Position).Z })) with { Z = 0 };
        drop.Punch(0.6f, 0.4f);
        drop.MoveY(Sill, 0.4f + (drop.LocalPosition.Y - Sill) * 0.35f, local: true).Delay(0.25f).Ease(Ease.QuadIn).Then(() => drop.Destroy());
        speaker.PlayOnce(Media.Find<Sound>(World.Looks.Of([Sounds.Drop_1, Sounds.Drop_2])));
    }

    public void OnRelease(Touch touch) { }

    /// <summary>The rain ends.</summary>
    public void ClearUp()
    {
        rain.Stop();
        rainbow.Object.FadeTo(0.85f, 3);
    }
}
