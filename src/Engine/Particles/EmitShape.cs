namespace Engine.Particles;

/// <summary>Where new particles appear and in which direction they fly. Up is the object's own up.</summary>
public readonly struct EmitShape
{
    enum Form { Fan, Ball, Ring, Box }

    readonly Form form;
    readonly Vector3 size;
    readonly float degrees;

    EmitShape(Form form, Vector3 size, float degrees = 0) => (this.form, this.size, this.degrees) = (form, size, degrees);

    /// <summary>
    /// In the plane of the picture, in directions that differ from each other by up to so many degrees: 360 is all around. They start inside a circle.
    /// </summary>
    public static EmitShape Fan(float degrees = 360, float radius = 0) => new(Form.Fan, new(radius), degrees);

    /// <summary>From anywhere in a ball, away from its middle.</summary>
    public static EmitShape Ball(float radius) => new(Form.Ball, new(radius));

    /// <summary>From a circle in the plane of the picture, outwards. With a negative speed they fly inwards.</summary>
    public static EmitShape Ring(float radius) => new(Form.Ring, new(radius));

    /// <summary>From anywhere in a box, upwards.</summary>
    public static EmitShape Box(float width, float height, float depth = 0) => new(Form.Box, new(width, height, depth));

    /// <summary>Particles that follow each other get very different directions. With pure chance a burst would have holes.</summary>
    static float Around(Chance chance, int number) => (number * 0.618034f + chance.Float(0, 0.05f)) % 1;

    internal void Draw(Chance chance, int number, out Vector3 place, out Vector3 way)
    {
        switch (form)
        {
            case Form.Fan:
                var angle = (Around(chance, number) - 0.5f) * degrees * Calc.ToRadians;
                way = new(MathF.Sin(angle), MathF.Cos(angle), 0);
                place = chance.InCircle(size.X).Deep();
                break;
            case Form.Ball:
                var inside = chance.InSphere();
                place = inside * size.X;
                way = inside == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(inside);
                break;
            case Form.Ring:
                var around = Around(chance, number) * MathF.Tau;
                way = new(MathF.Sin(around), MathF.Cos(around), 0);
                place = way * size.X;
                break;
            default:
                place = new Vector3(chance.Float(-0.5f, 0.5f), chance.Float(-0.5f, 0.5f), chance.Float(-0.5f, 0.5f)) * size;
                way = Vector3.UnitY;
                break;
        }
    }
}
