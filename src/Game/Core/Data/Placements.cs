namespace Game.Core.Data;

/// <summary>Where a thing of the interface stands on a 4:3 screen (1) and on a 16:10 screen (2), if the two differ.</summary>
public sealed class TransformUpdate
{
    public string name = "";
    public Vector3 position1, rotation1, scale1;
    public Vector2 sizeDelta1;
    public Vector3 position2, rotation2, scale2;
    public Vector2 sizeDelta2;
    public bool isPos, isRot, isScale, isSizeDelta;
}

public sealed class TransformUpdateContainer
{
    public List<TransformUpdate> list = [];

    public TransformUpdate? GetElement(string name) => list.Find(element => element.name == name);
}

/// <summary>A place, as files hold it.</summary>
public sealed class Pos
{
    public float x, y, z;

    public Pos() { }
    public Pos(Vector3 vector) => (x, y, z) = (vector.X, vector.Y, vector.Z);

    public Vector3 GetVector3() => new(x, y, z);
}

public enum BezierControlPointMode { Free, Aligned, Mirrored }

/// <summary>A curve through points, such as the way of a finger along a letter.</summary>
public sealed class BezierData
{
    public Vector2[] Points = [];
    public BezierControlPointMode[] Modes = [];
    public bool Loop;
}

public interface IBezierData
{
    BezierData? Data { get; }
}

public sealed class BezierSpline : Component, IBezierData
{
    public BezierData data { get; set; } = new();
    public BezierData Data => data;
}
