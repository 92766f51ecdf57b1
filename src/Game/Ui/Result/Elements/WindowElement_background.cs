using Game.Effects;

namespace Game.Ui.Result.Elements;

/// <summary>A flower-shaped cloth that grows over the picture, with light in its middle, a dance floor and bunting.</summary>
public sealed class WindowElement_background : ResultWindowElement
{
    const float Away = 320;

    readonly List<(Box Box, Vector2 Place)> decorations = [];

    public BumpEffect lights { get; set; } = null!;
    public BumpEffect center { get; set; } = null!;
    ResultWindowBackAnim backScaler = null!;
    Image backColorImg = null!;

    public static WindowElement_background Create(SceneObject under)
    {
        var place = new SceneObject("Background", under);
        place.Add<Box>(b => b.Cover());
        var cloth = place.AddImage(Pictures.ResultBack);
        (cloth.Tint, cloth.Box.Size) = (Color.Of("#6A78FF"), new(2300));
        var rays = place.AddImage(Pictures.Rays, 140, 60);
        (rays.Tint, rays.Glow, rays.Box.Size) = (Color.Of("#FFE9A0").Fade(0.34f), 0.75f, new(1900));
        var glow = place.AddImage(Pictures.Glow, 140, 60);
        (glow.Tint, glow.Glow, glow.Box.Size) = (Color.Of("#FFE3C2").Fade(0.6f), 0.7f, new(1150));
        return place.Add<WindowElement_background>(b =>
        {
            (b.backColorImg, b.backScaler) = (cloth, cloth.Object.Add<ResultWindowBackAnim>());
            (b.lights, b.center) = (rays.Object.Add<BumpEffect>(), glow.Object.Add<BumpEffect>());
            rays.Object.Add<GameResultWindowLightsAnim>();
            b.Decorate(place);
        });
    }

    void Decorate(SceneObject place)
    {
        var floor = place.AddImage(Pictures.ResultFloor);
        // The floor is always as wide as the screen.
        floor.Box.AnchorMin = new(0, 0);
        floor.Box.AnchorMax = new(1, 0);
        floor.Box.Pivot = new(0.5f, 0);
        floor.Box.Extra = new(40, 200);
        floor.Box.Anchored = new(0, -8);
        decorations.Add((floor.Box, floor.Box.Anchored));
        foreach (var side in new[] { 0, 1 })
        {
            var bunting = place.AddImage(Pictures.ResultBunting);
            (bunting.Box.AnchorMin, bunting.Box.AnchorMax, bunting.Box.Pivot, bunting.Box.Anchored) = (new(side, 1), new(side, 1), new(0, 1), new(0, 6));
            bunting.Object.LocalScale = new(side == 0 ? 0.6f : -0.6f, 0.6f, 1);
            bunting.Object.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (1.2f, 0, 3));
            decorations.Add((bunting.Box, bunting.Box.Anchored));
        }
    }

    public void SetColor(Color color) => backColorImg.Tint = color;

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive) || !isActive) yield break;
        backScaler.Show();
        PlayOnce(Sounds.Whoosh_1);
        yield return Wait.Seconds(0.5f);
        Pop(center);
        foreach (var (box, rest) in decorations) box.SlideTo(rest, 0.7f).Ease(Ease.BackOut);
        yield return Wait.Seconds(0.1f);
        Pop(lights);
        lights.Object.Get<GameResultWindowLightsAnim>()!.StartAnim();
    }

    public override void Reset()
    {
        backScaler.Object.StopMotion();
        lights.Object.StopMotion();
        backScaler.Object.LocalScale = Vector3.Zero;
        Vanish(center);
        Vanish(lights);
        foreach (var (box, rest) in decorations)
        {
            box.Object.StopMotion();
            box.Anchored = rest + new Vector2(0, box.AnchorMin.Y > 0 ? Away : -Away);
        }
    }
}
