using Game.Characters.Commands.Reactions;
using Game.Effects;
using Game.Input.Pads;
using Game.Ui.Progress;
using static Game.Script.CharacterGameCommand;
using static Places.Games.Learning.ChoiceGame.ChoiceGameController;

namespace Places.Games.Learning.ChoiceGame;

/// <summary>A flea market on a Sunday in spring. Zimble buys all the animals, then all the furniture, and his cart grows taller than he is.</summary>
public sealed class ChoiceGame : GameScene
{
    /// <summary>Nearer than the friends, who would stand before the stall.</summary>
    const float Near = 3.7f;

    /// <summary>Places of the pads on the stall, column and row. Few of them stand in the middle.</summary>
    static readonly Vector2[] Places = [new(1, 0), new(2, 0), new(1, 1), new(2, 1), new(0, 0), new(3, 0), new(0, 1), new(3, 1)];
    /// <summary>The first place from the middle of the lower edge, and the steps to its neighbours, in pixels.</summary>
    static readonly Vector2 FirstPad = new(33, 630), PadStep = new(250, -314);

    Cart cart = null!;

    protected override float HostAt => 0.118f;
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Pads", "Pictures/Things"];

    protected override void PutPlace(GameBaseController game) => Market.Put(this, TallBoard("Town", 24), TallBoard("Booths", 11));

    protected override GameBaseController PutGame(SceneObject game)
    {
        var board = Board("Stall", Near);
        board.AddSprite(Pictures.FleaMarketStall, 4.08f, -0.35f, 0);
        new SceneObject("Flea", board).Add<Flea>(f => (f.From, f.To) = (new(-1, 4.55f), new(9, 4.55f)));
        var pads = Array.ConvertAll(Places, PutPad);
        cart = Cart.Put(OnLowerEdge("Cart", new(-372, 40)));
        return game.Add<ChoiceGameController>(g =>
        {
            (g.padControllers, g.Cart, g.ShowRounds) = (pads, cart, PutStars);
            (g.LookTarget, g.TargetAnchor) = (Put("LookTarget"), board);
            (g.WrongSound, g.CorrectSound) = (Media.Find<Sound>(Sounds.Wrong), Media.Find<Sound>(Sounds.Star_3));
            (g.ShowUnitsSound, g.HideUnitsSound) = (Media.Find<Sound>(Sounds.Show), Media.Find<Sound>(Sounds.Hide));
        });
    }

    PadController PutPad(Vector2 at)
    {
        var place = OnLowerEdge("Place", FirstPad + at * PadStep);
        place.LocalScale = new(0.8f);
        return PadTemplates.Tile.Create(place).Get<PadController>()!;
    }

    /// <summary>A star for each round, on the awning.</summary>
    ProgressBar PutStars(int count)
    {
        var row = Hud.Segments(count);
        row.Object.MoveUnder(OnLowerEdge("Awning", new(408, 886)));
        row.Object.LocalPosition = Vector3.Zero;
        return row;
    }

    /// <summary>The interface shrinks on narrow screens as the stall does, and both stay on the lower edge.</summary>
    SceneObject OnLowerEdge(string name, Vector2 place)
    {
        var box = new SceneObject(name, Hud.Object).Add<Box>();
        (box.AnchorMin, box.AnchorMax, box.Anchored) = (new(0.5f, 0), new(0.5f, 0), place);
        return box.Object;
    }

    protected override void Write(CommandGraph table, Role zimble) => table
        .On(StartGame, () =>
        [
            zimble.Say(Voices.ChoiceGame_market, GestureTypeEnum.Hello),
            zimble.Say(Voices.ChoiceGame_cart, GestureTypeEnum.PointFingerLeftFar),
            zimble.SayFrom(UnitName, GestureTypeEnum.JoyJump)
        ])
        .On(StartRound, () =>
        [
            zimble.Say(Voices.ChoiceGame_found, GestureTypeEnum.JoyJumpWithClap), zimble.SayFrom(UnitVinOld),
            zimble.Say(Voices.ChoiceGame_next, GestureTypeEnum.TalkInterrupt1), zimble.SayFrom(UnitTo)
        ])
        // He names what he gets, so that a child learns the words on the way.
        .On(RightReaction, () => [zimble.LookAt(Looked), zimble.SayFrom(Word, GestureTypeEnum.JoyJump)])
        .Meanwhile(RightReaction, board => zimble.GestureNow(board, World.Looks.Of(StandardRows.Joys)))
        .On(WrongReaction, () => [zimble.LookAt(Looked), zimble.SayFrom(Word), zimble.React(ComplexCommandType.WrongAction)])
        .Help(LongPauseHint, () =>
        [
            new OneOf(
                new InTurn(zimble.SayFrom(Vidish, GestureTypeEnum.TalkInterrupt1), zimble.SayFrom(UnitVin), zimble.SayFrom(Teper)),
                new InTurn(zimble.SayFrom(NadoNaiti, GestureTypeEnum.PointFingerLeftFar), zimble.SayFrom(UnitVin)))
        ])
        .On(FinishGame, () =>
        [
            zimble.Say(Voices.ChoiceGame_done, GestureTypeEnum.HeadRetraction), zimble.Say(Voices.ChoiceGame_where, GestureTypeEnum.TalkInterrupt1),
            // He pulls it away behind him.
            Act.Once(cart.RollAway), new AtOnce(zimble.Leave(), Act.Wait(Cart.RollSeconds))
        ])
        .Needs(StartRound, RightReaction);
}
