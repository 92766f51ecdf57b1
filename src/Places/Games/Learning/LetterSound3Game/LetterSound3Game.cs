using Game.Input.Dragging;
using Game.Script.Tasks;
using Game.Ui;
using Game.Ui.Progress;
using Places.Games.Learning.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Learning.LetterSound3Game;

/// <summary>
/// Lost property at a railway station. Things have lost their letters and fallen asleep. Who gets his own letter back wakes up and rides off on the luggage belt.
/// </summary>
public sealed class LetterSound3Game : GameScene
{
    /// <summary>Pixels from the middle of the picture: the middle column, where the things stand, and where their tags and letters are.</summary>
    const float Middle = 200, BeltTop = 62, Tags = -190, Letters = -415;

    protected override void PutPlace(GameBaseController game) => Station.Put(this, TallBoard("Hall", 12), TallBoard("Counter", 3.7f));

    protected override GameBaseController PutGame(SceneObject game)
    {
        // Who is carried to the belt stands before it. The letters lie on the counter, before everybody.
        var hall = Put("Belt");
        hall.Add<Canvas>(c => (c.Camera, c.Distance) = (Eye, 7.5f));
        var belt = hall.AddImage(Pictures.LuggageBelt);
        (belt.Box.Pivot, belt.Object.LocalPosition) = (new(0, 0.5f), new(Middle - 540, BeltTop - 26, 0));
        var counter = Put("Letters");
        counter.Add<Canvas>(c => c.Order = 5);

        var russian = Signs.Russian.Where(sign => sign.Sound is not null).Select(sign => Letter(sign, sign.Sound!)).ToList();
        var english = Signs.English.Select(sign => Letter(sign, sign.Name)).ToList();
        var ids = NameLines.ReplicsIds;
        return game.Add<LetterSound3GameController>(g =>
        {
            (g.Units, g.UnitsSpecial) = (Units(ids.Take(NameLines.Things), russian: true), Units(ids.Skip(NameLines.Things).Take(NameLines.EasyThings), russian: true));
            g.UnitsEng = Units(ids.Skip(NameLines.Things + NameLines.EasyThings + NameLines.RussianLetters + NameLines.EnglishLetters), russian: false);
            g.UnitsSpecialEng = Units(Easy, russian: false);
            (g.Letters, g.LettersEn) = ([.. russian, .. english], english);
            // The English names here have no article of their own.
            g.thisStringEnSingle = Voices.LetterSound3_this;
            (g.UnitCardPlace, g.UnitCardInstance, g.LetterCardInstance) = (new("Place", TagCard), new("Thing", ThingCard), new("Letter", LetterCard));
            (g.Row, g.Tray, g.Belt, g.Progress) = (Row(hall), Row(counter), belt.Object.Add<LuggageBelt>(), PutStars);
            g.cardColors = [Color.Of("#FF7D7D"), Color.Of("#FFC94A"), Color.Of("#6FD3F2"), Color.Of("#A6DE6C")];
            (g.TapEffect, g.RightChoiceEffect, g.ShowUnitsEffect, g.HideUnitsEffect) = (Bursts.Tap, Bursts.Stars, Bursts.Puff, Bursts.Puff);
            (g.ShowUnitsSound, g.HideUnitsSound) = (Media.Find<Sound>(Sounds.Show), Media.Find<Sound>(Sounds.Peep));
            (g.PickLetterSound, g.CorrectLetterSound, g.WrongLetterSound) = (Media.Find<Sound>(Sounds.Pop_2), Media.Find<Sound>(Sounds.Right), Media.Find<Sound>(Sounds.Wrong));
        });
    }

    static SceneObject Row(SceneObject canvas)
    {
        var row = new SceneObject("Row", canvas);
        row.Add<Box>();
        return row;
    }

    /// <summary>Above the things there is just room for them.</summary>
    ProgressBar PutStars(int count)
    {
        var stars = Hud.Segments(count);
        stars.Object.Get<Box>()!.Anchored = new(Middle, -52);
        return stars;
    }

    /// <summary>English things that a three-year-old knows, in an order in which neighbours begin differently.</summary>
    static readonly string[] Easy =
    [
        Voices.Game_LetterSound3_Zimble_teddy_bear, Voices.Game_LetterSound3_Zimble_ball, Voices.Game_LetterSound3_Zimble_lamp, Voices.Game_LetterSound3_Zimble_car,
        Voices.Game_LetterSound3_Zimble_plant, Voices.Game_LetterSound3_Zimble_robot, Voices.Game_LetterSound3_Zimble_book, Voices.Game_LetterSound3_Zimble_table,
        Voices.Game_LetterSound3_Zimble_wardrobe
    ];

