using Game.Effects;
using Places.Games.Puzzles.HiddenObject3DGame;

namespace Places.Unplayed;

/// <summary>A simpler search: the things have swapped their places, and each wanted one flies to the collecting point. It doesn't end by itself.</summary>
public sealed class HiddenObject3DGameOldController : GameBaseController
{
    readonly HiddenObject3DGameOutputParameters outputParameters = new();
    readonly List<HiddenObject3DGameTarget> targetsLeft = [];
    float gameTime;

    public List<HiddenObject3DGameTarget> Targets { get; set; } = [];
    public HiddenObject3DGameTargetType TargetType { get; set; } = HiddenObject3DGameTargetType.Tool;
    public SceneObject FinalPoint { get; set; } = null!;

    public override GameOutputParametersBase GetOutputParameters() => outputParameters;
    public override void InitData(IReadOnlyDictionary<string, object?>? gameData) { }

    public override void Init()
    {
        base.Init();
        foreach (var target in Targets)
        {
            if (target.TargetType == TargetType) targetsLeft.Add(target);
            if (target.Object.Get<InteractableObject>() is not { } touch) continue;
            touch.OnInteractableInput -= OnTargetInteract;
            touch.OnInteractableInput += OnTargetInteract;
        }
        var places = Targets.ConvertAll(static target => target.Object.Position).ToArray();
        ArrayUtil.Shuffle(places);
        for (var i = 0; i < places.Length; i++) Targets[i].Object.Position = places[i];
    }

    public override void OnFrame() => outputParameters.time = (int)(gameTime += Clock.Delta);

    protected override bool Answered(CharacterGameCommand command, string? param) => command == CharacterGameCommand.Complete;

    void OnTargetInteract(InputType inputType, InteractableObject touched)
    {
        if (inputType != InputType.MouseDown || touched.Object.Get<HiddenObject3DGameTarget>() is not { } target) return;
        if (targetsLeft.Remove(target))
        {
            SendCommand(CharacterGameCommand.RightReaction);
            (target.Object.Get<ParabolicMoveEffect>() ?? target.Object.Add<ParabolicMoveEffect>()).MoveTo(FinalPoint.Position, 1, 1);
        }
        else
        {
            outputParameters.userWrongCount++;
            SendCommand(CharacterGameCommand.WrongReaction);
        }
    }
}
