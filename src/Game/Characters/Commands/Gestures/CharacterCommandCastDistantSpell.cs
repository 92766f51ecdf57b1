/*
 * Saves and starts a spell between two scene objects, with an optional explosion effect, and hears
 * of its end or cancellation through the two handlers given to the action.
 */
namespace Game.Characters.Commands.Gestures;

/// <summary>Sends a spell from one place to another.</summary>
public sealed class CharacterCommandCastDistantSpell : CharacterCommandBase
{
    public CharacterCommandCastDistantSpell(
        CharacterBehaviorController behaviorController, SceneObject SpellSource, SceneObject SpellTarget, Template spellEffect, Template? SpellExplodeEffect,
        Action? onComplete = null, bool needSave = true, Guid id = default)
        : base(behaviorController, onComplete, newId: id)
    {
        Type = ActiveObjectCommandEnum.CastDistantSpell;
        // The delegate holds the objects and not their positions, so a repeat gets the same source
        // and target even if they have moved since.
        if (needSave)
            SaveCurrentAction(() => _ = new CharacterCommandCastDistantSpell(behaviorController, SpellSource, SpellTarget, spellEffect, SpellExplodeEffect, onComplete,
                needSave: false, id: GetId()));
        _ = new ActionCastDistantSpell(animationController, SpellSource, SpellTarget, spellEffect, SpellExplodeEffect, OnActionComplete, OnActionCancel);
    }
}
