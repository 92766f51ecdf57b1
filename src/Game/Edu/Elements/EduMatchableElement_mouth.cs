namespace Game.Edu.Elements;

/// <summary>What is brought here flies into the mouth of who sits here, and is eaten.</summary>
public sealed class EduMatchableElement_mouth : Component, IEduMatchable
{
    const float Flight = 0.3f, Meal = 1.6f, Bite = 0.1f, Wonder = 0.38f, Arc = 0.55f;

    public void MatchElements(SceneObject elem1, SceneObject elem2, Action? OnComplete)
    {
        var size = elem1.LocalScale;
        // Its card has hidden it: that is how things usually get eaten.
        elem1.Active = true;
        FlyIn(elem1, Flight, () => elem1.LocalScale = size);
        elem1.ScaleTo(size * 0.5f, Flight).Ease(Ease.QuadIn);
        After(Meal, () => OnComplete?.Invoke());
    }

    /// <summary>For what can't be eaten: it comes out again, in a high arc.</summary>
    public void SpitOut(SceneObject thing, Action then)
    {
        var touch = thing.Get<Collider>();
        touch?.Enabled = false;
        FlyIn(thing, Bite, () => After(Wonder, () =>
        {
            thing.Active = true;
            thing.TurnBy(new(0, 0, -360), Arc);
            thing.MoveTo(thing.LocalPosition + new Vector3(2.8f, 2, 0), Arc, local: true).Ease(Ease.SineOut).Then(() =>
            {
                touch?.Enabled = true;
                then();
            });
        }));
    }

    void FlyIn(SceneObject thing, float seconds, Action then)
    {
        thing.StopMotion();
        thing.MoveTo(Object.Find("Mouth")?.Position ?? Object.Position, seconds).Ease(Ease.QuadIn).Then(() =>
        {
            thing.Active = false;
            then();
        });
    }
}
