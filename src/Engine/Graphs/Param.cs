using System.Reflection;

namespace Engine.Graphs;

/// <summary>A setting of a task. It is either a fixed value or a name on the blackboard, which is read and written when the task needs it.</summary>
public sealed class Param<T> : Param
{
    T value = default!;

    /// <summary>The name on the blackboard, or null for a fixed value.</summary>
    public string? BoundName { get; init; }

    public T Value
    {
        get => BoundName is null || Board is null ? value : Board.Get<T>(BoundName)!;
        set { if (BoundName is null || Board is null) this.value = value; else Board.Set(BoundName, value); }
    }

    /// <summary>The value on this blackboard, or the fixed one.</summary>
    public T In(Blackboard board) => BoundName is null ? value : board.Get<T>(BoundName)!;
    public void SetIn(Blackboard board, T value)
    {
        if (BoundName is null) this.value = value;
        else board.Set(BoundName, value);
    }

    public override Type Type => typeof(T);
    public override string? Name => BoundName;
    public static implicit operator Param<T>(T value) => new() { Value = value };
}

public abstract class Param
{
    static readonly Dictionary<Type, Func<object, object?>[]> Known = [];

    public Blackboard? Board { get; private set; }
    public abstract Type Type { get; }
    public abstract string? Name { get; }

    /// <summary>A setting that uses this name on the blackboard: <c>Target = Param.Named&lt;SceneObject&gt;("hint")</c>.</summary>
    public static Param<T> Named<T>(string name) => new() { BoundName = name };

    /// <summary>Connects all public parameters of a piece with the blackboard.</summary>
    internal static void Bind(object piece, Blackboard board)
    {
        var type = piece.GetType();
        if (!Known.TryGetValue(type, out var members))
            Known[type] = members =
            [
                .. type.GetFields().Where(f => f.FieldType.IsSubclassOf(typeof(Param))).Select(f => (Func<object, object?>)f.GetValue),
                .. type.GetProperties().Where(p => p.PropertyType.IsSubclassOf(typeof(Param)) && p.CanRead).Select(p => (Func<object, object?>)p.GetValue),
            ];
        foreach (var member in members) if (member(piece) is Param param) param.Board = board;
    }
}
