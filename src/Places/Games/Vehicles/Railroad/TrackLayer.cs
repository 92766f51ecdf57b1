/*
 * Strings pieces of track together and gives each its look, its line and its connectors. The layer
 * keeps a place and a heading in the railroad's space: Put sets the new piece there and draws it,
 * End marks where others can join, and GoOn then moves place and heading on to the far end. So the
 * calls must come in the order of the track.
 */
namespace Places.Games.Vehicles.Railroad;

/// <summary>Lays toy track as a child does it: each piece begins where the last one ended.</summary>
sealed class TrackLayer(SceneObject railroad, Vector3 from, float heading)
{
    /// <summary>
    /// Half the distance between the rails: they run this far to either side of the middle.
    /// </summary>
    public const float Gauge = 0.115f;
    const float Sleepers = 0.19f, Height = 0.075f;

    static readonly Mesh Sleeper = Forms.Box(new(0.42f, 0.045f, 0.085f), 0.015f, 1);

    Vector3 at = from;
    float heading = heading;

    public RailroadElementBase Straight(float length) => Lay(Ahead(length), 0);

    /// <param name="degrees">To the left; to the right they are negative.</param>
    public RailroadElementBase Curve(float radius, float degrees) => Lay(Bend(radius, degrees), degrees);

    /// <summary>Points whose first branch goes straight on. The next piece follows on that one.</summary>
    public RailroadElementSwitch Points(float length, float radius, float degrees)
    {
        IReadOnlyList<Vector3>[] lines = [Ahead(length), Bend(radius, degrees)];
        var points = Put<RailroadElementSwitch>("Points", lines);
        points.Lines = lines;
        End(points, lines[0][0], forward: true);
        foreach (var line in lines) End(points, line[^1], forward: false);
        GoOn(lines[0], 0);
        return points;
    }

    static Vector3[] Ahead(float length) => [default, new(0, 0, length / 2), new(0, 0, length)];

    static Vector3[] Bend(float radius, float degrees)
    {
        // One step for every 7.5 degrees, but at least 4: 45 degrees give 6 steps and so 7 points,
        // 15 degrees give 4 steps.
        var steps = Math.Max(4, (int)(MathF.Abs(degrees) / 7.5f));
        // The centre of the bend lies to its side, so x goes negative to the left: radius 1 and 90
        // degrees end at (-1, 0, 1).
        return [.. Enumerable.Range(0, steps + 1).Select(i => MathF.Abs(degrees) * i / steps * Calc.ToRadians)
            .Select(turned => new Vector3(MathF.Sign(degrees) * radius * (MathF.Cos(turned) - 1), 0, radius * MathF.Sin(turned)))];
    }

    RailroadElementBase Lay(Vector3[] line, float degrees)
    {
        var piece = Put<RailroadElementBase>("Rails", line);
        piece.Line = line;
        End(piece, line[0], forward: true);
        End(piece, line[^1], forward: false);
        GoOn(line, degrees);
        return piece;
    }

    void GoOn(IReadOnlyList<Vector3> line, float turned)
    {
        // The line is in the piece's own space, so its end is turned by the heading the piece was
        // laid with; only then may the heading change.
        at += Turns.Of(0, heading, 0).Apply(line[^1]);
        heading -= turned;
    }

    T Put<T>(string name, params ReadOnlySpan<IReadOnlyList<Vector3>> lines) where T : RailroadElementBase, new()
    {
        var piece = new SceneObject(name, railroad) { LocalPosition = at, LocalAngles = new(0, heading, 0) };
        var mesh = new MeshBuilder();
        foreach (var line in lines) Draw(mesh, Rail.Smooth([.. line]));
        mesh.Show("Look", piece);
        return piece.Add<T>();
    }

    static void End(RailroadElementBase piece, Vector3 place, bool forward) =>
        piece.Connectors.Add(new SceneObject("End", piece.Object) { LocalPosition = place }.Add<RailroadElementConnector>(e => (e.Base, e.DirectedForward) = (piece, forward)));

    static void Draw(MeshBuilder mesh, Rail rail)
    {
        // The sleepers are rounded to a whole number and spread evenly: a rail of length 1 gets 5,
        // at 0.1, 0.3 and so on to 0.9. The half step at both ends keeps the spacing across a
        // joint.
        var count = (int)MathF.Round(rail.Length / Sleepers);
        for (var i = 0; i < count; i++)
        {
            var along = (i + 0.5f) * rail.Length / count;
            var way = rail.DirectionAt(along);
            mesh.Bit(Sleeper, rail.At(along) + new Vector3(0, 0.02f, 0), i % 2 == 0 ? "#B4673C" : "#C2784A", new(0, MathF.Atan2(way.X, way.Z) * Calc.ToDegrees, 0));
        }
        foreach (var side in new[] { -Gauge, Gauge })
        {
            // The offset turns with the direction, so both rails keep their distance in a bend.
            var line = Enumerable.Range(0, count + 1).Select(i => i * rail.Length / count).Select(along => rail.At(along) + Turns.Look(rail.DirectionAt(along)).Apply(new(side, Height - 0.018f, 0)));
            mesh.Bit(Forms.Tube([.. line], static _ => 0.02f, 6), default, "#E8E6F6");
        }
    }
}
