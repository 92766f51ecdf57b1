namespace Places.Garden.Props;

// What a script starts in the garden with InitActivatedObjectTask. Each runs on by itself.

/// <summary>Any number shakes the tree.</summary>
public sealed class ShakeTreeController : Component, INodeActivated
{
    public void Init(float num)
    {
        Object.Get<Animator>()?.Fire("Shake");
        Object.PlayOnce(Sounds.Rustle);
    }
}

/// <summary>An apple with a bite out of it, whatever the number is.</summary>
public sealed class EatableAppleController : Component, INodeActivated
{
    public SceneObject HalfEaten { get; set; } = null!;

    public void Init(float num)
    {
        HalfEaten.Active = true;
        Object.Get<Model>()?.Enabled = false;
    }
}

/// <summary>Flowers come up one after the other, each time in another order.</summary>
public sealed class AppearingFlowersController : Component, INodeActivated
{
    public SceneObject[] flowers { get; set; } = [];

    public void Init(float num)
    {
        if (num != 0) return;
        ArrayUtil.Shuffle(flowers);
        StartRoutine(Appear());
    }

    IEnumerator<Wait> Appear()
    {
        foreach (var flower in flowers)
        {
            flower.Active = true;
            flower.Get<BumpEffect>()?.Bump();
            yield return Wait.Seconds(0.1f);
        }
    }
}
