using Game.Effects;

namespace Game.Edu.Slots;

/// <summary>Shows how many answers of the round are done. There is a stick between two answers.</summary>
public sealed class EduProgressBarWithSticks : Component
{
    const float FillTime = 0.5f;

    readonly List<SceneObject> sticks = [];
    EduInjectionService? shared;
    int max, currentProgress;

    /// <summary>The picture that is filled.</summary>
    public Image RadialImage { get; set; } = null!;
    public SceneObject StickOriginal { get; set; } = null!;
    public Box Bar { get; set; } = null!;
    /// <summary>Shown where an answer has been added, unless it is the only one.</summary>
    public Template? increaseEffect { get; set; } = TapRipple.Template;

    public override void OnWake()
    {
        shared = ServiceLocator.Resolve<EduInjectionService>();
        shared?.GameControllerReady += Follow;
    }

    public override void OnDestroyed() => shared?.GameControllerReady -= Follow;

    void Follow(EduBaseGameController controller)
    {
        controller.OnRoundStart += round =>
        {
            SetMax(round.correctAnswerCount);
            SetProgress(0, true);
        };
        controller.OnUpdateRoundProgress += progress => SetProgress(progress, false);
        controller.OnGameEnd += () => Object.Alive()?.Active = false;
    }

    public void SetMax(int max)
    {
        foreach (var stick in sticks) stick.Destroy();
        sticks.Clear();
        this.max = Math.Max(1, max);
        var step = Bar.Size.X / this.max;
        for (var i = 1; i < this.max; i++)
        {
            var stick = StickOriginal.Clone(StickOriginal.Parent);
            (stick.LocalPosition, stick.Active) = (StickOriginal.LocalPosition with { X = step * i - Bar.Size.X / 2 }, true);
            sticks.Add(stick);
        }
    }

    public void SetProgress(int progress, bool instant)
    {
        if (max == 0) return;
        if (progress > currentProgress && sticks.Count > 0 && increaseEffect?.Create(Object) is { } effect) effect.LocalPosition = new(Bar.Size.X * ((float)progress / max - 0.5f), 0, 0);
        currentProgress = progress;
        var share = (float)progress / max;
        RadialImage.Object.StopMotion();
        if (instant) SetProgressValue(share);
        else
        {
            Log.Info($"start value = {RadialImage.Fill}, target value = {share}");
            RadialImage.Object.Value(RadialImage.Fill, share, FillTime, SetProgressValue).Ease(Ease.BackOut);
        }
    }

    public void SetProgressValue(float value) => RadialImage.Fill = Calc.Clamp01(value);
}
