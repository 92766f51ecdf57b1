using Engine.Texts;
using Game.Flow.Models;
using Places.Games.Learning.LettersGame;
using Places.Games.Learning.Shared;

namespace Game.Tests.Games.Learning;

/// <summary>What holds for the way in which every letter and digit is written. Who breaks one of these rules teaches it wrong.</summary>
public sealed class LetterStrokesTests : GameTest
{
    /// <summary>Here the pen stays on the paper and may run up or back.</summary>
    const string Turning = "ИЙМGMNUVW1";

    /// <summary>Shorter lines are dots and tails, and come last.</summary>
    const float Short = 0.205f;

    sealed record Line(string Path, BezierData Curve)
    {
        public Vector2 From => Curve.Points[0];
        public Vector2 To => Curve.Points[^1];
        public Vector2 Way => To - From;
        public bool Straight => Path.Count(c => c == 'L') == 1 && !Path.Contains('C', StringComparison.Ordinal);
        public bool IsBar => Straight && MathF.Abs(Way.Y) < 0.01f;
        public bool IsStem => Straight && Way.Y < -0.01f && !IsShort;
        public bool IsShort => Curve.Way().Length < Short;
        public float Middle => (From.X + To.X) / 2;
        public bool Touches(Line other)
        {
            var way = other.Curve.Way();
            return new[] { From, To }.Any(end => (way.At(way.Nearest(end.Deep())).Flat() - end).Length() < 0.06f);
        }
    }

    static Dictionary<string, Line[]> Table => (from sign in All from row in LetterGameSettings.Instance.Lines where row.Key.Contains(sign.Text, StringComparison.Ordinal) select (sign.Text, row.Value))
        .ToDictionary(row => row.Text, row => row.Value.Select(path => new Line(path, LetterStrokes.Curve(path))).ToArray());

    static IEnumerable<Places.Games.Learning.Shared.Sign> All => Signs.Russian.Concat(Signs.English).Concat(Signs.Digits);

    [Fact]
    public void Every_sign_has_its_lines()
    {
        Assert.Equal(69, LetterGameSettings.Instance.Letters.Length);
        Assert.Equal(All.Select(sign => sign.Text), LetterGameSettings.Instance.Letters.Select(unit => unit.Name));
    }

    [Fact]
    public void Straight_lines_run_down_or_to_the_right()
    {
        List<string> wrong = [];
        foreach (var (sign, lines) in Table)
            foreach (var line in lines.Where(_ => !Turning.Contains(sign, StringComparison.Ordinal)))
            {
                var pieces = new string([.. line.Path.Where(char.IsLetter)]);
                for (var i = 1; i < pieces.Length; i++)
                {
                    var way = line.Curve.Points[i * 3] - line.Curve.Points[i * 3 - 3];
                    if (pieces[i] == 'L' && way.Y > -0.01f && (way.Y > 0.01f || way.X < 0)) wrong.Add($"{sign}: {line.Path}");
                }
            }
        Assert.Empty(wrong);
    }

    [Fact]
    public void Stems_come_first_then_bars_from_top_to_bottom_then_tails()
    {
        List<string> wrong = [];
        foreach (var (sign, lines) in Table)
            for (var late = 1; late < lines.Length; late++)
                for (var early = 0; early < late; early++)
                {
                    var (a, b) = (lines[early], lines[late]);
                    var trouble = a.IsStem && b.IsStem && (a.From == b.From ? a.To.X >= b.To.X : a.From.X >= b.From.X) ? "stems from the left to the right"
                        : a.IsBar && !a.IsShort && b.IsStem && a.Touches(b) ? "a stem before its bars"
                        : a.IsBar && b.IsBar && !b.IsShort && a.From.Y < b.From.Y ? "bars from top to bottom"
                        : !a.IsStem && b.IsStem && a.From != b.From && b.Touches(a) && (a.From - b.From).X > 0 ? "left before right"
                        : a.IsShort && !b.IsShort ? "dots and tails last" : null;
                    // They begin with what stands on the left, though it leads to the stem.
                    if (trouble is not null && sign is not ("Ч" or "4")) wrong.Add($"{sign}, lines {early + 1} and {late + 1}: {trouble}");
                }
        Assert.Empty(wrong);
    }

