using Game.Input.Pads;
using Places.Games.Learning.Shared;

namespace Places.Games.Learning.ChoiceGame;

// What the child taps, and how a round ends.
public sealed partial class ChoiceGameController
{
    void OnPadClicked(PadController pad)
    {
        if (!started) return;
        LookAt(pad);
        tutorialFinished = true;
        ChildActed();
        if (pad.interactType != PadInteractType.Default) return;
        var thing = ThingOn(pad);
        SetValue(Word, thing.Line(Russian));
        if (pad.skinId > 0) Right(pad, thing);
        else Wrong(pad);
        // A pad that can be pushed would lose its mark at the next tap.
        pad.showPushEffect = false;
    }

    void LookAt(PadController pad)
    {
        if (Camera.Main is not { } eye) return;
        var place = pad.Object.Position;
        LookTarget.Position = eye.FromView(new(place.X / Screen.Width, place.Y / Screen.Height, eye.ToView(TargetAnchor.Position).Z));
    }

    static Shared.Thing ThingOn(PadController pad) => Things.All.First(thing => thing.Picture == pad.content.Picture!.Name);

    void Right(PadController pad, Shared.Thing thing)
    {
        Now.userRightCount++;
        pad.Animate(PadAnimationType.Right, 0, 1);
        pad.SetSkinType(PadInteractType.Right);
        pad.content.Tint = Color.White.Fade(0.25f);
        Cart.Load(thing, pad.content);
        if (!Missing.Any()) (started, levelWasComplete) = (false, true);
        PlaySoundOneShot(CorrectSound);
        SendCommand(CharacterGameCommand.RightReaction);
    }

    void Wrong(PadController pad)
    {
        Now.userWrongCount++;
        pad.Animate(PadAnimationType.Wrong, 0, 1);
        pad.SetSkinType(PadInteractType.Wrong);
        PlaySoundOneShot(WrongSound);
        SendCommand(CharacterGameCommand.WrongReaction);
    }

    protected override bool Answered(CharacterGameCommand command, string? param)
    {
        switch (command)
        {
            case CharacterGameCommand.StartGame:
                tutorialFinished = true;
                return false;
            case CharacterGameCommand.StartRound:
                BeginRound();
                return false;
            case CharacterGameCommand.RightReaction or CharacterGameCommand.WrongReaction:
                CheckRound();
                return false;
            case CharacterGameCommand.LongPauseHint:
                Silence.Wait();
                return false;
            case CharacterGameCommand.FinishGame:
                ExitBlock(true);
                return true;
            case CharacterGameCommand.Timeout:
                ExitBlock(false);
                return true;
            default: return false;
        }
    }

    void CheckRound()
    {
        if (levelWasComplete) FinishRound();
    }

    void FinishRound()
    {
        levelWasComplete = false;
        Now.success = true;
        round++;
        progress?.SetProgress(round);
        if (round == rounds.Count)
        {
            GameOver();
            return;
        }
        HidePads();
        SetReplics();
        SendCommand(CharacterGameCommand.StartRound);
    }

    void BeginRound()
    {
        if (started || levelWasComplete) return;
        InitRound();
        tutorialFinished = true;
    }

    void HidePads()
    {
        tutorialFinished = false;
        PlaySoundOneShot(HideUnitsSound);
        foreach (var pad in padControllers.Where(pad => pad.Object.Active)) pad.Move(PadMoveType.ZoomOut, World.Looks.Float(0, 0.5f));
    }

    public void GameOver()
    {
        started = false;
        HidePads();
        PlayEndGameEffect();
        SendCommand(CharacterGameCommand.FinishGame);
    }
}
