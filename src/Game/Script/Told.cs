using System.Runtime.CompilerServices;

namespace Game.Script;

/// <summary>What a task needs isn't there, so it is over. Nobody sees this but <see cref="Told.Try"/>.</summary>
public sealed class NothingThereException(string what) : Exception(what);

/// <summary>
/// How a task reads what it was told: a fixed thing, or a name on the blackboard.
/// <c>target.Of(t)</c> is the thing, <c>target.At(t)</c> its place, <c>target.Get&lt;BumpEffect>(t)</c> a component of it; all three end the task when there is none.
/// </summary>
public static class Told
{
    /// <summary>Any value. A thing may be missing.</summary>
    public static T Value<T>(this Param<T> told, GraphNode task) => told.In(task.Board);

    /// <summary>Tells the script an answer.</summary>
    public static void Set<T>(this Param<T> told, GraphNode task, T value) => told.SetIn(task.Board, value);

    public static SceneObject Of(this Thing told, GraphNode task, [CallerArgumentExpression(nameof(told))] string name = "thing")
    {
        var thing = told.In(task.Board).Alive() ?? throw new NothingThereException(name);
        (task as WaitableTask)?.Uses(thing);
        return thing;
    }

    /// <summary>A thing that may be missing.</summary>
    public static SceneObject? OrNull(this Thing? told, GraphNode task) => told?.In(task.Board).Alive();

    public static Vector3 At(this Thing told, GraphNode task, [CallerArgumentExpression(nameof(told))] string name = "thing") => told.Of(task, name).Position;

    /// <summary>Where to look: the face of a friend, or the thing itself.</summary>
    public static SceneObject Face(this Thing told, GraphNode task, [CallerArgumentExpression(nameof(told))] string name = "thing")
    {
        var thing = told.Of(task, name);
        return thing.Get<CharacterPivot>()?.HeadLookAtPoint ?? thing;
    }

    public static T Get<T>(this Thing told, GraphNode task, [CallerArgumentExpression(nameof(told))] string name = "thing") where T : class =>
        told.Of(task, name).Get<T>() ?? throw new NothingThereException($"{typeof(T).Name} of {name}");

    /// <summary>A component that has to do something: the task is over, too, when it is switched off.</summary>
    public static T Awake<T>(this Thing told, GraphNode task, [CallerArgumentExpression(nameof(told))] string name = "thing") where T : Component
    {
        var part = told.Get<T>(task, name);
        (task as WaitableTask)?.Uses(part.Object, awake: true);
        return part;
    }

    /// <summary>False when something that the task needs isn't there.</summary>
    internal static bool Try<T>(T task, Action<T> act) where T : GraphTask
    {
        try { act(task); }
        catch (NothingThereException e)
        {
            Log.Warning($"{task.Agent.Path}: {task.GetType().Name} has no {e.Message}");
            return false;
        }
        return true;
    }
}
