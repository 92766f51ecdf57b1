namespace Game.Animation.Actions;

/// <summary>Runs into the wall and sticks in it.</summary>
public sealed class ActionSpecialTunePlugInWall : CharacterActionBase
{
    public ActionSpecialTunePlugInWall(
        CharacterAnimationController character, Vector3 standPosition, Action? onComplete = null, Action? onCancel = null, Action? OnBeginFall = null, bool orientedLeft = true)
        : base(character) => throw new NotImplementedException();
}
