namespace Game.Edu.Elements;

/// <summary>Lets an animal move a little now and then. While it is busy with something else, it waits.</summary>
public sealed class EduGamesAnimalController : Component
{
    Animator? animator;
    float timeToNextIdle;

    public bool IsBusy { get; set; }
    public float IdlePauseMin { get; set; } = 1;
    public float IdlePauseMax { get; set; } = 3;

    // A herd that breathes and blinks as one looks like a machine.
    public override void OnEnabled() => Object.GetBelow<Animator>()?.Play("Breathe", World.Looks.Float(0, 1), layer: 1);

    public override void OnStart()
    {
        animator = Object.GetBelow<Animator>();
        timeToNextIdle = World.Looks.Float(IdlePauseMin, IdlePauseMax);
    }

    public override void OnFrame()
    {
        if (IsBusy || (timeToNextIdle -= Clock.Delta) > 0) return;
        animator.Alive()?.Set("IdleSpeed", 1f);
        timeToNextIdle = World.Looks.Float(IdlePauseMin, IdlePauseMax);
    }

    /// <summary>The animal stands still again.</summary>
    public void OnIdleAnimationEnd() => animator.Alive()?.Set("IdleSpeed", 0f);
}

/// <summary>Belongs to the state in which an animal stands around.</summary>
public sealed class EDUGamesAnimalIdleAnimation : StateMark
{
    public override void Left(Animator by) => by.Object.GetAbove<EduGamesAnimalController>()?.OnIdleAnimationEnd();
}
