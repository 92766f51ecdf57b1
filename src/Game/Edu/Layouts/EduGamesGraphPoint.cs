namespace Game.Edu.Layouts;

/// <summary>A place that knows the places next to it.</summary>
public sealed class EduGamesGraphPoint : Component
{
    public List<EduGamesGraphPoint> neightbors { get; set; } = [];

    /// <summary>Places next to each other, beginning with this one: chosen by chance, perhaps fewer than asked for, and perhaps one of them twice.</summary>
    /// <param name="neightborsCount">Into so many directions it goes on from each place; with 1 they lie in a row.</param>
    /// <param name="extensions">Places that don't count as neighbours of this one.</param>
    public List<EduGamesGraphPoint> GetNeightborsList(int count, int neightborsCount, List<EduGamesGraphPoint>? extensions = null)
    {
        List<EduGamesGraphPoint> found = [this];
        var open = neightbors.FindAll(point => extensions?.Contains(point) is not true);
        for (var (left, way) = (count - 1, 0); left > 0 && way < neightborsCount && open.Count > 0; way++)
        {
            var next = World.Luck.Of(open);
            open.Remove(next);
            var more = next.GetNeightborsList(left, neightborsCount, [.. found]);
            found.AddRange(more);
            left -= more.Count;
        }
        return found;
    }
}
