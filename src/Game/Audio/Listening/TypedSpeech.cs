namespace Game.Audio.Listening;

/// <summary>For developers: the text that is typed into a small box counts as spoken. Enter or a pause ends it.</summary>
public sealed class TypedSpeech : SpeechListener
{
    const float Silence = 5;

    SceneObject? box;
    Delayed? silence;

    public override bool IsRecording => box.Alive() is not null;

    public override void StartRecording()
    {
        box = new("TypedSpeech", Object);
        box.Add<Canvas>(c => c.Order = 200);
        var paper = box.AddImage(Pictures.Panel);
        (paper.TakesTouches, paper.Filling) = (true, Filling.Sliced);
        paper.Box.Pin(0.5f, 1, 0, -24).Size = new(620, 110);
        var letters = paper.Object.AddLabel("", new() { Size = 48 }, Color.Of("#4B2A63"), 0, -50, 540, 70);
        paper.Object.Add<TextField>(field =>
        {
            field.Label = letters;
            field.Changed += Say;
            field.Finished += End;
        }).Typing = true;
        Say("");
    }

    void Say(string text)
    {
        silence?.Cancel();
        silence = After(Silence, () => End(text));
        OnPartialResult.Send(text);
    }

    void End(string text)
    {
        if (!IsRecording) return;
        silence?.Cancel();
        // Destroying the field also raises Finished, so the box is forgotten first.
        var done = box!;
        box = null;
        done.Destroy();
        OnFinalResult.Send(text);
        OnEndOfSpeech.Send();
    }
}
