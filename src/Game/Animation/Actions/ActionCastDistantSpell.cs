namespace Game.Animation.Actions;

/// <summary>Sends a spell flying from one place to another.</summary>
public sealed class ActionCastDistantSpell : CharacterActionBase
{
    public ActionCastDistantSpell(
        CharacterAnimationController character, SceneObject SpellSource, SceneObject SpellTarget, Template spellEffect, Template? SpellExplodeEffect, Action? onComplete = null, Action? onCancel = null, bool needDropItem = true, bool enableReplics = true)
        : base(character) => throw new NotImplementedException();
}
