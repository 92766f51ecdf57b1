using Game.Characters.Clips;
using Game.Characters.Friends;
using Game.Characters.Looks;
using SkiaSharp;

namespace Stage;

/// <summary>Clips of the friends as rows of poses, in one picture each: a stiff arm or a hand in a belly is seen at a glance.</summary>
static class Poses
{
    const float Wide = 1.15f, High = 1.5f;

    public static int Draw(string file, List<string> clips, Options options)
    {
        Runs.OpenWindow(options);
        var who = (options.Text("--who") ?? "Zimble").Split(',');
        var (count, turn, from, till) = ((int)options.Number("--count", 10), (float)options.Number("--turn", 25), (float)options.Number("--from", 0), (float)options.Number("--till", 1));
        var (columns, wide) = (count, (int)options.Number("--wide", 150));
        var rows = new List<(Clip Clip, string Who)>();
        foreach (var name in clips)
        {
            var clip = FriendPlan.ClipOf(name) ?? throw new StageTrouble($"There is no clip named {name}");
            rows.AddRange(who.Select(w => (clip, w)));
        }
        var high = (int)(wide * High / Wide);
        using var sheet = SKSurface.Create(new SKImageInfo(columns * wide, rows.Count * high));
        using var ink = new SKPaint { Color = SKColors.Black };
        using var font = new SKFont(SKTypeface.Default, 14);
        for (var row = 0; row < rows.Count; row++)
        {
            var (clip, friend) = rows[row];
            Scenes.List("Poses", () => new Sheet(clip, friend, columns, turn, from, till));
            Runs.Begin("Poses", 0);
            for (var i = 0; i < 25; i++) World.Step();
            World.Draw();
            using var picture = SKBitmap.Decode(Png.OfScreen());
            using var image = SKImage.FromBitmap(picture);
            var seen = picture.Width * High / (Wide * columns);
            sheet.Canvas.DrawImage(image, SKRect.Create(0, (picture.Height - seen) / 2, picture.Width, seen), SKRect.Create(0, row * high, columns * wide, high),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            sheet.Canvas.DrawText($"{clip.Name} {clip.Length:0.0#} s", 4, row * high + 14, SKTextAlign.Left, font, ink);
            if (Runs.End("Poses") != 0) return 1;
        }
        using var all = sheet.Snapshot();
        using var data = all.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.ToArray());
        return 0;
    }

    sealed class Sheet(Clip clip, string who, int columns, float turn, float from, float till) : Scene
    {
        public override IReadOnlyList<string> MediaFolders => ["Shared"];

        public override void Build()
        {
            Put("Camera").Add<Camera>(c =>
            {
                (c.Object.Position, c.Object.Angles, c.Flat, c.Color) = (new(0, 1.22f, -8), new(4, 0, 0), true, Color.Of("#CFE9F7"));
                c.FlatHeight = Wide * columns / c.Aspect;
            });
            Put("Floor").Add<Model>(m => (m.Object.Position, m.Mesh, m.Material) = (new(0, -0.01f, 0), Forms.Box(new(Wide * columns, 0.02f, 1.2f)), new() { Color = Color.Of("#B9DE8C"), Ink = 0 }));
            var plan = new AnimatorPlan("Sheet").State("Clip", clip);
            for (var i = 0; i < columns; i++)
            {
                FriendLook look = who switch { "Zuri" => new Zuri(), "Vavo" => new Vavo(), "Red" => new Red(), _ => new Zimble() };
                var friend = look.Create($"{who}{i}");
                (friend.Position, friend.Angles) = (new((i - (columns - 1) / 2f) * Wide, 0, 0), new(0, 180 + turn, 0));
                var at = from + (till - from) * i / (clip.Loop ? columns : columns - 1f);
                var animator = Moving.Animate(friend, plan);
                (animator.RootMoved, animator.Speed) = (_ => { }, 0);
                friend.Add<Frozen>(f => (f.At, f.Clip) = (at, clip));
            }
        }
    }

    sealed class Frozen : Component
    {
        public float At { get; set; }
        public Clip? Clip { get; set; }

        public override void OnStart()
        {
            var animator = Object.Get<Animator>()!;
            animator.Play("Clip", At);
            foreach (var (at, happened) in Clip!.Events)
                if (at <= At) animator.Raise(happened);
        }
    }
}
