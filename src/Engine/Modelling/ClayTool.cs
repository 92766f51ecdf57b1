namespace Engine.Modelling;

/// <summary>Puts lumps of one colour into the clay.</summary>
public readonly struct ClayTool
{
    readonly Clay _clay;
    readonly Use _use;
    readonly Color _color;
    readonly float _melt;
    readonly bool _twice;

    internal ClayTool(Clay clay, Use use, Color color, float melt, bool twice = false) => (_clay, _use, _color, _melt, _twice) = (clay, use, color, melt, twice);

    /// <summary>Everything is put a second time, mirrored; a bone on the left gets its fellow on the right.</summary>
    public ClayTool Twice => new(_clay, _use, _color, _melt, true);

    /// <summary>A ball, or with three radii an egg; turned by angles.</summary>
    public void Ball(string bone, Vector3 at, Vector3 radii, Vector3 angles = default) =>
        Put(new Lump { Form = Form.Egg, Bone = _clay.Number(bone), A = _clay.Place(bone) + at, Size = radii, Turn = Turns.Of(angles) });

    /// <summary>A box with round edges; the size is the whole one.</summary>
    public void Box(string bone, Vector3 at, Vector3 size, float round, Vector3 angles = default) =>
        Put(new Lump { Form = Form.Box, Bone = _clay.Number(bone), A = _clay.Place(bone) + at, Size = size / 2, Radius = round, Turn = Turns.Of(angles) });

    /// <summary>Between two points, each with its own thickness. <paramref name="flat"/> below 1 presses it flat, from front to back.</summary>
    public void Limb(string bone, Vector3 from, Vector3 to, float fromRadius, float toRadius, float flat = 1) =>
        Put(new Lump
        {
            Form = Form.Limb, Bone = _clay.Number(bone), A = _clay.Place(bone) + from, B = _clay.Place(bone) + to,
            Radius = fromRadius, EndRadius = toRadius, Size = new(1, 1, flat), Turn = Quaternion.Identity,
        });

    /// <summary>From one joint to the next.</summary>
    public void Limb(string bone, string toBone, float fromRadius, float toRadius, float flat = 1) =>
        Limb(bone, Vector3.Zero, _clay.Place(toBone) - _clay.Place(bone), fromRadius, toRadius, flat);

    void Put(Lump lump)
    {
        lump = lump with { Use = _use, Color = _color, Melt = _melt };
        _clay.Lumps.Add(lump);
        if (!_twice) return;
        var name = _clay.Bones[lump.Bone].Name;
        var mirror = new Vector3(-1, 1, 1);
        _clay.Lumps.Add(lump with
        {
            Bone = _clay.Number(name.Replace("Left", "Right")), A = lump.A * mirror, B = lump.B * mirror,
            Turn = new(lump.Turn.X, -lump.Turn.Y, -lump.Turn.Z, lump.Turn.W),
        });
    }
}
