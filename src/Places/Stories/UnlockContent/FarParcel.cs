namespace Places.Stories.UnlockContent;

/// <summary>It rains over the whole wood: a parcel sails down between the trees, lies there for a moment, and the next one follows. Under a finger its balloon bursts, and it drops or hops.</summary>
public sealed class FarParcel : Component, IPress
{
    const float Top = 6, Lanes = 8;
    /// <summary>Seconds on the ground; in the last ones it shrinks away.</summary>
    const float Lies = 3, Shrinks = 0.3f;

    float height, speed, swing, lain;
    bool dropped;
    SceneObject balloon = null!;

    public int Lane { get; set; }

    public override void OnWake()
    {
        balloon = Object.Find("Balloon")!;
        Object.Add<Speaker>(s => s.Volume = 0.7f);
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.45f, 0), new(0.6f, 1.1f, 0.3f)));
        Begin(World.Looks.Float(0.5f, Top));
    }

    void Begin(float from)
    {
        var z = 8 + Lane * 3 % Lanes * 0.7f;
        Object.Position = new((Lane - (Lanes - 1) / 2) * 0.16f * z + World.Looks.Float(-0.3f, 0.3f), 0, z);
        height = from;
        speed = World.Looks.Float(0.28f, 0.5f);
        swing = World.Looks.Float(0, 6);
        lain = 0;
        dropped = false;
        balloon.Active = true;
    }

    public void OnPress(Touch touch)
    {
        if (height > 0 && dropped) return;
        if (height <= 0) (height, speed, lain) = (0.01f, -2.4f, 0);
        Object.PlayOnce(dropped ? Sounds.Boing_1 : Sounds.Pop_2);
        (dropped, balloon.Active) = (true, false);
    }

    public void OnRelease(Touch touch) { }

    public override void OnFrame()
    {
        if (height > 0)
        {
            if (dropped) speed += 9 * Clock.Delta;
            height = MathF.Max(0, height - speed * Clock.Delta);
            swing += Clock.Delta;
        }
        else if ((lain += Clock.Delta) > Lies) Begin(Top);
        Object.Position = Object.Position with { Y = height };
        Object.LocalAngles = new(0, 0, height > 0 ? MathF.Sin(swing * 1.6f) * 7 : 0);
        Object.LocalScale = new(Calc.Clamp01((Lies - lain) / Shrinks));
    }
}
