using Game.Characters.Friends;

namespace Places.Games.Arcade.ScrollerGame;

/// <summary>Zuri has kept a place on it. As soon as she says so, it slides away with her.</summary>
public sealed class Sledge : Component
{
    const string Wood = "#E9A55E", Iron = "#F0506A";

    bool slides;
    float speed;

    public static Template Template { get; } = new("Sledge", () =>
    {
        var sledge = new SceneObject("Sledge");
        foreach (var side in new[] { -1, 1 })
        {
            sledge.Show("Runner", Forms.Tube([new(-0.55f, 0.03f, side * 0.2f), new(0.4f, 0.03f, side * 0.2f), new(0.58f, 0.1f, side * 0.2f), new(0.62f, 0.24f, side * 0.2f), new(0.52f, 0.3f, side * 0.2f)], _ => 0.026f, 12), default, Iron);
            foreach (var x in new[] { -0.4f, 0, 0.36f }) sledge.Show("Leg", Forms.Cylinder(0.025f, 0.16f), new(x, 0.11f, side * 0.2f), "#A0623C");
        }
        for (var i = -1; i <= 1; i++) sledge.Show("Plank", Forms.Box(new(1.05f, 0.045f, 0.14f), 0.02f), new(-0.04f, 0.21f, i * 0.15f), Wood);
        var zuri = Cast.Zuri.Create(sledge);
        (zuri.LocalPosition, zuri.LocalAngles) = (new(0.06f, 0.12f, 0), new(0, 205, 0));
        zuri.Get<Shadow>()!.Enabled = false;
        zuri.Get<ActiveObjectInputHandlersController>()!.DefaultState = InputHandlersControllerStateEnum.None;
        sledge.Add<Sledge>();
        return sledge;
    });

    public override void OnStart() => _ = new ActionSitDown(Object.GetBelow<CharacterAnimationController>()!, immediate: true);

    public void Slide()
    {
        slides = true;
        Object.PunchTurn(new Vector3(0, 0, 6), 0.6f);
    }

    public override void OnFrame()
    {
        if (!slides) return;
        speed = MathF.Min(2.4f, speed + 0.8f * Clock.Delta);
        Object.Position += new Vector3(speed * Clock.Delta, 0, 0);
    }
}
