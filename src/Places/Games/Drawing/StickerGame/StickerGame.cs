using Game.Characters.Commands.Reactions;
using Game.Characters.Looks;
using Game.Edu.Places;
using Game.Effects;
using Game.Play.Kit;
using Game.Ui;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Drawing.StickerGame;

/// <summary>
/// A merry-go-round in its winter barn, on a March morning. Red wanted to know what is inside the animals, and now nothing fits. Whoever is whole again hops on, and at the end all of them ride.
/// </summary>
public sealed class StickerGame : RoomScene
{
    /// <summary>The table is so many units high.</summary>
    const float High = 6.1f;
    const float RedsSize = 1.05f;

    StickerGameController rules = null!;
    MerryGoRound ride = null!;
    Playmate red = null!;

    protected override float HostAt => 0.115f;
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Edu/Animals/Faces", "Sounds"];

    protected override GameBaseController PutGame(SceneObject game)
    {
        // Fingers feel the cart before the room behind it.
        Eye.Object.Add<SecondaryCamera>();
        var table = new SceneObject("Table", PutFront()) { LocalScale = new(10.8f / High) };
        PutRoom();
        // Half the width of the picture.
        var edge = High / 2 * Screen.Width / Screen.Height;
        var middle = (edge - CircusCart.Wide - edge * (1 - 2 * HostAt) + 0.72f) / 2;
        var stand = new SceneObject("Stand", table).Add<StickerStand>();
        var place = new SceneObject("PuzzlePlace", stand.Object) { LocalPosition = new(middle, -0.62f, 0) };
        red = Playmate.Create(new Red(), new(middle - 1.25f, 1.14f, 0.3f), 1.05f, stand.Object);

        game.Add<EduHintController>();
        game.Add<EduSoundController>(s => s.audioSource = game.Get<Speaker>());
        game.Add<PuzzleGameHints>();
        game.Add<EduFXEffectsControl>(f => (f.redLightEffect, f.confettiEffect) = (EduFurniture.RedLight(Hud.Object), Confetti(table, middle)));
        var panel = CircusCart.Put(table, edge, Small(Bursts.Puff, table));
        return rules = game.Add<StickerGameController>(g =>
        {
            g.itemsPanel = panel;
            g.panelBackAnim = panel.Object.Get<PuzzleGame_itemsPanelElemsAnim>()!;
            g.Stand = stand;
            g.PuzzlePlace = place;
            g.StickerTemplates = StickerAnimals.Templates();
            g.StickerPartsPlaces = [.. Enumerable.Range(0, 8).Select(i =>
            {
                var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 8);
                return new SceneObject("PartsPlace", table) { LocalPosition = new(middle + sin * 2.5f, -0.4f + cos * 1.75f, 0) };
            })];
            (g.TopPoint, g.BottomPoint, g.RightPoint) = (Edge(0, High / 2 - 0.4f), Edge(0, -High / 2 + 0.4f), Edge(edge - 0.4f, 0));
            (g.CorrectEffect, g.CompleteEffect) = (Small(Bursts.Tap, table), Small(Bursts.Stars, table));
            (g.StartSound, g.NewPictureSound, g.CompleteSound) = (Media.Find<Sound>(Sounds.Crash_2), Media.Find<Sound>(Sounds.Show), Media.Find<Sound>(Sounds.Win));
            (g.PanelSlideSound, g.TakeSound, g.EmptyDropSound) = (Media.Find<Sound>(Sounds.TrolleyRoll), Media.Find<Sound>(Sounds.Pop_2), Media.Find<Sound>(Sounds.Release));
            (g.RightPlaceSound, g.WrongPlaceSound) = (Media.Find<Sound>(Sounds.Right), Media.Find<Sound>(Sounds.Boing_1));
            (g.LookAlike, g.SamePart) = (StickerAnimals.LookAlike, StickerAnimals.SamePart);
            // He only hops a little on the edge.
            g.Breaks = () => red.Do("Hop");
            g.Tried = fits => { if (fits) red.Do("Clap"); else red.Giggle(); };
            g.Leaves = ride.Board;
            g.Ends = () => ride.BoardLast(red.Object, RedsSize);
        });

        SceneObject Edge(float x, float y) => new("Edge", table) { LocalPosition = new(x, y, 0) };
    }

    void PutRoom()
    {
        var barn = Put("Barn");
        barn.Position = Elsewhere;
        var middle = Eye.FromView(new(0.52f, 0.5f, 8.4f)).X;
        Barn.Put(barn, middle);
        ride = new SceneObject("MerryGoRound", barn) { LocalPosition = new(middle, 0, 3.2f) }.Add<MerryGoRound>(m => (m.Eye, m.Room) = (Eye, Room));
        Put("Music").AddMusic(Sounds.BarnMorning);
    }

    /// <summary>It rains on the finished animal.</summary>
    static Template Confetti(SceneObject table, float middle) => new("Confetti", () =>
    {
        var confetti = new SceneObject("Confetti") { Position = table.ToWorld(new(middle, High / 2 + 0.3f, -0.2f)), LocalScale = new(0.2f) };
        confetti.Add<ParticleSource>(p =>
        {
            Recipes.Confetti(p);
            (p.PlaysItself, p.Order) = (false, 90);
        });
        return confetti;
    });

    /// <summary>Bursts are made for things of two metres.</summary>
    static Template Small(Template effect, SceneObject table) => new(effect.Name, () =>
    {
        var shown = effect.Create();
        shown.LocalScale = table.WorldScale;
        return shown;
    });

    protected override void Write(CommandGraph table, Role zimble)
    {
        table
            .On(StartGame, () =>
            [
                Act.Once(new AtOnce(zimble.Gesture(GestureTypeEnum.Hello), zimble.Greet())),
                StandardRows.Story(Act.Once(RedSays(Voices.StickerGame_inside))), zimble.Say(Voices.StickerGame_task, GestureTypeEnum.HandsToSides)
            ])
            .On(SayHelp, () => [zimble.Say(Voices.StickerGame_help, GestureTypeEnum.PointFingerLeftFar)])
            .On(WrongReaction, () => [new OneOf(zimble.Say(Voices.StickerGame_wrong), zimble.React(ComplexCommandType.WrongAction))]).Meanwhile(WrongReaction, static _ => { })
            .On(RightReaction2, () => [zimble.Say(Voices.StickerGame_next, GestureTypeEnum.HandsToSides)])
            .On(FinishGame, () =>
            [
                Act.Once(zimble.SayFrom(StickerGameController.PicturePrefix), zimble.SayFrom(StickerGameController.PictureName, GestureTypeEnum.JoyJumpWithClap), zimble.Say(Voices.StickerGame_aboard)),
                new While(new Ask(_ => rules.EndsNow), new InTurn(
                    Act.WaitUntil(() => ride.Rides), Act.Once(zimble.Say(Voices.StickerGame_ride, GestureTypeEnum.WavingHands)),
                    Act.Once(new AtOnce(zimble.Gesture(GestureTypeEnum.DanceRotate), Act.Wait(4)), RedSays(Voices.StickerGame_again)), zimble.Say(Voices.StickerGame_no, GestureTypeEnum.HandsToSides)))
            ]);
    }

    GraphNode RedSays(string line) => new InTurn(Act.Call(() => red.Say(line)), Act.Wait(0.1f), Act.WaitUntil(() => !red.Speaks));
}
