namespace Game.Showrooms.HippoMarket;

/// <summary>A hungry hippo at a market stall. Places are pixels of a screen of 1920 x 1080, from its lower left corner.</summary>
public sealed class ShowroomPads : Scene
{
    public override void Build()
    {
        Put("Camera").Add<Camera>(c => c.Color = Color.Of("#8FD69A"));
        var canvas = Put("Market");
        canvas.Add<Canvas>(c => c.Fit = CanvasFit.Expand);
        canvas.AddImage(Pictures.MarketSky).Box.Cover(-320, 0, -320, 0);
        var place = Put("Place", canvas);
        place.Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Pivot, b.Anchored, b.Size) = (new(0.5f, 0), new(0.5f, 0), default, new(-960, 0), new(1920, 1080)));

        place.AddImage(Pictures.MarketStall, 1336, 540);
        place.AddImage(Pictures.MarketAwning, 1336, 930);
        var hippo = Put("Hippo", place);
        hippo.LocalPosition = new(372, 26, 0);
        hippo.Add<Hippo>();
    }
}
