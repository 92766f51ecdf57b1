namespace Places.Games.Vehicles.GrumboAppRace.Land;

/// <summary>A big wheel. Its cabins hang straight down and swing a little.</summary>
sealed class FerrisWheel : Component
{
    const float Radius = 4.3f, Hub = 6;
    const int Cabins = 12;

    readonly List<SceneObject> cabins = [];
    SceneObject rim = null!;
    float angle;

    public int Order { get; set; }

    /// <summary>Its foot is at this place.</summary>
    public static void Put(SceneObject under, Vector3 foot, int order) =>
        new SceneObject("Ferris wheel", under) { LocalPosition = foot, LocalScale = new(0.78f) }.Add<FerrisWheel>(w => w.Order = order);

    public override void OnWake()
    {
        rim = Object.AddSprite(Pictures.FerrisRim, 0, Hub, Order + 1).Object;
        Object.AddSprite(Pictures.FerrisLegs, 0, 0, Order);
        for (var i = 0; i < Cabins; i++)
        {
            var cabin = Object.AddSprite(Pictures.FerrisCabin, 0, 0, Order + 2);
            cabin.Tint = Recipes.Party[i % Recipes.Party.Length];
            cabins.Add(cabin.Object);
        }
        foreach (var part in Object.Children) part.Layer = Object.Layer;
    }

    public override void OnFrame()
    {
        angle += Clock.Delta * 9;
        rim.LocalAngles = new(0, 0, angle);
        for (var i = 0; i < Cabins; i++)
        {
            var at = (angle + i * 360f / Cabins) * Calc.ToRadians;
            cabins[i].LocalPosition = new(MathF.Cos(at) * Radius, Hub + MathF.Sin(at) * Radius, 0);
            cabins[i].LocalAngles = new(0, 0, MathF.Sin((float)Clock.Now * 1.6f + i) * 5);
        }
    }
}
