using Game.Characters.Looks;
using Game.Input.Dragging;

namespace Places.Showrooms.Playroom;

/// <summary>When the child pulls its string, the wagon takes its guest on a tour: it leaves the room on one side and comes back on the other.</summary>
public sealed class TourWagon : Component
{
    const float Radius = 0.42f, Out = 4;

    readonly List<SceneObject> wheels = [];
    Playmate guest = null!;
    DragCartController cart = null!;
    float home, before;

    public override void OnWake()
    {
        before = home = Object.Position.X;
        guest = Playmate.Create(new Red(), new(0, 0.1f, 1), 2.1f, Object);
        ShowroomTouch.Show(Pictures.PullWagon, new(0, -0.78f, -0.3f), ShowroomTouch.Near + 10, Object);
        foreach (var x in new[] { -0.95f, 0.85f })
        {
            var wheel = ShowroomTouch.Show(Pictures.PullWheel, new(x, -0.58f, -0.4f), ShowroomTouch.Near + 11, Object);
            wheel.LocalScale = new(0.8f);
            wheels.Add(wheel);
        }
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.3f, -0.4f), new(2.9f, 2.4f, 0.4f)));
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(2.1f, -0.2f, -0.4f), new(1.5f, 1.2f, 0.4f)));
        Object.Add<Jelly>(j => (j.Softness, j.Tall) = (0.3f, 2));
        Object.Add<Springy>(s => (s.Give, s.Sound) = (0.05f, Media.Find<Sound>(Sounds.Knock_1)));
        Object.Add<InteractableObject>();
        cart = Object.Add<DragCartController>();
        Wait();
    }

    void Wait() => cart.Init(Leave);

    void Leave()
    {
        Play(Sounds.Horn_2);
        guest.Do("Wave");
        Object.MoveX(ShowroomTouch.Side + Out, 1.7f).Ease(Ease.QuadIn).Then(() =>
        {
            Object.Position = Object.Position with { X = before = -ShowroomTouch.Side - Out };
            Play(Sounds.Horn_1);
            Object.MoveX(home, 2.4f).Ease(Ease.BackOut).Then(Wait);
        });
    }

    void Play(string sound) => Object.PlayOnce(sound, 0.7f);

    public override void OnLateFrame()
    {
        var way = Object.Position.X - before;
        before = Object.Position.X;
        foreach (var wheel in wheels) wheel.TurnBy(0, 0, -way / Radius * Calc.ToDegrees);
    }
}
