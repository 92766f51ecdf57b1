using Places.Games.Arcade.FlyHeroGame.Air;

namespace Places.Games.Arcade.FlyHeroGame;

/// <summary>A pig with small wings, which hovers in the steam with its eyes closed. Whoever bumps into it offends it: steam comes out of its ears, and it leaves.</summary>
public sealed class BathRobe : Component, IFlyHeroGameObstacle
{
    const float Calm = 3, Hurried = 9;

    readonly List<SceneObject> wings = [];
    readonly List<ParticleSource> ears = [];
    SceneObject calm = null!, cross = null!;
    float beat, haste = Calm;

    public override void OnWake()
    {
        var look = new SceneObject("Look", Object) { LocalAngles = new(0, -90, 0) };
        foreach (var side in new[] { -1, 1 })
        {
            var wing = new SceneObject("Wing", look) { LocalPosition = new(side * 0.42f, 0.06f, 0.02f), LocalScale = new(-side, 1, 1) };
            wing.AddSprite(Pictures.SaunaPigWing, 0, 0, 10).Object.LocalScale = new(Scenery.Pixel);
            wings.Add(wing);
            ears.Add(new SceneObject("Ear", look) { LocalPosition = new(side * 0.45f, 0.62f, 0), LocalAngles = new(0, 0, side * -50) }.Add<ParticleSource>(Steam));
        }
        (calm, cross) = (Face(Pictures.SaunaPig), Face(Pictures.SaunaPigCross));
        cross.Active = false;

        SceneObject Face(string picture)
        {
            var face = look.AddSprite(picture, 0, 0, 11).Object;
            face.LocalScale = new(Scenery.Pixel);
            return face;
        }
    }

    static void Steam(ParticleSource p)
    {
        p.Picture = Media.Find<Picture>(Pictures.Puff);
        p.PlaysItself = false;
        p.Order = 12;
        p.Rate = 16;
        p.Life = (0.4f, 0.7f);
        (p.InWorld, p.Shape, p.Speed, p.Drag) = (false, EmitShape.Fan(24, 0.03f), (2, 3), 2.5f);
        (p.Size, p.SizeOverLife, p.ColorOverLife) = ((0.26f, 0.42f), Curve.Smooth((0, 0.3f), (0.4f, 1), (1, 1.3f)), Gradient.Of("#FFFFFFFF #FFFFFFC0 #FFFFFF00"));
    }

    public void CharacterCollide(SceneObject character)
    {
        (calm.Active, cross.Active, haste) = (false, true, Hurried);
        cross.Punch(0.3f, 0.5f);
        foreach (var ear in ears) ear.Play();
        Object.PlayOnce(Sounds.Call_Pig);
    }

    public override void OnFrame()
    {
        beat += Clock.Delta * haste * MathF.Tau;
        foreach (var wing in wings) wing.LocalAngles = new(0, 0, MathF.Sign(wing.LocalScale.X) * -(10 + 26 * MathF.Sin(beat)));
    }
}
