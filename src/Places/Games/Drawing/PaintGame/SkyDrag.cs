namespace Places.Games.Drawing.PaintGame;

/// <summary>How a friend with a brush hangs from a finger, waves his brush, and falls when he is let go.</summary>
static class SkyDrag
{
    /// <summary>Until he is let go.</summary>
    const float ForEver = 3000;

    /// <summary>He turns to the sky, which he paints.</summary>
    public static void Lift(CharacterBehaviorController friend)
    {
        _ = new CharacterCommandDrag(friend, DragType.ScreenSpace, angleToCamera: 0);
        _ = new ActionGesture(friend.Object.Get<CharacterAnimationController>()!, GestureTypeEnum.WaveHandWithBrush, time: ForEver, needDropItem: false);
    }

    public static void Drop(CharacterBehaviorController friend, Vector3 cameraPoint)
    {
        _ = new CharacterCommandFallSimple(friend, () => _ = new CharacterCommandSimpleRotateTo(friend, cameraPoint), waitForReaction: false);
        _ = new ActionHandsIdle(friend.Object.Get<CharacterAnimationController>()!);
        // He falls straight down, however fast the finger was.
        Rest();
        ServiceLocator.Resolve<CoroutineService>()?.WaitNextFrame(Rest);

        void Rest() => friend.Alive()?.Object.Get<Body>()?.Velocity = default;
    }
}
