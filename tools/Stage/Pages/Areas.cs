namespace Stage.Pages;

/// <summary>The parts of a photo that lines and colours divide. Each pixel belongs to one of them, also under the lines, so that no white seam stays between two paints.</summary>
sealed class Areas
{
    /// <summary>In pixels. Thin lines are found by this, thick ones are areas at first.</summary>
    const int ThinLine = 5;
    /// <summary>So much darker than what lies around it is a line.</summary>
    const int Darker = 45;

    readonly PagePhoto photo;
    readonly int width, height;
    readonly byte[] ridge;
    int count;

    /// <summary>The area of each pixel, from 1.</summary>
    public int[] Fine { get; private set; }
    /// <summary>The region of each pixel, from 1 to <see cref="Count"/>. Regions are large enough for a finger.</summary>
    public int[] Regions { get; }
    public int Count { get; }
    /// <summary>The pixels of all dark lines.</summary>
    public bool[] Lines { get; }
    /// <summary>What is too small to be coloured but has to be seen: white teeth and buttons, dark pupils. Null for all other areas.</summary>
    public uint?[] Printed { get; }

    public Areas(PagePhoto photo)
    {
        (this.photo, width, height) = (photo, photo.Width, photo.Height);
        var dark = Darkness();
        Lines = Array.ConvertAll(dark, d => d > Darker);
        ridge = Ridges(dark);
        Fine = Seeds();
        Flood();
        DissolveLines();
        Flood();
        for (var i = 0; i < 3; i++) Smooth();
        var joined = new Joining(photo, Fine, count, Lines);
        (Regions, Count, Printed) = (joined.Regions, joined.Count, joined.Printed);
    }

    public static int Light(uint c) => (int)((c & 255) * 3 + (c >> 8 & 255) * 5 + (c >> 16 & 255) * 2) / 10;

    /// <summary>Fills narrow dark gaps and compares: what was filled is a line.</summary>
    byte[] Darkness()
    {
        var light = Array.ConvertAll(photo.Plain, c => (byte)Light(c));
        var closed = Spread(Spread(light, Math.Max), Math.Min);
        for (var i = 0; i < light.Length; i++) closed[i] -= light[i];
        return closed;
    }

