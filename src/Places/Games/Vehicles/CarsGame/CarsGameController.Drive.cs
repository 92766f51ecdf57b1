/*
 * Carries one try from the horn to its result. StartRace gives the laid cards to the player's car
 * and, in a game for two, sends the other car off as well; from then on the cars' events decide
 * what happens. Their handlers lead to EndDrive, where finished lets only the first ending count.
 * EndRound then waits, and either closes the block or has ResetRound prepare the next try.
 * StartRace does nothing while inited or finished is set, so a new drive needs ResetRound first.
 */
using Game.Effects.Cameras;
using Places.Games.Vehicles.Shared.Town;

namespace Places.Games.Vehicles.CarsGame;

// The drive, and how it ends.
public sealed partial class CarsGameController
{
    static readonly string[] Detours = [Voices.Cars_again_1, Voices.Cars_again_2, Voices.Cars_again_3];

    List<CarsGameDirection> playerRoute = [];
    CarsGameCar playerCar = null!;
    /// <summary>
    /// told is set by Answered once the final speech has been played, and EndRound waits for it
    /// after a win.
    /// </summary>
    bool firstCommand = true, routeIsRight, told;

    /// <summary>The postman drives as these cards say.</summary>
    public void StartRace(IReadOnlyList<CarsGameDirection> route)
    {
        if (inited || finished) return;
        // A null route only takes the hint signs away.
        ShowHintRoute(null);
        Board();
        PlaySoundOneShot(RaceStartSound);
        // The level's opening command goes in front, so two cards make a route of three commands.
        playerRoute = [Level.RightRoute[0], .. route];
        inited = true;
        playerCar = Listen(Level.PlayerCar);
        // Has to run before RouteIsCorrect, which asks this car whether it can finish.
        playerCar.Init(playerRoute, playerCar: true, Level.Character?.Object.Get<CharacterAnimationController>());
        routeIsRight = RouteIsCorrect();
        // Only the other car's arrival matters: it ends the drive as lost, while its crashes and
        // missing commands aren't listened to here.
        if (gameMode == CarsGameMode.MultiPlayer && Level.EnemyCar?.Get<CarsGameCar>() is { } other)
        {
            other.Level = Level;
            other.FinishReached -= OnFinishReached;
            other.FinishReached += OnFinishReached;
            other.Init([.. Level.EnemyCarRoute], playerCar: false, null);
        }
        // With a wrong route the camera keeps its present view.
        if (!routeIsRight) return;
        (FollowCamera.Follow, FollowCamera.Distance) = (playerCar.Object, Level.FollowCamera!.Position - Level.PlayerCar.Position);
        CCamera.SetState(CameraType.ZoomInScene, needSave: true, 1);
    }

    /// <summary>
    /// The same car drives again in the next try, so each handler is taken off before it is added;
    /// otherwise one event would be handled twice.
    /// </summary>
    CarsGameCar Listen(SceneObject of)
    {
        var car = of.Get<CarsGameCar>()!;
        car.Level = Level;
        car.CommandExecute -= OnCommandExecute;
        car.CommandExecute += OnCommandExecute;
        car.CommandFinished -= OnCommandFinished;
        car.CommandFinished += OnCommandFinished;
        car.FinishReached -= OnFinishReached;
        car.FinishReached += OnFinishReached;
        car.CommandsDepleted -= OnCommandsDepleted;
        car.CommandsDepleted += OnCommandsDepleted;
        car.Crashed -= OnCrashed;
        car.Crashed += OnCrashed;
        return car;
    }

    /// <summary>Alone any way to the door is good. With another car there is only one.</summary>
    bool RouteIsCorrect()
    {
        if (gameMode == CarsGameMode.SinglePlayer) return playerCar.CanFinish();
        // Cards after the right route do no harm: if it has four commands, a drive of six passes
        // when its first four agree, and a drive of three fails.
        if (playerRoute.Count < Level.RightRoute.Count || !playerRoute.Take(Level.RightRoute.Count).SequenceEqual(Level.RightRoute)) return false;
        playerRoute = [.. Level.RightRoute];
        return true;
    }

