using Game.Input.Dragging;

namespace Game.Characters.Props;

/// <summary>A bubble that shows a shape. <see cref="Put"/> makes one that stays with a friend.</summary>
public sealed class ShapesGameShapeBubble : HintBubble
{
    public SceneObject Circle { get; set; } = null!;
    public SceneObject Triangle { get; set; } = null!;
    public SceneObject Square { get; set; } = null!;

    public override void OnWake()
    {
        base.OnWake();
        SetShape(ShapesGameShape.None);
    }

    public void SetShape(ShapesGameShape shape) =>
        (Circle.Active, Triangle.Active, Square.Active) = (shape == ShapesGameShape.Circle, shape == ShapesGameShape.Triangle, shape == ShapesGameShape.Square);

    /// <param name="offset">Its place relative to the friend, in metres. Below him its point looks up.</param>
    public static SceneObject Put(SceneObject canvas, Vector3 offset) => Put<ShapesGameShapeBubble>("ShapeBubble", canvas, offset, b =>
    {
        SceneObject Shape(string picture) => b.Pad.AddImage(picture, 0, offset.Y < 0 ? -20 : 20).Object;
        (b.Circle, b.Triangle, b.Square) = (Shape(Pictures.BubbleRound), Shape(Pictures.BubbleTriangle), Shape(Pictures.BubbleLong));
    }).Object;
}
