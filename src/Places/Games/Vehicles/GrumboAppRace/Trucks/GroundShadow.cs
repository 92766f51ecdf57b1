using Places.Games.Vehicles.GrumboAppRace.Road;

namespace Places.Games.Vehicles.GrumboAppRace.Trucks;

/// <summary>
/// The soft shadow below a truck. It follows the road over crests and through valleys, and fades when the truck flies, which shows how high it is.
/// </summary>
sealed class GroundShadow : Component
{
    const int Columns = 13;
    /// <summary>How dark it is at each depth below the surface of the icing.</summary>
    static readonly (float Depth, float Cover)[] Rows = [(0.02f, 1), (0.3f, 0.75f), (0.85f, 0)];

    FlatMesh shade = null!;

    public SceneObject? Of { get; set; }
    public Grumbo_roadGenerator? Road { get; set; }
    public int Order { get; set; }

    public override void OnWake() => shade = Object.Add<FlatMesh>(m =>
    {
        m.Order = Order;
        m.Places = new Vector3[Columns * Rows.Length];
        m.Colors = [.. Rows.SelectMany(row => Enumerable.Range(0, Columns).Select(i => Color.Of("#7A4A78").Fade(row.Cover * MathF.Sin(MathF.PI * i / (Columns - 1)))))];
        m.Triangles = [.. from row in Enumerable.Range(0, Rows.Length - 1)
                          from i in Enumerable.Range(0, Columns - 1)
                          from corner in new[] { 0, 1, Columns, 1, Columns + 1, Columns }
                          select row * Columns + i + corner];
    });

    public override void OnLateFrame()
    {
        if (Of.Alive() is not { } thing || Road is null) return;
        var place = thing.Position;
        var flight = MathF.Max(0, place.Y - Road.At(place.X).Y - 1.4f);
        shade.Tint = Color.White.Fade(0.55f * Calc.Clamp01(1 - flight / 7));
        var half = 2.8f + flight * 0.2f;
        for (var i = 0; i < Columns; i++)
        {
            var ground = Road.At(place.X - half + half * 2 * i / (Columns - 1));
            for (var row = 0; row < Rows.Length; row++) shade.Places[row * Columns + i] = ground - Object.Position - new Vector3(0, Rows[row].Depth, 0);
        }
    }
}
