namespace Game.Edu.Slots;

/// <summary>
/// How a slot comes, goes and answers. Each reaction is one of a few usual motions and lasts 1.1 s; a second one begins only after that.
/// </summary>
public abstract class EduCard : Component, IEduAnimated
{
    public enum AnimType { Empty, ScaleToZero, ScaleToOne, Shake, Bump, Disable, Enable, ReturnToStartPos, AnimateAnimalRight, PlayRightAnimation = AnimateAnimalRight }

    protected const float UsualTime = 1.1f;

    public bool disableAfterHide { get; set; }
    public bool disableAfterRightReaction { get; set; }
    protected Vector3 startPosition { get; private set; }
    protected bool isBusy { get; set; }

    public abstract void RightReaction(Action? onComplete);
    public abstract void WrongReaction(Action? onComplete);
    public abstract void Hide(Action? onComplete);
    public abstract void Show(Action? onComplete);
    public bool IsBusy() => isBusy;
    public virtual void SetStartPosition(Vector3 startPos) => startPosition = startPos;

    protected void Play(AnimType kind, float shrinkTime, Ease growth, float shake, float shakeTime)
    {
        if (kind is AnimType.ScaleToZero or AnimType.ScaleToOne or AnimType.Shake or AnimType.Bump)
        {
            Object.StopMotion();
            Object.LocalScale = kind == AnimType.ScaleToOne ? default : Vector3.One;
        }
        switch (kind)
        {
            case AnimType.ScaleToZero: Object.ScaleTo(0, shrinkTime); break;
            case AnimType.ScaleToOne: Object.ScaleTo(1, 0.5f).Ease(growth); break;
            case AnimType.Shake:
                Object.Shake(new(shake, 0, 0), shakeTime);
                Object.ClickAnimals(right: false);
                break;
            case AnimType.Bump: Object.ScaleBy(new(0.2f), 0.5f).Loop(back: true); break;
            case AnimType.Disable: Object.Active = false; break;
            case AnimType.Enable: Object.Active = true; break;
            case AnimType.ReturnToStartPos:
                Return();
                Object.ClickAnimals(right: false);
                break;
            case AnimType.AnimateAnimalRight: Object.ClickAnimals(); break;
        }
    }

    protected void EndMotion(AnimType kind)
    {
        Object.StopMotion();
        if (kind == AnimType.Bump) Object.ScaleTo(1, 0.2f);
    }

    protected virtual void Return() => Object.MoveTo(startPosition, 0.5f).Ease(Ease.SineBoth);
}

/// <summary>A card that shows as many things as are to be counted, on a plate, and answers.</summary>
public class EduUniversalCard : EduCard, IGameElement, IEduBackgroundCustomizable, IEduSizable
{
    /// <summary>Stays as it is for a number that has no size of its own, such as none.</summary>
    public Vector3 Size { get; set; }
    public AnimType hideAnim { get; set; }
    public AnimType showAnim { get; set; }
    public AnimType rightReactionAnim { get; set; }
    public AnimType wrongReactionAnim { get; set; }
    /// <summary>The arrangement for three stands at 3.</summary>
    public EduUniversalCardPresetInitializer[] viewPresets { get; set; } = [];
    public SceneObject? quadBackgroundObj { get; set; }
    /// <summary>The size for one, for two, and so on.</summary>
    public Vector3[] cardSize { get; set; } = [];
    /// <summary>Puts the things before or behind others.</summary>
    public int Order { get; set; }
    EduUniversalCardPresetInitializer? currentPreset;

    public virtual void Init(IReadOnlyDictionary<string, Template> contentBank, EduGameElement gameElement)
    {
        var view = gameElement.view!;
        currentPreset = viewPresets.Show(view, contentBank, Order);
        currentPreset.SetScale(view.scale);
        if (view.count > 0 && view.count <= cardSize.Length) Size = cardSize[view.count - 1];
    }

    public void Reset()
    {
        currentPreset?.Reset();
        currentPreset = null;
    }

    public void SetBackgroundType(EduElementBackgroundType backgroundType)
    {
        if (backgroundType != EduElementBackgroundType.Circle) quadBackgroundObj.Alive()?.Active = backgroundType == EduElementBackgroundType.Quad;
    }

    public override void Show(Action? onComplete) => React("show", showAnim, false, onComplete);
    public override void Hide(Action? onComplete) => React("hide", hideAnim, disableAfterHide, onComplete);
    public override void RightReaction(Action? onComplete) => React("right", rightReactionAnim, disableAfterRightReaction, onComplete);
    public override void WrongReaction(Action? onComplete) => React("wrong", wrongReactionAnim, false, onComplete);

    void React(string what, AnimType kind, bool vanishes, Action? onComplete)
    {
        if (isBusy) return;
        isBusy = true;
        Log.Info($"EduUniversalCard: item anim {what}");
        if (kind == AnimType.ReturnToStartPos) Log.Info("EduUniversalCard: start return");
        Play(kind, 0.5f, Ease.ExpoOut, 0.1f, 1);
        After(UsualTime, () =>
        {
            EndMotion(kind);
            isBusy = false;
            if (vanishes) Object.Active = false;
            Log.Info("EduUniversalCard: item anim complete");
            onComplete?.Invoke();
        });
    }
}

/// <summary>The same card, whose touch area is as large as the card.</summary>
public sealed class EduUniversalCard_compact : EduUniversalCard
{
    public override void Init(IReadOnlyDictionary<string, Template> contentBank, EduGameElement gameElement)
    {
        base.Init(contentBank, gameElement);
        Object.Get<BoxShape>()?.Size = Size;
    }
}
