using Game.Edu.Layouts;
using Places;

namespace Game.Tests.Edu.Flow;

/// <summary>A whole exercise with Zimble, whom the child doesn't let finish: first he asks for the nest with one chick, then for the one with five.</summary>
public sealed class HostTests : GameTest
{
    readonly List<string> said = [];
    readonly CharacterBehaviorController host;
    readonly Speaker voice;

    public HostTests()
    {
        SceneList.Fill();
        SceneList.Open("amount1to5.control");
        for (var i = 0; i < 600 && Scenes.All<EduLayoutBase>().FirstOrDefault() is not { GameElements.Count: > 0 }; i++) Steps(1);
        host = ServiceLocator.Resolve<CharactersService>()!.GetAllCharacters().First(friend => friend.Object.Name == "Zimble");
        voice = host.Object.Get<CharacterPivot>()!.AudioSource!;
    }

    void Play(float seconds)
    {
        for (var i = 0; i < seconds * 60; i++)
        {
            var before = voice.Playing ? voice.Sound : null;
            Steps(1);
            if (voice is { Playing: true, Sound: { } now } && now != before && !now.Name.StartsWith("Cry")) said.Add(now.Name.Split('.')[^2].Trim('_'));
        }
    }

    // The nests have 3, 2, 4, 5 and 1 eggs.
    [Theory]
    [InlineData(-1, false, "vyberi_gnezdo_g 1_ptenchik vyberi_gnezdo_g 1_ptenchik", 25)] // three hints were of no use
    [InlineData(-1, true, "vyberi_gnezdo_g vyberi_gnezdo_g 1_ptenchik")]
    [InlineData(0, false, "vyberi_gnezdo_g 3 vyberi_gnezdo_g 1_ptenchik")]
    [InlineData(4, false, "vyberi_gnezdo_g 1 vyberi_gnezdo_g 5")]
    [InlineData(4, true, "vyberi_gnezdo_g 1 vyberi_gnezdo_g 5")]
    public void A_question_that_is_cut_off_is_asked_again_or_not_answered(int nest, bool isCarried, string expected, float seconds = 12)
    {
        Play(1.2f);
        if (nest >= 0) Hands.Script.Tap(Scenes.All<EduLayoutBase>().First().Items[nest]);
        if (isCarried) Hands.Script.Wait(0.2f).Drag(Spot.Of(() => Camera.Main!.ToScreen(host.Object.Position + new Vector3(0, 0.35f, 0))), Spot.Of(700, 700), 2);
        Play(seconds);
        Assert.Equal(expected, string.Join(' ', said));
    }

    [Fact]
    public void Who_pokes_him_in_the_middle_of_his_question_hears_it_again()
    {
        Play(1.2f);
        Hands.Script.Tap(host.Object);
        Play(7);
        Assert.Equal("vyberi_gnezdo_g vyberi_gnezdo_g 1_ptenchik", string.Join(' ', said));
    }
}
