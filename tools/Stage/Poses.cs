using Game.Characters.Clips;
using Game.Characters.Friends;
using Game.Characters.Looks;
using SkiaSharp;

namespace Stage;

/// <summary>Draws clips of the friends as rows of poses in one picture, where a stiff arm or a hand inside a belly is easy to see.</summary>
static class Poses
{
    const float Wide = 1.15f, High = 1.5f;

    readonly record struct Cell(Clip Clip, string Who, float At, Clip? Over = null);

    public static int Draw(string file, List<string> names, Options options)
    {
        Runs.OpenWindow(options);
        var who = (options.Text("--who") ?? "Zimble").Split(',');
        var (count, begin, end) = ((int)options.Number("--count", 10), (float)options.Number("--from", 0), (float)options.Number("--till", 1));
        var (turn, wide) = ((float)options.Number("--turn", 25), (int)options.Number("--wide", 150));
        var clips = names.SelectMany(name => FriendPlan.ClipOf(name) is { } clip ? [clip] : FriendPlan.Families.FirstOrDefault(f => f.Name == name).Clips
            ?? throw new StageTrouble($"There is no clip and no family named {name}")).ToList();
        // A clip below the others, such as sitting or walking, for gestures that move only arms and head.
        var over = options.Text("--over") is { } under ? FriendPlan.ClipOf(under) ?? throw new StageTrouble($"There is no clip named {under}") : null;
        // Either one moment of each clip, or many moments of each in a row.
        List<Cell[]> rows = options.Text("--moment") is null
            ? [.. from clip in clips from w in who select Enumerable.Range(0, count)
                .Select(i => new Cell(clip, w, begin + (end - begin) * i / (clip.Loop ? count : MathF.Max(1, count - 1)))).ToArray()]
            : [.. from w in who from row in clips.Chunk(count) select row.Select(c => new Cell(c, w, (float)options.Number("--moment", 0.42))).ToArray()];

        var high = (int)(wide * High / Wide);
        using var sheet = SKSurface.Create(new SKImageInfo(count * wide, rows.Count * high));
        using var ink = new SKPaint { Color = SKColors.Black };
        using var font = new SKFont(SKTypeface.Default, 11);
        for (var row = 0; row < rows.Count; row++)
        {
            var cells = rows[row].Select(c => c with { Over = over }).ToArray();
            Scenes.List("Poses", () => new Sheet(cells, count, turn));
            Runs.Begin("Poses", 0);
            for (var i = 0; i < 25; i++) World.Step();
            World.Draw();
            using var picture = SKBitmap.Decode(Png.OfScreen());
            using var image = SKImage.FromBitmap(picture);
            var seen = picture.Width * High / (Wide * count);
            sheet.Canvas.DrawImage(image, SKRect.Create(0, (picture.Height - seen) / 2, picture.Width, seen), SKRect.Create(0, row * high, count * wide, high),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            for (var i = 0; i < cells.Length; i++)
                if (i == 0 || cells[i].Clip != cells[0].Clip) sheet.Canvas.DrawText($"{cells[i].Clip.Name} {cells[i].Clip.Length:0.0#}", i * wide + 4,
                    (row + 1) * high - 5, SKTextAlign.Left, font, ink);
            if (Runs.End("Poses") != 0) return 1;
        }
        sheet.Save(file);
        return 0;
    }

    sealed class Sheet(Cell[] cells, int columns, float turn) : Scene
    {
        public override IReadOnlyList<string> MediaFolders => ["Shared"];

        public override void Build()
        {
            Put("Camera").Add<Camera>(c =>
            {
                (c.Object.Position, c.Object.Angles, c.Flat, c.Color) = (new(0, 1.22f, -8), new(4, 0, 0), true, Color.Of("#CFE9F7"));
                c.FlatHeight = Wide * columns / c.Aspect;
            });
            Put("Floor").Add<Model>(m => (m.Object.Position, m.Mesh, m.Material) = (new(0, -0.01f, 0), Forms.Box(new(Wide * columns, 0.02f, 1.2f)),
                new() { Color = Color.Of("#B9DE8C"), Ink = 0 }));
            for (var i = 0; i < cells.Length; i++)
            {
                var cell = cells[i];
                FriendLook look = cell.Who switch { "Zuri" => new Zuri(), "Vavo" => new Vavo(), "Red" => new Red(), _ => new Zimble() };
                var friend = look.Create($"{cell.Who}{i}");
                (friend.Position, friend.Angles) = (new((i - (columns - 1) / 2f) * Wide, 0, 0), new(0, 180 + turn, 0));
                var animator = Moving.Animate(friend, cell.Over is { } below ? new AnimatorPlan("Sheet").State("Below", below).Layer("Hands", 1, false, "Chest")
                    .State("Clip", cell.Clip)
                    : new AnimatorPlan("Sheet").State("Clip", cell.Clip));
                (animator.RootMoved, animator.Speed) = (_ => { }, 0);
                friend.Add<Frozen>(f => f.Cell = cell);
            }
        }
    }

    sealed class Frozen : Component
    {
        public Cell Cell { get; set; }

        public override void OnStart()
        {
            var animator = Object.Get<Animator>()!;
            animator.Play("Clip", Cell.At, Cell.Over is null ? 0 : 1);
            foreach (var (at, happened) in Cell.Clip.Events) if (at <= Cell.At) animator.Raise(happened);
        }
    }
}
