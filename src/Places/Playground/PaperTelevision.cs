using Game.Characters.Faces;
using Game.Effects;
using Game.Video;

namespace Places.Playground;

/// <summary>A cardboard television that sleeps on its balloon. When a friend is stuck in the mud it wakes up, sinks to him and bursts on his head, and he is glad of the visit.</summary>
public sealed class PaperTelevision : Component
{
    /// <summary>Above the picture, and above the tallest friend.</summary>
    const float Outside = 2.2f, Floats = 1.55f;
    /// <summary>Seconds that it smiles at him before it sinks.</summary>
    const float Smiles = 0.8f;
    const int Asleep = 0, Glad = 1;

    SceneObject look = null!;
    SlidePlayer face = null!;
    DragFakeVideoScreenController flight = null!;
    CharacterAnimationController? friend;

    public static PaperTelevision Over(SceneObject hole) => new SceneObject("PaperTelevision") { Position = hole.Position with { Y = Outside } }.Add<PaperTelevision>();

    public override void OnWake()
    {
        look = new("Look", Object);
        look.Show("Cardboard", Forms.Box(new(0.5f, 0.33f, 0.1f), 0.03f), default, "#D9A066", ink: 3);
        look.Show("Thread", Forms.Cylinder(0.005f, 0.14f, 0.001f, 6), new(0, 0.23f, 0), "#FFF1E2", ink: 0);
        look.Show("Balloon", Forms.Ball(0.12f, 28), new(0, 0.4f, 0), "#F2604E", ink: 3);
        var glass = new SceneObject("Glass", look) { LocalPosition = new(0, 0, -0.06f) };
        glass.Add<Sprite>(s => s.DrawnSize = new(0.42f, 0.24f));
        face = glass.Add<SlidePlayer>(f => f.Slides = [Media.Find<Picture>(Pictures.SetAsleep)!, Media.Find<Picture>(Pictures.SetGlad)!]);
        face.Init(Asleep);

        var stars = Bursts.Tap.Create(Object);
        (stars.Active, stars.LocalScale, stars.Get<ParticleSource>()!.PlaysItself) = (false, new(0.4f), false);
        stars.Add<Speaker>(s => s.Sound = Media.Find<Sound>(Sounds.Pop_4));
        flight = Object.Add<DragFakeVideoScreenController>(f =>
        {
            (f.YStart, f.YMin, f.moveSpeedStart) = (Floats, float.MinValue, 1);
            (f.effect, f.success) = (stars, Media.Find<Sound>(Sounds.Deflate));
        });
    }

    public void SinkTo(CharacterAnimationController stuck)
    {
        friend = stuck;
        face.Init(Glad);
        After(Smiles, () =>
        {
            flight.YMin = friend.Object.Get<CharacterPivot>()!.Head!.Position.Y + 0.45f * friend.Animator.Stature;
            flight.Init(friend.Object);
        });
    }

    public override void OnFrame()
    {
        if (!look.Active || Object.Position.Y > flight.YMin) return;
        look.Active = false;
        _ = new ActionEmotion(friend!, EmotionTypeEnum.Joy, time: 2.5f);
        After(2, () => Object.Destroy());
    }

    /// <summary>He has got out before it reached him.</summary>
    public void Leave()
    {
        if (look.Active) Object.ScaleTo(0, 0.35f).Ease(Ease.BackIn).Then(() => Object.Destroy());
    }
}
