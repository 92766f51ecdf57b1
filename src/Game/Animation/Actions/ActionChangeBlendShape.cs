namespace Game.Animation.Actions;

/// <summary>Lets the belly grow or shrink: too many berries.</summary>
public sealed class ActionChangeBlendShape : CharacterActionBase
{
    readonly SkinnedModel? meshRenderer;
    readonly float endValue;
    float changeTime, currentValue, changeSpeed;

    /// <param name="endValue">0 is his own belly, 100 all that it can be.</param>
    public ActionChangeBlendShape(CharacterAnimationController character, Action? onComplete, float endValue, float changeTime) : base(character)
    {
        (OnComplete, this.endValue, this.changeTime, IsActive) = (onComplete, endValue, changeTime, true);
        meshRenderer = character.Object.Get<CharacterPivot>()!.StomachMeshRenderer;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.BlendShape;

    public override void Start()
    {
        currentValue = meshRenderer?[0] ?? 0;
        changeSpeed = changeTime > 0 ? (endValue - currentValue) / changeTime : 0;
    }

    public override void Update()
    {
        if (!IsActive) return;
        currentValue += changeSpeed * Clock.Delta;
        changeTime -= Clock.Delta;
        meshRenderer.Alive()?[0] = changeTime > 0 ? currentValue : endValue;
        if (changeTime > 0) return;
        OnComplete?.Invoke();
        Stop();
    }

    public override void Stop() => IsActive = false;
}
