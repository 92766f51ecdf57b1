namespace Game.Animation;

/// <summary>
/// One thing that a body does. It drives the animator, the physics or the place of its object until it is done or another action takes its channels.
/// Constructing an action starts it: the constructor ends with <see cref="ActiveObjectAnimationController.AddActionToChanels"/>, and
/// <see cref="Start"/> is called in the next frame.
/// <code>new ActionRotate(character, target, () => Log.Info("He looks at it"), null);</code>
/// An action that is done calls its own <see cref="Stop"/>, then <see cref="OnComplete"/>. It keeps its channels until another action takes them.
/// </summary>
public abstract class ActionBase(ActiveObjectAnimationController activeObject) : ICommand
{
    /// <summary>An action of priority 0 always starts. A higher one is dropped without a callback when an action of the same or a higher priority is running.</summary>
    public int Priority { get; protected init; }

    protected internal ActiveObjectAnimationController activeObject { get; } = activeObject;

    /// <summary>Tells the creator that he may go on. Some actions, such as feelings, call it at once and keep running.</summary>
    public Action? OnComplete { get; set; }
    /// <summary>Called when the action was stopped before it was done.</summary>
    public Action? OnCancel { get; set; }

    /// <summary>True while the action runs; each action sets it itself. Only a running action calls <see cref="OnCancel"/> when another one displaces it.</summary>
    public bool IsActive
    {
        get;
        protected set
        {
            if (field != value) over = !value;
            field = value;
        }
    }
    bool over;

    internal bool Begun { get; set; }
    /// <summary>True when it was cancelled before its first frame. Then it never starts.</summary>
    internal bool CalledOff { get; private set; }

    public virtual void Start() { }
    public virtual void Update() { }
    public virtual void FixedUpdate() { }
    /// <summary>Called after the animator has moved. An action that moves its object along with the steps does so here.</summary>
    public virtual void AnimatorMoved(float deltaTime) { }
    public virtual void OnCollisionEnter(Contact collision) { }
    public virtual void OnCollisionExit(Contact collision) { }
    /// <summary>Clears <see cref="IsActive"/> and puts back what the action has changed.</summary>
    public virtual void Stop() { }
    public virtual BodyChanelEnum GetChanels() => BodyChanelEnum.None;
    /// <summary>Called at a marked moment of a clip, for example when the hand has closed or the foot has kicked.</summary>
    public virtual void AnimatorEvent(string message) { }
    /// <summary>Called when a clip asks this action for a spoken line. Returns false when the action says nothing.</summary>
    public virtual bool AnimatorReplic(string message) => false;

    /// <summary>Does nothing when the action has ended already, because other actions may use its parts by now.</summary>
    public void Cancel()
    {
        if (over) return;
        CalledOff = !Begun;
        Stop();
        OnCancel?.Invoke();
    }

    /// <summary>Called when this action takes a channel from another one, which is stopped. An action that continues the other one overrides it.</summary>
    public virtual void HandlePreviousAction(ActionBase previousAction)
    {
        if (!previousAction.IsActive) return;
        previousAction.Stop();
        previousAction.OnCancel?.Invoke();
    }
}
