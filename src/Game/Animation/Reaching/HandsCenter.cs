namespace Game.Animation.Reaching;

/// <summary>Stays in the middle between two hands, for things that take both.</summary>
[Order(100)]
public sealed class HandsCenter : Component
{
    public SceneObject? LeftHand { get; set; }
    public SceneObject? RightHand { get; set; }

    public override void OnLateFrame()
    {
        if (LeftHand.Alive() is { } left && RightHand.Alive() is { } right) Object.Position = (left.Position + right.Position) / 2;
    }
}
