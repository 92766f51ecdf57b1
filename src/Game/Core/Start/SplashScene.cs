namespace Game.Core.Start;

/// <summary>The title: the four friends say hello.</summary>
public sealed class SplashScene : Scene
{
    public override void Build()
    {
        var canvas = Put("Title");
        canvas.Add<Canvas>();
        var picture = Put("Picture", canvas).Add<Image>(i => { i.Tint = Color.Of("#7EC8F5"); i.Box.Cover(); });
        canvas.Add<Splash>(s => (s.splashTexture, s.Next) = (picture, "Root"));
    }
}
