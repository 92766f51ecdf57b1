namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>Drops fall from the ceiling into a bucket, where a duck enjoys them.</summary>
sealed class LeakyRoof : Component, IPress
{
    const float High = 9.6f, Water = 0.95f;

    Speaker speaker = null!;
    SceneObject drop = null!, duck = null!;

    public int Order { get; set; }

    public override void OnWake()
    {
        speaker = Object.Add<Speaker>(s => s.Volume = 0.6f);
        Object.AddSprite(Pictures.BucketBack, 0, 0, Order);
        duck = new SceneObject("Duck", Object) { LocalPosition = new(-0.05f, Water - 0.05f, 0) };
        duck.AddSprite(Pictures.BucketDuck, 0, 0, Order + 1).Object.Add<Breathing>(b => (b.Float, b.Rock, b.Depth) = (0.03f, 4, 0));
        Object.AddSprite(Pictures.BucketFront, 0, 0, Order + 2);
        drop = Object.AddSprite(Pictures.WorkshopDrop, 0.45f, High, Order).Object;
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 1.1f, 0), new(1.9f, 2.6f, 0.02f)));
        StartRoutine(Drip());
    }

    IEnumerator<Wait> Drip()
    {
        while (true)
        {
            drop.LocalScale = Vector3.Zero;
            drop.LocalPosition = new(0.45f, High, 0);
            drop.ScaleTo(1, 0.9f);
            yield return Wait.Seconds(1);
            drop.MoveTo(new(0.45f, Water, 0), 0.75f, local: true).Ease(Ease.QuadIn);
            yield return Wait.Seconds(0.75f);
            drop.LocalScale = Vector3.Zero;
            speaker.PlayOnce(Media.Find<Sound>(World.Looks.Of([Sounds.Drop_1, Sounds.Drop_2])), 0.35f);
            duck.PunchMove(new(0, -0.1f, 0), 0.8f);
            yield return Wait.Seconds(World.Looks.Float(0.6f, 2));
        }
    }

    public void OnPress(Touch touch)
    {
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Squeak_2));
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Splash), 0.5f);
        duck.PunchMove(new(0, 0.9f, 0), 0.9f);
        duck.PunchTurn(new(0, 0, 20), 0.9f);
    }

    public void OnRelease(Touch touch) { }
}
