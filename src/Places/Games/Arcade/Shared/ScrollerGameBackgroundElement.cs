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
