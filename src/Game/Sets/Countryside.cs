namespace Game.Sets;

/// <summary>
/// A background of hills on a fine day, for flat scenes that are 10.8 units high: <c>Countryside.Put();</c> Friends and things stand at z = 0, in front of it.
/// It needs the media of <see cref="Folders"/>.
/// </summary>
public static class Countryside
{
    /// <summary>The drawing orders from back to front. The things of the scene come after <see cref="Lawn"/>.</summary>
    public const int Sun = -100, Clouds = -95, Far = -90, Middle = -80, Lawn = -50;

    /// <summary>The y at which the lawn begins.</summary>
    public const float Edge = -1.6f;

    public static readonly string[] Folders = ["Pictures/Places", "Pictures/Nature"];

    public static Camera Put(bool sun = true)
    {
        var camera = new SceneObject("Camera") { Position = new(0, 0, -20) }.Add<Camera>(c => (c.Flat, c.FlatHeight, c.Backdrop) = (true, 10.8f, Backdrop.Sky));
        new SceneObject("Sky").Add<Sky>(s => s.Look = SkyLook.Day with { SunSize = 0 });

        if (sun) Touchable(Show(Pictures.Sun, new(-4.7f, 3.5f, 0), Sun), Sounds.Sparkle).TurnBy(new(0, 0, -360), 60).Ease(Ease.Linear).Loop();
        foreach (var (picture, x, y, size) in new[] { (Pictures.CloudBig, -1.5f, 3.7f, 1f), (Pictures.CloudLong, 5.6f, 2.6f, 0.9f), (Pictures.CloudSmall, 8.4f, 4.2f, 0.8f) })
        {
            var cloud = Show(picture, new(x, y, 0), Clouds, size);
            cloud.MoveBy(new(1.2f, 0, 0), 12 / size).Ease(Ease.SineBoth).Loop(back: true);
            Touchable(cloud, Sounds.Whoosh_1);
        }
        Show(Pictures.HillsFar, new(0, 1.6f, 0), Far);
        Show(Pictures.HillsMid, new(0, 0.3f, 0), Middle);
        Show(Pictures.Lawn, new(0, Edge + 0.6f, 0), Lawn);
        return camera;
    }

    /// <summary>Adds a picture to the background, behind everything at z = 0.</summary>
    public static SceneObject Show(string picture, Vector3 place, int order, float size = 1, SceneObject? under = null)
    {
        var thing = new SceneObject(picture, under) { LocalPosition = place with { Z = 10 }, LocalScale = new(size) };
        thing.Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(picture), order));
        return thing;
    }

    /// <summary>Makes a thing soft under a finger and gives it a sound.</summary>
    public static SceneObject Touchable(SceneObject thing, string sound)
    {
        thing.Add<BoxShape>();
        thing.Add<Springy>(s => s.Sound = Media.Find<Sound>(sound));
        return thing;
    }
}
