using Game.Effects;

namespace Game.Ui.Result.Elements;

/// <summary>The places of all three stars. Stars that nobody has won yet are asleep there.</summary>
public sealed class WindowElement_starsShadow : ResultWindowElement
{
    BumpEffect effect = null!;

    public static WindowElement_starsShadow Create(SceneObject row)
    {
        var shadow = new SceneObject("Shadow", row);
        shadow.Add<Box>(b => b.Size = default);
        for (var i = 0; i < 3; i++)
            WindowElement_stars.Place(shadow, i, $"Asleep{i + 1}").AddImage(Pictures.ResultStarAsleep).Object.Add<Breathing>(b => (b.Depth, b.Seconds) = (0.03f, 3.4f));
        return shadow.Add<WindowElement_starsShadow>(s => s.effect = shadow.Add<BumpEffect>());
    }

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive) || !isActive) yield break;
        Pop(effect);
        yield return Wait.Seconds(0.1f);
    }

    public override void Reset() => Vanish(effect);
}
