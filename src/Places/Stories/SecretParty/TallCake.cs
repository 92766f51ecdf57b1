namespace Places.Stories.SecretParty;

/// <summary>
/// A cake of three layers. One after the other hops from Red's head to the table, the smallest first: so it stands upside down there, and the cherry has to climb.
/// </summary>
public sealed class TallCake : Component
{
    const float Flight = 0.6f;

    static readonly (float Radius, float High, string Dough, string Icing)[] Layers =
        [(0.27f, 0.15f, "#F7B7A0", "#FF7FA0"), (0.2f, 0.14f, "#FFE2A6", "#FFFFFF"), (0.13f, 0.12f, "#D9B4F2", "#8C6BD9")];

    readonly List<SceneObject> tower = [], candles = [];
    SceneObject cherry = null!;
    float height;

    /// <summary>The plate on the table.</summary>
    public SceneObject Plate { get; set; } = null!;

    public override void OnWake()
    {
        var up = 0f;
        foreach (var (radius, high, dough, icing) in Layers)
        {
            var layer = new SceneObject("Layer", Object) { LocalPosition = new(0, up, 0) };
            layer.Show("Dough", Forms.Cylinder(radius, high, 0.025f, 36), new(0, high / 2, 0), dough, ink: 4);
            layer.Show("Icing", Forms.Cylinder(radius + 0.012f, 0.045f, 0.02f, 36), new(0, high - 0.02f, 0), icing, ink: 2);
            var drops = (int)(radius * 48);
            for (var i = 0; i < drops; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / drops);
                layer.Show("Drop", Forms.Ball(0.026f, 10), new(sin * radius, high - 0.045f - i % 2 * 0.014f, cos * radius), icing, ink: 0).LocalScale = new(1, 1.5f, 1);
            }
            tower.Add(layer);
            up += high;
        }
        cherry = Object.Show("Cherry", Forms.Ball(0.042f, 20), new(0, up + 0.035f, 0), "#F0304E", ink: 3);
        cherry.Show("Stalk", Forms.Tube([new(0, 0.03f, 0), new(0.02f, 0.1f, 0)], _ => 0.006f, 6), default, "#5E8A3C", ink: 1);
        // Not solid, or it would press Red into the ground.
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, up / 2, 0), new(0.62f, up + 0.15f, 0.5f), true));
        Object.Add<Springy>(s => (s.Give, s.Sound) = (0.12f, Media.Find<Sound>(Sounds.Bubble_2)));
        Object.Add<Load>(l => (l.Height, l.Unsteady) = (0.6f, 6));
    }

    public void HopAll()
    {
        for (var i = 0; i < Layers.Length; i++) After(i * 0.45f, Hop);
    }

    /// <summary>The upper layer hops onto the table, and the cherry onto it.</summary>
    public void Hop()
    {
        if (tower.Count == 0) return;
        var layer = tower[^1];
        tower.RemoveAt(tower.Count - 1);
        Fly(layer, height, Sounds.Jump);
        height += Layers[tower.Count].High;
        Fly(cherry, height + 0.035f, null);
        if (tower.Count > 0) return;
        Object.Get<Load>()!.Rest();
        Object.Get<Collider>()!.Enabled = false;
        After(Flight + 0.1f, PutCandles);
    }

    void Fly(SceneObject part, float up, string? sound)
    {
        part.MoveUnder(Plate);
        var (from, turn) = (part.LocalPosition, part.LocalAngles);
        Sound(sound);
        part.Value(0, 1, Flight, way =>
        {
            part.LocalPosition = Vector3.Lerp(from, new(0, up, 0), way) + new Vector3(0, 0.4f * Calc.Arc(way), 0);
            part.LocalAngles = turn * (1 - way);
        }).Then(() =>
        {
            part.Punch(new Vector3(0.12f, -0.2f, 0.12f), 0.6f);
            if (sound is not null) Sound(Sounds.Thud_1);
        });
    }

    void Sound(string? name)
    {
        if (name is not null) Plate.PlayOnce(name);
    }

    void PutCandles()
    {
        for (var i = 0; i < 3; i++)
        {
            var candle = new SceneObject("Candle", Plate) { LocalPosition = new((i - 1) * 0.14f, height, -0.06f - (i == 1 ? 0.07f : 0)) };
            candle.Show("Wax", Forms.Cylinder(0.014f, 0.13f, 0.005f, 12), new(0, 0.065f, 0), i == 1 ? "#7CC7FF" : "#FFD257", ink: 2);
            var flame = candle.Show("Flame", Forms.Ball(0.034f, 14), new(0, 0.185f, 0), "#FF9A3C", ink: 0, glow: 1);
            flame.Show("Heart", Forms.Ball(0.02f, 12), new(0, -0.006f, -0.018f), "#FFF0A8", ink: 0, glow: 1);
            flame.LocalScale = new(1, 1.6f, 1);
            flame.Active = false;
            candles.Add(flame);
        }
    }

    public void Light()
    {
        foreach (var flame in candles)
        {
            flame.Active = true;
            flame.ScaleTo(new Vector3(1.15f, 1.35f, 1), 0.17f).Loop(back: true);
        }
    }

    /// <summary>One candle goes out.</summary>
    public void Blow()
    {
        if (candles.Find(flame => flame.Active) is not { } flame) return;
        flame.Active = false;
        Sound(Sounds.Whoosh_1);
        Bursts.Puff.Create(flame.Parent).LocalScale = new(0.12f);
    }
}
