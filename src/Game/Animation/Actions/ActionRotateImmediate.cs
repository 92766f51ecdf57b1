namespace Game.Animation.Actions;

/// <summary>Faces a thing at once, tilting if it lies higher or lower. It runs on no channel: who makes it calls <see cref="Start"/> himself.</summary>
public sealed class ActionRotateImmediate(CharacterAnimationController character, SceneObject target) : CharacterActionBase(character)
{
    readonly Quaternion rotation = Turns.Look(target.Position - character.Object.Position);

    public override BodyChanelEnum GetChanels() => BodyChanelEnum.Base;
    public override void Start() => character.Object.Turn = rotation;
}
