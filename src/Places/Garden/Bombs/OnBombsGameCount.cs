namespace Places.Garden.Bombs;

/// <summary>True from the burst that makes so many until the next one. It must listen before they burst, and the next one can follow at once: wait for the last bomb.</summary>
public sealed class OnBombsGameCount(Thing bombsGame, int countToCheck = 4) : BaseConditionalTask
{
    BombsGameController? bombsGameController;

    public override void OnEnable()
    {
        conditionResult = false;
        bombsGameController = bombsGame.In(Board).Alive()?.Get<BombsGameController>();
        if (bombsGameController is null) Log.Error("no bombs game!");
        else bombsGameController.OnBombDestroyed += Compare;
    }

    public override void OnDisable()
    {
        if (bombsGameController.Alive() is { } game) game.OnBombDestroyed -= Compare;
    }

    void Compare(int count) => conditionResult = count == countToCheck;

    public override bool OnCheck() => conditionResult;
}
