namespace Places.Games.Arcade.Shared;

/// <summary>A strip of scenery that repeats without end: trees, hills, a road. What is farther away goes by more slowly.</summary>
public class ScrollerGameBackgroundElement : Component
{
    /// <summary>Its share of the way that is run: 1 for the ground under his feet.</summary>
    public float Speed { get; set; } = 1;
    /// <summary>Metres after which it repeats. 0 asks <see cref="SizeObject"/>.</summary>
    public float Width { get; set; }
    /// <summary>How often the piece is repeated to each side.</summary>
    public int plusCount { get; set; } = 3;
    public SceneObject? BaseObject { get; set; }
    public Visual? SizeObject { get; set; }

    /// <summary>
    /// Puts a strip of pictures so far behind the one who runs, or before him. What stands farther away is drawn larger, so that all has the size at which it was drawn.
    /// </summary>
    /// <param name="pixel">The size of the pictures.</param>
    /// <param name="fill">Adds live things to the piece that repeats.</param>
    public static ScrollerGameBackgroundElement Paint(
        SceneObject world, Camera eye, float pixel, string name, float speed, float depth, (string Picture, float X, float Y)[] things, Action<SceneObject>? fill = null)
    {
        var distance = depth - eye.Object.Position.Z;
        var size = distance / -eye.Object.Position.Z;
        // The pieces overlap by a hair, so that nothing shines through between them.
        var width = MathF.Max(Media.Find<Picture>(things[0].Picture)!.Size.X * pixel - 0.008f, things[^1].X > 0 ? 9.6f : 0) * size;
        var piece = new SceneObject("Piece") { Position = new(-2 * width, eye.Object.Position.Y * (1 - size), depth), LocalScale = new(size) };
        foreach (var (picture, x, y) in things) piece.AddSprite(picture, x, y, -(int)(depth * 10)).Object.LocalScale = new(pixel);
        fill?.Invoke(piece);
        var strip = new SceneObject(name, world).Add<ScrollerGameBackgroundElement>(e => (e.BaseObject, e.Width, e.Speed, e.plusCount) = (piece, width, speed * size, 2));
        piece.MoveUnder(strip.Object);
        return strip;
    }

    public override void OnStart() => Init();

    public virtual void Init()
    {
        if (BaseObject is null) return;
        if (Width == 0 && SizeObject is not null) Width = SizeObject.Bounds.Size.X;
        var place = BaseObject.Position;
        for (var i = -plusCount; i <= plusCount; i++) if (i != 0) BaseObject.Clone(Object).Position = place + new Vector3(Width * i, 0, 0);
    }

    public void Move(float distance)
    {
        var width = Object.Get<Sprite>()?.Bounds.Size.X ?? Width;
        if (width > 0) Object.LocalPosition = Object.LocalPosition with { X = Calc.Repeat(Object.LocalPosition.X - distance * Speed, width) };
    }
}
