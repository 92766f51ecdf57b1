using Game.Characters.Friends;
using Game.Characters.Looks;
using Game.Tests.Input;

namespace Game.Tests.Characters;

/// <summary>Fingers find a friend wherever he is drawn, and nowhere else.</summary>
public sealed class FriendTouchTests : HandsTest
{
    static readonly Dictionary<string, Action<Animator>> Poses = new()
    {
        ["stands"] = _ => { },
        ["sits"] = a => Do(a, "SitDown", ("IsSitting", 1), ("SitDownIndex", 1)),
        ["lies"] = a => Do(a, "SitDown", ("IsSitting", 1), ("SitDownIndex", 4)),
        ["peeks"] = a => Do(a, "LookOutOfScreen", ("IsLookingOutOfScreen", 1), ("LookOutOfScreenIndex1", 1)),
    };

    static void Do(Animator animator, string trigger, params (string Name, int Value)[] held)
    {
        foreach (var (name, value) in held)
        {
            animator.Set(name, value != 0);
            animator.Set(name, value);
        }
        animator.Fire(trigger);
    }

    SceneObject Friend(CharacterNamesEnum name, float turn, string pose)
    {
        var friend = Cast.Of(name).Create();
        (friend.Angles, friend.LocalScale) = (new(0, turn, 0), new(4));
        friend.Get<InteractableObject>()!.OnInteractableInput += (type, _) => { if (type == InputType.Click) Heard.Add($"{friend.Name} {type}"); };
        Steps(2);
        Poses[pose](friend.GetBelow<Animator>()!);
        Steps(150);
        return friend;
    }

    // The last column is a place on the bone, in its own space.
    [Theory]
    [InlineData(CharacterNamesEnum.Zuri, 180, "stands", Bone.EarTipLeft, 0, 0.05f, 0)]
    [InlineData(CharacterNamesEnum.Zuri, 180, "sits", Bone.EarTipRight, 0, 0.05f, 0)]
    [InlineData(CharacterNamesEnum.Zuri, 180, "lies", Bone.EarTipRight, 0, 0.05f, 0)]
    [InlineData(CharacterNamesEnum.Vavo, 90, "stands", Bone.Head, 0, 0.02f, 0.26f)]
    [InlineData(CharacterNamesEnum.Vavo, 180, "lies", Bone.Head, 0, 0.1f, 0.1f)]
    [InlineData(CharacterNamesEnum.Vavo, 180, "peeks", Bone.Tail3, 0, 0, 0)]
    [InlineData(CharacterNamesEnum.Zimble, 180, "stands", "Bulb", 0, 0, 0)]
    [InlineData(CharacterNamesEnum.Zimble, 180, "peeks", "Bulb", 0, 0, 0)]
    [InlineData(CharacterNamesEnum.Red, 180, "lies", Bone.Head, 0, 0.1f, 0)]
    public void A_friend_feels_a_finger_on_each_part_of_him(CharacterNamesEnum name, float turn, string pose, string part, float x, float y, float z)
    {
        var friend = Friend(name, turn, pose);
        Assert.Equal($"{name} Click", Play(Hands.Script.Tap(Spot.Of(() => Camera.Main!.ToScreen(friend.Find(part)!.ToWorld(new(x, y, z))))), more: 3));
    }

    [Fact]
    public void The_air_over_a_friend_who_lies_down_is_free()
    {
        var friend = Friend(CharacterNamesEnum.Vavo, 180, "lies");
        Assert.Equal("", Play(Hands.Script.Tap(Spot.Of(() => Camera.Main!.ToScreen(friend.ToWorld(new(0, 1.05f, 0)))))));
    }
}
