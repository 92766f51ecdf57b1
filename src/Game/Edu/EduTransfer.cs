using Game.Application.Start;
using Game.Effects;
using Game.Play;
using Game.Script.Tasks;
using Game.Sets;
using Game.Ui;

namespace Game.Edu;

/// <summary>The greeting before a series of exercises: a page of Zimble's picture book. The one picture on it that moves is the way in.</summary>
public sealed class EduTransfer : FriendsScene
{
    /// <summary>What is on the page of each series: first the picture that moves, then the others.</summary>
    static readonly Dictionary<string, string[]> Pages = new(StringComparer.Ordinal)
    {
        ["sameDifferent"] = ["Primitives/Cube", "Primitives/Cone", "Primitives/Sphere", "Primitives/Diamond"],
        ["amount1to3"] = ["Animals/Monkey", "Food/Banana", "Food/Bananas_2", "Food/Bananas_3"],
        ["amount1to5"] = ["Animals/AnimatedCrocodile", "Food/Apple", "Food/Pizza", "Toys/Clock"],
        ["numbers1to5"] = ["Ciphers3d/3_number_default", "Ciphers3d/1_number_default", "Ciphers3d/2_number_default", "Ciphers3d/5_number_default"],
        ["amount6to10"] = ["Flowers/Flower_red", "Flowers/Flower_yellow", "Flowers/Flower_purple", "Flowers/Flower_blueLight"],
        ["numbers6to10"] = ["Ciphers3d/7_number_default", "Ciphers3d/6_number_default", "Ciphers3d/8_number_default", "Ciphers3d/9_number_default"]
    };

    readonly string[] page = Pages.GetValueOrDefault((Director.CurrentBlock?.onEduGame?.transitions?.FirstOrDefault()?.moduleName ?? "").Split('.')[0]) ?? Pages["sameDifferent"];

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Sets", "Edu/Cards", "Edu/Voices", .. page.SelectMany(EduElements.PacksOf).Distinct().Select(pack => $"Edu/{pack}")];

    public override void Build()
    {
        EduElements.ListAll();
        var alone = PutStage();
        Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.04f, 1, 0.94f), new(42, 34, 0)));
        var wall = Put("Wall");
        WhiteSpace.Wall(wall, false);
        // Its drawing would peep out from behind the page.
        wall.Find("Drawing")!.Active = false;
        var host = PutFriend(CharacterNamesEnum.Zimble, 0.2f);
        PutScript(new(static () => new InTurn(new InitSceneTask(), Act.Wait(float.MaxValue))));
        EmptyTapController.Put(this);

        var sheet = TallBoard("Page", 6.5f);
        var side = PlayArea.Side;
        sheet.AddSprite(Pictures.EduPage, 0, 0, -5).DrawnSize = new(side * 1.95f, 10.4f);
        var right = MathF.Min(side * 0.75f, side - 2.3f);
        // Printed pictures don't move.
        (float X, float Y, float Turn)[] printed = [(side * -0.22f, 2.9f, 8), (right, 2.7f, -9), (right, -2.2f, 6)];
        for (var i = 0; i < printed.Length; i++)
        {
            var (x, y, turn) = printed[i];
            var picture = Picture(page[i + 1], sheet, new(x, y), 1.1f);
            picture.LocalAngles = new(0, 0, turn);
            foreach (var part in picture.AllBelow<Sprite>()) (part.Blend, part.BlendColor) = (0.45f, Color.Of("#FFF4DF"));
            foreach (var mover in picture.AllBelow<Animator>()) mover.Enabled = false;
        }

        var way = TallBoard("Button", 4);
        way.Position = way.ToWorld(new(side * 0.22f, -0.3f, 0));
        Picture(page[0], way, default, 2);
        way.Add<BoxShape>(b => b.Size = new(5, 5, 0.1f));
        way.Add<InteractableObject>();
        way.Add<Speaker>();
        way.Add<BumpEffect>();
        way.Add<UIPulseAnimation>(p => (p.scaleAmount, p.cycleTime) = (0.03f, 0.8f));
        // They don't hang on the picture, which pops up from nothing with them.
        var stars = Praise.Found(way).Create().Get<ParticleSource>()!;
        (stars.Object.Position, stars.Shape, stars.PlaysItself) = (way.Position, EmitShape.Ring(0.8f), false);
        var greeting = Put("Greeting").Add<EduTransferSceneController>(c =>
            {
                c.btnObj = way;
                c.btnEffect = stars;
                c.character = host.Get<CharacterBehaviorController>()!;
                c.clickClip = Media.Find<Sound>(Sounds.Sparkle);
                c.showClip = Media.Find<Sound>(Sounds.Show);
            });
        Put("Bedtime").Add<Bedtime>(b =>
        {
            b.Friend = host.Get<CharacterBehaviorController>()!;
            // The quiet time begins anew. Otherwise he would invite once more, in the middle of his good night.
            b.Hush = () => greeting.Object.Get<SilenceClock>()?.Restart();
        });
        if (alone) Put("Start").Add<StartsAlone>();
    }

    static SceneObject Picture(string id, SceneObject under, Vector2 at, float size)
    {
        var picture = Template.Named(EduResourceLoader.GetResourceKey(id))!.Create(under);
        (picture.LocalPosition, picture.LocalScale) = (at.Deep(), new(size));
        return picture;
    }
}
