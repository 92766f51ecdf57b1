using Game.Script.Hints;

namespace Places.House.Bathroom;

/// <summary>A hand shows something for a while, or until the child has begun something.</summary>
public sealed class HandTask(Func<ICommand> shows, float seconds) : GraphTask
{
    /// <summary>It taps a thing.</summary>
    public HandTask(SceneObject thing, Vector3 where, float seconds) : this(() => new HintCommand(1, thing.Position + where, convertCoordinates: true), seconds) { }

    ICommand? hand;
    double end;

    public override void OnExecute()
    {
        end = Clock.Now + seconds;
        hand = shows();
        hand.Start();
    }

    public override void OnUpdate()
    {
        if (Clock.Now >= end) EndAction();
    }

    public override void OnStop(bool interrupted) => hand?.Cancel();
}
