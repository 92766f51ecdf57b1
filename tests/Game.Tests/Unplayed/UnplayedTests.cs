using Game.Audio.Rhythm;
using Game.Characters.Friends;
using Game.Edu.Data;
using Game.Edu.Flow;
using Game.Unplayed;

namespace Game.Tests.Unplayed;

/// <summary>Rules and boards that no exercise uses yet still do what they say.</summary>
public sealed class UnplayedTests : GameTest
{
    protected override bool SeeksTrouble => true;

    sealed class Pairs : Component, IEduDragToMatchGameView
    {
        public void Init(string? back, Action? initComplete, Action<EduGameElement> onStartDrag, Action<EduGameElement?> onEndDrag, IReadOnlyDictionary<string, Template> loadedContent) => initComplete!();
        public void InitRound(List<EduGameElement> itemIds, IReadOnlyDictionary<string, Template> loadedContent)
        {
            for (var i = 0; i < itemIds.Count; i++) itemIds[i].tmpParams.index = i;
        }
        public void RightReaction(EduGameElement firstElement, EduGameElement secondElement, Action? onComplete) => onComplete?.Invoke();
        public void WrongReaction(EduGameElement firstElement, EduGameElement secondElement, Action? onComplete) => onComplete?.Invoke();
        public void InteractionActiveSelf(bool activeSelf) { }
        public void InitStaticHints(bool enable, Action? onIntroWaitComplete) { }
        public void InitDynamicHints(bool enable) { }
        public void StopHints() { }
        public void PauseHints(bool pause) { }
        public void TryToShowRoundCompleteWindow(Action? onComplete) => onComplete?.Invoke();
    }

    sealed class Notes : IEduTapAllCorrectGameView
    {
        public string Heard = "";
        public void InitRound(List<EduGameElement> itemIds, List<EduGameElement> targetIds) => Heard += $"round of {targetIds.Count},";
        public void StartDrag(EduGameElement element) => Heard += "start,";
        public void Connect(EduGameElement element) => Heard += "joined,";
        public void WrongReaction(EduGameElement from, EduGameElement to, Action? onComplete) => Heard += "wrong,";
    }

