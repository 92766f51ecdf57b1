namespace Vorn.Tests.Loop;

public class CoroutineServiceTests : WorldTest
{
    readonly CoroutineService _service;
    readonly List<string> _told = [];

    public CoroutineServiceTests() => _service = new SceneObject("routines").Add<CoroutineService>();

    [Fact]
    public void Seconds_follow_the_clocks_scale_and_frames_do_not()
    {
        Clock.Scale = 0;
        _service.WaitSeconds(1, () => _told.Add("second"));
        _service.WaitNextFrame(() => _told.Add("frame"));
        _service.WaitNextFrame(null);
        Assert.Empty(_told);
        Steps(10, 0.5f);
        Assert.Equal(["frame"], _told);
        Clock.Scale = 1;
        Steps(2, 0.5f);
        Assert.Equal(["frame", "second"], _told);
    }

    [Fact]
    public void The_callback_comes_after_the_whole_routine_and_not_after_a_stop()
    {
        IEnumerator<Wait> Long(string name)
        {
            yield return Wait.Seconds(1);
            yield return Wait.Frame;
            _told.Add(name);
        }
        _service.Coroutine(Long("one"), () => _told.Add("done"));
        _service.CoroutineCallback(Long("two"), () => _told.Add("never")).Stop();
        Steps(5, 0.5f);
        Assert.Equal(["one", "done"], _told);
    }

    [Fact]
    public void A_failing_callback_is_logged_and_ends_alone()
    {
        _service.WaitNextFrame(() => throw new InvalidOperationException("on purpose"));
        _service.WaitNextFrame(() => _told.Add("other"));
        Assert.Single(Lines(() => Steps(2)));
        Assert.Equal(["other"], _told);
    }
}
