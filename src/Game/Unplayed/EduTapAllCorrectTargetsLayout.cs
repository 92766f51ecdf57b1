using Game.Effects;

namespace Game.Unplayed;

/// <summary>Things to click, of which all with the right number are to be found.</summary>
public sealed class EduTapAllCorrectTargetsLayout : Component
{
    readonly HashSet<SceneObject> activatedObjects = [];

    public Dictionary<SceneObject, int> objectsIndexes { get; } = [];
    public int rightAnswer { get; set; }
    public EduFsmController? fsm { get; set; }

    public void OnInteract(InputType input, InteractableObject target)
    {
        if (input != InputType.Click || !objectsIndexes.TryGetValue(target.Object, out var index)) return;
        if (index == rightAnswer) CorrectChoice(target.Object);
        else fsm?.SendCommand(Script.CharacterGameCommand.WrongReaction, null);
    }

    void CorrectChoice(SceneObject target)
    {
        target.Get<ShowOutlineEffect>()?.ShowOutilneByCurve(Color.Of("#32BF3C"), 1, false, null, 0);
        activatedObjects.Add(target);
        var isLast = objectsIndexes.All(thing => thing.Value != rightAnswer || activatedObjects.Contains(thing.Key));
        fsm?.SendCommand(isLast ? Script.CharacterGameCommand.Complete : Script.CharacterGameCommand.RightReaction, null);
    }
}
