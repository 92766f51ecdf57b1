namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>Five spanners hang side by side, and each rings in its own tone.</summary>
sealed class RingingSpanner : Component, IPress
{
    Speaker speaker = null!;

    public int Number { get; set; }
    public int Order { get; set; }

    public override void OnWake()
    {
        var picture = Media.Find<Picture>($"Spanner.{Number}")!;
        speaker = Object.Add<Speaker>(s => s.Sound = Media.Find<Sound>($"Spanner.{Number}"));
        Object.Add<Sprite>(s => (s.Picture, s.Order) = (picture, Order));
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -picture.Size.Y / 2, 0), new(0.95f, picture.Size.Y + 0.4f, 0.02f)));
        Object.Add<Breathing>(b => (b.Depth, b.Rock, b.Seconds) = (0, 1.5f, 3.4f));
    }

    public void OnPress(Touch touch)
    {
        speaker.PlayOnce(speaker.Sound);
        Object.PunchTurn(new(0, 0, touch.Position.X > 0 ? 24 : -24), 1.6f);
    }

    public void OnRelease(Touch touch) { }
}
