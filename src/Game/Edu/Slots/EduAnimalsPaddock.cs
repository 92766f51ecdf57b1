namespace Game.Edu.Slots;

/// <summary>A fenced place for animals. Each one goes to the next free spot, and a sign can show how many there are.</summary>
public sealed class EduAnimalsPaddock : Component, IGameElement, IEduMatchable
{
    const float WalkTime = 1, CheerAfter = 0.5f;

    /// <summary>The spots that are taken.</summary>
    readonly HashSet<SceneObject> taken = [];
    SceneObject? contentInstance;

    /// <summary>Where the picture of the paddock goes, when the exercise brings one.</summary>
    public SceneObject? contentPoint { get; set; }
    /// <summary>Puts it before or behind others.</summary>
    public int Order { get; set; }
    public SceneObject[] mathchPoints { get; set; } = [];
    public EduCountIndication? countIndicator { get; set; }
    public Template? matchEffect { get; set; }
    /// <summary>The size of an animal in there.</summary>
    public Vector3 matchScale { get; set; } = Vector3.One;
    public EduCollisionIndication_flashing? indication { get; set; }

    public void Init(IReadOnlyDictionary<string, Template> contentBank, EduGameElement gameElement)
    {
        taken.Clear();
        countIndicator?.UpdateCount(0);
        if (gameElement.view?.contentId is not { Length: > 0 } id) return;
        contentInstance = contentBank[id].Create(contentPoint);
        contentInstance.SetOrder(Order);
        contentPoint!.Paint(gameElement.view.color);
    }

    public void Reset()
    {
        countIndicator?.UpdateCount(0);
        contentInstance.Alive()?.Destroy();
        contentInstance = null;
    }

    public void MatchElements(SceneObject elem1, SceneObject elem2, Action? OnComplete)
    {
        // A full paddock has no spot left, but the game must go on.
        if (elem2 != Object || Array.Find(mathchPoints, point => !taken.Contains(point)) is not { } spot) OnComplete?.Invoke();
        else StartRoutine(Take(elem1, spot, OnComplete));
    }

    IEnumerator<Wait> Take(SceneObject animal, SceneObject spot, Action? onComplete)
    {
        taken.Add(spot);
        countIndicator?.UpdateCount(taken.Count);
        indication?.BumpIndicate();
        animal.MoveTo(spot.Position, WalkTime);
        animal.ScaleTo(matchScale, WalkTime);
        yield return Wait.Seconds(CheerAfter);
        EduEffect.Show(matchEffect, animal.Position);
        animal.GetBelow<Animator>()?.Fire("Click");
        onComplete?.Invoke();
    }
}
