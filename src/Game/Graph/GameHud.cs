using Game.Effects;
using Game.Ui;

namespace Game.Graph;

/// <summary>
/// What a game shows over the picture, each thing in its usual place: <c>var score = Hud.Score(Pictures.Apple); score.SetProgress(3);</c>
/// The upper corners belong to the back button and to the parents.
/// </summary>
public sealed class GameHud : Component
{
    const float Top = -92;

    static void Cover(bool covers) => ServiceLocator.Resolve<MultiTouchService>()?.InterfaceCovers = covers;

    /// <summary>While a game runs, a tap on a button doesn't also poke the friend behind it.</summary>
    public override void OnStart() => Cover(true);
    public override void OnDestroyed() => Cover(false);

    public static GameHud Create(SceneObject canvas)
    {
        canvas.Add<Canvas>(c => (c.Order, c.Fit) = (10, CanvasFit.Expand));
        return canvas.Add<GameHud>();
    }

    /// <summary>Points, left of the middle, with a picture of what is counted.</summary>
    public NumberImage Score(string picture) => Number("Score", -170, picture);

    /// <summary>Seconds, right of the middle.</summary>
    public NumberImage Clock() => Number("Clock", 170, Pictures.PadBadgeClock);

    NumberImage Number(string name, float x, string picture)
    {
        var plate = new SceneObject(name, Object).Add<Image>(i => (i.Picture, i.TakesTouches) = (Media.Find<Picture>(Pictures.Panel), false));
        (plate.Box.AnchorMin, plate.Box.AnchorMax, plate.Box.Anchored, plate.Box.Size) = (new(0.5f, 1), new(0.5f, 1), new(x, Top), new(250, 110));
        var icon = plate.Object.AddImage(picture, -72, 0);
        (icon.Object.Name, icon.Box.Size) = ("Icon", new(78, 78));
        var digits = new SceneObject("Digits", plate.Object) { LocalPosition = new(36, 0, 0) };
        digits.Add<Label>(l => (l.Text, l.Tint, l.Style) = ("0", Color.Of("#5B3A8C"), new() { Size = 64 }));
        return digits.Add<NumberImage>();
    }
}
