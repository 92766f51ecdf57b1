using Game.Effects;

namespace Game.Script.Commands;

// What things do, as steps for a composite command, a task or a flow graph. A thing that is gone moves no more, and nobody hears of it.

/// <summary>Moves a thing straight to a place.</summary>
/// <param name="speed">In metres per second.</param>
public class SimpleMoveCommand(SceneObject target, Vector3 to, float speed) : FrameCommand
{
    protected SceneObject Target => target;
    protected Vector3 Goal => to;

    protected override bool DoneInThisFrame()
    {
        if (target.Alive() is null) return GivesUp();
        target.Position = Calc.MoveTowards(target.Position, to, speed * Clock.Delta);
        return target.Position == to;
    }
}

/// <summary>The same, and it turns towards the place on its way.</summary>
/// <param name="rotateSpeed">In degrees per second.</param>
public sealed class SimpleMoveWithRotateCommand(SceneObject target, Vector3 to, float speed, float rotateSpeed) : SimpleMoveCommand(target, to, speed)
{
    protected override bool DoneInThisFrame()
    {
        var done = base.DoneInThisFrame();
        if (Target.Alive() is null || (Goal - Target.Position) with { Y = 0 } is var way && way == default) return done;
        var (from, goal) = (Turns.AnglesOf(Turns.Look(Target.Forward with { Y = 0 })).Y, Turns.AnglesOf(Turns.Look(way)).Y);
        Target.TurnBy(0, Math.Clamp(Calc.AngleBetween(from, goal), -rotateSpeed * Clock.Delta, rotateSpeed * Clock.Delta), 0);
        return done;
    }
}

/// <summary>Turns a thing until it has these angles. It goes the way of the numbers: from 350 to 10 degrees that is the long way round.</summary>
/// <param name="speed">In degrees per second.</param>
public sealed class SimpleRotateCommand(SceneObject target, Vector3 to, float speed) : FrameCommand
{
    // Read back from the thing they might be other numbers for the same turn.
    Vector3 angles;

    public override void Start()
    {
        angles = target.Angles;
        base.Start();
    }

    protected override bool DoneInThisFrame()
    {
        if (target.Alive() is null) return GivesUp();
        target.Angles = angles = Calc.MoveTowards(angles, to, speed * Clock.Delta);
        return angles == to;
    }
}

/// <summary>Moves a thing to another one, wherever that is by then, and makes it a part of it.</summary>
public sealed class MoveToNewParentCommand : FrameCommand
{
    readonly SceneObject target, to;
    readonly float speed;

    /// <param name="transitionParent">Holds it on its way.</param>
    public MoveToNewParentCommand(SceneObject target, SceneObject to, float speed, SceneObject? transitionParent)
    {
        (this.target, this.to, this.speed) = (target, to, speed);
        target.MoveUnder(transitionParent);
    }

    protected override bool DoneInThisFrame()
    {
        if (target.Alive() is null || to.Alive() is null) return GivesUp();
        target.Position = Calc.MoveTowards(target.Position, to.Position, speed * Clock.Delta);
        if (target.Position != to.Position) return false;
        target.MoveUnder(to);
        return true;
    }
}

public sealed class PlayFxCommand(MultiFxPlayer player, Sound clip) : StepCommand(done =>
{
    player.PlayFx(clip);
    done();
});

public sealed class PlayWrongEffectCommand(UnhideEffect effect) : StepCommand(done =>
{
    effect.Wrong();
    done();
});
