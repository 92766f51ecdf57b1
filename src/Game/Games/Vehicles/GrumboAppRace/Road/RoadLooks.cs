namespace Game.Games.Vehicles.GrumboAppRace.Road;

/// <summary>How the road looks by day and at dusk: its top, and the layer below.</summary>
static class RoadLooks
{
    public static ShapeLook Candy => Cake(Pictures.IcingEdge, 1.5f, "#FFFFFF");
    public static ShapeLook CandyUnder => Cake(Pictures.CreamLayer, 0.55f, "#D9B5B0");
    public static ShapeLook Lunapark => Cake(Pictures.IcingEdge, 1.5f, "#B9A0E8");
    public static ShapeLook LunaparkUnder => Cake(Pictures.CreamLayer, 0.55f, "#8D78C0");

    static ShapeLook Cake(string edge, float width, string color) =>
        new() { Fill = Media.Find<Texture>(Pictures.CakeInside), FillHeight = 4, FillColor = Color.Of(color), Edge = Media.Find<Texture>(edge), EdgeWidth = width };
}
