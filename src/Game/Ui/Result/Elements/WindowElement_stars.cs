namespace Game.Ui.Result.Elements;

/// <summary>The stars that the child has won.</summary>
public sealed class WindowElement_stars : ResultWindowElement
{
    UIMover mover = null!;
    StarRow stars = null!;
    int starsCount;

    public static WindowElement_stars Create(StarRow row)
    {
        row.Object.Add<UIMover>();
        return row.Object.Add<WindowElement_stars>();
    }

    public override void OnWake() => (mover, stars) = (Object.Get<UIMover>()!, Object.Get<StarRow>()!);

    public void SetStarsCount(int value) => starsCount = Math.Clamp(value, 0, 3);

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive)) yield break;
        if (!isActive)
        {
            // The next window may show badges or a gift at the same place.
            stars.FlyAway();
            yield return Wait.Seconds(StarRow.Flight);
            stars.Clear();
            // Empty places would look as if the stars were lost.
            if (stars.Asleep.Object.Get<WindowElement_starsShadow>() is { } places) yield return Wait.For(places.SetActive(false));
            yield break;
        }
        for (var i = 0; i < starsCount; i++)
        {
            stars.Light(i);
            yield return Wait.Seconds(World.Looks.Float(0.15f, 0.5f));
        }
    }

    public override IEnumerator<Wait> MoveTo(Vector2 position)
    {
        mover.MoveUITo(position.X, position.Y, 1);
        yield return Wait.Seconds(mover.MoveTime);
        Object.StopMotion();
        SetPosition(position);
    }

    public override void SetPosition(Vector2 position) => mover.SetPos(position.X, position.Y);

    public override void Reset()
    {
        Object.StopMotion();
        stars.Clear();
    }
}

/// <summary>The dark places for all three stars.</summary>
public sealed class WindowElement_starsShadow : ResultWindowElement
{
    Effects.BumpEffect effect = null!;

    public override void OnWake() => effect = Object.Get<Effects.BumpEffect>()!;

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive)) yield break;
        if (isActive) Pop(effect);
        else Shrink(effect);
        yield return Wait.Seconds(0.1f);
    }

    public override void Reset() => Vanish(effect);
}
