namespace Places.Games.Drawing.DotToDotGame;

/// <summary>Tells the cloth whether the finger is on it: not on a button of the interface, and not on a friend.</summary>
[Order(-1)] // the cloth asks in the frame in which a finger comes down
public sealed class ClothArea : Component
{
    bool over;

    public DotsEngine Engine { get; set; } = null!;

    public override void OnFrame()
    {
        var now = !Pointers.OverInterface() && ServiceLocator.Resolve<MultiTouchService>()?.GetTouches().Exists(touch => touch.Target is not null) != true;
        if (now == over) return;
        over = now;
        Engine.CanvasEnter(now);
    }
}
