using Game.Graph;

namespace Game.Animation;

/// <summary>
/// One thing that a body does: a small machine that drives animator, body or place until it is done or something else takes its channels.
/// To construct it is to start it: the constructor of each action ends with <see cref="ActiveObjectAnimationController.AddActionToChanels"/>,
/// and it begins with the next frame.
/// <code>new ActionRotate(character, target, () => Log.Info("He looks at it"), null);</code>
/// Who is done calls its own <see cref="Stop"/>, then <see cref="OnComplete"/>, and keeps its channels until somebody else wants them.
/// </summary>
public abstract class ActionBase(ActiveObjectAnimationController activeObject) : ICommand
{
    /// <summary>0 asks nobody. Above 0 it gives way, unheard, to a running action of the same or a higher priority.</summary>
    public int Priority { get; protected init; }

    protected internal ActiveObjectAnimationController activeObject { get; } = activeObject;

    /// <summary>The creator may go on. Some actions say so early and stay.</summary>
    public Action? OnComplete { get; set; }
    /// <summary>It ended before its time.</summary>
    public Action? OnCancel { get; set; }

    /// <summary>It is at work, and its end will be heard. Each action says so itself.</summary>
    public bool IsActive
    {
        get;
        protected set
        {
            if (field != value) _over = !value;
            field = value;
        }
    }
    bool _over;

    internal bool Begun { get; set; }
    /// <summary>Cancelled before its first frame: it never begins.</summary>
    internal bool CalledOff { get; private set; }

    public virtual void Start() { }
    public virtual void Update() { }
    public virtual void FixedUpdate() { }
    /// <summary>The animator has moved; who wants to go with its steps does so here.</summary>
    public virtual void AnimatorMoved(float deltaTime) { }
    public virtual void OnCollisionEnter(Contact collision) { }
    public virtual void OnCollisionExit(Contact collision) { }
    /// <summary>Clears <see cref="IsActive"/> and puts back what the action has changed.</summary>
    public virtual void Stop() { }
    public virtual BodyChanelEnum GetChanels() => BodyChanelEnum.None;
    /// <summary>A moment of a clip that actions wait for: the hand has closed, the foot has kicked.</summary>
    public virtual void AnimatorEvent(string message) { }
    /// <summary>A clip asks this very action for a line; false when it keeps silent.</summary>
    public virtual bool AnimatorReplic(string message) => false;

    /// <summary>What has ended is left alone: others may be at work by now on what it used.</summary>
    public void Cancel()
    {
        if (_over) return;
        CalledOff = !Begun;
        Stop();
        OnCancel?.Invoke();
    }

    /// <summary>This action takes a channel from that one. Relatives override it to go on where the other was.</summary>
    public virtual void HandlePreviousAction(ActionBase previousAction)
    {
        if (!previousAction.IsActive) return;
        previousAction.Stop();
        previousAction.OnCancel?.Invoke();
    }
}
