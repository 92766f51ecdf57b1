namespace Places.House.Sleep;

/// <summary>What hangs on the bedroom's wall and can be wished good night.</summary>
static class WallThings
{
    const float Ember = 0.2f;

    /// <summary>The night lamp is a little sun in a nightcap. Asleep it only glows, like embers.</summary>
    public static Drowsy Sun(SceneObject wall, Vector2 at)
    {
        const string gold = "#FFC94D", ray = "#FF9F45", cap = "#6F7FE0";
        var sun = new SceneObject("Sun lamp", wall) { LocalPosition = new(at.X, at.Y, -0.14f) };
        var rays = new SceneObject("Rays", sun);
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            rays.Show("Ray", Forms.Capsule(0.035f, 0.14f, 16), new(sin * 0.255f, cos * 0.255f, 0.03f), ray, ink: 3, glow: 0.7f).LocalAngles = new(0, 0, -i * 30);
        }
        var face = new SceneObject("Face", sun);
        face.Show("Disc", Forms.Ball(0.22f, 40), default, gold, ink: 4, glow: 0.8f).LocalScale = new(1, 0.96f, 0.5f);
        foreach (var side in new[] { -1, 1 }) face.Show("Cheek", Forms.Ball(0.04f, 16), new(side * 0.135f, -0.045f, -0.085f), "#FF8A5C", ink: 0, glow: 0.7f).LocalScale = new(1, 0.7f, 0.3f);
        // The cap hangs down on one side.
        face.Show("Cap", Forms.Tube([.. Enumerable.Range(0, 17).Select(static i => CapAt(i / 16f))], static t => 0.14f * (1 - t) + 0.02f, 24), default, cap, ink: 3);
        face.Show("Brim", Forms.Tube([.. Enumerable.Range(0, 13).Select(static i => new Vector3(-MathF.Cos(i * MathF.PI / 12) * 0.165f, 0, -MathF.Sin(i * MathF.PI / 12) * 0.12f))], static _ => 0.034f, 14), new(0, 0.15f, 0), "#FFF6EA", ink: 3);
        face.Show("Tuft", Forms.Ball(0.045f, 18), new(0.3f, 0.18f, -0.02f), "#FFF6EA", ink: 3);

        var halo = new SceneObject("Halo", sun) { LocalPosition = new(0, 0, 0.08f) }.Add<Sprite>(s => (s.Picture, s.FixedSize, s.Tint, s.Glow) = (Media.Find<Picture>(Pictures.Glow), new(2.1f), Color.Of("#E58A1C").Fade(0.5f), 1));
        var light = new SceneObject("Light", sun) { LocalPosition = new(0.1f, -0.1f, -0.9f) }.Add<Light>(l => (l.Kind, l.Color, l.Reach) = (LightKind.Lamp, new(0.85f, 0.5f, 0.22f), 2.7f));
        var shining = sun.AllBelow<Model>().Where(static m => m.Material.Glow > 0.6f).Select(static m => m.Own()).Select(static m => (m, m.Glow)).ToArray();
        var drowsy = sun.Add<Drowsy>(d => (d.Yawn, d.Murmur, d.Sinks) = (Sounds.Yawn, Sounds.Snore, Sink));
        foreach (var side in new[] { -1, 1 }) drowsy.PutEye(face, new(side * 0.075f, 0.03f, -0.08f), 0.045f, gold, "#7A4A1E");
        face.Show("Smile", Terrace.Arc(0.045f, 0.009f), new(0, -0.055f, -0.108f), "#7A4A1E", ink: 0);
        drowsy.PutMouth(face, new(0, -0.085f, -0.1f), 0.05f);
        return Touchable(drowsy, new(0, 0.06f, 0), new(0.68f, 0.84f, 0.3f));

