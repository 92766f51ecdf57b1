namespace Game.Animation.Actions;

/// <summary>Sends a projectile the way he faces. Games derive from it to say what theirs does.</summary>
public class ActionShoot : CharacterActionBase
{
    /// <summary>For games that begin it in their own way.</summary>
    protected ActionShoot(CharacterAnimationController character) : base(character) => throw new NotImplementedException();
    public ActionShoot(CharacterAnimationController character, SceneObject SpellSource, Template Bullet, Action? onComplete = null, Action? onCancel = null) : base(character) => throw new NotImplementedException();
    public virtual void Cast() => throw new NotImplementedException();
}
