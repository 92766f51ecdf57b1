namespace Places.Games.Drawing.Shared;

/// <summary>Tells whether fingers are down, and which of them paint.</summary>
static class FreeFingers
{
    public static bool AnyDown
    {
        get
        {
            foreach (var finger in Hands.Fingers) if (finger.Down) return true;
            return false;
        }
    }

    /// <summary>Asked when a finger is put down. False when it lies on a button, or on a friend before the picture.</summary>
    public static bool MayPaint(Finger finger, SceneObject canvas) => !Pointers.BeganOnInterface(finger.Id)
        && (ServiceLocator.Resolve<MultiTouchService>()?.GetTouchTarget(finger.Position.X, finger.Position.Y) is not { } thing || thing.Object.IsBelow(canvas));
}
