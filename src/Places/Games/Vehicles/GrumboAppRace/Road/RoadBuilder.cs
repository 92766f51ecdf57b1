/*
 * Turns the plans in RoadPieces into templates for a Grumbo_roadGenerator, which joins them into a
 * road. Put is the way in; Piece builds the ground, the lower layer and the things of one plan,
 * and Finish adds the line, the places behind it and the gate to the last piece. The joining rests
 * on each piece having its origin at its first point and an end mark at its last.
 */
using Places.Games.Vehicles.GrumboAppRace.Trucks;

namespace Places.Games.Vehicles.GrumboAppRace.Road;

/// <summary>Makes the templates of the pieces, and the generator that joins them.</summary>
public static class RoadBuilder
{
    // The drawing order; the trucks use numbers from 0.
    const int Ground = -20, Beside = -40, Front = 40;
    /// <summary>From one place behind the line to the next.</summary>
    const float Gap = 9;

    public static Grumbo_roadGenerator Put(SceneObject under)
    {
        // Brings StartLine to the origin of the parent. The first piece begins 17 high, so it is
        // put at (-46, 17), and its level ground at x 46 comes to (0, 0).
        var begin = new SceneObject("Begin", under) { LocalPosition = (RoadPieces.Start.Line[0].Y * Vector2.UnitY - RoadPieces.StartLine).Deep() };
        return under.Add<Grumbo_roadGenerator>(r =>
        {
            (r.startTrackPoint, r.trackParent) = (begin, under);
            r.startPart = new(RoadPieces.Start.Name, () => Piece(RoadPieces.Start));
            r.trackParts = [.. RoadPieces.Middle.Select(piece => new Template(piece.Name, () => Piece(piece)))];
            r.endPart = new(RoadPieces.End.Name, () => Finish(Piece(RoadPieces.End)));
            (r.candyShape, r.candyUnder) = (RoadLooks.Candy, RoadLooks.CandyUnder);
            (r.lunaparkShape, r.lunaparkUnder) = (RoadLooks.Lunapark, RoadLooks.LunaparkUnder);
        });
    }

    static SceneObject Piece(RoadPiece plan)
    {
        // Its first point is the place where the last piece ends.
        var begin = new Vector2(plan.Line[0].X, plan.Line[0].Y);
        var piece = new SceneObject(plan.Name) { Layer = Layers.Named("Ground") };
        var shape = Shape(piece, plan, begin, Ground);
        piece.Add<FlatEdge>(e => e.Grip = 1);
        var under = Shape(new SceneObject("Second layer", piece), plan, begin + new Vector2(0, 3.2f), Ground + 1);
        var end = new SceneObject("End", piece) { LocalPosition = shape.Outline[^1].Deep() };
        // Must come before the things, because RoadThings fetches this part from the piece and
        // reads heights from its outline.
        piece.Add<GrumboRoadPart>(p => (p.startPoint, p.endPoint, p.shape, p.under) = (piece, end, shape, under));
        plan.Things?.Invoke(new(piece));
        return piece;
    }

    static SpriteShape Shape(SceneObject on, RoadPiece plan, Vector2 begin, int order) => on.Add<SpriteShape>(s =>
    {
        s.Knots = [.. Enumerable.Range(0, plan.Line.Length).Select(i => Bend(plan, i, begin))];
        (s.Order, s.Depth, s.Fineness) = (order, 12, 0.25f);
    });

    /// <summary>
    /// Handles reach 0.38 of the way to each neighbour and lie flat, so that the road is level at
    /// its knots. At a lip both have the slope 0.42, so it still climbs there: the ramp's lip at 70
    /// follows a knot at 59, which gives (-4.18, -1.76) and (3, 1.26).
    /// </summary>
    static Knot Bend(RoadPiece plan, int i, Vector2 begin)
    {
        var (x, y, lip) = plan.Line[i];
        var place = new Vector2(x, y) - begin;
        var before = i > 0 ? (x - plan.Line[i - 1].X) * 0.38f : 0;
        var after = i < plan.Line.Length - 1 ? (plan.Line[i + 1].X - x) * 0.38f : 0;
        return lip ? new(place, new(-before, -before * 0.42f), new(3, 1.26f)) : new(place, new(-before, 0), new(after, 0));
    }

    static SceneObject Finish(SceneObject piece)
    {
        var foot = new RoadThings(piece).At(RoadPieces.FinishLine);
        SceneObject Mark(string name, float ahead, float above = 0) => new(name, piece) { LocalPosition = (foot + new Vector2(ahead, above)).Deep() };

        var line = Mark("Finish line", 0, 10);
        line.Add<FlatBox>(b => (b.Size, b.Trigger, b.Pickable) = (new(0.5f, 30), true, false));
        line.Add<Grumbo_finishTrigger>();
        piece.Add<FinishRaceController>(f =>
        {
            f.finishTrigger = line;
            // These lie 32, 23 and 14 beyond the line, in the order in which the controller gives
            // them out. They share the height of the line's foot, which fits because the ground is
            // level there.
            f.finishPlaces = [.. Enumerable.Range(0, 3).Select(i => Mark($"Place {i + 1}", 32 - i * Gap))];
            f.loosersPoint = Mark("Late", -27, TruckFrame.Height);
            f.finishCaemraPoint = Mark("Finish camera", 22, 3);
        });

        var gate = Mark("Gate", 0);
        gate.AddSprite(Pictures.GatePost, -2.6f, -0.05f, Beside + 1);
        gate.AddSprite(Pictures.GateFlag, 0, 5, Beside + 2).Object.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (1.2f, 0.01f, 2));
        // Drawn in front of the trucks, the other post behind them, so that they drive through the
        // gate.
        gate.AddSprite(Pictures.GatePost, 2.6f, -0.2f, Front + 1);
        return piece;
    }
}
