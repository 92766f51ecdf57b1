using Game.Audio;
using Game.Flow.Models;
using Game.Play.Stories;
using Game.Script.Tasks;
using Game.Script;
using Game.Tests.Games;
using Game.Ui;
using Places;
using Stage;

namespace Game.Tests.Stories;

/// <summary>Opens every story through its block and lets it happen without any hands. A new story is checked as soon as it has a block file.</summary>
public sealed class AllStoriesTests : GameTest
{
    /// <summary>In seconds of the story, without a touch.</summary>
    const int Longest = 6 * 60;
    /// <summary>The child is asked for something at least every so many seconds.</summary>
    const int LongestTale = 25;
    /// <summary>Seconds from one grab to the next.</summary>
    const int Pause = 7;

    public static TheoryData<string> Blocks => [.. Media.Names<string>(LocalBlocks.Folder).Where(name => LocalBlocks.Load(name)?.moduleType == ModuleType.Scenario)];

    [Theory, MemberData(nameof(Blocks))]
    public void It_has_its_lines_and_pictures_and_comes_to_its_end_when_nobody_touches_anything(string name)
    {
        SceneList.Fill();
        SceneList.Open(name);
        Until(() => Seen, 60, $"{name}: its curtain never lifts");
        World.Step();

        var story = LocalBlocks.Load(name)!.moduleName!;
        var script = Scenes.Find("CharactersGraph", sleeping: true)!.Get<GraphOwner>()!;
        Until(() => script.Root is not null, 5);
        var trouble = script.Root!.Below<CharacterTaskSpeak>().SelectMany(GameCheck.Line).ToList();
        foreach (var picture in new[] { "1", "2", "3" })
            if (AtlasBank.Instance.GetAtlas(story)?.Find(picture) is null) trouble.Add($"the atlas \"{story}\" has no picture \"{picture}\", which menus show: ./stage photo takes it");
        if (SoundBank.Instance.GetSoundNameById(CharacterNamesEnum.Zimble, $"Menu{story}Tap") is not { Length: > 0 }) trouble.Add($"nobody says its name: SoundBankData.json has no group \"Menu{story}Tap\"");
        if (!InBoxes.Contains(name)) trouble.Add("no surprise box leads to it");

        var (block, acts, idle) = (Director.CurrentBlock, script.Root!.Below<WaitAvailableState>().ToArray(), 0);
        var last = "the beginning";
        var ends = Happens(() =>
        {
            // To be asked for her name is something to do, too.
            if (acts.FirstOrDefault(act => act.Running) is { } act && (act is AskState or PlayState || act.Below<CharacterTaskSpeakName>().Any()))
            {
                if (idle > LongestTale * 60) trouble.Add($"from \"{last}\" to \"{act.Name}\" the child isn't needed for {idle / 60} s");
                (idle, last) = (0, act.Name);
            }
            else if (script.Running) idle++;
            return Director.CurrentBlock != block && Seen;
        }, within: Longest);
        if (!ends) trouble.Add($"after {Longest} s without a touch it is still not over");
        Assert.True(trouble.Count == 0, string.Join('\n', trouble.Select(fault => $"{name}: {fault}")));
    }

    [Theory, MemberData(nameof(Blocks))]
    public void Hands_that_pick_up_the_host_again_and_again_see_the_end_too(string name) => PickUp(name);

    [Fact]
    public void Who_always_grabs_the_chair_but_never_puts_it_down_in_its_place_is_helped() => PickUp("SecretParty", "Red");

    [Fact]
    public void Who_only_wants_to_carry_Zimble_about_sees_the_party_before_he_is_tired() => PickUp("SecretParty", "Zimble");

    static void PickUp(string name, string? who = null)
    {
        SceneList.Fill();
        SceneList.Open(name);
        Until(() => Seen, 60, $"{name}: its curtain never lifts");
        var block = Director.CurrentBlock;
        var story = Scenes.Opened[^1];
        for (var i = 0; i < 2 * Longest / Pause; i++)
        {
            if (Scenes.All<CharacterBehaviorController>().FirstOrDefault(friend => friend.Object.Scene == story && friend.Object.Name == (who ?? friend.Object.Name)) is { } host && Camera.Main is { } eye)
            {
                var belly = eye.ToScreen(host.Object.Position + new Vector3(0, 0.35f, 0));
                Hands.Script.Drag(Spot.Of(belly.X, belly.Y), Spot.Of(i * 397 % 1900, 900), 0.4f);
            }
            if (Happens(() => Director.CurrentBlock != block, within: Pause)) return;
        }
        Assert.Fail($"{name} stays for ever in {string.Join(", ", story.Find("CharactersGraph")?.Get<GraphOwner>()?.Root!.Below<GraphState>().Where(state => state.Running).Select(state => state.Name) ?? [])}");
    }

