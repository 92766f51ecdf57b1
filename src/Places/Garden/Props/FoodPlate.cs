namespace Places.Garden.Props;

/// <summary>A plate that is emptied step by step.</summary>
public sealed class FoodPlate : Component
{
    int currentPice;

    /// <summary>What lies on it, from full to nearly empty. One of them is shown at a time, and in the end none.</summary>
    public List<SceneObject> FoodPieces { get; init; } = [];

    public override void OnStart()
    {
        currentPice = 0;
        SetCurrentPiece();
    }

    public void SetCurrentPiece()
    {
        for (var i = 0; i < FoodPieces.Count; i++) FoodPieces[i].Active = i == currentPice;
    }

    public void RemovePiece()
    {
        currentPice++;
        SetCurrentPiece();
    }
}

/// <summary>Somebody takes something off the plate.</summary>
public sealed class FoodReduceTask(Thing target) : TaskAtOnce(t => target.Get<FoodPlate>(t).RemovePiece());
