using System.Globalization;

namespace Stage;

/// <summary>Reads a hands file, which has one line for each touch.</summary>
static class HandsFile
{
    public static void Play(Options options)
    {
        if (options.Text("--hands") is { } file) Play(file);
        if (options.Has("--patient")) new SceneObject("Child").Add<PatientChild>();
        if (options.Text("--clumsy") is { } hand) PutChild(hand, options.Has("--wrong"), options.Seed);
        else if (options.Has("--wrong")) PutChild("sure", errs: true, options.Seed);
        if (options.Has("--cuddles")) Cuddler.Put(options.Seed);
    }

    public static void PutChild(string hand, bool errs, ulong seed)
    {
        var small = SmallHand.Named(hand);
        new SceneObject("Child").Add<ClumsyChild>(c => (c.Hand, c.Errs, c.Chance) = (small, errs, new(seed)));
    }

    public static void Play(string file)
    {
        var number = 0;
        foreach (var line in File.Exists(file) ? File.ReadAllLines(file) : throw new StageTrouble($"There is no file {file}"))
        {
            number++;
            var text = line.Split('#')[0].Trim();
            if (text.Length == 0) continue;
            try { Play(text.Split(' ', StringSplitOptions.RemoveEmptyEntries)); }
            catch (FormatException e) { throw new StageTrouble($"{file}:{number}: {e.Message}"); }
        }
    }

    static void Play(string[] words)
    {
        if (words.Length < 3) throw new FormatException("a line says when, what and where");
        var rest = words[2..].ToList();
        var seconds = Take(rest, "in", 0.5f);
        var hand = Hands.Script.With((int)Take(rest, "finger", 0)).Wait(Number(words[0]));
        switch (words[1])
        {
            case "tap": hand.Tap(Where(rest)); break;
            case "hold": hand.Tap(Where(rest), seconds); break;
            case "drag":
                var places = string.Join(' ', rest).Split(" -> ");
                if (places.Length < 2) throw new FormatException("a drag goes from -> to");
                hand.Press(Where([.. places[0].Split(' ')])).Wait(0.05f);
                foreach (var place in places[1..]) hand.Move(Where([.. place.Split(' ')]), seconds);
                hand.Wait(0.05f).Release();
                break;
            case "key" when Enum.TryParse<Key>(rest[0], true, out var key): hand.Type(key); break;
            case "type": hand.Type(string.Join(' ', rest)); break;
            default: throw new FormatException($"\"{words[1]} {rest[0]}\" is nothing that hands can do");
        }
    }

    static float Take(List<string> words, string name, float otherwise)
    {
        var at = words.IndexOf(name);
        if (at < 0 || at + 1 >= words.Count) return otherwise;
        var value = Number(words[at + 1]);
        words.RemoveRange(at, 2);
        return value;
    }

    static Spot Where(List<string> words)
    {
        if (words.Count == 2 && float.TryParse(words[0], CultureInfo.InvariantCulture, out var x) && float.TryParse(words[1], CultureInfo.InvariantCulture, out var y)) return Spot.Of(x, y);
        var name = string.Join(' ', words);
        var missed = false;
        return Spot.Of(() =>
        {
            if (Find(name) is { } thing) return Spot.OnScreen(thing);
            // A drag calls this in every frame, so the error is logged only once.
            if (!missed) Log.Error($"The hands found no \"{name}\"");
            missed = true;
            return Hands.Pointer;
        });
    }

    /// <summary>The first active object with this name, or whose path ends with it.</summary>
    public static SceneObject? Find(string name)
    {
        foreach (var scene in Scenes.Opened)
            foreach (var root in scene.Objects)
                if (Find(root, name) is { } found) return found;
        return null;
    }

    static SceneObject? Find(SceneObject thing, string name)
    {
        if (thing == null || !thing.ActiveInTree) return null;
        if (thing.Name == name || thing.Path.EndsWith("/" + name, StringComparison.Ordinal)) return thing;
        foreach (var child in thing.Children) if (Find(child, name) is { } found) return found;
        return null;
    }

    static float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"\"{text}\" is no number");
}
