namespace Game.Animation.Actions;

/// <summary>Sends a projectile the way he faces. Games derive from it to say what theirs does on its way.</summary>
public class ActionShoot : CharacterActionBase
{
    SceneObject? SpellSource { get; }
    Template? Bullet { get; }

    /// <summary>The projectile, once it is sent. It flies on when this action has ended.</summary>
    protected SceneObject? spell { get; private set; }

    /// <summary>For a derived class that claims its channels and sends its projectile itself.</summary>
    protected ActionShoot(CharacterAnimationController character) : base(character) { }

    public ActionShoot(CharacterAnimationController character, SceneObject SpellSource, Template Bullet, Action? onComplete = null, Action? onCancel = null) : base(character)
    {
        (OnComplete, OnCancel, this.SpellSource, this.Bullet) = (onComplete, onCancel, SpellSource, Bullet);
        character.AddActionToChanels(this);
    }

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Body;

    public override void Start()
    {
        IsActive = true;
        character.PlayCastClip();
        Cast();
    }

    public virtual void Cast()
    {
        if (Bullet is null || SpellSource.Alive() is not { } source) return;
        spell = Bullet.Create(character.Object.Parent);
        (spell.Position, spell.Angles) = (source.Position, new(0, character.Object.Angles.Y, 0));
    }

    public override void Stop() => IsActive = false;
}
