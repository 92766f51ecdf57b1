namespace Game.Ui;

/// <summary>Where a hint hand points: a place in the world, a thing, or a spot on the screen. They may move, and the hand follows them.</summary>
public readonly struct HintPlace
{
    /// <summary>From the feet of a friend to where the hand takes him.</summary>
    static readonly Vector3 Belly = new(0, 0.35f, 0);
    /// <summary>From the middle of a head to its edge. A friend who peeks in shows only his head, and the hand must not cover his face.</summary>
    static readonly Vector3 Ear = new(0.2f, 0.06f, 0);

    readonly SceneObject? thing;
    readonly Func<Vector3>? ask;
    readonly Vector3 place;
    readonly bool pixel;

    HintPlace(SceneObject? thing, Func<Vector3>? ask, Vector3 place, bool pixel = false) => (this.thing, this.ask, this.place, this.pixel) = (thing, ask, place, pixel);

    public Vector3 Now => ask?.Invoke() ?? place;
    /// <summary>True for a thing of an interface that lies over the world: its place is a pixel already.</summary>
    public bool OnScreen => pixel || thing.Alive() is { } there && Canvas.Of(there) is { Camera: null };
    /// <summary>True when the thing is no longer there.</summary>
    public bool Gone => thing is not null && thing.Alive() is not { ActiveInTree: true };

    public static implicit operator HintPlace(Vector3 place) => new(null, null, place);
    public static implicit operator HintPlace(SceneObject thing) => new(thing, () => Middle(thing), default);
    public static implicit operator HintPlace(Spot spot) => new(spot.Thing, () => spot.Pixel, default, pixel: true);
    /// <summary>So far away from where the thing stands.</summary>
    public static HintPlace Beside(SceneObject thing, Vector3 away) => new(thing, () => thing.Position + away, default);

    static Vector3 Middle(SceneObject thing) => thing.Get<CharacterPivot>() switch
    {
        null => thing.Get<Collider>()?.Bounds.Center ?? thing.Position,
        { Head: { } head } when thing.Get<CharacterAnimationController>()?.BaseAnimationState == BaseCharacterAnimationState.LookOutOfScreen => head.Position + Ear,
        _ => thing.Position + Belly
    };
}
