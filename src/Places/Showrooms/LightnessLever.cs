namespace Places.Showrooms;

/// <summary>A tap on the lever makes all heavy things light, so that they float up; another tap brings them down again.</summary>
public sealed class LightnessLever : Component, IClick
{
    SceneObject stick = null!;
    Model knob = null!;
    bool light;

    /// <summary>Closes the top, and is switched on only while things are light.</summary>
    public SceneObject? Lid { get; set; }
    public ToyRain? Toys { get; set; }

    public override void OnWake()
    {
        Piece("Foot", Object, new(0, 0.1f, 0), Forms.Cylinder(0.75f, 0.5f, 0.14f), "#8C6BE0");
        stick = new SceneObject("Stick", Object) { LocalPosition = new(0, 0.3f, 0), LocalAngles = new(0, 0, -26) };
        Piece("Rod", stick, new(0, 0.75f, 0), Forms.Capsule(0.1f, 1.6f), "#FFF3DC");
        knob = Piece("Knob", stick, new(0, 1.6f, 0), Forms.Ball(0.36f), "#FF6B6B");
        knob.Material.Gloss = 0.8f;
        new SceneObject("Shade", Object).Add<Shadow>(s => (s.Size, s.Ground) = (new(1.1f, 0.9f), Object.Position.Y));
        Object.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.9f, 0), new(2, 2.2f, 1)));
        Object.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.SwitchOn));
    }

    public void OnClicked(Touch touch)
    {
        light = !light;
        BodyWorld.Gravity = light ? new(0, 1.3f, 0) : BodyWorld.EarthGravity;
        var (from, to) = (knob.Material.Color, Color.Of(light ? "#5BB8F5" : "#FF6B6B"));
        Object.Value(0, 1, 0.4f, share => knob.Material.Color = Color.Lerp(from, to, share));
        if (Lid is not null) Lid.Active = light;
        Toys?.Stir();
        stick.StopMotion();
        stick.TurnTo(new(0, 0, light ? 26 : -26), 0.5f).Ease(Ease.BackOut);
        Object.PlayOnce(light ? Sounds.Whoosh_1 : Sounds.Whoosh_2);
    }

    public override void OnDestroyed() => BodyWorld.Gravity = BodyWorld.EarthGravity;

    static Model Piece(string name, SceneObject under, Vector3 place, Mesh mesh, string color) =>
        new SceneObject(name, under) { LocalPosition = place }.Add<Model>(m => (m.Mesh, m.Material) = (mesh, new() { Color = Color.Of(color) }));
}
