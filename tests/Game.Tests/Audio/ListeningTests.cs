using Game.Audio.Listening;
using Game.Script.Tasks;

namespace Game.Tests.Audio;

/// <summary>A recogniser whose results come from the test.</summary>
sealed class Ears : SpeechListener
{
    public readonly List<string> Asked = [];
    public bool There = true, Shop = true, Records;
    public SpeechAuthorization Leave;

    public override bool Exists => There;
    public override SpeechAuthorization Status => Leave;
    public override bool IsRecording => Records;

    public override bool Install() { Asked.Add("install"); return Shop; }
    public override void RequestAccess() => Asked.Add("access");
    public override void RequestMicrophone() => Asked.Add("microphone");
    public override void StartRecording() => Records = true;
}

public sealed class ListeningTests : GameTest
{
    protected override bool SeeksTrouble => true;

    readonly Ears ears;
    readonly SpeechRecognizerService speech;
    readonly List<string> phrases = [];

    public ListeningTests()
    {
        var services = new SceneObject("Services");
        services.Add<CoroutineService>();
        ears = services.Add<Ears>();
        speech = services.Add<SpeechRecognizerService>(s => s.listener = ears);
        speech.OnFinalSpeechResult += phrases.Add;
        World.Step();
    }

    static void Wait(float seconds)
    {
        for (var i = 0; i < seconds * 20; i++) World.Step(0.05f);
    }

    void Hear(string results)
    {
        foreach (var result in results.Split('|'))
        {
            ears.OnPartialResult.Send(result);
            Wait(0.2f);
        }
    }

    [Theory]
    [InlineData("one|one two|one two three", "one two three")]
    [InlineData("cat|CAT", "cat")]
    [InlineData("cat|cats|bats and|bats and dogs", "bats and dogs")]
    [InlineData("кот|", "кот")]
    [InlineData("", "")]
    public void A_phrase_comes_once_six_seconds_after_the_child_was_asked(string results, string phrase)
    {
        speech.StartRecording();
        Hear(results);
        Wait(5.8f - 0.2f * results.Split('|').Length);
        Assert.Empty(phrases);
        Wait(6);
        Assert.Equal([phrase], phrases);
    }

    [Theory]
    [InlineData(true, "cat|cat and dogs|cats and dogs", "and dogs;cats and dogs")]
    [InlineData(false, "dogs|cat", "dogs;cat")]
    public void A_new_window_begins_afresh_and_brings_out_what_the_last_one_has_heard(bool goesOn, string results, string expected)
    {
        speech.StartRecording();
        Hear("cat");
        speech.StopRecording();
        Wait(1);
        ears.Records = goesOn;
        Assert.Empty(phrases);
        speech.StartRecording();
        Assert.Equal(["cat"], phrases);
        phrases.Clear();

        var parts = results.Split('|');
        Hear(string.Join('|', parts[..^1]));
        speech.StopRecording();
        Wait(2.1f);
        Assert.Equal(expected.Split(';')[0], Assert.Single(phrases));

        // What is said between two recordings is ignored.
        ears.Records = false;
        Hear("nobody");
        speech.StartRecording();
        Hear(parts[^1]);
        Wait(6);
        Assert.Equal(expected.Split(';'), phrases);
    }

    [Theory]
    [InlineData("a|a Star", true)]
    [InlineData("a|a starfish", false)]
    public void A_script_waits_for_a_word_however_late_it_comes(string results, bool understood)
    {
        var task = new CharacterTaskListenSpeech("star");
        new SceneObject("Script").Add<GraphOwner>(o => o.Plan = new(() => task));
        Wait(15);
        Hear(results);
        Assert.Equal((!understood, !understood), (task.Running, speech.IsRecording));
        Wait(46);
        Assert.Equal((false, false), (task.Running, speech.IsRecording));
    }

    [Theory]
    [InlineData(SpeechAuthorization.Authorized, true, "", true)]
    [InlineData(SpeechAuthorization.NotDetermined, true, "access", true)]
    [InlineData(SpeechAuthorization.NotDetermined, true, "access microphone", false)]
    [InlineData(SpeechAuthorization.Denied, false, "install access", true)]
    [InlineData(SpeechAuthorization.Authorized, false, "install", true)]
    [InlineData(SpeechAuthorization.Authorized, false, "install", false)]
    public void A_parent_who_is_asked_gets_one_answer(SpeechAuthorization leave, bool there, string steps, bool answer)
    {
        (ears.Leave, ears.There) = (leave, there);
        var answers = new List<bool>();
        speech.RequestAuthorization(answers.Add);
        if (steps.Length > 0)
        {
            Assert.Empty(answers);
            var second = new List<bool>();
            speech.RequestAuthorization(second.Add);
            Assert.Equal([false], second);
        }
        if (steps.StartsWith("install", StringComparison.Ordinal))
        {
            ears.There = answer;
            speech.OnAppFocus(true);
        }
        if (steps.EndsWith("microphone", StringComparison.Ordinal))
        {
            ears.OnAuthorizationStatusFetched.Send(leave);
            speech.OnAppFocus(true);
        }
        else if (steps.EndsWith("access", StringComparison.Ordinal))
        {
            ears.Leave = SpeechAuthorization.Authorized;
            ears.OnAuthorizationStatusFetched.Send(ears.Leave);
        }
        speech.OnAppFocus(true);
        Assert.Equal([answer], answers);
        Assert.Equal(steps, string.Join(' ', ears.Asked));
    }

    [Fact]
    public void A_device_that_can_never_listen_says_so_at_once()
    {
        (ears.There, ears.Shop) = (false, false);
        var answers = new List<bool>();
        for (var i = 0; i < 2; i++) speech.RequestAuthorization(answers.Add);
        Assert.Equal([false, false], answers);
        Assert.Equal(SpeechRecognizerState.None, speech.State);
    }

    [Theory]
    [InlineData(true, 6.3f, "bear")]
    [InlineData(false, 2.2f, "")]
    public void A_scene_goes_on_with_the_answer_or_after_a_while(bool allowed, float end, string answer)
    {
        ears.Leave = allowed ? SpeechAuthorization.Authorized : SpeechAuthorization.Denied;
        var scene = new SceneObject("graph").Add<GraphOwner>(o => o.Plan = new(() => new SpeechRecognitionTask { seconds = 2, output = Param.Named<string>("answer") }));
        World.Step();
        Hear("bear");
        Wait(end - 0.6f);
        Assert.True(scene.Running);
        Wait(0.7f);
        Assert.Equal((false, answer), (scene.Running, scene.Board.Get<string>("answer") ?? ""));
    }

    [Fact]
    public void Developers_type_what_they_would_say()
    {
        var typed = new SceneObject("Typed").Add<TypedSpeech>();
        speech.Object.Destroy();
        World.Step();
        var service = new SceneObject("Service").Add<SpeechRecognizerService>(s => s.listener = typed);
        service.OnFinalSpeechResult += phrases.Add;
        World.Step();
        service.StartRecording();
        Hands.Script.Wait(0.2f).Type("red ").Wait(0.2f).Type("car").Type(Key.Enter);
        Wait(1);
        Assert.False(typed.IsRecording);
        Wait(6);
        Assert.Equal(["red car"], phrases);
    }
}
