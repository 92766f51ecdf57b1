using Game.Games.Vehicles.Shared;

namespace Game.Showrooms.CandyHills;

/// <summary>The interface over the picture: two pedals, a line that shows how far everybody is, the stars, and a button to start again.</summary>
sealed class RaceDesk : Component
{
    const float WayLength = 800;

    readonly List<SceneObject> _heads = [];
    readonly List<Pedal> _pedals = [];
    SceneObject _way = null!, _star = null!, _hand = null!, _again = null!;
    Label _count = null!;

    public Truck? Truck { get; set; }
    public Friend[] Friends { get; set; } = [];

    public override void OnWake()
    {
        _pedals.Add(Pedal(Pictures.ButtonPlay, 1, -190, 190, 1.7f, 1));
        _pedals.Add(Pedal(Pictures.ButtonBack, 0, 150, 150, 1.2f, -1));

        _hand = _pedals[0].Object.AddImage(Pictures.HintHand, 34, -46, 0.42f).Object;
        _hand.MoveBy(new(-14, 16, 0), 0.45f).Ease(Ease.SineBoth).Loop(back: true);

        _way = Object.AddImage(Pictures.RaceRoad).Object;
        _way.Get<Box>()!.Pin(0.5f, 1, 0, -44);
        for (var i = Friends.Length - 1; i >= 0; i--) _heads.Insert(0, _way.AddImage(Friends[i].Head, 0, 0, i == 0 ? 0.5f : 0.4f).Object);

        _star = Object.AddImage(Pictures.Star, 0, 0, 0.6f).Object;
        _star.Get<Box>()!.Pin(0, 1, 40, -26);
        _count = Object.AddLabel("0", new() { Size = 64, Font = Media.Find<Font>(Fonts.Title), Outline = 7 }, Color.White, 0, 0, 140, 90);
        _count.Box.Pin(0, 1, 106, -28);

        _again = Object.AddButton(Pictures.ButtonRepeat, 0, 0, () => Scenes.Replace(Object.Scene.Name), 1.55f).Object;
        _again.Get<Box>()!.Pin(0.5f, 0, 0, 135);
        _again.Get<Box>()!.Pivot = new(0.5f);
        _again.Active = false;
    }

    Pedal Pedal(string picture, float side, float right, float up, float size, float way)
    {
        var image = Object.AddImage(picture);
        image.TakesTouches = true;
        image.Box.Pin(side, 0, right, up);
        image.Box.Pivot = new(0.5f);
        var holder = image.Object;
        return holder.Add<Pedal>(p => (p.Truck, p.Way, p.Size) = (Truck, way, size));
    }

    public void Place(int who, float share) => _heads[who].LocalPosition = new((Calc.Clamp01(share) - 0.5f) * WayLength - 10, -42, 0);

    public void Count(int stars)
    {
        _count.Text = $"{stars}";
        _star.Punch(new Vector3(0.25f), 0.4f);
    }

    public override void OnFrame()
    {
        if (_hand.Alive() is not null && _pedals[0].Down) _hand.Destroy();
    }

    /// <summary>Removes the pedals, which are no longer needed.</summary>
    public void Finish()
    {
        foreach (var pedal in _pedals) pedal.Object.ScaleTo(Vector3.Zero, 0.4f).Ease(Ease.BackIn).Then(() => pedal.Object.Active = false);
    }

    public void Offer()
    {
        _again.Active = true;
        var size = _again.LocalScale;
        _again.LocalScale = Vector3.Zero;
        _again.ScaleTo(size, 0.6f).Ease(Ease.BackOut).Then(() => _again.Add<Breathing>(b => (b.Depth, b.Seconds) = (0.05f, 1.4f)));
    }
}
