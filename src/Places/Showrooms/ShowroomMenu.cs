/*
 * Puts a friend and a menu into a landscape and fills the menu with made-up entries, one for each
 * state that it can show. Build makes the friend before the menu, which needs his animation
 * controller. Opens then sets a user and starts the menu with the panels from Tree, and starts it
 * again whenever it is left.
 */
using Game.Application.Start;
using Game.Flow.Blocks;
using Game.Flow.Server;
using Game.Ui;
using Game.Ui.Menu;

namespace Places.Showrooms;

/// <summary>
/// All that a menu can show: games in two rows that cost energy or are new, stories behind locks, and a panel that chooses by itself. Who leaves it comes back to it.
/// </summary>
public class ShowroomMenu : FriendsScene
{
    /// <summary>False for a place in which somebody else opens a menu.</summary>
    protected virtual bool Begins => true;

    public override IReadOnlyList<string> MediaFolders => ["Shared", "Sounds", "Fonts", "Sets", .. MenuStand.MediaFolders];

    protected override void Aim(Camera eye)
    {
        // The base goes first, because the next line overrides its position and angles.
        base.Aim(eye);
        (eye.Object.Position, eye.Object.Angles) = (new(0, 1.05f, -Depth * 1.2f), new(10.5f, 0, 0));
    }

    public override void Build()
    {
        var alone = PutStage();
        Put("Sky").Add<Sky>();
        Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.05f, 1, 0.92f), new(40, 40, 0)));
        Outdoors.Land(Put("Meadow"));
        var zimble = PutFriend(CharacterNamesEnum.Zimble, 0.5f);
        Put("Scene").Add<ScenarioSceneController>();
        var canvas = Put("Menu");
        canvas.Add<Canvas>(c => c.Order = 10);
        var menu = MenuStand.Put(canvas, zimble.Get<CharacterAnimationController>()!);
        // A derived scene that turns Begins off gets the same stage and menu, but neither the user
        // nor the panels from here.
        if (Begins) canvas.Add<Opens>(o => o.Menu = menu);
        canvas.Add<EnergyPanelStarter>();
        if (alone) Put("Start").Add<StartsAlone>();
    }

    static MenuConfig Panel(string id, params MenuItemConfig[] items) => new() { id = id, backButton = true, followCharacter = true, items = [.. items] };
    static ActionConfig To(MenuConfig panel) => new() { type = ActionType.Menu, menus = [panel] };
    static MenuItemConfig Game(string name) => new() { type = MenuItemType.Game, name = name, energySpend = 1 };
    /// <summary>
    /// The default of -1 means open. Zero is already a lock, one with a count of 0, and 3 is a lock
    /// with a count of 3.
    /// </summary>
    static MenuItemConfig Story(string name, int locked = -1) => new() { type = MenuItemType.Scenario, name = name, locked = locked >= 0, lockCount = locked };

    /// <summary>
    /// Builds new objects at each call, so nothing that is changed in one round of the menu carries
    /// over to the next.
    /// </summary>
    static MenuConfig Tree()
    {
        var games = Panel("games", Game("EatMeGame"), Game("Playground"), Game("WorkoutGame"), Game("HouseForVavo"), Game("RescuoMenu"), Game("GrumboAppRace"), Game("RescuoWashGame"));
        // The marks below go by position, so a new entry in the middle of a list moves them to
        // other games.
        games.items![1].isNew = true;
        games.items[2].bonusCount = 3;
        games.items[3].noEnergy = true;
        (games.items[4].locked, games.items[4].lockCount) = (true, 5);
        var stories = Panel("stories", Story("FirstMeeting"), Story("TicklishCloud", locked: 1), Story("SecretParty", locked: 3), Story("FallenStar", locked: 0), Story("BiscuitBeds"));
        stories.items![4].newItem = true;
        var hurry = Panel("hurry", Game("Playground"), Game("EatMeGame"));
        // The timer sits on the second entry, so EatMeGame is the one chosen by itself and not the
        // first in the row.
        hurry.items![1].autoChooseTimer = 12;
        return Panel("showroom",
            new MenuItemConfig { type = MenuItemType.GameCategory, handHint = true, onChoose = To(games) }, new MenuItemConfig { type = MenuItemType.ScenarioCategory, onChoose = To(stories) },
            new MenuItemConfig { type = MenuItemType.HouseBathroomCategory, onChoose = To(hurry) });
    }

    sealed class Opens : Component
    {
        public MenuSceneController Menu { get; set; } = null!;

        public override void OnStart()
        {
            // The user is shared by the whole program and has to be there before the menu opens.
            // With 4 energy and a cost of 1, four games can be paid.
            UserManager.user = new() { energy = 4 };
            Open();
        }

        /// <summary>
        /// Hands itself over as the way out, so leaving the menu opens it again a second later with
        /// a new tree.
        /// </summary>
        void Open() => Menu.StartMenu(Tree(), CharacterNamesEnum.Zimble, () => After(1, Open));
    }
}
