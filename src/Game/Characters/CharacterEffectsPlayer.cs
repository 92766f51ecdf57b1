using Game.Effects;

namespace Game.Characters;

/// <summary>Shows the friend's own effects: dust when he lands, stars when he has bumped his head.</summary>
public sealed class CharacterEffectsPlayer : Component
{
    CharacterPivot? pivot;

    public override void OnStart() => pivot = Object.Get<CharacterPivot>();

    public void PlayEffect(EffectName effectId) => PlayEffect(effectId.ToString());

    public void PlayEffect(string effectId)
    {
        if (pivot is null || EffectsBank.Instance.Of(pivot.CharacterName) is not { } bank) return;
        if (bank.Effects.Find(e => e.Name == effectId) is not { } effect)
        {
            Log.Error($"couldn`t find effect with name: {effectId}");
            return;
        }
        var shown = effect.Template.Create();
        shown.Position = Object.Position + effect.Offset;
        if (effect.SynchronizeWithCharacter) shown.MoveUnder(Object);
        if (!pivot.SoundsEnabled) shown.Get<Speaker>()?.Enabled = false;
        shown.Get<ParticleSource>()?.RemovesItself = effect.AutoRemove;
        shown.Get<ParticleSource>()?.Play();
    }
}
