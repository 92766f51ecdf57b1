using Game.Effects;

namespace Game.Ui.Result.Elements;

/// <summary>The background of the garage's result window. A build can bring its own pictures for it.</summary>
public sealed class WindowElement_satelliteBackground : ResultWindowElement
{
    Image backImg = null!;
    BumpEffect lights = null!;

    public static WindowElement_satelliteBackground Create(SceneObject under)
    {
        var place = new SceneObject("GarageBackground", under);
        place.Add<Box>(b => b.Size = default);
        return place.Add<WindowElement_satelliteBackground>();
    }

    public override void OnWake()
    {
        backImg = Object.AddImage(Pictures.ResultBack);
        (backImg.Tint, backImg.Box.Size) = (Color.Of("#4FE3E0"), new(2300));
        var rays = Object.AddImage(Pictures.Rays, -115, 0);
        (rays.Tint, rays.Glow, rays.Box.Size) = (Color.Of("#FFF0B0").Fade(0.4f), 0.5f, new(1900));
        rays.Object.Add<GameResultWindowLightsAnim>();
        lights = rays.Object.Add<BumpEffect>();
        InitView();
    }

    public void InitView()
    {
        if (Media.TryFind<Picture>("resultWindow_back", out var back)) backImg.Picture = back;
        if (Media.TryFind<Picture>("resultWindow_ray", out var ray)) lights.Object.Get<Image>()!.Picture = ray;
    }

    public void SetColor(Color color) => backImg.Tint = color;

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive)) yield break;
        if (!isActive)
        {
            // If this background stayed, it would cover the usual one.
            Reset();
            yield break;
        }
        PlayOnce(Sounds.Whoosh_1);
        backImg.Object.ScaleTo(1, 1).Ease(Ease.CircleBoth);
        yield return Wait.Seconds(1);
        Pop(lights);
        lights.Object.Get<GameResultWindowLightsAnim>()!.StartAnim();
    }

    public override void Reset()
    {
        backImg.Object.StopMotion();
        lights.Object.StopMotion();
        backImg.Object.LocalScale = Vector3.Zero;
        Vanish(lights);
    }
}
