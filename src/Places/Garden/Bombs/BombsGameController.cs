using Game.Script.Hints;

namespace Places.Garden.Bombs;

/// <summary>Bombs fly to their places and wait for a finger. 0 brings them, 1 bursts all that are left, 2 the next one.</summary>
public sealed class BombsGameController : Component, INodeActivated
{
    const float Flight = 0.5f, BetweenBursts = 0.2f;

    ICommand? tapHintCommand;
    int destroyIndex;

    public List<BombController> bombs { get; set; } = [];
    /// <summary>One for each bomb.</summary>
    public List<SceneObject> places { get; set; } = [];
    /// <summary>For the bombs that the game itself bursts.</summary>
    public List<Sound> destroySounds { get; set; } = [];
    /// <summary>Tells how many have burst.</summary>
    public Signal<int> OnBombDestroyed { get; set; } = new();
    public int bombsDestroyed { get; private set; }

    public override void OnStart()
    {
        foreach (var bomb in bombs) bomb.OnDestroy += Count;
    }

    public void Init(float num)
    {
        if (num == 0) StartRoutine(BringIn());
        if (num == 1) StartRoutine(BurstAll());
        if (num == 2 && Next is { } next) Burst(next);
    }

    BombController? Next => bombs.Find(static bomb => bomb.Alive() is { destroyed: false });

    IEnumerator<Wait> BringIn()
    {
        for (var i = 0; i < bombs.Count; i++)
        {
            if (bombs[i].Alive() is { destroyed: false } bomb)
            {
                bomb.Object.Active = true;
                bomb.Object.MoveTo(places[i].Position, Flight).Ease(Ease.ExpoOut);
            }
            yield return Wait.Seconds(Flight);
            ShowHint();
        }
    }

    /// <summary>A hand taps the first one that is whole, unless it does so already.</summary>
    public void ShowHint()
    {
        if (ParagraphsService.Runs(tapHintCommand) || Next is not { } bomb) return;
        tapHintCommand = new HintCommand(0, bomb.Object, true);
        ParagraphsService.Run(tapHintCommand);
    }

    void HideHint()
    {
        ParagraphsService.End(tapHintCommand);
        tapHintCommand = null;
    }

    IEnumerator<Wait> BurstAll()
    {
        foreach (var bomb in bombs)
        {
            if (bomb.Alive() is { destroyed: false }) Burst(bomb);
            yield return Wait.Seconds(BetweenBursts);
        }
    }

    void Burst(BombController bomb)
    {
        bomb.Init(0);
        if (destroyIndex < destroySounds.Count) Object.PlayOnce(destroySounds[destroyIndex++]);
    }

    void Count()
    {
        bombsDestroyed++;
        OnBombDestroyed.Send(bombsDestroyed);
        HideHint();
    }

    public override void OnDestroyed() => HideHint();
}
