namespace Game.Video;

/// <summary>What a television shows between two films, on the image beside it.</summary>
public sealed class Snow : Component
{
    const float Every = 1 / 15f;

    readonly Texture flakes = new(72, 40) { Mips = false };
    float wait;

    public override void OnWake() => Object.Get<Image>()!.Picture = new Picture(flakes);

    public override void OnFrame()
    {
        wait -= Clock.RealDelta;
        if (wait > 0) return;
        wait = Every;
        var pixels = flakes.Pixels;
        for (var i = 0; i < pixels.Length; i++)
        {
            var grey = (uint)World.Looks.Int(90, 235);
            pixels[i] = 0xFF000000 | Math.Min(255, grey + 20) << 16 | grey << 8 | grey;
        }
        flakes.Apply();
    }

    public override void OnDestroyed() => flakes.Dispose();
}
