using Game.Characters.PointsOfInterest;

namespace Places.House;

/// <summary>A pastime for as many friends as it has places. They take them from left to right as they stand, so that nobody crosses another one's way.</summary>
sealed class Gathering : GatheringPOIController
{
    /// <summary>Seconds in which they do other things before they gather for the same again.</summary>
    const float Pause = 60;

    List<CharacterBehaviorController> row = [];
    double last = double.NegativeInfinity;

    public List<CharacterBehaviorController> Friends { get; set; } = [];
    public bool IsDue => Clock.Now - last > Pause;

    protected override int ActorsWanted => StartPoints.Count;
    /// <summary>Who is on his way to call the child outside isn't called away.</summary>
    protected override bool MayPlay(CharacterPOIAgent agent) => !agent.IsInvited;

    protected override void OnVisitEnded()
    {
        base.OnVisitEnded();
        last = Clock.Now;
    }

    protected override int PlaceOf(CharacterBehaviorController character, int joined)
    {
        if (joined == 0) row = [.. Friends.Where(friend => friend == character || IsActiveForCharacter(friend)).OrderBy(static friend => friend.Object.Position.X)];
        return StartPoints.IndexOf(StartPoints.OrderBy(static mark => mark!.Position.X).ElementAt(row.IndexOf(character)));
    }
}
