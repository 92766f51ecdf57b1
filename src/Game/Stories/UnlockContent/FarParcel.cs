using Game.Effects;

namespace Game.Stories.UnlockContent;

/// <summary>It rains over the whole wood: a parcel sails down between the trees, and the next one follows. Under a finger its balloon bursts, and it drops.</summary>
public sealed class FarParcel : Component, IPress
{
    const float Top = 6, Lanes = 8;

    float height, speed, swing;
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
        (height, speed, swing, dropped, balloon.Active) = (from, World.Looks.Float(0.28f, 0.5f), World.Looks.Float(0, 6), false, true);
    }

    public void OnPress(Touch touch)
    {
        if (dropped) return;
        (dropped, balloon.Active) = (true, false);
        Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(Sounds.Pop_2));
    }

    public void OnRelease(Touch touch) { }

    public override void OnFrame()
    {
        if (dropped) speed += 9 * Clock.Delta;
        height -= speed * Clock.Delta;
        swing += Clock.Delta;
        if (height < -1.2f) Begin(Top);
        Object.Position = Object.Position with { Y = height };
        Object.LocalAngles = new(0, 0, MathF.Sin(swing * 1.6f) * 7);
    }
}
