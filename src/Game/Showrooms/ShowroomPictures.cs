/*
 * Lays out every picture of the Shared folder in rows, left to right and top to bottom, with x and
 * y as the upper left corner of the next one.
 */
namespace Game.Showrooms;

/// <summary>All shared pictures side by side, as big as a child sees them.</summary>
public sealed class ShowroomPictures : Scene
{
    public override IReadOnlyList<string> MediaFolders => ["Shared"];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { c.Flat = true; c.FlatHeight = 13; c.Object.Position = new(0, 0, -10); c.Color = Color.Of("#8FD0F5"); });
        var (x, y, row) = (-11.2f, 6.2f, 0f);
        foreach (var name in Media.Names<Picture>("Shared"))
        {
            var picture = Media.Find<Picture>(name)!;
            var size = picture.Size;
            // Tall pictures shrink to a height of 1.6, small ones keep their size: a height of 3.2
            // gives 0.5.
            var scale = MathF.Min(1, 1.6f / size.Y);
            size *= scale;
            // A new row starts below the tallest picture of the last one.
            if (x + size.X > 11.4f) (x, y, row) = (-11.2f, y - row - 0.1f, 0);
            var o = Put(name);
            // An object sits at its picture's pivot, so the corner is shifted by the pivot's share
            // of the size.
            o.Position = new(x + size.X * picture.Pivot.X, y - size.Y * (1 - picture.Pivot.Y), 0);
            o.LocalScale = new(scale, scale, 1);
            o.Add<Sprite>(s => s.Picture = picture);
            (x, row) = (x + size.X + 0.1f, MathF.Max(row, size.Y));
        }
    }
}
