/*
 * Casts a spell in stages that only move forward until the action is stopped. Start plays the cast
 * clip and waits in Prepare; the clip's cast message makes AnimatorEvent create the spell and
 * enter Cast; Update then moves it for castTimeMax seconds, replaces it with the burst and calls
 * OnComplete. Without that message the spell never flies.
 */
using Game.Effects;

namespace Game.Animation.Actions;

enum ActionCastDistantSpellStage { None, Prepare, Cast, Complete }

/// <summary>Sends a spell flying from one thing to another, where it bursts. Both may move meanwhile.</summary>
public sealed class ActionCastDistantSpell : CharacterActionBase
{
    /// <summary>
    /// Seconds of flight whatever the distance, so a farther target means a faster spell.
    /// </summary>
    const float castTimeMax = 0.5f;

    SceneObject SpellSource { get; }
    SceneObject SpellTarget { get; }
    readonly Template spellEffect;
    Template? SpellExplodeEffect { get; }
    ActionCastDistantSpellStage stage;
    float castTime;
    SceneObject? spell;

    public ActionCastDistantSpell(
        CharacterAnimationController character, SceneObject SpellSource, SceneObject SpellTarget, Template spellEffect, Template? SpellExplodeEffect, Action? onComplete = null,
        Action? onCancel = null, bool needDropItem = true, bool enableReplics = true)
        : base(character)
    {
        (OnComplete, OnCancel, this.enableReplics) = (onComplete, onCancel, enableReplics);
        (this.SpellSource, this.SpellTarget, this.spellEffect, this.SpellExplodeEffect) = (SpellSource, SpellTarget, spellEffect, SpellExplodeEffect);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;

    public override void Start()
    {
        (stage, IsActive) = (ActionCastDistantSpellStage.Prepare, true);
        character.PlayCastClip();
    }

    public override void AnimatorEvent(string message)
    {
        // The stage check lets a repeated message, or one that comes after Stop, create no further
        // spell.
        if (message == AnimatorNames.CastSpellActionCastMessage && stage == ActionCastDistantSpellStage.Prepare) Cast();
    }

    void Cast()
    {
        (stage, castTime) = (ActionCastDistantSpellStage.Cast, 0);
        spell = spellEffect.Create(character.Object.Parent);
        if (SpellSource.Alive() is { } source) spell.Position = source.Position;
    }

    public override void Update()
    {
        if (stage != ActionCastDistantSpellStage.Cast) return;
        // When its start or its target is gone, the spell bursts where it is.
        castTime = SpellSource.Alive() is null || SpellTarget.Alive() is null ? castTimeMax : MathF.Min(castTime + Clock.Delta, castTimeMax);
        // Interpolates between the present places of both ends, so the path follows them as they
        // move. At castTime 0.125 the spell is a quarter of the way, at 0.5 on the target.
        if (spell.Alive() is { } flying && SpellSource.Alive() is { } from && SpellTarget.Alive() is { } to) flying.Position = Vector3.Lerp(from.Position, to.Position, castTime / castTimeMax);
        if (castTime < castTimeMax) return;
        // Leaving Cast makes the next Update return early, so the burst and the callback come
        // once.
        stage = ActionCastDistantSpellStage.Complete;
        // Must be read before the spell is destroyed, since the spell's own place is the second
        // choice when the target is gone; the caster's place is the last.
        var place = SpellTarget.Alive()?.Position ?? spell.Alive()?.Position ?? character.Object.Position;
        spell.Alive()?.Destroy();
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(SpellExplodeEffect, place, autoRemove: true);
        OnComplete?.Invoke();
    }

    /// <summary>When the action is stopped during the flight, the spell disappears.</summary>
    public override void Stop()
    {
        if (stage == ActionCastDistantSpellStage.Cast) spell.Alive()?.Destroy();
        // Complete is kept, while an unfinished cast falls back to None, where neither a message
        // nor Update does anything.
        if (stage != ActionCastDistantSpellStage.Complete) stage = ActionCastDistantSpellStage.None;
        IsActive = false;
    }
}
