using Game.Effects;
using Game.Input.Dragging;

namespace Game.Characters.Props;

/// <summary>
/// A speech bubble of the interface that shows a shape for a while, as <see cref="NumbersGameNumberBubble"/> shows a number. <see cref="Put"/> makes one that stays with a friend.
/// </summary>
public sealed class ShapesGameShapeBubble : Component
{
    Speaker? audioSource;
    float timeout;

    /// <summary>The visible part of the bubble, which is switched on and off.</summary>
    public SceneObject Pad { get; set; } = null!;
    public SceneObject Circle { get; set; } = null!;
    public SceneObject Triangle { get; set; } = null!;
    public SceneObject Square { get; set; } = null!;
    public Sound? hintSound { get; set; }

    public override void OnWake()
    {
        audioSource = Object.Get<Speaker>();
        SetShape(ShapesGameShape.None);
        Hide();
    }

    public void SetShape(ShapesGameShape shape) =>
        (Circle.Active, Triangle.Active, Square.Active) = (shape == ShapesGameShape.Circle, shape == ShapesGameShape.Triangle, shape == ShapesGameShape.Square);

    public void Show(float time)
    {
        Pad.Active = true;
        timeout = time;
        if (hintSound is not null) audioSource?.PlayOnce(hintSound);
    }

    public void Hide() => Pad.Active = false;

    public override void OnFrame()
    {
        if (timeout > 0 && (timeout -= Clock.Delta) <= 0) Hide();
    }

    /// <param name="offset">Its place relative to the friend, in metres. Below him its point looks up.</param>
    public static SceneObject Put(SceneObject canvas, Vector3 offset)
    {
        var place = new SceneObject("ShapeBubble", canvas);
        place.Add<Box>();
        place.Add<Speaker>();
        place.Add<FollowEffect>(f => f.TargetOffset = offset);
        var pad = new SceneObject("Pad", place);
        pad.Add<Box>();
        // The point of the bubble lies towards the friend.
        var up = offset.Y < 0 ? -1 : 1;
        pad.AddImage(Pictures.Speech).Object.LocalScale = new(offset.X < 0 ? -1 : 1, up, 1);
        SceneObject Shape(string picture) => pad.AddImage(picture, 0, 20 * up).Object;
        place.Add<ShapesGameShapeBubble>(b =>
        {
            (b.Pad, b.Circle, b.Triangle, b.Square) = (pad, Shape(Pictures.BubbleRound), Shape(Pictures.BubbleTriangle), Shape(Pictures.BubbleLong));
            b.hintSound = Media.Find<Sound>(Sounds.FXUnique_BubbleAppear);
        });
        return place;
    }
}
