using Game.Flow.Models;

namespace Game.Tests.Playground;

/// <summary>The stage works by itself and on the game's own road.</summary>
public sealed class PlaygroundTests : GameTest
{
    static CharactersService Friends => ServiceLocator.Resolve<CharactersService>()!;

    static void Open(string scene)
    {
        OpenScene(scene);
    }

    [Fact]
    public void Four_friends_come_to_where_one_points()
    {
        Assert.Empty(Lines(() =>
        {
            Open("Playground");
            Steps(30);
            Hands.Script.Tap(Spot.Of(Screen.Width * 0.2f, Screen.Height * 0.35f));
            Steps(60 * 5);
        }));
        var places = Friends.GetAllCharacters().Select(c => c.Object.Position).ToList();
        Assert.Equal(4, places.Count);
        Assert.All(places, p => Assert.InRange(p.X, -1.8f, 0.75f));
        Assert.All(places, p => Assert.True(places.TrueForAll(o => o == p || Vector3.Distance(o, p) > 0.4f)));
    }

    [Fact]
    public void Who_never_keeps_still_is_shown_a_button_too()
    {
        Open("Playground");
        for (var taps = 0; Hint.Way.Count == 0; taps++)
        {
            Assert.InRange(taps, 0, 20);
            Hands.Script.Tap(Spot.Of(Screen.Width * 0.5f, Screen.Height * 0.3f));
            Happens(static () => Hint.Way.Count > 0, 3);
        }
    }

    /// <summary>It changes the language of the whole game, and a child taps every flag.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_developers_see_the_flag(bool developer)
    {
        BuildParams.Instance.ProdLogs = !developer;
        Open("Playground");
        Assert.Equal(developer, Scenes.Find("Language") is not null);
    }

    [Fact]
    public void Mud_is_washed_off_whatever_else_lay_on_his_skin()
    {
        Assert.Empty(Lines(() =>
        {
            Open("Playground");
            var zimble = Friends.GetCharacterByName(CharacterNamesEnum.Zimble)!.Object;
            var skin = zimble.Get<CharacterMaterialController>()!.MeshRenderer!;
            float Power(int layer) => skin.Material.Number($"_Texture{layer}Power");
            void Tap(string button, int frames)
            {
                Hands.Script.Tap(Scenes.Find(button)!);
                Steps(frames);
            }
            Tap("Wardrobe", 30);
            Tap("Crown", 40);
            Assert.Equal("Crown", zimble.Find("HatPlace")!.Children.Single().Name);
            Tap("Paints", 200);
            Assert.Equal(1, Power(3));
            Tap("Paints", 20);
            Tap("Splash", 20);
            Assert.Equal((1, 0), (Power(CharacterMaterialController.DirtLayer), Power(3)));
            Tap("Soap", 60 * 8);
            Assert.Equal((0, 0), (Power(CharacterMaterialController.DirtLayer), Power(CharacterMaterialController.WetLayer)));
        }));
    }

    /// <summary>A hand comforts one friend, and whatever else they are asked for comforts them all.</summary>
    [Theory]
    [InlineData("Zimble", 3)]
    [InlineData("Joy", 0)]
    [InlineData("Walk", 0)]
    public void Whoever_is_comforted_weeps_no_more(string touched, int stillWeeping) => Assert.Empty(Lines(() =>
    {
        Open("Playground");
        Steps(30);
        Hands.Script.Tap(Scenes.Find("Feel")!);
        Steps(40);
        Hands.Script.Tap(Scenes.Find("Grief")!);
        Steps(120);
        Assert.Equal(4, Weeping());
        Hands.Script.Tap(Scenes.Find(touched)!);
        Steps(100);
        Assert.Equal(stillWeeping, Weeping());
        Steps(180);
        Assert.Equal(0, Weeping());
    }));

    static int Weeping() => Friends.GetAllCharacters().Count(c => c.Object.Get<CharacterPivot>()!.CryEmitters.Exists(e => e.Get<ParticleSource>()!.Most > 0));

    /// <summary>One of them also speaks, with his hands.</summary>
    [Fact]
    public void All_weep_as_often_as_they_are_asked_to_and_dry_their_tears() => Assert.Empty(Lines(() =>
    {
        Open("Playground");
        Steps(30);
        Hands.Script.Tap(Scenes.Find("Feel")!);
        Steps(40);
        for (var i = 0; i < 6; i++)
        {
            Hands.Script.Tap(Scenes.Find("Grief")!);
            Steps(120);
            Assert.Equal(4, Friends.GetAllCharacters().Count(c => c.Object.Get<CharacterAnimationController>()!.HasActiveAction<ActionCry>()));
            Steps(60 * 5);
            Assert.Equal(0, Weeping());
        }
    }));

    [Fact]
    public void A_block_leads_to_it()
    {
        Assert.Empty(Lines(() =>
        {
            Open("Root");
            Steps(120);
            ServiceLocator.Resolve<Director>()!.RunBlock(LocalBlocks.Load("Playground")!);
            Steps(240);
        }));
        Assert.Equal(("Playground", 4), (ServiceLocator.Resolve<StateService>()!.CurrentData?.Name, Friends.GetAllCharacters().Count));
    }

    [Fact]
    public void Whoever_only_does_what_the_hand_shows_comes_home()
    {
        Open("Root");
        Steps(120);
        ServiceLocator.Resolve<Director>()!.RunBlock(LocalBlocks.Load("Playground")!);
        Until(() =>
        {
            if (Clock.Frame % 60 == 0 && Hint.From is { } place) Hands.Script.Tap(place);
            return Director.CurrentBlock?.moduleName == "House";
        }, otherwise: "He stays for ever", seconds: 300);
    }

    [Fact]
    public void On_the_next_visit_the_hand_shows_the_next_button()
    {
        const string rounds = "Playground.Rounds";
        OverrideSettingsStorage.Instance.SetInt(rounds, 2);
        Open("Playground");
        Until(() => Hint.From is not null, 30);
        Assert.InRange(Vector2.Distance(((Spot)Scenes.Find("Interest")!).Pixel.Flat(), Hint.From!.Value.Pixel.Flat()), 0, 20);
        Assert.Equal(3, OverrideSettingsStorage.Instance.GetInt(rounds));
    }
}
