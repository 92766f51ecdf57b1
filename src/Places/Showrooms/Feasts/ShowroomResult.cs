/*
 * Opens result windows without a game having been played. Build prepares the window templates and
 * lays out a desk with three stars and a grid of buttons. Most buttons go through Open or straight
 * to Follow, which hands the director a made-up level block and then reports a won game with a
 * StandInRecord. The field lit is shared by all of this: the stars set it through Light, and
 * Follow reads it at the moment of the press.
 */
using Game.Application.Start;
using Game.Ui.CallToAction;
using Game.Ui;
using Game.Video;

namespace Places.Showrooms.Feasts;

/// <summary>
/// Everything that can follow a game: a button for each kind of window, one for the small panel and one for what parents are shown now and then. The stars above choose how many stars are won. Each opens as after a real
/// game, and then leads back here.
/// </summary>
public sealed class ShowroomResult : Scene
{
    /// <summary>
    /// The order here is the order on the desk, and the name of each kind is also the text on its
    /// button. The two extra buttons take the next free cells, so they move along when an entry is
    /// added.
    /// </summary>
    static readonly (ResultWindowType Kind, string Pill, string Icon)[] Kinds =
    [
        (ResultWindowType.GameFinish, Pictures.PillYellow, Pictures.Star),
        (ResultWindowType.GameResults, Pictures.PillOrange, Pictures.ButtonPlay),
        (ResultWindowType.GameBonus, Pictures.PillRed, Pictures.ButtonMusic),
        (ResultWindowType.EduSkills, Pictures.PillPurple, Pictures.ButtonStar),
        (ResultWindowType.EduBonus, Pictures.PillPink, Pictures.Gift),
        (ResultWindowType.DrawGameResults, Pictures.PillBlue, Pictures.ButtonPalette),
        (ResultWindowType.RewardBox, Pictures.PillTeal, Pictures.Crown),
        (ResultWindowType.Video, Pictures.PillGreen, Pictures.ButtonPhoto),
        (ResultWindowType.GameResults_rescuo, Pictures.PillOrange, Pictures.ButtonGear),
    ];

    readonly Image[] stars = new Image[3];
    int lit = 3;

    public override IReadOnlyList<string> MediaFolders => ["Shared", "Sounds", "Fonts", "Ui/Start", "Pictures/Frames", "Pictures/Buttons", "Pictures/Toys", "Showrooms/Feasts", "Games/Vehicles/Shared"];

    public override void Build()
    {
        StandAlone.Put();
        var ui = Find("Windows")!.Get<UIService>()!;
        // The last button uses CallToActionWindow without checking that it was found, so keep its
        // template in this list.
        ui.InitTemplate("GameResultWindow", true, false, true);
        ui.InitTemplate("GameResultPanel", false, false, false);
        ui.InitTemplate("ParentPanel", true, false, false);
        ui.InitTemplate("CallToActionWindow", false, false, true);

        Put("Films").Add<VideoViewMediator>();

        Put("Camera").Add<Camera>(c => c.Color = Color.Of("#8FD3F7"));
        var desk = Put("Desk");
        desk.Add<Canvas>(c => c.Fit = CanvasFit.Expand);
        for (var i = 0; i < 3; i++)
        {
            // A fresh variable for each round of the loop. The action would otherwise share i,
            // which is 3 by the time a star is pressed.
            var count = i + 1;
            // Pressing the star that matches the current count clears them all: with two lit, the
            // second star gives 0 and the third gives 3. The stars start full, which agrees with
            // lit starting at 3.
            stars[i] = desk.AddButton(Pictures.Star, (i - 1) * 190, 400, () => Light(lit == count ? 0 : count), 1.2f).Object.Get<Image>()!;
        }
        for (var i = 0; i < Kinds.Length; i++)
        {
            var (kind, pill, icon) = Kinds[i];
            Button(desk, $"{kind}", pill, icon, i, () => Open(kind));
        }
        Button(desk, "Stars panel", Pictures.PillGrey, Pictures.Star, Kinds.Length, () => Follow(new() { gameModel = new() { showGameResultPanel = true, needStarsForNext = true } }));
        Button(desk, "For parents", Pictures.PillGrey, Pictures.ButtonHeart, Kinds.Length + 1, () => ui.GetWindow<CallToActionWindow>()!.Show(() => Light(lit)));
    }

    static void Button(SceneObject desk, string name, string pill, string icon, int i, Action pressed)
    {
        // Three columns 560 apart and rows 190 apart; the whole-number division picks the row.
        // Button 4 sits at (0, 0), and button 9, the first after the nine kinds, at (-560, -380).
        var button = desk.AddButton(pill, (i % 3 - 1) * 560, 190 - i / 3 * 190, pressed);
        var image = button.Object.Get<Image>()!;
        (image.Filling, image.Box.Size, button.Object.Name) = (Filling.Sliced, new(520, 150), name);
        var sign = button.Object.AddImage(icon, -185, 4);
        (sign.KeepsShape, sign.Box.Size) = (true, new(110));
        button.Object.AddLabel(name, new() { Size = 44 }, Color.White, 50, 4, 330, 120);
    }

    /// <summary>
    /// Takes 0 to 3. With 2, the first two stars are full and the third is empty.
    /// </summary>
    void Light(int count)
    {
        lit = count;
        for (var i = 0; i < 3; i++) stars[i].Picture = Media.Find<Picture>(i < count ? Pictures.Star : Pictures.StarEmpty);
    }

    /// <summary>
    /// All kinds get the same filled-in window settings, so one method serves every button of the
    /// list. The shelf must hold at least one film even for kinds that show none, because its first
    /// film is read each time.
    /// </summary>
    void Open(ResultWindowType kind)
    {
        // An action for the buttons; from here it leads nowhere.
        var way = new ActionConfig { type = ActionType.Transition };
        Follow(new()
        {
            gameModel = new(),
            endActions = [new() { type = ActionType.Window, window = new()
            {
                name = kind, onMenu = way, onRestart = way, onNextLevel = way, onBonusGet = way, onClickAvailable = way, bonus = "ToyDance", videoId = FilmShelf.Instance.Films[0].Id, rewardId = Pictures.Crown,
                skillScores = new() { ["memory"] = 1, ["logic"] = 0.4f, ["knowledge"] = 1, ["interest"] = 0, ["creativity"] = 1, ["reaction"] = 1 }
            } }]
        });
    }

    void Follow(LevelBlock block)
    {
        // The order matters: the director gets the block that says what follows before the service
        // hears that the game is over. The stars are read now, so a change on the desk counts for
        // the next window only.
        ServiceLocator.Resolve<Director>()!.DebugInjectBlock(block);
        ServiceLocator.Resolve<GameResultService>()!.OnGameFinished(new StandInRecord { success = true, starsResult = lit });
    }
}
