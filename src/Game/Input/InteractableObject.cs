namespace Game.Input;

/// <summary>A listener with a priority. Lower numbers are told first, and all of them before listeners without a priority.</summary>
public interface IInteractableObjectPriority
{
    int Priority { get; set; }
}

/// <summary>
/// Makes a thing with a collider touchable: <c>bell.Get&lt;InteractableObject&gt;()!.OnInteractableInput += OnRing;</c>
/// Subscribe methods, not lambdas: the listener's priority is asked from the object that the method belongs to, and a lambda has none.
/// </summary>
public sealed class InteractableObject : Component
{
    readonly record struct Place(long Priority, Action<InputType, InteractableObject> Hear);

    // A listener may cause another input, so several lists can be in use at the same time.
    static readonly Stack<List<Place>> Spare = [];

    Action<InputType, InteractableObject>[] handlers = [];

    public event Action<InputType, InteractableObject> OnInteractableInput
    {
        add => handlers = [.. handlers, value];
        remove
        {
            var at = Array.LastIndexOf(handlers, value);
            if (at >= 0) handlers = [.. handlers[..at], .. handlers[(at + 1)..]];
        }
    }

    /// <summary>Tells everybody who listens now. Priorities are asked anew each time.</summary>
    public void InjectInput(InputType type)
    {
        if (handlers.Length == 0) return;
        var row = Spare.TryPop(out var spare) ? spare : [];
        foreach (var handler in handlers) Insert(row, handler);
        foreach (var place in row) Signal.Tell(place.Hear, type, this);
        row.Clear();
        Spare.Push(row);
    }

    /// <summary>Who is told, the first one first.</summary>
    [Inspected] List<string> priorityDelegates
    {
        get
        {
            List<Place> row = [];
            foreach (var handler in handlers) Insert(row, handler);
            return row.ConvertAll(place => $"{(place.Priority == long.MaxValue ? "" : $"{place.Priority}: ")}{place.Hear.Method.DeclaringType?.Name}.{place.Hear.Method.Name}");
        }
    }

    static void Insert(List<Place> row, Action<InputType, InteractableObject> hear)
    {
        if (hear.Target is not IInteractableObjectPriority listener)
        {
            row.Add(new(long.MaxValue, hear));
            return;
        }
        var place = new Place(listener.Priority, hear);
        // A listener with a priority is told once, however often it has subscribed.
        if (row.Contains(place)) return;
        var at = 0;
        while (at < row.Count && row[at].Priority <= place.Priority) at++;
        row.Insert(at, place);
    }
}
