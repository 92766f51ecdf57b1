namespace Places.Games.Learning.GeometryGame;

/// <summary>A crab gets lost in a house that is too big for him, and knocks until somebody lets him out.</summary>
public sealed class TooBigHouse : Component
{
    const int Knocks = 4;
    const float Pause = 0.28f;

    GeometryGameFigure? visited;
    Speaker speaker = null!;

    public override void OnWake() => speaker = Object.Add<Speaker>();

    /// <param name="then">Called when he is out again, but not when somebody takes the house.</param>
    public void Swallow(GeometryGameFigure place, Action then)
    {
        visited = place;
        place.crab.Active = false;
        Object.LocalPosition = place.basePos;
        StartRoutine(Knocking(then));
    }

    IEnumerator<Wait> Knocking(Action then)
    {
        for (var i = 0; i < Knocks; i++)
        {
            yield return Wait.Seconds(Pause);
            speaker.PlayOnce(Media.Find<Sound>(i % 2 == 0 ? Sounds.Knock_1 : Sounds.Knock_2));
            Object.ShakeTurn(new(0, 0, 12), Pause);
        }
        yield return Wait.Seconds(Pause);
        Leave();
        then();
    }

    /// <summary>He comes out, unless his own house has come meanwhile.</summary>
    public void Leave()
    {
        StopRoutines();
        visited?.crab.Active = !visited.placed;
        visited = null;
    }
}
