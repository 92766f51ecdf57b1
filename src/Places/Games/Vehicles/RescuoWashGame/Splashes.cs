namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>Drops fly where it is pressed.</summary>
sealed class Splashes : Component, IPress
{
    ParticleSource drops = null!;

    public override void OnWake() => drops = new SceneObject("Drops", Object) { LocalScale = new(1.6f) }.Add<ParticleSource>(p =>
    {
        Recipes.Drops(p);
        (p.Order, p.Shape, p.Speed, p.Pull) = (60, EmitShape.Fan(120, 0.2f), (2, 4), new(0, -9, 0));
    });

    public void OnPress(Touch touch)
    {
        if (Camera.Main is { } eye) drops.Emit(14, eye.ToWorld(touch.Position with { Z = eye.ToScreen(Object.Position).Z }));
    }

    public void OnRelease(Touch touch) { }
}
