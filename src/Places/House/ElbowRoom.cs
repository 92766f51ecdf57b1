using Game.Characters.PointsOfInterest;

namespace Places.House;

/// <summary>
/// The friends stand side by side, as the child sees them, and never before a door. Who has nothing to do steps aside for the others, and nobody chooses a pastime where
/// another one is busy, or behind him.
/// </summary>
sealed class ElbowRoom : Component
{
    /// <summary>So much of the room's width a friend takes.</summary>
    const float Wide = 0.75f;
    /// <summary>Farther out one stands before a door.</summary>
    const float Left = -1.3f, Right = 2.05f;
    const float Look = 0.2f, Line = -0.6f;
    /// <summary>Who looks so many degrees past the child turns to her when he has nothing to do.</summary>
    const float Aside = 60;

    float wait;

    public List<CharacterBehaviorController> Friends { get; } = [];

    /// <summary>Whether he gets there without passing anybody, and nobody is busy there.</summary>
    public bool IsFree(POICharacterNamesEnum who, Vector3 place)
    {
        var comes = Friends.Find(friend => friend.Object.Get<CharacterPOIAgent>()!.CharacterPOIName == who)!;
        var here = comes.Object.Position.X;
        return !Friends.Exists(friend => friend != comes && Needs(friend).Any(x => Between(here, x, place.X) || VisitedBy(friend) is not null && Near(x, place.X)));
    }

    /// <summary>Whether such a gathering disturbs nobody: neither another gathering nor who is busy there and may not be asked along.</summary>
    public bool IsFreeFor(Gathering gathering) => !Friends.Exists(friend =>
        VisitedBy(friend) is { } point && (point is Gathering or { Weight: 0 } || gathering.StartPoints.Count < Friends.Count && gathering.StartPoints.Exists(mark => Near(mark!.Position.X, Needs(friend)[0]))));

    /// <summary>Ends what others do there.</summary>
    public void MakeRoom(CharacterBehaviorController comes, Vector3 place)
    {
        foreach (var friend in Friends) if (friend != comes && Needs(friend).Any(x => Near(x, place.X))) VisitedBy(friend)?.StopAndCancel();
    }

    public override void OnFrame()
    {
        if ((wait -= Clock.Delta) > 0) return;
        wait = Look;
        foreach (var friend in Friends)
        {
            if (!IsIdle(friend)) continue;
            if (Crowded(friend, friend.Object.Position.X)) StepAside(friend);
            else if (MathF.Abs(friend.Object.AngleTo(Camera.Main!.Object.Position)) > Aside) TurnToChild(friend);
        }
    }

    static POIController? VisitedBy(CharacterBehaviorController friend) => friend.Object.Get<CharacterPOIAgent>()!.Visited.Alive();
    static bool IsAsleep(CharacterBehaviorController friend) => friend.Object.Get<CharacterAnimationController>()!.BaseAnimationState == BaseCharacterAnimationState.Sleep;
    static bool IsWalking(CharacterBehaviorController friend) => friend.Object.Get<Walker>()!.Enabled;
    static bool IsIdle(CharacterBehaviorController friend) =>
        friend.State == CharacterStateEnum.Available && VisitedBy(friend) is null && friend.Object.Get<CharacterAnimationController>()!.GetActionInChannel(BodyChanelEnum.Base) is not { IsActive: true };
    static bool Between(float one, float middle, float other) => (middle - one) * (middle - other) < 0;
    static bool Near(float one, float other) => MathF.Abs(one - other) < Wide;

    /// <summary>Where he stands or will stand soon.</summary>
    static float[] Needs(CharacterBehaviorController friend) => VisitedBy(friend) switch
    {
        Gathering gathering => [.. gathering.StartPoints.Select(static mark => mark!.Position.X)],
        // He lies beside his point, and nobody shall stand before his face.
        { } point when IsAsleep(friend) => [point.Object.Position.X, friend.Object.Get<CharacterPivot>()!.Head!.Position.X],
        { } point => [point.Object.Position.X],
        _ => [IsWalking(friend) && friend.Object.Get<Walker>()!.Destination is { } goal ? goal.X : friend.Object.Position.X]
    };

    bool Crowded(CharacterBehaviorController friend, float x) => x is < Left or > Right || Friends.Exists(other => other != friend && Needs(other).Any(place => Near(place, x)));

    static void TurnToChild(CharacterBehaviorController friend) => _ = new CharacterCommandRotateTo(friend, Camera.Main!.Object.Position, needSave: false);

    /// <summary>To the nearest free place, if possible without passing anybody.</summary>
    void StepAside(CharacterBehaviorController friend)
    {
        var here = friend.Object.Position.X;
        float? best = null;
        for (var x = Left; x <= Right; x += 0.1f)
            if (!Crowded(friend, x) && (best is not { } found || Way(x) < Way(found))) best = x;
        if (best is { } free) _ = new CharacterCommandMove(friend, new(free, 0, Line), MoveType.Walk, needSave: false);

        float Way(float x) => MathF.Abs(x - here) + 2 * Friends.Count(other => other != friend && Between(here, other.Object.Position.X, x));
    }
}
