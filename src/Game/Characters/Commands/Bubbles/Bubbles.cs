using Game.Characters.Props;
using Game.Effects;

namespace Game.Characters.Commands.Bubbles;

/// <summary>What the commands for bubbles share.</summary>
static class Bubbles
{
    public static NumbersGameNumberBubble? On(SceneObject? pad) => pad.Alive()?.Get<NumbersGameNumberBubble>();

    /// <summary>Shows a bubble beside a friend, or hides it.</summary>
    public static void ShowBeside(this NumbersGameNumberBubble bubble, CharacterBehaviorController friend, bool show, float time)
    {
        bubble.Object.Get<FollowEffect>()?.Target = friend.Object;
        if (show) bubble.Show(time);
        else bubble.Hide();
    }
}
