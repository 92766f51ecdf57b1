using Game.Characters.Faces;

namespace Game.Animation.Actions;

/// <summary>Looks at something until another look comes. Without a target he lets his eyes go where they like.</summary>
public sealed class ActionLookAt : CharacterActionBase
{
    enum LookAtState { Init, Work, Complete }

    readonly EyeController eyes;
    readonly SceneObject? target;
    readonly bool enableHead, enableEyes, enableEyelids;
    LookAtState state;

    public ActionLookAt(
        CharacterAnimationController character, SceneObject? target, Action? onComplete = null, Action? onCancel = null,
        bool enableHead = true, bool enableEyes = true, bool enableEyelids = true) : base(character)
    {
        (OnComplete, OnCancel) = (onComplete, onCancel);
        (this.target, this.enableHead, this.enableEyes, this.enableEyelids) = (target, enableHead, enableEyes, enableEyelids);
        eyes = character.Object.Get<CharacterPivot>()!.Eyes!;
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.LookAt;

    public override void Start()
    {
        // Eyes that were shut off need a frame to come to themselves.
        if (eyes.Enabled) state = LookAtState.Work;
        eyes.Enabled = true;
        eyes.LookTarget = target;
    }

    public override void Update()
    {
        if (state == LookAtState.Work)
        {
            eyes.HeadFollows = target is not null && enableHead;
            eyes.EyesFollow = target is not null && enableEyes;
            eyes.Blinks = enableEyelids;
            state = LookAtState.Complete;
            OnComplete?.Invoke();
        }
        else if (state == LookAtState.Init) state = LookAtState.Work;
    }
}
