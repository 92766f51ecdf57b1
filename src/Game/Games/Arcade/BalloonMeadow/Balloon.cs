using Game.Effects;

namespace Game.Games.Arcade.BalloonMeadow;

/// <summary>Rises out of the grass, sways, and bursts under a finger. When it is gone, for whatever reason, another one follows.</summary>
public sealed class Balloon : Component, IPress
{
    public static readonly string[] Colors = [Pictures.BalloonRed, Pictures.BalloonOrange, Pictures.BalloonYellow, Pictures.BalloonGreen, Pictures.BalloonBlue, Pictures.BalloonPurple];
    static readonly string[] Notes = [Sounds.Star_1, Sounds.Star_2, Sounds.Star_3, Sounds.Star_4, Sounds.Star_5, Sounds.Star_6, Sounds.Star_7, Sounds.Star_8];

    const float Ground = -5.5f, Sky = 6.8f;

    float _speed, _beat, _x;
    int _color;
    Sprite _skin = null!;

    public BalloonParty Party { get; set; } = null!;

    public override void OnWake()
    {
        _skin = Object.Get<Sprite>()!;
        Begin(World.Looks.Float(Ground, 1));
    }

    void Begin(float height)
    {
        _color = World.Looks.Int(0, Colors.Length);
        _skin.Picture = Media.Find<Picture>(Colors[_color]);
        (_speed, _beat, _x) = (World.Looks.Float(0.8f, 1.7f), World.Looks.Float(0, 6), World.Looks.Float(-7, 7));
        (Object.Position, Object.LocalScale) = (new(_x, height, 5), new(World.Looks.Float(1, 1.35f)));
    }

    public override void OnFrame()
    {
        _beat += Clock.Delta;
        var height = Object.Position.Y + _speed * Clock.Delta;
        if (height > Sky) Begin(Ground);
        else (Object.Position, Object.Angles) = (new(_x + MathF.Sin(_beat * 0.9f) * 0.4f, height, 5), new(0, 0, MathF.Cos(_beat * 0.9f) * -7));
    }

    public void OnPress(Touch touch) => Burst();

    public void Burst()
    {
        var place = Object.Position;
        Party.Pop(place, Notes[Party.Popped % Notes.Length], Recipes.Party[_color]);
        Begin(Ground - World.Looks.Float(0, 2));
    }

    public void OnRelease(Touch touch) { }
}
