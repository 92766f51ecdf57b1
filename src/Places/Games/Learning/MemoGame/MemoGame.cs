using Game.Play.Kit;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Learning.MemoGame;

/// <summary>An evening in Zuri's magic theatre. Two cards with the same picture do a trick together, and after the last ones her own tail vanishes.</summary>
public sealed class MemoGame : GameScene
{
    protected override CharacterNamesEnum Host => CharacterNamesEnum.Zuri;

    /// <summary>What is easy to tell apart, and has a name in both languages.</summary>
    static readonly string[] Shown =
    [
        Pictures.Lion, Pictures.Elephant, Pictures.Pig, Pictures.Duck, Pictures.Hedgehog, Pictures.Fish, Pictures.TeddyBear, Pictures.ToyCar,
        Pictures.Robot, Pictures.Drum, Pictures.Guitar, Pictures.Umbrella, Pictures.Apple, Pictures.Carrot, Pictures.AlarmClock, Pictures.Kettle
    ];

    static readonly Color[] Colors = [.. new[] { "#FFD9E4", "#CFF0FF", "#FFF0B8", "#D6F5C8", "#E6DBFF", "#FFE0C4" }.Select(Color.Of)];

    Theatre theatre = null!;
    VanishingTail tail = null!;
    SceneObject aside = null!;

    protected override GameBaseController PutGame(SceneObject game)
    {
        // Three cameras, from the back to the front: the painted cloth, the cards, and the friends with the edge of the stage. Who is carried to the cards stands before them.
        var cloth = Put("Cloth", Elsewhere - new Vector3(0, 100, 0));
        PutOwnCamera(c => (c.Order, c.Flat, c.FlatHeight, c.Object.Position) = (Eye.Order - 2, true, 10.8f, cloth.Position - new Vector3(0, 0, 10)));
        theatre = new(this, cloth, TallBoard("Stage", 3.4f));
        tail = Friends[0].Add<VanishingTail>();
        Friends[0].Add<Magician>();
        (aside = Put("Aside")).Position = new(4, 0, -1.5f);

        Put("Music").AddMusic(Sounds.Music_Theatre_1);

        var eye = Put("CardsCamera").Add<Camera>(c =>
        {
            c.Minor = true;
            c.Order = Eye.Order - 1;
            c.Backdrop = Backdrop.DepthOnly;
            c.Flat = true;
            c.Far = 20;
            (c.View, c.Object.Position) = (Theatre.Cards, Elsewhere - new Vector3(0, 0, 10));
        });
        eye.Object.Add<SecondaryCamera>();
        var table = Put("Cards", Elsewhere);
        var effects = new SceneObject("CardEffects", Hud.Object).Add<Box>(b => b.Cover());

        var card = FlipCard.Of(Pictures.TheatreCard, c => (c.use2DEffects, c.ApearEffect2D, c.OpenEffect2D, c.DisapearEffect2D) = (true, OnInterface(Bursts.Puff, 1.2f), OnInterface(Bursts.Tap, 1.8f), OnInterface(Bursts.Puff, 1.5f)));

        return game.Add<MemoGameController>(g =>
        {
            (g.CardInstance, g.CardsPlace, g.cardsCamera, g.CardsEffectsPlace2D) = (card, table, eye, effects);
            (g.sprites, g.cardColors) = ([.. Shown.Select(name => Media.Find<Picture>(name)!)], Colors);
            (g.OpenSound, g.CloseSound, g.ShowOffSound, g.CorrectSound) =
                (Media.Find<Sound>(Sounds.Card_Open), Media.Find<Sound>(Sounds.Card_Close), Media.Find<Sound>(Sounds.Card_Close), Media.Find<Sound>(Sounds.Right));
            (g.xStep, g.yStep, g.Margin, g.cardShowTime) = (0.84f, 0.94f, 0.3f, 5);
            (g.timeFromLastHintInit, g.timeFromLastHintMax, g.timeToHandHintMax, g.timeToHandHintMaxFirst) = (10, 20, 7, 12);
            g.Trick = (one, other) => { Tricks.Next(one, other); theatre.Clap(); };
            Hud.EndButton(g, g.OnVideoButton, earned: true);
        });
    }

    /// <summary>The stars of a card fly over the interface, or the edge of the cards' picture would cut them off.</summary>
    static Template OnInterface(Template effect, float size) => new(effect.Name, () =>
    {
        var shown = effect.Create();
        shown.LocalScale = new(size * 100);
        return shown;
    });

    protected override void Write(CommandGraph table, Role zuri)
    {
        table
            .On(StartGame, () => [zuri.Say(Voices.Memo_welcome, GestureTypeEnum.Curtsy), zuri.Say(Voices.Memo_find, GestureTypeEnum.PointFingerLeftFar)])
            .On(LongPauseHint, () => [new OneOf(zuri.Say(Voices.Memo_help, GestureTypeEnum.PointFingerLeftFar), zuri.Say(Voices.Memo_hiding, GestureTypeEnum.PointFingerLeftFar))])
            .On(RightReaction2, () => [zuri.Say(Voices.Memo_more, GestureTypeEnum.JoyJumpWithClap)])
            .Needs(RightReaction2)
            .On(Complete2, () =>
            [
                // When the trick begins anew, its tail is needed. From the side everybody sees it.
                Act.Call(tail.Return), zuri.Say(Voices.Memo_last, GestureTypeEnum.Curtsy), zuri.Turn(aside),
                zuri.Gesture(GestureTypeEnum.CastSpell, waits: false), zuri.Say(Voices.Memo_spell), Act.Call(tail.Vanish), Act.Wait(0.8f),
                zuri.TurnToChild(), zuri.Say(Voices.Memo_where, GestureTypeEnum.LookingSurprised), Act.Call(tail.Return), zuri.Say(Voices.Memo_there, GestureTypeEnum.GigleTwoHands)
            ]);
    }
}
