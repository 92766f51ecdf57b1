namespace Game.Ui;

/// <summary>Shows on the image beside it what a camera sees, so that a whole little world can stand, fade or hop on the interface.</summary>
public sealed class LivePicture : Component
{
    RenderTarget? _target;

    public Camera Camera { get; set; } = null!;

    public override void OnWake()
    {
        var image = Object.Get<Image>()!;
        // As fine as the window shows it.
        var size = image.Box.Size * (Canvas.Of(Object)!.ScaleFactor * Screen.Picture.Height / Screen.Height);
        _target = new((int)MathF.Max(1, size.X), (int)MathF.Max(1, size.Y), Screen.Samples);
        Camera.Target = _target;
        image.Picture = new Picture(_target.Texture);
    }

    public override void OnDestroyed() => _target?.Dispose();
}
