namespace Game.Characters.Walls;

/// <summary>
/// Lets the child throw a friend onto an edge of the screen: when he comes near enough to one, gravity turns towards it, and he lands and stands there. It is on only
/// while it watches a friend: enable it, then call <see cref="Init"/>.
/// </summary>
public sealed class FrustumSidesFallService : ComponentService, IFrustumSidesService
{
    CharacterBehaviorController? character;
    CharacterAnimationController? characterAnimationController;
    FrustumPhysics? frustumPhysics;

    // Which edges may catch him. The lower one always does.
    public bool EnableTop { get; set; } = true;
    public bool EnableLeft { get; set; } = true;
    public bool EnableRight { get; set; } = true;
    public float gravitationMultiplier { get; set; } = 9.81f;
    /// <summary>He falls towards an edge that is nearer than this, in metres.</summary>
    public float closeDelta { get; set; } = 0.7f;

    /// <summary>The edge towards which things fall now.</summary>
    public FrustumSide CurrentFrustumSide { get; private set; } = FrustumSide.Bottom;

    /// <summary>Called each time he begins to fall towards another edge.</summary>
    public Action? onFall { get; set; }
    /// <summary>Called when he stands on it.</summary>
    public Action? onComplete { get; set; }

    public void Init(CharacterBehaviorController character, Action? onFall, Action? onComplete)
    {
        Forget();
        (this.character, characterAnimationController) = (character, character.Object.Get<CharacterAnimationController>());
        (this.onFall, this.onComplete, frustumPhysics) = (onFall, onComplete, ServiceLocator.Resolve<FrustumPhysics>());
        InteractionsEnabler.EnableNodeInteractionLayerForCharacter(this, character, true);
    }

    public override void OnFrame()
    {
        if (character is null) return;
        if (character.Alive() is null) Enabled = false;
        else if (characterAnimationController is { InAir: true } && GetCloseFrustumSide() is var side && side != CurrentFrustumSide) Fall(side);
    }

    public FrustumSide GetCloseFrustumSide()
    {
        if (frustumPhysics.Alive() is not { } edges || character.Alive() is not { } watched) return FrustumSide.Bottom;
        var place = watched.Object.Position;
        if (EnableLeft && MathF.Abs(place.X - edges.LeftPosition.X) < closeDelta) return FrustumSide.Left;
        if (EnableRight && MathF.Abs(place.X - edges.RightPosition.X) < closeDelta) return FrustumSide.Right;
        // A finger never carries his head out of the picture, so his feet don't get up there: it is the head that counts.
        var height = watched.Object.Get<CapsuleShape>()?.Height ?? 0;
        return EnableTop && edges.TopPosition.Y - place.Y < closeDelta + height ? FrustumSide.Top : FrustumSide.Bottom;
    }

    public void Fall(FrustumSide side)
    {
        onFall?.Invoke();
        if (character.Alive() is not { } watched) return;
        CurrentFrustumSide = side;
        BodyWorld.Gravity = GetGravityDirection();
        _ = new CharacterCommandComplexFall(watched, this, FallComplete);
    }

    public Vector3 GetGravityDirection() => gravitationMultiplier * CurrentFrustumSide switch
    {
        FrustumSide.Left => -Vector3.UnitX,
        FrustumSide.Right => Vector3.UnitX,
        FrustumSide.Top => Vector3.UnitY,
        _ => -Vector3.UnitY
    };

    public void FallComplete()
    {
        var complete = onComplete;
        // Gravity must be back to normal when the listener is called.
        Enabled = false;
        complete?.Invoke();
    }

    /// <summary>Also when the scene ends in the middle of a fall: the next one must not begin with things that fall sideways.</summary>
    public override void OnDisabled() => Forget();

    void Forget()
    {
        if (CurrentFrustumSide != FrustumSide.Bottom)
        {
            CurrentFrustumSide = FrustumSide.Bottom;
            BodyWorld.Gravity = GetGravityDirection();
        }
        if (character.Alive() is { } watched) InteractionsEnabler.EnableNodeInteractionLayerForCharacter(this, watched, false);
        (character, characterAnimationController, onFall, onComplete) = (null, null, null, null);
    }
}
