using Game.Input.Pads;
using Game.Ui.Result.Elements;

namespace Game.Ui.Result;

/// <summary>A small panel with the stars of a game and three ways on, for blocks that plan nothing else for their end.</summary>
public sealed class GameResultPanel : UIWindow
{
    /// <summary>The server gets these as numbers, so their order must stay.</summary>
    public enum ExitActionType { NoResultPanel, Exit, Replay, ReplayAdvanced }

    const float Narrow = 0.43f, Wide = 0.71f, Smallest = 0.62f;
    static readonly string[] Ways = [Pictures.ButtonHome, Pictures.ButtonRepeat, Pictures.ButtonPlay];

    SceneObject? ScalingPart { get; set; }
    PadGroupController menu = null!;
    StarRow stars = null!;
    SceneObject winImage = null!;
    Routine? showStarsRoutine;
    Action<ExitActionType>? onClose;
    ActionConfig?[] actions = [];
    int starsCount;

    /// <summary>Seconds from star to star.</summary>
    public float starDelay { get; set; } = 0.5f;
    /// <summary>Raised instead of the callback when the pressed pad has its own action.</summary>
    public Signal<ActionConfig> ClickEvent { get; set; } = new();

    /// <param name="needStarsForNext">True: the next game is offered only after enough stars.</param>
    /// <param name="starsTargetForNext">How many stars are enough; a negative number means one.</param>
    public void Show(int nStars, bool needStarsForNext, Action<ExitActionType>? onClose, int starsTargetForNext = -1)
    {
        Hide();
        Object.Active = true;
        Build();
        (this.onClose, actions) = (onClose, []);
        starsCount = Math.Clamp(nStars, 0, 3);
        winImage.Active = starsCount > 0;
        var next = !needStarsForNext || starsCount >= (starsTargetForNext < 0 ? 1 : starsTargetForNext);
        menu.Clean();
        menu.CreatePadWithIconNames(Ways[..(next ? 3 : 2)], offsetCoeff: 1.1f);
        Begin();
    }

    void Begin()
    {
        SetSize();
        menu.Ask();
        menu.ShowAll(PadGroupAnimationType.Random);
        showStarsRoutine = StartRoutine(ShowStars());
    }

    IEnumerator<Wait> ShowStars()
    {
        yield return Wait.Seconds(0.1f);
        for (var i = 0; i < starsCount; i++)
        {
            stars.Light(i);
            yield return Wait.Seconds(starDelay);
        }
        // The panel has no timer, so the last button hops until the child touches one.
        while (true)
        {
            menu.padControllers[^1].content.Object.Punch(0.25f, 0.9f);
            yield return Wait.Seconds(2.5f);
        }
    }

    public void Hide()
    {
        showStarsRoutine?.Stop();
        if (ScalingPart is not null) stars.Clear();
        Object.Active = false;
    }

    void OnPadClicked((int Index, PadController Pad) click)
    {
        if (!Object.Active) return;
        Log.Info($"OnPadClicked {click.Index}");
        Hide();
        if (actions.ElementAtOrDefault(click.Index) is { } action) ClickEvent.Send(action);
        else onClose?.Invoke(click.Index switch { 0 => ExitActionType.Exit, 1 => ExitActionType.Replay, 2 => ExitActionType.ReplayAdvanced, _ => ExitActionType.NoResultPanel });
    }

    // ---- for testers: the key F, and buttons in the inspector ----

    public override void OnFrame()
    {
        if (DeveloperMode.Pressed(Key.F)) Show(3, false, null);
    }

    [Inspected] public void Show0() => Show(0, true, null);
    [Inspected] public void Show1() => Show(1, true, null);
    [Inspected] public void Show2() => Show(2, true, null);
    [Inspected] public void Show3() => Show(3, true, null);

    // ---- pads with actions of their own ----

    public void Init(ActionConfig? onReplay, ActionConfig? onClose, ActionConfig? onNext, int starsCount, bool needStarsForNext, int starsTargetForNext = -1)
    {
        if (onReplay is null) Log.Error("GameResultPanel: config is not full, onReplay is null");
        else if (onClose is null) Log.Error("GameResultPanel: config is not full, onClose is null");
        else
        {
            Show(starsCount, needStarsForNext, null, starsTargetForNext);
            actions = [onClose, onReplay, onNext];
        }
    }

    /// <summary>Shows the panel again, unchanged.</summary>
    public void Show()
    {
        Hide();
        Object.Active = true;
        Begin();
    }

    // ---- the look ----

    void SetSize()
    {
        var share = Calc.Clamp01(((float)Screen.Width / Screen.Height - Narrow) / (Wide - Narrow));
        ScalingPart!.LocalScale = new(Calc.Lerp(Smallest, 1, share));
    }

    void Build()
    {
        if (ScalingPart is not null) return;
        new SceneObject("Dim", Object).Add<Image>(i => { i.Tint = Color.Of("#2B1F8A").Fade(0.72f); i.Box.Cover(); });
        ScalingPart = new SceneObject("Panel", Object);
        ScalingPart.Add<Box>(b => b.Size = default);
        winImage = ScalingPart.AddImage(Pictures.Rays, 0, 170).Object;
        var rays = winImage.Get<Image>()!;
        (rays.Box.Size, rays.Tint, rays.Glow) = (new(1500), Color.Of("#FFE9A0").Fade(0.6f), 0.6f);
        winImage.Add<GameResultWindowLightsAnim>().StartAnim();
        stars = StarRow.Create(ScalingPart);
        (stars.Object.LocalPosition, stars.Object.LocalScale) = (new(0, 190, 0), new(1.5f));
        var row = new SceneObject("Ways", ScalingPart).Add<Box>(b => b.Size = new(1100, 330));
        row.Object.LocalPosition = new(0, -230, 0);
        menu = row.Object.Add<PadGroupController>(g => (g.padTemplate, g.padsHolder, g.OneAnswer) = (PadTemplates.Tile, row, true));
        menu.OnPadClicked += OnPadClicked;
    }
}
