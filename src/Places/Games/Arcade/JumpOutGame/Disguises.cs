using Game.Characters.Looks;

namespace Places.Games.Arcade.JumpOutGame;

/// <summary>Who was touched by mistake is somebody else: Vavo wears petals as a mane and roars softly, and of Red only a leaf is left.</summary>
public sealed class Disguises : Component
{
    readonly Dictionary<CharacterBehaviorController, SceneObject> worn = [];

    public JumpOutGameController Game { get; set; } = null!;

    public override void OnWake()
    {
        Game.Mistaken += Dress;
        Game.Hidden += friend => { if (worn.Remove(friend, out var thing)) thing.Destroy(); };
    }

    void Dress(CharacterBehaviorController friend)
    {
        var lion = friend.CharacterName == CharacterNamesEnum.Vavo;
        var thing = worn[friend] = new("Disguise", friend.Object.Find(Bone.Head)) { LocalPosition = lion ? new(0, 0.12f, -0.05f) : new(0, 0.1f, 0.34f), LocalScale = default };
        thing.Add<Sprite>(s => (s.Picture, s.DrawnSize) = (Media.Find<Picture>(lion ? Pictures.PetalMane : Pictures.SunflowerLeaf), lion ? new(1) : new(0.75f, 0.9f)));
        thing.ScaleTo(1, 0.35f).Ease(Ease.BackOut);
        friend.Object.PlayOnce(lion ? Sounds.Call_Lion : Sounds.Rustle, lion ? 0.35f : 1);
    }
}
