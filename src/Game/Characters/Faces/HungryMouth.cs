using Game.Characters.Looks;

namespace Game.Characters.Faces;

/// <summary>Lets a friend look at food that flies to him, open his mouth, chew and swallow.</summary>
public sealed class HungryMouth : Component
{
    const float Flight = 0.45f, Bite = 0.16f;
    const int Bites = 4;
    /// <summary>How much a bite adds to his belly, of 100.</summary>
    const float Meal = 5;

    static readonly string[] Munches = [Sounds.Munch_1, Sounds.Munch_2, Sounds.Munch_3];

    Face face = null!;
    Speaker speaker = null!;
    ParticleSource crumbs = null!;
    CharacterAnimationController body = null!;
    int coming, bites;
    float chewing, burping, belly;

    /// <summary>He has eaten something.</summary>
    public bool Full => belly > 0;

    /// <summary>A point just before his lips.</summary>
    public Vector3 Lips => Object.Get<CharacterPivot>()!.Head!.ToWorld(new(0, -0.03f, 0.36f));

    public override void OnStart()
    {
        (face, body) = (Object.GetBelow<Face>()!, Object.Get<CharacterAnimationController>()!);
        speaker = new SceneObject("Mouth", Object).Add<Speaker>();
        crumbs = speaker.Object.Add<ParticleSource>(p =>
        {
            (p.Picture, p.PlaysItself, p.Life, p.Order) = (Media.Find<Picture>(Pictures.Ball), false, (0.3f, 0.6f), 70);
            (p.Shape, p.Speed, p.Pull) = (EmitShape.Fan(200, 0.03f), (0.3f, 0.9f), new(0, -3.5f, 0));
            (p.Size, p.Colors) = ((0.02f, 0.05f), [Color.Of("#FFE9B8"), Color.Of("#FFC77A"), Color.Of("#F08A6E")]);
        });
    }

    /// <summary>He looks at a thing that peeps out.</summary>
    public void Notice(SceneObject thing)
    {
        if (coming == 0) _ = new ActionLookAt(body, thing);
    }

    /// <summary>Something flies to him. He looks at it, and his mouth stays open until he has got it.</summary>
    public void Await(SceneObject food)
    {
        coming++;
        _ = new ActionLookAt(body, food);
    }

    /// <summary>What he has waited for is in his mouth. While he chews he looks at the child.</summary>
    public void Eat()
    {
        if (--coming == 0) _ = new ActionLookAt(body, Object.Get<CharacterPivot>()!.HeadLookAtPoint);
        (bites, chewing) = (Bites, 0);
        Grow(MathF.Min(100, belly + Meal));
    }

    /// <summary>The picture leaves its place and flies into his mouth.</summary>
    public void Catch(SceneObject thing)
    {
        var (from, size, picture) = (thing.Position, thing.WorldScale, thing.GetBelow<Sprite>()!);
        var food = new SceneObject("Bite") { Position = from, LocalScale = size };
        food.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Order) = (picture.Picture, picture.DrawnSize, 60));
        thing.Destroy();
        Await(food);
        var spin = from.X > Object.Position.X ? 200 : -200;
        food.Value(0, 1, Flight, share =>
        {
            food.Position = Calc.Lerp(from, Lips, share) + new Vector3(0, 0.225f * Calc.Arc(share), 0);
            food.LocalScale = size * (1 - 0.62f * share);
            food.LocalAngles = new(0, 0, spin * share);
        }).Ease(Ease.SineIn).Then(() =>
        {
            food.Destroy();
            Eat();
        });
    }

    public void Burp()
    {
        speaker.PlayOnce(Media.Find<Sound>(Sounds.Burp));
        burping = 0.7f;
        // His belly gets smaller.
        Grow(belly * 0.4f);
        crumbs.Object.Position = Lips;
        crumbs.Emit(6);
    }

    void Grow(float size) => _ = new ActionChangeBlendShape(body, null, belly = size, 0.5f);

    public override void OnLateFrame()
    {
        burping -= Clock.Delta;
        if (burping > 0) face.Say(MouthShape.O, 1.2f);
        else if (coming > 0) face.Say(MouthShape.A, 1.3f);
        else if (bites > 0) Chew();
    }

    void Chew()
    {
        if (chewing <= 0)
        {
            speaker.PlayOnce(Media.Find<Sound>(bites == 1 ? Sounds.Gulp : World.Looks.Of(Munches)), 0.8f);
            crumbs.Object.Position = Lips;
            crumbs.Emit(5);
        }
        chewing += Clock.Delta;
        face.Say(chewing < Bite / 2 ? MouthShape.M : MouthShape.E, bites == 1 ? 0.4f : 0.9f);
        if (chewing < Bite) return;
        (bites, chewing) = (bites - 1, 0);
        if (bites == 0) face.Say(MouthShape.Rest);
    }
}
