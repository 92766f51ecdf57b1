using Game.Audio;
using Game.Ui;

namespace Game.Edu.Flow;

/// <summary>Begins the exercise of the current block: it chooses the rules by their name.</summary>
public sealed class EduInitializer : ComponentService, IStateStart
{
    public void StartState() => AddGameController(ServiceLocator.Resolve<Director>()?.GetCurrentEduGameModel());
    public void StopState() { }

    public void AddGameController(EduGameModel? model)
    {
        if (model is null)
        {
            Fail("EDUInitializer: initialize data is null");
            return;
        }
        if (string.IsNullOrEmpty(model.template))
        {
            Fail($"The exercise \"{model.gameName}\" has no template. Is it in media/Edu/Catalogue?");
            return;
        }
        model.layout ??= [];
        if (model.layout.GetValueOrDefault($"{LayoutParam.Mechanics}") is { } board && $"{board}" != model.template)
        {
            Fail($"The exercise \"{model.gameName}\" has the template {model.template}, but its board is for {board}");
            return;
        }
        // The letters and digits that are seen are English.
        ServiceLocator.Resolve<LocalizationService>()?.DebugEduGameRunning = true;
        Log.Info($"EDUL run game controller {model.gameName} {model.template}");
        Func<EduBaseGameController>? rules = model.template switch
        {
            nameof(TemplateType.Tap) => () => Object.Add<EduTapCorrectGameController>(),
            nameof(TemplateType.Drag) => () => Object.Add<EduDragToCountGameController>(),
            nameof(TemplateType.DrawLine) => () => Object.Add<EduLineCorrectGameController>(),
            _ => null
        };
        if (rules is null)
        {
            Fail($"EduInitializer, unknown template {model.template}");
            return;
        }
        var shared = ServiceLocator.Resolve<EduInjectionService>()!;
        shared.InitDefault(model.gameName ?? "");
        if (Director.EduGameReplayMode)
        {
            Replay(model, shared);
            return;
        }
        var controller = rules();
        shared.InitGameController(controller);
        GameResultService.PrepareFor(CharacterNamesEnum.Zimble);
        controller.InitData(model);
    }

    /// <summary>For testers. The recording names the exercise itself.</summary>
    void Replay(EduGameModel model, EduInjectionService shared)
    {
        if (model.template != $"{TemplateType.Drag}")
        {
            Fail("replay support for EduDragToCountGameController only");
            return;
        }
        var controller = Object.Add<EduDragToCountReplayController>();
        shared.InitGameController(controller);
        ServiceLocator.Resolve<EduReplayManager>()?.InitReplay(controller);
    }

    /// <summary>Nothing can be played, so the child goes on.</summary>
    static void Fail(string why)
    {
        Log.Error(why);
        EduBaseGameController.LeaveBlock(Director.CurrentBlock);
    }
}
