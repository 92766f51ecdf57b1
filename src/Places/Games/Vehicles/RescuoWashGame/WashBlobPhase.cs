namespace Places.Games.Vehicles.RescuoWashGame;

/// <summary>A phase in which a tool visits the blobs of foam. It ends before the last one: nobody has to search for it.</summary>
public abstract class WashBlobPhase : WashGamePhase
{
    const float Enough = 0.85f;

    int currentForthCount, targetForthCount;
    bool complete;

    protected IReadOnlyList<WashGame_frothInstance> frothInstances { get; private set; } = [];

    public void Init(IReadOnlyList<WashGame_frothInstance> frothInstances) => (this.frothInstances, targetForthCount) = (frothInstances, frothInstances.Count);

    protected abstract WashTool Tool { get; }
    /// <summary>Does to a blob what the tool would have done.</summary>
    protected abstract void Finish(WashGame_frothInstance blob);
    /// <summary>A second later.</summary>
    protected virtual void Tidy() { }

    public override void StartPhase()
    {
        if (frothInstances.Count == 0)
        {
            OnPhaseComplete.Send();
            return;
        }
        Tool.Show();
        Prepare();
        ShowHint(10);
    }

    protected abstract void Prepare();

    protected void Count(string log)
    {
        currentForthCount++;
        Log.Info($"{log}: forth complete {currentForthCount}");
        if (complete || currentForthCount < (int)(targetForthCount * Enough)) return;
        complete = true;
        StartRoutine(CompleteRoutine());
    }

    IEnumerator<Wait> CompleteRoutine()
    {
        hintController.SetActive(false);
        source.PlayOnce(completeClip);
        Tool.Hide();
        foreach (var blob in frothInstances) if (blob.IsInteractive) Finish(blob);
        yield return Wait.Seconds(1);
        Tidy();
        OnPhaseComplete.Send();
    }
}
