namespace Places.Games.Vehicles.GrumboAppRace.Road;

/// <summary>How the road looks: by day a cake with icing, at dusk the boards of a fair with lamps and a striped cloth. Each has a second layer below.</summary>
static class RoadLooks
{
    public static ShapeLook Candy => Look(Pictures.CakeInside, Pictures.IcingEdge, 1.5f);
    public static ShapeLook CandyUnder => Look(Pictures.CakeInside, Pictures.CreamLayer, 0.55f, "#D9B5B0");
    public static ShapeLook Lunapark => Look(Pictures.FairInside, Pictures.FairEdge, 1.5f);
    public static ShapeLook LunaparkUnder => Look(Pictures.FairInside, Pictures.FairLayer, 0.5f, "#B9A6D8");

    static ShapeLook Look(string fill, string edge, float width, string color = "#FFFFFF") =>
        new() { Fill = Media.Find<Texture>(fill), FillHeight = 4, FillColor = Color.Of(color), Edge = Media.Find<Texture>(edge), EdgeWidth = width };
}
