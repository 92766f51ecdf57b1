namespace Places.Games.Arcade.FlyHeroGame.Air;

/// <summary>A basket full of stars. When he touches it, they fly out and wait in the air ahead of him.</summary>
public sealed class FlyHeroGameTreasureChest : Component, IClipEvents
{
    const string open = "Open";
    const float step = 0.7f;

    readonly List<Vector3> aimPositions = [];
    Animator? animator;
    int spawnCount;

    public SceneObject itemStartPosition { get; set; } = null!;
    public SceneObject itemDefaultAimPosition { get; set; } = null!;
    public List<Template> items { get; set; } = [];
    public int itemsMin { get; set; } = 10;
    public int itemsMax { get; set; } = 15;
    public Template? openEffect { get; set; }
    public bool IsOpen { get; private set; }

    public override void OnWake()
    {
        animator = Object.Get<Animator>();
        for (var i = -3; i <= 3; i++)
            for (var j = 0; j <= 2; j++) aimPositions.Add(new Vector3(i + World.Luck.Float() * 0.5f, j + World.Luck.Float() * 0.5f, 0) * step);
        World.Luck.Shuffle(aimPositions);
    }

    public void Open()
    {
        IsOpen = true;
        animator?.Fire(open);
    }

    public void OnClipEvent(ClipEvent happened) => AnimatorEvent(happened.Name);

    public void AnimatorEvent(string message)
    {
        if (message != open) return;
        spawnCount = World.Luck.Int(itemsMin, itemsMax);
        StartRoutine(Spawn());
        ServiceLocator.Resolve<EffectsPlayerService>()?.CreateEffect(openEffect, itemStartPosition.Position, autoRemove: true);
    }

    IEnumerator<Wait> Spawn()
    {
        while (spawnCount > 0)
        {
            for (var count = Math.Min(World.Luck.Int(0, 3), spawnCount); count > 0; count--, spawnCount--)
            {
                var item = World.Luck.Of(items).Create(Object.Parent);
                item.Position = itemStartPosition.Position;
                item.Get<FlyHeroGameObstacle>()?.MoveTo(itemDefaultAimPosition.Position + aimPositions[^1]);
                aimPositions.RemoveAt(aimPositions.Count - 1);
            }
            yield return Wait.Seconds(World.Luck.Float(0.03f, 0.1f));
        }
    }
}
