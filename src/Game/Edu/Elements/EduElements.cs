using Game.Effects;

namespace Game.Edu.Elements;

/// <summary>
/// Everything that exercises show, under the names that their data give, such as "Animals/Zebra". Each thing is drawn around its own middle in a box that is 2
/// wide and 2 high; what stands has its feet at -1. The pictures of a thing have one order, so that whoever shows it can put all of it before or behind others.
/// </summary>
public static partial class EduElements
{
    static readonly SortedSet<string> Ids = new(StringComparer.Ordinal);

    /// <summary>The names of all things that are listed.</summary>
    public static IReadOnlyCollection<string> All => Ids;

    /// <summary>Lists all of them. That costs next to nothing: each is built only when it is asked for.</summary>
    public static void ListAll()
    {
        ListThings();
        ListAnimals();
        ListBubbleHints();
    }

    /// <param name="build">Puts the pictures below the thing.</param>
    /// <param name="voice">A sound for things that have a voice.</param>
    /// <param name="counted">False for what only stands for something else.</param>
    static void List(string id, Action<SceneObject> build, string? voice = null, bool counted = true)
    {
        Ids.Add(id);
        Template.List(EduResourceLoader.GetResourceKey(id), () =>
        {
            var thing = new SceneObject(id);
            thing.Add<FlatOutline>();
            build(thing);
            thing.Add<ShowOutlineEffect>();
            // What consists of several, such as a tower of stones, has them counted one by one.
            if (counted && thing.GetBelow<EduCounted>(sleeping: true) is null) thing.Add<EduCounted>(c => c.Voice = voice);
            return thing;
        });
    }

    /// <summary>Puts the whole thing before or behind others.</summary>
    public static void SetOrder(this SceneObject thing, int order)
    {
        foreach (var picture in thing.AllBelow<Visual>(sleeping: true)) picture.Order = order;
    }
}
