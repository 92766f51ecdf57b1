using Game.Characters.Looks;

namespace Game.Application.Start;

/// <summary>
/// The friends come up one after another, greet, and hop for every tap. At the very first start their bodies take a moment to be formed: nobody waits
/// for that, each comes when he is ready, and later scenes find him at hand.
/// </summary>
public sealed class SplashGreeting : Component
{
    sealed record Guest(FriendLook Look, float X, float Size, string Greeting)
    {
        public Task Body { get; } = Task.Run(Look.Bake);
    }

    const float Ground = -4.9f, FirstAfter = 0.1f;

    readonly List<Guest> coming =
        [new(new Zimble(), -2, 4.8f, "Wave"), new(new Vavo(), 2.3f, 4.5f, "Clap"), new(new Zuri(), -5.6f, 4.6f, "Wave"), new(new Red(), 6.1f, 4.8f, "Hop")];
    readonly List<Playmate> here = [];
    Speaker speaker = null!;
    double begins;

    public override void OnStart()
    {
        // Putting a friend together takes a moment, so the scenery is shown before the first one.
        begins = Clock.Now + FirstAfter;
        speaker = Object.Add<Speaker>();
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Sparkle));
        // Where pictures must come out the same each time, time waits for the workers.
        if (!Media.InBackground) Task.WaitAll(coming.Select(guest => guest.Body));
    }

    public override void OnFrame()
    {
        if (Clock.Now >= begins && coming.Find(guest => guest.Body.IsCompleted) is { } next)
        {
            coming.Remove(next);
            Welcome(next);
        }
        if (!Hands.Down) return;
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Pop_1));
        foreach (var friend in here) friend.Do("Hop");
    }

    void Welcome(Guest guest)
    {
        var friend = Playmate.Create(guest.Look, new(guest.X, Ground - guest.Size, 0), guest.Size, Object);
        var delay = here.Count * 0.12f;
        friend.Object.MoveY(Ground, 0.6f).Ease(Ease.BackOut).Delay(delay);
        friend.After(0.4f + delay * 1.2f, () => friend.Do(guest.Greeting));
        here.Add(friend);
    }
}
