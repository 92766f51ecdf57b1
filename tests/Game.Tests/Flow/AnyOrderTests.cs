using Game.Flow.States.Bundles;

namespace Game.Tests.Flow;

/// <summary>Games end, buttons are pressed, states are asked for and content is missing, all at any moment: a child must never be stuck.</summary>
public class AnyOrderTests : FlowTest
{
    static readonly string[] Names = ["com.wuzoland.trucks.main", "Play", "Play2", "Home", "Stateless", "Fallen", "Crowded", "Shed", "Broken", "Missing"];

    static BackButtonService BackButton => Service<BackButtonService>();

    public AnyOrderTests()
    {
        File_("Broken", "{");
        Block("Stateless", "Atlantis", to: "Play", back: "Home");
        Block("Fallen", "Ruin", to: "Play", back: "Home");
        Block("Crowded", "Garden", to: "Home", back: "Home", more: """, "commonModel": { "additionalScenes": ["Room", "Ruin", "Nowhere"] }""");
        Block("Shed", "Shed", to: "Home");
    }

    [Fact]
    public void There_is_always_a_way_on()
    {
        for (var seed = 1ul; seed <= 100; seed++)
        {
            World.Clear();
            ContentBundles.Source = seed % 3 == 0 ? new Slow { Missing = "Shed" } : new LocalContent();
            var luck = new Chance(seed);
            Lines(() =>
            {
                Open("Root");
                // The Director has its model by then.
                Steps(5);
                for (var i = 0; i < 25; i++)
                {
                    Do(luck.Int(0, 7), luck.Of(Names));
                    Steps(luck.Int(0, 12));
                }
                Settle();
                Steps(20);
                Settle();
                Assert.True(FindsWayOn(), $"Seed {seed}: stuck in \"{OpenScenes}\"");
            });
        }
    }

    static void Do(int what, string name)
    {
        switch (what)
        {
            case 0: Director.ExitCurrentBlock(null); break;
            case 1: Director.ExitCurrentBlock(new() { success = false }); break;
            case 2: Director.ExitCurrentBlock(new ExitDataMenu { ItemChosen = name == "Fallen" ? "Ruin" : "Shed" }); break;
            case 3: Director.DoTransition(new() { moduleName = name }, new(), false); break;
            case 4 when !State.IsTransition: State.SetState(StateSettingsData.GetStateDataByName(name == "Fallen" ? "Ruin" : "Room")!, null); break;
            case 5: Hands.Script.Tap(Spot.Of(500, 500)); break;
            case 6: Back(); break;
        }
    }

    static void Back()
    {
        if (!BackButton.backBtn.Object.Active) return;
        BackButton.BackBtnClicked();
        BackButton.BackBtnClicked();
    }

    /// <summary>The prompt and the back button lead home; without them the scene's own end leads somewhere, or brings the back button.</summary>
    static bool FindsWayOn()
    {
        Told.Clear();
        var home = OpenScenes.Length == 0 || BackButton.backBtn.Object.Active;
        if (OpenScenes.Length == 0) Hands.Script.Tap(Spot.Of(5, 5));
        else if (home) Back();
        else Director.ExitCurrentBlock(null);
        Steps(5);
        Settle();
        return home ? OpenScenes == "Menu" : Told.Count > 0 || BackButton.backBtn.Object.Active;
    }
}
