using Game.Effects;
using Game.Script.Hints;

namespace Game.Edu.Layouts;

/// <summary>Outlines a right thing that hasn't been tapped yet, and lets a hand tap it.</summary>
public sealed class EduHintsTap : EduHintsBase
{
    const float Once = 3;
    static readonly Color Warm = Color.Of("#FFE27A");

    EduGameElement? hintTarget;
    TapHintCommand? tapHintCommand;
    EduLayoutBase layout = null!;

    public override void OnStart()
    {
        base.OnStart();
        layout = Object.Get<EduLayoutBase>()!;
    }

    protected override bool GetHintTarget()
    {
        if (Object.GetAbove<EduTapCorrectGameController>() is not { } rules || rules.GetHintTargets() is not { Count: > 0 } open) return false;
        hintTarget = World.Luck.Of(open);
        return true;
    }

    protected override void ClearHintTargets() => hintTarget = null;

    SceneObject? Target => hintTarget is null ? null : layout.GameElementsInverted.GetValueOrDefault(hintTarget).Alive();

    protected override IEnumerator<Wait> StaticHintCoroutine()
    {
        for (var i = 0; i < 3; i++)
        {
            Show();
            yield return Wait.Seconds(Once);
        }
        AskAgain();
    }

    protected override IEnumerator<Wait> DynamicHintCoroutine()
    {
        yield return Wait.Seconds(hintTimeout);
        yield return Wait.For(StaticHintCoroutine());
    }

    void Show()
    {
        HideHint();
        if (Target is not { } thing) return;
        foreach (var line in thing.AllBelow<ShowOutlineEffect>()) line.ShowOutilneByCurve(Color.White, Once, false, hintController?.HintAnimationCurve, 0);
        // A white line is hard to see around a white card.
        thing.GetBelow<EduCardHintBackground>()?.ChangeColorByCurve(Warm, Once, false, hintController?.HintAnimationCurve);
        tapHintCommand = new((thing.GetBelow<EduGamesHintPlace>()?.Object ?? thing).Position, Once, Once, hintCamera);
        ParagraphsService.Run(tapHintCommand);
        soundController?.PlaySound(HandAppearSound);
    }

    protected override void HideHint()
    {
        ParagraphsService.End(tapHintCommand);
        tapHintCommand = null;
        if (Target is not { } thing) return;
        foreach (var line in thing.AllBelow<ShowOutlineEffect>(sleeping: true)) line.HideOutline(0);
        thing.GetBelow<EduCardHintBackground>(sleeping: true)?.SetColorBack();
    }
}

/// <summary>Marks where the hint's hand taps a thing.</summary>
public sealed class EduGamesHintPlace : Component;

/// <summary>Shows a thing and the container where it belongs.</summary>
public sealed class EduHintsDrag : HintsDragBase
{
    EduLayoutBase layout = null!;

    public override void OnStart()
    {
        base.OnStart();
        layout = Object.Get<EduLayoutBase>()!;
    }

    protected override bool GetHintTarget()
    {
        if (Object.GetAbove<EduDragToCountGameController>() is not { } rules || rules.GetHintTargets() is not { Count: > 0 } pairs) return false;
        var seen = layout.GameElementsInverted;
        pairs = pairs.FindAll(pair => seen.ContainsKey(pair.Item) && seen.ContainsKey(pair.Target));
        // When nothing in sight fits, the hand shows how to scroll.
        if (itemsPanelView.Alive() is { } panel && pairs.FindAll(pair => panel.ItemIsVisible(seen[pair.Item])) is { Count: > 0 } visible) pairs = visible;
        if (pairs.Count == 0) return false;
        var (item, target) = World.Luck.Of(pairs);
        hintTarget = new(seen[item], seen[target]);
        return true;
    }

    protected override bool HintTargetKeyIsValid() => IsPlayed(hintTarget.Key);
    protected override bool HintTargetValueIsValid() => IsPlayed(hintTarget.Value);

    bool IsPlayed(SceneObject? thing) => thing.Alive() is { } one && layout.GameElements.ContainsKey(one);
}

/// <summary>Shows two things that the child can join next.</summary>
public sealed class EduHintsLine : HintsDragBase
{
    EduLayoutBase layout = null!;

    public override void OnStart()
    {
        base.OnStart();
        layout = Object.Get<EduLayoutBase>()!;
    }

    protected override bool GetHintTarget()
    {
        if (Object.GetAbove<EduLineCorrectGameController>() is not { } rules || rules.GetHintTargets() is not var (from, to)) return false;
        hintTarget = new(layout.GameElementsInverted.GetValueOrDefault(from), layout.GameElementsInverted.GetValueOrDefault(to));
        return true;
    }

    /// <summary>The things stay where they are.</summary>
    protected override SceneObject? Ghost(SceneObject thing) => null;
    protected override bool HintTargetKeyIsValid() => hintTarget.Key.Alive() is not null;
    protected override bool HintTargetValueIsValid() => hintTarget.Value.Alive() is not null;
}