        void Sink(float way)
        {
            foreach (var (material, glow) in shining) material.Glow = Calc.Lerp(glow, Ember, way);
            (light.Strength, halo.Tint) = (Calc.Lerp(1, Ember, way), Color.Of("#E58A1C").Fade(Calc.Lerp(0.5f, 0.12f, way)));
        }
    }

    /// <summary>The clock is an owl who forgot that owls are up at night. Its pendulum comes to rest with it.</summary>
    public static Drowsy Owl(SceneObject wall, Vector2 at)
    {
        const string feathers = "#A9745A", wing = "#8A5A4A";
        var owl = new SceneObject("Owl clock", wall) { LocalPosition = new(at.X, at.Y, -0.14f) };
        var pendulum = new SceneObject("Pendulum", owl) { LocalPosition = new(0, -0.12f, 0.02f) };
        pendulum.Show("Rod", Forms.Tube([default, new(0, -0.28f, 0)], static _ => 0.01f, 8), default, "#5F3E3A", ink: 1);
        pendulum.Show("Moon", Forms.Ball(0.055f, 20), new(0, -0.3f, 0), "#FFD95E", ink: 3).LocalScale = new(1, 1, 0.4f);
        owl.Show("Body", Forms.Ball(0.23f, 36), new(0, -0.02f, 0.02f), feathers, ink: 4).LocalScale = new(1, 1.2f, 0.5f);
        foreach (var side in new[] { -1, 1 }) owl.Show("Tuft", Forms.Cone(0.06f, 0.15f, 0.008f, 0.004f, 18), new(side * 0.14f, 0.245f, 0.01f), wing, ink: 3).LocalAngles = new(0, 0, -side * 24);
        owl.Show("Dial", Forms.Cylinder(0.115f, 0.03f, 0.012f, 36), new(0, -0.12f, -0.1f), "#FFF6E4", ink: 3).LocalAngles = new(90, 0, 0);
        foreach (var (turn, tall) in new[] { (-60f, 0.07f), (0f, 0.09f) })
        {
            var hand = new SceneObject("Hand", owl) { LocalPosition = new(0, -0.12f, -0.125f), LocalAngles = new(0, 0, turn) };
            hand.Show("Bar", Forms.Box(new(0.015f, tall, 0.008f), 0.003f), new(0, tall / 2, 0), "#5F3E3A", ink: 0);
        }
        owl.Show("Beak", Forms.Ball(0.026f, 14), new(0, 0.055f, -0.135f), "#FFB03D", ink: 2).LocalScale = new(0.8f, 1.2f, 0.7f);
        var wings = new[] { -1, 1 }.Select(side =>
        {
            var joint = new SceneObject("Wing", owl) { LocalPosition = new(side * 0.2f, 0.02f, -0.06f) };
            joint.Show("Feathers", Forms.Ball(0.1f, 24), new(0, -0.12f, 0), wing, ink: 3).LocalScale = new(0.55f, 1.45f, 0.4f);
            return (joint, side);
        }).ToArray();
        var (beat, swing) = (0f, 14f);
        var drowsy = owl.Add<Drowsy>(d => (d.Yawn, d.Murmur, d.Sinks) = (Sounds.OwlHoot, Sounds.Coo_3, Sink));
        foreach (var side in new[] { -1, 1 }) drowsy.PutEye(owl, new(side * 0.085f, 0.115f, -0.085f), 0.066f, "#D9A37E", "#4A2C33");
        drowsy.PutMouth(owl, new(0, 0.022f, -0.125f), 0.02f);
        pendulum.Value(0, 1, 1, _ => pendulum.LocalAngles = new(0, 0, swing * MathF.Sin(beat += Clock.Delta * 2.6f))).Loop();
        return Touchable(drowsy, new(0, -0.05f, 0), new(0.6f, 0.84f, 0.3f));

        // It folds its wings over the dial: time doesn't matter any more.
        void Sink(float way)
        {
            swing = Calc.Lerp(14, 0, way);
            foreach (var (joint, side) in wings) joint.LocalAngles = new(0, 0, -side * 38 * way);
        }
    }

    static Vector3 CapAt(float way) => Vector3.Lerp(Vector3.Lerp(new(0, 0.24f, 0.02f), new(0.02f, 0.5f, 0), way), Vector3.Lerp(new(0.02f, 0.5f, 0), new(0.3f, 0.2f, -0.02f), way), way);

    static Drowsy Touchable(Drowsy thing, Vector3 middle, Vector3 size)
    {
        thing.Object.Add<BoxShape>(b => (b.Center, b.Size) = (middle, size));
        thing.Object.Add<Springy>(s => s.Give = 0.05f);
        return thing;
    }
}
