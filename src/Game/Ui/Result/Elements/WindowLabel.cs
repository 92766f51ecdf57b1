using Game.Audio;
using Game.Effects;

namespace Game.Ui.Result.Elements;

/// <summary>A line in big toy letters, in the child's language.</summary>
public abstract class WindowLabel : ResultWindowElement
{
    const float LetterSize = 1.2f;
    /// <summary>The parents' button needs so much at the right edge.</summary>
    const float Corner = 100;

    BumpEffect effect = null!;
    UIMover mover = null!;
    Image image = null!;
    bool? russian;

    /// <summary>A key of the built-in texts.</summary>
    protected abstract string Text { get; }
    protected abstract Color Color { get; }
    protected abstract Color Line { get; }

    public override void OnWake()
    {
        image = new SceneObject("Letters", Object).Add<Image>(i => i.TakesTouches = false);
        image.Object.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (1.5f, 0.015f, 3));
        (effect, mover) = (Object.Get<BumpEffect>()!, Object.Get<UIMover>()!);
        Paint();
    }

    void Paint()
    {
        var now = CommonSettings.Instance.Language.Value == Language.Russian;
        if (now == russian) return;
        russian = now;
        image.Picture = ToyLetters.Paint(BuiltInTexts.Find(Text, now), LetterSize, Color, Line);
    }

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive)) yield break;
        Paint();
        if (isActive) Pop(effect);
        else Shrink(effect);
        yield return Wait.Seconds(0.1f);
    }

    public override IEnumerator<Wait> MoveTo(Vector2 position)
    {
        mover.MoveUITo(Free(position.X), position.Y, 1);
        yield return Wait.Seconds(1);
    }

    public override void SetPosition(Vector2 position) => mover.SetPos(Free(position.X), position.Y);

    /// <summary>On a narrow screen it moves to the left.</summary>
    float Free(float x) => MathF.Min(x, (Object.Parent!.Get<Box>()!.Width - image.Box.Width) / 2 - Corner);

    public override void Reset()
    {
        Object.StopMotion();
        Vanish(effect);
    }

    public static T Create<T>(SceneObject under) where T : WindowLabel, new()
    {
        var place = new SceneObject(typeof(T).Name, under);
        place.Add<Box>(b => b.Size = default);
        place.Add<BumpEffect>();
        place.Add<UIMover>();
        return place.Add<T>();
    }
}

public sealed class WindowElement_victoryLabel : WindowLabel
{
    static readonly Vector2 victoryLabelBasePos = new(0, 30);

    protected override string Text => "well_done";
    protected override Color Color => Color.Of("#FFF1FA");
    protected override Color Line => Color.Of("#D12E8C");

    public override void Reset()
    {
        base.Reset();
        SetPosition(victoryLabelBasePos);
    }
}

public sealed class WindowElement_bonusLabel : WindowLabel
{
    protected override string Text => "surprise";
    protected override Color Color => Color.Of("#FFDE59");
    protected override Color Line => Color.Of("#B0440F");
}
