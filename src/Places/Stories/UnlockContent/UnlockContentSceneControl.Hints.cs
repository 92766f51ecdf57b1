using Game.Parents;
using Game.Ui.Gifts;
using static Game.Script.CharacterGameCommand;

namespace Places.Stories.UnlockContent;

// What happens when the child touches nothing: four hints, then the next box opens by itself, or the first picture is chosen.
public sealed partial class UnlockContentSceneControl
{
    const int Hints = 4;

    static readonly string[]
        openBoxesHintsIdArray = [Voices.Init_UnlockContent_Games_Zimble_nu_chto_otkryvae, Voices.Init_UnlockContent_Adventures_Zimble_chto_tam_chto_tam],
        playGameHintsIdArray = [Voices.Init_UnlockContent_Games_Zimble_nu_davaj_zhe_poi, Voices.Init_UnlockContent_Games_Zimble_nazhimaj_na_igru],
        openBoxReactionIdArray =
        [
            Voices.Emotion_Amaze_Zimble_uh_ty, Voices.Emotion_Amaze_Zimble_uou, Voices.Emotion_Amaze_Zimble_uau, Voices.Init_UnlockContent_Games_Zimble_a_eto_interesno,
            Voices.Emotion_Interest_Zimble_ochen_kruto, Voices.Emotion_Interest_Zimble_tak_interesno
        ];

    Routine? longPauseRoutine;

    void WaitForChild()
    {
        longPauseRoutine?.Stop();
        longPauseRoutine = StartRoutine(LongPause());
    }

    string[] HintLines => clickableBoxes.Count == 0 ? playGameHintsIdArray : activeBoxes.Length == 1
        ? [.. openBoxesHintsIdArray, Voices.Init_UnlockContent_Adventures_Zimble_davaj_skoree_ra, Voices.Init_UnlockContent_Adventures_Zimble_davaj_skoree_ot]
        : [.. openBoxesHintsIdArray, openedBoxesCount == 0 ? Voices.Init_UnlockContent_Games_Zimble_nu_chto_kakuyu_pe : Voices.Init_UnlockContent_Games_Zimble_mozhet_sleduyushaya];

    IEnumerator<Wait> LongPause()
    {
        var (lines, last) = (HintLines, "");
        var target = clickableBoxes.Count > 0 ? clickableBoxes[0] : clickableBtns[0];
        blackboard.Set("HintTarget", target);
        yield return Wait.Seconds(4);
        for (var i = 0; i < Hints; i++)
        {
            yield return Wait.Seconds(10);
            // Nobody invites him to a game that doesn't begin any more.
            if (clickableBoxes.Count == 0 && DayLimitService.TooLateToOffer) break;
            last = World.Looks.Of([.. lines.Where(line => line != last)]);
            SendCommand(LongPauseHint, "hintClipName", last);
        }
        yield return Wait.Until(static () => !CharactersService.SomebodySpeaks);
        if (target.Get<UnlockContentSceneBox>() is { } box) box.OnInputHandler(InputType.MouseDown, null);
        else target.Get<UnlockContentOpenContentBtn>()!.ButtonClick();
    }
}
