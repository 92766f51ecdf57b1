namespace Engine.Walking;

/// <summary>The shortest way over all floors and jumps, as a list of points. It is searched once.</summary>
sealed class Route
{
    /// <summary>A point of the way. If "Jump" is set, it is reached by a jump from the point before.</summary>
    public readonly record struct Leg(Vector3 Point, Ground Ground, bool Jump = false, float Height = 0);

    readonly record struct Spot(Vector2 Place, int Ground);
    readonly record struct Leap(int From, int To, float Length, float Height);

    readonly List<Ground> grounds = [];
    readonly List<Spot> spots = [];
    readonly List<Leap> leaps = [];

    public List<Leg> Legs { get; } = [];

    /// <summary>Finds a way to the nearest point that can be reached. Without a floor the list is empty.</summary>
    public Route(Vector3 from, Vector3 to, float radius, SceneObject? except)
    {
        foreach (var floor in WalkRunner.Floors) grounds.Add(new(floor, radius, except));
        if (Place(from) is not { } start) return;
        spots.Add(start);
        for (var g = 0; g < grounds.Count; g++) foreach (var turn in grounds[g].Turns) spots.Add(new(turn, g));
        AddLeaps();
        var (length, before, leap) = Spread(to);

        (Vector2 Place, int Ground, int Via, float Away)? end = null;
        for (var g = 0; g < grounds.Count; g++)
        {
            // Skips a floor that is so far below or above that nothing on it can be nearer.
            if (end is { } good && good.Away <= MathF.Abs(grounds[g].Height - to.Y)) continue;
            if (Reach(g, to, length) is { } found && (end is null || found.Away < end.Value.Away)) end = found;
        }
        if (end is null) return;
        Legs.Add(new(end.Value.Place.At(grounds[end.Value.Ground].Height), grounds[end.Value.Ground]));
        for (var at = end.Value.Via; at != -1; at = before[at])
        {
            var ground = grounds[spots[at].Ground];
            if (leap[at] is { } by) Legs.Add(new(spots[at].Place.At(ground.Height), ground, true, by.Height));
            else Legs.Add(new(spots[at].Place.At(ground.Height), ground));
        }
        Legs.Reverse();
    }

    /// <summary>The nearest place to stand on any floor.</summary>
    Spot? Place(Vector3 at)
    {
        Spot? best = null;
        var least = float.MaxValue;
        for (var g = 0; g < grounds.Count; g++)
        {
            if (grounds[g].Nearest(at.OnGround()) is not { } place || Vector3.Distance(place.At(grounds[g].Height), at) is var away && away >= least) continue;
            (best, least) = (new(place, g), away);
        }
        return best;
    }

    void AddLeaps()
    {
        foreach (var floor in WalkRunner.Floors)
            foreach (var jump in floor.Jumps)
            {
                var (from, to) = (floor.Object.ToWorld(jump.From), floor.Object.ToWorld(jump.To));
                if (Place(from) is not { } a || Place(to) is not { } b) continue;
                spots.AddRange([a, b]);
                var length = Vector3.Distance(from, to);
                leaps.Add(new(spots.Count - 2, spots.Count - 1, length, jump.Height));
                if (jump.BothWays) leaps.Add(new(spots.Count - 1, spots.Count - 2, length, jump.Height));
            }
    }

    /// <summary>
    /// Searches from the start over all points, the most promising first, until the goal is reached by the shortest way, or until there are no more points.
    /// </summary>
    (float[] Length, int[] Before, Leap?[] Leap) Spread(Vector3 to)
    {
        var count = spots.Count;
        var (length, before, leaps, done, hope) = (new float[count], new int[count], new Leap?[count], new bool[count], new float[count]);
        Array.Fill(length, float.PositiveInfinity);
        Array.Fill(before, -1);
        for (var i = 0; i < count; i++) hope[i] = Vector3.Distance(spots[i].Place.At(grounds[spots[i].Ground].Height), to);
        length[0] = 0;
        var shortest = float.PositiveInfinity;
        while (true)
        {
            var at = -1;
            for (var i = 0; i < count; i++) if (!done[i] && length[i] < float.PositiveInfinity && (at < 0 || length[i] + hope[i] < length[at] + hope[at])) at = i;
            if (at < 0 || length[at] + hope[at] >= shortest) return (length, before, leaps);
            done[at] = true;
            var ground = grounds[spots[at].Ground];
            if (MathF.Abs(ground.Height - to.Y) < 0.01f && ground.Free(to.OnGround()) && ground.Clear(spots[at].Place, to.OnGround())) shortest = MathF.Min(shortest, length[at] + hope[at]);
            for (var i = 0; i < count; i++)
            {
                if (done[i] || spots[i].Ground != spots[at].Ground) continue;
                var whole = length[at] + Vector2.Distance(spots[at].Place, spots[i].Place);
                if (whole < length[i] && ground.Clear(spots[at].Place, spots[i].Place)) (length[i], before[i], leaps[i]) = (whole, at, null);
            }
            foreach (var leap in this.leaps)
                if (leap.From == at && length[at] + leap.Length < length[leap.To]) (length[leap.To], before[leap.To], leaps[leap.To]) = (length[at] + leap.Length, at, leap);
        }
    }

    /// <summary>The place on this floor that is nearest to the goal and visible from a point that can be reached, and the best such point.</summary>
    (Vector2 Place, int Ground, int Via, float Away)? Reach(int on, Vector3 to, float[] length)
    {
        var ground = grounds[on];
        var via = -1;
        var place = ground.Nearest(to.OnGround(), spot =>
        {
            via = -1;
            var least = float.PositiveInfinity;
            for (var i = 0; i < spots.Count; i++)
            {
                if (spots[i].Ground != on || length[i] + Vector2.Distance(spots[i].Place, spot) is var whole && whole >= least) continue;
                if (ground.Clear(spots[i].Place, spot)) (via, least) = (i, whole);
            }
            return via >= 0;
        });
        return place is { } found ? (found, on, via, Vector3.Distance(found.At(ground.Height), to)) : null;
    }
}
