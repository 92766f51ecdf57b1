using Places.Games.Vehicles.GrumboAppRace.Trucks;
using Places.Games.Vehicles.Shared.Saves;

namespace Places.Games.Vehicles.GrumboAppRace;

// From the finish line to the end of the block.
public sealed partial class GrumboAppRaceController
{
    /// <summary>From one late truck to the next.</summary>
    const float LateGap = 6;

    int currentFinishPlace, playerFinishPlace;

    /// <summary>What Zimble may shout when the child has won.</summary>
    public List<string> clipIds { get; set; } = [];
    /// <summary>The stage on which the friends dance.</summary>
    public SceneObject? backRend { get; set; }
    public List<SceneObject> fireWorks { get; set; } = [];
    public Sound? prizeClip { get; set; }
    public Sound? fireworkClip { get; set; }

    void Arrive(CarController truck, string who)
    {
        currentFinishPlace++;
        Log.Info($"GrumboAppRaceController: place = {currentFinishPlace}");
        Log.Info($"Grumbo: get place {who}");
        // A friend who has been waiting for the child must not creep to his place.
        truck.maxSpeed = MathF.Max(truck.maxSpeed, truck.finishSpeed);
        truck.Finish(finishGameController.GetNextFinishPlace().X);
    }

    void FinishBot(int i) => Arrive(bots[i], $"bot {i}");

    void FinishRace()
    {
        Arrive(car, "player");
        playerFinishPlace = currentFinishPlace;
        hintController.Disable();
        mainCamera.Priority = 8;
        gasBtn.Hide();
        TeleportBotToFinish();
        StartRoutine(End(first: finishGameController.PlaceCounter == 0));
    }

    /// <summary>Trucks that are far behind come forward out of sight, so that nobody has to wait for them.</summary>
    void TeleportBotToFinish()
    {
        var late = 0;
        for (var i = 0; i < bots.Count; i++)
        {
            if (bots[i].Object.Position.X >= finishGameController.LoosersPoint.X) continue;
            var truck = botPrefs[i].Create(finishGameController.loosersPoint);
            truck.LocalPosition = new(-LateGap * late++, 0, 0);
            bots[i].Object.Parent!.Destroy();
            bots[i] = truck.GetBelow<CarController>()!;
            bots[i].GameStarted();
            bots[i].maxSpeed *= 2;
            botDetectors[i] = bots[i].GetDetector()!;
            HookBot(i);
        }
    }

    IEnumerator<Wait> End(bool first)
    {
        if (first) SetValue("clipId", World.Luck.Of(clipIds));
        yield return Wait.Seconds(3);
        if (first)
        {
            backRend?.Active = true;
            SendCommand(CharacterGameCommand.Complete);
            yield return Wait.Seconds(0.5f);
            PlaySoundOneShot(prizeClip);
            PlayEndGameEffect();
            yield return Wait.Seconds(0.5f);
            for (var i = 0; i < fireWorks.Count; i++)
            {
                yield return Wait.Seconds(1);
                fireWorks[i].Active = true;
                if (i == 0) PlaySoundOneShot(fireworkClip);
            }
            yield return Wait.Seconds(4 - 0.5f * fireWorks.Count);
            // Who was touched while he cheered begins anew, but laughs first. The stars come with words of their own.
            yield return Bedtime.Soon(() => !CharactersService.InMidSentence && Host is not { KeepsScriptsWaiting: true });
        }
        else
        {
            // Otherwise the stars would come with words for a winner.
            Exclaim("GameOver");
            yield return Wait.Seconds(0.1f);
            yield return Wait.Until(static () => !CharactersService.SomebodySpeaks);
        }
        ExitBlock();
    }

    void ExitBlock()
    {
        Tell(StatEvent.EndModule, new() { ["startModuleTime"] = startModuleTime, ["endModuleTime"] = (float)Clock.Now, ["finishPlace"] = playerFinishPlace });
        callToActionSnapshot.Enabled = true;
        (ServiceLocator.Resolve<CallToActionService>() ?? new()).Init(() =>
        {
            hintController.Disable();
            model.trackSkin = model.trackSkin == Grumbo_trackSkin.Candy ? Grumbo_trackSkin.Lunapark : Grumbo_trackSkin.Candy;
            saver.SaveProgress(GarageRecords.Race, model);
            ExitBlock(true);
        });
    }

    /// <summary>The race is ended from outside, at bedtime: nothing asks for the gas any more.</summary>
    public override void RefreshOutputData(bool success)
    {
        hintController.Disable();
        gasBtn.Hide();
        car.GasBrakeRelease();
    }

    /// <summary>The friends dance until the block ends.</summary>
    protected override bool Answered(CharacterGameCommand command, string? param) => command == CharacterGameCommand.Complete;
}
