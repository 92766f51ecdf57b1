namespace Places.Garden.Bombs;

/// <summary>Bursts under a finger, also while it still flies, or when a script sends 0.</summary>
public sealed class BombController : Component, INodeActivated
{
    const float BodyStays = 0.1f, EffectStays = 1.5f;

    /// <summary>Disappears when it bursts.</summary>
    public SceneObject? bombGo { get; set; }
    public ParticleSource? effect { get; set; }
    public Signal OnDestroy { get; set; } = new();
    /// <summary>True from the moment when it bursts.</summary>
    [NotCloned]
    public bool destroyed { get; private set; }

    public override void OnEnabled()
    {
        Log.Info("start!!!!!");
        if (Object.Get<InteractableObject>() is not { } hands) return;
        hands.OnInteractableInput -= OnTouch;
        hands.OnInteractableInput += OnTouch;
    }

    void OnTouch(InputType type, InteractableObject sender) => Init(0);

    public void Init(float num)
    {
        if (num != 0 || destroyed) return;
        destroyed = true;
        OnDestroy.Send();
        effect.Alive()?.Object.Active = true;
        effect.Alive()?.Play();
        After(BodyStays, () => bombGo.Alive()?.Active = false);
        Object.Destroy(BodyStays + EffectStays);
    }
}
