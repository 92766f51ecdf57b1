using Game.Effects.Cameras;

namespace Places.Games.Arcade.Shared;

/// <summary>The scene of a game in which somebody runs on the spot and is seen from the side. The camera is near while he speaks, and far away while he runs.</summary>
public abstract class SideScene : GameScene
{
    /// <summary>How high the picture is, in metres, and how far above its lower edge he runs.</summary>
    protected const float High = 4, Ground = 1.05f;
    /// <summary>Pictures are drawn for a screen of 1080 lines. So big is one of their pixels there, in hundredths of a metre.</summary>
    public const float Pixel = High / 1080 * 100;
    const float Lens = 26;

    protected override bool HostPlays => true;

    protected override void Aim(Camera eye)
    {
        base.Aim(eye);
        (eye.Object.Position, eye.Object.Angles, eye.FieldOfView) = (new(0, High / 2 - Ground, High / -2 / MathF.Tan(Lens / 2 * Calc.ToRadians)), default, Lens);
    }

    // A run has a world of its own.
    protected override void PutPlace(GameBaseController game) { }

    /// <summary>Puts the near view, with which the scene begins, and the far one. Both show the ground at the same height.</summary>
    /// <param name="share">How much of the far picture the near one shows.</param>
    /// <param name="at">Where the near one shows the host, as a share of its width from the left edge.</param>
    protected void PutShots(float share, float at)
    {
        var far = Eye.Object.Position;
        var x = Friends[0].Position.X + (0.5f - at) * High * share * Screen.Width / Screen.Height;
        Put("Shots").Add<VirtualCamera>(shots =>
        {
            shots.Put(CameraType.ZoomInScene, new(x, share * far.Y, far.Z), default, Lens * share);
            shots.Put(CameraType.ZoomOutScene, far, default, Lens);
        });
    }

    protected static void Show(CameraType shot) => VirtualCamera.Instance?.SetState(shot, needSave: false, time: 1.2f);
}
