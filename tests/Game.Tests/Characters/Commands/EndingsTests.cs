using Game.Audio;
using Game.Characters.Friends;

namespace Game.Tests.Characters.Commands;

/// <summary>Each command calls OnComplete when it ends by itself, and doesn't call it when another command displaces it.</summary>
public sealed partial class EndingsTests : GameTest
{
    protected override bool SeeksTrouble => true;

    const float AtOnce = 0, Never = -1;

    /// <param name="Done">Seconds until OnComplete; "at once" means inside the constructor or in the next frames.</param>
    /// <param name="Begin">Prepares the friend, for example lets him sit.</param>
    record Row(Func<CharacterBehaviorController, Action, CharacterCommandBase> Make, float Done, Action<CharacterBehaviorController>? Begin = null);

    // Each group of commands has its cases in a file beside this one.
    static IEnumerable<KeyValuePair<string, Row>> Rows => [.. Speaking, .. Moving, .. Gestures, .. Postures, .. Falls, .. Edges, .. Things];

    public static TheoryData<string> Names => [.. Rows.Select(r => r.Key)];

    readonly CharacterBehaviorController friend;

    public EndingsTests()
    {
        new SceneObject("Loop").Add<UpdateService>();
        new SceneObject("Floor").Add<WalkFloor>(f => f.Areas = [WalkFloor.Box(0, 0, 8, 8)]);
        new SceneObject("Audio").Add<AudioService>();
        new SceneObject("Eye").Add<Camera>(c => c.Object.Position = new(0, 1, -5));
        var language = new LocalizationService();
        ServiceLocator.Bind([typeof(LocalizationService)], language);
        language.Initialize();
        friend = Cast.Zimble.Create().Get<CharacterBehaviorController>()!;
        Steps(2);
    }

    Row Begin(string name)
    {
        var row = Rows.First(r => r.Key == name).Value;
        row.Begin?.Invoke(friend);
        if (row.Begin is not null) Steps(120);
        return row;
    }

    [Theory, MemberData(nameof(Names))]
    public void It_tells_its_end_once(string name)
    {
        var (row, done, at) = (Begin(name), 0, 0f);
        var start = Clock.Now;
        row.Make(friend, () => (done, at) = (done + 1, (float)(Clock.Now - start)));
        Steps((int)(Math.Max(row.Done, 0) * 60) + 120);
        Assert.Equal(row.Done == Never ? 0 : 1, done);
        if (done > 0) Assert.True(MathF.Abs(at - row.Done) < 0.2f, $"after {at:0.00} s");
    }

    [Theory, MemberData(nameof(Names))]
    public void Nobody_hears_of_it_when_something_else_takes_him(string name)
    {
        var (row, done) = (Begin(name), 0);
        if (row.Done is >= 0 and < 0.3f) return;
        row.Make(friend, () => done++);
        Steps(6);
        var runner = friend.Object.Get<CharacterAnimationController>()!;
        _ = new ActionIdle(runner);
        _ = new ActionHandsIdle(runner);
        _ = new ActionAnimatedEmotion(runner, AnimatedEmotionTypeEnum.Question);
        _ = new ActionSpeak(runner, null);
        Steps(300);
        Assert.Equal(0, done);
    }
}
