using Game.Audio;
using Game.Script.Hints;
using Game.Ui;

namespace Places.Games.Arcade.GroundScrollerGame;

// What the child's hands do, and what the game does when they rest.
public sealed partial class GroundScrollerGameController
{
    /// <summary>Metres in a physics step. A hand that lies still trembles by less than the first; who pulls the wrong way by more than the second falls.</summary>
    const float Still = 0.004f, Hard = 0.1f;
    /// <summary>Seconds for which a finger can rest before he stops.</summary>
    const float Rest = 0.3f;
    /// <summary>Metres a second with which nobody gets anywhere.</summary>
    const float Crawl = 0.25f;
    /// <summary>Seconds: so soon after the last stroke the hand shows the next one, and for so long he doesn't call again.</summary>
    const float Soon = 0.8f, Quiet = 10;

    float desiredRunSpeed, maxSpeed, speedDecrease, timeInSingleTouch;
    float timeFromLastHint, timeoutNoAction = 30;
    double lastTwoFingersMovedTime = double.MinValue, lastCall = double.MinValue;
    bool forcedFinishing1, forcedFinishing2, oneFingerMoved, twoFingersMoved, wasTwoFingerMove, strokeIsOver, firstDoubleMoveHintShown;
    int doubleDrags, dragSoundOneLastIndex, dragSoundTwoLastIndex, lastHelpReplicIndex;

    /// <summary>Metres a second. All that follow are speeds, too, or changes of speed in a second.</summary>
    public float runSpeed { get; set; } = 1;
    public float speedDecreaseOne { get; set; } = 3;
    public float speedDecreaseTwo { get; set; } = 7;
    /// <summary>While fingers rest on the ground.</summary>
    public float speedDecreaseTouch { get; set; } = 15;
    public float speedIncrease { get; set; } = 5;
    public float speedBackBorder { get; set; } = -1;
    public float speedForwardBorderOne { get; set; } = 3;
    public float speedForwardBorderTwo { get; set; } = 6;
    /// <summary>What a push with two fingers adds.</summary>
    public float speedForwardTwoIncrease { get; set; } = 10;
    /// <summary>After so many seconds in which the child hasn't moved him he runs by himself.</summary>
    public float timeoutNoActionMax { get; set; } = 30;
    public float timeFromLastHintMax { get; set; } = 10;

    /// <summary>Where the hand begins to pull, and how far it gets.</summary>
    public SceneObject hintPoint { get; set; } = null!;
    public float HintWay { get; set; } = 1.5f;
    /// <summary>Shows two hands.</summary>
    public UIHintWindow? hintWindow { get; set; }
    /// <summary>What he says with the hand, in turn, and with two of them.</summary>
    public List<string> hintReplics { get; set; } = [.. ReplicsIds];
    public string? hintReplicDouble { get; set; }
    public List<Sound> DragSoundsOne { get; set; } = [];
    public List<Sound> DragSoundsTwo { get; set; } = [];

    Vector3 HintEnd => hintPoint.Position - new Vector3(HintWay * moveDirection, 0, 0);
    /// <summary>A mouse has no second finger: there one counts as two.</summary>
    bool AsksForTwo => NeedDoubleDrag && !Hands.Hovers;

    void OnSynchronizedMove((Vector3 Movement, int Fingers) drag)
    {
        if (!gameActive || DrivesItself || ending || isFalling || isJumping || finishReached) return;
        var (move, fingers) = (drag.Movement.X * moveDirection, drag.Fingers);
        if (fingers == 1 && NeedDoubleDrag && Hands.Hovers) fingers = 2;
        desiredRunSpeed = Calc.MoveTowards(desiredRunSpeed, 0, (fingers == 0 ? speedDecrease : speedDecreaseTouch) * Clock.StepTime);
        if (fingers > 1 || fingers == 1 && !NeedDoubleDrag) HideHand();

        if (fingers > 1) PullWithTwo(move);
        else if (fingers == 1 && !NeedDoubleDrag) PullWithOne(move);
        else if (fingers == 0) (oneFingerMoved, twoFingersMoved, wasTwoFingerMove, timeInSingleTouch) = (false, false, false, 0);

        if (move > Hard && runSpeed > 1)
        {
            FallBack();
            return;
        }
        if (isTouchingBackObstacle && desiredRunSpeed < 0) (runSpeed, desiredRunSpeed) = (0, 0);
        runSpeed = Calc.MoveTowards(runSpeed, Math.Clamp(desiredRunSpeed, speedBackBorder, maxSpeed), speedIncrease * Clock.StepTime);
    }

