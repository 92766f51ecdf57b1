namespace Game.Ui;

/// <summary>Shows the picture of a camera on the image beside it. So a whole little world can stand on the interface, fade or hop.</summary>
public sealed class LivePicture : Component
{
    RenderTarget? target;

    public Camera Camera { get; set; } = null!;

    public override void OnWake()
    {
        var image = Object.Get<Image>()!;
        // Takes as many pixels as the window has for the image.
        var size = image.Box.Size * (Canvas.Of(Object)!.ScaleFactor * Screen.Picture.Height / Screen.Height);
        target = new((int)MathF.Max(1, size.X), (int)MathF.Max(1, size.Y), Screen.Samples);
        Camera.Target = target;
        image.Picture = new Picture(target.Texture);
    }

    public override void OnDestroyed() => target?.Dispose();
}
