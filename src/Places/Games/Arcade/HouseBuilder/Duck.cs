namespace Places.Games.Arcade.HouseBuilder;

/// <summary>Her toy. It sleeps under the roof, on the smallest pillow of all, and nobody sees it until the roof jumps.</summary>
public sealed class Duck : Component
{
    const float Wide = 1.1f, High = 1;

    Sprite skin = null!;

    public static Duck Put(SceneObject room, Vector3 place)
    {
        var duck = new SceneObject("Duck", room) { Position = place };
        return duck.Add<Duck>();
    }

    public override void OnWake()
    {
        skin = Object.AddSprite(Pictures.BedDuck, 0, High / 2, 13);
        skin.DrawnSize = new(Wide, High);
        // It is small, and so is its voice.
        Object.Add<Speaker>(s => s.Pitch = 1.5f);
    }

    /// <summary>Out of the pillow and out of the picture.</summary>
    public void FlyAway()
    {
        skin.Order = 24;
        Quack();
        Object.TurnBy(new(0, 0, -540), 1.1f).Ease(Ease.Linear);
        Object.MoveBy(new(2.5f, 9, 0), 1.1f).Ease(Ease.QuadOut).Then(() => Object.Destroy());
    }

    public void GoToBed(Color pillow)
    {
        var cloth = Object.AddSprite(Pictures.Pillow, 0, 0.2f, 12);
        (cloth.DrawnSize, cloth.Tint) = (new(1.5f, 0.56f), pillow);
        skin.Object.LocalPosition += new Vector3(0, 0.32f, 0);
        skin.Object.Add<Breathing>(b => (b.Depth, b.Seconds) = (0.08f, 1.4f));
        Sleep();
    }

    public void Quack()
    {
        skin.Picture = Media.Find<Picture>(Pictures.BedDuck);
        skin.Object.Punch(0.3f, 0.5f);
        Object.PlayOnce(Sounds.Quack_2);
    }

    public void Sleep() => skin.Picture = Media.Find<Picture>(Pictures.BedDuckAsleep);
}
