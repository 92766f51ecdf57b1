/*
 * Puts the building blocks of the interface on one canvas to be checked by eye. Along the top run
 * six buttons with labels, and below them six discs, each filled in another way. The lower row
 * shows what a parent does to its children: a half transparent group, a rectangular crop and a
 * round mask.
 */
namespace Game.Showrooms;

public sealed class ShowroomInterface : Scene
{
    public override IReadOnlyList<string> MediaFolders => [];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => c.Flat = true);
        var desk = Put("Desk");
        desk.Add<Canvas>();
        for (var i = 0; i < 6; i++)
        {
            var o = Put("Button " + i, desk);
            o.Add<Image>(b => { b.Picture = Shapes.Card(40); b.Filling = Filling.Sliced; b.Tint = new(0.2f * i, 0.6f, 0.9f); b.Box.Pin(0, 1, 40 + i * 250, -40).Size = new(220, 120); });
            o.Add<Button>();
            Put("Text", o).Add<Label>(l => { l.Text = "Press " + i; l.Box.Cover(10, 10, 10, 10); l.Style = new() { Size = 48, Outline = 6 }; l.Fits = true; });
        }
        // The index is cast to FillWay, so the discs go through its values 0 to 5, each filled to
        // 0.7.
        for (var i = 0; i < 6; i++)
            Put("Fill " + i, desk).Add<Image>(b => { b.Picture = Shapes.Disc; b.FillWay = (FillWay)i; b.Fill = 0.7f; b.Tint = Color.Of("#FF8844"); b.Box.Pin(0, 1, 40 + i * 250, -200).Size = new(150, 150); });
        var group = Put("Group", desk);
        group.Add<Box>(b => b.Pin(0, 0, 40, 40).Size = new(400, 300));
        group.Add<Group>(g => g.Alpha = 0.5f);
        Put("Back", group).Add<Image>(i => i.Box.Cover());
        Put("Text", group).Add<Label>(l => { l.Text = "Half seen"; l.Tint = Color.Black; l.Box.Cover(); });
        var crop = Put("Crop", desk);
        crop.Add<Image>(i => { i.Tint = Color.Of("#443377"); i.Box.Pin(0, 0, 500, 40).Size = new(400, 300); });
        crop.Add<Crop>();
        // Pinned 100 beyond the upper right corner, so the crop has something to cut off.
        Put("Disc", crop).Add<Image>(i => { i.Picture = Shapes.Disc; i.Box.Pin(1, 1, 100, 100).Size = new(300, 300); });
        var mask = Put("Mask", desk);
        mask.Add<Image>(i => { i.Picture = Shapes.Disc; i.Tint = Color.Of("#88CC44"); i.Box.Pin(0, 0, 960, 40).Size = new(300, 300); });
        mask.Add<Mask>();
        // Covers the left half of the disc, and its outer corners must vanish along the round
        // edge.
        Put("Square", mask).Add<Image>(i => { i.Tint = Color.Of("#CC2244"); i.Box.Pin(0, 0).Size = new(150, 300); });
        // Sits beside the mask and not under it, so it must show as a whole rectangle.
        Put("After", desk).Add<Image>(i => { i.Tint = Color.Of("#2244CC"); i.Box.Pin(0, 0, 1300, 40).Size = new(150, 300); });
    }
}