    /// <summary>
    /// The opening command has no card on the envelope, so the cards aren't told of it.
    /// </summary>
    void OnCommandExecute((CarsGameDirection Direction, bool Ok) step)
    {
        if (!firstCommand) CommandExecute.Send(step);
    }

    /// <summary>
    /// A successful opening command is swallowed here. A failed one is passed on like any other and
    /// ends the drive.
    /// </summary>
    void OnCommandFinished((CarsGameDirection Direction, bool Ok) step)
    {
        if (firstCommand && step.Ok)
        {
            firstCommand = false;
            return;
        }
        firstCommand = false;
        CommandFinished.Send(step);
        if (!step.Ok) EndDrive(won: false, withSound: false);
    }

    void OnFinishReached(CarsGameCar car) => EndDrive(won: car == playerCar && routeIsRight, withSound: true);

    void OnCommandsDepleted((CarsGameCar Car, CarsGameLevelElementRoad? LastRoad) drive)
    {
        // EndDrive would ignore a second ending by itself, but the question sign below would still
        // appear.
        if (finished) return;
        EndDrive(won: false, withSound: false);
        if (drive.LastRoad is null) return;
        ShowAt(QuestionSign, drive.LastRoad.Object.Position);
        QuestionSign.Active = true;
        QuestionSign.Get<CarsGameBumpEffect>()?.Bump(2);
    }

    void OnCrashed() => EndDrive(won: false, withSound: false);

    /// <summary>A drive ends once, whatever happens afterwards.</summary>
    void EndDrive(bool won, bool withSound)
    {
        if (finished) return;
        finished = true;
        if (won && Level.EndGameEffect is { } party)
        {
            party.Active = true;
            party.Get<ParticleSource>()?.Play();
        }
        if (withSound) PlaySoundOneShot(won ? WinSound : LoseSound);
        if (won) Level.Object.GetBelow<Resident>()?.TakeMail(playerCar.Object);
        else SetValue(Comfort, playerCar.crashed ? Voices.Cars_crash : Detours[currentRound % Detours.Length]);
        // Cleared before the command goes out, so that an answer to it can't be wiped away.
        told = false;
        SendCommand(won ? CharacterGameCommand.FinishGame : CharacterGameCommand.WrongReaction);
        StartRoutine(EndRound(won));
    }

    /// <summary>
    /// After a loss one try is used up. With three rounds, the first two losses lead to ResetRound
    /// and the third leaves the block.
    /// </summary>
    IEnumerator<Wait> EndRound(bool won)
    {
        yield return Wait.Seconds(RoundEnd);
        // The story is told to its end.
        if (won) yield return Wait.Until(() => told);
        if (won)
        {
            GameCanvas.Active = false;
            ExitBlock(true);
            yield break;
        }
        outputParameters.userWrongCount++;
        roundsLeft--;
        tries++;
        if (roundsLeft > 0)
        {
            // Raised only when another try follows, so it stays a valid index into the rounds of
            // the output parameters.
            currentRound++;
            ResetRound();
            yield break;
        }
        GameCanvas.Active = false;
        // An easier town follows.
        outputParameters.LeadsOn = true;
        ExitBlock(false);
    }

    void ResetRound()
    {
        (inited, finished, firstCommand) = (false, false, true);
        LifesCounter?.SetProgress(roundsLeft);
        playerCar.ResetState();
        Level.EnemyCar?.Get<CarsGameCar>()?.ResetState();
        QuestionSign.Active = false;
        // Lays out the hints anew through ShowHintRoute, which refuses while inited is set; that
        // is why the flags are cleared first.
        UI.Reset();
        CCamera.SetState(CameraType.Static, needSave: true, 0);
        Silence.Restart();
    }
}
