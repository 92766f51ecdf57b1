using Game.Effects.Followers;
using Places.Games.Arcade.FlyHeroGame.Air;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>A balloon that is far too full. Whoever flies against it lets its air out: it whizzes around his head, and his eyes go round with it.</summary>
public sealed class LeakyBalloon : Component, IFlyHeroGameObstacle
{
    const float Lasts = 2, Rounds = 2.6f;

    ParticleSource air = null!;

    public override void OnWake()
    {
        air = new SceneObject("Air", Object) { LocalPosition = new(0, -0.5f, 0) }.Add<ParticleSource>(p =>
        {
            (p.Picture, p.PlaysItself, p.Order, p.RateOnWay) = (Media.Find<Picture>(Pictures.Puff), false, 11, 5);
            (p.Shape, p.Speed, p.Drag, p.Life) = (EmitShape.Fan(40, 0.05f), (0.5f, 1.5f), 2, (0.3f, 0.6f));
            (p.Size, p.SizeOverLife, p.ColorOverLife) = ((0.16f, 0.3f), Curve.Smooth((0, 0.5f), (0.5f, 1), (1, 1.2f)), Gradient.Of("#FFFFFFE0 #FFFFFF00"));
        });
    }

    public void CharacterCollide(SceneObject character)
    {
        Object.Get<Collider>()!.Enabled = false;
        Object.Get<PatrollEffect>()?.Enabled = false;
        Object.GetBelow<Sprite>()!.Picture = Media.Find<Picture>(Pictures.SaunaBalloonOoh);
        StartRoutine(Whizz(character));
    }

    IEnumerator<Wait> Whizz(SceneObject character)
    {
        Object.PlayOnce(Sounds.Deflate);
        air.Play();
        var eyes = character.Get<CharacterAnimationController>()!;
        _ = new ActionLookAt(eyes, Object);
        var from = Object.Position - Head(character);
        var (angle, wide) = (MathF.Atan2(from.Y, from.X), from.Length());
        for (var time = 0f; time < Lasts && character.Alive() is not null; time += Clock.Delta)
        {
            var share = time / Lasts;
            // Two rounds about his head, then up and away.
            var far = Calc.Lerp(wide, 1.2f, share * 4) + 9 * MathF.Pow(MathF.Max(0, share - 0.7f) / 0.3f, 2);
            var turn = angle + share * Rounds * MathF.Tau;
            var before = Object.Position;
            Object.Position = Head(character) + new Vector3(MathF.Cos(turn), MathF.Sin(turn), 0) * far + new Vector3(0, 0, -0.5f);
            var way = Object.Position - before;
            if (way.LengthSquared() > 1e-6f) Object.Angles = new(0, 0, MathF.Atan2(way.Y, way.X) * Calc.ToDegrees - 90 + 14 * MathF.Sin(time * 40));
            Object.LocalScale = new(Calc.Lerp(1, 0.35f, share));
            yield return Wait.Frame;
        }
        _ = new ActionLookAt(eyes, null);
        Object.Destroy();
    }

    static Vector3 Head(SceneObject character) => character.Position + new Vector3(0, 0.7f, 0);
}
