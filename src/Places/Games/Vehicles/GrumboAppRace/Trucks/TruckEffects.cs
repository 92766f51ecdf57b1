namespace Places.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>What flies off a truck, apart from what its tyres throw up.</summary>
static class TruckEffects
{
    public static ParticleSource Smoke(SceneObject truck, Vector2 pipe, int order) => Source("Pipe", truck, pipe, p =>
    {
        Recipes.Smoke(p);
        (p.Rate, p.Order, p.Tint, p.Object.LocalScale) = (4, order, Color.Of("#FFFFFFC0"), new(0.8f));
    });

    /// <summary>From the back wheel when it sets off. It isn't below the truck, as it goes where the wheel is.</summary>
    public static ParticleSource Dust(SceneObject root, int order) => Source("Dust", root, default, p =>
    {
        (p.Picture, p.Order, p.Rate) = (Media.Find<Picture>(Pictures.Puff), order, 22);
        p.Life = (0.4f, 0.8f); p.Shape = EmitShape.Fan(70, 0.15f); p.Speed = (1, 3.5f); p.Drag = 2.5f; p.Pull = new(0, 0.8f, 0);
        p.Size = (0.4f, 0.9f); p.SizeOverLife = Curve.Smooth((0, 0.3f), (0.25f, 1), (1, 1.4f)); p.Spin = (-60, 60);
        p.ColorOverLife = Gradient.Of("#FFFFFFE0 #FFEAF3A0 #FFD9EA00");
    });

    /// <summary>A flame and a rainbow behind a truck that has drunk fizz.</summary>
    public static ParticleSource Rush(SceneObject truck, int order)
    {
        var flame = Source("Rush", truck, new(-2.2f, -0.1f), p =>
        {
            (p.Order, p.Rate, p.InWorld, p.Glow) = (order, 60, false, 0.6f);
            p.Life = (0.12f, 0.3f); p.Shape = EmitShape.Fan(24, 0.12f); p.Speed = (4, 8); p.Size = (0.5f, 1); p.SizeOverLife = Curve.Smooth((0, 0.6f), (0.2f, 1), (1, 0));
            p.ColorOverLife = Gradient.Of("#FFF6B0 #FFC23D #FF5C3D00");
        });
        // Things leave to where the object's upper side points: here to the back.
        flame.Object.LocalAngles = new(0, 0, 90);
        for (var i = 0; i < Recipes.Party.Length; i++)
            Source($"Stripe {i + 1}", flame.Object, new((2.5f - i) * 0.24f + 0.5f, 0), p =>
            {
                (p.Order, p.RateOnWay, p.Tint) = (order - 1, 10, Recipes.Party[i]);
                p.Life = 0.55f; p.Speed = 0; p.Shape = EmitShape.Fan(0, 0); p.Size = 0.6f; p.ColorOverLife = Gradient.Of("#FFFFFFE0 #FFFFFFA0 #FFFFFF00");
            });
        return flame;
    }

    static ParticleSource Source(string name, SceneObject under, Vector2 place, Action<ParticleSource> recipe) =>
        new SceneObject(name, under) { LocalPosition = place.Deep() }.Add<ParticleSource>(p =>
        {
            p.PlaysItself = false;
            recipe(p);
        });
}
