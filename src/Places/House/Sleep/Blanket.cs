namespace Places.House.Sleep;

/// <summary>Lies over a sleeper, rises and falls with his breath, and comes off when he gets up.</summary>
sealed class Blanket : Component
{
    const float Off = 0.55f, Swell = 1.4f;

    /// <summary>Whose breath it follows.</summary>
    public SceneObject Chest { get; set; } = null!;
    /// <summary>Where it lands, seen from where it lies, how it is turned there, and how much of its size is left when it is crumpled.</summary>
    public Vector3 Falls { get; set; }
    public Vector3 Turned { get; set; }
    public Vector3 Crumpled { get; set; } = new(0.6f, 0.5f, 0.8f);
    /// <summary>How high it flies on its way: who kicks it off sends it far.</summary>
    public float Flies { get; set; }

    bool off;

    public override void OnLateFrame()
    {
        if (!off) Object.LocalScale = new(1, 1 + (Chest.LocalScale.Y - 1) * Swell, 1);
    }

    public void ComeOff()
    {
        off = true;
        var (from, size) = (Object.LocalPosition, Object.LocalScale);
        Object.Value(0, 1, Off, way =>
        {
            Object.LocalPosition = from + Falls * way + new Vector3(0, Flies * Calc.Arc(way), 0);
            Object.LocalAngles = Turned * way;
            Object.LocalScale = Vector3.Lerp(size, Crumpled, way);
        }).Ease(Ease.SineBoth);
    }

    /// <summary>A cloth over somebody who lies along x. Where he is thick it is high, and at the bottom it falls into folds.</summary>
    /// <param name="high">How high it lies, from his feet at 0 to his shoulders at 1.</param>
    /// <param name="deep">How far it reaches to the front and to the back.</param>
    /// <param name="paint">The colour of each patch, counted from the feet and from the front.</param>
    /// <param name="ends">A small one ends so far above the ground, in degrees around him.</param>
    public static Mesh Over(float length, Curve high, float deep, Func<int, int, string> paint, float ends = 0)
    {
        const int along = 36, around = 32, wide = 9, tall = 4;
        var cloth = new MeshBuilder();
        for (var i = 0; i < along; i++)
            for (var k = 0; k < around; k++)
            {
                cloth.Color = Color.Of(paint(i / wide, k / tall));
                cloth.Quad(Corner(i, k), Corner(i, k + 1), Corner(i + 1, k + 1), Corner(i + 1, k));
            }
        // Its rim is piped, so that nobody sees how thin the cloth is.
        cloth.Color = Color.Of("#FFF6EA");
        Pipe(Enumerable.Range(0, around + 1).Select(k => Place(along, k)), 0.022f);
        Pipe(Enumerable.Range(0, around + 1).Select(k => Place(0, k)), 0.014f);
        Pipe(Enumerable.Range(0, along + 1).Select(i => Place(i, 0)), 0.014f);
        return cloth.Done("blanket", 180);

        void Pipe(IEnumerable<Vector3> path, float thick) => cloth.Add(Forms.Tube([.. path], _ => thick, 10), Matrix4x4.Identity);

        int Corner(int i, int k) => cloth.Corner(Place(i, k));

        Vector3 Place(int i, int k)
        {
            var share = i / (float)along;
            var (sin, cos) = MathF.SinCos((ends + k / (float)around * (180 - ends)) * Calc.ToRadians);
            var folds = (1 - sin) * (1 - sin) * (0.1f + 0.06f * MathF.Sin(i * 1.05f));
            return new((share - 0.5f) * length, high.At(share) * MathF.Pow(MathF.Max(sin, 0), 0.75f), -cos * deep * (1 + folds));
        }
    }
}
