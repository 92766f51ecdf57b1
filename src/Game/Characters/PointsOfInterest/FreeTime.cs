namespace Game.Characters.PointsOfInterest;

/// <summary>What a friend does when nobody asks him for anything: he visits a point, rests a little and chooses the next one. When he is invited somewhere, he goes there.</summary>
public static class FreeTime
{
    public static GraphPlan Plan { get; } = new(Make);

    static StateMachine Make()
    {
        var machine = new StateMachine();
        var roam = machine.State("Roam", new RandomPOITask());
        var pause = machine.State("Pause", Act.Steps(Pause));
        var join = machine.State("Join", new CharacterBehaviourTaskPlayPOI { Target = Param.Named<SceneObject?>(CharacterPOIAgent.PassivePOI), MainCharacter = false });
        roam.To(join, IsInvited).To(pause);
        pause.To(join, IsInvited).To(roam);
        join.To(pause);
        return machine;
    }

    internal static bool IsInvited(Blackboard board) => board.Has(CharacterPOIAgent.IsPassivePOI) && board.Get<bool>(CharacterPOIAgent.IsPassivePOI);

    static IEnumerator<Wait> Pause()
    {
        yield return Wait.Seconds(World.Looks.Float(2, 6));
    }
}
