/*
 * Moves a shoal without any fish knowing of the others. OnWake gives each fish a random delay,
 * offset and size, and OnFrame works out its place from the clock, adds its own fright, and turns
 * the picture by the way it went since the last frame. Only the fright and the last place are
 * carried from frame to frame.
 */
namespace Places.Showrooms;

/// <summary>Fish that follow a wandering point, each with its own delay and distance, and flee from fingers.</summary>
public sealed class FishSchool : Component
{
    struct Fish { public Sprite Sprite; public Vector2 Beside, Scare, ScareSpeed, Before; public float Late, Beat, Size; }

    Fish[] all = [];
    float rhythm;

    public Picture? Picture { get; set; }
    public int Count { get; set; } = 50;
    /// <summary>The length of a fish.</summary>
    public float Size { get; set; } = 0.4f;
    public int Order { get; set; }
    public float Depth { get; set; } = -2.5f;
    public float Spread { get; set; } = 1;
    public Color[] Colors { get; set; } = [Color.White];

    public override void OnWake()
    {
        rhythm = World.Looks.Float(0, 100);
        // Count, Picture, Size, Order, Spread and Colors are read here once, so they must be set
        // before waking. Depth is read in each frame and can change later.
        all = new Fish[Count];
        for (var i = 0; i < Count; i++)
        {
            // Dividing by the picture's width makes Size a length in the world: a picture 2 wide
            // at size 0.4 gets a scale of about 0.2. Without a picture the width counts as 1.
            var size = Size * World.Looks.Float(0.75f, 1.2f) / (Picture?.Size.X ?? 1);
            var o = new SceneObject("Fish", Object) { LocalScale = new(size) };
            all[i] = new()
            {
                Beside = World.Looks.InCircle(Spread) * new Vector2(1.8f, 0.8f), Late = World.Looks.Float(0, 6), Beat = World.Looks.Float(0, 7), Size = size,
                Sprite = o.Add<Sprite>(s => { s.Picture = Picture; s.Order = Order; s.Tint = Color.Lerp(World.Looks.Of(Colors), World.Looks.Of(Colors), World.Looks.Float()); }),
            };
        }
    }

    public override void OnFrame()
    {
        var now = (float)Clock.Now;
        // With no finger down, the point lies so far off that no fish is frightened by it.
        var finger = Hands.Held && Camera.Main is { } eye ? eye.ToWorld(Hands.Pointer with { Z = 10 }).Flat() : new Vector2(1000);
        for (var i = 0; i < all.Length; i++)
        {
            ref var fish = ref all[i];
            var time = now - fish.Late + rhythm;
            var place = new Vector2(MathF.Sin(time * 0.19f) * 8.2f + MathF.Sin(time * 0.43f) * 1.4f, Depth + MathF.Sin(time * 0.37f) * 0.4f) + fish.Beside
                + new Vector2(0, MathF.Sin(time * 1.3f + fish.Beat) * 0.1f);

            // Fright is a damped spring. Within about 1.48 of the finger (the root of 2.2) the
            // fish is pushed away, and the next line always pulls it back and slows it. The 0.1
            // avoids dividing by zero when the finger is exactly on the fish.
            var away = place + fish.Scare - finger;
            if (away.LengthSquared() < 2.2f) fish.ScareSpeed += away / (away.Length() + 0.1f) * 26 * Clock.Delta;
            fish.ScareSpeed -= (fish.Scare * 5 + fish.ScareSpeed * 2.4f) * Clock.Delta;
            fish.Scare += fish.ScareSpeed * Clock.Delta;
            place += fish.Scare;

            var way = place - fish.Before;
            fish.Before = place;
            var o = fish.Sprite.Object;
            o.LocalPosition = place.Deep();
            // With hardly any sideways movement the fish keeps its last direction and tilt. This
            // also protects the division by way.X below.
            if (MathF.Abs(way.X) < 1e-5f) continue;
            // A fish that turns round gets narrow and then wide again.
            var facing = Math.Clamp(way.X / Clock.Delta * 2.5f, -1, 1);
            var wag = 1 + MathF.Sin(now * 11 + fish.Beat) * 0.06f;
            // The width never drops below a quarter, so a turning fish doesn't vanish: 0.1 becomes
            // 0.25 and -0.1 becomes -0.25. The negative sign mirrors the picture.
            o.LocalScale = new(fish.Size * wag * (MathF.Abs(facing) < 0.25f ? MathF.CopySign(0.25f, facing) : facing), fish.Size, 1);
            o.LocalAngles = new(0, 0, MathF.Atan(Math.Clamp(way.Y / way.X, -0.6f, 0.6f)) * Calc.ToDegrees);
        }
    }
}
