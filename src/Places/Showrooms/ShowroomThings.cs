using Game.Edu.Elements;
using Game.Edu.Flow;

namespace Places.Showrooms;

/// <summary>Everything that exercises show, on one sheet. A touched thing shows that it is counted.</summary>
public sealed class ShowroomThings : Scene
{
    const float Width = 24, Height = 13.5f, Place = 1.7f, Size = 0.76f;

    public override bool Playable => false;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Edu"];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight, c.Object.Position, c.Color) = (true, Height, new(0, 0, -10), Color.Of("#BFE3A8")));
        EduElements.ListAll();
        var inRow = (int)(Width / Place);
        var i = 0;
        foreach (var id in EduElements.All)
        {
            var place = Put(id);
            place.Position = new((i % inRow - (inRow - 1) / 2f) * Place, (Height - Place) / 2 - i / inRow * Place, 0);
            Template.Named(EduResourceLoader.GetResourceKey(id))!.Create(place).LocalScale = new(Size);
            place.Add<BoxShape>(b => b.Size = new(Place, Place, 0.1f));
            place.Add<CountsOnTouch>();
            i++;
        }
    }

    sealed class CountsOnTouch : Component, IPress
    {
        public void OnPress(Touch touch)
        {
            Object.GetBelow<ShowOutlineEffect>()?.ShowOutilneByCurve(Color.Of("#3BD44A"), 1, false, null, 0);
            var number = 0;
            foreach (var thing in Object.AllBelow<EduCounted>())
            {
                var own = ++number;
                After((own - 1) * 0.25f, () => thing.Show(own));
            }
        }

        public void OnRelease(Touch touch) { }
    }
}
