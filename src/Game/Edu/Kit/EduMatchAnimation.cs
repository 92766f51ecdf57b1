namespace Game.Edu.Kit;

/// <summary>How a thing and its place are joined. The game waits for the end.</summary>
public abstract class EduMatchAnimation : Component
{
    /// <param name="elem1">The place, in puzzles.</param>
    /// <param name="elem2">The piece that comes there.</param>
    public abstract void StartAnim(SceneObject elem1, SceneObject elem2, Action? onComplete);
}

/// <summary>The second thing flies to the first one and stands exactly there.</summary>
public sealed class EduMatchAnimation_moveToPoint : EduMatchAnimation
{
    /// <summary>Shown where this component is.</summary>
    public Template? matchEffect { get; set; }
    /// <summary>The effect is put under this object.</summary>
    public SceneObject? effectParent { get; set; }

    public void Init(Template? effect) => matchEffect = effect;

    public override void StartAnim(SceneObject elem1, SceneObject elem2, Action? onComplete) => StartRoutine(Play(elem1, elem2, onComplete));

    IEnumerator<Wait> Play(SceneObject elem1, SceneObject elem2, Action? onComplete)
    {
        elem2.MoveTo(elem1.Position, 0.5f);
        EduEffect.Show(matchEffect, Object.Position, effectParent);
        yield return Wait.Seconds(0.55f);
        if (elem1.Alive() is not null) elem2.Alive()?.Position = elem1.Position;
        onComplete?.Invoke();
    }
}
