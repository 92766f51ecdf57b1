using Game.Input.Positions;

namespace Places.Playground;

/// <summary>A bell on a pole, which is raised to the hand of the friend who rings it. The child may ring it too.</summary>
public sealed class TableBell : Component, IPress
{
    /// <summary>The place where he stands; no other friend is in the way there.</summary>
    static readonly Vector3 Ringer = new(0.08f, 0, -0.34f);

    SceneObject top = null!;
    InteractPositionBase position = null!;
    CharacterAnimationController? ringer;

    public Troupe Troupe { get; set; } = null!;

    public override void OnWake()
    {
        top = Playthings.Bell(Object);
        SceneObject Mark(string name) => new(name, Object);
        position = Object.Add<InteractPositionBase>(p => (p.interactPointLeft, p.interactPointRight, p.lookPoint) = (Mark("Left"), Mark("Right"), Mark("Look")));
        top.Add<Springy>();
        Object.Add<BoxShape>(b => (b.Trigger, b.Center, b.Size) = (true, new(0, 0.3f, 0), new(0.3f, 0.6f, 0.3f)));
        Object.Active = false;
    }

    /// <summary>Where his palm comes down, measured from his feet: to the side, up and ahead.</summary>
    static Vector3 HandOf(CharacterAnimationController friend) => Troupe.Self(friend).CharacterName switch
    {
        CharacterNamesEnum.Zuri => new(0.17f, 0.3f, 0.25f),
        CharacterNamesEnum.Vavo => new(0.35f, 0.52f, 0.4f),
        CharacterNamesEnum.Red => new(0.29f, 0.2f, 0.24f),
        _ => new(0.2f, 0.3f, 0.29f)
    };

    public void Call()
    {
        if (Troupe.NextFree() is not { } friend) return;
        ringer = friend;
        var hand = HandOf(friend);
        // He faces the child, and the bell stands at the side from which he doesn't come.
        var side = friend.Object.Position.X < Ringer.X ? 1 : -1;
        Object.Position = Ringer + new Vector3(side * hand.X, 0, -hand.Z);
        position.interactPointLeft!.LocalPosition = new(-hand.X, 0, hand.Z);
        position.interactPointRight!.LocalPosition = new(hand.X, 0, hand.Z);
        position.lookPoint!.LocalPosition = new(0, 0, -50);
        top.LocalPosition = new(0, hand.Y, 0);
        (Object.Active, Object.LocalScale) = (true, Vector3.One);
        _ = new CharacterCommandPushButton(Troupe.Self(friend), position, MoveType.Walk, () => GoHome(friend), Ring);
        Object.Come(Sounds.Boing_1);
    }

    void GoHome(CharacterAnimationController friend)
    {
        if (ringer == friend) ringer = null;
        Troupe.GoHome(friend);
    }

    /// <summary>Removes the bell, so that another game has room.</summary>
    public void Clear()
    {
        if (!Object.Active) return;
        if (ringer is { } friend && Troupe.Self(friend).State == CharacterStateEnum.Available) GoHome(friend);
        Object.Go();
    }

    void Ring()
    {
        Object.PlayOnce(Sounds.BellRing);
        top.Get<Springy>()!.Poke();
    }

    public void OnPress(Touch touch) => Ring();
    public void OnRelease(Touch touch) { }
}
