namespace Places.Games.Learning.LettersGame;

// How the lines run is shown before each letter, and again to a child who is stuck.
public sealed partial class LettersGameController
{
    /// <summary>Lines for a child who does nothing, first for letters and then for digits.</summary>
    static readonly string[] ReplicsIds =
        [Voices.Game_Letters_Zimble_napishi_bukvu, Voices.Game_Letters_Zimble_bukvy_narisuj_n, Voices.Game_Letters_Zimble_napishi_cifru, Voices.Game_Letters_Zimble_cifry_narisuj_n];

    const float Step = 0.05f, Rest = 0.7f;

    Routine? demonstration;
    int shownLine;
    bool hurries;

    /// <summary>Where the next line of the demonstration begins. None when the child knows them all.</summary>
    public Vector3? NextShown => mustShowLetter && shownLine < totalRounds ? StartOf(shownLine + 1) : null;

    string[] HintLines => Unit.IsNumber ? ReplicsIds[2..] : ReplicsIds[..2];

    /// <summary>Shows all lines, one after the other. Then it's the child's turn.</summary>
    IEnumerator<Wait> ShowLetter()
    {
        for (shownLine = 1; shownLine <= totalRounds; shownLine++)
            foreach (var wait in ShowLine(shownLine)) yield return wait;
        mustShowLetter = hurries = false;
        NextLine();
    }

    /// <summary>Who touches the ice during the demonstration can't wait to write. He still sees all lines, but soon.</summary>
    void Hurry()
    {
        if (hurries) return;
        hurries = true;
        PlaySoundOneShot(drawLetter);
    }

    /// <summary>A brush goes along the line and paints it.</summary>
    IEnumerable<Wait> ShowLine(int picture)
    {
        Show(picture);
        var way = pictures[picture].Data!.Way();
        tutorialBrush.Active = true;
        for (var (at, painted) = (0f, -Step); at < way.Length; at += Clock.Delta * paintSpeed * (hurries ? 2.5f : 1))
        {
            // After a long frame there is more than one step to paint.
            for (; painted + Step <= at; painted += Step) PaintAt(painted + Step);
            tutorialBrush.Position = OnPage(way.At(at));
            yield return Wait.Frame;
        }
        PaintAt(way.Length);
        tutorialBrush.Position = OnPage(way.At(way.Length));
        tutorialBrush.Active = false;
        yield return Wait.Seconds(hurries ? Rest / 3 : Rest);

        void PaintAt(float distance)
        {
            var place = way.At(distance);
            painter.PaintCircle(place.X, place.Y, BrushRadius, tutorialColor);
        }
    }

    /// <summary>The child's next stroke ends it.</summary>
    IEnumerator<Wait> ShowLineAgain()
    {
        foreach (var wait in ShowLine(currentRound)) yield return wait;
        // The paint is gone again: it's the child who writes.
        Show(currentRound);
        demonstration = null;
    }

    void StopShowingLine()
    {
        if (demonstration is null) return;
        demonstration.Stop();
        demonstration = null;
        tutorialBrush.Active = false;
        Show(currentRound);
    }

    void SayTask()
    {
        Round.hints++;
        SendCommand(CharacterGameCommand.LongPauseHint2, HintLine, HintLines[0]);
    }

    void ShowLine()
    {
        Round.hints++;
        SendCommand(CharacterGameCommand.LongPauseHint2, HintLine, HintLines[1]);
        demonstration = StartRoutine(ShowLineAgain());
    }

    Vector3? StartOf(int picture) => pictures[picture].Data is { } line ? OnPage(line.Points[0].Deep()) : null;

    /// <summary>A place of the picture in the world.</summary>
    Vector3 OnPage(Vector3 place) => maskLayer.ToWorld(place - new Vector3(0.5f, 0.5f, 0));

    IEnumerable<Spot> OnScreen(BezierData line)
    {
        const int parts = 12;
        var way = line.Way();
        for (var part = 0; part <= parts; part++)
        {
            var place = way.At(way.Length * part / parts);
            yield return Spot.Of(() => Camera.Main?.ToScreen(OnPage(place)) ?? default);
        }
    }
}
