namespace Game.Unplayed;

/// <summary>A thing that nobody wants flies back to where the child took it.</summary>
public sealed class ActionEduGamesReturn : ActionEduGamesFlight
{
    public ActionEduGamesReturn(ActiveObjectAnimationController activeObject, Vector3 backPosition, Action? onComplete, Action? onCancel) : base(activeObject, 15, onComplete, onCancel)
    {
        Goal = backPosition;
        activeObject.AddActionToChanels(this);
    }

    protected override Vector3 Goal { get; }
}