    [Theory, MemberData(nameof(Blocks))]
    public void Whoever_carries_off_a_friend_in_each_act_still_hears_every_sentence_to_its_end(string name)
    {
        SceneList.Fill();
        SceneList.Open(name);
        Until(() => Seen, 60, $"{name}: its curtain never lifts");
        var (block, story) = (Director.CurrentBlock, Scenes.Opened[^1]);
        var script = Scenes.Find("CharactersGraph", sleeping: true)!.Get<GraphOwner>()!;
        Until(() => script.Root is not null, 5);
        var acts = script.Root!.Below<WaitAvailableState>().ToArray();
        // Whoever does at once what he is asked for needn't hear it.
        var lines = acts.Where(act => act is not (AskState or PlayState)).SelectMany(act => act.Below<CharacterTaskSpeak>()).Select(says => says.ReplyId).Where(line => !string.IsNullOrEmpty(line)).ToHashSet();
        var friends = Scenes.All<CharacterPivot>().Where(friend => friend.Object.Scene == story).ToArray();
        GraphState? last = null;
        var (number, since) = (0, 0);
        for (var i = 0; i < 2 * Longest * 60 && Director.CurrentBlock == block; i++)
        {
            foreach (var friend in friends)
                if (friend.AudioSource.Alive() is { Playing: true, Sound: { } sound } voice && voice.Position > sound.Length - 0.1f) lines.RemoveWhere(line => sound.Name.StartsWith($"{line}_."));
            var act = acts.FirstOrDefault(act => act.Running);
            (since, number, last) = act == last ? (since + 1, number, last) : (0, number + 1, act);
            if (since == 100 && friends[number % friends.Length] is var taken && Camera.Main is { } eye)
            {
                var belly = eye.ToScreen(taken.Object.Position + new Vector3(0, 0.35f, 0));
                Hands.Script.Drag(Spot.Of(belly.X, belly.Y), Spot.Of(300 + i * 397 % 1300, 800), 0.4f);
            }
            World.Step();
        }
        Assert.True(lines.Count == 0, $"{name}: nobody hears {string.Join(", ", lines)}");
    }

    [Theory, MemberData(nameof(Blocks))]
    public void A_child_who_does_what_the_hint_hand_shows_fulfils_every_wish(string name)
    {
        // On a narrow screen things lie nearer to each other.
        Screen.Shape(ScreenTurn.Landscape, 4 / 3f);
        SceneList.Fill();
        SceneList.Open(name);
        Until(() => Seen, 60, $"{name}: its curtain never lifts");
        var (block, story) = (Director.CurrentBlock, Scenes.Opened[^1]);
        var script = story.Find("CharactersGraph")!.Get<GraphOwner>()!;
        Until(() => script.Root is not null, 5);
        var acts = script.Root!.Below<WaitAvailableState>().ToArray();
        var helped = new HashSet<string>();
        var child = new SceneObject("Child").Add<PatientChild>();
        var ends = Happens(() =>
        {
            // Then the friends do it themselves.
            if (acts.FirstOrDefault(act => act.Running) is { } act && act.Below<GraphState>().Any(state => state is { Name: "otherwise", Running: true })) helped.Add(act.Name);
            return Director.CurrentBlock != block;
        }, within: 2 * Longest);
        child.Object.Destroy();
        Assert.True(helped.Count == 0 && ends, $"{name}: the hand doesn't lead to {string.Join(", ", helped)}");
    }

    public override void Dispose()
    {
        Screen.Shape(ScreenTurn.Landscape);
        base.Dispose();
    }

    static IEnumerable<string?> InBoxes => Media.Names<string>(LocalBlocks.Folder).Select(LocalBlocks.Load).SelectMany(block => block?.unlockContentModel?.boxes ?? []).SelectMany(box => box)
        .SelectMany(content => Json.Map<ModuleBoxParams>(content.model)?.onClick?.transitions ?? []).Select(way => way.moduleName);

    static bool Seen => Scenes.Opened.Count > 1 && !LoadingScreenService.IsVisible;
}
