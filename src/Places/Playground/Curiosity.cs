namespace Places.Playground;

/// <summary>Lets a friend look at the child's finger. Without a finger he looks at the child, at another friend, or at nothing special.</summary>
public sealed class Curiosity : Component
{
    CharacterAnimationController me = null!;
    SceneObject finger = null!;
    float patience;
    bool watches;

    public override void OnStart()
    {
        me = Object.Get<CharacterAnimationController>()!;
        finger = new SceneObject("Finger", Object);
        patience = World.Looks.Float(0.5f, 2);
    }

    public override void OnFrame()
    {
        // While he peeks, he looks only at the child. A look would open the eyes of a sleeper.
        if (me.BaseAnimationState == BaseCharacterAnimationState.LookOutOfScreen || me.HasActiveAction<ActionSleep>()) return;
        if (Finger() is { } place)
        {
            finger.Position = place;
            if (!watches) _ = new ActionLookAt(me, finger);
            // He still looks there for a moment after the finger has gone.
            (watches, patience) = (true, World.Looks.Float(0.6f, 1.4f));
            return;
        }
        if ((patience -= Clock.Delta) > 0) return;
        watches = false;
        patience = World.Looks.Float(1.4f, 4.5f);
        _ = new ActionLookAt(me, Something());
    }

    /// <summary>Lets him look at this object for a while.</summary>
    public void Attend(SceneObject place)
    {
        if (Finger() is not null || me.HasActiveAction<ActionSleep>()) return;
        (watches, patience) = (false, World.Looks.Float(2.2f, 3.4f));
        _ = new ActionLookAt(me, place);
    }

    SceneObject? Something()
    {
        var lot = World.Looks.Float();
        if (lot < 0.45f) return Object.Get<CharacterPivot>()!.HeadLookAtPoint;
        if (lot < 0.65f || ServiceLocator.Resolve<CharactersService>() is not { } service) return null;
        var other = World.Looks.Of(service.GetAllCharacters());
        return ReferenceEquals(other.Object, Object) ? null : other.Object.Get<CharacterPivot>()?.Head;
    }

    /// <summary>Where a finger is down, as if the glass stood a little before the friends.</summary>
    Vector3? Finger()
    {
        if (Camera.Main is not { } eye) return null;
        foreach (var finger in Hands.Fingers)
            if (finger.Down) return eye.ToWorld(finger.Position with { Z = eye.ToScreen(Object.Position).Z - 1 });
        return null;
    }
}
