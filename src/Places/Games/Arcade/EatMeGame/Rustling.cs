namespace Places.Games.Arcade.EatMeGame;

/// <summary>Basket, bush and tree give way under a finger that has found nothing to eat. They are no targets themselves, because food peeps out behind them.</summary>
sealed class Rustling : Component
{
    InputService? input;
    Speaker speaker = null!;

    public List<Sprite> Things { get; } = [];

    public override void OnStart()
    {
        speaker = Object.Add<Speaker>();
        input = ServiceLocator.Resolve<InputService>();
        input?.OnEmptyMouseDown += Rustle;
    }

    public override void OnDestroyed() => input?.OnEmptyMouseDown -= Rustle;

    void Rustle()
    {
        if (Things.Where(UnderFinger).MaxBy(thing => thing.Order) is not { } touched) return;
        // The far half of the basket moves with the near one.
        foreach (var thing in Things)
            if (thing.Object.Name.StartsWith(touched.Object.Name, StringComparison.Ordinal)) thing.Object.Get<Springy>()!.Poke();
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Rustle));
    }

    static bool UnderFinger(Sprite thing)
    {
        if (Camera.Main is not { } eye) return false;
        var (low, high, finger) = (eye.ToScreen(thing.Bounds.Min), eye.ToScreen(thing.Bounds.Max), Hands.Pointer);
        return finger.X > low.X && finger.X < high.X && finger.Y > low.Y && finger.Y < high.Y;
    }
}
