using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.GroundScrollerGame;

/// <summary>Who is painted there. Places are metres from the middle of the picture.</summary>
sealed record PortraitLook(string Painting, string Hat, Vector2 Brim, Color Sleeve, Color Paw, Vector2 EyeLeft, Vector2 EyeRight, float Grip)
{
    public static readonly PortraitLook
        King = new(Pictures.PortraitKing, Pictures.PortraitHatCrown, new(0, 0.225f), Color.Of("#E8485C"), Color.Of("#FFC56A"), new(-0.089f, 0.015f), new(0.089f, 0.015f), 0.27f),
        Duchess = new(Pictures.PortraitDuchess, Pictures.PortraitHatFeather, new(0, 0.235f), Color.Of("#9A5FCC"), Color.Of("#FFB9C4"), new(-0.104f, 0.052f), new(0.104f, 0.052f), 0.3f),
        Admiral = new(Pictures.PortraitAdmiral, Pictures.PortraitHatAdmiral, new(0, 0.245f), Color.Of("#3A67B4"), Color.Of("#B58B74"), new(-0.096f, 0.074f), new(0.096f, 0.074f), 0.3f),
        Baron = new(Pictures.PortraitBaron, Pictures.PortraitHatTop, new(0, 0.275f), Color.Of("#5A5476"), Color.Of("#9AD662"), new(-0.141f, 0.148f), new(0.141f, 0.148f), 0.24f);
}

/// <summary>An ancestor on the wall. He looks after the one who runs past, and when that one burps he holds his hat.</summary>
public sealed class Portrait : Component
{
    const float Holds = 1.6f, Flies = 0.2f, Look = 0.02f;

    Spring hat;
    double heard = double.MinValue;
    float arms;

    public FizzBall Ball { get; set; } = null!;
    public SceneObject Hat { get; set; } = null!;
    public SceneObject Arms { get; set; } = null!;
    public SceneObject Pupils { get; set; } = null!;

    internal static void Hang(SceneObject wall, PortraitLook look, Vector3 place, FizzBall ball)
    {
        var all = new SceneObject("Portrait", wall) { LocalPosition = place };
        Show(look.Painting, all, default, -8);
        var pupils = new SceneObject("Pupils", all);
        foreach (var eye in new[] { look.EyeLeft, look.EyeRight }) Show(Pictures.PortraitPupil, pupils, eye, -7);
        var hat = new SceneObject("Hat", all);
        Show(look.Hat, hat, look.Brim, -4);
        // His arms come up from behind the frame.
        var arms = new SceneObject("Arms", all) { LocalPosition = new(0, -0.56f, 0), LocalScale = new(1, 0, 1) };
        foreach (var side in new[] { -1, 1 })
        {
            var high = look.Brim.Y + 0.56f;
            Show(Pictures.PortraitSleeve, arms, new(side * (look.Grip + 0.02f), 0), -6, look.Sleeve).LocalScale = new(SideScene.Pixel * 0.75f, SideScene.Pixel * high / 0.55f, 1);
            Show(Pictures.PortraitPaw, arms, new(side * look.Grip, high), -3, look.Paw);
        }
        Show(Pictures.PortraitFrame, all, default, -5);
        all.Add<Portrait>(p => (p.Ball, p.Hat, p.Arms, p.Pupils) = (ball, hat, arms, pupils));
    }

    static SceneObject Show(string picture, SceneObject on, Vector2 place, int order, Color? tint = null)
    {
        var sprite = on.AddSprite(picture, place.X, place.Y, order);
        if (tint is { } color) sprite.Tint = color;
        sprite.Object.LocalScale = new(SideScene.Pixel);
        return sprite.Object;
    }

    public override void OnFrame()
    {
        if (heard != Ball.Burped)
        {
            heard = Ball.Burped;
            hat.Speed += 9;
        }
        var frightened = Clock.Now - Ball.Burped is >= 0 and < Holds;
        arms = Calc.MoveTowards(arms, frightened ? 1 : 0, Clock.Delta * (frightened ? 6 : 2));
        Arms.LocalScale = new(1, Ease.BackOut.At(arms), 1);
        Hat.LocalPosition = new(0, MathF.Max(0, hat.Next(0, Clock.Delta, swings: 1.4f, calm: 0.3f)) * Flies, 0);
        Pupils.LocalPosition = Calc.Normal(Ball.Object.Position + new Vector3(0, 0.5f, 0) - Object.Position) * Look;
    }
}
