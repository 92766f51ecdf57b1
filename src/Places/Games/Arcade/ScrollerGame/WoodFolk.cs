using System.Globalization;
using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.ScrollerGame;

/// <summary>What comes along on the way: those who sleep, rowan berries, and what he runs for.</summary>
static class WoodFolk
{
    const float Ground = -0.02f;

    /// <summary>They stand in a file, a line each.</summary>
    public static List<ScrollerGameObstacleInfo> Sleepers(SceneObject runner) =>
    [
        .. Media.Find<string>(Texts.Sleepers)!.Split('\n').Where(line => line.Length > 0 && line[0] != '#').Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            .Select(w => new ScrollerGameObstacleInfo(Sleeper(runner, w[0], Number(w[2]), new(Number(w[3]), Number(w[4])), Number(w[5]), w[6]), Number(w[1])))
    ];

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    public static readonly Template Berry = new("Rowan", () =>
    {
        var berry = new SceneObject("Rowan");
        var picture = berry.AddSprite(Pictures.Rowan, 0, 0, 6).Object;
        picture.LocalScale = new(SideScene.Pixel);
        picture.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (7, 0.03f, 1.6f));
        berry.Add<BoxShape>(b => (b.Trigger, b.Pickable, b.Size) = (true, false, new(0.4f, 0.5f, 0.6f)));
        berry.Add<ScrollerGamePrize>(p => (p.effectPlace, p.childToHide, p.removeEffect, p.effectScale) = (berry, picture, Bursts.Tap, 0.3f));
        return berry;
    });

    /// <summary>Drops of strawberry.</summary>
    public static readonly Template Juice = new("Juice", () =>
    {
        var juice = new SceneObject("Juice");
        juice.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Colors, p.Order) = (Media.Find<Picture>(Pictures.Ball), [Color.Of("#FF6B62"), Color.Of("#E8304A"), Color.Of("#FFB09A")], 50);
            (p.Bursts, p.Loop, p.Shape) = ([(0, 64)], false, EmitShape.Fan(360, 0.55f));
            (p.Speed, p.Drag, p.Pull, p.Life) = ((1.5f, 5.5f), 1.6f, new(0, -6, 0), (0.6f, 1.2f));
            (p.Size, p.SizeOverLife) = ((0.07f, 0.26f), Curve.Smooth((0, 0.5f), (0.2f, 1), (1, 0)));
        });
        juice.Add<Speaker>(s => s.Sound = Media.Find<Sound>(Sounds.Splash));
        return juice;
    });

    public static Template Strawberry(SceneObject runner) => new("Strawberry", () =>
    {
        var berry = new SceneObject("Strawberry");
        berry.AddSprite(Pictures.BigBerry, 0, -0.06f, 6).Object.LocalScale = new(SideScene.Pixel);
        berry.AddSprite(Pictures.BigBerryLeaf, 0, 1.08f, 7).Object.LocalScale = new(SideScene.Pixel);
        berry.AddSprite(Pictures.SleepSnow, 0, -0.06f, 11).Object.LocalScale = new(SideScene.Pixel);
        berry.Add<ScrollerGameStrawberry>(s => s.explosionEffect = new("Splash", () =>
        {
            new SceneObject("LeafHat").Add<LeafHat>(hat => hat.Wearer = runner);
            return Juice.Create();
        }));
        return berry;
    });

    static Template Sleeper(SceneObject runner, string picture, float width, Vector2 nose, float breath, string sound) => new(picture, () =>
    {
        var all = new SceneObject(picture);
        var bed = new SceneObject("Bed", all) { LocalPosition = new(0, Ground, 0) };
        var body = new SceneObject("Body", bed);
        body.AddSprite(picture, 0, 0, 8).Object.LocalScale = new(SideScene.Pixel);
        var bubble = new SceneObject("Bubble", body) { LocalPosition = new(nose, 0) };
        bubble.AddSprite(Pictures.SoapBubble, -0.06f, 0.05f, 9).Object.LocalScale = new(0.12f);
        var snow = new SceneObject("Snow", all) { LocalPosition = new(0, Ground, 0) };
        snow.AddSprite(Pictures.SleepSnow, 0, 0, 10).Object.LocalScale = new(SideScene.Pixel);

        all.Add<Speaker>(s => s.Volume = 0.5f);
        body.Add<ShowOutlineEffect>();
        all.Add<BoxShape>(b => (b.Trigger, b.Pickable, b.Center, b.Size) = (true, false, new(0, 0.15f, 0), new(width, 0.3f, 0.6f)));
        var sleeper = all.Add<Sleeper>(s =>
        {
            s.Runner = runner;
            s.Body = body;
            s.Snow = snow;
            s.Bubble = bubble;
            s.Breath = breath;
            (s.forwardSound, s.fallSound, s.jumpOverSound) = (Media.Find<Sound>(sound), Media.Find<Sound>(Sounds.Squeak_1), [Media.Find<Sound>(Sounds.Squeak_2)!]);
        });
        Part(ScrollerGameObstaclePartEnum.Forward, new(-1.6f, 0.5f), new(0.2f, 1));
        Part(ScrollerGameObstaclePartEnum.Up, new(0, 1.2f), new(0.4f, 1.2f));
        return all;

        void Part(ScrollerGameObstaclePartEnum type, Vector2 place, Vector2 size)
        {
            var part = new SceneObject($"{type}", all) { LocalPosition = new(place, 0) };
            part.Add<BoxShape>(b => (b.Trigger, b.Pickable, b.Size) = (true, false, new(size, 0.6f)));
            part.Add<ScrollerGameObstaclePart>(p => (p.PartType, p.BaseObstacle) = (type, sleeper));
        }
    });
}
