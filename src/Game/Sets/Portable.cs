namespace Game.Sets;

/// <summary>A thing that the child can take and carry to its place. Dropped elsewhere, it hops back.</summary>
public sealed class Portable : Component
{
    const float Hop = 0.55f;

    ActiveObjectAnimationController runner = null!;
    Vector3 home;
    bool held;

    /// <summary>True: the child can take it.</summary>
    public bool Offered { get; set; }
    /// <summary>Told when the child takes it and when he lets go. Whoever asks for that also sees to it that it comes back.</summary>
    public Action<bool>? Held { get; set; }

    public override void OnWake()
    {
        home = Object.Position;
        runner = Object.Add<ActiveObjectAnimationController>();
        Object.Add<InteractableObject>().OnInteractableInput += OnTouch;
    }

    void OnTouch(InputType type, InteractableObject sender)
    {
        if (type == InputType.StartDrag && Offered)
        {
            held = true;
            Held?.Invoke(true);
            Object.StopMotion();
            _ = new ActionDrag(runner, default);
            Sound(Sounds.FXUnique_Adventure1_stuck_pop);
        }
        if (type != InputType.StopDrag || !held) return;
        held = false;
        _ = new ActionIdle(runner);
        if (Held is null) HopTo(home);
        else Held(false);
    }

    /// <summary>It is where it belongs, and stays there.</summary>
    public void Settle(Vector3 place)
    {
        (Offered, held) = (false, false);
        _ = new ActionIdle(runner);
        HopTo(place);
    }

    void HopTo(Vector3 place)
    {
        var from = Object.Position;
        Object.StopMotion();
        Object.Value(0, 1, Hop, way => Object.Position = Vector3.Lerp(from, place, way) + new Vector3(0, 0.3f * Calc.Arc(way), 0)).Ease(Ease.SineBoth).Then(() =>
        {
            Object.Get<Springy>()?.Poke();
            Sound(Sounds.Land);
        });
    }

    void Sound(string name) => Object.PlayOnce(name);
}
