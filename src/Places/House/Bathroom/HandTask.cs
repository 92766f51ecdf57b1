using Game.Script.Hints;

namespace Places.House.Bathroom;

/// <summary>A hand taps a thing for a while, or until the child has begun something.</summary>
public sealed class HandTask(SceneObject thing, Vector3 where, float seconds) : GraphTask
{
    HintCommand? hand;
    double end;

    public override void OnExecute()
    {
        end = Clock.Now + seconds;
        hand = new(1, thing.Position + where, convertCoordinates: true);
        hand.Start();
    }

    public override void OnUpdate()
    {
        if (Clock.Now >= end) EndAction();
    }

    public override void OnStop(bool interrupted) => hand?.Cancel();
}
