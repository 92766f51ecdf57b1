using Game.Audio;

namespace Game.Characters.Playground;

/// <summary>A language for a scene that runs without the rest of the game.</summary>
[Order(-60)]
sealed class OwnLanguage : Component
{
    readonly LocalizationService _language = new();

    public override void OnWake()
    {
        _language.Initialize();
        ServiceLocator.Bind([typeof(LocalizationService)], _language);
    }

    public override void OnDestroyed() => ServiceLocator.Unbind(_language);
}
