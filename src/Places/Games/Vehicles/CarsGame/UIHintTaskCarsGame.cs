using Game.Script;

namespace Places.Games.Vehicles.CarsGame;

/// <summary>A script's way to show the child the horn. The hand then goes by itself.</summary>
/// <param name="target">The cards.</param>
public sealed class UIHintTaskCarsGame(Thing target) : TaskAtOnce(t => target.Get<CarsGameUI>(t)?.ShowTapHint()), ICancelableTask
{
    public void Cancel() { }
}
