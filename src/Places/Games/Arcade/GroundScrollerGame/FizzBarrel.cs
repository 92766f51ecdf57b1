using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.GroundScrollerGame;

/// <summary>A barrel of fizz that rolls in at the end, stops before him and pours itself out into his mouth.</summary>
public sealed class FizzBarrel : Component
{
    const float Radius = 0.57f, Away = 1.06f, Rolls = 1.7f;

    ParticleSource foam = null!;
    SceneObject shade = null!;

    public SceneObject Drinker { get; set; } = null!;
    public FizzBall Ball { get; set; } = null!;

    public override void OnWake()
    {
        Object.Active = false;
        Object.AddSprite(Pictures.FizzBarrel, 0, 0, 9).Object.LocalScale = new(SideScene.Pixel);
        shade = new SceneObject("Shade") { Active = false, LocalScale = new(0.7f) };
        shade.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(Pictures.SoftShadow), 2));
        foam = new SceneObject("Foam").Add<ParticleSource>(p =>
        {
            (p.Picture, p.Order, p.PlaysItself, p.Colors) = (Media.Find<Picture>(Pictures.Ball), 46, false, [Color.Of("#FFFFFF"), Color.Of("#D2F4FF"), Color.Of("#A6E2FA")]);
            (p.Shape, p.Speed, p.Pull, p.Life) = (EmitShape.Fan(12, 0.03f), (1.5f, 1.9f), new(0, -1.5f, 0), 0.42f);
            (p.Size, p.SizeOverLife) = ((0.05f, 0.11f), Curve.Smooth((0, 0.6f), (0.3f, 1), (1, 0.5f)));
        });
        foam.Object.Angles = new(0, 0, 80);
    }

    public void RollIn()
    {
        Object.Active = shade.Active = true;
        var (from, to) = (Camera.Main!.FromView(new(1, 0.5f, -Camera.Main.Object.Position.Z)).X + 1.5f, Drinker.Position.X + Away);
        Object.PlayOnce(Sounds.TrolleyRoll);
        Object.Value(from, to, Rolls, x =>
        {
            (Object.Position, shade.Position) = (new(x, Radius, 0.1f), new(x, 0, 0.1f));
            Object.Angles = new(0, 0, (to - x) / Radius * 180 / MathF.PI);
        }).Ease(Ease.QuadOut);
    }

    public void Pour(float seconds)
    {
        Ball.Fill(seconds);
        Object.PlayOnce(Sounds.Fizz_2);
        StartRoutine(Pouring(seconds));
    }

    IEnumerator<Wait> Pouring(float seconds)
    {
        for (var left = seconds; left > 0; left -= Clock.Delta)
        {
            foam.Emit(1, Object.Position + new Vector3(-0.1f, 0.08f, -0.3f));
            yield return Wait.Frame;
        }
    }
}
