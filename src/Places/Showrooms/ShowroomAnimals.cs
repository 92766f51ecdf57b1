using Game.Edu.Elements;
using Game.Edu.Flow;

namespace Places.Showrooms;

/// <summary>The animals in everything that they do, and in the size that they have on a card with ten of them. Every four seconds the next ten come.</summary>
public sealed class ShowroomAnimals : Scene
{
    const int Page = 10;
    const float Wide = 1.72f, SmallSize = 0.3f, Seconds = 4;

    SceneObject? page;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Edu/Animals"];

    public override bool Playable => false;

    public override void Build()
    {
        EduElements.ListAll();
        var camera = Put("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight, c.Object.Position, c.Color) = (true, 10.8f, new(0, 0, -10), Color.Of("#B9E39B")));
        var pages = EduElements.All.Where(id => id.StartsWith("Animals/", StringComparison.Ordinal)).Chunk(Page).ToArray();
        var next = 0;
        void Turn() => Show(pages[next++ % pages.Length]);
        Turn();
        camera.After(Seconds, Turn, every: Seconds);
    }

    void Show(string[] seen)
    {
        page?.Destroy();
        page = Put("Page");
        // Who has a big mouth opens it.
        Row(seen, "stand", 4.3f, a => { if (a.Object.Find("Mouth") is not null) a.Fire("OpenMouth"); });
        Row(seen, "Run", 2.3f, a => { a.Fire("Run"); a.Set("IsRunning", true); });
        Row(seen, "Click", 0.2f, a => Again(a, "Click"));
        Row(seen, "ClickWrong", -1.6f, a => Again(a, "ClickWrong"));
        Row(seen, "Sleep", -3.4f, a => a.Fire("Sleep"));
        Row(seen, "on a card", -5, _ => { }, SmallSize);
    }

    void Row(string[] animals, string state, float y, Action<Animator> play, float size = 0.8f)
    {
        var row = new SceneObject(state, page) { Position = new(-8.85f, y, 0) };
        row.Add<TextSprite>(t => (t.Text, t.Style, t.Tint) = (state, new() { Size = 0.22f }, Color.Of("#3B2A5C")));
        for (var i = 0; i < animals.Length; i++)
        {
            var animal = Template.Named(EduResourceLoader.GetResourceKey(animals[i]))!.Create(row);
            (animal.Position, animal.LocalScale) = (new(-7.4f + i * Wide, y, 0), new(size));
            play(animal.Get<Animator>()!);
        }
    }

    static void Again(Animator animal, string trigger)
    {
        animal.Fire(trigger);
        animal.Object.Get<ShowOutlineEffect>()!.ShowOutilneByCurve(Color.Of(trigger == "Click" ? "#35D94F" : "#FF4A4A"), 1, false, null, 1);
        animal.After(1.4f, () => Again(animal, trigger));
    }
}
