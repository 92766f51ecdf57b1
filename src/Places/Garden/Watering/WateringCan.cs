namespace Places.Garden.Watering;

/// <summary>A can with which a child can water something. Its spout is on the right.</summary>
public static class WateringCan
{
    static readonly AnimatorPlan Moves = new AnimatorPlan("Watering can").Flags("IsDragging", "IsWatering").Triggers("Jump")
        .State("Stands").To("Held", "IsDragging")
        .State("Held", new Clip("Held", 1.6f, loop: true).Key(0, "Tin z5").Key(0.8f, "Tin z-5")).To("Pours", "IsWatering").To("Stands", "!IsDragging")
        .State("Pours", new Clip("Pours", 0.5f, loop: true).Key(0, "Tin z-44").Key(0.25f, "Tin z-40")).To("Held", "!IsWatering", blend: 0.25f)
        .State("Jumps", new Clip("Jumps", 0.9f).Key(0, "Tin up0").Key(0.15f, "Tin squash.15").Key(0.4f, "Tin up.16 z-14 squash-.08").Key(0.62f, "Tin squash.16").Key(0.9f, "Tin up0")).Enter("Jump").To("Held", "IsDragging").To("Stands");

    public static LeikaController Put(SceneObject can, float size)
    {
        can.LocalScale = new(size);
        var tin = new SceneObject("Tin", can);
        Show(tin, "#FF8A5C");
        var water = new SceneObject("Water", tin) { LocalPosition = new(0.3f, 0.26f, 0), LocalAngles = new(0, 0, -100) };
        water.Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Picture, p.Colors, p.Rate) = (false, Media.Find<Picture>(Pictures.Drop), [Color.Of("#8FD8FF"), Color.Of("#BDEBFF")], 46);
            p.Shape = EmitShape.Fan(26, 0.03f);
            p.Speed = (0.9f, 1.3f);
            p.Pull = new(0, -5, 0);
            p.Life = (0.5f, 0.65f);
            p.Size = (0.05f, 0.09f);
        });
        water.Add<Speaker>(s => (s.Sound, s.Loop, s.Volume) = (Media.Find<Sound>(Sounds.RainLoop), true, 0.5f));
        can.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, 0.14f, 0), new(0.42f, 0.28f, 0.2f)));
        can.Add<Body>(b => b.LockedTurns = Axes.All);
        can.Add<InteractableObject>();
        can.Add<ActiveObjectAnimationController>();
        can.Add<Animator>(a => a.Plan = Moves);
        can.Add<Shadow>(s => s.Size = new(0.4f, 0.26f));
        return can.Add<LeikaController>(l => (l.fallSound, l.takeSound, l.hintSound) = (Media.Find<Sound>(Sounds.Clank_1), Media.Find<Sound>(Sounds.Clank_3), Media.Find<Sound>(Sounds.Boing_1)));
    }

    /// <summary>Only what is seen of it.</summary>
    public static void Show(SceneObject can, string paint)
    {
        can.Show("Belly", Forms.Cylinder(0.13f, 0.22f, 0.03f, 28), new(0, 0.11f, 0), paint, ink: 3);
        can.Show("Spout", Forms.Tube([new(0.1f, 0.07f, 0), new(0.19f, 0.13f, 0), new(0.27f, 0.25f, 0)], _ => 0.02f, 12), default, paint, ink: 3);
        can.Show("Rose", Forms.Cone(0.05f, 0.04f, 0.02f, 0.006f, 18), new(0.285f, 0.27f, 0), "#FFD257", ink: 2).LocalAngles = new(0, 0, 145);
        can.Show("Handle", Forms.Tube([.. Enumerable.Range(0, 13).Select(i => i * 15 * Calc.ToRadians).Select(a => new Vector3(-0.11f - 0.08f * MathF.Sin(a), 0.12f + 0.08f * MathF.Cos(a), 0))], _ => 0.014f, 10), default, paint, ink: 3);
    }
}
