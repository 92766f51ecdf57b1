namespace Game.Play.Kit;

/// <summary>
/// How a thing and its place are joined: <c>place.Get&lt;EduMatchAnimation&gt;()!.StartAnim(place, piece, Next);</c> The game waits for the end.
/// </summary>
public abstract class EduMatchAnimation : Component
{
    /// <param name="elem1">In puzzles the place, in exercises the thing that was dragged.</param>
    /// <param name="elem2">The other one.</param>
    public void StartAnim(SceneObject elem1, SceneObject elem2, Action? onComplete) => StartRoutine(Play(elem1, elem2, onComplete));

    IEnumerator<Wait> Play(SceneObject elem1, SceneObject elem2, Action? onComplete)
    {
        yield return Wait.For(Steps(elem1, elem2));
        onComplete?.Invoke();
    }

    protected abstract IEnumerator<Wait> Steps(SceneObject elem1, SceneObject elem2);
}

/// <summary>The second thing flies to the first one and stands exactly there.</summary>
public sealed class EduMatchAnimation_moveToPoint : EduMatchAnimation
{
    /// <summary>Shown where this component is, and put under <see cref="effectParent"/>.</summary>
    public Template? matchEffect { get; set; }
    public SceneObject? effectParent { get; set; }

    public void Init(Template? effect) => matchEffect = effect;

    protected override IEnumerator<Wait> Steps(SceneObject elem1, SceneObject elem2)
    {
        elem2.MoveTo(elem1.Position, 0.5f);
        EduEffect.Show(matchEffect, Object.Position, effectParent);
        yield return Wait.Seconds(0.55f);
        if (elem1.Alive() is not null) elem2.Alive()?.Position = elem1.Position;
    }
}
