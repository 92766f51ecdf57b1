/*
 * Gives a toy locomotive its sound and steam, and a big table whistle that sets off the same
 * blast. SteamEngine adds up the way the locomotive goes and puffs whenever a stretch is full; a
 * press on the engine or on TableWhistle ends in the one method Whistle. SteamEngine has to wake
 * on the object that TinTrain.Engine built, once its chimney and locomotive are there, and
 * TableWhistle needs its Engine before the first press.
 */
namespace Places.Games.Vehicles.Railroad;

/// <summary>The voice of the locomotive: it puffs the faster, the faster it goes, and whistles under a finger.</summary>
sealed class SteamEngine : Component, IPress
{
    /// <summary>So far it goes between two puffs.</summary>
    const float Stroke = 0.36f;

    RailroadLocomotive engine = null!;
    ParticleSource steam = null!;
    Speaker voice = null!;
    float way;
    bool even;

    public Signal Whistled { get; set; } = new();

    public override void OnWake() => (engine, steam, voice) = (Object.Get<RailroadLocomotive>()!, Object.Find("Chimney")!.Get<ParticleSource>()!, Object.Add<Speaker>());

    public void Whistle()
    {
        voice.PlayOnce(Media.Find<Sound>(World.Looks.Of([Sounds.TrainWhistle_1, Sounds.TrainWhistle_2])));
        steam.Emit(9);
        Object.Find("Body")!.Punch(0.16f, 0.5f);
        Whistled.Send();
    }

    public void OnPress(Touch touch) => Whistle();
    public void OnRelease(Touch touch) { }

    public override void OnFrame()
    {
        // The speed counts without its sign, so the engine puffs backwards too. At a speed of 0.72
        // a stroke is full every half second, and standing still adds nothing.
        if ((way += MathF.Abs(engine.Speed) * Clock.Delta) < Stroke) return;
        // What goes beyond the stroke is dropped, so one frame gives one puff at most.
        way = 0;
        even = !even;
        steam.Emit(2);
        voice.PlayOnce(Media.Find<Sound>(even ? Sounds.Chuff_1 : Sounds.Chuff_2), 0.13f);
    }
}

/// <summary>A brass whistle on the table, with a handle as large as a thumb.</summary>
sealed class TableWhistle : Component, IPress
{
    ParticleSource steam = null!;

    public SteamEngine Engine { get; set; } = null!;
    public Signal Touched { get; set; } = new();

    public override void OnWake()
    {
        var bits = new MeshBuilder();
        bits.Bit(Forms.Cylinder(0.34f, 0.1f, 0.04f, 30), new(0, 0.05f, 0), "#3F8FD6").Bit(Forms.Cylinder(0.1f, 0.2f, 0.02f, 20), new(0, 0.18f, 0), "#E0A02E").Bit(Forms.Cylinder(0.2f, 0.08f, 0.03f, 28), new(0, 0.28f, 0), "#FFC93D")
            .Bit(Forms.Cylinder(0.17f, 0.34f, 0.05f, 28), new(0, 0.54f, 0), "#FFC93D").Bit(Forms.Ball(0.17f, 24), new(0, 0.7f, 0), "#FFD766").Bit(Forms.Ball(0.07f, 18), new(0, 0.89f, 0), "#F0503F")
            .Bit(Forms.Box(new(0.22f, 0.06f, 0.1f), 0.02f), new(0, 0.42f, -0.13f), "#7A4A1E");
        bits.Show("Brass", Object, tin: true);
        // The rate is set to 0 after the recipe, so steam comes only when OnPress emits it.
        steam = new SceneObject("Steam", Object) { LocalPosition = new(0, 0.42f, -0.12f), LocalScale = new(0.55f) }.Add<ParticleSource>(p => { Recipes.Smoke(p); (p.Rate, p.Speed) = (0, (1.6f, 2.4f)); });
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.5f, 0), new(0.85f, 1.05f, 0.7f), true));
        Object.Add<Springy>(s => s.Give = 0.22f);
        Object.Add<Shadow>(s => s.Size = new(0.4f, 0.3f));
    }

    public void OnPress(Touch touch)
    {
        steam.Emit(10);
        Engine.Whistle();
        Touched.Send();
    }

    public void OnRelease(Touch touch) { }
}