    static readonly Dictionary<string, Func<string>> Cases = new()
    {
        ["The scene around a page: its things True, its graph True, and a code of 6 digits"] = () =>
        {
            var (thing, board) = (new SceneObject("Thing") { Active = false }, new SceneObject("Board").Add<Blackboard>());
            var scene = new SceneObject("Scene").Add<HtmlSceneController>(s => (s.activateObjects, s.btbb) = ([thing, null], board));
            scene.LoadState();
            scene.GoCenterScene();
            return $"its things {thing.Active}, its graph {board.Get<bool>("goCenterScene")}, and a code of {ParentControlInfo.DeviceId.Count(char.IsAsciiDigit)} digits";
        },
        ["A thing that nobody wants flies home within a quarter of a second: told False True, home True, falls False"] = () =>
        {
            var (thing, told) = (new SceneObject("Thing") { Position = new(3, 0, 0) }, false);
            var body = thing.Add<Body>();
            _ = new ActionEduGamesReturn(thing.Add<ActiveObjectAnimationController>(), Vector3.Zero, () => told = true, null);
            Steps(10);
            var early = told;
            Steps(6);
            return $"told {early} {told}, home {thing.Position == Vector3.Zero}, falls {body.Gravity}";
        },
        ["What a hand reaches for glides there in time, and home again: halfway 1, there 2, home 0"] = () =>
        {
            var aim = new SceneObject("Aim").Add<IKTarget>();
            string At(int frames)
            {
                Steps(frames);
                return $"{aim.Object.Position.X:0}";
            }
            aim.MoveToPlace(new(2, 0, 0), 1);
            var (halfway, there) = (At(30), At(32));
            aim.MoveBack();
            return $"halfway {halfway}, there {there}, home {At(32)}";
        },
        ["A thing gets smaller on its way, and where it belongs it is gone: there True, smaller True, seen False"] = () =>
        {
            var (thing, home) = (new SceneObject("Thing"), new SceneObject("Home") { Position = new(1, 0, 0) });
            _ = new ActionEduGamesMoveAndDisappear(thing.Add<ActiveObjectAnimationController>(), home, null, null);
            Steps(40);
            return $"there {thing.Position == home.Position}, smaller {thing.LocalScale.X is > 0.3f and < 0.5f}, seen {thing.Active}";
        },
        ["Two rounds of pairs, with one mistake: won True, fails 1"] = () =>
        {
            Template.List(EduResourceLoader.GetLayoutKey("Pairs"), () => { var board = new SceneObject("Board"); board.Add<Pairs>(); return board; });
            Template.List(EduResourceLoader.GetResourceKey("Test/Thing"), () => new("Thing"));
            EduDragToMatchRoundData Round() => new() { trueAnswerCount = 2, items = [.. "aabb".Select(key => Thing("Test/Thing", $"{key}"))] };
            new SceneObject("Heart").Add<CoroutineService>();
            var rules = new SceneObject("Game").Add<EduDragToMatchGameController>();
            rules.InitData(new() { gameName = "pairs", layout = { ["Type"] = "Pairs" }, rounds = [Round(), Round()] });
            Steps(10);
            for (var round = 0; round < 2; round++)
                foreach (var (from, to) in new[] { (0, 2), (0, 1), (2, 3) }[round..])
                {
                    var items = ((EduDragToMatchRoundData)rules.CurrentRound!).items;
                    rules.OnDragStartHandler(items[from]);
                    rules.OnDragEndHandler(items[to]);
                }
            return $"won {rules.outputparameters.success}, fails {rules.outputparameters.roundLogs[^1].failsCount}";
        },
        ["A thing over zones 2 and 3, when 3 is right: gone; over 2 alone: 0"] = () =>
        {
            string Drop(params int[] zones)
            {
                var (layout, thing) = (new SceneObject("Layout").Add<EduDragToNumberGroupLayout>(l => l.currentAnswer = 3), new SceneObject("Thing"));
                foreach (var zone in zones)
                {
                    var place = new SceneObject($"Zone{zone}").Add<EduGamesDragZoneCollider>();
                    place.CollidingObjects.Add(thing);
                    layout.dragTargetsIndexes[place.Object] = zone;
                }
                var touched = thing.Add<InteractableObject>();
                layout.Interact(InputType.StartDrag, touched);
                thing.Position = new(5, 0, 0);
                layout.Interact(InputType.MouseUp, touched);
                Steps(60);
                return thing.Alive() is { } left ? $"{left.Position.X:0}" : "gone";
            }
            return $"{Drop(2, 3)}; over 2 alone: {Drop(2)}";
        },
        ["All that look like the targets are joined: round of 2,start,wrong,joined,round of 1,"] = () =>
        {
            var notes = new Notes();
            List<EduGameElement> items = [Thing("a"), Thing("b"), Thing("a")];
            var rules = new EduTapAllCorrectGameController(new() { roundData = [new() { Items = items, Targets = [Thing("a"), Thing("a")] }, new() { Items = items, Targets = [Thing("b")] }] }, notes);
            rules.StartGame();
            rules.OnStartDragHandler(items[0]);
            rules.OnDrawLineHandler(items[1]);
            rules.OnDrawLineHandler(items[2]);
            return notes.Heard;
        },
        ["Boards by their id: Board and nothing"] = () =>
        {
            var factory = new SceneObject("Factory").Add<EduTapCorrectGameLayoutFactory>(f => f.viewBank = [new("one", new("Board", () => new("Board")))]);
            return $"{factory.GetView("one")?.Name} and {factory.GetView("two")?.Name ?? "nothing"}";
        },
        ["The scene of a kind of exercise: Feeding and none"] = () =>
        {
            var bank = new EduGamesSettingsBank { Games = [new() { Type = EduGameType.NumberFeedAnimal, Scene = "Feeding" }] };
            return $"{bank.GetGame(EduGameType.NumberFeedAnimal)?.Scene} and {bank.GetGame(EduGameType.None)?.Scene ?? "none"}";
        },
        ["Cards show 42 and 7, and three pictures: 42 7 3"] = () =>
        {
            Picture[] digits = [.. Enumerable.Range(0, 10).Select(_ => new Picture(Texture.White))];
            Sprite Place() => new SceneObject("Place").Add<Sprite>();
            var card = new SceneObject("Card").Add<EduCipherCard>(c => (c.Sprite, c.SpriteTens, c.SpriteOnes, c.NumberSprites) = (Place(), Place(), Place(), digits));
            string Shown(int number)
            {
                card.SetNumber(number);
                return string.Concat(new[] { card.Sprite, card.SpriteTens, card.SpriteOnes }.Where(s => s.Enabled).Select(s => Array.FindIndex(digits, d => ReferenceEquals(d, s.Picture))));
            }
            var many = new SceneObject("Many").Add<EduNumbersCard>(c => c.SpriteLists = [.. Enumerable.Range(0, 5).Select(n => Enumerable.Range(0, n).Select(_ => Place()).ToArray())]);
            many.SetParameters(digits[0], 3);
            return $"{Shown(42)} {Shown(7)} {many.SpriteLists.Sum(list => list.Count(s => s.Enabled))}";
        },
        ["A box opens with two effects: 2"] = () =>
        {
            var box = new SceneObject("Box", new("Table"));
            box.Add<EduResultBonusBoxOpenEventHandler>(b => (b.open1FX, b.open2FX) = (new("Stars", () => new("Stars")), new("Smoke", () => new("Smoke")))).OpenBoxAction();
            return $"{box.Parent!.Children.Count - 1}";
        },
        ["He sets off with the fourth beat of a tune, and comes to his lane: runs False True, there True"] = () =>
        {
            var clock = new SceneObject("Clock").Add<RhythmService>();
            clock.Init(new() { Name = "tune", melody = new("tune", 1, 8000, new short[80000]), tact = 0.5f });
            var friend = Cast.Zimble.Create().Get<CharacterAnimationController>()!;
            Steps(2);
            clock.StartMusic(0);
            var there = false;
            _ = new ActionRhythmRun(friend, new(0.5f, 0, 0), 1, () => there = true);
            Steps(115);
            var early = friend.Animator.Flag(AnimatorNames.IsScrollerGameRunning);
            Steps(120);
            return $"runs {early} {friend.Animator.Flag(AnimatorNames.IsScrollerGameRunning)}, there {there}";
        },
    };

    static EduGameElement Thing(string id, string key = "") => new() { view = new() { contentId = id }, balance = new() { pairKey = key } };

    public static TheoryData<string> Names => [.. Cases.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void It_works(string name) => Assert.Equal(name.Split(": ", 2)[1], Cases[name]());
}
