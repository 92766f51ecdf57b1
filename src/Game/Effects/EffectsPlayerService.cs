namespace Game.Effects;

/// <summary>
/// Shows effects: <c>ServiceLocator.Resolve&lt;EffectsPlayerService&gt;()?.CreateEffect(Bursts.Stars, place, autoRemove: true);</c>
/// It starts the particles and the sound of what it creates.
/// </summary>
public sealed class EffectsPlayerService : ComponentService
{
    public SceneObject? CreateEffect(Template? template, Vector3 position, bool autoRemove) => CreateEffect(template, position, null, autoRemove);

    /// <param name="parent">The effect moves with it.</param>
    public SceneObject? CreateEffect(Template? template, Vector3 position, SceneObject? parent, bool autoRemove)
    {
        if (template is null) return null;
        var effect = template.Create();
        (effect.Active, effect.Position) = (true, position);
        if (parent is not null) effect.MoveUnder(parent);
        effect.Get<ParticleSource>()?.Play();
        if (effect.Get<Speaker>() is { Enabled: true } speaker) speaker.Play();
        effect.Get<ComplexEffect>()?.Play();
        if (autoRemove) effect.Add<EffectAutoRemover>();
        return effect;
    }

    /// <summary>Shows an effect on the interface, where the child sees this place of the world. Its parts start and end by themselves.</summary>
    public SceneObject? CreateCanvasEffect(Template? template, Vector3 position, SceneObject? parent)
    {
        if (template is null) return null;
        var effect = template.Create(parent);
        effect.Active = true;
        if (Camera.Main is { } eye) effect.Position = eye.ToScreen(position);
        return effect;
    }
}
