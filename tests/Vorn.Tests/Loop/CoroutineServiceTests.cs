namespace Vorn.Tests.Loop;

public class CoroutineServiceTests : WorldTest
{
    readonly CoroutineService service;
    readonly List<string> told = [];

    public CoroutineServiceTests() => service = new SceneObject("routines").Add<CoroutineService>();

    [Fact]
    public void Seconds_follow_the_clocks_scale_and_frames_do_not()
    {
        Clock.Scale = 0;
        service.WaitSeconds(1, () => told.Add("second"));
        service.WaitNextFrame(() => told.Add("frame"));
        service.WaitNextFrame(null);
        Assert.Empty(told);
        Steps(10, 0.5f);
        Assert.Equal(["frame"], told);
        Clock.Scale = 1;
        Steps(2, 0.5f);
        Assert.Equal(["frame", "second"], told);
    }

    [Fact]
    public void The_callback_comes_after_the_whole_routine_and_not_after_a_stop()
    {
        IEnumerator<Wait> Long(string name)
        {
            yield return Wait.Seconds(1);
            yield return Wait.Frame;
            told.Add(name);
        }
        service.Coroutine(Long("one"), () => told.Add("done"));
        service.CoroutineCallback(Long("two"), () => told.Add("never")).Stop();
        Steps(5, 0.5f);
        Assert.Equal(["one", "done"], told);
    }

    [Fact]
    public void A_failing_callback_is_logged_and_ends_alone()
    {
        service.WaitNextFrame(() => throw new InvalidOperationException("on purpose"));
        service.WaitNextFrame(() => told.Add("other"));
        Assert.Single(Lines(() => Steps(2)));
        Assert.Equal(["other"], told);
    }
}
