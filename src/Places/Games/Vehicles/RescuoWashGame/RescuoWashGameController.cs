using Places.Games.Vehicles.Shared.Cars;
using Places.Games.Vehicles.Shared.Saves;

namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>The child's own car comes muddy, is washed in three phases, shines, and drives away.</summary>
public sealed class RescuoWashGameController : GameBaseController
{
    readonly WashGameOutputParameters record = new();
    WashGame_carData carInstance = null!;
    Animator carAnim = null!, highlightAnim = null!;
    SceneObject clearEffect = null!;
    RescuoGameResultFactory resultFactory = null!;
    Rescuo_carDetailsFactory carDetailsFactory = null!;
    int carNumber, currentPhaseCompleteCount = -1, targetPhaseCompleteCount = 3;
    Picture[] detailSprites = [];

    /// <summary>Soaping, clearing and flushing, in this order.</summary>
    public IReadOnlyList<WashGamePhase> phases { get; set; } = [];
    public SceneObject carParent { get; set; } = null!;
    public CarWashGame_carsData carsData { get; set; } = null!;
    /// <summary>The sounds of the car.</summary>
    public Speaker source { get; set; } = null!;

    /// <summary>How many phases are done.</summary>
    public int PhasesDone => Math.Max(0, currentPhaseCompleteCount);
    /// <summary>The car stands there, and the friends may greet.</summary>
    public bool Ready => currentPhaseCompleteCount >= 0;

    public override void Init()
    {
        base.Init();
        (resultFactory, carDetailsFactory) = (Object.Get<RescuoGameResultFactory>()!, Object.Get<Rescuo_carDetailsFactory>()!);
        PutCar(new SatelliteDataSaver_file().LoadGarage().targetCar);

        targetPhaseCompleteCount = phases.Count;
        foreach (var phase in phases) phase.OnPhaseComplete += StartNextPhase;
        ((WashGame_soaping)phases[0]).Init(carInstance.FrothInstances);
        ((WashGame_clearFroth)phases[1]).Init(carInstance.FrothInstances, carInstance.DirtTextures, carInstance.FrothTexture);
        ((WashGame_flushing)phases[2]).Init(carInstance.FrothTexture.Object);

        Report(StatEvent.StartModule);
        if (ServiceLocator.Resolve<BackButtonService>() is { } back) back.OnBackBtnClicked += OnClickBackBtnHandler;
        StartNextPhase();
    }

    void PutCar(RescuoCarConfig targetCar)
    {
        carNumber = targetCar.carNumber;
        var data = carsData.carsData[carNumber];
        carInstance = data.carPref.Create(carParent).Get<WashGame_carData>()!;
        detailSprites = [.. carInstance.DetailRends.Select((_, part) => carDetailsFactory.GetDetailSprite(carNumber, part, targetCar.detailsIndexes[part]))];
        for (var part = 0; part < detailSprites.Length; part++) carInstance.DetailRends[part].Picture = detailSprites[part];
        source.PlayOnce(data.moveInClip);
        (carAnim, highlightAnim, clearEffect) = (carInstance.Object.Get<Animator>()!, carInstance.HighlightAnim, carInstance.ClearEffect);
    }

    public override void OnDestroyed()
    {
        if (ServiceLocator.Resolve<BackButtonService>() is { } back) back.OnBackBtnClicked -= OnClickBackBtnHandler;
        foreach (var phase in phases) phase.OnPhaseComplete -= StartNextPhase;
        base.OnDestroyed();
    }

    public void StartNextPhase()
    {
        if (currentPhaseCompleteCount++ >= 0) SendCommand(CharacterGameCommand.RightReaction);
        if (currentPhaseCompleteCount != targetPhaseCompleteCount)
        {
            phases[currentPhaseCompleteCount].StartPhase();
            return;
        }
        Log.Info("WashGame: you win");
        highlightAnim.Object.Active = clearEffect.Active = true;
        highlightAnim.Fire("Animate");
        StartRoutine(Leave());
    }

    IEnumerator<Wait> Leave()
    {
        yield return Wait.Seconds(1);
        source.PlayOnce(carsData.carsData[carNumber].moveOutClip);
        carAnim.Fire("hide");
        yield return Wait.Seconds(1);
        Report(StatEvent.EndModule);
        if (ServiceLocator.Resolve<CallToActionService>() is { } invitation) invitation.Init(ShowResult);
        else ShowResult();
    }

    void ShowResult()
    {
        RefreshOutputData(true);
        ExitBlock(true);
    }

    /// <summary>The window after the wash wants a car also when bedtime has ended it.</summary>
    public override void RefreshOutputData(bool success)
    {
        if (!Ready) return;
        (record.carPref, record.recommendations) = (resultFactory.GetResult(carNumber, detailSprites), resultFactory.GetRecommendations(carNumber));
        foreach (var car in record.recommendations) car.instance.Get<RescuoView>()!.Init(carDetailsFactory.GetRandomSkin(car.contentId));
        Polish(record.carPref);
    }

    /// <summary>The car still shines when the child looks back at it.</summary>
    static void Polish(SceneObject car)
    {
        foreach (var (x, y, size, seconds) in new[] { (-130, 70, 74, 0.7f), (36, 128, 96, 0.9f), (150, 40, 64, 0.6f), (-40, 6, 54, 0.8f) })
        {
            var star = car.Children[0].AddImage(Pictures.Spark, x, y);
            (star.Box.Size, star.TakesTouches, star.Object.LocalScale) = (new(size), false, default);
            star.Object.ScaleTo(1, seconds).Ease(Ease.SineBoth).Delay(seconds).Loop(back: true);
        }
    }

    public override GameOutputParametersBase GetOutputParameters() => record;

    /// <summary>The wash goes on by itself, whatever the friends have said.</summary>
    protected override bool Answered(string command, string? param) => true;

    public void OnClickBackBtnHandler() => Report(StatEvent.BackButton);

    public override void OnAppFocus(bool focused) => Report(StatEvent.UserLeave, focused, "applicationFocus");
    public override void OnAppPause(bool paused) => Report(StatEvent.UserLeave, paused, "applicationPause");

    void Report(StatEvent happened, bool? status = null, string? eventType = null)
    {
        var report = new Dictionary<string, object?> { ["level_id"] = carNumber, ["moduleName"] = "wash" };
        if (status is not null) (report["status"], report["eventType"]) = (status, eventType);
        Statistics.SendEvent(happened, report);
    }
}
