/*
 * Builds a touchable balloon, pops it under a finger and lets it grow back two seconds later. Kind
 * and Order are read in OnWake, so they must be set before it, and Kind must be a valid index of
 * both Colors and Recipes.Party. A press shrinks the skin instead of removing anything, and one
 * flag turns further presses away until the balloon grows again.
 */
namespace Places.Games.Vehicles.RescuoCartoonGame;

/// <summary>A balloon that grows in the grass like a flower. It pops under a finger, and another one grows.</summary>
public sealed class MeadowBalloon : Component, IPress
{
    public static readonly string[] Colors = [Pictures.BalloonRed, Pictures.BalloonOrange, Pictures.BalloonYellow, Pictures.BalloonGreen, Pictures.BalloonBlue, Pictures.BalloonPurple];
    static readonly string[] Notes = [Sounds.Star_3, Sounds.Star_5, Sounds.Star_8];

    SceneObject skin = null!;
    ParticleSource scraps = null!;
    bool popped;

    public int Kind { get; set; }
    public int Order { get; set; }

    public override void OnWake()
    {
        skin = new SceneObject("Balloon", Object) { LocalPosition = new(0, 1, 0), LocalScale = new(0.8f) };
        skin.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(Colors[Kind]), Order));
        skin.Add<BoxShape>();
        skin.Add<Breathing>(b => (b.Rock, b.Float, b.Seconds) = (7, 0.08f, 2.2f));
        scraps = Object.Add<ParticleSource>(p =>
        {
            Recipes.Confetti(p);
            p.Bursts = [];
            p.PlaysItself = false;
            p.Shape = EmitShape.Fan(360);
            p.Speed = (2, 6);
            p.Order = Order + 1;
            p.Colors = [Recipes.Party[Kind], Color.White];
        });
    }

    public void OnPress(Touch touch)
    {
        if (popped) return;
        popped = true;
        scraps.Emit(14, skin.Position);
        Object.PlayOnce(Sounds.Pop_2, 0.7f);
        Object.PlayOnce(World.Looks.Of(Notes), 0.7f);
        // The skin shrinks to nothing, but this component stays alive to bring it back.
        skin.LocalScale = default;
        After(2, () =>
        {
            skin.ScaleTo(0.8f, 0.8f).Ease(Ease.BackOut);
            // Cleared as the growing starts, so a half-grown balloon can already be popped.
            popped = false;
        });
    }

    public void OnRelease(Touch touch) { }
}
