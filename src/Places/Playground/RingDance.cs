using Game.Characters.PointsOfInterest;

namespace Places.Playground;

/// <summary>Three friends skip around in a ring, and in the end they jump.</summary>
static class RingDance
{
    public const int Dancers = 3;
    const int Rounds = 3;
    const float Width = 0.85f, Depth = 0.4f;

    static readonly Vector3 Center = new(-0.3f, 0, 0.43f);
    static readonly string[] Melody = [Sounds.Flower_1, Sounds.Flower_2, Sounds.Flower_3, Sounds.Flower_2, Sounds.Flower_4, Sounds.Flower_3, Sounds.Flower_5, Sounds.Flower_3];

    /// <summary>The places are turned so that no friend hides another.</summary>
    public static Vector3 Place(int index)
    {
        var (sin, cos) = MathF.SinCos((index * 360f / Dancers + 30) * Calc.ToRadians);
        return Center + new Vector3(cos * Width, 0, sin * Depth);
    }

    public static GraphNode[] Steps() => [new Dance()];

    sealed class Dance : GraphTask
    {
        CharacterBehaviorController[] dancers = [];
        Routine? routine;

        public override void OnExecute()
        {
            dancers = [.. Enumerable.Range(1, Dancers).Select(i => Board.Get<SceneObject>($"{POIController.Actor}{i}").Alive()?.Get<CharacterBehaviorController>()).OfType<CharacterBehaviorController>()];
            routine = StartRoutine(Go());
        }

        public override void OnUpdate()
        {
            if (!routine!.Running) EndAction();
        }

        public override void OnStop(bool interrupted) => routine?.Stop();

        IEnumerator<Wait> Go()
        {
            foreach (var dancer in dancers) _ = new CharacterCommandRotateTo(dancer, Center, needSave: false);
            yield return Wait.Seconds(0.7f);
            foreach (var dancer in dancers) _ = new ActionGesture(Troupe.Runner(dancer), GestureTypeEnum.DanceGiveHand);
            yield return Wait.Seconds(0.9f);
            for (var step = 1; step <= Rounds * Dancers; step++)
            {
                for (var i = 0; i < dancers.Length; i++)
                {
                    var to = Place((i + step) % Dancers);
                    _ = new ActionTune(Troupe.Runner(dancers[i]), to, to, MoveType.Skip, speed: 1.25f, stopAnimationOnEnd: false);
                }
                Agent.GetAbove<Speaker>()?.PlayOnce(Media.Find<Sound>(Melody[step % Melody.Length]));
                yield return Wait.Seconds(0.42f);
                Agent.GetAbove<Speaker>()?.PlayOnce(Media.Find<Sound>(Melody[(step + 3) % Melody.Length]), 0.6f);
                yield return Wait.Seconds(0.42f);
            }
            foreach (var dancer in dancers) _ = new CharacterCommandRotateTo(dancer, Troupe.Child(dancer.Object.Position), needSave: false);
            yield return Wait.Seconds(0.7f);
            foreach (var dancer in dancers) _ = new ActionGesture(Troupe.Runner(dancer), GestureTypeEnum.JoyJumpWithClap);
            yield return Wait.Seconds(1.6f);
        }
    }
}
