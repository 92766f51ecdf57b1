namespace Game.Effects;

public enum SkyboxType { None, Day, Night, DayWithShadows }

/// <summary>Sets the sky over a scene.</summary>
public sealed class SkyboxService : ComponentService
{
    public SkyboxType Current { get; private set; }

    public void SetSkybox(SkyboxType type) => Current = type;
}
