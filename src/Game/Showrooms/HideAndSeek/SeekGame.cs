using Game.Graph;
using Game.Effects;

namespace Game.Showrooms.HideAndSeek;

/// <summary>The rules: where Red hides, what a touch means, when to help. The game itself never speaks; it sends commands to the graph.</summary>
sealed class SeekGame : Component, IGraphCallback
{
    const float HintAfter = 7;

    int _hiding = -1;
    float _waited;
    bool _asks, _idle;

    public List<Bush> Bushes { get; set; } = [];
    public SeekFriend Red { get; set; } = null!;

    public override void OnStart()
    {
        foreach (var bush in Bushes) bush.Touched = Guess;
        Hide();
        SendCommand("StartGame");
    }

    void SendCommand(string command)
    {
        var owner = Object.Get<GraphOwner>()!;
        owner.Board.Set("externalCommand", command);
        owner.Restart();
        _idle = command == "Idle";
    }

    public void OnCommandFinish(string command, string? param = null)
    {
        if (command == "RightReaction")
        {
            Hide();
            SendCommand("StartRound");
        }
        else SendCommand("Idle");
    }

    /// <summary>Chooses a bush, never the same one twice in a row.</summary>
    void Hide()
    {
        _hiding = (_hiding + World.Luck.Int(1, Bushes.Count)) % Bushes.Count;
        Object.Get<Blackboard>()!.Set("Bush", Bushes[_hiding].Object);
        Red.Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(Sounds.Whoosh_2), 0.5f);
        var behind = Bushes[_hiding].Object.Position + new Vector3(0, 0, 0.42f);
        Red.Duck(behind, () =>
        {
            Bushes[_hiding].Rustle();
            (_asks, _waited) = (true, 0);
        });
    }

    void Guess(Bush bush)
    {
        bush.Rustle();
        if (!_asks) return;
        _waited = 0;
        Hint.Hide();
        if (bush != Bushes[_hiding]) { SendCommand("WrongReaction"); return; }
        _asks = false;
        Red.Rise();
        var confetti = new SceneObject("Confetti") { Position = bush.Object.Position + new Vector3(0, 0.9f, 0), LocalScale = new(0.25f) };
        confetti.Add<ParticleSource>(p => { Recipes.Confetti(p); p.RemovesItself = true; });
        Red.Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(Sounds.Win), 0.5f);
        SendCommand("RightReaction");
    }

    public override void OnFrame()
    {
        if (!_asks || !_idle || (_waited += Clock.Delta) < HintAfter) return;
        _waited = 0;
        Bushes[_hiding].Rustle();
        Hint.Show(Bushes[_hiding].Object);
        SendCommand("LongPauseHint");
    }
}