    /// <summary>The things that these lines name. A line without a thing gives one without a picture.</summary>
    static List<LetterSound3GameUnit> Units(IEnumerable<string> lines, bool russian) =>
    [..
        from line in lines
        let thing = Things.All.FirstOrDefault(thing => thing.Line(russian) == line)
        select thing is null ? new LetterSound3GameUnit { replicId = line }
            : new() { Picture = thing.Picture, letter = thing.Word(russian)!, Others = thing.OtherLetters(russian), replicId = line, multiple = !russian && Plurals.Contains(thing.Picture) }
    ];

    static readonly string[] Plurals = [Pictures.Socks, Pictures.Gloves, Pictures.Blocks];

    static QuizGameUnit Letter(Sign sign, string line) =>
        new() { letter = sign.Text, replicId = line, sprite = ToyLetters.Paint(sign.Text, 1.5f, Color.White, Color.Of("#4A3566"), Media.Find<Font>(Fonts.Letters)) };

    /// <summary>The tag below a thing. Its place is the middle of the empty spot, and what is dropped on the thing above counts, too.</summary>
    static SceneObject TagCard()
    {
        var place = Card("Place", Tags);
        var reach = place.AddImage(Pictures.LuggagePlace, 0, 185);
        (reach.Box.Size, reach.Tint, reach.TakesTouches) = (new(270, 570), Color.Clear, true);
        place.AddImage(Pictures.LuggagePlace, 0, 23);
        place.Add<DraggablePadTarget>();
        return place;
    }

    static SceneObject ThingCard()
    {
        var thing = Card("Thing", BeltTop);
        var picture = thing.AddImage(Pictures.Lion);
        (picture.Box.Size, picture.Box.Pivot) = (new(222), new(0.5f, 0));
        var cap = thing.AddPivoted(Pictures.Nightcap);
        thing.Get<LetterSound3GameCard>()!.image = picture;
        thing.Add<Sleeper>(s => (s.Picture, s.Cap) = (picture, cap.Object));
        return thing;
    }

    static SceneObject LetterCard()
    {
        var letter = Card("Letter", Letters);
        var back = letter.AddImage(Pictures.LuggageLetter);
        (back.Box.Size, back.TakesTouches) = (new(142), true);
        var sign = letter.AddImage(Pictures.LuggageLetter, 0, 4);
        (sign.Box.Size, sign.KeepsShape) = (new(104, 100), true);
        var card = letter.Get<LetterSound3GameCard>()!;
        (card.back, card.image) = (back, sign);
        letter.Add<DraggablePad>();
        letter.Add<MoveEffectGlobalPosition>();
        return letter;
    }

    static SceneObject Card(string name, float y)
    {
        var card = new SceneObject(name) { LocalPosition = new(Middle, y, 0) };
        card.Add<Box>();
        card.Add<BumpEffect>();
        card.Add<GUIProxyEffect>();
        card.Add<LetterSound3GameCard>();
        return card;
    }

    protected override void Write(CommandGraph table, Role zimble)
    {
        const string hint = LetterSound3GameController.HintKind, message = LetterSound3GameController.Message;
        GraphNode If(int kind, string line) => new While(new Ask(board => board.Get<int>(hint) == kind), zimble.Say(line, GestureTypeEnum.TalkInterrupt1));
        table
            .On(StartGame, () => [StandardRows.Story(zimble.Say(Voices.LetterSound3_welcome, GestureTypeEnum.Hello)), zimble.Say(Voices.LetterSound3_task, GestureTypeEnum.TalkInterrupt1)])
            .On(SayTask, () => [If(0, Voices.LetterSound3_whose), If(1, Voices.LetterSound3_lost), zimble.SayFrom(message)])
            .On(RightReaction, () => [zimble.Gesture(GestureTypeEnum.JoyJump, waits: false), zimble.SayFrom(LetterSound3GameController.This), zimble.SayFrom(message)])
            // He doesn't repeat a name that he has just said, and "Here we have the" wants its name.
            .On(WrongReaction, () =>
            {
                var name = zimble.SayFrom(message);
                return [new If(_ => name is ISpokenLine { JustSaid: false }, zimble.Say(Voices.LetterSound3_another)), name];
            })
            .Meanwhile(WrongReaction, static _ => { })
            .On(LongPauseHint, () => [zimble.Say(Voices.LetterSound3_begins, GestureTypeEnum.TalkInterrupt1), zimble.SayFrom(message)])
            .On(SayHelp3, () => [zimble.Say(Voices.LetterSound3_look), zimble.SayFrom(message)])
            .On(Complete, () => [zimble.SayOneOf(Voices.LetterSound3_ride_1, Voices.LetterSound3_ride_2, Voices.LetterSound3_ride_3)])
            .On(FinishGame, () => [zimble.Say(Voices.LetterSound3_done, GestureTypeEnum.GigleOneHand)]);
    }
}
