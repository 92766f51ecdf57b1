namespace Game.Characters;

/// <summary>How dirty our friend is: 0 fresh from the bath, 4 a case for soap.</summary>
public sealed class DirtService : ComponentService
{
    public int Stage { get; private set; }

    public void StartApp()
    {
        Log.Info("DRT StartApp");
        Stage = UserSettings.Instance.DirtStage.Value;
    }
}
