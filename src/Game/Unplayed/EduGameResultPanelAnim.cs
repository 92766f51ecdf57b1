using Game.Effects;
using Game.Ui.Result.Elements;

namespace Game.Unplayed;

/// <summary>Shows the badges of an exercise. Developers call it with F; children see them in the result window.</summary>
public sealed class EduGameResultPanelAnim : Component
{
    public WindowElement_eduSkills budgesAnim { get; set; } = null!;
    public BumpEffect labelAnim { get; set; } = null!;
    public SceneObject back { get; set; } = null!;
    public SceneObject lights { get; set; } = null!;

    public override void OnStart()
    {
        foreach (var part in new[] { back, lights, labelAnim.Object }) part.LocalScale = default;
        budgesAnim.Reset();
    }

    public override void OnFrame()
    {
        if (DeveloperMode.Pressed(Key.F)) StartRoutine(Show());
    }

    IEnumerator<Wait> Show()
    {
        back.ScaleTo(1, 1).Ease(Ease.CircleBoth);
        lights.ScaleTo(1, 1).Ease(Ease.CircleBoth);
        lights.Get<GameResultWindowLightsAnim>()?.StartAnim();
        yield return Wait.Seconds(1);
        labelAnim.Bump();
        yield return Wait.Seconds(0.5f);
        yield return Wait.For(budgesAnim.SetActive(true));
    }
}

/// <summary>The animation of a box calls it when the lid opens.</summary>
public sealed class EduResultBonusBoxOpenEventHandler : Component
{
    public Template? open1FX { get; set; }
    public Template? open2FX { get; set; }

    public void OpenBoxAction()
    {
        open1FX?.Create(Object.Parent);
        open2FX?.Create(Object.Parent);
    }
}
