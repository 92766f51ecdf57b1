namespace Game.Play.Kit;

/// <summary>A thing that takes its place in a row.</summary>
public interface IEduSizable
{
    Vector3 Size { get; }
}

/// <summary>A thing that is taken by a certain point, and not by its middle.</summary>
public interface IHasHandle
{
    SceneObject? DragPoint { get; }
}

/// <summary>A thing that can be coloured.</summary>
public interface IEduColorSet
{
    /// <param name="color">"#RRGGBB"</param>
    void SetColor(string color);
}

/// <summary>A place that can show that it waits for something.</summary>
public interface IEduIndicatable
{
    void StartIndication();
    void StopIndication();
}

/// <summary>A place that plays how two things are joined.</summary>
public interface IEduMatchable
{
    void MatchElements(SceneObject elem1, SceneObject elem2, Action? OnComplete);
}

/// <summary>A thing that reacts to being dropped on nothing.</summary>
public interface IEduIgnore
{
    void IgnoreReaction(Action? onComplete);
}

/// <summary>Takes a thing in with its match animation; without one the thing flies to a point.</summary>
public sealed class EduMatchableElement_singlePoint : Component, IEduMatchable
{
    public EduMatchAnimation? matchAnim { get; set; }
    public SceneObject? matchPoint { get; set; }
    public Template? matchEffect { get; set; }

    public void MatchElements(SceneObject elem1, SceneObject elem2, Action? OnComplete)
    {
        if (matchAnim.Alive() is { } anim) anim.StartAnim(elem1, elem2, OnComplete);
        else if (matchPoint.Alive() is { } point)
        {
            elem1.MoveTo(point.Position);
            EduEffect.Show(matchEffect, Object.Position);
            After(1, () => OnComplete?.Invoke());
        }
        else
        {
            Log.Error("EduMatchableElement: match point reference not set");
            OnComplete?.Invoke();
        }
    }
}

/// <summary>Plays a reaction when nobody wants the thing, and then lets the game go on.</summary>
public sealed class EduIgnorable : Component, IEduIgnore
{
    const float ReactionTime = 1.1f;

    public EduSingleAnimation? ignoreAnim { get; set; }

    public void IgnoreReaction(Action? onComplete)
    {
        ignoreAnim.Alive()?.StartAnim();
        After(ReactionTime, () => onComplete?.Invoke());
    }
}
