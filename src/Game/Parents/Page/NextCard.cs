using Game.Flow.Models;

namespace Game.Parents.Page;

/// <summary>What to play next: the pictures by which a child knows the games and stories.</summary>
sealed class NextCard : Component
{
    const float Cell = 142, Gap = 12;

    public ParentsPage Page { get; set; } = null!;

    public override void OnWake()
    {
        Object.Write(ParentsPage.Text("Next"), 38, 50, 14, 1000, 56);
        var view = new SceneObject("Shelf", Object);
        view.Add<Image>(i => { i.Tint = Color.White.Fade(0); i.Box.Size = new(1110, 300); });
        view.LocalPosition = new(595, -222, 0);
        view.Add<Crop>();
        var shelf = new SceneObject("Pictures", view);
        var all = Playable().OrderBy(p => p.Type == ModuleType.Game ? 0 : 1).ToArray();
        shelf.Add<Box>(b => { b.Pin(0, 1); b.Size = new((all.Length + 1) / 2 * (Cell + Gap), 300); });
        view.Add<ScrollView>(s => s.Content = shelf.Get<Box>());
        for (var i = 0; i < all.Length; i++)
        {
            var (type, name, picture) = all[i];
            var image = new SceneObject(name, shelf).Add<Image>(p => { p.Picture = picture; p.Box.Size = new(Cell); });
            image.Box.Pin(0, 1, i / 2 * (Cell + Gap) + 2, -(i % 2) * (Cell + 10) - 2);
            image.Object.Add<Button>(b => b.Clicked += _ => Page.GoTo(type, name));
        }
    }

    /// <summary>All blocks that have a picture.</summary>
    static IEnumerable<(ModuleType Type, string Name, Picture Picture)> Playable()
    {
        var pictures = Media.Names<Picture>().ToHashSet();
        var atlases = Media.Names<Atlas>().ToHashSet();
        foreach (var name in Media.Names<string>(LocalBlocks.Folder))
        {
            var picture = atlases.Contains(name) ? $"{name}/1" : pictures.Contains(name) ? name : null;
            if (picture is not null && LocalBlocks.Load(name) is { } block) yield return (block.moduleType, name, Media.Find<Picture>(picture)!);
        }
    }
}
