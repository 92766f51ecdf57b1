/*
 * Creates every element that EduElements lists from its template and sets them out in a grid from
 * the upper left, each under a holder of its own.
 */
using Game.Edu.Elements;
using Game.Edu.Flow;

namespace Game.Showrooms;

/// <summary>Everything that exercises show, on one sheet.</summary>
public sealed class ShowroomThings : Scene
{
    const float Width = 24, Place = 1.85f;

    public override bool Playable => false;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Edu"];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight, c.Object.Position, c.Color) = (true, 13.5f, new(0, 0, -10), Color.Of("#BFE3A8")));
        EduElements.ListAll();
        // Half a cell in from the edges. 6.75 is half the camera's height of 13.5, so the two
        // change together.
        var (x, y) = (-Width / 2 + Place / 2, 6.75f - Place / 2);
        foreach (var id in EduElements.All)
        {
            var thing = Template.Named(EduResourceLoader.GetResourceKey(id))!.Create(Put("Place"));
            (thing.Parent!.Position, thing.LocalScale) = (new(x, y, 0), new(0.8f));
            // Thirteen fit in a row, from -11.075 to 11.125. The next would lie beyond 12 and
            // starts a new row 1.85 lower.
            if ((x += Place) > Width / 2) (x, y) = (-Width / 2 + Place / 2, y - Place);
        }
    }
}
