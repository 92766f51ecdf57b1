namespace Places.Games.Learning.CubesGame;

// What the caterpillars do when a task is solved, and at the end.
public sealed partial class AdditionGameController
{
    void ShowResult()
    {
        if (!solved) return;
        solved = false;
        // Now only one caterpillar is left: the signs and digits of the task would say something wrong about it.
        foreach (var thing in new[] { Plus, Minus, numberImages[0], numberImages[1] }) thing.Active = false;
        if (Adds)
        {
            // The first one lets go of its head and holds on to the other's tail.
            firstNumber.SetNumber(firstTaskNumber, prefix: secondTaskNumber);
            firstNumber.Object.Place = int.MaxValue;
            firstNumber.MoveTo(places.SecondBar + new Vector3(secondNumber.GetWidth(), 0, 0), () => PlaySoundOneShot(FallSound));
        }
        else
        {
            secondNumber.SetNumber(secondTaskNumber, prefix: answerNumber);
            secondNumber.Object.Place = int.MaxValue;
            secondNumber.MoveTo(places.FirstBar + new Vector3(elementWidth * answerNumber, -elementWidth, 0));
            After(0.7f, HideRest);
        }
        After(3, EndRound);
    }

    /// <summary>A leaf bends over what is taken away; when it rises again, nobody is there.</summary>
    void HideRest()
    {
        var leaf = TasksParent.AddImage(Pictures.HidingLeaf);
        var width = secondNumber.GetWidth();
        leaf.Box.Size = new(width + 70, elementWidth * 2 + 50);
        leaf.Object.LocalPosition = places.FirstBar + new Vector3(elementWidth * (answerNumber - 0.5f) + width / 2, -elementWidth / 2, 0);
        leaf.Object.LocalScale = new(1, 0, 1);
        PlaySoundOneShot(Media.Find<Sound>(Sounds.Rustle));
        leaf.Object.ScaleTo(1, 0.4f).Ease(Ease.BackOut);
        After(0.8f, () =>
        {
            firstNumber.SetNumber(answerNumber);
            secondNumber.Object.Active = false;
            leaf.Object.ScaleTo(new Vector3(1, 0, 1), 0.4f).Ease(Ease.BackIn).Then(() => leaf.Object.Destroy());
        });
    }

    /// <summary>Some air comes over the leaf, and the caterpillars flutter in it.</summary>
    public void Blow()
    {
        foreach (var bar in numberObjects) if (!bar.isDragging) bar.Object.PunchTurn(new Vector3(0, 0, 3), 0.7f);
    }

    /// <summary>Each piece of each caterpillar flies away with wings of its own.</summary>
    public void BecomeButterflies()
    {
        foreach (var thing in new[] { Plus, Minus, Equal, AnswerField.Object }) thing.Active = false;
        foreach (var image in numberImages) image.Active = false;
        PlaySoundOneShot(Media.Find<Sound>(Sounds.Whoosh_1));
        PlaySoundOneShot(Media.Find<Sound>(Sounds.Sparkle));
        PlayEndGameEffect();
        foreach (var bar in numberObjects)
        {
            if (!bar.Object.Active) continue;
            for (var i = 0; i < bar.Number; i += 2) Butterfly.Put(TasksParent, bar.Object.LocalPosition + new Vector3(elementWidth * i, 0, 0));
            bar.Object.Active = false;
        }
    }
}