    /// <summary>Each stroke back is a push, also when the fingers rub to and fro without leaving the glass.</summary>
    void PullWithTwo(float move)
    {
        lastTwoFingersMovedTime = Clock.Now;
        if (twoFingersMoved && move > Still) strokeIsOver = true;
        if (move == 0 || twoFingersMoved && !(strokeIsOver && move < -Still)) return;
        (twoFingersMoved, wasTwoFingerMove, strokeIsOver, timeInSingleTouch) = (true, true, false, 0);
        (maxSpeed, speedDecrease) = (speedForwardBorderTwo, speedDecreaseTwo);
        Wish(desiredRunSpeed - MathF.Sign(move) * speedForwardTwoIncrease, speedForwardBorderTwo);
        if (move > 0) return;
        doubleDrags++;
        PlayNext(DragSoundsTwo, ref dragSoundTwoLastIndex);
    }

    void PullWithOne(float move)
    {
        timeInSingleTouch += Clock.StepTime;
        if (wasTwoFingerMove) return;
        (maxSpeed, speedDecrease) = (speedForwardBorderOne, speedDecreaseOne);
        if (move != 0 || timeInSingleTouch > Rest) Wish(-move / Clock.StepTime, speedForwardBorderOne);
        if (!oneFingerMoved) PlayNext(DragSoundsOne, ref dragSoundOneLastIndex);
        (oneFingerMoved, twoFingersMoved) = (true, false);
    }

    void Wish(float speed, float most)
    {
        desiredRunSpeed = Math.Clamp(speed, speedBackBorder, most);
        if (MathF.Abs(desiredRunSpeed) > MathF.Abs(runSpeed)) runSpeed = desiredRunSpeed;
        // A finger that only lies there doesn't keep the help away.
        if (desiredRunSpeed > Crawl) (timeoutNoAction, timeFromLastHint) = (timeoutNoActionMax, timeFromLastHintMax - Soon);
    }

    void PlayNext(List<Sound> sounds, ref int last)
    {
        if (sounds.Count > 0) PlaySoundOneShot(sounds[last++ % sounds.Count]);
    }

    // ---- help ----

    void Help()
    {
        if (!AsksForTwo)
        {
            if (NeedDoubleDrag) HandBack();
            if (!Calc.Near(runSpeed, 0) || (timeFromLastHint += Clock.Delta) <= timeFromLastHintMax) return;
            timeFromLastHint = 0;
            ShowDrag(says: Clock.Now - lastCall > Quiet);
        }
        else if (Clock.Now - lastTwoFingersMovedTime > timeFromLastHintMax)
        {
            lastTwoFingersMovedTime = Clock.Now;
            ShowDrag(says: firstDoubleMoveHintShown);
            if (!firstDoubleMoveHintShown) SendCommand(CharacterGameCommand.SayHelp6);
            HandBack();
        }
    }

    /// <summary>In the second half it is the child's turn again.</summary>
    void HandBack() => (firstDoubleMoveHintShown, forcedFinishing1) = (true, false);

    void ShowDrag(bool says)
    {
        ShowHand(AsksForTwo
            ? new DragHintCommand(0, Camera.Main!.ToScreen(hintPoint.Position), Camera.Main.ToScreen(HintEnd), hintWindow, HintTypeEnum.DragMultiple)
            : new DragHintCommand(0, hintPoint, HintEnd));
        if (!says || isBeingInterrupted) return;
        lastCall = Clock.Now;
        var line = AsksForTwo ? hintReplicDouble : hintReplics[lastHelpReplicIndex++ % hintReplics.Count];
        if (line is not null && character.HasJustSaid(line)) return;
        _ = new ActionSpeak(character, line is null ? null : ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(line), priority: 50);
    }

    /// <summary>He runs by himself: before the second half only that far, then to the end.</summary>
    IEnumerator<Wait> AutoEnd()
    {
        HideHand();
        if (!firstDoubleMoveHintShown)
        {
            (forcedFinishing1, desiredRunSpeed) = (true, speedForwardBorderOne);
            yield break;
        }
        forcedFinishing2 = true;
        if (Passed < rangeToComplete)
        {
            desiredRunSpeed = speedForwardBorderOne;
            yield return Wait.Seconds(5);
        }
        if (!finishReached) desiredRunSpeed = speedForwardBorderTwo;
    }
}
