namespace Game.Effects;

public enum SkyboxType { None, Day, Night, DayWithShadows }

public enum ShadowQuality { Disable, HardOnly, All }

/// <summary>One kind of sky.</summary>
/// <param name="whiteParentButton">The sky is dark, so the parents' button has to be light.</param>
public sealed record SkyboxSettings(SkyboxType Type, SkyLook material, ShadowQuality shadows, bool whiteParentButton);

/// <summary>Sets the sky over a scene by its kind. A scene that puts a <see cref="Sky"/> of its own keeps that one.</summary>
public sealed class SkyboxService : ComponentService
{
    /// <summary>A sky that the child has painted. The next call of <see cref="SetSkybox"/> shows it instead, once.</summary>
    public static SkyLook? savedSkyMaterial { get; set; }

    public List<SkyboxSettings> Skyboxes { get; set; } =
    [
        new(SkyboxType.Day, SkyLook.Day, ShadowQuality.All, whiteParentButton: false),
        new(SkyboxType.Night, SkyLook.Night, ShadowQuality.All, whiteParentButton: true),
        new(SkyboxType.DayWithShadows, SkyLook.Day with { SunPlace = new(-24, 14), SunSize = 4 }, ShadowQuality.All, whiteParentButton: false),
    ];

    [Inspected] public bool WhiteIcon { get; private set; }

    public void SetSkybox(SkyboxType type)
    {
        if (savedSkyMaterial is { } saved)
        {
            (Sky.Common, savedSkyMaterial) = (saved, null);
            return;
        }
        if (Skyboxes.Find(s => s.Type == type) is not { } settings) return;
        Sky.Common = settings.material;
        Shadow.Common = settings.shadows switch { ShadowQuality.Disable => 0, ShadowQuality.HardOnly => 0.6f, _ => 1 };
        WhiteIcon = settings.whiteParentButton;
    }
}

/// <summary>Makes it day in scenes that have no controller to set their sky.</summary>
public sealed class SkyBoxSetter : Component
{
    public override void OnStart() => ServiceLocator.Resolve<SkyboxService>()?.SetSkybox(SkyboxType.Day);
}
