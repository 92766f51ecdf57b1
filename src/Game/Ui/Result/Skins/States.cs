using static Game.Ui.Result.ResultWindowElementType;

namespace Game.Ui.Result.Skins;

sealed class FinishGameState : ResultWindowState
{
    protected override IEnumerator<Wait> Show()
    {
        Place(VictoryLabel, LowLabelPos);
        Place(Stars, StarsPos);
        Set(StarsShadow, true);
        ShowVictoryLabel();
        yield return Set(Stars, true);
        windowContext.StartForceNextWindowTimer(0);
    }

    protected override IEnumerator<Wait> PrepareTo(ResultWindowType next)
    {
        if (next is ResultWindowType.GameBonus or ResultWindowType.GameResults or ResultWindowType.DrawGameResults or ResultWindowType.RewardBox)
        {
            Play(Sounds.Whoosh_2);
            // A drawing needs the whole height.
            var drawing = next == ResultWindowType.DrawGameResults;
            if (windowContext.ShowVictoryLabel) Move(VictoryLabel, drawing ? AwayPos : LabelPos);
            yield return Move(Stars, drawing ? AwayPos : next == ResultWindowType.GameResults ? ResultStarsPos : HighStarsPos);
            if (next == ResultWindowType.GameBonus) Set(VictoryLabel, false);
        }
        yield return Wait.Frame;
    }
}

sealed class BonusState : ResultWindowState
{
    protected override IEnumerator<Wait> Show()
    {
        Set(CloseBtn, true);
        Place(BonusLabel, LabelPos);
        yield return Set(BonusLabel, true);
        Set(GameBonus, true);
        Set(GetBtn, true);
        yield return Wait.Seconds(0.25f);
        Play(Sounds.Show);
    }

    protected override IEnumerator<Wait> PrepareTo(ResultWindowType next)
    {
        windowContext.GetElemByType(CloseBtn)!.Reset();
        Set(GameBonus, false);
        Set(GetBtn, false);
        yield return Wait.Seconds(1);
        if (next == ResultWindowType.GameResults) yield return Move(Stars, ResultStarsPos);
        yield return Set(BonusLabel, false);
        yield return Wait.Seconds(1);
    }
}

sealed class GameResultState : ResultWindowState
{
    protected override IEnumerator<Wait> Show()
    {
        Place(VictoryLabel, LabelPos);
        Place(Stars, ResultStarsPos);
        Place(ResultBtns, BtnsPos);
        ShowVictoryLabel();
        yield return Set(ResultBtns, true);
        windowContext.StartForceNextWindowTimer(3);
    }
}

/// <summary>Balloons and a friend who claps.</summary>
sealed class GameResultsState_hardGameLoop : ResultWindowState
{
    protected override IEnumerator<Wait> Show()
    {
        Set(BalloonFactory, true);
        yield return Set(ClappedZimble, true);
        yield return Set(GetBtn, true);
        windowContext.StartForceNextWindowTimer(3);
    }

    protected override IEnumerator<Wait> PrepareTo(ResultWindowType next)
    {
        yield return Set(ClappedZimble, false);
        Set(BalloonFactory, false);
    }
}

sealed class DrawGameResultState : ResultWindowState
{
    protected override IEnumerator<Wait> Show()
    {
        Set(DrawGameScreen, true);
        Place(ResultBtns, BtnsPos);
        yield return Wait.Seconds(2);
        yield return Set(GetBtn, true);
        windowContext.StartForceNextWindowTimer(3);
    }
}

sealed class EduSkillsState : ResultWindowState
{
    protected override IEnumerator<Wait> Show()
    {
        Play(Sounds.Whoosh_1);
        Place(VictoryLabel, LabelPos);
        ShowVictoryLabel();
        yield return Set(EduSkills, true);
        yield return Set(GetBtn, true);
        windowContext.StartForceNextWindowTimer(3);
    }

    protected override IEnumerator<Wait> PrepareTo(ResultWindowType next)
    {
        Set(GetBtn, false);
        yield return Set(EduSkills, false);
    }
}

sealed class EduBonusState : ResultWindowState
{
    protected override IEnumerator<Wait> Show() { yield return Set(Gift, true); }
}

sealed class SimpleRewardState : ResultWindowState
{
    protected override IEnumerator<Wait> Show() { yield return Set(SimpleReward, true); }

    protected override IEnumerator<Wait> PrepareTo(ResultWindowType next)
    {
        if (next == ResultWindowType.Video)
        {
            yield return Set(SimpleReward, false);
            yield return Move(Stars, ResultStarsPos);
        }
        yield return Wait.Frame;
    }
}

sealed class VideoRewardState : ResultWindowState
{
    protected override IEnumerator<Wait> Show()
    {
        yield return Set(VideoScreen, true);
        yield return Wait.Seconds(1);
        yield return Set(GetBtn, true);
    }

    protected override IEnumerator<Wait> PrepareTo(ResultWindowType next)
    {
        yield return Set(VideoScreen, false);
        yield return Set(GetBtn, false);
    }
}
