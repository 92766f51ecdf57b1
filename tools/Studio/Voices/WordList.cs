namespace Studio.Voices;

/// <summary>Our own lists of words, which lie beside this file: a word and how it is said in each line.</summary>
static class WordList
{
    public static Dictionary<string, string> Read(string name) =>
        File.ReadLines(Path.Combine(AppContext.BaseDirectory, "Voices", name)).Where(l => l.Length > 0 && l[0] != '#').Select(l => l.Split(' ', 2)).ToDictionary(w => w[0], w => w[1]);
}
