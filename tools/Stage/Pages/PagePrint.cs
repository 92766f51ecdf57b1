namespace Stage.Pages;

/// <summary>Draws the page from its areas. Of four pixels of the photo comes one.</summary>
sealed class PagePrint(PagePhoto photo, Areas areas)
{
    public const uint Ink = 0xFF2E1A26, Grey = 0xFFB4A8AE;
    /// <summary>Half the width of the lines around regions and around what is smaller, in pixels of the photo.</summary>
    const int Thick = 5, Thin = 3;

    readonly int width = photo.Width;

    public uint[] Outline()
    {
        var lines = new bool[areas.Regions.Length];
        Draw(lines, areas.Regions, Thick, (_, _) => true);
        var seen = SeenBorders();
        Draw(lines, areas.Fine, Thin, (a, b) => seen.Contains((Math.Min(a, b), Math.Max(a, b))));
        var rest = Rest(lines);
        var large = new uint[lines.Length];
        for (var i = 0; i < large.Length; i++)
            large[i] = IsFace(i) ? Face(i) : lines[i] || rest[i] ? Ink : areas.Printed[areas.Fine[i]] is { } printed ? areas.Lines[i] ? Ink : printed : 0;
        return Halve(large);
    }

    /// <summary>Smaller things have a line only where the photo shows one.</summary>
    HashSet<(int, int)> SeenBorders()
    {
        var borders = new Dictionary<(int, int), (int All, int Dark)>();
        var of = areas.Fine;
        for (var i = 0; i < of.Length - width; i++)
            foreach (var next in (ReadOnlySpan<int>)[of[i + 1], of[i + width]])
            {
                if (of[i] == next) continue;
                var pair = (Math.Min(of[i], next), Math.Max(of[i], next));
                var (all, dark) = borders.GetValueOrDefault(pair);
                borders[pair] = (all + 1, dark + (areas.Lines[i] ? 1 : 0));
            }
        return [.. borders.Where(b => b.Value.Dark * 2 > b.Value.All).Select(b => b.Key)];
    }

    /// <summary>Draws with a round pen along the borders.</summary>
    void Draw(bool[] lines, int[] of, int pen, Func<int, int, bool> wanted)
    {
        for (var y = pen; y < photo.Height - pen; y++)
            for (var x = pen; x < width - pen; x++)
            {
                var i = y * width + x;
                if ((of[i] == of[i + 1] || !wanted(of[i], of[i + 1])) && (of[i] == of[i + width] || !wanted(of[i], of[i + width]))) continue;
                for (var v = -pen; v <= pen; v++)
                    for (var u = -pen; u <= pen; u++)
                        if (u * u + v * v <= pen * pen) lines[i + v * width + u] = true;
            }
    }

    /// <summary>Lines that divide nothing, such as a smile.</summary>
    bool[] Rest(bool[] drawn)
    {
        const int apart = 16, least = 260, thick = 4;
        var near = Joining.Depth([.. drawn.Select((d, i) => d || IsFace(i) ? 1 : 0)], width, photo.Height);
        var rest = new bool[drawn.Length];
        for (var i = 0; i < rest.Length; i++) rest[i] = areas.Lines[i] && !drawn[i] && near[i] > apart;
        var seen = new bool[rest.Length];
        var found = new List<int>();
        // Only thick spots among them are lines of their own; a thin one is the rim of a line that has been drawn already.
        var depth = Joining.Depth(Array.ConvertAll(rest, r => r ? 1 : 0), width, photo.Height);
        for (var start = 0; start < rest.Length; start++)
        {
            if (!rest[start] || seen[start]) continue;
            found.Clear();
            Take(start);
            for (var next = 0; next < found.Count; next++)
                foreach (var to in (ReadOnlySpan<int>)[found[next] - 1, found[next] + 1, found[next] - width, found[next] + width])
                    if (to >= 0 && to < rest.Length && rest[to] && !seen[to]) Take(to);
            if (found.Count < least || found.Max(i => depth[i]) < thick) foreach (var i in found) rest[i] = false;
        }
        return rest;

        void Take(int i)
        {
            seen[i] = true;
            found.Add(i);
        }
    }

    bool IsFace(int i) => (photo.Faces[i] & 0xFFFFFF) != 0;

    uint Face(int i)
    {
        var c = photo.Plain[i];
        var light = Areas.Light(c);
        if (light > 190) return uint.MaxValue;
        // Half of a car is its face, and wants to be coloured. Its lines are lighter than those of the friends.
        var isDrawn = (photo.Faces[i] & 0xFFFF) == 0;
        return isDrawn ? light < 110 ? Ink : 0 : light < 70 ? Ink : Grey;
    }

    uint[] Halve(uint[] large)
    {
        var small = new uint[ColoringPage.Width * ColoringPage.Height];
        for (var i = 0; i < small.Length; i++)
        {
            var at = i / ColoringPage.Width * 2 * width + i % ColoringPage.Width * 2;
            Vector4 sum = default;
            foreach (var c in (ReadOnlySpan<uint>)[large[at], large[at + 1], large[at + width], large[at + width + 1]])
                sum += new Vector4(c & 255, c >> 8 & 255, c >> 16 & 255, 255) * (c >> 24) / 255;
            if (sum.W == 0) continue;
            var mean = sum / sum.W * 255;
            small[i] = (uint)mean.X | (uint)mean.Y << 8 | (uint)mean.Z << 16 | (uint)(sum.W / 4) << 24;
        }
        return small;
    }

    /// <summary>Each region in the colour that it has in the game, or nearly: no two have the same.</summary>
    public uint[] Regions()
    {
        var sums = new Vector4[areas.Count + 1];
        for (var i = 0; i < photo.Plain.Length; i++)
            if (!areas.Lines[i] && photo.Plain[i] is var c) sums[areas.Regions[i]] += new Vector4(c & 255, c >> 8 & 255, c >> 16 & 255, 1);
        var colours = new uint[sums.Length];
        for (var i = 1; i < sums.Length; i++)
        {
            var mean = sums[i] / Math.Max(1, sums[i].W);
            var colour = 0xFF000000 | (uint)mean.X | (uint)mean.Y << 8 | (uint)mean.Z << 16;
            while (colours.Contains(colour)) colour = (colour & 255) > 128 ? colour - 1 : colour + 1;
            colours[i] = colour;
        }
        var small = new uint[ColoringPage.Width * ColoringPage.Height];
        for (var i = 0; i < small.Length; i++) small[i] = colours[areas.Regions[i / ColoringPage.Width * 2 * width + i % ColoringPage.Width * 2]];
        return small;
    }

    /// <summary>The page as it looks when every region has got its colour.</summary>
    public uint[] Filled()
    {
        var (under, over) = (Regions(), Outline());
        for (var i = 0; i < over.Length; i++)
        {
            var (mix, share) = (0xFF000000u, over[i] >> 24);
            for (var shift = 0; shift < 24; shift += 8) mix |= ((under[i] >> shift & 255) * (255 - share) + (over[i] >> shift & 255) * share) / 255 << shift;
            under[i] = mix;
        }
        return under;
    }
}
