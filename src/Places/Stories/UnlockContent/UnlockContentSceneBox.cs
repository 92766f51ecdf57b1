using Game.Ui.Gifts;

namespace Places.Stories.UnlockContent;

/// <summary>Where a box stands and where its picture hangs, in the measures of the clearing, whose ground is at 1.</summary>
public readonly record struct UnlockContentBoxConfiguration(Vector3 boxStartPos, Vector3 btnEndPos, Vector3 btnEndScale);

/// <summary>A surprise box. It sleeps until it is switched on, then it floats down, and when it has landed it can be opened.</summary>
public sealed class UnlockContentSceneBox : Component
{
    BoxShape? col;
    Vector2 targetOpenBoxPos;
    bool canOpen, inert;

    /// <summary>Knows "fall1", "idleLoop" and "stop".</summary>
    public Animator anim { get; set; } = null!;
    public ParticleSource? openEffect { get; set; }
    public UnlockContentOpenContentBtn OpentContentBtn { get; set; } = null!;
    public UnlockContentBoxAnimControl tweenAnimControl { get; set; } = null!;
    public Sound? fall1Clip { get; set; }
    public Sound? fall2Clip { get; set; }
    public Sound? openClip { get; set; }
    public Speaker source { get; set; } = null!;

    public Signal<SceneObject> OnOpenBox { get; set; } = new();
    public Signal CanOpenBox { get; set; } = new();

    public override void OnWake()
    {
        col = Object.Get<BoxShape>();
        Object.GetBelow<UnlockContentBoxAnimEventHandler>(sleeping: true)?.BoxOpened += () => StartRoutine(OpentContentBtn.ShowBtnRoutine());
        Object.Get<InteractableObject>()?.OnInteractableInput += OnInputHandler;
        StartRoutine(Fall());
    }

    public void Init(UnlockContentBoxConfiguration config)
    {
        targetOpenBoxPos = config.btnEndPos.Flat();
        Object.LocalPosition = config.boxStartPos with { Y = 1 };
        OpentContentBtn.Init(config.btnEndPos, config.btnEndScale);
    }

    IEnumerator<Wait> Fall()
    {
        yield return Wait.Seconds(3 + World.Looks.Float(0, 1));
        anim.Fire("fall1");
        yield return Wait.Seconds(2.3f);
        source.PlayOnce(fall2Clip);
        yield return Wait.Seconds(0.7f);
        anim.Fire("idleLoop");
        if (inert) yield break;
        canOpen = true;
        CanOpenBox.Send();
    }

    public void OnInputHandler(InputType type, InteractableObject? sender)
    {
        if (type != InputType.MouseDown || !canOpen) return;
        canOpen = false;
        source.PlayOnce(openClip);
        OnOpenBox.Send(Object);
        anim.Fire("stop");
        var target = Object.Parent!.ToWorld(targetOpenBoxPos.Deep());
        StartRoutine(tweenAnimControl.OpenBoxAnimRoutine(target.Flat()));
        col?.Enabled = false;
        openEffect?.Play();
    }

    /// <summary>The choice is made: neither the box, which may still be in the air, nor its picture answers any more.</summary>
    public void DisableInteractive()
    {
        OpentContentBtn.Object.Get<BoxShape>()?.Enabled = false;
        (canOpen, inert) = (false, true);
    }

    public void PlayFall1Clip() => source.PlayOnce(fall1Clip);

    public override void OnDestroyed()
    {
        OnOpenBox.Clear();
        CanOpenBox.Clear();
    }
}
