using Game.Script.Tasks;

namespace Places.Garden.Watering;

/// <summary>A mound that grows a little each time a friend's shovel digs. It needs a <see cref="BumpEffect"/>.</summary>
public sealed class GardenBedDigController : Component, ICharacterAnimatorEventsListener
{
    const float Spadeful = 0.1f;

    Speaker? audiosource;

    /// <summary>How much is there already, up to 1.</summary>
    public float size { get; set; }
    public List<Sound> clips { get; init; } = [];

    public override void OnStart() => (Object.LocalScale, audiosource) = (default, Object.Get<Speaker>());

    public void Subscribe(ActiveObjectAnimationController controller)
    {
        Unsubscribe(controller);
        controller.OnAnimatorEvent += Hear;
    }

    public void Unsubscribe(ActiveObjectAnimationController controller) => controller.OnAnimatorEvent -= Hear;

    void Hear(string happened)
    {
        if (happened != "Dig") return;
        if (size < 1) Object.Get<BumpEffect>()?.Bump(size += Spadeful);
        else Object.Get<BumpEffect>()?.Bump();
        if (clips.Count > 0) audiosource?.PlayOnce(World.Looks.Of(clips));
    }
}
