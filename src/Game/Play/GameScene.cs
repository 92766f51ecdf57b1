using Game.Application.Start;
using Game.Effects;
using Game.Script;
using Game.Ui.Result;

namespace Game.Play;

/// <summary>
/// The scene of a game: a host at the side, a place to play in, light, edges, and the graph by which the friends speak. A game tells what is its own:
/// <code>
/// public sealed class AppleGame : GameScene
/// {
///     protected override CharacterNamesEnum Host => CharacterNamesEnum.Zuri;
///     protected override string Task => Voices.AppleGame_task;                                     // said at the start, and to whoever is stuck
///     protected override GameBaseController PutGame(SceneObject game) => game.Add&lt;AppleGameController>(g => g.Trees = PutTrees());
///     protected override void Write(CommandGraph table, Role host) => table.On(CharacterGameCommand.Complete, () => [host.Say(Voices.AppleGame_done)]);
/// }
/// </code>
/// The curtain lifts when the controller's <see cref="GameBaseController.Init"/> has built the game, so its state says "HideLoader": false.
/// </summary>
public abstract class GameScene : FriendsScene
{
    /// <summary>The friend who greets, praises and helps.</summary>
    protected virtual CharacterNamesEnum Host => CharacterNamesEnum.Zimble;
    /// <summary>Where he stands, as a share of the picture from its left edge.</summary>
    protected virtual float HostAt => 0.12f;
    /// <summary>
    /// True when the host himself runs, climbs or shoots. The game moves him, and he only speaks, smiles and waves, and keeps in his hand what he carries. Touches of him are the game's own: nobody pokes or drags him.
    /// </summary>
    protected virtual bool HostPlays => false;
    /// <summary>Friends who play along, and where they stand. Leave out friends who are pieces of the game.</summary>
    protected virtual IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests => [];
    /// <summary>Where it takes place, unless the block says otherwise.</summary>
    protected virtual EnvironmentEnum Place => EnvironmentEnum.SkyAndGround;
    /// <summary>Whether the host may end the game when he says "we go to bed now". The daily limit asks nobody: at its end every game is over, also a painting.</summary>
    protected virtual bool EndsAtBedtime => true;
    /// <summary>The line that tells the child what to do, and another one for a child who is stuck.</summary>
    protected virtual string? Task => null;
    protected virtual string? Help => null;

    /// <summary>Builds the set around the game. Override it for a set of your own.</summary>
    protected virtual void PutPlace(GameBaseController game)
    {
        GameSets.Put(this, game, Night);
        game.Environment = Place;
    }

    /// <summary>Puts the things of the game and returns its rules.</summary>
    protected abstract GameBaseController PutGame(SceneObject game);
    /// <summary>Writes the rows of this game. The others stay as in <see cref="StandardRows"/>.</summary>
    protected virtual void Write(CommandGraph table, Role host) { }

    /// <summary>The middle of a world with a camera of its own.</summary>
    protected static readonly Vector3 Elsewhere = new(0, -500, 0);
    Camera? ownCamera;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Sets", GameResultWindow.Folder];

    /// <summary>Score, clock and buttons, each in its usual place.</summary>
    protected GameHud Hud { get; private set; } = null!;

    public sealed override void Build()
    {
        var alone = PutStage();
        var game = Put("Game");
        foreach (var (who, at) in Guests.Prepend((Who: Host, At: HostAt))) PutFriend(who, at);
        Hud = GameHud.Create(Put("Hud"));
        EmptyTapController.Put(this);

        if (HostPlays)
        {
            Friends[0].Get<ActiveObjectInputHandlersController>()!.DefaultState = InputHandlersControllerStateEnum.None;
            Friends[0].Get<CharacterAnimationController>()!.HoldsFast = true;
        }
        var table = StandardRows.Of(Role.Of(Host), Task, Help, HostPlays);
        Write(table, Role.Of(Host));
        var scene = PutScript(table.Plan, game);

        game.Add<Speaker>();
        var rules = PutGame(game);
        (rules.sceneController, rules.fsmOwner, rules.Table) = (scene, scene.fsmOwner, table);
        (rules.Host, rules.SleepExitEnabled, rules.EndGameEffect) = (Friends[0].Get<CharacterBehaviorController>(), EndsAtBedtime, Party());
        if (ownCamera is null) PutPlace(rules);
        game.Add<GlobalEventInterruptController>(c => (c.GameController, c.Character, c.listenDirtWarnings) = (rules, rules.Host!, true));
        // Without the game's flow nobody else starts the scene.
        if (alone) Put("Start").Add<StartsAlone>();
    }

    /// <summary>
    /// For a game whose camera moves: what this camera shows is seen behind the friends, who keep their places in the picture. The game builds that world
    /// around <see cref="Elsewhere"/>, where nobody runs into them.
    /// </summary>
    protected Camera PutOwnCamera(Action<Camera> settings)
    {
        Eye.Backdrop = Backdrop.DepthOnly;
        return ownCamera = Put("OwnCamera").Add<Camera>(c =>
        {
            c.Minor = true;
            c.Order = Eye.Order - 1;
            c.Far = 300;
            c.Backdrop = Backdrop.Sky;
            c.Object.Position = Elsewhere - new Vector3(0, 0, 10);
            settings(c);
        });
    }

    /// <summary>Confetti from both lower corners of the picture, also when the camera has moved.</summary>
    SceneObject Party()
    {
        var party = Put("EndGameEffect");
        party.Active = false;
        party.Add<ComplexEffect>(e =>
        {
            foreach (var side in new[] { 0, 1 })
                e.ImmediateEffectsList.Add(new SceneObject("Confetti", party) { Position = Eye.FromView(new(side, 0, Depth - 2)), Angles = new(0, 0, side == 0 ? -24 : 24), LocalScale = new(0.3f) }
                    .Add<ParticleSource>(p => { Recipes.Confetti(p); p.PlaysItself = false; p.Order = 90; }));
            e.audioSource = party.Add<Speaker>(s => (s.Sound, s.Volume, s.PlaysItself) = (Media.Find<Sound>(Sounds.Pop_3), 0.7f, false));
        });
        party.MoveUnder(Eye.Object);
        return party;
    }
}
