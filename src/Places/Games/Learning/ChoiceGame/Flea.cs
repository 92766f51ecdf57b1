namespace Places.Games.Learning.ChoiceGame;

/// <summary>The only flea of the market. It hops over the awning with its suitcase, and nobody believes the child who has seen it.</summary>
public sealed class Flea : Component
{
    const float Hop = 0.9f, High = 0.7f, HopSeconds = 0.45f;

    SceneObject body = null!;
    bool flees;

    public Vector2 From { get; set; }
    public Vector2 To { get; set; }

    public override void OnStart()
    {
        var picture = Object.AddTouchPicture(Pictures.Flea, 0, 0, order: 2, height: 0.9f);
        picture.OnInteractableInput += Touched;
        body = picture.Object;
        body.Active = false;
        Object.Add<Speaker>(s => s.Volume = 0.6f);
        StartRoutine(Travel());
    }

    void Touched(InputType type, InteractableObject flea)
    {
        if (type != InputType.MouseDown || flees) return;
        flees = true;
        Object.PlayOnce(Sounds.Giggle_3);
    }

    IEnumerator<Wait> Travel()
    {
        while (true)
        {
            yield return Wait.Seconds(World.Looks.Float(6, 11));
            (flees, body.Active, Object.LocalPosition) = (false, true, To.Deep());
            while (Object.LocalPosition.X > From.X)
            {
                var (start, high) = (Object.LocalPosition, flees ? High * 3 : High);
                Object.Value(0, 1, HopSeconds, share => Object.LocalPosition = start + new Vector3(-Hop * share, MathF.Sin(share * MathF.PI) * high, 0));
                yield return Wait.Seconds(HopSeconds + (flees ? 0 : World.Looks.Float(0.1f, 1.2f)));
            }
            body.Active = false;
        }
    }
}
