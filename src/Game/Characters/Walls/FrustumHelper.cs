using Game.Effects;

namespace Game.Characters.Walls;

/// <summary>Sides of the screen and how somebody lies whose feet point at them, in degrees.</summary>
public static class FrustumHelper
{
    public static float GetAngleFromFrustumSide(FrustumSide side) => side switch
    {
        FrustumSide.Left => 90,
        FrustumSide.Right => -90,
        FrustumSide.Top => 180,
        _ => 0
    };

    /// <param name="angle">From -180 to 180; see <see cref="ConvertAngle"/>.</param>
    public static FrustumSide GetFrustumSideFromAngle(float angle) => angle switch
    {
        >= 135 or <= -135 => FrustumSide.Top,
        > 45 => FrustumSide.Left,
        < -45 => FrustumSide.Right,
        _ => FrustumSide.Bottom
    };

    public static float ConvertAngle(float angle) => (angle % 360) switch
    {
        > 180 and var over => over - 360,
        < -180 and var under => under + 360,
        var within => within
    };

    /// <summary>The side to which things fall.</summary>
    public static FrustumSide GetFrustumSideFromVector(Vector3 gravity)
    {
        var forward = CameraTransformService.MainCameraTransform.Alive()?.Forward ?? Vector3.UnitZ;
        return GetFrustumSideFromAngle(ConvertAngle(Calc.SignedAngle(gravity, -Vector3.UnitY, forward)));
    }
}
