using Game.Effects;

namespace Game.Ui.Widgets;

/// <summary>A thing beside an <see cref="ActiveObjectInputHandlersController"/> that pops and sparkles when it is tapped.</summary>
public sealed class AnimatedButton : Component
{
    ActiveObjectInputHandlersController? hands;

    /// <summary>May have a <see cref="Speaker"/> beside it.</summary>
    public ParticleSource? pushEffect { get; set; }

    public override void OnStart()
    {
        hands = Object.Get<ActiveObjectInputHandlersController>();
        if (hands is not null) hands.HandlerEvent += Hear;
    }

    public override void OnDestroyed()
    {
        if (hands is not null) hands.HandlerEvent -= Hear;
    }

    void Hear(InputHandlersControllerEventEnum happened)
    {
        if (happened != InputHandlersControllerEventEnum.Tap) return;
        Object.Get<BumpEffect>()?.Bump();
        if (pushEffect.Alive() is not { } effect) return;
        effect.Object.Active = true;
        effect.Play();
        effect.Object.Get<Speaker>()?.Play();
    }
}

/// <summary>Passes a click on to its listeners, so that the button doesn't need to know them.</summary>
public sealed class ButtonProxy : Component
{
    public Signal Clicked { get; set; } = new();

    public void Click() => Clicked.Send();
}
