using Engine.Texts;
using Places.Games.Learning.LettersGame;

namespace Places.Showrooms;

/// <summary>
/// How all letters and digits are written: each line with its number, and an arrow at its end. A touched one comes up large; further touches show one picture of it after the other,
/// as the game paints them.
/// </summary>
public sealed class ShowroomStrokes : Scene
{
    const int InRow = 12;
    const float Cell = 1.77f, Large = 9.6f;

    static readonly Color[] Inks = [.. "#E0302C #1F62E0 #128A40 #C26A00 #8E24AA #00707C".Split(' ').Select(Color.Of)];

    public override bool Playable => false;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Games/Learning/LettersGame"];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight, c.Object.Position, c.Color) = (true, 10.8f, new(0, 0, -10), Color.Of("#F4F8FF")));
        var numbers = Enumerable.Range(1, Inks.Length).Select(number => ToyLetters.Paint($"{number}", 0.3f, Inks[number - 1], Color.White)).ToArray();
        var large = Put("Large");
        (large.Position, large.Active) = (new(0, 0, -5), false);
        var editor = PutEditor(large);
        var letters = LetterGameSettings.Instance.Letters;
        for (var i = 0; i < letters.Length; i++)
        {
            var unit = letters[i];
            var sign = Put(unit.Name);
            (sign.Position, sign.LocalScale) = (new((i % InRow - (InRow - 1) / 2f) * 1.6f, 4.5f - i / InRow * 1.8f, 0), new(Cell));
            Draw(sign, unit, numbers, 0);
            sign.Add<BoxShape>(b => b.Size = new(0.9f, 0.9f, 0.1f));
            sign.Add<Touched>(t => t.Act = () =>
            {
                foreach (var old in large.Children.Where(child => child.Name == "Drawing").ToArray()) old.Destroy();
                var drawing = new SceneObject("Drawing", large) { LocalScale = new(Large) };
                Draw(drawing, unit, numbers, 100);
                (editor.letterName, editor.letterIndex) = (unit.Name, 0);
                editor.UpdateLetter();
                large.Active = true;
            });
        }
        large.Add<Touched>(t => t.Act = () =>
        {
            // Only the track stays under the pictures, because what is left to write is transparent in them.
            var marks = large.Find("Drawing")!.Children.Where(child => child.Name == "Mark").ToArray();
            foreach (var mark in marks) mark.Destroy();
            editor.letterIndex = marks.Length > 0 ? 1 : editor.letterIndex + 1;
            if (editor.letterIndex < letters.First(unit => unit.Name == editor.letterName).TextureInfos.Length) editor.UpdateLetter();
            else large.Active = false;
        });
    }

    /// <summary>The large page in front of all others.</summary>
    static LettersGameEditor PutEditor(SceneObject large)
    {
        large.Add<BoxShape>(b => b.Size = new(Large, Large, 0.1f));
        new SceneObject("Paper", large).Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Tint, s.Order) = (new(Texture.White), new(20, 10.8f), Color.Of("#DCEBFA"), 90));
        var page = new SceneObject("Page", large) { LocalScale = new(Large) };
        page.Add<Model>(m => (m.Mesh, m.Material, m.Order) = (Forms.Page(), new(Surface.Flat) { Ink = 0, SeeThrough = true }, 105));
        return large.Add<LettersGameEditor>(e => e.renderer = page.Get<Model>()!);
    }

    static void Draw(SceneObject under, LettersGameUnit unit, Picture[] numbers, int order)
    {
        var size = under.LocalScale.X;
        foreach (var line in unit.Lines) Put("Track", Along(line.Way()), Color.Of("#A9D2F2"), LetterStrokes.Width, order);
        for (var i = 0; i < unit.Lines.Count; i++)
        {
            var way = unit.Lines[i].Way();
            Put("Mark", Along(way), Inks[i], 0.012f, order + 1);
            var (tip, along) = (way.At(way.Length), way.DirectionAt(way.Length));
            var aside = new Vector3(-along.Y, along.X, 0);
            Put("Mark", [Middle(tip - along * 0.05f + aside * 0.035f), Middle(tip), Middle(tip - along * 0.05f - aside * 0.035f)], Inks[i], 0.016f, order + 1);
            // Lines that begin at the same point would hide each other's number there.
            var number = new SceneObject("Mark", under) { LocalPosition = Middle(way.At(MathF.Min(i > 0 && unit.Lines[i].Points[0] == unit.Lines[i - 1].Points[0] ? 0.22f : 0.12f, way.Length / 2))), LocalScale = new(0.62f) };
            number.Add<Sprite>(s => (s.Picture, s.Order) = (numbers[i], order + 2));
        }

        void Put(string name, List<Vector3> points, Color color, float width, int at) =>
            new SceneObject(name, under).Add<Line>(l =>
            {
                l.Points = points;
                l.Own = true;
                l.Tint = color;
                l.Width = width * size;
                l.Order = at;
            });
        static List<Vector3> Along(Rail way) => [.. Enumerable.Range(0, 81).Select(part => Middle(way.At(way.Length * part / 80)))];
        static Vector3 Middle(Vector3 at) => at - new Vector3(0.5f, 0.5f, 0);
    }

    sealed class Touched : Component, IPress
    {
        public Action Act { get; set; } = null!;
        public void OnPress(Touch touch) => Act();
        public void OnRelease(Touch touch) { }
    }
}
