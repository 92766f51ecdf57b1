/*
 * Measures the fine areas of a photo and merges them into regions large enough to paint. The
 * constructor does the work: it sums size, colour, depth and borders per area, lets Print pick
 * those that keep a fixed colour, joins what is too small, then goes on with the smallest while
 * more than Most remain. The survivors are numbered from 1. Depth uses none of this state and also
 * serves Areas and PagePrint.
 */
namespace Stage.Pages;

/// <summary>Joins what is smaller than a fingertip with the neighbour that is most like it.</summary>
sealed class Joining
{
    /// <summary>In pixels of the photo: a region holds a disc of this radius, and has at least this size.</summary>
    const int Finger = 24, Least = 7000;
    /// <summary>More regions than this tire small children.</summary>
    const int Most = 80;

    sealed class Area
    {
        public long Size;
        /// <summary>Pixels that don't belong to lines, and those of lines far inside.</summary>
        public int Plain, Drawn;
        public int Widest;
        public Vector3 Colour;
        /// <summary>
        /// From a neighbour's number to the count of touching pixel pairs. Both sides hold the same
        /// count, and Join keeps it so.
        /// </summary>
        public readonly Dictionary<int, int> Borders = [];
        public bool Printed;
        /// <summary>
        /// Printed areas count as too small whatever their size, so their pixels go to a
        /// neighbour's region.
        /// </summary>
        public bool TooSmall => Printed || Size < Least || Widest < Finger;
        /// <summary>
        /// An area made only of line pixels has Plain 0; the 1 avoids dividing by zero.
        /// </summary>
        public Vector3 Mean => Colour / Math.Max(1, Plain);
    }

    public int[] Regions { get; }
    public int Count { get; }
    /// <summary>
    /// Indexed by the numbers in fine, not by region.
    /// </summary>
    public uint?[] Printed { get; }

    public Joining(PagePhoto photo, int[] fine, int count, bool[] lines)
    {
        var (width, height) = (photo.Width, photo.Height);
        var areas = Enumerable.Range(0, count + 1).Select(_ => new Area()).ToArray();
        var inside = Depth(fine, width, height);
        for (var i = 0; i < fine.Length; i++)
        {
            var (area, c) = (areas[fine[i]], photo.Plain[i]);
            area.Size++;
            area.Widest = Math.Max(area.Widest, inside[i]);
            // Line pixels are left out, or a dark outline would pull the mean towards black.
            if (!lines[i]) (area.Colour, area.Plain) = (area.Colour + new Vector3(c & 255, c >> 8 & 255, c >> 16 & 255), area.Plain + 1);
            else if (inside[i] > 14) area.Drawn++;
            if (i % width < width - 1) Meet(fine[i], fine[i + 1]);
            if (i + width < fine.Length) Meet(fine[i], fine[i + width]);
        }
        // Has to run before any joining: it judges the unjoined means and borders, and sets the
        // flags that TooSmall reads.
        Printed = Print(areas);

        // Where each area went; one that points to itself is still alive.
        var into = Enumerable.Range(0, count + 1).ToArray();
        var alive = areas.Count(a => a.Size > 0);
        JoinWhile(a => a.TooSmall);
        // Looks only at the number left: with 83 alive, three joins end it.
        JoinWhile(_ => alive > Most);

        var numbers = new int[count + 1];
        for (var i = 1; i <= count; i++) if (into[i] == i && areas[i].Size > 0) numbers[i] = ++Count;
        Regions = Array.ConvertAll(fine, i => numbers[End(i)]);

        // The smallest first.
        void JoinWhile(Predicate<Area> wanted)
        {
            var row = new PriorityQueue<int, long>();
            for (var i = 1; i <= count; i++) if (into[i] == i && areas[i].Size > 0 && wanted(areas[i])) row.Enqueue(i, areas[i].Size);
            while (row.TryDequeue(out var i, out var size))
            {
                var area = areas[i];
                // Sizes in the queue aren't updated, so an entry whose area has since grown or
                // been joined is dropped here.
                if (into[i] != i || area.Size != size || !wanted(area) || area.Borders.Count == 0) continue;
                // A long border and a similar colour both attract: 100 pairs at distance 8 give 5,
                // 300 pairs at distance 88 only 3.
                var to = area.Borders.MaxBy(b => b.Value / (12 + Vector3.Distance(area.Mean, areas[b.Key].Mean))).Key;
                Join(i, to);
                if (wanted(areas[to])) row.Enqueue(to, areas[to].Size);
            }
        }

        void Join(int i, int to)
        {
            var (area, taken) = (areas[i], areas[to]);
            into[i] = to;
            alive--;
            (taken.Size, taken.Plain, taken.Colour, taken.Widest) = (taken.Size + area.Size, taken.Plain + area.Plain, taken.Colour + area.Colour, Math.Max(taken.Widest, area.Widest));
            foreach (var (other, length) in area.Borders)
            {
                areas[other].Borders.Remove(i);
                // The border between the two vanishes; those with others add up, 30 and 50 to 80,
                // on both sides.
                if (other != to) taken.Borders[other] = areas[other].Borders[to] = taken.Borders.GetValueOrDefault(other) + length;
            }
        }

        int End(int i)
        {
            while (into[i] != i) i = into[i];
            return i;
        }

        void Meet(int a, int b)
        {
            if (a == b) return;
            areas[a].Borders[b] = areas[a].Borders.GetValueOrDefault(b) + 1;
            areas[b].Borders[a] = areas[b].Borders.GetValueOrDefault(a) + 1;
        }
    }

