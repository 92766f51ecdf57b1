using Game.Effects;

namespace Game.Input.Pads;

/// <summary>Gives the button beside it a sound that plays to its end, also when the button is gone by then.</summary>
public sealed class SimpleButtonPadController : Component
{
    public Sound? ClickSound { get; set; }
    public Template fxTemplate { get; set; } = FxPlayer.Template;

    public override void OnStart()
    {
        if (Object.Get<Button>() is { } button) button.Clicked += _ => Click();
    }

    public void Click() => PlaySound(ClickSound);
    public void PlaySound(Sound? clip) => fxTemplate.Create().Get<FxPlayer>()?.PlaySound(clip);
}
