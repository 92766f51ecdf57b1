namespace Places.Games.Puzzles.TargetGame;

// A ball and the balloons for it.
public sealed partial class TargetGameController
{
    /// <summary>Where the balloon for the first ball begins, seen from the balloons' parent: it floats into the way of that ball.</summary>
    static readonly Vector3 TutorBalloon = new(-1, 3.7f, -13.1f);

    readonly List<SceneObject> currentBalloons = [];

    void SpawnLvl()
    {
        if (!tutorMode) AdaptBalloons();
        SpawnBall();
        SpawnBalloons();
    }

    /// <summary>Who has hit something gets a small balloon in place of a bigger one.</summary>
    void AdaptBalloons()
    {
        var (big, middle, small) = ((int)TargetGameBalloonType.Big, (int)TargetGameBalloonType.Middle, (int)TargetGameBalloonType.Small);
        if (!previousLvlWin || balloonTypesArray[small] >= balloonsCount) return;
        balloonTypesArray[small]++;
        if (balloonTypesArray[big] > 0) balloonTypesArray[big]--;
        else if (balloonTypesArray[middle] > 0) balloonTypesArray[middle]--;
    }

    void SpawnBall()
    {
        PlayEffect(SpawnEffect, ballPlace);
        var ball = ballInstance.Create(ballPlace.Parent);
        (ball.Position, ball.Active) = (ballPlace.Position, true);
        currentBall = ball.Get<TargetGameBall>()!;
        (currentBall.Target, currentBall.Borders, currentBall.Ground, currentBall.TriggerTargets) = (Gate, Borders, Ground, currentBalloons);
        currentBall.OnAimingStart += AimingStarts;
        currentBall.OnAimingComplete += AimingIsComplete;
        currentBall.OnTapped += OnlyTapped;
        currentBall.OnStrikeTarget += GoalIsHit;
        currentBall.OnStrikeTriggerTarget += BalloonIsHit;
        currentBall.OnFail += BallFailed;
        Silence.Restart();
        if (tutorMode) return;
        ballsCount--;
        progressBar.SetProgress(ballsCount, ballsCountMax);
    }

    void SpawnBalloons()
    {
        foreach (var balloon in currentBalloons) balloon.Destroy();
        currentBalloons.Clear();
        float[] speeds = [baseBalloonSpeed, baseBalloonSpeed * 1.25f, baseBalloonSpeed * 1.5f];
        var types = Types();
        for (var i = 0; i < balloonsCount; i++)
        {
            var balloon = balloonFactory.GetBalloon(types[i]);
            var gate = balloon.Get<TargetGameGate>()!;
            gate.path = BalloonsPaths[i].points;
            if (i == 0 && tutorMode)
            {
                Log.Info($"tutor balloon name = {balloon.Name}");
                gate.speed = baseBalloonSpeed;
                gate.SetPosition(balloonFactory.parent.ToWorld(TutorBalloon), 0);
            }
            else
            {
                gate.speed = World.Luck.Of(speeds);
                gate.RandomPosition();
            }
            PlayEffect(GateStrikeEffect, balloon);
            BlowUp(balloon.GetBelow<Model>()!.Object);
            currentBalloons.Add(balloon);
        }
    }

    static void BlowUp(SceneObject look)
    {
        look.LocalScale = default;
        look.ScaleTo(1, 0.6f).Ease(Ease.BackOut);
    }

    /// <summary>The type for each path, in a mixed order. The better the child has played, the farther away the small ones are.</summary>
    TargetGameBalloonType[] Types()
    {
        var types = new TargetGameBalloonType[balloonsCount];
        var next = balloonTypesArray[0];
        foreach (var type in new[] { TargetGameBalloonType.Middle, TargetGameBalloonType.Small })
            for (var i = 0; i < balloonTypesArray[(int)type] && next < types.Length; i++) types[next++] = type;
        ArrayUtil.Shuffle(types);
        if (!previousLvlWin) return types;

        foreach (var near in new[] { 1, 2 })
            if (near < types.Length && types[near] == TargetGameBalloonType.Big) Swap(near, First(i => i is not (1 or 2) && types[i] != TargetGameBalloonType.Big));
        var far = Math.Min(winLevelsCount, types.Length - 1);
        if (types[far] != TargetGameBalloonType.Small) Swap(far, First(i => types[i] == TargetGameBalloonType.Small));
        return types;

        int First(Func<int, bool> met) => Enumerable.Range(0, types.Length).Where(met).DefaultIfEmpty(-1).First();

        void Swap(int one, int other)
        {
            if (other >= 0) (types[one], types[other]) = (types[other], types[one]);
        }
    }

    /// <summary>Who taps the ball sees how it is pulled.</summary>
    void OnlyTapped(TargetGameBall ball) => ShowPull();
}
