using Places.Games.Learning.Shared;

namespace Places.Games.Learning.LettersGame;

/// <summary>When a letter is written, the ice opens and something looks out that begins with it. Out of a digit look as many fish.</summary>
public sealed class LooksOut : Component
{
    const float Height = 3.1f, FishHeight = 1.6f;
    const int Order = 30;

    static readonly string[] Fish = [Pictures.PondFish1, Pictures.PondFish2, Pictures.PondFish3];
    static readonly string[] Drops = [Sounds.Drop_1, Sounds.Drop_2];

    readonly List<SceneObject> holes = [];
    readonly Dictionary<string, Shared.Thing?> things = new(StringComparer.Ordinal);
    Routine? opening;

    public LettersGameController Game { get; set; } = null!;
    /// <summary>Where the letter is written.</summary>
    public SceneObject Page { get; set; } = null!;

    /// <summary>False as long as more of them come.</summary>
    public bool AllAreThere => opening is not { Running: true };

    public override void OnWake() => Game.OnPicture += Changed;

    /// <summary>Chooses the things and reads their pictures as long as the curtain is down.</summary>
    public override void OnStart()
    {
        foreach (var unit in Game.Units)
            if (!unit.IsNumber && (things[unit.Name] = ThingFor(unit.Name)) is { } thing) Media.Find<Picture>(thing.Picture);
    }

    void Changed(LettersGameController game)
    {
        opening?.Stop();
        if (game.IsWritten) opening = StartRoutine(Open(game.Unit));
        else Close();
    }

    IEnumerator<Wait> Open(LettersGameUnit unit)
    {
        var thing = things.GetValueOrDefault(unit.Name);
        Game.SetValue(LettersGame.Written, unit.LetterNameReplyId);
        Game.SetValue(LettersGame.Shown, thing?.Line(IsRussian(unit.Name)));
        yield return Wait.Seconds(0.5f);
        if (!unit.IsNumber)
        {
            if (thing is not null) Look(thing.Picture, Nearest(unit, new(0.5f, 0.3f)), Height, 0.12f, 0);
            yield break;
        }
        var count = int.Parse(unit.Name, System.Globalization.CultureInfo.InvariantCulture);
        var places = Spread(unit, count).OrderByDescending(place => place.Y).ToArray();
        for (var i = 0; i < count; i++)
        {
            Look(Fish[i % Fish.Length], places[i], FishHeight, 0.25f, i);
            yield return Wait.Seconds(0.22f);
        }
    }

    /// <summary>A hole opens, and the thing rises out of it. Its lower part stays in the water.</summary>
    void Look(string picture, Vector2 place, float height, float under, int number)
    {
        var drawn = Media.Find<Picture>(picture)!;
        var part = drawn.Part;
        var seen = new Picture(drawn.Texture, new(part.X, part.Y + part.Height * under, part.Width, part.Height * (1 - under))) { Pivot = new(0.5f, 0), PixelsPerUnit = part.Height / height };
        var hole = new SceneObject("Hole", Object) { LocalPosition = ((place - new Vector2(0.5f)) * Page.LocalScale.Flat()).Deep() };
        var (wide, order) = (seen.Size.X * 1.25f, Order + number * 4);
        var (back, rim) = (hole.AddSprite(Pictures.IceHole, 0, 0, order), hole.AddSprite(Pictures.IceHoleRim, 0, 0, order + 2));
        back.DrawnSize = rim.DrawnSize = new(wide, wide * 0.42f);
        var thing = new SceneObject(picture, hole) { LocalPosition = new(0, -wide * 0.13f, 0), LocalScale = new(1, 0, 1) };
        thing.Add<Sprite>(s => (s.Picture, s.Order) = (seen, order + 1));
        hole.LocalScale = default;
        hole.ScaleTo(1, 0.3f).Ease(Ease.BackOut);
        thing.ScaleTo(1, 0.7f).Ease(Ease.ElasticOut).Delay(0.2f).Then(() => thing.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (3, 0.03f, 1.8f)));
        Game.PlaySoundOneShot(Media.Find<Sound>(number == 0 ? Sounds.Splash : World.Looks.Of(Drops)));
        holes.Add(hole);
    }

    /// <summary>Ъ, Ы, Ь and X begin no word that a child knows, so they stand inside of it. In a short one they are heard best.</summary>
    internal static Shared.Thing? ThingFor(string letter)
    {
        var russian = IsRussian(letter);
        var words = Things.All.Where(thing => thing.Word(russian) is not null).ToList();
        var found = words.FindAll(thing => thing.Letter(russian) == letter);
        if (found.Count == 0) found = [.. words.Where(thing => thing.Word(russian)!.Contains(letter, StringComparison.OrdinalIgnoreCase)).OrderBy(thing => thing.Word(russian)!.Length).Take(3)];
        return found.Count == 0 ? null : World.Looks.Of(found);
    }

    internal static bool IsRussian(string letter) => letter[0] > 'Z';

    /// <summary>The place on the written letter that is nearest to this one.</summary>
    static Vector2 Nearest(LettersGameUnit unit, Vector2 place) => unit.Lines.Select(line => line.Way()).Select(way => way.At(way.Nearest(place.Deep())).Flat()).MinBy(at => (at - place).LengthSquared());

    /// <summary>So many places along all lines, equally far from each other.</summary>
    static IEnumerable<Vector2> Spread(LettersGameUnit unit, int count)
    {
        var ways = unit.Lines.Select(line => line.Way()).ToArray();
        for (var i = 0; i < count; i++)
        {
            var at = ways.Sum(way => way.Length) * (i + 0.5f) / count;
            var way = 0;
            for (; at > ways[way].Length && way < ways.Length - 1; way++) at -= ways[way].Length;
            yield return ways[way].At(at).Flat();
        }
    }

    void Close()
    {
        foreach (var hole in holes) hole.ScaleTo(0, 0.25f).Ease(Ease.BackIn).Then(() => hole.Destroy());
        holes.Clear();
    }
}
