namespace Game.Edu.Kit;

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
