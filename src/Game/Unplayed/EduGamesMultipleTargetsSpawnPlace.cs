using Game.Effects.Switches;

namespace Game.Unplayed;

/// <summary>Puts one, two or more copies of a thing at each place.</summary>
public sealed class EduGamesMultipleTargetsSpawnPlace : Component
{
    List<SceneObject> targets = [];

    /// <summary>For one thing, for two and so on. Each has a <see cref="CountObjectsPack"/>.</summary>
    public List<Template> packs { get; set; } = [];
    public List<SceneObject> targetPositions { get; set; } = [];
    public IReadOnlyList<SceneObject> Targets => targets;

    /// <param name="counts">How many there are at each place.</param>
    public void SetObjects(Template obj, List<int> counts)
    {
        foreach (var pack in targets) pack.Destroy();
        targets = [.. counts.Select((count, i) =>
        {
            var pack = packs[count - 1].Create(targetPositions[i]);
            pack.LocalPosition = default;
            pack.Get<CountObjectsPack>()?.SetTemplate(obj);
            return pack;
        })];
    }
}