    /// <summary>Pupils and other small dark things are black already. What is white around them is an eye, and stays white, as other small white things do.</summary>
    static uint?[] Print(Area[] areas)
    {
        // The order matters: white is judged by the ink beside it, grey by both.
        const int eye = 30000, most = 45;
        var printed = new uint?[areas.Length];
        for (var i = 1; i < areas.Length; i++)
            if (areas[i] is { Plain: > 0, Size: < eye, Widest: < most } area && Brightest(area.Mean) < 95) printed[i] = PagePrint.Ink;
        for (var i = 1; i < areas.Length; i++)
        {
            var area = areas[i];
            if (area.Size is 0 or > eye || Darkest(area.Mean) < 226) continue;
            // More than an eighth of the border must touch ink: of 400 pairs, 51.
            var (all, dark) = (area.Borders.Values.Sum(), area.Borders.Where(b => printed[b.Key] == PagePrint.Ink).Sum(b => b.Value));
            if (dark * 8 > all) printed[i] = uint.MaxValue;
        }
        // The iris between them.
        for (var i = 1; i < areas.Length; i++)
            if (printed[i] is null && areas[i] is { Size: > 0 and < eye } area && area.Borders.All(b => printed[b.Key] is not null)) printed[i] = PagePrint.Grey;
        for (var i = 1; i < areas.Length; i++) areas[i].Printed = printed[i] is not null;
        return printed;

        static float Brightest(Vector3 c) => Math.Max(c.X, Math.Max(c.Y, c.Z));
        static float Darkest(Vector3 c) => Math.Min(c.X, Math.Min(c.Y, c.Z));
    }

    /// <summary>How far each pixel is from the edge of its area.</summary>
    public static int[] Depth(int[] fine, int width, int height)
    {
        // Counted in steps along rows and columns; 0 is a pixel at the edge.
        var depth = new int[fine.Length];
        for (var y = 1; y < height; y++)
            for (var i = y * width + 1; i < (y + 1) * width; i++)
                depth[i] = fine[i] == fine[i - 1] && fine[i] == fine[i - width] ? Math.Min(depth[i - 1], depth[i - width]) + 1 : 0;
        // The way back brings in the edges on the other side: across a tall strip five wide, 0 1 2
        // 3 4 becomes 0 1 2 1 0.
        for (var y = height - 2; y >= 0; y--)
            for (var i = (y + 1) * width - 2; i >= y * width; i--)
                depth[i] = fine[i] == fine[i + 1] && fine[i] == fine[i + width] ? Math.Min(depth[i], Math.Min(depth[i + 1], depth[i + width]) + 1) : 0;
        return depth;
    }
}
