using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.ScrollerGame;

/// <summary>All that is left of the strawberry: its leaf sails down and stays on his head.</summary>
public sealed class LeafHat : Component
{
    const float Sails = 1.5f, Above = 1;

    SceneObject head = null!;
    float time;

    public SceneObject Wearer { get; set; } = null!;

    public override void OnWake()
    {
        head = Wearer.Get<CharacterPivot>()!.Head!;
        After(Sails, () => Wearer.HideHat());
        Object.AddSprite(Pictures.BigBerryLeaf, 0, 0, 40).Object.LocalScale = new(SideScene.Pixel * 0.5f);
    }

    public override void OnLateFrame()
    {
        time += Clock.Delta;
        var way = 1 - Calc.Clamp01(time / Sails);
        var swing = way * MathF.Sin(time * 5);
        Object.Position = head.Position + new Vector3(0.3f * swing + 0.4f * way, 0.37f + Above * way, -0.25f);
        Object.Angles = new(0, 0, 26 * swing - 4);
    }
}
