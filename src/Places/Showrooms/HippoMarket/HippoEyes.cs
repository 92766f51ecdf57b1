namespace Places.Showrooms.HippoMarket;

/// <summary>Two big eyes that blink now and then. They follow the finger or, without one, the thing that interests them.</summary>
public sealed class HippoEyes : Component
{
    const float Shut = 0.07f, Blinked = 0.16f;

    readonly SceneObject[] pupils = new SceneObject[2], lids = new SceneObject[2];
    Vector3 look;
    float blink = 1, stare;

    /// <summary>What he looks at while no finger is on the glass.</summary>
    public SceneObject? Interest { get; set; }

    public override void OnWake()
    {
        for (var side = 0; side < 2; side++)
        {
            var eye = Hippo.Part(Object, Pictures.HippoEye, Hippo.Sign(side) * 84, 86);
            pupils[side] = Hippo.Part(eye, Pictures.HippoPupil);
            lids[side] = Hippo.Part(eye, Pictures.HippoLid, 0, 58);
        }
    }

    public void Blink() => blink = 0;

    /// <summary>Opens them wide and looks straight ahead, in surprise.</summary>
    public void Stare(float seconds) => stare = seconds;

    public override void OnLateFrame()
    {
        var time = Clock.Delta;
        stare -= time;
        var at = Hands.Held || Interest.Alive() is null ? Hands.Pointer : Spot.OnScreen(Interest!);
        var way = (at - Object.Position).Flat();
        var far = way.Length();
        var goal = stare > 0 || far < 1 ? default : (way / far * MathF.Min(1, far / 250) * 19).Deep();
        look = Calc.Lerp(look, goal, 1 - MathF.Exp(-14 * time));
        blink += time;
        if (blink > Blinked && stare <= 0 && World.Looks.Float() < time / 3.2f) blink = 0;
        var shut = Math.Clamp(1 - MathF.Abs(blink - Shut) / (Blinked - Shut), 0, 1);
        for (var side = 0; side < 2; side++)
        {
            pupils[side].LocalPosition = look;
            pupils[side].LocalScale = new(stare > 0 ? 0.55f : 1);
            lids[side].LocalScale = new(1, (stare > 0 ? 0.06f : 0.17f) + shut * 1.45f, 1);
            // The lids are higher at their inner ends, which makes the face friendly.
            lids[side].LocalAngles = new(0, 0, Hippo.Sign(side) * (shut - 1) * 5);
        }
    }
}
