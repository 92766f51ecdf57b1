using Game.Play.Stories;

namespace Game.Tests.Play.Stories;

/// <summary>The smallest possible story: Zuri speaks, the child rings a bell twice, Zuri is glad.</summary>
public sealed class StorySceneTests : GameTest
{
    sealed class Bell : StoryScene
    {
        public static List<string> Course { get; } = [];
        public static InteractType How { get; set; }

        public override IReadOnlyList<string> MediaFolders => ["Showrooms/HideAndSeek", "Shared", "Sounds", "Sets"];

        static GraphTask Note(string what) => Then(() => Course.Add(what));

        protected override void PutSet()
        {
            PutFriend(CharacterNamesEnum.Zuri, 0.2f);
            var bell = Put("Bell");
            bell.Position = new(0.8f, 0.8f, 0);
            bell.Add<BoxShape>(b => b.Size = new(0.5f, 0.5f, 0.1f));
            bell.Add<InteractableObject>();
        }

        protected override void Tell()
        {
            Act("Greeting", () => [Note("hello"), Zuri.Say("HideAndSeek.start")]);
            Ask("Ring", Find("Bell"), How, times: 2, wish: () => [Note("ring!"), Zuri.Say("HideAndSeek.start")], each: () => [Note("ding"), Pause(0.5f)], otherwise: () => [Note("dong")]);
            Act("End", () => [Note("end")]);
            Ask("Ring once more", Find("Bell"), How, times: 2, wish: () => [Zuri.Say("HideAndSeek.start")], otherwise: () => [Note("good bye")]);
        }

    }

    readonly SceneObject zuri;

    public StorySceneTests()
    {
        Bell.Course.Clear();
        Bell.How = InteractType.Tap;
        Scenes.List("Bell", () => new Bell());
        var loading = Scenes.Open("Bell");
        while (!loading.Done) World.Step();
        Steps(20);
        zuri = Scenes.Opened[0].Find("Zuri")!;
    }

    static void Until(string last, int seconds = 60)
    {
        for (var i = 0; i < 60 * seconds && Bell.Course[^1] != last; i++) World.Step();
        Assert.Equal(last, Bell.Course[^1]);
    }

    static Spot Ringing => Spot.Of(() => Camera.Main!.ToScreen(Scenes.Opened[0].Find("Bell")!.Position));
    Spot Belly => Spot.Of(() => Camera.Main!.ToScreen(zuri.Position + new Vector3(0, 0.35f, 0)));

    [Fact]
    public void Each_touch_is_answered_and_the_last_one_leads_on()
    {
        Until("ring!");
        Hands.Script.Tap(Ringing);
        Steps(10);
        Hands.Script.Tap(Ringing);    // while the first one is still being answered
        Until("end");
        Assert.Equal(["hello", "ring!", "ding", "ding", "end"], Bell.Course);
    }

    [Fact]
    public void Whoever_touches_nothing_is_asked_again_and_sees_the_end_all_the_same()
    {
        Until("end");
        Assert.Equal(["hello", "ring!", "ring!", "dong", "end"], Bell.Course);
        // The next wish is explained as patiently, and when the hand alone is of no use, a word goes with it.
        Assert.InRange(WaitForHand(), 10, 25);
        Steps(200);
        Assert.True(ZuriSpeaks);
        Until("good bye");
    }

    [Fact]
    public void Whoever_only_follows_the_hand_is_praised_and_soon_sees_it_again()
    {
        Until("end");
        WaitForHand();
        Hands.Script.Tap(Ringing);
        Steps(20);
        Assert.True(ZuriSpeaks);
        Assert.InRange(WaitForHand(), 5, 9);
    }

    bool ZuriSpeaks => zuri.Get<CharacterAnimationController>()!.GetActionInChannel(BodyChanelEnum.Head) is ActionSpeak { IsActive: true };

    /// <returns>After how many seconds it is seen.</returns>
    static float WaitForHand()
    {
        var frames = 0;
        for (; frames < 60 * 30 && Hint.Way.Count == 0; frames++) World.Step();
        return frames / 60f;
    }

    [Fact]
    public void An_answer_that_is_interrupted_is_given_again_and_not_asked_for()
    {
        Until("ring!");
        Hands.Script.Tap(Ringing);
        Steps(60);
        Hands.Script.Tap(Ringing);
        Steps(10);
        Hands.Script.Tap(Belly);
        Until("end");
        Assert.Equal(["hello", "ring!", "ding", "ding", "ding", "end"], Bell.Course);
    }

    [Fact]
    public void Only_the_first_touch_of_a_friend_lets_an_act_begin_anew()
    {
        for (var i = 0; i < 4 && Bell.Course[^1] == "hello"; i++)
        {
            Hands.Script.Tap(Belly);
            Steps(150);
        }
        Until("ring!");
        Assert.Equal(["hello", "hello", "ring!"], Bell.Course);
    }
}
