using Game.Effects;

namespace Game.Ui.Result.Elements;

/// <summary>The buttons for home, again and next. One is the biggest and pulses, so that the child finds it first: the last one, or "again" after a lost game.</summary>
public sealed class WindowElement_resultBtns : ResultWindowElement
{
    const float Gap = 34, Small = 150, Big = 210;

    bool[] shown = [];
    BumpEffect first = null!;

    public BumpEffect onMenuBtn { get; set; } = null!;
    public BumpEffect onRestartBtn { get; set; } = null!;
    public BumpEffect onNextBtn { get; set; } = null!;
    BumpEffect[] btns = [];

    /// <summary>The biggest one, or without it the last.</summary>
    public override SceneObject? WayOn => (first.Object.Active ? first : btns.LastOrDefault(static btn => btn.Object.Active))?.Object.Children[0];

    public static WindowElement_resultBtns Create(SceneObject under)
    {
        var row = new SceneObject("ResultBtns", under);
        row.Add<Box>(b => b.Size = default);
        return row.Add<WindowElement_resultBtns>(r =>
        {
            r.onMenuBtn = WindowButton.Create(row, "Menu", Pictures.ButtonHome, Small);
            r.onRestartBtn = WindowButton.Create(row, "Replay", Pictures.ButtonRepeat, Small);
            r.onNextBtn = WindowButton.Create(row, "Next", Pictures.ButtonPlay, Big);
        });
    }

    public override void OnWake()
    {
        btns = [onMenuBtn, onRestartBtn, onNextBtn];
        Init(true, true, true);
    }

    public void Init(bool showNextBtn, bool showResetBtn, bool showOnMenuBtn, bool again = false)
    {
        // A new choice of buttons must appear again from the start.
        if (IsActive) Reset();
        IsActive = false;
        shown = [showOnMenuBtn, showResetBtn, showNextBtn];
        first = again ? onRestartBtn : onNextBtn;
        foreach (var btn in btns) WindowButton.Resize(btn, btn == first ? Big : Small);
        // Those that are shown stand in the middle, side by side.
        var x = Gap / 2;
        for (var i = 0; i < btns.Length; i++) if (shown[i]) x -= (Width(i) + Gap) / 2;
        for (var i = 0; i < btns.Length; i++)
        {
            if (!shown[i]) continue;
            btns[i].Object.LocalPosition = new(x + Width(i) / 2, 0, 0);
            x += Width(i) + Gap;
        }

        float Width(int i) => btns[i].Object.Get<Box>()!.Width;
    }

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive)) yield break;
        if (!isActive)
        {
            foreach (var btn in btns) if (btn.Object.Active) Shrink(btn);
            yield return Wait.Seconds(0.1f);
            yield break;
        }
        for (var i = 0; i < btns.Length; i++) btns[i].Object.Active = shown[i];
        foreach (var btn in btns)
        {
            if (!btn.Object.Active) continue;
            WindowBursts.Button.Create(btn.Object);
            Pop(btn);
            PlayOnce(Sounds.Show);
            yield return Wait.Seconds(World.Looks.Float(0.25f, 1));
            if (btn == first) btn.Object.GetBelow<UIPulseAnimation>()!.Play();
        }
    }

    public override void SetPosition(Vector2 position) => Object.Get<Box>()!.Anchored = position;

    public override void Reset()
    {
        foreach (var btn in btns)
        {
            btn.Object.GetBelow<UIPulseAnimation>(sleeping: true)!.Stop();
            Vanish(btn);
        }
    }
}
