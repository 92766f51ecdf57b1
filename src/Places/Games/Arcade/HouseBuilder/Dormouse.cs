namespace Places.Games.Arcade.HouseBuilder;

/// <summary>She waits on the cold floor for a bed. When it has a roof, she hops in and puts out the light.</summary>
public sealed class Dormouse : Component
{
    Sprite head = null!;
    SceneObject body = null!;

    public static Dormouse Put(SceneObject room, float x, float y)
    {
        var mouse = new SceneObject("Dormouse", room) { LocalPosition = new(x, y, 0), LocalScale = new(1.25f) };
        mouse.Add<ParabolicMoveEffect>(m => m.addHeight = 1.6f);
        return mouse.Add<Dormouse>();
    }

    public override void OnWake()
    {
        var all = new SceneObject("Look", Object);
        all.Add<Breathing>(b => (b.Rock, b.Seconds) = (2.5f, 2.2f));
        var trunk = all.AddSprite(Pictures.DormouseBody, 0, 0, 20);
        (body, trunk.DrawnSize) = (trunk.Object, new(1.36f, 1.44f));
        head = all.AddSprite(Pictures.DormouseAwake, -0.05f, 0.62f, 22);
        head.DrawnSize = new(1.1f, 0.96f);
    }

    /// <summary>Hops on, a little way up the house at each note.</summary>
    public void HopTo(Vector3 place, float seconds) => Object.Get<ParabolicMoveEffect>()!.MoveTo(place, 1, 1 / seconds);

    /// <summary>Only her head shows in the window.</summary>
    public void MoveIn(SceneObject window)
    {
        body.Active = false;
        Object.MoveUnder(window);
        (Object.LocalPosition, Object.LocalScale) = (new(0.04f, -0.88f, 0), new(0.92f));
        Object.Punch(0.3f, 0.6f);
    }

    public void Sleep() => head.Picture = Media.Find<Picture>(Pictures.DormouseAsleep);
}
