namespace Game.Edu.Elements;

/// <summary>What is brought here flies into the mouth of who sits here, and is eaten.</summary>
public sealed class EduMatchableElement_mouth : Component, IEduMatchable
{
    const float Flight = 0.3f, Meal = 1.6f;

    public void MatchElements(SceneObject elem1, SceneObject elem2, Action? OnComplete)
    {
        if (Object.Find("Mouth") is { } mouth)
        {
            var size = elem1.LocalScale;
            elem1.StopMotion();
            // Its card has hidden it: that is how things usually get eaten.
            elem1.Active = true;
            elem1.ScaleTo(size * 0.4f, Flight);
            elem1.MoveTo(mouth.Position, Flight).Ease(Ease.QuadIn).Then(() => (elem1.Active, elem1.LocalScale) = (false, size));
        }
        After(Meal, () => OnComplete?.Invoke());
    }
}
