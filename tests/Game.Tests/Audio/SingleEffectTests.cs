using Game.Audio.Noises;
using Game.Characters.Friends;

namespace Game.Tests.Audio;

public sealed class SingleEffectTests : GameTest
{
    [Fact]
    public void Friends_who_twirl_at_the_same_moment_are_heard_once_and_the_next_time_again()
    {
        var sounds = new SceneObject("Services").Add<SingleAudioEffectsService>().Object;
        CharacterAnimationController[] friends = [.. new[] { Cast.Zimble, Cast.Zuri }.Select(f => f.Create().Get<CharacterAnimationController>()!)];
        Steps(2);
        for (var dance = 0; dance < 2; dance++)
        {
            foreach (var friend in friends) _ = new ActionOnce(friend, ActionOnceTypeEnum.Dancing);
            var heard = new List<int>();
            for (var i = 0; i < 420; i++)
            {
                Steps(1);
                heard.Add(sounds.Children.Count);
            }
            Assert.Equal((1, 0), (heard.Max(), heard[^1]));
        }
    }
}
