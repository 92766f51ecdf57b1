namespace Places.Games.Puzzles.Match3DGame;

/// <summary>Has room for two things. A pair gathers in its middle and is carried away; what doesn't match the first thing flies back to the heap.</summary>
public sealed class Match3DPlace : Component
{
    /// <summary>How far the place lies from its edge of the picture.</summary>
    const float FromEdge = 3;
    /// <summary>Half the width of a pair.</summary>
    static readonly Vector3 Beside = new(0.17f, 0, 0);

    readonly List<Match3DGameDraggableObject> placedObjects = [];
    Match3DGameController controller = null!;
    bool carries;

    public SceneObject Place1 { get; set; } = null!;
    public SceneObject Place2 { get; set; } = null!;
    public Template? RemoveEffect { get; set; }
    /// <summary>Carries <see cref="TimelineObject"/> away, and the pair with it.</summary>
    public Timeline Timeline { get; set; } = null!;
    public SceneObject TimelineObject { get; set; } = null!;
    /// <summary>Gets the looks of the pair at the end of its way.</summary>
    public Action<SceneObject, SceneObject> PutOn { get; set; } = static (_, _) => { };

    public void SetController(Match3DGameController game)
    {
        controller = game;
        var corner = game.MainCamera.ToWorld(Vector3.Zero);
        Object.Position = game.portraitOrientation ? Object.Position with { Z = corner.Z + FromEdge } : Object.Position with { X = corner.X + FromEdge };
    }

    public Match3DGameDraggableObject? GetPlacedObject(int index) => index < placedObjects.Count ? placedObjects[index] : null;
    public Vector3 GetPlace(Match3DGameDraggableObject thing) => (placedObjects.IndexOf(thing) == 0 ? Place1 : Place2).Position;
    public void RemoveObject(Match3DGameDraggableObject thing) => placedObjects.Remove(thing);
    public Vector3 GetMiddlePos() => (Place1.Position + Place2.Position) / 2;

    /// <summary>What lies on the place is gone for good.</summary>
    public void Clear()
    {
        foreach (var thing in placedObjects)
        {
            controller.RemoveObject(thing);
            thing.Object.Destroy();
        }
        placedObjects.Clear();
    }

    public void PlaceObject(Match3DGameDraggableObject thing)
    {
        if (placedObjects.Contains(thing)) return;
        if (placedObjects.Count > 0 && placedObjects[0].Type != thing.Type)
        {
            thing.ReleaseObject();
            controller.ElementIncorrectPlace();
            return;
        }
        placedObjects.Add(thing);
        thing.BindToPoint(this, GetPlace(thing));
        if (placedObjects.Count == 1) controller.ElementPlace();
        else
        {
            StartRoutine(WaitAndCheck());
            controller.ElementMatchPlace();
        }
    }

    IEnumerator<Wait> WaitAndCheck()
    {
        var (first, second) = (placedObjects[0], placedObjects[1]);
        placedObjects.Clear();
        first.Paired = second.Paired = true;
        yield return Wait.Seconds(0.5f);
        first.BindToPoint(this, GetMiddlePos() - Beside);
        second.BindToPoint(this, GetMiddlePos() + Beside);
        yield return Wait.Seconds(0.7f);
        // A quick child finds the next pair while the last one is still on its way.
        while (carries) yield return Wait.Frame;
        carries = true;
        (TimelineObject.Position, TimelineObject.LocalScale) = (GetMiddlePos(), Vector3.One);
        var (left, right) = (first.Look, second.Look);
        left.MoveUnder(TimelineObject);
        right.MoveUnder(TimelineObject);
        controller.RemoveObject(second);
        second.Object.Destroy();
        first.Object.Active = false;
        Timeline.Play();
        yield return Wait.Seconds(0.7f);
        controller.RemoveObject(first);
        first.Object.Destroy();
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(RemoveEffect, TimelineObject.Position, autoRemove: true);
        PutOn(left, right);
        carries = false;
        controller.IncreaseScore();
    }
}
