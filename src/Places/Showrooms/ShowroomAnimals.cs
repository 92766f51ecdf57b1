using Game.Edu.Elements;
using Game.Edu.Flow;

namespace Places.Showrooms;

/// <summary>The animals of the exercises in everything that they do, and in the size that they have on a card with ten of them.</summary>
public sealed class ShowroomAnimals : Scene
{
    const float Wide = 1.72f, SmallSize = 0.3f;

    static readonly string[] Kinds = ["Cheetah", "Elephant", "Gazelle", "Hippo", "Hyena", "Monkey", "Ostrich", "Rhino", "Zebra", "AnimatedCrocodile"];

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Edu/Animals"];

    public override bool Playable => false;

    public override void Build()
    {
        EduElements.ListAll();
        Put("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight, c.Object.Position, c.Color) = (true, 10.8f, new(0, 0, -10), Color.Of("#B9E39B")));
        // Who has a big mouth opens it.
        Row("stand", 4.3f, a => { if (a.Object.Find("Mouth") is not null) a.Fire("OpenMouth"); });
        Row("Run", 2.3f, a => { a.Fire("Run"); a.Set("IsRunning", true); });
        Row("Click", 0.2f, a => Again(a, "Click"));
        Row("ClickWrong", -1.6f, a => Again(a, "ClickWrong"));
        Row("Sleep", -3.4f, a => a.Fire("Sleep"));
        Row("on a card", -5, _ => { }, SmallSize);
    }

    void Row(string state, float y, Action<Animator> play, float size = 0.8f)
    {
        var label = Put(state);
        label.Position = new(-8.85f, y, 0);
        label.Add<TextSprite>(t => (t.Text, t.Style, t.Tint) = (state, new() { Size = 0.22f }, Color.Of("#3B2A5C")));
        for (var i = 0; i < Kinds.Length; i++)
        {
            var animal = Template.Named(EduResourceLoader.GetResourceKey($"Animals/{Kinds[i]}"))!.Create(Put($"{state} {Kinds[i]}"));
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