    byte[] Spread(byte[] of, Func<byte, byte, byte> choose)
    {
        var across = new byte[of.Length];
        var both = new byte[of.Length];
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++)
            {
                var best = of[y * width + x];
                for (var i = Math.Max(0, x - ThinLine); i <= Math.Min(width - 1, x + ThinLine); i++) best = choose(best, of[y * width + i]);
                across[y * width + x] = best;
            }
        });
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++)
            {
                var best = across[y * width + x];
                for (var i = Math.Max(0, y - ThinLine); i <= Math.Min(height - 1, y + ThinLine); i++) best = choose(best, across[i * width + x]);
                both[y * width + x] = best;
            }
        });
        return both;
    }

    /// <summary>
    /// Narrow areas that are darker than their neighbours are the lines of our drawings. The neighbours shall meet in the middle of them. Slivers, such as glints, make way too.
    /// </summary>
    void DissolveLines()
    {
        const int narrow = 9, darker = 25, sliver = 3, least = 700, ink = 165;
        var depth = Joining.Depth(Fine, width, height);
        var (size, deep, light, bright) = (new int[count + 1], new long[count + 1], new long[count + 1], new long[count + 1]);
        for (var i = 0; i < Fine.Length; i++)
        {
            var area = Fine[i];
            size[area]++;
            deep[area] += depth[i];
            light[area] += Light(photo.Plain[i]);
            bright[area] += Math.Max(photo.Plain[i] & 255, Math.Max(photo.Plain[i] >> 8 & 255, photo.Plain[i] >> 16 & 255));
        }
        var (border, around) = (new int[count + 1], new long[count + 1]);
        for (var i = 0; i < Fine.Length - width; i++)
        {
            Meet(Fine[i], Fine[i + 1]);
            Meet(Fine[i], Fine[i + width]);
        }
        for (var i = 0; i < Fine.Length; i++)
        {
            var area = Fine[i];
            var isLine = border[area] > 0 && deep[area] < (long)narrow * size[area] && around[area] / border[area] - light[area] / size[area] > darker && bright[area] < (long)ink * size[area];
            if (!isLine && deep[area] >= (long)sliver * size[area] && size[area] >= least) continue;
            Fine[i] = 0;
            Lines[i] |= isLine;
            ridge[i] = (byte)Math.Min(255, 100 + depth[i] * 6);
        }

        void Meet(int a, int b)
        {
            if (a == b) return;
            border[a]++;
            border[b]++;
            around[a] += light[b] / size[b];
            around[b] += light[a] / size[a];
        }
    }

    /// <summary>High on lines and where colours change. Faces are printed, so they are no places of their own.</summary>
    byte[] Ridges(byte[] dark)
    {
        var high = new byte[width * height];
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++)
            {
                var (i, left, right) = (y * width + x, x > 0 ? 1 : 0, x < width - 1 ? 1 : 0);
                var (down, up) = (y > 0 ? width : 0, y < height - 1 ? width : 0);
                high[i] = Math.Max(dark[i], (byte)Math.Max(Math.Max(Apart(photo.Tinted, i - left, i + right), Apart(photo.Tinted, i - down, i + up)),
                    Math.Max(Apart(photo.Plain, i - left, i + right), Apart(photo.Plain, i - down, i + up))));
            }
        });
        return high;

        static int Apart(uint[] of, int a, int b)
        {
            var most = 0;
            for (var shift = 0; shift < 24; shift += 8) most = Math.Max(most, Math.Abs((int)(of[a] >> shift & 255) - (int)(of[b] >> shift & 255)));
            return most;
        }
    }

    /// <summary>Each calm place of some size is the beginning of an area.</summary>
    int[] Seeds()
    {
        const int calm = 12, least = 120;
        var area = new int[width * height];
        var found = new List<int>();
        for (var start = 0; start < area.Length; start++)
        {
            if (!Free(start)) continue;
            found.Clear();
            found.Add(start);
            area[start] = ++count;
            for (var next = 0; next < found.Count; next++)
                foreach (var to in Around(found[next]))
                    if (Free(to))
                    {
                        area[to] = count;
                        found.Add(to);
                    }
            if (found.Count >= least) continue;
            foreach (var i in found) area[i] = -1;
            count--;
        }
        for (var i = 0; i < area.Length; i++) area[i] = Math.Max(0, area[i]);
        return area;

        bool Free(int i) => area[i] == 0 && ridge[i] < calm && (photo.Faces[i] & 0xFFFFFF) == 0;
    }

    /// <summary>The areas grow over what is left, like water that rises: they meet on the ridges, in the middle of each line.</summary>
    void Flood()
    {
        var waiting = Enumerable.Range(0, 256).Select(_ => new Queue<int>()).ToArray();
        for (var i = 0; i < Fine.Length; i++) if (Fine[i] > 0) waiting[0].Enqueue(i);
        for (var level = 0; level < 256; level++)
            while (waiting[level].TryDequeue(out var i)) Offer(i, level);

        void Offer(int from, int level)
        {
            foreach (var to in Around(from))
                if (Fine[to] == 0)
                {
                    Fine[to] = Fine[from];
                    waiting[Math.Max(level, ridge[to])].Enqueue(to);
                }
        }
    }

    /// <summary>Each pixel goes with most of those around it, which takes the steps out of the edges.</summary>
    void Smooth()
    {
        const int reach = 3;
        var before = Fine;
        var after = (int[])before.Clone();
        Parallel.For(reach, height - reach, y =>
        {
            Span<int> who = stackalloc int[64], votes = stackalloc int[64];
            for (var x = reach; x < width - reach; x++)
            {
                var at = y * width + x;
                if (before[at - reach] == before[at] && before[at + reach] == before[at] && before[at - reach * width] == before[at] && before[at + reach * width] == before[at]) continue;
                var known = 0;
                for (var v = -reach; v <= reach; v++)
                    for (var u = -reach; u <= reach; u++)
                    {
                        if (u * u + v * v > reach * reach + 1) continue;
                        var other = before[at + v * width + u];
                        var place = who[..known].IndexOf(other);
                        if (place < 0) (who[place = known++], votes[place]) = (other, 0);
                        votes[place]++;
                    }
                var best = 0;
                for (var i = 1; i < known; i++) if (votes[i] > votes[best]) best = i;
                after[at] = who[best];
            }
        });
        Fine = after;
    }

    Neighbours Around(int i) => new(i, width, Fine?.Length ?? width * height);

    /// <summary>The four pixels beside one, as far as they are in the picture.</summary>
    ref struct Neighbours(int at, int width, int all)
    {
        int side = -1;
        public int Current { get; private set; }
        public readonly Neighbours GetEnumerator() => this;

        public bool MoveNext()
        {
            while (++side < 4)
            {
                Current = side switch { 0 => at - 1, 1 => at + 1, 2 => at - width, _ => at + width };
                if (side switch { 0 => at % width > 0, 1 => at % width < width - 1, 2 => at >= width, _ => at + width < all }) return true;
            }
            return false;
        }
    }
}
