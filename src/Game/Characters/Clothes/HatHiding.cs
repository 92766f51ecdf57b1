namespace Game.Characters.Clothes;

public static class HatHiding
{
    /// <summary>For places where his hat would hide what matters: <c>PutFriend(CharacterNamesEnum.Zimble, 0.3f).HideHat()</c>. He still has it, also a new one, but nobody sees it.</summary>
    public static SceneObject HideHat(this SceneObject friend, bool hidden = true)
    {
        friend.Find("HatPlace")?.Active = !hidden;
        return friend;
    }
}
