using Game.Audio;
using Game.Characters.Friends;

namespace Game.Tests.Animation;

/// <summary>A friend who is lifted, dropped or tickled cries out once, in his own voice.</summary>
public sealed class CryTests : GameTest
{
    static readonly Dictionary<string, Action<CharacterAnimationController>> Deeds = new()
    {
        ["lift"] = f => _ = new ActionDragCharacter(f, DragType.SpecialVertical),
        ["drop"] = f =>
        {
            f.Object.Position = new(0, 3, 0);
            _ = new ActionFallCharacter(f);
        },
        ["tap"] = f => _ = new ActionGesture(f, GestureTypeEnum.TapReaction),
        ["tap, in silence"] = f => _ = new ActionGesture(f, GestureTypeEnum.TapReaction, enableReplics: false),
        ["hide"] = f => _ = new ActionGesture(f, GestureTypeEnum.GigleTwoHandsClosedEyes),
        ["tickle"] = f => _ = new ActionTickling(f, TicklingType.Random),
        ["stroke him only once"] = f =>
        {
            _ = new ActionTickling(f, TicklingType.Random);
            _ = new ActionTickling(f, TicklingType.Ending);
        },
    };

    [Theory]
    [InlineData("lift", "Zuri", "Lifted")]
    [InlineData("drop", "Vavo", "Falling", "Landed")]
    [InlineData("tap", "Zimble", "Tickled")]
    [InlineData("tap, in silence", "Zimble")]
    [InlineData("hide", "Zuri", "Tickled")]
    [InlineData("tickle", "Red", "Tickled")]
    [InlineData("stroke him only once", "Vavo", "Tickled")]
    public void A_friend_cries(string deed, string who, params string[] cries)
    {
        new SceneObject("Eye").Add<Camera>(c => c.Object.Position = new(0, 1, -6));
        new SceneObject("Floor") { Layer = Layers.Named("Ground") }.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, -0.5f, 0), new(60, 1, 10)));
        var friend = Cast.Of(Enum.Parse<CharacterNamesEnum>(who)).Create().Get<CharacterAnimationController>()!;
        var voice = friend.Object.Get<CharacterPivot>()!.AudioSource!;
        Steps(2);
        Deeds[deed](friend);
        var heard = new List<string>();
        ActionSpeak? last = null;
        for (var i = 0; i < 70; i++)
        {
            Steps(1);
            if (friend.LastSpeech == last) continue;
            last = friend.LastSpeech;
            heard.Add(voice.Sound!.Name);
        }
        Assert.Equal(cries.Select(c => $"Cry.{who}.{c}"), heard.Select(h => h[..^2]));
    }

    [Fact]
    public void Who_falls_again_and_again_never_cries_the_same_twice()
    {
        var red = Cast.Of(CharacterNamesEnum.Red).Create().Get<CharacterPivot>()!;
        Assert.Equal("1231", string.Concat(Enumerable.Range(0, 4).Select(_ => red.GetLinearAnimatorClip("Landed")!.Name[^1])));
    }

    [Fact]
    public void Every_friend_has_all_cries_that_clips_ask_for()
    {
        var wanted = Motions.Families.SelectMany(f => f.Clips).SelectMany(c => c.Events)
            .Where(e => e.Event.Name == nameof(CharacterAnimationController.AnimatorReplic)).Select(e => e.Event.Text.Split('/')[^1]).ToHashSet();
        Assert.NotEmpty(wanted);
        foreach (var bank in SoundBank.Instance.CharacterSoundBanks)
        {
            Assert.Equal(wanted.Order(), bank.Sounds.Select(s => s.Name).Order());
            Assert.All(bank.Sounds.SelectMany(s => s.clips), clip => Assert.True(Media.TryFind<Sound>(clip, out _), clip));
        }
    }
}
