namespace Game.Ui.Result.Elements;

/// <summary>Lets balloons rise at both sides of the window.</summary>
public sealed class WindowELement_balloonFactory : ResultWindowElement
{
    ResultWindow_balloonsFactory balloonsFactory = null!;

    public static WindowELement_balloonFactory Create(SceneObject under)
    {
        var place = new SceneObject("Balloons", under);
        place.Add<Box>(b => b.Size = default);
        place.Add<ResultWindow_balloonsPool>();
        return place.Add<WindowELement_balloonFactory>(f => f.balloonsFactory = place.Add<ResultWindow_balloonsFactory>(b => b.Popped = () => f.windowContext?.Played()));
    }

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive)) yield break;
        if (isActive) balloonsFactory.StartSpawn();
        else balloonsFactory.StopSpawn();
    }

    public override void Reset() => balloonsFactory.StopSpawn();
}

/// <summary>Sends a balloon up every moment, at the left and at the right in turn.</summary>
public sealed class ResultWindow_balloonsFactory : Component
{
    const float Every = 0.7f, FromEdge = 85;

    readonly List<SceneObject> balloons = [];
    ResultWindow_balloonsPool balloonsPool = null!;
    Routine? spawnRoutine;

    /// <summary>How far a balloon rises in each step of the physics.</summary>
    public float speed { get; set; } = 3.2f;
    public float startPosY { get; set; } = -510;
    public float maxPosY { get; set; } = 510;
    public float posXMaxOffcet { get; set; } = 45;
    /// <summary>Called when a finger has burst one.</summary>
    public Action? Popped { get; set; }

    public override void OnWake() => balloonsPool = Object.Get<ResultWindow_balloonsPool>()!;

    public void StartSpawn()
    {
        spawnRoutine?.Stop();
        spawnRoutine = StartRoutine(SpawnRoutine());
    }

    public void StopSpawn()
    {
        spawnRoutine?.Stop();
        foreach (var balloon in balloons) balloonsPool.Return(balloon);
        balloons.Clear();
    }

    IEnumerator<Wait> SpawnRoutine()
    {
        for (var spawnToRight = false; ; spawnToRight = !spawnToRight)
        {
            var balloon = balloonsPool.GetBalloon();
            balloon.Get<ResultWindow_balloonInteraction_fixed>()!.OnMouseDownAction = () =>
            {
                ReturnToPool(balloon);
                Popped?.Invoke();
            };
            balloons.Add(balloon);
            balloon.LocalPosition = new(CalcXPos(spawnToRight), startPosY, 0);
            yield return Wait.Seconds(Every);
        }
    }

    public float CalcXPos(bool spawnToRight)
    {
        var column = Canvas.Of(Object)!.Width / 2 - FromEdge;
        return (spawnToRight ? column : -column) + World.Looks.Float(-posXMaxOffcet, posXMaxOffcet);
    }

    public override void OnStep()
    {
        foreach (var balloon in balloons) balloon.LocalPosition += new Vector3(0, speed, 0);
        // The first one is the highest.
        if (balloons.Count > 0 && balloons[0].LocalPosition.Y > maxPosY) ReturnToPool(balloons[0]);
    }

    public void ReturnToPool(SceneObject balloonInstance)
    {
        balloonsPool.Return(balloonInstance);
        balloons.Remove(balloonInstance);
    }
}

/// <summary>Keeps balloons for the next time.</summary>
public sealed class ResultWindow_balloonsPool : Component
{
    static readonly string[] Colors = [Pictures.BalloonRed, Pictures.BalloonYellow, Pictures.BalloonBlue, Pictures.BalloonGreen, Pictures.BalloonPurple, Pictures.BalloonOrange];

    readonly List<SceneObject> balloonInstances = [];

    public int baseBalloonCount { get; set; } = 8;

    public override void OnWake()
    {
        for (var i = 0; i < baseBalloonCount; i++) AddBalloonInstance();
    }

    SceneObject AddBalloonInstance()
    {
        var image = Object.AddImage(Colors[balloonInstances.Count % Colors.Length], size: 1.1f);
        (image.TakesTouches, image.Object.Name, image.Object.Active) = (true, "Balloon", false);
        image.Object.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (6, 0.02f, 1.7f));
        image.Object.Add<ResultWindow_balloonInteraction_fixed>();
        balloonInstances.Add(image.Object);
        return image.Object;
    }

    /// <summary>Makes a new one when all are in use.</summary>
    public SceneObject GetBalloon()
    {
        var balloon = balloonInstances.FindLast(b => !b.Active) ?? AddBalloonInstance();
        balloon.Active = true;
        return balloon;
    }

    public void Return(SceneObject balloon) => balloon.Active = false;
}

/// <summary>Bursts under a finger.</summary>
public sealed class ResultWindow_balloonInteraction_fixed : Component, IPress
{
    static readonly string[] Bangs = [Sounds.Pop_1, Sounds.Pop_2, Sounds.Pop_3, Sounds.Pop_4, Sounds.Pop_5, Sounds.Pop_6];

    /// <summary>Called when it has burst.</summary>
    public Action? OnMouseDownAction { get; set; }

    void IPress.OnPress(Touch touch)
    {
        Burst();
        OnMouseDownAction?.Invoke();
    }

    void IPress.OnRelease(Touch touch) { }

    public void Burst()
    {
        // The burst is a child of the parent, because the balloon itself disappears at once.
        var burst = WindowBursts.Balloon.Create(Object.Parent);
        burst.LocalPosition = Object.LocalPosition + new Vector3(0, 30, 0);
        burst.Add<Speaker>().PlayOnce(Media.Find<Sound>(World.Looks.Of(Bangs)));
    }
}
