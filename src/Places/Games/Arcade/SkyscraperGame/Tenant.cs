using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.SkyscraperGame;

/// <summary>Somebody who lives on a floor. When it has landed, the shutters fly open and he leans out to see what has happened.</summary>
public sealed class Tenant : Component
{
    SkyscraperGameElement floor = null!;
    bool looks;

    /// <summary>He himself, with his feet on the window sill.</summary>
    public SceneObject Body { get; set; } = null!;
    public IReadOnlyList<SceneObject> Shutters { get; set; } = [];
    /// <summary>What one hears from him.</summary>
    public string Voice { get; set; } = "";

    public override void OnWake()
    {
        floor = Object.Get<SkyscraperGameElement>()!;
        floor.OnPlaced += LookOut;
        Body.Active = false;
    }

    public override void OnDestroyed() => floor.OnPlaced -= LookOut;

    void LookOut(SkyscraperGameElement landed)
    {
        if (looks) return;
        looks = true;
        for (var i = 0; i < Shutters.Count; i++) Shutters[i].Value(1, -0.85f, 0.35f, Open(Shutters[i])).Ease(Ease.BackOut);
        After(0.25f, () =>
        {
            Body.Active = true;
            Body.LocalScale = new(0.5f, 0.1f, 1);
            Body.ScaleTo(1, 0.5f).Ease(Ease.BackOut);
            Object.PlayOnce(Voice);
        });
    }

    /// <summary>A shutter gets narrow, and comes out on the other side of its hinge.</summary>
    static Action<float> Open(SceneObject shutter)
    {
        var side = MathF.Sign(shutter.LocalScale.X);
        return width => shutter.LocalScale = new(side * width, 1, 1);
    }

    /// <summary>Is glad with the others.</summary>
    public void Cheer()
    {
        if (looks) Body.PunchMove(new(0, 0.16f, 0), World.Looks.Float(0.5f, 0.8f));
    }
}
