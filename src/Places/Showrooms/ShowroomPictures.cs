namespace Places.Showrooms;

/// <summary>All shared pictures and the picture box side by side.</summary>
public sealed class ShowroomPictures : Scene
{
    public override IReadOnlyList<string> MediaFolders => ["Shared", "Pictures"];

    public override bool Playable => false;

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => { c.Flat = true; c.FlatHeight = 15; c.Object.Position = new(0, 0, -10); c.Color = Color.Of("#8FD0F5"); });
        var (x, y, row) = (-13f, 7.2f, 0f);
        foreach (var name in Media.Names<Picture>("Shared").Concat(Media.Names<Picture>("Pictures")))
        {
            var picture = Media.Find<Picture>(name)!;
            var size = picture.Size;
            var scale = MathF.Min(1, 1.6f / size.Y);
            size *= scale;
            if (x + size.X > 13.1f) (x, y, row) = (-13f, y - row - 0.1f, 0);
            var o = Put(name);
            o.Position = new(x + size.X * picture.Pivot.X, y - size.Y * (1 - picture.Pivot.Y), 0);
            o.LocalScale = new(scale, scale, 1);
            o.Add<Sprite>(s => s.Picture = picture);
            (x, row) = (x + size.X + 0.1f, MathF.Max(row, size.Y));
        }
    }
}
