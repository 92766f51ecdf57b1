namespace Places.Games.Drawing.Shared;

/// <summary>Tells which fingers paint.</summary>
static class FreeFingers
{
    /// <summary>Asked when a finger is put down. False when it lies on a button, or on a friend before the picture.</summary>
    public static bool MayPaint(Finger finger, SceneObject canvas) => !Pointers.BeganOnInterface(finger.Id)
        && (ServiceLocator.Resolve<MultiTouchService>()?.GetTouchTarget(finger.Position.X, finger.Position.Y) is not { } thing || thing.Object.IsBelow(canvas));
}