    [Fact]
    public void Round_letters_begin_at_the_top_and_turn_to_their_side()
    {
        List<string> wrong = [];
        foreach (var (signs, turnsLeft) in new[] { ("ОСCGOQS0689", true), ("ЗЭ23", false) })
            foreach (var sign in signs)
            {
                var line = Table[$"{sign}"][0];
                var way = (line.Curve.Points[1] - line.From).X;
                if (line.From.Y < 0.6f || line.From.X > 0.5f != turnsLeft || way < 0 != turnsLeft) wrong.Add($"{sign}: {line.Path}");
            }
        foreach (var sign in "ЪZ7") if (Table[$"{sign}"][0].Curve is var first && (first.Points[3] - first.Points[0]) is not { X: > 0.2f, Y: > -0.01f and < 0.01f }) wrong.Add($"{sign} begins with its bar");
        if (!Table["5"][^1].IsBar) wrong.Add("5 ends with its bar");
        foreach (var sign in "Ч4") if (Table[$"{sign}"] is var lines && lines[0].Curve.Points.Min(point => point.X) >= lines[1].Middle) wrong.Add($"{sign} begins with its left part");
        Assert.Empty(wrong);
    }

    /// <summary>The child reads the same forms everywhere. Only the foot of the 1 isn't written.</summary>
    [Fact]
    public void Together_the_lines_cover_the_letter_of_the_font_and_run_inside_of_it()
    {
        List<string> wrong = [];
        foreach (var unit in LetterGameSettings.Instance.Letters)
        {
            var glyph = ToyLetters.Paint(unit.Name, 3, Color.White, Color.Black, Media.Find<Font>(Fonts.Letters)).Texture;
            var inked = Enumerable.Range(0, glyph.Pixels.Length).Where(i => (glyph.Pixels[i] & 255) > 127).Select(i => new Vector2(i % glyph.Width, i / glyph.Width)).ToArray();
            var (low, high) = (inked.Aggregate(Vector2.Min), inked.Aggregate(Vector2.Max));
            // The letter is white with a black edge, and fills the picture, but for a margin.
            var scale = 0.82f / MathF.Max(high.X - low.X, high.Y - low.Y);
            Vector2 InPicture(Vector2 pixel) => (pixel - (low + high) / 2) * scale + new Vector2(0.5f);
            var ink = inked.Select(InPicture).Where(at => unit.Name != "1" || at.Y > 0.2f).ToArray();

            var written = unit.TextureInfos[^1].Letter;
            var covered = ink.Count(at => written[(int)(at.X * LetterPicture.Size), (int)(at.Y * LetterPicture.Size)].A > 0) / (float)ink.Length;
            var points = unit.Lines.SelectMany(line => Enumerable.Range(0, 50).Select(i => line.Way().At(line.Way().Length * i / 49).Flat())).Where(at => unit.Name != "1" || at.Y > 0.2f).ToArray();
            var inside = points.Count(at => (at - new Vector2(0.5f)) / scale + (low + high) / 2 is var pixel && glyph[(int)pixel.X, (int)pixel.Y].R > 0.5f) / (float)points.Length;
            if (covered < 0.96f || inside < 0.96f) wrong.Add($"{unit.Name}: covered {covered:0.000}, inside {inside:0.000}");
        }
        Assert.Empty(wrong);
    }

    [Theory]
    [InlineData("ru", false), InlineData("en", true)]
    public void The_block_leads_through_all_signs_of_the_childs_language(string language, bool english)
    {
        var levels = (Dictionary<string, object?>)((Dictionary<string, object?>)LocalBlocks.Load("LettersGame")!.gameModel!.data!["rounds"]!)[language]!;
        var signs = ((List<object?>)levels["next"]!).SelectMany(level => (List<object?>)level!).Select(sign => $"{sign}").Order(StringComparer.Ordinal);
        Assert.Equal(Signs.Letters(!english).Concat(Signs.Digits).Select(sign => sign.Text).Order(StringComparer.Ordinal), signs);
    }
}
