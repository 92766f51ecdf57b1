using Game.Characters.Props;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Learning.LettersGame;

/// <summary>
/// A frozen pond on a winter morning. An otter skates letters, and her pup slides after the child's finger. Where he was, the blue ice is gold.
/// </summary>
public sealed class LettersGame : GameScene
{
    /// <summary>The name of the letter that was written last, and what has looked out of it, as the rows read them.</summary>
    public const string Written = "written", Shown = "shown";

    /// <summary>Behind the friends.</summary>
    const float Back = 6.4f;

    static readonly SkyLook Morning = new(Color.Of("#A9D3F2"), Color.Of("#FFE9C9"), Color.Of("#EEF2FF"));

    SceneObject pond = null!;
    LooksOut guests = null!;

    protected override void PutPlace(GameBaseController game)
    {
        Put("Sky").Add<Sky>(s => s.Look = Morning);
        Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.06f, 0.98f, 0.9f), new(34, 30, 0)));
        Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.8f, 0.84f, 1)));
        TallBoard("Far", 24).AddSprite(Pictures.PondMorning, 0, 0, -20);
        Put("Shadow").Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Order) = (Media.Find<Picture>(Pictures.Shadow), new(0.75f, 0.12f), -3)).Object.Add<SnowShadow>(s => s.Friend = Friends[0]);
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        pond = Board("Pond", Back);
        // Upright, as the child writes.
        pond.Angles = default;
        pond.AddSprite(Pictures.PondIce, 1.2f, -0.5f, -5);
        PutFish(3.9f, 9, 30);
        PutFish(2.6f, -7, 23);

        Put("Music").AddMusic(Sounds.Music_Pond_1);
        game.Add<GameIntroSkipper>();
        return game.Add<LettersGameController>(g =>
        {
            (g.settings, g.maskLayer, g.tutorialBrush) = (LetterGameSettings.Instance, PutPage(), new("TutorialBrush", pond));
            (g.tutorialColor, g.paintSpeed) = (Color.White.Fade(0.55f), 0.9f);
            g.brush = new SceneObject("Brush", pond).Add<BrushDragController>(b => (b.content, b.Page) = (new("Content", b.Object), g.maskLayer));
            g.bubble = PutBubble();
            g.appearEffect = Bursts.Stars;
            (g.letterSide, g.drawLetter) = (Media.Find<Sound>(Sounds.Show), Media.Find<Sound>(Sounds.IceGlide_1));
            (g.positiveAction, g.letterApear) = (Media.Find<Sound>(Sounds.Right), Media.Find<Sound>(Sounds.Sparkle));
            g.maskLayer.Add<IceTrack>(t => t.Game = g);
            guests = new SceneObject("LooksOut", pond) { LocalPosition = g.maskLayer.LocalPosition }.Add<LooksOut>(l => (l.Game, l.Page) = (g, g.maskLayer));
            PutOtters(g);
            PutBuckets(g);
        });
    }

    /// <summary>The plane that takes the child's paint. It lies over the track of ice.</summary>
    SceneObject PutPage()
    {
        var page = new SceneObject("Page", pond) { LocalPosition = new(1.2f, -0.5f, 0), LocalScale = new(8.9f) };
        page.Add<Model>(m => (m.Mesh, m.Material, m.Tint, m.Order) = (Forms.Page(), new(GoldenIce.Surface) { Ink = 0, Gloss = 0, Rim = 0, TwoSided = true, SeeThrough = true }, GoldenIce.Gold, 6));
        return page;
    }

    /// <summary>Below the ice a fish goes round and looks up: later it may look out.</summary>
    void PutFish(float radius, float turn, float seconds)
    {
        var fish = new SceneObject("FishShade", pond);
        fish.Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Tint, s.Order) = (Media.Find<Picture>(Pictures.FishShade), new(2.1f, 0.91f), Color.White.Fade(0.22f), -4));
        var round = Rail.Smooth([.. Enumerable.Range(0, 8).Select(i => new Vector3(1.2f + radius * MathF.Cos(turn + i * MathF.Tau / 8), -0.5f + radius * 0.85f * MathF.Sin(turn + i * MathF.Tau / 8), 0))], closed: true);
        fish.MoveAlong(round, seconds, local: true, Facing.Flat).Ease(Ease.Linear).Loop();
    }

    void PutOtters(LettersGameController game)
    {
        Skater PutOtter(string name, float size, int order)
        {
            var otter = new SceneObject(name, pond);
            otter.Add<Sprite>(s => s.Order = order);
            return otter.Add<Skater>(s => s.Size = size);
        }
        var mother = PutOtter("Otter", 0.85f, 20);
        (mother.Leader, mother.Place, mother.Waits, mother.Glides) = (game.tutorialBrush, () => game.NextShown ?? (game.HasBegun ? pond.ToWorld(new(7.9f, -4.7f, 0)) : Dance(0)), Pictures.OtterStand, [Pictures.OtterGlide1, Pictures.OtterGlide2]);
        mother.Sound = Media.Find<Sound>(Sounds.IceGlide_2);
        var pup = PutOtter("Pup", 0.62f, 21);
        pup.Leader = game.brush.content;
        pup.Place = () => game.NextStart ?? (game.HasBegun ? pond.ToWorld(new(6.3f, -4.7f, 0)) : Dance(0.9f));
        pup.Waits = Pictures.PupSits;
        pup.Glides = [Pictures.PupSlide];
        pup.OnBelly = true;
    }

    /// <summary>While Zimble greets, both skate an eight, the pup behind his mother.</summary>
    Vector3 Dance(float behind)
    {
        var time = (float)Clock.Now * 1.1f - behind;
        return pond.ToWorld(new(1.2f + 3.4f * MathF.Sin(time), -1 + 2.2f * MathF.Sin(time * 2), 0));
    }

    void PutBuckets(LettersGameController game)
    {
        foreach (var (color, picture, x, y) in new[]
        {
            (LettersBucketColorType.Red, Pictures.BucketRed, 7.35f, 2.1f), (LettersBucketColorType.Green, Pictures.BucketGreen, 8.75f, 1.6f),
            (LettersBucketColorType.Blue, Pictures.BucketBlue, 7.45f, 0.2f), (LettersBucketColorType.Black, Pictures.BucketBlack, 8.8f, -0.4f)
        })
        {
            var bucket = pond.AddTouchPicture(picture, x, y, 1.5f, order: 10);
            bucket.Object.Add<LettersGameBucket>(b => b.ColorType = color);
            bucket.OnInteractableInput += (type, _) =>
            {
                if (type != InputType.MouseDown) return;
                bucket.Object.Get<LettersGameBucket>()!.Bump();
                game.PlaySoundOneShot(Media.Find<Sound>(Sounds.Splash));
                game.maskLayer.Get<Model>()!.Tint = GoldenIce.Of(color);
            };
        }
    }

    /// <summary>Zimble thinks of the letter that is to be written.</summary>
    LettersGameLetterBubble PutBubble()
    {
        var bubble = HintBubble.Put<LettersGameLetterBubble>("LetterBubble", Hud.Object, new(0.35f, 1.2f, 0), b => b.Image = b.Pad.AddImage(Pictures.Speech, 0, 20));
        bubble.Object.Get<FollowEffect>()!.Target = Friends[0];
        return bubble;
    }

    protected override void Write(CommandGraph table, Role zimble)
    {
        GraphNode[] Ask() =>
        [
            new ShowLettersBubbleTask(Param.Named<SceneObject?>(CommandGraph.CallbackObject), Param.Named<string?>(LettersGameController.Letter)!, 4),
            new If(board => board.Get<bool>(LettersGameController.IsNumber), zimble.Say(Voices.Game_Letters_Zimble_napishi_cifru, GestureTypeEnum.PointFingerLeftFar),
                otherwise: zimble.Say(Voices.Game_Letters_Zimble_napishi_bukvu, GestureTypeEnum.PointFingerLeftFar)),
            zimble.SayFrom(LettersGameController.LetterName)
        ];
        GraphNode Story(string whatHappens) => StandardRows.Story(zimble.Say(whatHappens, GestureTypeEnum.PointFingerLeftFar), zimble.Say(Voices.Letters_pup));
        table
            .On(StartGame, () => [Story(Voices.Letters_otter)]).On(StartGame2, () => [Story(Voices.Letters_otter), zimble.Say(Voices.Letters_watch)])
            .On(StartGame3, () => [Story(Voices.Letters_both)]).On(StartGame4, () => [Story(Voices.Letters_numbers)])
            .On(StartGameLate, Ask).On(SayTaskStartRound, Ask)
            .On(RightReaction, () => [Act.Wait(0.8f), zimble.SayFrom(Written, GestureTypeEnum.HandsToSides), zimble.SayFrom(Shown), Act.WaitUntil(() => guests.AllAreThere), Act.Wait(0.9f)])
            .On(LongPauseHint, () => [zimble.Say(Voices.Letters_snow)])
            // Since he asked for the letter the otter has skated all its lines. So whoever hasn't begun hears it again, however short they were.
            .On(LongPauseHint2, () => [new If(board => AsksForLetter(board) && guests.Game.IsUntouched, new InTurn(Remind()), otherwise: Reminder.Of(Remind()))]).Meanwhile(LongPauseHint2, static _ => { })
            .On(ManyWrongReactions, () => [zimble.Say(Voices.Letters_snow, GestureTypeEnum.WagFingerLeft)])
            .On(FinishGame, () =>
            [
                Act.Wait(0.8f), zimble.SayFrom(Written), zimble.SayFrom(Shown), Act.WaitUntil(() => guests.AllAreThere),
                new If(board => board.Get<bool>(LettersGameController.AltEnd), zimble.Say(Voices.Letters_gold, GestureTypeEnum.JoyJumpWithClap),
                    otherwise: zimble.Say(Voices.Letters_cocoa, GestureTypeEnum.GigleTwoHands))
            ])
            .Needs(RightReaction, SayTaskStartRound);

        GraphNode[] Remind() => [zimble.SayFrom(LettersGameController.HintLine), new While(new Ask(AsksForLetter), zimble.SayFrom(LettersGameController.LetterName))];

        // "Write the letter" wants its name.
        static bool AsksForLetter(Blackboard board) => board.Get<string>(LettersGameController.HintLine) is Voices.Game_Letters_Zimble_napishi_bukvu or Voices.Game_Letters_Zimble_napishi_cifru;
    }
}
